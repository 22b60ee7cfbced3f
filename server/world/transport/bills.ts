/*
 * Holds what drivers spend on their trips, from entry to decision and report. addBill checks a
 * driver's bill and stores it without a decision; once the trip is completed, tripsWaitingFor
 * shows it to the vehicle's user, and decideBills settles the trip's waiting bills in one go.
 * Every reader works on the same stored records. billsOf leaves out rejected bills but keeps
 * undecided ones, so the sums in driverTotals can still change when a user decides.
 */
import { findFile } from '../files';
import type { Person } from '../people';
import { sum, tidy } from '../sums';
import { now, type Day, type Time } from '../time';
import { listed, nextId, recordsOf, Refusal, type Id, type World } from '../world';
import { findTrip, stateOf, trips, userOf, type Trip } from './trips';
import { FUEL_STATIONS, FUEL_TYPES } from './vehicles';

const AMOUNTS = [
  'fuelCredit',
  'fuelCash',
  'fuel',
  'litres',
  'toll',
  'food',
  'repair',
  'others',
] as const;

export type Amounts = Record<(typeof AMOUNTS)[number], number>;

type NewBill = Amounts & {
  trip: Id;
  unit: Id;
  fuelType: string;
  /** Cash, credit or both, in the app's own words. */
  purchaseType: string;
  /** 0 for one that is not listed, whose name was typed. */
  station: Id;
  stationName: string;
  repairType: string;
  description: string;
  /** The photo's key among the files. */
  photo: string;
};

export type Bill = NewBill & {
  id: Id;
  at: Time;
  by: Id;
  /** None while the vehicle's user has not decided. */
  decision?: 'approved' | 'rejected';
};

const bills = recordsOf<Bill>();

/** A rejected bill counts nowhere. */
export const billsOf = (world: World, trip: Id) =>
  bills(world).filter((bill) => bill.trip === trip && bill.decision !== 'rejected');

/**
 * Litres are a quantity, and fuelCash and fuelCredit are only the two parts of fuel, so adding any
 * of them would be wrong. Fuel of 2000, of which 500 on credit, with food of 250.5 makes 2250.5.
 */
export const totalOf = (of: readonly Amounts[]) =>
  sum(of.flatMap(({ fuel, toll, food, repair, others }) => [fuel, toll, food, repair, others]));

export function addBill(world: World, driver: Person, wish: NewBill) {
  // An unknown trip gives undefined here, which is no driver's id, so it is refused just like
  // somebody else's trip.
  if (findTrip(world, wish.trip)?.driver !== driver.id) throw new Refusal('You have no such trip.');
  if (AMOUNTS.some((name) => name !== 'fuelCredit' && wish[name] < 0))
    throw new Refusal('No amount can be negative.');
  // The sum goes through tidy because the comparison is exact: cash of 1500 and credit of 500 pass
  // only with fuel of 2000.
  if (tidy(wish.fuelCredit + wish.fuelCash) !== wish.fuel)
    throw new Refusal('Cash and credit do not make the amount.');
  if (wish.fuel > 0 && !wish.stationName) throw new Refusal('Fuel comes from a station.');
  if (wish.station !== 0) listed(FUEL_STATIONS, wish.station, 'fuel station');
  if (wish.photo && !findFile(world, wish.photo)) throw new Refusal('The photo is not stored.');
  // The wish is spread first, so that id, time and author are set here whatever it carries.
  const bill: Bill = { ...wish, id: nextId(world), at: now(world), by: driver.id };
  bills(world).push(bill);
  return bill;
}

export const waitingBillsOf = (world: World, trip: Id) =>
  bills(world).filter((bill) => bill.trip === trip && !bill.decision);

/** The bills of a trip wait for the vehicle's user once it is completed. */
export const tripsWaitingFor = (world: World, user: Id) =>
  trips(world).filter(
    (trip) => trip.isComplete && userOf(trip) === user && waitingBillsOf(world, trip.id).length > 0,
  );

/** All that wait are decided together. The amounts become the user's. */
export function decideBills(
  world: World,
  user: Person,
  trip: Id,
  decision: 'approved' | 'rejected',
  amounts: ReadonlyMap<Id, Amounts>,
) {
  // This also refuses a second decision on the same trip, since nothing waits after the first.
  if (!tripsWaitingFor(world, user.id).some(({ id }) => id === trip))
    throw new Refusal('No bills of this trip wait for you.');
  const waiting = waitingBillsOf(world, trip);
  // Equal counts, with each waiting id found in the map, mean that both hold the same bills. If a
  // third bill came in after the user was shown two, the whole decision is refused and nothing has
  // changed yet.
  if (waiting.length !== amounts.size || waiting.some(({ id }) => !amounts.has(id)))
    throw new Refusal('These are not all the bills that wait.');
  // The decision is the last source, so it wins over any field of that name among the amounts.
  for (const bill of waiting) Object.assign(bill, amounts.get(bill.id), { decision });
}

/**
 * A trip that has just started has an endMileage of 0; with a start of 5000 that would be -5000
 * kilometres, so it counts as 0.
 */
const distanceOf = ({ startMileage, endMileage }: Trip) => Math.max(endMileage - startMileage, 0);

/**
 * Both days are included, and compare correctly as texts because they are written year first. The
 * trip's day decides, not the time when a bill was entered.
 */
export function driverTotals(world: World, driver: Id, from: Day, to: Day) {
  const driven = trips(world).filter(
    (trip) =>
      trip.driver === driver && stateOf(trip) !== 'Pending' && trip.day >= from && trip.day <= to,
  );
  const all = driven.flatMap(({ id }) => billsOf(world, id));
  const sumOf = (name: keyof Amounts, of = all) => sum(of.map((bill) => bill[name]));
  return {
    trips: driven.length,
    distance: sum(driven.map(distanceOf)),
    fuels: FUEL_TYPES.map(({ name }) => {
      // Matched by the name of the fuel, so a bill with a name outside FUEL_TYPES appears in no
      // row.
      const own = all.filter(({ fuelType }) => fuelType === name);
      return { name, cash: sumOf('fuelCash', own), credit: sumOf('fuelCredit', own) };
    }),
    toll: sumOf('toll'),
    food: sumOf('food'),
    repair: sumOf('repair'),
    others: sumOf('others'),
  };
}
