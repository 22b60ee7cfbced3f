/*
 * Takes in the bills of programmes, works out what they cost and marks them as approved. The
 * sender gives a total of his own, which enterProgramme compares with the sum of foodOf and
 * othersOf but does not store. Whoever needs the total later derives it again with totalOf. A bill
 * starts unapproved, and approving it twice changes nothing more.
 */
import type { Person } from '../people';
import { sum } from '../sums';
import { now, type Day, type Time } from '../time';
import { listed, nextId, recordsOf, Refusal, type Id, type World } from '../world';
import { channelBy, territoryBy } from './market';

export const PROGRAMME_TYPES = [
  { id: 1, name: 'Mason Program' },
  { id: 2, name: 'IHB Program' },
];

/** For each guest, or for all together. */
type Costs = {
  /**
   * This and the next two are for one guest; foodOf multiplies them by the number of guests.
   */
  food: number;
  water: number;
  drinks: number;
  /**
   * From here on the amounts are for the whole evening, and othersOf adds them once.
   */
  hall: number;
  decoration: number;
  sound: number;
};

/** The bill of an evening for masons, or for people who build their own house. */
export type Programme = {
  id: Id;
  unit: Id;
  type: Id;
  day: Day;
  venue: string;
  channel: Id;
  /** 0 for none. */
  territory: Id;
  guests: number;
  costs: Costs;
  by: Id;
  entered: Time;
  isApproved: boolean;
};

export const programmes = recordsOf<Programme>();

export const foodOf = ({ guests, costs }: Pick<Programme, 'guests' | 'costs'>) =>
  sum([costs.food * guests, costs.water * guests, costs.drinks * guests]);
export const othersOf = ({ costs }: Pick<Programme, 'costs'>) =>
  sum([costs.hall, costs.decoration, costs.sound]);
export const totalOf = (bill: Pick<Programme, 'guests' | 'costs'>) =>
  sum([foodOf(bill), othersOf(bill)]);

type Wish = Omit<Programme, 'id' | 'by' | 'entered' | 'isApproved'> & {
  /** What the sender makes of it. */
  total: number;
};

export function enterProgramme(world: World, by: Person, { total, ...wish }: Wish) {
  listed(PROGRAMME_TYPES, wish.type, 'programme');
  if (!wish.day || !wish.venue) throw new Refusal('A programme needs its date and venue.');
  channelBy(wish.channel);
  if (wish.territory !== 0) territoryBy(wish.territory);
  // The tolerance lets binary fractions pass but not a cent: against 15000, a total of 15000.0005
  // is accepted and 15000.01 refused.
  if (Math.abs(total - totalOf(wish)) > 0.001)
    throw new Refusal('The total is not that of its costs.');
  const programme: Programme = {
    ...wish,
    id: nextId(world),
    by: by.id,
    entered: now(world),
    isApproved: false,
  };
  programmes(world).push(programme);
  return programme;
}

export function approveProgramme(world: World, id: Id) {
  listed(programmes(world), id, 'bill').isApproved = true;
}
