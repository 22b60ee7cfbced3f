/*
 * Books, cancels and hands out portions of food for employees. An order for several portions is
 * stored as that many separate records, and the other functions work by filtering them. A record
 * without `takenAt` is still open, and the counter sets that field once to close it. Booking and
 * cancelling refuse by throwing, while the counter answers with numbers.
 */
import { nameIn } from '../organisation';
import type { Person } from '../people';
import { tell } from '../tell';
import { now, spoken, today, type Day, type Time } from '../time';
import { nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';

/** What the QR code at every meal counter says. */
export const COUNTER_CODE = 'tiffin&tea';

export const SUPPLIERS = [
  { id: 821, name: 'Hazi & Sons Kitchen' },
  { id: 822, name: 'মায়ের রান্নাঘর' },
  { id: 823, name: 'Green Bowl' },
];

/**
 * The ids in `suppliers` point into SUPPLIERS, and `bookMeals` accepts a named supplier only if
 * the chosen place lists it.
 */
export const PLACES = [
  { id: 801, unit: 4, name: 'Roof Garden Canteen', suppliers: [821, 823] },
  { id: 802, unit: 4, name: 'Ground Floor Canteen', suppliers: [821] },
  { id: 803, unit: 52, name: 'North Works Canteen', suppliers: [821, 822] },
  { id: 804, unit: 52, name: 'River Works Canteen', suppliers: [822] },
  { id: 805, unit: 184, name: 'Tongi Kitchen', suppliers: [823] },
];

export const MENU = [
  ['Saturday', 'Rice, lentils, chicken curry'],
  ['Sunday', 'ভাত, ডাল, রুই মাছ'],
  ['Monday', 'Khichuri, egg, pickles'],
  ['Tuesday', 'Rice, lentils, beef curry or paneer, salad of the season and a sweet'],
  ['Wednesday', 'Fried rice, vegetables, chicken'],
  ['Thursday', 'Biryani, borhani'],
] as const;

type Order = { day: Day; count: number; place: Id; supplier?: string; isForGuest?: boolean };

/** A single portion, so that bookings, what is left and what was eaten are all counted. */
type Meal = Omit<Order, 'count'> & { id: Id; employee: Id; takenAt?: Time };

const meals = recordsOf<Meal>();

const MOST_IN_A_DAY = 20;

/**
 * Without a day this covers all of the employee's days, and taken portions are included. The
 * result holds the records themselves, not copies, which `takeMeals` and `cancelMeals` depend on.
 */
const mealsOf = (world: World, employee: Id, day?: Day) =>
  meals(world).filter((one) => one.employee === employee && (!day || one.day === day));

/** What may still be taken on a day. */
export const mealsLeft = (world: World, employee: Id, day: Day) =>
  mealsOf(world, employee, day).filter(({ takenAt }) => !takenAt);

/** Meals by day: those to come, the next first, or those that were taken, the last first. */
export function mealDays(world: World, employee: Id, areTaken: boolean) {
  // An untaken portion from a past day appears in neither list. Today can appear in both, once
  // some of its portions are taken and others are not.
  const wanted = mealsOf(world, employee).filter(({ day, takenAt }) =>
    areTaken ? takenAt !== undefined : takenAt === undefined && day >= today(world),
  );
  const days = [...new Set(wanted.map(({ day }) => day))].sort();
  if (areTaken) days.reverse();
  // Counts within `wanted` only: with three portions booked for today and one taken, the coming
  // list says 2 and the taken list says 1.
  return days.map((day) => ({ day, count: wanted.filter((one) => one.day === day).length }));
}

/**
 * All checks run before the first push, so a refused order stores nothing. `count` is split off
 * because each stored portion carries the rest of the order without it.
 */
export function bookMeals(world: World, employee: Person, { count, ...order }: Order) {
  const { day, place, supplier } = order;
  const offered = PLACES.find(({ id }) => id === place);
  if (!offered) throw new Refusal('Choose a meal place');
  // The order gives its supplier as a name but the place lists ids, so the ids are turned into
  // names to compare. An order without a supplier skips this check.
  if (supplier && !offered.suppliers.some((id) => nameIn(SUPPLIERS, id) === supplier))
    throw new Refusal(`${supplier} does not serve the ${offered.name}`);
  if (day < today(world)) throw new Refusal('This day is over');
  if (!Number.isInteger(count) || count < 1) throw new Refusal('Book at least one whole meal');
  // Taken portions count towards the limit as well. With 18 on record for the day, 2 more make 20
  // and pass, while 3 more make 21 and are refused.
  if (mealsOf(world, employee.id, day).length + count > MOST_IN_A_DAY)
    throw new Refusal(`${MOST_IN_A_DAY} meals a day are the most`);
  for (let n = 0; n < count; n++)
    meals(world).push({ ...order, id: nextId(world), employee: employee.id });
  tell(world, employee, {
    title: 'Meal Booked',
    text: `${count} for ${spoken(day)}, ${offered.name}`,
    feature: 'meal_entry',
    push: { routeName: 'FoodCorner' },
  });
}

export function cancelMeals(world: World, employee: Id, day: Day) {
  const left = mealsLeft(world, employee, day);
  if (day < today(world) || left.length === 0) throw new Refusal('No meal is left to cancel');
  // Matches by object identity, so portions already taken on that day stay on record.
  remove(meals(world), (one) => left.includes(one));
}

/** Hands out today's meals at the counter: all that were asked for, or none. */
export function takeMeals(world: World, employee: Id, count: number) {
  const left = mealsLeft(world, employee, today(world));
  // Asking for 3 with 2 left answers taken 0 and left 2, and changes nothing.
  if (count < 1 || count > left.length) return { taken: 0, left: left.length };
  for (const meal of left.slice(0, count)) meal.takenAt = now(world);
  return { taken: count, left: left.length - count };
}
