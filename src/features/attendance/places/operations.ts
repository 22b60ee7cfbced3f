/*
 * Declares the requests for registered phones, places and offices, with the rows that the lists
 * answer. Phones and places are read from one endpoint, told apart by a table name, through a
 * shared builder. Offices have an endpoint of their own. Adding takes a finished body and sends it
 * unchanged, while deleting a phone or a place takes the row itself and picks the keys out of it.
 */
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { editionOf } from '@/session/edition';
import type { Subject } from '@/session/subject';
import type { UserInfo } from '@/store/models/user';
import type { StoredPoint } from '@/ui/places/points';
import type { MasterLocation, RemoteAttendanceRegistration } from './bodies';

/**
 * All fields of the rows are optional, so whoever reads one must cope with its absence.
 */
export type RegisteredLocationRow = StoredPoint & {
  intAttendanceRegId?: number;
  intEmployeeId?: number;
  strAddress?: string;
  Status?: string;
};

export type RegisteredDeviceRow = {
  intEmployeeId?: number;
  strDeviceId?: string;
  strDeviceName?: string;
  Status?: string;
};

export type MasterLocationRow = StoredPoint & {
  intMasterLocationId?: number;
  strPlaceName?: string;
  strStatus?: string;
};

/** `shared` gives the fields that only the shared root is sent. */
const registered = <Row>(TableName: string, shared: (user: UserInfo, who: Subject) => object) =>
  operation<[user: UserInfo, who: Subject], Row[]>({
    get: apiEndpoints.QuillmoranAllLanding,
    // The account is the user's, the ID is the employee's. Outside the shared edition the spread
    // gets `false`, which adds no fields. The test compares the order of the keys, so `TableName`
    // has to stay last.
    query: (user, who) => ({
      AccountId: user.intAccountId,
      intId: who.employeeId,
      ...(editionOf(user) === 'shared' && shared(user, who)),
      TableName,
    }),
  });

/**
 * The business unit is the user's, but the workplace group is that of the employee shown.
 */
export const getRegisteredLocationList = registered<RegisteredLocationRow>(
  'RemoteAttendanceLocationRegistrationList',
  (user, who) => ({
    BusinessUnitId: user.intBusinessUnitId,
    WorkplaceGroupId: who.groupId,
  }),
);

export const getRegisteredDeviceList = registered<RegisteredDeviceRow>(
  'RemoteAttendanceDeviceRegistrationList',
  (user) => ({ BusinessUnitId: user.intBusinessUnitId }),
);

/**
 * Takes no employee, as the query asks by account and business unit alone.
 */
export const getRegisteredAdminLocationList = operation<[user: UserInfo], MasterLocationRow[]>({
  get: '/TimeSheet/GetMasterLocationByAccountId',
  query: (user) => ({ AcccountId: user.intAccountId, BusinessUnitId: user.intBusinessUnitId }),
  failed: 'nothing',
});

/** Registers a phone, too. */
export const addLocation = operation<[registration: RemoteAttendanceRegistration]>({
  post: '/TimeSheet/RemoteAttendanceRegistration',
  // The body says what is registered: `partId` is 1 for a phone and 2 for a place.
  body: (registration) => registration,
});

/** Deletes one, too. */
export const addMasterLocation = operation<[office: MasterLocation]>({
  post: '/TimeSheet/MasterLocationRegistration',
  // The body tells the two uses apart: a new office has ID 0 and is active, a removed one has its
  // own ID and is not.
  body: (office) => office,
});

export const deleteDevice = operation<[row: RegisteredDeviceRow]>({
  get: '/Employee/DeleteRegisteredDeviceByEmployeeIDNDeviceId',
  // The employee comes from the row, so a manager deletes the phone of its owner and not one of
  // their own.
  query: (row) => ({ EmployeeId: row.intEmployeeId, strDeviceId: row.strDeviceId }),
});

export const deleteLocation = operation<[row: RegisteredLocationRow]>({
  get: '/Employee/DeleteRegisteredLocationByEmployeeIDAttendanceRegisterId',
  // Names a single registration, so two places of the same employee stay distinct.
  query: (row) => ({ EmployeeId: row.intEmployeeId, attendanceRegisterId: row.intAttendanceRegId }),
});
