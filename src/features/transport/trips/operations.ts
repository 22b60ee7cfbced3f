/*
 * Binds the server calls of the vehicle logbook to typed functions. Each definition names an
 * endpoint and turns its arguments into a query or a body, while `operation` does the sending. Two
 * places do more than pass values on: the logbook page is unwrapped from its envelope, and a
 * checkpoint is filled out with its user, place and time. The rules on what a trip may contain are
 * kept elsewhere.
 */
import { erpQuillmoranURL } from '@/config';
import { asList, asRecord, type Answer, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { Whereabouts } from '@/patterns/position/useWhereabouts';
import type { UserInfo } from '@/store/models/user';
import { _todayDateTime, datetimeToDate, type DateInput } from '@/ui/format/dates';
import type { DropDownOption } from '@/ui/fields/options';
import type { TripExpense } from '../bills/records';
import type { DriverTripTotals } from './totals';
import type { TripCheckpoint, VehicleDriver, VehicleTrip } from './records';

type Logbook = { data?: VehicleTrip[] | null };

const askLogbook = operation<[driver: Id, page: number], Logbook>({
  get: apiEndpoints.GetVehicleLogLanding,
  at: erpQuillmoranURL,
  query: (intDriverEnroll, pageNumber) => ({
    intDriverEnroll,
    pageNumber,
    pageSize: PAGE_SIZE,
    viewOrder: 'desc',
  }),
});

/** A page of the driver's trips. Before the first there may be no list in it, which is no failure. */
export async function getVehicleLogLanding(driver: Id, page: number) {
  const answer = await askLogbook(driver, page);
  const found = asRecord<Logbook>(answer);
  // An answer that `asRecord` does not take as a record is handed back untouched for the caller to
  // judge. The cast only satisfies the compiler; there is no list of trips in that case.
  return found ? asList<VehicleTrip>(found.data) : (answer as Answer<VehicleTrip[]>);
}

/**
 * Either list may be absent, so a reader has to allow for both.
 */
type TripLog = { checkpoint?: TripCheckpoint[]; expanse?: TripExpense[] };

export const getVehicleLogById = operation<[intTripId: Id], TripLog>({
  get: apiEndpoints.GetVehicleLogById,
  at: erpQuillmoranURL,
  query: (intTripId) => ({ intTripId }),
});

/** Creates a trip, or replaces the one of its id. Answers that id as `key`. */
export const createVehicleLog = operation<[trip: object], { key?: number }>({
  post: apiEndpoints.CreateVehicleLog,
  at: erpQuillmoranURL,
  // Sent exactly as handed over, so the trip must already be whole. `nextTrip` builds such a body,
  // with id 0 for a new trip.
  body: (trip) => trip,
});

type Checkpoint = Whereabouts & { user: UserInfo; tripId: Id; remarks?: string };

/** What is not known of the place is left out. */
export const createVehicleCheckPointLog = operation<[checkpoint: Checkpoint]>({
  post: apiEndpoints.CreateVehicleCheckPointLog,
  at: erpQuillmoranURL,
  // The test is on the position and not on its numbers, so a latitude of 0 is still sent, as "0".
  // Without a position, or with an empty address, the fields are undefined and JSON drops them.
  body({ user, tripId, position, address, remarks = '' }) {
    // Read once, so that both time stamps below are equal.
    const now = _todayDateTime();
    return {
      intTripCeckpointId: 0,
      intTripId: tripId,
      intAccountId: user.intAccountId,
      intBusinessUnitId: user.intBusinessUnitId,
      strLat: position && String(position.latitude),
      strLong: position && String(position.longitude),
      strAddress: address || undefined,
      strRemarks: remarks,
      dteServerDateTime: now,
      intCreatedBy: user.intEmployeeId,
      dteLastActionDateTime: now,
      intLastActionBy: user.intEmployeeId,
      isActive: true,
    };
  },
});

export const getVehicleList = operation<[accountId: Id], VehicleDriver[]>({
  get: apiEndpoints.GetVehicleList,
  at: erpQuillmoranURL,
  query: (accountId) => ({ accountId, businessUnitId: 0 }),
});

export const getVehicleListByDriverId = operation<[driverId: Id], DropDownOption[]>({
  get: apiEndpoints.GetVehicleListByDriverId,
  at: erpQuillmoranURL,
  query: (driverId) => ({ driverId }),
});

export const getLastVehicleMileageId = operation<[vehicleId: Id], number>({
  get: apiEndpoints.GetLastVehicleMileageId,
  at: erpQuillmoranURL,
  query: (vehicleId) => ({ vehicleId }),
});

/**
 * Looser than the form of the dashboard, which has both days, so its values fit as they are.
 */
type Days = { fromDate?: DateInput; toDate?: DateInput };

export const getDriverDetailsByEnroll = operation<[driver: Id, days: Days], DriverTripTotals>({
  get: apiEndpoints.GetDriverDetailsByEnroll,
  at: erpQuillmoranURL,
  query: (intDriverId, { fromDate, toDate }) => ({
    intDriverId,
    dteFromDate: datetimeToDate(fromDate),
    dteToDate: datetimeToDate(toDate),
  }),
  take: 'first',
});
