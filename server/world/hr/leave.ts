import { sum, twoDecimals } from '../sums';
import { daysFrom, yearOf } from '../time';
import type { Id, World } from '../world';
import { approved, rivalsOf, type Wish } from './applications';
import { lengthOf } from './hours';

/** The app knows the first four by their names: hourly slots and documents depend on them. */
export const LEAVE_TYPES = [
  { id: 401, name: 'Casual Leave', days: 10 },
  { id: 402, name: 'Sick Leave', days: 14 },
  { id: 403, name: 'Earn Leave/Annual Leave', days: 18 },
  { id: 404, name: 'Medical Leave', days: 7 },
];

const MINUTES_A_DAY = 8 * 60;

/** Off days and holidays inside a leave count, as they do in the app's "3 days". */
function minutesIn(year: number, { from, to, facts }: Wish<'leave'>) {
  const days = daysFrom(from, to).filter((day) => yearOf(day) === year).length;
  return days * Math.min(facts.hours ? lengthOf(facts.hours) : Infinity, MINUTES_A_DAY);
}

const minutesUsed = (leaves: Wish<'leave'>[], type: Id, year: number) =>
  sum(leaves.filter(({ facts }) => facts.type === type).map((one) => minutesIn(year, one)));

const amountOf = (minutes: number) => ({
  days: twoDecimals(minutes / MINUTES_A_DAY),
  hours: minutes / 60,
});

/** Leave is taken once it is approved. */
export function balancesOf(world: World, employee: Id, year: number) {
  const leaves = approved(world, 'leave', employee);
  return LEAVE_TYPES.map((type) => {
    const taken = minutesUsed(leaves, type.id, year);
    return { type, taken: amountOf(taken), left: amountOf(type.days * MINUTES_A_DAY - taken) };
  });
}

export type Balance = ReturnType<typeof balancesOf>[number];

/** Pending leave is held back, so that no approval can overdraw. Each year pays for its own days. */
export function balanceFault(world: World, wish: Wish<'leave'>) {
  const type = LEAVE_TYPES.find(({ id }) => id === wish.facts.type);
  if (!type) return 'Choose a leave type.';
  for (let year = yearOf(wish.from); year <= yearOf(wish.to); year++) {
    const free = type.days * MINUTES_A_DAY - minutesUsed(rivalsOf(world, wish), type.id, year);
    if (minutesIn(year, wish) > free)
      return `Not enough ${type.name} left: ${amountOf(free).days} of ${type.days} days are free.`;
  }
  return undefined;
}
