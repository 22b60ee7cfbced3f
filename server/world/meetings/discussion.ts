/*
 * Keeps the entries of all meetings in one list: texts, recordings and raised hands. New entries
 * pass through `add`, which refuses anybody who does not take part in the meeting. Recordings and
 * decisions about hands also require the coordinator. A decision changes the stored hand in place
 * and adds no entry of its own.
 */
import { findFile } from '../files';
import type { Person } from '../people';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';
import { attendeeOf, meetingFor } from './meetings';

type Content =
  | { kind: 'text'; text: string }
  | { kind: 'recording'; file: Id }
  | { kind: 'hand'; state: 'Pending' | 'Allowed' | 'Declined' };

export type Entry = Content & { id: Id; meeting: Id; by: Id };

const entries = recordsOf<Entry>();

/** The oldest first. */
export const discussionOf = (world: World, id: Id) =>
  entries(world).filter((entry) => entry.meeting === id);

/** At any status, and without leave to speak: the app would keep silent about a refusal. */
function add(world: World, by: Person, id: Id, content: Content) {
  // `meetingFor` throws for an outsider before anything is pushed.
  const entry = { ...content, meeting: meetingFor(world, by, id).id, by: by.id, id: nextId(world) };
  entries(world).push(entry);
  return entry.id;
}

export const postText = (world: World, by: Person, id: Id, text: string) =>
  add(world, by, id, { kind: 'text', text });

/**
 * Only the flag on the attendee's own row counts. A creator without that flag, or without a row,
 * is refused as well.
 */
function mustCoordinate(world: World, by: Person, id: Id) {
  if (!attendeeOf(meetingFor(world, by, id), by.id)?.isCoordinator)
    throw new Refusal('Only the coordinator may do this');
}

export function postRecording(world: World, by: Person, id: Id, file: Id) {
  mustCoordinate(world, by, id);
  if (!findFile(world, file)) throw new Refusal('Recording not found');
  return add(world, by, id, { kind: 'recording', file });
}

/**
 * The first filter narrows the entries to hands, since the other kinds have no `state` to read in
 * the second.
 */
const waitingHands = (world: World, id: Id, employee: Id) =>
  discussionOf(world, id)
    .filter((entry) => entry.kind === 'hand')
    .filter(({ by, state }) => by === employee && state === 'Pending');

/** A hand that is up already stays the one request. Answers its id. */
export const raiseHand = (world: World, by: Person, id: Id) =>
  waitingHands(world, id, by.id)[0]?.id ?? add(world, by, id, { kind: 'hand', state: 'Pending' });

export function decideHand(
  world: World,
  by: Person,
  id: Id,
  request: { id: Id; by: Id },
  allows: boolean,
) {
  mustCoordinate(world, by, id);
  // Both the author and the entry id must match a pending hand. A hand that was already decided is
  // no longer found, so it cannot be decided twice, and its owner can raise a new one.
  const hand = waitingHands(world, id, request.by).find((one) => one.id === request.id);
  if (!hand) throw new Refusal('No such request is waiting');
  hand.state = allows ? 'Allowed' : 'Declined';
}
