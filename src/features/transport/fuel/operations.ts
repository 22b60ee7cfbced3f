import { erpQuillmoranURL, erpUlvoURL } from '@/config';
import { asList, type Answered, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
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

/** Whose requisitions of this month are wanted: by one of these three. */
type Whose = { vehicleUser: Id } | { driver: Id } | { supplier: Id; station: Id };

export const fuelRequsitionLanding = operation<
  [user: UserInfo, businessUnitId: Id, whose: Whose, page?: number],
  FuelRequisition[]
>({
  get: apiEndpoints.FuelRequsitionLanding,
  at: erpUlvoURL,
  query: ({ intAccountId }, BusinessUnitId, whose, PageNo = 1) => ({
    AccountId: intAccountId,
    BusinessUnitId,
    VehicleUserId: 'vehicleUser' in whose ? whose.vehicleUser : 0,
    VehicleId: 0,
    DriverId: 'driver' in whose ? whose.driver : 0,
    SupplierId: 'supplier' in whose ? whose.supplier : 0,
    FromDate: _firstDateOfMonth(),
    ToDate: _lastDateOfMonth(),
    PageNo,
    PageSize: PAGE_SIZE,
    FuelStationId: 'station' in whose ? whose.station : undefined,
  }),
  take: 'data',
});

export const getFuelRequsitionById = operation<[id: Id], FuelRequisition>({
  get: apiEndpoints.GetFuelRequsitionById,
  at: erpUlvoURL,
  query: (FuelRequsitionId) => ({ FuelRequsitionId }),
});

export const getVehicleFuelTypeDDL = operation<[], FuelTypeOption[]>({
  get: apiEndpoints.GetVehicleFuelTypeDDL,
  at: erpUlvoURL,
  query: () => ({ isActive: true }),
});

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
