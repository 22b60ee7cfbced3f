/*
 * Takes in customers' complaints and moves them from state to state. complain checks a wish
 * completely before it stores it as 'Open', and from then on turnComplaint changes nothing but the
 * state.
 */
import { findFile } from '../files';
import type { Person } from '../people';
import { now, type Day, type Time } from '../time';
import { listed, nextId, recordsOf, Refusal, type Id, type World } from '../world';
import { channelBy, goodBy } from './market';

export const ISSUE_TYPES = [
  { id: 8571, name: 'Product Quality' },
  { id: 8572, name: 'Short Weight' },
  { id: 8573, name: 'Late Delivery & Transport' },
  { id: 8574, name: 'বিলের ভুল' },
];

type State = 'Open' | 'Delegate' | 'Investigate' | 'Close';

export type Complaint = {
  id: Id;
  unit: Id;
  by: Id;
  occurred: Day;
  issueType: Id;
  title: string;
  details: string;
  contact: string;
  /** The store's key of a photo. */
  photo: string;
  /** 0 for none, like the channel. */
  product: Id;
  channel: Id;
  state: State;
  filed: Time;
};

export const complaints = recordsOf<Complaint>();

/**
 * Derived from the id and not stored: 9001 reads CMP-9001.
 */
export const complaintCodeOf = ({ id }: Complaint) => `CMP-${id}`;

/**
 * What is left out is set by complain itself, so a caller cannot choose the number, the author,
 * the state or the time.
 */
type Wish = Omit<Complaint, 'id' | 'by' | 'state' | 'filed'>;

export function complain(world: World, by: Person, wish: Wish) {
  if (!ISSUE_TYPES.some(({ id }) => id === wish.issueType))
    throw new Refusal('A complaint needs its issue type.');
  if (!wish.occurred || !wish.title || !wish.details || !wish.contact)
    throw new Refusal('A complaint needs its date, title, details and contact.');
  // An empty key means that there is no photo, and nothing is looked up.
  if (wish.photo && !findFile(world, wish.photo)) throw new Refusal('The photo is not stored.');
  // Called for the check alone. 0 stands for none and is in neither list, so it has to be skipped
  // here and for the product.
  if (wish.channel !== 0) channelBy(wish.channel);
  if (wish.product !== 0) goodBy(wish.product);
  const complaint: Complaint = {
    ...wish,
    id: nextId(world),
    by: by.id,
    state: 'Open',
    filed: now(world),
  };
  complaints(world).push(complaint);
  return complaint;
}

export function turnComplaint(world: World, id: Id, state: State) {
  // The present state is not looked at, so any state can follow any other.
  listed(complaints(world), id, 'complaint').state = state;
}
