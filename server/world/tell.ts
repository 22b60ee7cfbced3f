import { ACCOUNT } from './organisation';
import type { Person } from './people';
import { newestFirst, now, type Time } from './time';
import { nextId, type Id, type World } from './world';

export type News = {
  /** The app chooses icon and screen by the title: "Leave Application", "Meet Me". */
  title: string;
  text: string;
  feature?: string;
  /** The record that it is about. */
  about?: Id;
  /** The employee that it is about: the applicant, the sender. */
  from?: Id;
  /** Further fields of its row in the list, such as `leaveApplication`, as they are when read. */
  row?: () => object;
  /** Further data of its push message, such as a `routeName` other than "Default". */
  push?: Record<string, string | number | undefined>;
};

export type Note = News & { id: Id; to: Id; at: Time; seen: boolean };

/** A phone that wants the push messages of an employee. */
export type Registration = { id: Id; employee: Id; token: string; at: Time };

/** The one way to announce anything: a stored note, a count on the hub, a push to each phone. */
export function tell(world: World, to: Person, news: News): Note {
  const note = { ...news, id: nextId(world), to: to.id, at: now(world), seen: false };
  world.notes.push(note);
  world.outside.event(`sendTo_Quillmoran_saas_${ACCOUNT.id}_${to.id}`, 1);
  for (const { employee, token } of world.registrations)
    if (employee === to.id) world.outside.push(token, messageOf(note));
  return note;
}

export const notesOf = (world: World, employee: Id) =>
  newestFirst(
    world.notes.filter(({ to }) => to === employee),
    'at',
  );

/**
 * For stories: everybody has read their news of these records, but for approvers that of what
 * still waits for them.
 */
export function catchUp<Kept extends { id: Id }>(
  world: World,
  records: Kept[],
  waitsFor: (record: Kept) => Id | undefined,
) {
  const turns = new Map(records.map((one) => [one.id, waitsFor(one)]));
  for (const note of world.notes)
    if (note.about !== undefined && turns.has(note.about))
      note.seen = turns.get(note.about) !== note.to;
}

/** For stories: a chapter whose news reach nobody's list. */
export const quietly = (chapter: (world: World) => unknown) => (world: World) => {
  const told = world.notes.length;
  chapter(world);
  world.notes.splice(told);
};

/** For stories: a chapter whose news are old, and have been read. */
export const asRead = (chapter: (world: World) => unknown) => (world: World) => {
  const told = world.notes.length;
  chapter(world);
  for (const note of world.notes.slice(told)) note.seen = true;
};

/** The push service carries nothing but texts. */
function messageOf({ id, title, text, push }: Note) {
  const data = {
    channelId: 'general',
    name: 'General',
    sound: 'default',
    title,
    body: text,
    routeName: 'Default',
    notificationId: id,
    ...push,
  };
  return Object.fromEntries(Object.entries(data).map(([name, one]) => [name, String(one ?? '')]));
}
