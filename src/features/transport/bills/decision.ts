import type { UserInfo } from '@/store/models/user';
import { mistyped } from '@/ui/fields/figures';
import { amountOf, plain, sumOf } from '@/ui/format/fallbacks';
import { billsOf, type TripApprovalRow, type TripExpense } from './records';

/** The fields of an open bill, two by two: their names in the form, in the bill, and to the user. */
export const AMOUNTS = [
  [
    ['fuelCreditAmount', 'numFuelCreditAmount', 'Fuel Credit Amount'],
    ['fuelCashAmount', 'numFuelCashAmount', 'Fuel Cash Amount'],
  ],
  [
    ['fuelTotalAmount', 'numFuelTotalAmount', 'Fuel Total Amount'],
    ['fuelQuantity', 'numFuelQuantityLiter', 'Fuel Quantity Liter'],
  ],
  [
    ['tollAmount', 'numTollAmount', 'Toll Amount'],
    ['foodAmount', 'numFoodAmount', 'Food Amount'],
  ],
  [
    ['repairingAmount', 'numRepairingAmount', 'Repairing Amount'],
    ['othersAmount', 'numOthersAmount', 'Others Amount'],
  ],
] as const;

export type Amount = (typeof AMOUNTS)[number][number];

/** By the field's name and the bill's place: `tollAmount0`. */
export type AmountValues = Record<string, string>;

const valuesOf = <Value>(valueOf: (amount: Amount) => [name: string, value: Value]) =>
  Object.fromEntries(AMOUNTS.flat().map(valueOf)) as Record<string, Value>;

export const resetExpenseValues = (trip: TripApprovalRow): AmountValues =>
  Object.assign(
    {},
    ...billsOf(trip).map((bill, at) =>
      valuesOf(([field, name]) => [`${field}${at}`, plain(bill[name])]),
    ),
  );

const amountsOf = (values: AmountValues, at: number) =>
  valuesOf(([field, name]) => [name, amountOf(values[`${field}${at}`])]);

/** The trip with the amounts that the fields show: an emptied one is 0. */
export const withAmounts = (trip: TripApprovalRow, values: AmountValues): TripApprovalRow => ({
  ...trip,
  expanses: billsOf(trip).map((bill, at) => ({ ...bill, ...amountsOf(values, at) })),
});

const fuelOf = ({ numFuelCashAmount, numFuelCreditAmount, numFuelTotalAmount }: TripExpense) => ({
  paid: sumOf([numFuelCashAmount, numFuelCreditAmount]),
  total: amountOf(numFuelTotalAmount),
});

/**
 * The place of a bill whose cash and credit do not make its fuel total; -1 when there is none. What came
 * in that way can be approved as it is: a driver may have named no way to pay.
 */
export function unbalancedIn(trip: TripApprovalRow, values: AmountValues) {
  const entered = billsOf(trip).map(fuelOf);
  return billsOf(withAmounts(trip, values)).findIndex((bill, at) => {
    const { paid, total } = fuelOf(bill);
    const isAsEntered = paid === entered[at]!.paid && total === entered[at]!.total;
    return paid !== total && !isAsEntered;
  });
}

/** The place of a bill with an amount that cannot be read, and that amount. */
export function mistypedIn(trip: TripApprovalRow, values: AmountValues) {
  const said = billsOf(trip).map((_, at) =>
    mistyped(AMOUNTS.flat().map(([field]) => values[`${field}${at}`])),
  );
  const at = said.findIndex(Boolean);
  return at < 0 ? undefined : { at, say: said[at] };
}

export type TripExpenseDecision = ReturnType<typeof decisionBody>;

type Deciding = { user: UserInfo; isApproved: boolean; now: string };

/** All bills of the trip, with the amounts that the fields show. */
export function decisionBody(
  trip: TripApprovalRow,
  values: AmountValues,
  { user, isApproved, now }: Deciding,
) {
  const recordOf = (bill: TripExpense, at: number) => ({
    intTripExpenseId: bill.intTripExpenseId,
    intTripId: bill.intTripId,
    ...amountsOf(values, at),
    strDescription: bill.strDescription,
    strAttachment: bill.strAttachment,
    isApprove: isApproved,
    intApprovedBy: user.intEmployeeId,
    isReject: !isApproved,
    intRejectedBy: user.intEmployeeId,
    dteLastActionDateTime: now,
    intLastActionBy: user.intEmployeeId,
    strRepairType: bill.strRepairType ?? '',
    isActive: isApproved,
  });
  return { intTripId: trip.intTripId, isActive: isApproved, expense: billsOf(trip).map(recordOf) };
}
