import { asList, type Answered } from '@/network/answers';
import { sumOf } from '@/ui/format/fallbacks';
import type { VehicleTrip } from '../trips/records';

/** A bill of a trip, as the server answers it. Its amounts are taka, and litres. */
export type TripExpense = Answered<{
  intTripExpenseId: number;
  intTripId: number;
  strFuelPurchaseType: string;
  strFuelType: string;
  numFuelCreditAmount: number;
  numFuelCashAmount: number;
  numFuelTotalAmount: number;
  numFuelQuantityLiter: number;
  numTollAmount: number;
  numFoodAmount: number;
  numRepairingAmount: number;
  numOthersAmount: number;
  strDescription: string;
  strRepairType: string;
  /** A file of the e-procurement store. */
  strAttachment: string;
  dteLastActionDateTime: string;
}>;

/** Cash and credit are parts of the fuel's total. */
export const getTotalAmount = (bill: TripExpense) =>
  sumOf([
    bill.numFuelTotalAmount,
    bill.numTollAmount,
    bill.numFoodAmount,
    bill.numRepairingAmount,
    bill.numOthersAmount,
  ]);

/** A trip whose bills wait for the vehicle's user. */
export type TripApprovalRow = VehicleTrip & { expanses?: TripExpense[] | null };

export const billsOf = ({ expanses }: TripApprovalRow) => asList<TripExpense>(expanses);

export const getTotalExpense = (trip: TripApprovalRow) => sumOf(billsOf(trip).map(getTotalAmount));
