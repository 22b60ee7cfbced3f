import type { Person } from '../people';
import { now, type Day, type Time } from '../time';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';
import { vehicle, vehicles, vehiclesDrivenBy } from './vehicles';

/** All are texts, empty while nothing is known. */
export type Spot = { latitude: string; longitude: string; address: string };

export type Milestone = Spot & { at?: Time };

export const NOWHERE: Spot = { latitude: '', longitude: '', address: '' };

/** Start and end of the first round, then of the second. */
export type Milestones = [Milestone, Milestone, Milestone, Milestone];

export type TripPlan = {
  unit: Id;
  day: Day;
  driver: Id;
  driverPhone: string;
  vehicle: Id;
  purpose: string;
  /** "Official", "Personal", or what the requisition calls it. */
  type: string;
  /** Kilometres on the odometer; 0 while it has not been read. */
  startMileage: number;
  isRound: boolean;
  remarks: string;
  /** The requisition that asked for the trip; 0 for a driver's own. */
  booking: Id;
  /** The requester; 0 for a driver's own. */
  usedBy: Id;
  pickup: string;
  /** The employees who ride along. */
  passengers: Id[];
};

export type Trip = TripPlan & {
  id: Id;
  endMileage: number;
  createdIn: Spot;
  milestones: Milestones;
  isComplete: boolean;
  created: Time;
  createdBy: Id;
};

export const trips = recordsOf<Trip>();

export const findTrip = (world: World, id: Id) => trips(world).find((one) => one.id === id);

export const stateOf = ({ isComplete, milestones }: Trip) =>
  isComplete ? 'Completed' : milestones[0].at ? 'Driving' : 'Pending';

export const codeOf = ({ id }: Trip) => `TRIP-${id}`;

/** Whoever answers for the bills: the requester, or else the vehicle's user. */
export const userOf = (world: World, trip: Trip) =>
  trip.usedBy > 0 ? trip.usedBy : vehicles(world).find(({ id }) => id === trip.vehicle)?.user;

/** The newest reading of a vehicle's odometer; 0 when there is none. */
export function mileageOf(world: World, id: Id) {
  const readings = trips(world)
    .filter((trip) => trip.vehicle === id && stateOf(trip) !== 'Pending')
    .map(({ startMileage, endMileage }) => Math.max(startMileage, endMileage));
  return Math.max(vehicles(world).find((one) => one.id === id)?.odometer ?? 0, ...readings);
}

function checkDriver(world: World, { driver, vehicle: id }: TripPlan) {
  if (!vehiclesDrivenBy(world, driver).includes(vehicle(world, id)))
    throw new Refusal('This driver does not drive that vehicle.');
}

const notReached = (): Milestones => [NOWHERE, NOWHERE, NOWHERE, NOWHERE];

/** What an administrator's approval makes: a trip that waits, "Pending", for its driver. */
export function assignTrip(world: World, administrator: Person, plan: TripPlan): Trip {
  checkDriver(world, plan);
  const trip: Trip = {
    ...plan,
    id: nextId(world),
    endMileage: 0,
    createdIn: NOWHERE,
    milestones: notReached(),
    isComplete: false,
    created: now(world),
    createdBy: administrator.id,
  };
  trips(world).push(trip);
  return trip;
}
