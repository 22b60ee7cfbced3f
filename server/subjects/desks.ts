/*
 * Shows shared desks by floor and by hour, and lets people book, take and leave them. What is
 * known of a desk has two sources: holderOf tells who has it, and the bookings of a day tell how
 * its hours fill up. The reading handlers join the two, while the writing ones leave the work to
 * the world's desk functions and answer through acting. There are two ways in and out, one that
 * leaves by booking id and one that leaves by desk number.
 */
import { by } from '../core/operations';
import {
  bookDesk,
  bookingsAfter,
  bookingsOn,
  checkIn,
  DESKS,
  endOf,
  DESK_FLOORS,
  holderOf,
  isHeld,
  leaveDesk,
  takeDesk,
  type Booking,
  type Desk,
} from '../world/desks/desks';
import { person } from '../world/people';
import { sum } from '../world/sums';
import { addMinutes, midnight, MINUTE, msBetween, today, type Day } from '../world/time';
import { Refusal, type World } from '../world/world';
import { acting, type Call, type Subject } from './subject';

/** Those that the app's bar of hours shows. */
const HOURS = Array.from({ length: 10 }, (_, at) => 9 + at);

/**
 * The padding keeps times comparable as texts: 'T9:00:00' would sort after 'T10:00:00'.
 */
const hourOf = (day: Day, hour: number) => {
  const from = `${day}T${String(hour).padStart(2, '0')}:00:00`;
  return { from, to: addMinutes(from, 60) };
};

/**
 * The keys are the hours 9 to 18, and each is present even when nothing is booked in it.
 */
const byHour = <Entry>(day: Day, entryOf: (hour: ReturnType<typeof hourOf>) => Entry) =>
  Object.fromEntries(HOURS.map((hour) => [hour, entryOf(hourOf(day, hour))]));

/**
 * Desks are compared by identity, so a desk passed in must be the very object that the bookings
 * hold, not a copy.
 */
const bookingsOf = (world: World, desk: Desk, day: Day) =>
  bookingsOn(world, day).filter((one) => one.desk === desk);

/**
 * The overlap runs from the later start to the earlier end. A booking from 09:30 to 11:00 has 30
 * minutes in hour 9 and 60 in hour 10. In hour 12 the end lies an hour before the start, and the
 * -60 is lifted to 0.
 */
function minutesWithin({ from, to }: { from: string; to: string }, booking: Booking) {
  const start = booking.from > from ? booking.from : from;
  const end = endOf(booking) < to ? endOf(booking) : to;
  return Math.max(msBetween(start, end) / MINUTE, 0);
}

/**
 * No day goes into holderOf, so these fields do not follow the bookingDate that the hours beside
 * them use. A holder need not have checked in, hence the second test.
 */
const deskRow = (world: World, desk: Desk) => {
  const holder = holderOf(world, desk);
  return {
    deskId: desk.id,
    deskName: `Desk ${desk.no}`,
    navigation: desk.place,
    isAnyCheckIn: holder !== undefined && isHeld(holder),
    bookingEndTime: holder ? endOf(holder) : '',
  };
};

function percentages(world: World, desk: Desk, day: Day) {
  const own = bookingsOf(world, desk, day);
  return byHour(day, (hour) => {
    // A booking that merely touches the hour has 0 minutes in it and drops out, so it cannot set
    // isCheckIn.
    const within = own.filter((one) => minutesWithin(hour, one) > 0);
    const minutes = sum(within.map((one) => minutesWithin(hour, one)));
    // Dividing by 0.6 turns minutes of an hour into percent: 45 minutes give 75, and 20 give 33
    // after rounding.
    return { bookingPercentage: Math.round(minutes / 0.6), isCheckIn: within.some(isHeld) };
  });
}

/** Check-in and check-out are times of day, and empty until there are any. */
const bookingRow = (world: World, one: Booking) => ({
  bookingId: one.id,
  employeeName: person(world, one.employee).name,
  deskNo: one.desk.no,
  floorId: one.desk.floor.id,
  floorName: one.desk.floor.name,
  bookDate: midnight(one.from.slice(0, 10)),
  inTime: one.inAt?.slice(11) ?? '',
  outTime: one.outAt?.slice(11) ?? '',
  ratePerHour: one.desk.floor.rate,
});

const dayAsked = ({ world, query }: Call) => query.day('bookingDate') ?? today(world);
const desksAsked = ({ query }: Call) =>
  DESKS.filter(({ floor }) => floor.id === query.int('FloorId'));

