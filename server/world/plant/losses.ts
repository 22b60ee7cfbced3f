/*
 * Records the time that machines lost, as entries of one or more rows, each with a category and
 * its minutes. saveLoss both adds and corrects: it checks the whole wish first and writes only at
 * the end, so a refused wish changes nothing. lostOn adds up the minutes of the entries for one
 * machine, shift and day, and the production moves store that sum as an entry's lost time.
 */
import type { Person } from '../people';
import { sum } from '../sums';
import { now, type Day, type Time } from '../time';
import { listed, nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';
import { checkPlace, LOSS_CATEGORIES, SHIFTS, TEAMS, type Place } from './works';

export type LossRow = {
  /** 0 in a row that is not stored yet. */
  id: Id;
  category: Id;
  /** 0 for none. */
  subCategory: Id;
  reason: string;
  minutes: number;
};

/** The time that one machine lost in one shift. */
type Loss = Place & {
  /** 0 for a new entry. */
  id: Id;
  part: Id;
  day: Day;
  shift: Id;
  team: Id;
  parts: string;
  rows: LossRow[];
};

export type StoredLoss = Loss & { created: Time };

export const losses = recordsOf<StoredLoss>();

/**
 * The unit has to match as well as the id, so an entry of another unit counts as not found.
 */
export function findLoss(world: World, unit: Id, id: Id) {
  return losses(world).find((one) => one.id === id && one.unit === unit);
}

export const minutesOf = ({ rows }: Loss) => sum(rows.map(({ minutes }) => minutes));

/** What a shift's production has to do without. */
export const lostOn = (world: World, { plant, floor, machine }: Place, shift: Id, day: Day) =>
  sum(
    losses(world)
      .filter(
        (one) =>
          one.plant === plant &&
          one.floor === floor &&
          one.machine === machine &&
          one.shift === shift &&
          one.day === day,
      )
      .map(minutesOf),
  );

/** The rows that come are all that the entry then has. */
export function saveLoss(world: World, actor: Person, wish: Loss) {
  // Looked up by the wish's own unit, so a correction cannot carry an entry over to another unit.
  const earlier = wish.id === 0 ? undefined : findLoss(world, wish.unit, wish.id);
  if (wish.id !== 0 && !earlier) throw new Refusal('There is no such entry.');
  checkPlace(actor, wish);
  listed(SHIFTS, wish.shift, 'shift category');
  listed(TEAMS, wish.team, 'shift');
  if (!wish.day) throw new Refusal('An entry needs its date.');
  if (wish.rows.length === 0) throw new Refusal('An entry needs lost time.');
  for (const row of wish.rows) {
    listed(LOSS_CATEGORIES, row.category, 'category');
    // Row ids are looked up among the rows this entry already has; a new entry has none, so its
    // rows come with id 0.
    if (row.id !== 0) listed(earlier?.rows ?? [], row.id, 'row');
    if (row.minutes < 0) throw new Refusal('Lost time cannot be negative.');
  }
  // The id and creation time of an earlier entry come after the spread and so win over the wish. A
  // row with id 0 gets a fresh id, the others keep theirs.
  const stored = {
    ...wish,
    id: earlier?.id ?? nextId(world),
    created: earlier?.created ?? now(world),
    rows: wish.rows.map((row) => ({ ...row, id: row.id === 0 ? nextId(world) : row.id })),
  };
  // The stored object is changed in place, so it keeps its position in the list and whoever holds
  // it sees the correction.
  if (earlier) Object.assign(earlier, stored);
  else losses(world).push(stored);
  return stored;
}

export function deleteLoss(world: World, actor: Person, id: Id) {
  const loss = losses(world).find((one) => one.id === id);
  if (!loss || !actor.erpUnits.includes(loss.unit)) throw new Refusal('There is no such entry.');
  remove(losses(world), (one) => one === loss);
}
