/*
 * Turns short calls with logins and ids into the full arguments that the booking and fuel rules
 * expect. Each move looks up its people and vehicle, fills in defaults, and leaves the decision to
 * the rules. The requesting moves answer an id, which the deciding, proving and delivering moves
 * take.
 */
import { storePhoto } from '../papers';
import { findPerson, person } from '../people';
import { addDays, today, type Day } from '../time';
import type { Id, World } from '../world';
import { decideBooking, requestCar, type BookingWish, type Verdict } from './bookings';
import { deliverFuel, fuelRequest, proveFuel, requestFuel } from './fuel';
import { mileageOf, NOWHERE } from './trips';
import { vehicle, vehiclesUsedBy } from './vehicles';

/**
 * Passengers are left out because the move builds them from logins, the requester first.
 */
type CarSketch = Partial<Omit<BookingWish, 'passengers'>> & {
  /** Beside the requester. */
  with?: string[];
  /** In how many days the journey is. */
  in?: number;
};

/** Each throws the rules' refusal. */
export const requestMoves = {
  /** Answers the requisition's id. */
  'request car'(world: World, login: string, sketch: CarSketch = {}) {
    const { with: others = [], in: days = 1, ...wish } = sketch;
    // Both ends of the journey fall on this day. A `start` or `end` in the sketch replaces the
    // default whole, its day included.
    const day = addDays(today(world), days);
    return requestCar(world, person(world, login), {
      start: { place: 'Dreswick Headquarters, Tejgaon', day, time: '9:05 AM' },
      end: { place: 'Mill Ghat, Narayanganj', day, time: '5:30 PM' },
      purpose: 'Stock count at the mill',
      type: 'Offical',
      isRound: false,
      ...wish,
      passengers: [login, ...others].map((one, at) => ({
        employee: person(world, one).id,
        pickup: at === 0 ? 'Main gate' : 'মোহাম্মদপুর বাস স্ট্যান্ড',
      })),
    }).id;
  },

  /** A vehicle is needed only where an administrator approves. */
  'decide car'(world: World, login: string, id: Id, verdict: Verdict = 'approved', car?: Id) {
    // An unknown vehicle id throws here, before anything is decided. Without an id, driver,
    // vehicle and mileage go on as 0 and the phone as an empty text.
    const driven = car === undefined ? undefined : vehicle(car);
    decideBooking(world, person(world, login), id, verdict, {
      driver: driven?.driver ?? 0,
      driverPhone: findPerson(world, driven?.driver)?.phone ?? '',
      vehicle: driven?.id ?? 0,
      startMileage: driven ? mileageOf(world, driven.id) : 0,
      remarks: '',
    });
  },

  /** For the first vehicle that this person uses. Answers the requisition's id. */
  'request fuel'(
    world: World,
    login: string,
    { fuel, isLocked, day }: { fuel?: Id; isLocked?: boolean; day?: Day } = {},
  ) {
    const user = person(world, login);
    // The order of `VEHICLES` decides: user 1102 has 9221 and 9225, and gets 9221.
    const [car] = vehiclesUsedBy(user.id);
    if (!car) throw new Error(`${login} uses no vehicle`);
    // Without a wish the fuel is the vehicle's own, so 9222 asks for diesel, 9202.
    const wish = { day: day ?? today(world), fuel: fuel ?? car.fuel, vehicle: car.id };
    return requestFuel(world, user, { ...wish, id: 0, unit: user.unit, isLocked }).id;
  },

  'prove fuel'(world: World, id: Id) {
    // The proof comes from the driver of the requested vehicle, not from the requester: for 9221
    // that is 1106, not 1102.
    const driver = person(world, vehicle(fuelRequest(world, id).vehicle).driver);
    proveFuel(world, driver, id, storePhoto(world, 'pump.png').id, NOWHERE);
  },

  'deliver fuel'(world: World, login: string, id: Id, quantity = 38.5) {
    // The fuel is read from the request, so what is delivered matches what was asked.
    const { fuel } = fuelRequest(world, id);
    const filled = { station: 9211, fuel, quantity, place: NOWHERE };
    deliverFuel(world, person(world, login), id, filled);
  },
};
