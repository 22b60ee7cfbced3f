/*
 * Handles the booking of cars with a driver, from the request through its approvals to the trip. A
 * wish is read from the body and stored by requestCar, approvers find it through roleIn, and
 * decide passes their answer to decideBooking together with the trip details. Landing, single
 * lookup and approval list share bookingRow, which joins a booking with its trip, people and
 * vehicle. A booking without a trip still makes a full row, with zeros and empty texts for driver
 * and car.
 */
import { matches, paged } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { nameIn, UNITS } from '../../world/organisation';
import { findPerson, person } from '../../world/people';
import { midnight, newestFirst } from '../../world/time';
import {
  booking,
  bookings,
  carAdministrators,
  decideBooking,
  requestCar,
  roleIn,
  stateOf,
  tripOf,
  withdrawBooking,
  type Booking,
} from '../../world/transport/bookings';
import { trips } from '../../world/transport/trips';
import { vehicle, VEHICLES } from '../../world/transport/vehicles';
import type { World } from '../../world/world';
import { acting, unlessRefused, type Call, type Subject } from '../subject';
import { passengersOut } from './wire';

/** The status travels as a number, under a name like a flag's. */
const STATES = ['Pending', 'Approved', 'Completed', 'Reject'];

/**
 * The status number is the position in STATES: a pending booking gives 0, an approved one 1, a
 * completed one 2 and a rejected one 3. Reordering that list would change what clients read in
 * isTripCreated.
 */
function bookingRow(world: World, one: Booking) {
  const trip = tripOf(world, one);
  // A person may have no supervisor, so the four supervisor fields fall back to 0 or an empty
  // text.
  const supervisor = findPerson(world, person(world, one.by).supervisor);
  return {
    intBookingId: one.id,
    intBusinessUnitId: one.unit,
    strBusinessUnitName: nameIn(UNITS, one.unit),
    intBookingBy: one.by,
    strBookingBy: person(world, one.by).name,
    dteBookingDate: midnight(one.start.day),
    strBookingTime: one.start.time,
    dteTourDate: midnight(one.end.day),
    strTourTime: one.end.time,
    strTripFromAddress: one.start.place,
    strTripToAddress: one.end.place,
    strPurpose: one.purpose,
    strTourType: one.type,
    intTripGroup: one.isRound ? 2 : 1,
    intNoOfPerson: one.passengers.length,
    strPersonName: passengersOut(world, one.passengers),
    isSuppervisorApprved: one.supervisor === 'approved',
    isAdminApproved: one.administrator === 'approved',
    isSuppervisorReject: one.supervisor === 'declined',
    isAdminReject: one.administrator === 'declined',
    intDriverBy: trip?.driver ?? 0,
    strDriverName: findPerson(world, trip?.driver)?.name ?? '',
    intVehicleId: trip?.vehicle ?? 0,
    strVehicleNo: trip ? vehicle(trip.vehicle).number : '',
    intSupervisorId: supervisor?.id ?? 0,
    superviserName: supervisor?.name ?? '',
    superviserDesignation: supervisor?.designation ?? '',
    superVisorPhotoId: supervisor?.photo ?? 0,
    isTripCreated: STATES.indexOf(stateOf(world, one)),
    dteserverdatetime: one.created,
  };
}

/**
 * The inverse of the naming in bookingRow: the "booking" date and time are the start, the "tour"
 * date and time the end. A round trip is group 2, and other numbers count as one way. A date that
 * was not sent becomes an empty text.
 */
const wishIn = (body: Fields) => ({
  start: {
    place: body.text('strTripFromAddress'),
    day: body.day('dteBookingDate') ?? '',
    time: body.text('strBookingTime'),
  },
  end: {
    place: body.text('strTripToAddress'),
    day: body.day('dteTourDate') ?? '',
    time: body.text('strTourTime'),
  },
  purpose: body.text('strPurpose'),
  type: body.text('strTourType'),
  isRound: body.int('intTripGroup') === 2,
  passengers: body.list('strPersonNameList').map((row) => ({
    employee: row.int('intEmployeeId'),
    pickup: row.text('strEmpPickupPoint'),
  })),
});

/** Every decision carries a trip. Only its driver, car and remarks are believed, and only if it is made. */
function decide({ world, me, body }: Call) {
  const [decision, trip] = [body.record('tripBooking'), body.record('stuffTrip')];
  // One reject flag is enough and outweighs an approval sent beside it: isAdminReject with
  // isAdminApproved also true is a decline.
  const isNo = decision.flag('isSuppervisorReject') || decision.flag('isAdminReject');
  // The trip details are passed on for a decline as well, so decideBooking must look at the
  // decision before it uses them.
  decideBooking(world, me, decision.int('intBookingId'), isNo ? 'declined' : 'approved', {
    driver: trip.int('intDriverEnroll'),
    driverPhone: trip.text('strDriverMobile'),
    vehicle: trip.int('intVehicleId'),
    startMileage: trip.number('numStartMileage'),
    remarks: trip.text('strRemarks'),
  });
  return 'Saved successfully';
}

