/*
 * Declares the server calls for bills and their approval, each tied to its endpoint, and works out
 * the litres for an amount. The operations only shape the query or body; the bodies themselves are
 * built in `entry` and `decision`.
 */
import { erpQuillmoranURL } from '@/config';
import { asNumber, isUnanswered, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { UserInfo } from '@/store/models/user';
import type { TripExpenseDecision } from './decision';
import type { FuelStation } from './entry';
import type { TripApprovalRow } from './records';

export const getSupplierFuelStationDDL = operation<[user: UserInfo, search: string], FuelStation[]>(
  {
    get: apiEndpoints.GetSupplierFuelStationDDL,
    at: erpQuillmoranURL,
    query: ({ intAccountId, intBusinessUnitId }, search) => ({
      AccountId: intAccountId,
      BusinessUnitId: intBusinessUnitId,
      search,
    }),
  },
);

const calculateAmountToLiter = operation<[numAmount: number, strFuelName: string], number>({
  get: apiEndpoints.CalculateAmountToLiter,
  at: erpQuillmoranURL,
  query: (numAmount, strFuelName) => ({ numAmount, strFuelName }),
});

/** How much fuel an amount buys, to two decimals: `null` when the server cannot tell, nothing without an answer. */
export async function litresFor(amount: number, fuelType = '') {
  const answer = await calculateAmountToLiter(amount, fuelType);
  const litres = asNumber(answer);
  // The two kinds of nothing must stay apart: `useLitres` bills `null` as 0 litres, but refuses to
  // send the bill on `undefined`.
  if (litres === undefined) return isUnanswered(answer) ? undefined : null;
  // A negative figure becomes 0. `toFixed` gives text, so 4.256 turns into "4.26" and then into
  // the number 4.26.
  return Number(Math.max(litres, 0).toFixed(2));
}

export const createVehicleExpenseLog = operation<[bill: object]>({
  post: apiEndpoints.CreateVehicleExpenseLog,
  at: erpQuillmoranURL,
  body: (bill) => bill,
});

export const getTripApprovalLanding = operation<[user: Id, page: number], TripApprovalRow[]>({
  get: apiEndpoints.GetTripApprovalLanding,
  at: erpQuillmoranURL,
  // Pages are asked for by number, newest-last or not as the server reads `desc`; the page size is
  // the one shared by the app's paged lists.
  query: (intVehicleUserEnroll, pageNumber) => ({
    intVehicleUserEnroll,
    pageNumber,
    pageSize: PAGE_SIZE,
    viewOrder: 'desc',
  }),
  take: 'data',
});

export const updateVehicleExpenseLog = operation<[decision: TripExpenseDecision]>({
  post: apiEndpoints.UpdateVehicleExpenseLog,
  at: erpQuillmoranURL,
  body: (decision) => decision,
});
