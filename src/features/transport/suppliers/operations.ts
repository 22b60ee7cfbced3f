/*
 * Defines the supplier's requests to the ERP server: look-ups for choice fields, a paged list of
 * deliveries, and the calls that assign, register and confirm vehicles. An `operation` pairs an
 * endpoint with a function that turns typed arguments into a query or a body. Where the supplier
 * has to be named, it is the user's `intRefferenceId`. Rows from `getDeliveriesToAssign` go back
 * into `assignVehicle`, and a request from `getVehicleRequests` lends its id to `confirmVehicle`.
 */
import { erpUlvoURL } from '@/config';
import type { Answered, Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDateTime, dateFormater } from '@/ui/format/dates';
import type { DeliveryFilter } from './filter';
import type { VehicleEntries } from './vehicle';

type LookUp = [user: UserInfo];

export const getBusinessAreas = operation<LookUp, DropDownOption[]>({
  get: apiEndpoints.GetBusinessAreaDDL,
  at: erpUlvoURL,
  // The keys begin with capitals here, while `getShipPoints` sends the same two values in camel
  // case; the spelling belongs to the endpoint.
  query: (user) => ({ AccountId: user.intAccountId, BusinessUnitId: user.intBusinessUnitId }),
});

export const getShipPoints = operation<LookUp, DropDownOption[]>({
  get: apiEndpoints.GetShipPointDDL,
  at: erpUlvoURL,
  query: (user) => ({ accountId: user.intAccountId, businessUnitId: user.intBusinessUnitId }),
});

/**
 * Shared by the territories, the supplier's vehicles and the vehicle requests, so a change here
 * reaches all three.
 */
const ownInUnit = ({ intBusinessUnitId, intRefferenceId }: UserInfo) => ({
  businessUnitId: intBusinessUnitId,
  supplierId: intRefferenceId,
});

export const getOwnTerritories = operation<LookUp, DropDownOption[]>({
  get: apiEndpoints.GetTerritoryBySupplierId,
  at: erpUlvoURL,
  query: ownInUnit,
});

export const getOwnVehicles = operation<LookUp, DropDownOption[]>({
  get: apiEndpoints.GetVehicleBySupplierDDL,
  at: erpUlvoURL,
  query: ownInUnit,
});

export const getChannelsOfArea = operation<[user: UserInfo, area: Id], DropDownOption[]>({
  get: apiEndpoints.GetDistributionChannelDDLBySBUId,
  at: erpUlvoURL,
  // The area's id is passed on as it comes, under the parameter's own name.
  query: (user, SBUId) => ({
    AccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
    SBUId,
  }),
});

/**
 * The card does not show `territoryId` and `distributionChannelId`; they are here because
 * `assignVehicle` sends them back for each delivery.
 */
export type SupplierDeliveryRow = Answered<{
  deliveryId: number;
  deliveryCode: string;
  deliveryDate: string;
  deliveryTime: string;
  isReceived: boolean;
  shipPointName: string;
  soldToPartnerName: string;
  shipToPartnerName: string;
  vehicleMode: string;
  totalDeliveryQuantity: number;
  territoryId: number;
  distributionChannelId: number;
}>;

export const getDeliveriesToAssign = operation<
  [user: UserInfo, filter: DeliveryFilter, page: number],
  SupplierDeliveryRow[]
>({
  get: apiEndpoints.GetDeliveryToAssignSupplierPagination,
  at: erpUlvoURL,
  // A `DeliveryFilter` has no empty entries, so each `value` is read without a check. `Number`
  // turns an option's '12' into 12; a text that is no number would become NaN. The status goes out
  // as the option's boolean, not as its `value`.
  query: (user, filter, pageNo) => ({
    accountId: user.intAccountId,
    businessUnitId: user.intBusinessUnitId,
    sbuId: Number(filter.sbu.value),
    shipPointId: Number(filter.shipPoint.value),
    distributionChannelId: Number(filter.distributionChannel.value),
    status: filter.status.isReceived,
    fromDate: dateFormater(filter.fromDate),
    toDate: dateFormater(filter.toDate),
    territoryId: Number(filter.territory.value),
    pageNo,
    pageSize: PAGE_SIZE,
  }),
  take: 'data',
});

export const assignVehicle = operation<
  [user: UserInfo, vehicle: DropDownOption, deliveries: readonly SupplierDeliveryRow[]]
