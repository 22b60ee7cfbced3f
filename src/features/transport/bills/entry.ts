import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import { mistyped } from '@/ui/fields/figures';
import { amountOf, tidy } from '@/ui/format/fallbacks';
import type { VehicleTrip } from '../trips/records';

export const FUEL_TYPES = ['Octane', 'Diesel', 'CNG', 'LPG'];

const CASH = 'Cash - নগদ';
const CREDIT = 'Credit - বাকি';
export const BOTH = 'Both - উভয়';

export type PurchaseType = typeof CASH | typeof CREDIT | typeof BOTH;

/** The server keeps the whole title, the Bengali part too. */
export const PURCHASE_TYPES = [CASH, CREDIT, BOTH] as const;

export const REPAIR_TYPES = ['হাওয়া চেক', 'চাকা লিক', 'ব্রেক ফেইল', 'অন্যান্য'].map((label, at) => ({
  value: at + 1,
  label,
}));

export type FuelStation = DropDownOption<{ customLabel?: string }>;

/** For a station that is not listed: its name is typed. */
export const OTHER_STATION: FuelStation = {
  label: '✍🏻 Enter Other Fuel Station',
  value: 0,
  customLabel: 'Enter Other Fuel Station',
};

export const isOther = (station: FuelStation | null) =>
  station?.customLabel === OTHER_STATION.customLabel;

/** A credit needs a station that the company knows. */
export const takesOtherStation = (type: PurchaseType) => type === CASH;

export type BillValues = {
  fuelType?: string;
  purchaseType?: PurchaseType;
  photo?: ProcurementFileRecord;
  fuelStation: FuelStation | null;
  otherFuelStation: string;
  quantity: string;
  amount: string;
  cashPay: string;
  tollBill: string;
  foodBill: string;
  repairType: DropDownOption | null;
  carRepairingExpense: string;
  othersBill: string;
  description: string;
};

const NO_FUEL = { fuelStation: null, otherFuelStation: '', quantity: '', amount: '', cashPay: '' };

export const NEW_BILL: BillValues = {
  ...NO_FUEL,
  fuelType: 'Octane',
  purchaseType: CASH,
  tollBill: '',
  foodBill: '',
  repairType: null,
  carRepairingExpense: '',
  othersBill: '',
  description: '',
};

/** Another way to pay begins the fuel's part of the bill anew. */
export const paidBy = (bill: BillValues, purchaseType?: PurchaseType): BillValues => ({
  ...bill,
  ...NO_FUEL,
  purchaseType,
});

/** What a purchase leaves owed to the station. More cash than the amount makes it negative. */
export const owedOf = ({ amount, cashPay }: Pick<BillValues, 'amount' | 'cashPay'>) =>
  tidy(amountOf(amount) - amountOf(cashPay));

function paymentOf(values: BillValues) {
  const amount = amountOf(values.amount);
  switch (values.purchaseType) {
    case CASH:
      return { credit: 0, cash: amount };
    case CREDIT:
      return { credit: amount, cash: 0 };
    case BOTH:
      return { credit: owedOf(values), cash: amountOf(values.cashPay) };
    default:
      return { credit: 0, cash: 0 };
  }
}

/** The typed name, or else that of the chosen station. */
const stationName = ({ otherFuelStation, fuelStation }: BillValues) =>
  otherFuelStation.trim() || (isOther(fuelStation) ? '' : (fuelStation?.label ?? ''));

/** Why the bill cannot be sent yet, in words for the driver. */
export function lackOf(values: BillValues) {
  const { amount, cashPay, tollBill, foodBill, carRepairingExpense, othersBill } = values;
  const odd = mistyped([amount, cashPay, tollBill, foodBill, carRepairingExpense, othersBill]);
  if (odd) return odd;
  const hasAmount = amountOf(values.amount) > 0;
  const hasStation = Boolean(stationName(values));
  if (hasAmount && !hasStation) return 'ফুয়েল স্টেশন দিন';
  const isPaid = amountOf(values.cashPay) > 0;
  if ((hasStation || isPaid) && !hasAmount) return 'এমাউন্ট এন্ট্রি দিন';
  // Without them the amount would count as no fuel, and as neither cash nor credit.
  if (hasAmount && !values.fuelType) return 'জ্বালানির ধরন দিন';
  if (hasAmount && !values.purchaseType) return 'লেনদেনের ধরণ দিন';
  return undefined;
}

/** An empty form is no bill. */
export const minOnlyFiledInputed = (values: BillValues) =>
  [
    values.quantity,
    values.amount,
    values.tollBill,
    values.foodBill,
    values.carRepairingExpense,
    values.othersBill,
  ].some((amount) => amountOf(amount) > 0) ||
  Boolean(values.description.trim()) ||
  Boolean(values.photo);

type Saving = { user: UserInfo; trip: VehicleTrip; litres: number; now: string };

export function billBody(values: BillValues, { user, trip, litres, now }: Saving) {
  const { credit, cash } = paymentOf(values);
  return {
    intTripExpenseId: 0,
    intTripId: trip.intTripId,
    intAccountId: user.intAccountId ?? 0,
    intBusinessUnitId: user.intBusinessUnitId ?? 0,
    strFuelPurchaseType: values.purchaseType,
    strFuelType: values.fuelType ?? '',
    intFuelStationId: Number(values.fuelStation?.value ?? 0),
    strFuelStationName: stationName(values),
    numFuelCreditAmount: credit,
    numFuelCashAmount: cash,
    numFuelTotalAmount: amountOf(values.amount),
    numFuelQuantityLiter: litres,
    numTollAmount: amountOf(values.tollBill),
    numFoodAmount: amountOf(values.foodBill),
    numRepairingAmount: amountOf(values.carRepairingExpense),
    numOthersAmount: amountOf(values.othersBill),
    strDescription: values.description,
    strRepairType: values.repairType?.label ?? '',
    strAttachment: values.photo?.id ?? '',
    // Whether the bill still waits for its approver is the server's own matter.
    isApprove: true,
    intApprovedBy: 0,
    isReject: false,
    intRejectedBy: 0,
    dteServerDateTime: now,
    intCreatedBy: user.intEmployeeId ?? 0,
    dteLastActionDateTime: now,
    intLastActionBy: user.intEmployeeId ?? 0,
    isActive: true,
  };
}
