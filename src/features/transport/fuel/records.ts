import type { Answered } from '@/network/answers';
import type { DropDownOption } from '@/ui/fields/options';

/** One request for fuel, from the vehicle's user over its driver to the station. */
export type FuelRequisition = Answered<{
  fuelRequsitionId: number;
  fuelRequsitionCode: string;
  /** It is sent under the same names with one "s" less. */
  bussinessUnitId: number;
  bussinessUnitName: string;
  requsitionDate: string;
  fuelTypeId: number;
  fuelTypeName: string;
  vehicleId: number;
  vehicleNo: string;
  driverId: number;
  driverName: string;
  driverContact: string;
  vehicleUserId: number;
  vehicleUserName: string;
  /** Set by the server: nobody asks for a quantity. */
  numReqQty: number;
  /** The driver has proved the purchase: it can no longer be changed. */
  isVerified: boolean;
  /** The driver's photo. */
  documentId: number;
  supplyDate: string;
  /** The partner who has delivered. */
  supplierId: number;
  /** In spite of its name: the station can change neither quantity nor type. */
  isEditable: boolean;
  fuelStationName: string;
  fuelQuantity: number;
  fuelCost: number;
  // One price, under three names.
  fuelRate: number;
  FuelRate: number;
  feulRate: number;
}>;

/** With the price of a litre, or a cubic metre, in taka. */
export type FuelTypeOption = DropDownOption<{ rate?: number | string | null }>;

/** A vehicle brings its driver and its user along. */
export type FuelVehicleOption = DropDownOption<
  Answered<{
    driverId: number;
    driverName: string;
    driverContact: string;
    vehicelUserEnroll: number;
    vehicelUserName: string;
  }>
>;
