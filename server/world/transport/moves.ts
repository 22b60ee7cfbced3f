/*
 * Plays the steps of drivers and users for stories, through the same functions that hold the
 * rules. planOf turns a few given fields into a whole plan; 'assign trip' and 'start trip' make a
 * trip from it, step moves it along its four milestones, and the bill moves enter and approve its
 * costs. What passes between moves is the trip's id, while the trip itself is read from the world.
 */
import { addressAt, near } from '../attendance/town';
import { person } from '../people';
import { now, today } from '../time';
import { listed, nextId, type Id, type World } from '../world';
import { addBill, decideBills, waitingBillsOf, type Amounts, type Bill } from './bills';
import {
  assignTrip,
  checkIn,
  driveTrip,
  mileageOf,
  NOWHERE,
  trips,
  type Milestones,
  type Spot,
  type Trip,
  type TripPlan,
} from './trips';
import { vehicle, vehiclesDrivenBy } from './vehicles';

function spotAt(north: number, east: number): Spot {
  const point = near(north, east);
  return {
    latitude: String(point.latitude),
    longitude: String(point.longitude),
    address: addressAt(point),
  };
}

/**
 * The given plan is spread last and wins over each default, even where a field is given as
 * undefined. Without a vehicle in the plan, the driver must have at least one, and the first is
 * taken.
 */
const planOf = (world: World, driver: string, plan: Partial<TripPlan>): TripPlan => {
  const one = person(world, driver);
  const car = vehicle(plan.vehicle ?? vehiclesDrivenBy(one.id)[0]!.id);
  return {
    unit: one.unit,
    day: today(world),
    driver: one.id,
    driverPhone: one.phone ?? '',
    vehicle: car.id,
    purpose: '',
    type: 'Official',
    startMileage: mileageOf(world, car.id),
    isRound: false,
    remarks: '',
    booking: 0,
    usedBy: 0,
    pickup: '',
    passengers: [],
    ...plan,
  };
};

/** The next step, with a checkpoint where it was made. */
function step(world: World, trip: Trip, distance = 40) {
  // The first milestone without a time is next; -1 means that all have one, and this step then
  // completes the trip.
  const place = trip.milestones.findIndex(({ at }) => at === undefined);
  // The distance from the first spot grows with the milestone, 7, 14, 21, so the checkpoints
  // differ. The completing step is back at 0.
  const here = { at: now(world), ...spotAt(place < 0 ? 0 : 7 * place, 3) };
  // A trip that is not round fills all later milestones at once. With only the first one set, it
  // needs two steps to its end, one for the other three and one to complete it; a round trip needs
  // four.
  const isNow = (at: number) => at === place || (!trip.isRound && place > 0 && at > place);
  // The end mileage is counted from the start each time and does not add up: from 5000 with a
  // distance of 40, it is 5040 after every step but the one that sets the first milestone.
  driveTrip(world, person(world, trip.driver), {
    ...trip,
    milestones: trip.milestones.map((one, at) => (isNow(at) ? here : one)) as Milestones,
    endMileage: place === 0 ? 0 : trip.startMileage + distance,
    isComplete: place < 0,
  });
  checkIn(world, person(world, trip.driver), trip.id, here);
}

/** Each throws the rules' refusal. */
export const transportMoves = {
  /** Stands in for an approved requisition. Answers the trip's id. */
  'assign trip'(world: World, driver: string, plan: Partial<TripPlan> = {}) {
    // A fresh id stands for the requisition, where 'start trip' leaves 0. A booking in the plan
    // replaces it.
    const booked = { booking: nextId(world), ...plan };
    return assignTrip(world, person(world, 'shirin'), planOf(world, driver, booked)).id;
  },

  /** Starts a trip of the driver's own. Answers its id. */
  'start trip'(world: World, driver: string, plan: Partial<TripPlan> = {}) {
    // One moment and place serve as creation, first milestone and check-in, so the three agree.
    const start = { at: now(world), ...spotAt(0, 3) };
    const trip = driveTrip(world, person(world, driver), {
      ...planOf(world, driver, plan),
      id: 0,
      endMileage: 0,
      createdIn: start,
      milestones: [start, NOWHERE, NOWHERE, NOWHERE],
      isComplete: false,
    });
    checkIn(world, person(world, driver), trip.id, start);
    return trip.id;
  },

  /** One step further, or all that are left. */
  'drive on'(world: World, id: Id, { toTheEnd = false, distance = 40 } = {}) {
    const trip = listed(trips(world), id, 'trip');
    // The test reads the stored trip again after each step, so it relies on driveTrip changing
    // that same object.
    do step(world, trip, distance);
    while (toTheEnd && !trip.isComplete);
  },

  /** Of the driver's last trip, unless one is named. Answers the bill's id. */
  'enter bill'(
    world: World,
    driver: string,
    bill: Partial<Amounts & Pick<Bill, 'trip' | 'fuelType' | 'description' | 'photo'>> = {},
  ) {
    const one = person(world, driver);
    const { fuel = 0, fuelCredit = 0 } = bill;
    // Fuel of 2000 with 500 on credit leaves 1500 in cash and is 'Both'; with all 2000 on credit
    // it is 'Credit'. A bill without fuel counts as cash.
    const isPaid = fuelCredit === 0;
    // The cash is worked out from the other two, so that addBill finds its parts equal to the
    // whole. Whoever passes fuelCash must keep to that.
    return addBill(world, one, {
      trip: trips(world).findLast((trip) => trip.driver === one.id)?.id ?? 0,
      unit: one.unit,
      fuelType: 'Octane',
      purchaseType: isPaid ? 'Cash - নগদ' : fuelCredit < fuel ? 'Both - উভয়' : 'Credit - বাকি',
      station: fuel > 0 ? 9211 : 0,
      stationName: fuel > 0 ? 'Lanternway, Airport Road' : '',
      fuel,
      fuelCash: fuel - fuelCredit,
      fuelCredit,
      litres: 0,
      toll: 0,
      food: 0,
      repair: 0,
      repairType: '',
      others: 0,
      description: '',
      photo: '',
      ...bill,
    }).id;
  },

  'approve bills'(world: World, user: string, trip: Id) {
    // Each bill serves as its own amounts, so decideBills finds all that wait and changes no
    // figure.
    const amounts = new Map(waitingBillsOf(world, trip).map((bill) => [bill.id, bill]));
    decideBills(world, person(world, user), trip, 'approved', amounts);
  },
};