export const sharedDesks: Subject = {
  'GET /Employee/GetListOfResources': ({ world }) =>
    DESK_FLOORS.map((floor) => {
      const desks = DESKS.filter((desk) => desk.floor === floor);
      // A desk falls into one of three groups: no holder, a holder for whom isHeld is true, or
      // another holder. With 10 desks and 4 holders, 3 of them held, that makes 6 available, 3
      // occupied and 1 booked.
      const held = desks.map((desk) => holderOf(world, desk)).filter((one) => one !== undefined);
      const occupied = held.filter(isHeld).length;
      return {
        officeId: floor.office,
        officeName: floor.officeName,
        floorId: floor.id,
        floorfName: floor.name,
        totalResource: desks.length,
        totalAvailable: desks.length - held.length,
        totalBooked: held.length - occupied,
        totalOccupied: occupied,
        ratePerHour: floor.rate,
      };
    }),

  'GET /Employee/GetTodayBookedStatusEmpWise': (call) =>
    bookingsOn(call.world, dayAsked(call))
      .filter(({ employee }) => employee === call.me.id)
      .map((one) => bookingRow(call.world, one)),

  'GET /Employee/GetUpcommingBookedStatus': (call) =>
    bookingsAfter(call.world, dayAsked(call), call.me).map((one) => bookingRow(call.world, one)),

  'GET /Employee/GetDeskDetailsByFloor': (call) =>
    desksAsked(call).map((desk) => ({
      ...deskRow(call.world, desk),
      bookingDetails: percentages(call.world, desk, dayAsked(call)),
    })),

  'GET /Employee/GetDeskDetailsByFloorWithInfo': (call) =>
    desksAsked(call)
      .filter(({ id }) => id === call.query.int('HotDeskId'))
      .map((desk) => {
        // A booking is listed under each shown hour that it overlaps, with its full start and end:
        // one from 09:30 to 11:00 stands under 9 and 10.
        const day = dayAsked(call);
        const own = bookingsOf(call.world, desk, day);
        return {
          ...deskRow(call.world, desk),
          bookingDetails: byHour(day, (hour) =>
            own
              .filter((one) => minutesWithin(hour, one) > 0)
              .map((one) => ({
                employeeName: person(call.world, one.employee).name,
                start: one.from,
                end: endOf(one),
              })),
          ),
        };
      }),

  'POST /Employee/SaveEmployeeDeskBook': acting(({ world, me, body }) => {
    const desk = DESKS.find(({ id }) => id === body.int('deskId'));
    // Thrown and not returned, because a returned text is the message of success.
    if (!desk) throw new Refusal('No such desk');
    bookDesk(world, me, desk, body.time('fromTime'), body.time('toTime'));
    return 'Desk booked';
  }),

  'POST /Employee/HotDeskAssignByBooking': by('checkInOrOut', {
    in: acting(({ world, me, query }) =>
      checkIn(world, me, query.text('hotDeskNo'), query.int('floorId')),
    ),
    out: acting(({ world, me, query }) => {
      leaveDesk(world, me, { booking: query.int('BookingId') });
      return 'Thank you, the desk is free again';
    }),
  }),

  'GET /Employee/HotDeskReport': ({ world, query }) =>
    DESKS.filter(({ floor }) => floor.id === query.int('floorId')).map((desk) => {
      // Here inTime is the start of the booking, whereas bookingRow puts the check-in under that
      // name.
      const holder = holderOf(world, desk);
      return {
        hotDeskNo: desk.no,
        isEmpty: holder === undefined,
        employeeId: holder?.employee ?? 0,
        employeeName: holder ? person(world, holder.employee).name : '',
        inTime: holder?.from ?? '',
        outTime: holder ? endOf(holder) : '',
        startAt: 'Entrance',
        endAt: 'Windows',
      };
    }),

  'POST /Employee/HotDeskAssign': by('checkInOrOut', {
    in: acting(({ world, me, query }) => {
      // The const assertion makes this a pair; a plain array could not be spread into two separate
      // parameters.
      const span = [query.time('fromDate'), query.time('toDate')] as const;
      return takeDesk(world, me, query.text('hotDeskNo'), query.int('floorId'), ...span);
    }),
    out: acting(({ world, me, query }) => {
      leaveDesk(world, me, { no: query.text('hotDeskNo') });
      return 'The seat is free again';
    }),
  }),
};
