/*
 * Builds the bodies for registering phones and places and for adding or removing offices. Each
 * pair shares a base: a place starts from the phone's body, a new office from the removal's. The
 * types are inferred from the bases, so a field added there reaches both kinds of request.
 */
import type { Id } from '@/network/answers';
import { asTexts } from '@/patterns/position/position';
import { device } from '@/platform/device';
import type { Point } from '@/platform/position/types';
import type { Subject } from '@/session/subject';
import type { UserInfo } from '@/store/models/user';

type Spot = Point | null | undefined;

export const deviceRegistrationOf = (who: Subject, point: Spot) => ({
  partId: 1,
  attendanceRegId: 0,
  intAccountId: who.accountId,
  employeeId: who.employeeId,
  employeeName: who.name,
  ...asTexts(point),
  placeName: '',
  address: '',
  insertBy: who.employeeId,
  deviceId: device.id,
  deviceName: device.name,
  isHomeOffice: false,
  isLocationRegister: false,
});

export type RemoteAttendanceRegistration = ReturnType<typeof deviceRegistrationOf>;

/**
 * The spread must come first, as the lines after it replace the phone's values: `partId` becomes 2
 * and the device fields become blank.
 */
export const locationRegistrationOf = (
  who: Subject,
  point: Spot,
  address: string,
  isHomeOffice: boolean,
): RemoteAttendanceRegistration => ({
  ...deviceRegistrationOf(who, point),
  partId: 2,
  placeName: address,
  address,
  deviceId: '',
  deviceName: '',
  isHomeOffice,
  isLocationRegister: true,
});

/**
 * Only the ID tells which office is meant; the place texts stay blank. It is signed by the user,
 * not by an employee.
 */
export const officeRemovalOf = (user: UserInfo, intMasterLocationId: Id) => ({
  intMasterLocationId,
  intAccountId: user.intAccountId,
  intBusinessId: user.intBusinessUnitId,
  strLongitude: '',
  strLatitude: '',
  strPlaceName: '',
  strAddress: '',
  isActive: false,
  actionBy: user.intEmployeeId,
});

export type MasterLocation = ReturnType<typeof officeRemovalOf>;

/**
 * ID 0 goes with a new office. Account and `actionBy` are those of the subject, which may be
 * another employee than the user, while the business unit stays the user's.
 */
export const newOfficeOf = (
  user: UserInfo,
  who: Subject,
  point: Spot,
  address: string,
): MasterLocation => ({
  ...officeRemovalOf(user, 0),
  intAccountId: who.accountId,
  strLongitude: asTexts(point).longitude,
  strLatitude: asTexts(point).latitude,
  strPlaceName: address,
  strAddress: address,
  isActive: true,
  actionBy: who.employeeId,
});
