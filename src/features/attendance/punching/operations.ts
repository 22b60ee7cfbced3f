/*
 * Describes the requests and answers of punching and binds each request to its endpoint. A status
 * query and a punch share one body type and one path, and `partId` tells them apart. The lists and
 * the setup come from a common landing endpoint, where `TableName` picks the data.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';
import type { StoredPoint } from '@/ui/places/points';

export type RemoteAttendancePunch = {
  /** 1 asks for the status. 2 punches: the server knows whether in or out. */
  partId: 1 | 2;
  accountId: Id;
  employeeId: Id;
  /**
   * Coordinates travel as text, for example '90.4003'.
   */
  longitude?: string;
  latitude?: string;
  /**
   * 0 when there is no photo, as in each status query on opening.
   */
  realTimeImageId: number;
  /**
   * Empty when the setup does not ask for a registered phone.
   */
  deviceId?: string;
  deviceName?: string;
  visitingLocation?: string;
  isMarket: boolean;
  visitingCompany?: string;
  /**
   * 0 goes with a company name that was typed and not chosen.
   */
  visitingCompanyId?: Id;
  remarks?: string;
};

export type RemoteAttendancePunchListRow = StoredPoint & {
  CheckInOut?: string;
  tmAttendanceTime?: string;
  dteAttendanceDate?: string;
  strAddress?: string;
  intRealTimeImage?: number;
  strVisitingCompany?: string;
  strVisitingLocation?: string;
};

export type RemoteAttendanceSetupConfig = {
  isRealTimeImageNeed?: boolean;
  isDeviceRegNeed?: boolean;
};

export const attendanceStatus = operation<[punch: RemoteAttendancePunch]>({
  post: '/TimeSheet/RemoteAttendance',
  body: (punch) => punch,
});

/**
 * The answer is an array, even for one account and unit.
 */
export const getAttendanceSetup = operation<
  [accountId: Id, unitId: Id],
  RemoteAttendanceSetupConfig[]
>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: (AccountId, BusinessUnitId) => ({
    TableName: 'RemoteAttendanceSetupConfigByAccountId',
    AccountId,
    BusinessUnitId,
  }),
  failed: 'nothing',
});

type Punches = RemoteAttendancePunchListRow[];

export const remoteAttendancePunchList = operation<[employeeId: Id, unitId: Id], Punches>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: (intId, BusinessUnitId) => ({
    TableName: 'RemoteAttendancePunchList',
    intId,
    BusinessUnitId,
  }),
  failed: 'nothing',
});

/**
 * Reads the same table as the list above, but narrows it by day and not by unit.
 */
export const remoteAttendancePunchListDetails = operation<[employeeId: Id, day?: string], Punches>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: (intId, ApplicationDate) => ({
    TableName: 'RemoteAttendancePunchList',
    intId,
    ApplicationDate,
  }),
  failed: 'nothing',
});

/** Without a day, today's. */
export const marketAttendancePunchList = operation<[employeeId: Id, day?: string], Punches>({
  get: apiEndpoints.QuillmoranAllLanding,
  // The spread leaves the key out altogether when no day is given.
  query: (intId, ApplicationDate) => ({
    TableName: 'MarketAttendancePunchList',
    intId,
    ...(ApplicationDate && { ApplicationDate }),
  }),
});

export const getVisitingCompanies = operation<[employeeId: Id, day: string], DropDownOption[]>({
  get: apiEndpoints.GetMarketVisitingCompanyList,
  query: (employeeId, date) => ({ employeeId, date }),
});
