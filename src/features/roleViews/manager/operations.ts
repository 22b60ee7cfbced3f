/*
 * Defines the read requests behind the manager's dashboard, each as a path and a function that
 * turns typed arguments into a query. Some are exported as they stand. Two are wrapped, because
 * their answers need work first: one is unpacked from a nested record, the other is merged from
 * two monthly series. Query keys are often written as shorthand, so renaming such a parameter
 * changes what is sent.
 */
import { asRecord, type Id } from '@/network/answers';
import type { Query } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import { rowsOf } from '@/patterns/loading/useLoad';
import type { UserInfo } from '@/store/models/user';
import type {
  AttendanceShares,
  EmployeeStatus,
  InternsAndProbation,
  MonthLeaveIouRow,
  SalaryRangeCount,
  TopLevelDashboardViewModel,
  Turnover,
  YearlyTurnover,
} from './records';
import { mergeMonths } from './sums';

/** All of these only read, and answer nothing when they fail. */
const figures = <Args extends unknown[], T>(get: string, query: (...args: Args) => Query) =>
  operation<Args, T>({ get, query, failed: 'nothing' });

/**
 * The inner record is unknown on purpose of typing: it has to pass asRecord before its fields can
 * be read.
 */
type TopLevelDashboard = { topLevelDashboardViewModel?: unknown };

const getTopLevelDashboard = figures<[user: UserInfo], TopLevelDashboard>(
  '/Dashboard/TopLevelDashboard',
  (user) => ({
    EmployeeId: user.intEmployeeId,
    IntAccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
  }),
);

/**
 * Unpacks the dashboard record in two steps, checking the wrapper and then what it holds. The `?.`
 * lets a missing wrapper reach the second check instead of throwing.
 */
export async function getTopLabelDashboardData(user: UserInfo) {
  const answer = asRecord<TopLevelDashboard>(await getTopLevelDashboard(user));
  return asRecord<TopLevelDashboardViewModel>(answer?.topLevelDashboardViewModel);
}

export const getAttendancePercent = figures<[account: Id, day: number], AttendanceShares>(
  '/Dashboard/AttendanceGraphData',
  (AccountId, intDay) => ({ AccountId, intDay }),
);

export const getSalaryRange = figures<[account: Id], SalaryRangeCount>(
  '/Dashboard/EmployeeCountBySalaryRange',
  (AccountId) => ({ AccountId }),
);

/**
 * The same path as getSalaryRange, narrowed by two bounds. useSalaryRange spreads a [lower, upper]
 * pair into the arguments, so `min` has to stay before `max`.
 */
export const getSalaryRangeByEmpId = figures<
  [account: Id, min: number, max: number],
  SalaryRangeCount
>('/Dashboard/EmployeeCountBySalaryRange', (AccountId, MinSalary, MaxSalary) => ({
  AccountId,
  MinSalary,
  MaxSalary,
}));

export const getInternAndProbationData = figures<[account: Id, year: number], InternsAndProbation>(
  '/Dashboard/InternNProbationPeriodGraphData',
  (AccountId, Year) => ({ AccountId, Year }),
);

export const getTurnoverByDepartment = figures<[account: Id], Turnover>(
  '/Dashboard/EmployeeTurnOverRatio',
  (account) => ({ '&IntAccountId': account }), // this query's text does begin with "&"
);

export const getEmployeeStatusData = figures<[account: Id, year: number], EmployeeStatus>(
  '/Dashboard/EmployeeStatusGraph',
  (IntAccountId, IntYear) => ({ IntYear, IntAccountId }),
);

export const getTurnoverRatioGrapData = figures<[account: Id], YearlyTurnover[]>(
  '/Dashboard/LastFiveYearEmployeeTurnOverRatio',
  (IntAccountId) => ({ IntAccountId }),
);

/**
 * Both monthly series take the same query. The year comes first here, whereas the other requests
 * with a year take the account first.
 */
const monthly = (path: string) =>
  figures<[year: number, account: Id], MonthLeaveIouRow[]>(path, (IntYear, IntAccountId) => ({
    IntYear,
    IntAccountId,
  }));

const getMonthWiseLeave = monthly('/Dashboard/MonthWiseLeaveTakenGraph');
const getMonthWiseIOUData = monthly('/Dashboard/MonthWiseIOUGraph');

export async function getMonthWiseLeaveTakenData(year: number, account: Id) {
  // Neither request needs the other's answer, so they run side by side.
  const [leave, iou] = await Promise.all([
    getMonthWiseLeave(year, account),
    getMonthWiseIOUData(year, account),
  ]);
  // The leave rows lead, and without them there is nothing to merge. mergeMonths also gives
  // undefined when the second list is missing or shorter: 12 leave rows with 11 IOU rows give no
  // months at all, while a 13th IOU row would be dropped.
  const months = rowsOf(leave);
  return months && mergeMonths(months, rowsOf(iou));
}
