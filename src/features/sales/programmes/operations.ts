import { erpQuillmoranURL } from '@/config';
import { asList, type Answered } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';
import { dateFormater } from '@/ui/format/dates';
import type { Days } from '../DaysFilter';
import type { SalesLoginInfo } from '../lookUps';

export type ProgramCosts = Answered<{
  mineralWaterCost: number;
  softDrinkCost: number;
  totalFoodCost: number | string;
  hallRentCost: number;
  decorationCost: number;
  soundSystemCost: number;
  othersCost: number;
  totalCost: number | string;
}>;

/** It is sent with header and costs apart, and listed with the header's fields at the top. */
export type MasonProgram = Answered<{
  programDate: string;
  programTypeName: string;
  massonNumber: number;
  totalCost: number | string;
  address: string;
  programVenue: string;
  willApproved: boolean;
  channelId: number;
  objRow: ProgramCosts[];
}>;

const getBillsOfType = operation<[user: UserInfo, Days, programTypeId: number], MasonProgram[]>({
  get: apiEndpoints.GetMassonBill,
  at: erpQuillmoranURL,
  query: (user, { fromDate, toDate }, programTypeId) => ({
    fromDate: dateFormater(fromDate),
    toDate: dateFormater(toDate),
    businessUnitId: user.intBusinessUnitId,
    programTypeId,
  }),
});

/** Of both types, which the server lists apart: IHB programmes, then those for masons. */
export async function getMassonBills(user: UserInfo, days: Days) {
  const answers = await Promise.all([2, 1].map((type) => getBillsOfType(user, days, type)));
  // Half a list would say of the other half that nothing was entered.
  return answers.every(Array.isArray) ? answers.flatMap(asList<MasonProgram>) : undefined;
}

export const getSalesLoginInfo = operation<[user: UserInfo], SalesLoginInfo>({
  get: apiEndpoints.GetEmployeeLoginInfoForSales,
  at: erpQuillmoranURL,
  query: (user) => ({
    AccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
    EmployeeId: user.intEmployeeId,
  }),
});

export const enterMassonBill = operation<[bill: object]>({
  post: apiEndpoints.MassonBillEntry,
  at: erpQuillmoranURL,
  body: (bill) => bill,
});