>({
  post: apiEndpoints.AssignSupplierToDelivery,
  at: erpUlvoURL,
  // Makes one entry per delivery, all with the same vehicle: three deliveries and vehicle 7 give a
  // list of three, each with `vehicleId` 7. The territory and channel come from the row and not
  // from the filter. An empty selection would send an empty list.
  body: (user, vehicle, deliveries) =>
    deliveries.map((delivery) => ({
      businessUnitId: user.intBusinessUnitId,
      deliveryId: delivery.deliveryId,
      deliveryCode: delivery.deliveryCode,
      partnerId: user.intRefferenceId,
      vehicleId: vehicle.value,
      confirmationDateTime: _todayDateTime(),
      actionBy: user.intErpUserId,
      isVehicleSend: true,
      territoryId: delivery.territoryId,
      channelId: delivery.distributionChannelId,
    })),
});

/**
 * This look-up and the three after it have no `query`: they ask for the same list whoever the user
 * is.
 */
export const getVehicleCities = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetVehicleCityDDL,
  at: erpUlvoURL,
});

export const getRegistrationLetters = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetVehicleRegistrationLetterDDL,
  at: erpUlvoURL,
});

export const getRegistrationNumbers = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetVehicleRegitrationNumberDDL,
  at: erpUlvoURL,
});

export const getVehicleCapacities = operation<[], DropDownOption[]>({
  get: apiEndpoints.GetVehicleCapacityDDL,
  at: erpUlvoURL,
});

/** The server registers every vehicle of a supplier under these numbers. */
const RENTAL = {
  ownerTypeId: 2,
  ownerType: 'Rental',
  vehicleTypeId: 4,
  driverId: 2,
  transportMoodId: 1,
  transportMoodName: 'Road',
  fuelTypeId: 1,
  vehicleUsePurposeTypeId: 3,
};

export const createSupplierVehicle = operation<[user: UserInfo, vehicle: VehicleEntries]>({
  post: apiEndpoints.CreateSupplierVehicleApps,
  at: erpUlvoURL,
  // The body is a list even for one vehicle. `vehicleNo` is the composed full number, and the
  // parts it was made from are not sent. A capacity of null would give undefined here rather than
  // throw; the form requires one.
  body: (user, vehicle) => [
    {
      ...RENTAL,
      vehicleNo: vehicle.vehicleFullNumber,
      businessUnitId: user.intBusinessUnitId,
      accountId: user.intAccountId,
      driverName: vehicle.driverName,
      driverContact: vehicle.driverContactNumber,
      actionBy: user.intErpUserId,
      vehicleCapacityId: vehicle.vehicleCapacity?.value,
      supplierId: user.intRefferenceId,
      supplierName: user.strDisplayName,
    },
  ],
});

/** A delivery for which the supplier is asked for a vehicle. */
export type VehicleRequest = Answered<{
  /**
   * Finds the request again in a fresh list, and tells `confirmVehicle` which one is meant.
   */
  id: number;
  deliveryCode: string;
  quantity: number;
  address: string;
  deliveryDate: string;
  territoryName: string;
  salesOrderCode: string;
  shiptoPartner: string;
  shipingPointName: string;
}>;

export const getVehicleRequests = operation<
  [user: UserInfo, isConfirmed: boolean],
  VehicleRequest[]
>({
  get: apiEndpoints.GetAssignedVehicleSupplierInfoApps,
  at: erpUlvoURL,
  // Unit 4 and supplier 9 on the open tab give `businessUnitId` 4, `supplierId` 9 and
  // `isConfirmed` false.
  query: (user, isConfirmed) => ({ ...ownInUnit(user), isConfirmed }),
});

export const getRentalVehicles = operation<LookUp, DropDownOption[]>({
  get: apiEndpoints.GetVehicleInfoByOwnerTypeDDL,
  at: erpUlvoURL,
  // Uses the same `RENTAL.ownerTypeId` under which `createSupplierVehicle` registers, so the two
  // stay in step if it changes. Account and unit narrow the list further; no supplier id is sent.
  query: (user) => ({
    AccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
    OwnerType: RENTAL.ownerTypeId,
  }),
});

export const confirmVehicle = operation<[request: Id, vehicle: DropDownOption]>({
  post: apiEndpoints.ConfirmVehicleBySupplierApps,
  at: erpUlvoURL,
  // Sends both the id and the label of the chosen option. `isConfirmed` is fixed at true, so this
  // call cannot take a confirmation back.
  body: (id, vehicle) => ({
    id,
    vehicleId: vehicle.value,
    vehicleName: vehicle.label,
    isConfirmed: true,
  }),
});
