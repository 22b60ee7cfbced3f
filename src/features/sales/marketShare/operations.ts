/*
 * Describes the requests behind market share: a territory's monthly sums, its stored rows, its
 * companies, and the saving of new or changed rows. Each description is handed to operation with
 * the tuple of arguments its callers pass, and query or body maps those arguments to what is sent.
 * The three reads start from the account and unit that unitOf takes from the user; the two writes
 * send the rows just as the caller built them.
 */
import { erpQuillmoranURL } from '@/config';
import type { Answered, Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';
import { _todayDate } from '@/ui/format/dates';
import type { CompanyRow, MarketShareRow } from './records';

/** Both ends as the servers write days. */
export type DateRange = { fromDate: string; toDate: string };

const unitOf = (user: UserInfo) => ({
  AccountId: user.intAccountId,
  BusinessUnitId: user.intBusinessUnitId,
});

/** A territory's sum of one month. */
type MonthRow = Answered<{
  territoryId: number;
  territoryName: string;
  monthId: number;
  yearId: number;
  quantity: number;
}>;

export const getMarketShareMonths = operation<
  [user: UserInfo, territoryId: Id, DateRange],
  MonthRow[]
>({
  get: apiEndpoints.GetMarketShareSalesContributionPagination,
  at: erpQuillmoranURL,
  // Only page 1 is asked for, so months beyond its 10,000 rows would not be requested.
  query: (user, TerritoryId, { fromDate, toDate }) => ({
    ...unitOf(user),
    FromDate: fromDate,
    ToDate: toDate,
    TerritoryId,
    CompanyId: 0,
    PageNo: 1,
    PageSize: 10_000,
  }),
  take: 'data',
});

export const getMarketShareRows = operation<
  [user: UserInfo, territoryId: Id, DateRange],
  MarketShareRow[]
>({
  get: apiEndpoints.GetMarketShareByTerritoryNDate,
  at: erpQuillmoranURL,
  // The id is turned into a number here, so text that is no number would go out as NaN.
  query: (user, territoryId, { fromDate, toDate }) => ({
    ...unitOf(user),
    TerritoryId: Number(territoryId),
    FromDate: fromDate,
    ToDate: toDate,
  }),
});

export const getCompanies = operation<[user: UserInfo, territoryId: Id], CompanyRow[]>({
  get: apiEndpoints.GetMarketShareSalesContributionByTerritoryId,
  at: erpQuillmoranURL,
  // Both ends are today, which makes the range a single day.
  query: (user, TerritoryId) => ({
    ...unitOf(user),
    TerritoryId,
    FromDate: _todayDate(),
    ToDate: _todayDate(),
  }),
});

export const createMarketShare = operation<[rows: object[]]>({
  post: apiEndpoints.CreateMarketShareSalesContribution,
  at: erpQuillmoranURL,
  body: (rows) => rows,
});

export const editMarketShare = operation<[rows: object[]]>({
  put: apiEndpoints.EditMarketShareSalesContribution,
  at: erpQuillmoranURL,
  body: (rows) => rows,
});
