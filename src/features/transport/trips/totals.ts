/*
 * Adds up the figures of a driver's trips by fuel, by way of payment and as a whole. The table of
 * fuels gives both the field names of the type and the sums, so a row added there enters both.
 */
import type { Answered } from '@/network/answers';
import { sumOf } from '@/ui/format/fallbacks';

const FUELS = [
  ['Diasel', 'dieselCash', 'dieselCredit'],
  ['LPG', 'lpgCash', 'lpgCredit'],
  ['Octane', 'octaneCash', 'octaneCredit'],
  ['CNG', 'cngCash', 'cngCredit'],
] as const;

/** What a driver's trips of some days came to. */
export type DriverTripTotals = Answered<
  Record<
    | 'totalTrip'
    | 'mileage'
    | (typeof FUELS)[number][1 | 2]
    | 'numTollAmount'
    | 'numFoodAmount'
    | 'numRepairingAmount'
    | 'numOthersAmount',
    number
  >
>;

export function sumsOf(totals: DriverTripTotals) {
  const cash = sumOf(FUELS.map(([, name]) => totals[name]));
  const credit = sumOf(FUELS.map(([, , name]) => totals[name]));
  const others = sumOf([
    totals.numTollAmount,
    totals.numFoodAmount,
    totals.numRepairingAmount,
    totals.numOthersAmount,
  ]);
  // With dieselCash 1000.5, dieselCredit 500 and numTollAmount 100, fuel is 1500.5, others 100 and
  // total 1600.5.
  return {
    cash,
    credit,
    fuel: sumOf([cash, credit]),
    others,
    total: sumOf([cash, credit, others]),
    fuels: FUELS.map(([label, inCash, onCredit]) => ({
      label,
      sum: sumOf([totals[inCash], totals[onCredit]]),
    })),
  };
}
