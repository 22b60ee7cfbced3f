/*
 * Handles the places and phones that attendance is bound to: registrations by employees, master
 * locations and the assignment of those locations to people. Saving files an application in the
 * world, which then waits in an inbox for a decision. The row builders turn applications into the
 * app's field names and are shared by the plain lists and the inboxes, so a changed field shows in
 * both. The handlers keep no state of their own.
 */
import { by } from '../../core/operations';
import { addOffice, assign, assignable, assignmentOf } from '../../world/attendance/places';
import { offices, register, removeOffice, unregister } from '../../world/attendance/places';
import { filed, type Application } from '../../world/hr/applications';
import { statusOf } from '../../world/hr/approval';
import { employmentOf } from '../../world/hr/headcount';
import { cardOf, recordOf } from '../../world/hr/news';
import { ACCOUNT } from '../../world/organisation';
import { person } from '../../world/people';
import type { World } from '../../world/world';
import { inbox } from '../hr/approvals';
import { acting, ofEmployee, type Call, type Subject } from '../subject';
import { pointIn, stored } from './points';

function saveRegistration({ world, me, body }: Call) {
  const isPlace = body.flag('isLocationRegister');
  // One operation registers both kinds. For a place `phone` is left undefined, and this absence is
  // what later marks the record as a place. The point and the address are passed along for a phone
  // too.
  register(world, me, body.int('employeeId'), {
    phone: isPlace ? undefined : { id: body.text('deviceId'), name: body.text('deviceName') },
    point: pointIn(body),
    address: body.text('address'),
    isHomeOffice: body.flag('isHomeOffice'),
  });
  return `${isPlace ? 'Location' : 'Device'} registered. It waits for approval.`;
}

function saveOffice({ world, me, body }: Call) {
  // The same operation adds and deletes: with `isActive` off it removes the location named by its
  // id and reads nothing else.
  if (!body.flag('isActive')) {
    removeOffice(world, me, body.int('intMasterLocationId'));
    return 'Master location deleted.';
  }
  addOffice(world, me, body.int('actionBy'), {
    name: body.text('strPlaceName'),
    address: body.text('strAddress'),
    point: pointIn(body, 'strLatitude', 'strLongitude'),
  });
  return 'Master location added. It waits for approval.';
}

const registrationRow = (one: Application<'registration'>) => ({
  intAttendanceRegId: one.id,
  intEmployeeId: one.employee,
  isLocationRegister: !one.facts.phone,
  strAddress: one.facts.address,
  ...stored(one.facts.point),
  strDeviceId: one.facts.phone?.id ?? '',
  strDeviceName: one.facts.phone?.name ?? '',
  dteInsertDate: one.at,
  Status: statusOf(one),
});

/**
 * The outer call fixes the kind, the inner one is the handler. Filtering comes after the mapping
 * because `isLocationRegister` exists only on the finished row.
 */
const registered =
  (isPlace: boolean) =>
  ({ world, query }: Call) =>
    filed(world, 'registration', query.int('intId'))
      .map(registrationRow)
      .filter((row) => row.isLocationRegister === isPlace);

const officeRow = (one: Application<'master location'>) => ({
  intMasterLocationId: one.id,
  strPlaceName: one.facts.name,
  strAddress: one.facts.address,
  ...stored(one.facts.point),
  strStatus: statusOf(one),
  dteCreatedAt: one.at,
});

/**
 * Lists each assignable office, not just those the person has. `strStatus` comes after the spread
 * on purpose: it replaces the office's own approval status with that of the assignment, and is
 * empty where there is none.
 */
const assignments = ofEmployee(({ world }, one) => ({
  employeeInfo: {
    intEmployeeBasicInfoId: one.id,
    intAccountId: ACCOUNT.id,
    strEmployeeName: one.name,
    strDesignation: one.designation,
    strEmployeeCode: one.code,
    intEmployeeImageUrlId: one.photo ?? 0,
  },
  resultList: assignable(world).map((office) => ({
    ...officeRow(office),
    locationName: office.facts.name,
    strStatus: assignmentOf(world, one.id, office) ?? '',
  })),
}));

/**
 * The registration's fields are spread after those of the general record and win where both have
 * the same name.
 */
const waitingRegistration = (world: World, one: Application<'registration'>) => ({
  ...cardOf(world, one),
  employmentType: employmentOf(world, person(world, one.employee)),
  imageURL: person(world, one.employee).photo ?? 0,
  application: { ...recordOf(world, one), ...registrationRow(one) },
});

export const places: Subject = {
  'POST /TimeSheet/RemoteAttendanceRegistration': acting(saveRegistration),
  'GET /Employee/QuillmoranAllLanding': by<Call>('TableName', {
    RemoteAttendanceLocationRegistrationList: registered(true),
    RemoteAttendanceDeviceRegistrationList: registered(false),
  }),
  'GET /Employee/DeleteRegisteredDeviceByEmployeeIDNDeviceId': acting(({ world, me, query }) => {
    const id = query.text('strDeviceId');
    // `unregister` is given a test, not an id. Here it compares the phone's id, while the
    // operation for locations below compares the id of the application.
    unregister(world, me, query.int('EmployeeId'), ({ facts }) => facts.phone?.id === id);
    return 'Device deleted.';
  }),
  'GET /Employee/DeleteRegisteredLocationByEmployeeIDAttendanceRegisterId': acting(
    ({ world, me, query }) => {
      const id = query.int('attendanceRegisterId');
      unregister(world, me, query.int('EmployeeId'), (one) => one.id === id);
      return 'Location deleted.';
    },
  ),
  'POST /TimeSheet/MasterLocationRegistration': acting(saveOffice),
  'GET /TimeSheet/GetMasterLocationByAccountId': ({ world, query }) =>
    query.int('AcccountId') === ACCOUNT.id ? offices(world).map(officeRow) : [],
  'GET /TimeSheet/EmployeeWiseLocation': assignments,
  'POST /TimeSheet/CreateNUpdateEmployeeWiseLocationAssaign': acting(({ world, me, body }) => {
    // `as const` keeps each pair a tuple, which the Map needs for its entries. If an id comes
    // twice, the last tick counts: 7 with true and then 7 with false assigns as 7 with false.
    const ticks = body
      .list('listLocations')
      .map((one) => [one.int('masterLocationId'), one.flag('isCreate')] as const);
    assign(world, me, body.int('intEmployeeId'), new Map(ticks));
    return 'Locations assigned.';
  }),
  ...inbox('registration', {
    list: 'RemoteAttendanceLocationNDeviceLanding',
    decision: 'RemoteAttendanceLocationNDeviceApproval',
    row: waitingRegistration,
  }),
  ...inbox('master location', {
    list: 'MasterLocationAssaignLandingEngine',
    decision: 'MasterLocationAssaignApprovalEngine',
    idField: 'locationId',
    // The same row is given twice, at the top level and again under `application`. Unlike a
    // registration it carries no card of a person.
    row: (_, one) => ({ ...officeRow(one), application: officeRow(one) }),
  }),
};
