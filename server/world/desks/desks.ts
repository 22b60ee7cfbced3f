/*
 * Keeps desk bookings and tells who sits where. A booking is held once `inAt` is set and over once
 * `outAt` is: `bookDesk` makes it, `checkIn` or `takeDesk` starts the sitting and `leaveDesk` ends
 * it. Times are compared as strings, which works while they share one fixed-width format from year
 * to second. Desks are compared as objects, so a booking has to hold an entry of `DESKS`, not a
 * copy.
 */
import { findFloor } from '../meetings/rooms';
import { person, type Person } from '../people';
import { now, type Day, type Time } from '../time';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';

/** Desks are numbered through all floors, so a number alone names its desk. */
const LAID_OUT = [
  { floor: 602, rate: 50, first: 301, desks: 9 },
  { floor: 603, rate: 87.5, first: 701, desks: 5 },
  { floor: 601, rate: 0, first: 101, desks: 40 },
];

export const DESK_FLOORS = LAID_OUT.map(({ floor, ...more }) => ({
  ...findFloor(floor)!,
  officeName: 'Dreswick Headquarters',
  ...more,
}));

const PLACES = ['by the window', '', 'next to the pantry', '(শান্ত কোণ)'];

export type Desk = { id: Id; no: string; place: string; floor: (typeof DESK_FLOORS)[number] };

/**
 * The first desk of floor 602 gets the number 301, the id 9301 and the first place; the fifth,
 * 305, starts the four places again.
 */
export const DESKS: Desk[] = DESK_FLOORS.flatMap((floor) =>
  Array.from({ length: floor.desks }, (_, at) => ({
    id: 9000 + floor.first + at,
    no: String(floor.first + at),
    place: PLACES[at % PLACES.length]!,
    floor,
  })),
);

export type Booking = {
  id: Id;
  employee: Id;
  desk: Desk;
  from: Time;
  to: Time;
  inAt?: Time;
  outAt?: Time;
};

const bookings = recordsOf<Booking>();

/** Whoever leaves early frees the desk. */
export const endOf = ({ to, outAt }: Booking) => (outAt && outAt < to ? outAt : to);

export const isHeld = ({ inAt, outAt }: Booking) => inAt !== undefined && outAt === undefined;

/**
 * The end is exclusive: a booking until 10:45 no longer counts at 10:45, when the next may begin.
 */
const isAt = (time: Time) => (one: Booking) => one.from <= time && time < endOf(one);

/** In the order of their hours. */
export const bookingsOn = (world: World, day: Day) =>
  bookings(world)
    .filter(({ from, to }) => from.slice(0, 10) <= day && day <= to.slice(0, 10))
    .sort((a, b) => a.from.localeCompare(b.from));

export const bookingsAfter = (world: World, day: Day, { id }: Person) =>
  bookings(world)
    .filter(({ employee, from }) => employee === id && from.slice(0, 10) > day)
    .sort((a, b) => a.from.localeCompare(b.from));

/** Who sits at a desk, or else who has booked it for this moment. */
export function holderOf(world: World, desk: Desk) {
  const own = bookings(world).filter((one) => one.desk === desk);
  // A sitter comes first, as someone who stays past `to` still holds the desk although `isAt` no
  // longer finds the booking.
  return own.find(isHeld) ?? own.find(isAt(now(world)));
}

const deskBy = (no: string, floor?: Id) => {
  const desk = DESKS.find(
    (one) => one.no === no && (floor === undefined || one.floor.id === floor),
  );
  if (!desk)
    throw new Refusal(floor === undefined ? 'No such desk' : 'This desk is on another floor');
  return desk;
};

export function bookDesk(world: World, employee: Person, desk: Desk, from?: Time, to?: Time) {
  if (!from || !to || to <= from) throw new Refusal('The end has to be later than the beginning');
  // Only the end is checked against the clock, so an hour that is already running can still be
  // booked.
  if (to <= now(world)) throw new Refusal('This time has passed');
  // Two spans overlap when each begins before the other ends. 10:15 to 10:45 and 10:45 to 12:00 do
  // not, as 10:45 < 10:45 is false.
  const clashes = bookings(world).filter((one) => one.from < to && from < endOf(one));
  const taken = clashes.find((one) => one.desk === desk);
  if (taken) throw new Refusal(`${person(world, taken.employee).name} has booked this desk`);
  // `clashes` covers all desks, so nobody can book two of them for overlapping hours.
  const own = clashes.find((one) => one.employee === employee.id);
  if (own) throw new Refusal(`You have booked desk ${own.desk.no} for that time`);
  const booking: Booking = { id: nextId(world), employee: employee.id, desk, from, to };
  bookings(world).push(booking);
  return booking;
}

const occupied = (world: World, { desk, employee }: Booking) =>
  `Desk ${desk.no} is already occupied by ${person(world, employee).name}`;

/** Takes the desk whose code was scanned, on today's booking. An occupied desk is told, not refused. */
export function checkIn(world: World, { id }: Person, no: string, floor: Id) {
  const desk = deskBy(no, floor);
  const holder = holderOf(world, desk);
  // A held desk answers this even to its own sitter who scans again. One's own booking that is not
  // yet held goes on to the check-in.
  if (holder && (isHeld(holder) || holder.employee !== id)) return occupied(world, holder);
  // Finds the earliest unused booking that has not ended. It may still lie ahead, so one can sit
  // down early if nobody has the desk now; a booking once left keeps its `inAt` and is not found
  // again.
  const own = bookingsOn(world, now(world).slice(0, 10)).find(
    (one) => one.desk === desk && one.employee === id && !one.inAt && one.to > now(world),
  );
  if (!own) throw new Refusal(`You have not booked desk ${no} for today`);
  own.inAt = now(world);
  return `Welcome to desk ${no}`;
}

/** Takes a free desk without a booking. */
export function takeDesk(world: World, me: Person, no: string, floor: Id, from?: Time, to?: Time) {
  const desk = deskBy(no, floor);
  const holder = holderOf(world, desk);
  if (holder) return occupied(world, holder);
  // If `bookDesk` refuses, it throws before anything is stored or `inAt` is set.
  bookDesk(world, me, desk, from, to).inAt = now(world);
  return `Desk ${no} is yours`;
}

/** Leaves a desk, named by the booking or by its number. */
export function leaveDesk(world: World, { id }: Person, which: { booking: Id } | { no: string }) {
  const own = bookings(world).find(
    (one) =>
      one.employee === id &&
      isHeld(one) &&
      ('no' in which ? one.desk.no === which.no : one.id === which.booking),
  );
  if (!own) throw new Refusal('You are not checked in there');
  // From now on `endOf` gives this time if it is before `to`, so the rest of the booking stops
  // blocking others.
  own.outAt = now(world);
}
