/*
 * Keeps what each machine produced in a shift and works out how that compares with the capacity of
 * the product. An entry can be saved again and again while it is a draft; once it is saved as
 * final, saveProduction refuses every further change. Targets and effectiveness are not stored:
 * targetsOf and oeeOf derive them from the entry and the product list on each call, so a changed
 * capacity also changes the figures of old entries.
 */
import type { Person } from '../people';
import { sum, tidy } from '../sums';
import { now, type Day, type Time } from '../time';
import { listed, nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';
import { checkPlace, PRODUCTS, SHIFTS, TEAMS, WASTE_CATEGORIES } from './works';
import type { Place } from './works';

export type WasteRow = { id: Id; category: Id; reason: string; quantity: number };

/** What one machine made of one product in one shift. */
export type Production = Place & {
  /** 0 for a new entry. */
  id: Id;
  /**
   * Read from the stored entry, not from the wish, when a correction comes in: the save that turns
   * it false still passes, the next one does not.
   */
  isDraft: boolean;
  product: Id;
  day: Day;
  shift: Id;
  team: Id;
  minutes: number;
  downtime: number;
  downtimeReason: string;
  /** As it was when the entry was last saved. */
  lost: number;
  output: number;
  good: number;
  rpm: number;
  supervisor: Id;
  operator: Id;
  waste: WasteRow[];
};

export type StoredProduction = Production & { created: Time };

export const productions = recordsOf<StoredProduction>();

export const findProduction = (world: World, unit: Id, id: Id) =>
  productions(world).find((one) => one.id === id && one.unit === unit);

/**
 * A product that is unknown or has no capacity gets zeros, so the targets come out as 0 instead of
 * failing.
 */
const capacityOf = ({ product }: Production) =>
  PRODUCTS.find(({ id }) => id === product)?.capacity ?? { perHour: 0, rpm: 0, cycle: 0, waste: 0 };

/**
 * For 480 minutes with 30 of downtime on product 9031, 450 are available, the target is 120 × 450
 * / 60 = 900 and the wastage target 900 × 0.02 = 18. With 30 minutes lost, the loading time is
 * 420.
 */
export function targetsOf(entry: Production) {
  const capacity = capacityOf(entry);
  const available = entry.minutes - entry.downtime;
  const target = tidy((capacity.perHour * available) / 60);
  return {
    ...capacity,
    available,
    target,
    wasteTarget: tidy(target * capacity.waste),
    loading: available - entry.lost,
  };
}

/**
 * Availability × performance × quality, in percent. The time run and the whole output stand in two
 * of them, above and below the line, and cancel out.
 */
export function oeeOf(entry: Production) {
  const { target } = targetsOf(entry);
  // 765.5 good out of a target of 900 gives about 85. A target of 0, as when the downtime fills
  // the shift, gives 0 and avoids the division.
  return target > 0 ? tidy((entry.good / target) * 100) : 0;
}

export const wasteOf = ({ waste }: Production) => sum(waste.map(({ quantity }) => quantity));

export const endOf = ({ shift }: Production) => SHIFTS.find(({ id }) => id === shift)?.ends ?? '';

/** The wastage that comes is all that the entry then has. */
export function saveProduction(world: World, actor: Person, wish: Production) {
  const earlier = wish.id === 0 ? undefined : findProduction(world, wish.unit, wish.id);
  if (wish.id !== 0 && !earlier) throw new Refusal('There is no such entry.');
  if (earlier && !earlier.isDraft) throw new Refusal('This entry is final.');
  checkPlace(actor, wish);
  const product = PRODUCTS.find(({ id }) => id === wish.product);
  // An unknown product fails here too, because its machine is then undefined. The next line relies
  // on that: past this point the product exists.
  if (product?.machine !== wish.machine) throw new Refusal('This machine does not make that item.');
  if (!product.capacity) throw new Refusal('The item has no capacity configuration.');
  listed(SHIFTS, wish.shift, 'shift category');
  listed(TEAMS, wish.team, 'shift');
  if (!wish.day) throw new Refusal('An entry needs its date.');
  // 1440 minutes are a full day.
  if (wish.minutes <= 0 || wish.minutes > 1440) throw new Refusal('No shift is that long.');
  if (wish.supervisor === wish.operator) throw new Refusal('Nobody supervises himself.');
  for (const row of wish.waste) {
    listed(WASTE_CATEGORIES, row.category, 'wastage category');
    // Only rows that this entry already has may come with an id; for a new entry the list to look
    // in is empty.
    if (row.id !== 0) listed(earlier?.waste ?? [], row.id, 'wastage row');
  }
  // Built only after all checks, so a refusal leaves the records and the ids untouched. The lost
  // time is taken over from the wish as it stands; the caller works it out beforehand.
  const stored = {
    ...wish,
    id: earlier?.id ?? nextId(world),
    created: earlier?.created ?? now(world),
    waste: wish.waste.map((row) => ({ ...row, id: row.id === 0 ? nextId(world) : row.id })),
  };
  if (earlier) Object.assign(earlier, stored);
  else productions(world).push(stored);
  return stored;
}

export function deleteProduction(world: World, actor: Person, id: Id) {
  const entry = productions(world).find((one) => one.id === id);
  if (!entry || !actor.erpUnits.includes(entry.unit)) throw new Refusal('There is no such entry.');
  remove(productions(world), (one) => one === entry);
}
