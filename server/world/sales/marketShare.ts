/*
 * Keeps, for each world, the quantity a company sold in a territory in a month, and lets people
 * enter, correct and look up these entries. Entering and correcting both check the whole batch
 * before they write, so a refusal leaves the store as it was. Months are compared by their first
 * day, which monthOf derives from year and month.
 */
import type { Person } from '../people';
import { firstOf, lastOfMonth, type Day } from '../time';
import { listed, nextId, recordsOf, Refusal, type Id, type World } from '../world';
import { territoryBy } from './market';

/** Our own and the others that sell beside us. */
export const COMPANIES = [
  { id: 8581, name: 'Quistral Cement' },
  { id: 8582, name: 'Halberry Cement Mills (Bangladesh) Limited' },
  { id: 8583, name: 'রূপসা সিমেন্ট' },
  { id: 8584, name: "O'Dare & Sons" },
];

/** What one company sold in one territory and month. */
export type Share = {
  id: Id;
  unit: Id;
  territory: Id;
  company: Id;
  month: number;
  year: number;
  quantity: number;
  by: Id;
};

const shares = recordsOf<Share>();

type Wish = Omit<Share, 'id' | 'by'>;

const monthOf = ({ year, month }: Pick<Share, 'year' | 'month'>) => firstOf(year, month);

/** All of them, or none. */
export function enterShares(world: World, by: Person, wishes: Wish[]) {
  if (wishes.length === 0) throw new Refusal('There is no quantity.');
  for (const wish of wishes) {
    territoryBy(wish.territory);
    const company = listed(COMPANIES, wish.company, 'company');
    // Written as a negation so that NaN is refused too. The year 2000 is out, and 2001 is the
    // first that passes.
    if (!(wish.month >= 1 && wish.month <= 12 && wish.year > 2000))
      throw new Refusal('There is no such month.');
    if (!(wish.quantity > 0)) throw new Refusal('A quantity has to be more than nothing.');
    const isThere = shares(world).some(
      (one) =>
        one.territory === wish.territory &&
        one.company === wish.company &&
        monthOf(one) === monthOf(wish),
    );
    if (isThere) throw new Refusal(`${company.name} has its quantity of that month already.`);
  }
  // Reached only when no wish was refused. The id and the person come after the spread, so a wish
  // cannot bring its own.
  shares(world).push(...wishes.map((wish) => ({ ...wish, id: nextId(world), by: by.id })));
}

/**
 * Unlike a new entry, a correction may bring the quantity down to 0. The entry then names whoever
 * corrected it last, not whoever entered it.
 */
export function correctShares(world: World, by: Person, rows: Pick<Share, 'id' | 'quantity'>[]) {
  const changes = rows.map(({ id, quantity }) => {
    const share = listed(shares(world), id, 'entry');
    if (!(quantity >= 0)) throw new Refusal('A quantity cannot be negative.');
    return { share, quantity };
  });
  for (const { share, quantity } of changes) Object.assign(share, { quantity, by: by.id });
}

/** Those of every month that has a day between these two. */
export const sharesBetween = (world: World, unit: Id, from: Day, to: Day) =>
  shares(world).filter(
    (one) => one.unit === unit && monthOf(one) <= to && lastOfMonth(monthOf(one)) >= from,
  );
