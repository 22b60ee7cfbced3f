import type { Person } from '../people';
import { now, type Day, type Time } from '../time';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';
import { vehicle, VEHICLES, vehiclesDrivenBy } from './vehicles';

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
export const userOf = (trip: Trip) => (trip.usedBy > 0 ? trip.usedBy : vehicle(trip.vehicle).user);

/** When a trip's last step was; empty while it waits. */
const lastStepOf = ({ milestones }: Trip) => milestones.findLast(isReached)?.at ?? '';

/** The newest reading of a vehicle's odometer; 0 when there is none. It may be a lower one than before. */
export function mileageOf(world: World, id: Id) {
  const newest = trips(world)
    .filter((trip) => trip.vehicle === id && lastStepOf(trip) !== '')
    .sort((one, other) => lastStepOf(one).localeCompare(lastStepOf(other)))
    .at(-1);
  if (!newest) return VEHICLES.find((one) => one.id === id)?.odometer ?? 0;
  return newest.endMileage > 0 ? newest.endMileage : newest.startMileage;
}

function checkDriver(world: World, { driver, vehicle: id }: TripPlan) {
  if (!vehiclesDrivenBy(driver).includes(vehicle(id)))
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

const NO_REQUISITION = { booking: 0, usedBy: 0, pickup: '', passengers: [] };

/** What a driver sends at each step of a trip. */
export type TripWish = TripPlan &
  Pick<Trip, 'id' | 'endMileage' | 'createdIn' | 'milestones' | 'isComplete'>;

const isReached = ({ at }: Milestone) => at !== undefined;

function checkMilestones({ isRound, milestones, isComplete }: TripWish, before: Milestones) {
  const reached = milestones.filter(isReached).length;
  const earlier = before.filter(isReached).length;
  if (reached === 0 || !milestones.slice(0, reached).every(isReached))
    throw new Refusal('A trip is driven in its order.');
  // The single trip's last three are one, and move to the moment of its completion.
  const kept = isRound ? earlier : Math.min(earlier, 1);
  if (before.slice(0, kept).some(({ at }, n) => milestones[n]!.at !== at))
    throw new Refusal('What was reached keeps its time.');
  const steps = isComplete ? 0 : isRound || earlier === 0 ? 1 : 3;
  if (reached !== earlier + steps) throw new Refusal('That is not the next step of this trip.');
  if (isComplete && reached !== 4) throw new Refusal('This trip has not ended yet.');
}

/** Starts a trip of the driver's own, or carries one a step further. */
export function driveTrip(world: World, driver: Person, wish: TripWish): Trip {
  const earlier = wish.id === 0 ? undefined : findTrip(world, wish.id);
  const isOwn = wish.driver === driver.id && (!earlier || earlier.driver === driver.id);
  if (!isOwn || (wish.id !== 0 && !earlier)) throw new Refusal('You have no such trip.');
  if (earlier?.isComplete) throw new Refusal('This trip is completed.');
  checkDriver(world, wish);
  checkMilestones(wish, earlier?.milestones ?? notReached());
  if (wish.startMileage <= 0) throw new Refusal('A trip needs its start mileage.');
  if (isReached(wish.milestones[3]) && wish.endMileage <= 0)
    throw new Refusal('A trip needs its end mileage.');
  const isOther = (trip: Trip) => trip !== earlier && trip.driver === driver.id;
  if (trips(world).some((trip) => isOther(trip) && stateOf(trip) === 'Driving'))
    throw new Refusal('You are still driving another trip.');

  // What a requisition has laid down is not the driver's to change: it names who approves the bills.
  const { booking, usedBy, pickup, passengers } = earlier ?? NO_REQUISITION;
  const trip = { ...wish, booking, usedBy, pickup, passengers };
  if (earlier) return Object.assign(earlier, trip);
  const started = { ...trip, id: nextId(world), created: now(world), createdBy: driver.id };
  trips(world).push(started);
  return started;
}

type Checkpoint = Spot & { id: Id; trip: Id; at: Time };

const checkpoints = recordsOf<Checkpoint>();

export const checkpointsOf = (world: World, trip: Id) =>
  checkpoints(world).filter((one) => one.trip === trip);

export function checkIn(world: World, driver: Person, id: Id, spot: Spot) {
  if (findTrip(world, id)?.driver !== driver.id) throw new Refusal('You have no such trip.');
  checkpoints(world).push({ ...spot, id: nextId(world), trip: id, at: now(world) });
}
