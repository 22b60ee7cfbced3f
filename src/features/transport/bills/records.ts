import type { Answered } from '@/network/answers';
import { sumOf } from '@/ui/format/fallbacks';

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
export const billTotal = (bill: TripExpense) =>
  sumOf([
    bill.numFuelTotalAmount,
    bill.numTollAmount,
    bill.numFoodAmount,
    bill.numRepairingAmount,
    bill.numOthersAmount,
  ]);
