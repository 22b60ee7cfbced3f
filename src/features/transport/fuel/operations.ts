/*
 * Declares the server calls behind fuel requisitions: lists and single records, the choices of
 * vehicle, fuel type and station, the sending of requests, proofs and deliveries, and two reports.
 * Each call is a description handed to `operation`, whose functions turn the caller's arguments
 * into a query or a body. The QR delivery and both reports go to a different base address from the
 * rest.
 */
import { erpQuillmoranURL, erpUlvoURL } from '@/config';
import { asList, type Answered, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import { clock } from '@/platform/clock';
import type { Unit } from '@/session/workingUnit';
import type { UserInfo } from '@/store/models/user';
import {
  _firstDateOfMonth,
  _lastDateOfMonth,
  dateFormater,
  type DateInput,
} from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import type { FuelRequisition, FuelTypeOption, FuelVehicleOption } from './records';

/** Whose requisitions are wanted: by one of these three. */
type Whose = { vehicleUser: Id } | { driver: Id } | { supplier: Id; station: Id };

/** A day of last month for -1, of the next one for 1. */
function monthsFromNow(count: number) {
  // Day 1 exists in every month, so a 31st cannot spill into the month after. A month outside 0 to
  // 11 moves the year: in January 2026, -1 gives 1 December 2025. Noon keeps the time well away
  // from either end of the day.
  const now = clock.now();
  return new Date(now.getFullYear(), now.getMonth() + count, 1, 12);
}

/**
 * A station looks back on this month. Who asks for fuel, or fetches it, does so across its ends: what was
 * asked for the 1st and is in no list would be asked for again.
 */
function periodOf(whose: Whose) {
  // On 15 June 2026 a station gets 0 and with it the 1st to the 30th of June; a driver or a
  // vehicle's user gets 1, which reaches from 1 May to 31 July.
  const months = 'supplier' in whose ? 0 : 1;
  return {
    FromDate: _firstDateOfMonth(monthsFromNow(-months)),
    ToDate: _lastDateOfMonth(monthsFromNow(months)),
  };
}

export const fuelRequsitionLanding = operation<
  [user: UserInfo, businessUnitId: Id, whose: Whose, page?: number],
  FuelRequisition[]
>({
  get: apiEndpoints.FuelRequsitionLanding,
  at: erpUlvoURL,
  // An id that `whose` does not hold goes out as 0, except the station's, which is left undefined.
  // Without a page the first one is asked for.
  query: ({ intAccountId }, BusinessUnitId, whose, PageNo = 1) => ({
    AccountId: intAccountId,
    BusinessUnitId,
    VehicleUserId: 'vehicleUser' in whose ? whose.vehicleUser : 0,
    VehicleId: 0,
    DriverId: 'driver' in whose ? whose.driver : 0,
    SupplierId: 'supplier' in whose ? whose.supplier : 0,
    ...periodOf(whose),
    PageNo,
    // The driver's three months are one page.
    PageSize: 'driver' in whose ? 3 * PAGE_SIZE : PAGE_SIZE,
    FuelStationId: 'station' in whose ? whose.station : undefined,
  }),
  take: 'data',
});

export const getFuelRequsitionById = operation<[id: Id], FuelRequisition>({
  get: apiEndpoints.GetFuelRequsitionById,
  at: erpUlvoURL,
  // The shorthand makes the parameter's name the key that is sent, so renaming it changes the
  // request.
  query: (FuelRequsitionId) => ({ FuelRequsitionId }),
});

export const getVehicleFuelTypeDDL = operation<[], FuelTypeOption[]>({
  get: apiEndpoints.GetVehicleFuelTypeDDL,
  at: erpUlvoURL,
  query: () => ({ isActive: true }),
});

/**
 * A row as it is answered: `value` and `label` are not in it, but are made from these two fields
 * in `take`.
 */
type VehicleRow = Omit<FuelVehicleOption, 'value' | 'label'> &
  Answered<{ vehicleId: number; vehicleNo: string }>;

export const vehicleDDl = operation<
  [user: UserInfo, businessUnitId: Id, search: string],
  FuelVehicleOption[]
>({
  get: apiEndpoints.VehicleDDl,
  at: erpUlvoURL,
  query: (user, BusinessUnitId, Search) => ({
    AccountId: user.intAccountId,
    BusinessUnitId,
    VehicleUserId: user.intEmployeeId,
    VehicleId: 0,
    DriverId: 0,
    Search,
  }),
  // Here the body itself is the list, not its `data`. Any other body gives undefined rather than
  // an empty list, so it cannot pass for "no vehicles". Rows keep their own fields, because a
  // chosen vehicle must bring its driver along.
  take: (body) =>
    Array.isArray(body)
      ? asList<VehicleRow>(body).map((row) => ({
          ...row,
          value: row.vehicleId ?? 0,
          label: orText(row.vehicleNo),
        }))
      : undefined,
});

export const createUpdateFuelRequsition = operation<[requisition: object]>({
  post: apiEndpoints.CreateUpdateFuelRequsition,
  at: erpUlvoURL,
  // Goes out as it is. `object` checks no field, so the caller must use the names for sending,
  // which differ from those that are read.
  body: (requisition) => requisition,
});

export const uploadFuelRequsitionAttatchment = operation<[proof: object]>({
  post: apiEndpoints.UploadFuelRequsitionAttatchment,
  at: erpUlvoURL,
  body: (proof) => proof,
});

/** The partner's own stations. */
export const getOwnStations = operation<[user: UserInfo], Unit[]>({
  get: apiEndpoints.GetSupplierFuelStationDDLForFuelDelivery,
  at: erpUlvoURL,
  query: (user) => ({
    PartnerId: user.intRefferenceId,
    AccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
  }),
});

export const uploadFuelRequsitionQRScan = operation<[delivery: object]>({
  post: apiEndpoints.UploadFuelRequsitionQRScan,
  at: erpQuillmoranURL,
  body: (delivery) => delivery,
});

export type FuelReportFilter = { unit?: Id; fromDate?: DateInput; toDate?: DateInput };

/** For one car and, in the day-wise report, one day. */
export type FuelStationReportRow = Answered<{
  dteSupplyDate: string;
  vehicleNo: string;
  octane: number;
  disel: number;
  cng: number;
  octaneAmount: number;
  diselAmount: number;
  cngAmount: number;
}>;

/**
 * The reports differ in their path alone. The keys are sent as spelt: `Fromdate` here, `FromDate`
 * in the requisition list.
 */
const fuelReport = (path: string) =>
  operation<[FuelReportFilter], FuelStationReportRow[]>({
    get: path,
    at: erpQuillmoranURL,
    query: ({ unit, fromDate, toDate }) => ({
      BusinessUnitId: unit,
      Fromdate: dateFormater(fromDate),
      ToDate: dateFormater(toDate),
    }),
  });

export const getFuelStationReportCarWise = fuelReport(apiEndpoints.GetFuelRequsitionReportCarWise);
export const getFuelStationReportDayWise = fuelReport(apiEndpoints.GetFuelRequsitionReportDayWise);