/**
 * A lookup by id answers a list with one row, or an empty list when the booking is refused, so
 * clients read the first element in place of a bare record.
 */
export const carBookings: Subject = {
  'GET /mes/VehicleLog/GetStuffBusBookingLanding': ({ world, query }) => {
    // Only the unit narrows this list; who booked plays no part.
    const found = bookings(world).filter(({ unit }) => unit === query.int('businessUnitId'));
    return paged(newestFirst(found, 'created'), query, (one) => bookingRow(world, one));
  },

  'GET /mes/VehicleLog/GetStuffBusBookingById': ({ world, query }) =>
    unlessRefused(
      () => [bookingRow(world, booking(world, query.int('intBookingId')))],
      () => [],
    ),

  'POST /mes/VehicleLog/CreateStuffBusBooking': acting(({ world, me, body }) => {
    requestCar(world, me, wishIn(body));
    return 'Saved successfully';
  }),

  'POST /mes/VehicleLog/DeleteStuffBusBookingById': acting(({ world, me, query }) => {
    // The id is taken from the query although the request is a POST.
    withdrawBooking(world, me, query.int('intBookingId'));
    return 'Deleted successfully';
  }),

  'GET /mes/VehicleLog/GetBookingListForApprovalByEnroll': ({ world, me }) =>
    newestFirst(bookings(world), 'created').flatMap((one) => {
      // A booking in which the signed-in person has no role is dropped by the empty list. The role
      // is sent with a space behind it, as in "Both " for somebody who is supervisor and
      // administrator at once.
      const role = roleIn(world, one, me);
      return role ? { ...bookingRow(world, one), supperviserOrAdminStatus: `${role} ` } : [];
    }),

  'POST /mes/VehicleLog/TripRequisitionApprove': acting(decide),

  'GET /mes/VehicleLog/GetDriverBasicInfoById': ({ world, query }) => {
    const driver = findPerson(world, query.int('DriverId'));
    if (!driver) return [];
    // The answer carries the person's code as driverId, not the id that was asked with.
    return [{ driverId: driver.code, strDriverName: driver.name, photoId: driver.photo ?? 0 }];
  },

  // One row for each car whose driver has no other trip on that day.
  'GET /mes/VehicleLog/GetAvailableDriverList': ({ world, query }) =>
    VEHICLES.flatMap((one) => {
      const { name, phone = '', photo = 0 } = person(world, one.driver);
      // The check goes by driver, not by car, so a driver of two cars takes both off the list with
      // one trip. A completed trip on that day no longer counts.
      const isTaken = trips(world).some(
        ({ driver, day, isComplete }) =>
          driver === one.driver && day === query.day('TripDate') && !isComplete,
      );
      // The search covers the driver's name and phone and the car's number; a driver without a
      // phone is searched with an empty text.
      if (isTaken || !matches(query.text('strSearch'), name, phone, one.number)) return [];
      return {
        intDriverId: one.driver,
        strDriverName: name,
        strDriverContact: phone,
        intDriverImgId: photo,
        intVehicleId: one.id,
      };
    }),

  'GET /mes/VehicleLog/GetApproveListBySuppervisorId': ({ world, query }) => {
    const supervisor = findPerson(world, query.int('SupervisorId'));
    if (!supervisor) return [];
    // The supervisor comes first with sequenceId 1, and the administrators follow from 2 in the
    // order of carAdministrators. A supervisor who is an administrator too is listed in both
    // groups.
    const steps = [
      { group: 'Supervisor', one: supervisor },
      ...carAdministrators(world).map((one) => ({ group: 'Transport', one })),
    ];
    // isApprove is worked out over all bookings, not for a single one: it is true when no pending
    // booking gives that person a role, and so also for somebody who was never asked.
    return steps.map(({ group, one }, at) => ({
      imageId: one.photo ?? 0,
      userNameDesignationName: `${one.name} [${one.id}]`,
      designation: one.designation ?? '',
      groupName: group,
      sequenceId: at + 1,
      isApprove: !bookings(world).some(
        (asked) => roleIn(world, asked, one) && stateOf(world, asked) === 'Pending',
      ),
    }));
  },
};
