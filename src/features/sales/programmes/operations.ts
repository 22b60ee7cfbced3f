import { erpQuillmoranURL } from '@/config';
import type { Answered } from '@/network/answers';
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

export const getMassonBills = operation<[user: UserInfo, Days], MasonProgram[]>({
  get: apiEndpoints.GetMassonBill,
  at: erpQuillmoranURL,
  query: (user, { fromDate, toDate }) => ({
    fromDate: dateFormater(fromDate),
    toDate: dateFormater(toDate),
    businessUnitId: user.intBusinessUnitId,
    programTypeId: 2, // the list has only ever shown IHB programmes
  }),
});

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
