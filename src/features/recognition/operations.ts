/*
 * Declares the recognition feature's requests: five reads and one write, each pairing an endpoint
 * with a function that turns the caller's arguments into a query or a body. Callers pass the whole
 * user record, and the ids the server wants are picked out of it here. Defaults are filled in here
 * too: the current month for the summary, every purpose for the history. The only state read from
 * outside is the clock, for that month and for the stamps on a transaction.
 */
import type { Id, ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { Person } from '@/patterns/people/chosen';
import { clock } from '@/platform/clock';
import type { UserInfo } from '@/store/models/user';
import { _todayDateTime } from '@/ui/format/dates';
import type {
  AcknowledgementType,
  AppreciationHistoryRow,
  CulturePointHistoryYear,
  CulturePointSummary,
  PeerAppreciationSummary,
} from './records';

/** January is 1. */
type Month = { monthId: number; yearId: number };

export function thisMonth(): Month {
  // One reading serves both fields, so a call at midnight on New Year's Eve cannot pair December
  // with the new year. `getMonth` counts from 0: December's 11 becomes 12.
  const now = clock.now();
  return { monthId: now.getMonth() + 1, yearId: now.getFullYear() };
}

export const getPointSummary = operation<[user: UserInfo, month?: Month], CulturePointSummary>({
  get: apiEndpoints.GetPointSummary,
  // The default is worked out at each call, not once at loading, so an app left open past a
  // month's end asks for the new month.
  query: (user, { monthId, yearId } = thisMonth()) => ({
    employeeId: user.intEmployeeId,
    businessUnitId: user.intBusinessUnitId,
    monthId,
    yearId,
  }),
});

export const getAllAcknowledgementType = operation<[], AcknowledgementType[]>({
  get: apiEndpoints.GetAllAcknowledgementType,
});

/**
 * Two pairs share the numbers 1 and 2: this one goes into `typeId`, the next into
 * `appreciateOrEmployee`. Their types are the bare numbers, so the compiler accepts `SENT` where
 * `ONE_BY_ONE` is meant.
 */
export const SENT = 1;
export const RECEIVED = 2;
export const ONE_BY_ONE = 1;
export const BY_COLLEAGUE = 2;
export const EVERY_PURPOSE = 0;

type AppreciationHistoryQuery = {
  typeId: typeof SENT | typeof RECEIVED;
  appreciateOrEmployee: typeof ONE_BY_ONE | typeof BY_COLLEAGUE;
  acknowledgmentTypeId?: number;
};

export const getAppreciationHistory = operation<
  [UserInfo, AppreciationHistoryQuery],
  AppreciationHistoryRow[]
>({
  get: apiEndpoints.GetCultureAppreciationHistory,
  // An omitted purpose is sent as 0, which cannot clash with a purpose's id, as those count from
  // 1.
  query: (user, { typeId, appreciateOrEmployee, acknowledgmentTypeId = EVERY_PURPOSE }) => ({
    employeeId: user.intEmployeeId,
    businessUnitId: user.intBusinessUnitId,
    typeId,
    appreciateOrEmployee,
    acknowledgmentTypeId,
    filterBy: 'LastSent',
    search: '',
  }),
});

export const getPointHistory = operation<[UserInfo], { yearlyPoints?: CulturePointHistoryYear[] }>({
  get: apiEndpoints.GetCulturePointHistory,
  query: (user) => ({ employeeId: user.intEmployeeId }),
});

export const getAppreciationSummary = operation<[from: Id, to: Id], PeerAppreciationSummary>({
  get: apiEndpoints.GetAppreciationSummaryDetails,
  // The giver comes first. Both arguments have the same type, so swapping them compiles and asks
  // for the opposite direction.
  query: (fromEmployeeId, toEmployeeId) => ({ summaryTypeId: 2, fromEmployeeId, toEmployeeId }),
});

/** What a form hands to the preview. */
export type Gift = {
  /** The peers. */
  isActiveUsers: readonly Person[];
  selectPurpose: AcknowledgementType;
  /** Absent, in the request too, unless something was typed. */
  message?: string;
  /**
   * Each peer gets this whole amount; it is not shared out. Three peers at 50 make three records
   * of 50, 150 in all.
   */
  pointsPerUser: number;
};

/** One `CultureTransaction` for each peer. The server takes all of them or none. */
export const createCultureTransaction = operation<[UserInfo, Gift], ServerReply>({
  post: apiEndpoints.CreateCultureTransaction,
  body: (user, { isActiveUsers, selectPurpose, message, pointsPerUser }) =>
    isActiveUsers.map((peer) => ({
      transactionId: 0,
      fromEmployeeId: user.intEmployeeId,
      fromEmployeeName: user.strDisplayName,
      toEmployeeId: peer.EmployeeId,
      toEmployeeName: peer.EmployeeName,
      transactionDateTime: _todayDateTime(),
      transactionTypeId: 1,
      transactionType: 'Rewards Points',
      acknowledgmentTypeId: selectPurpose.acknowledgementTypeId,
      acknowledgmentType: selectPurpose.acknowledgementType,
      transactionPoints: pointsPerUser,
      message,
      createdAt: _todayDateTime(),
      createdBy: user.intEmployeeId,
    })),
});
