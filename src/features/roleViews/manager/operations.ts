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
const figures = <Args extends unknown[], T>(name: string, query: (...args: Args) => Query) =>
  operation<Args, T>({ get: `/Dashboard/${name}`, query, failed: 'nothing' });

type TopLevelDashboard = { topLevelDashboardViewModel?: unknown };

const getTopLevelDashboard = figures<[user: UserInfo], TopLevelDashboard>(
  'TopLevelDashboard',
  (user) => ({
    EmployeeId: user.intEmployeeId,
    IntAccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
  }),
);

export async function getTopLabelDashboardData(user: UserInfo) {
  const answer = asRecord<TopLevelDashboard>(await getTopLevelDashboard(user));
  return asRecord<TopLevelDashboardViewModel>(answer?.topLevelDashboardViewModel);
}

export const getAttendancePercent = figures<[account: Id, day: number], AttendanceShares>(
  'AttendanceGraphData',
  (AccountId, intDay) => ({ AccountId, intDay }),
);

export const getSalaryRange = figures<[account: Id], SalaryRangeCount>(
  'EmployeeCountBySalaryRange',
  (AccountId) => ({ AccountId }),
);

export const getSalaryRangeByEmpId = figures<
  [account: Id, min: number, max: number],
  SalaryRangeCount
>('EmployeeCountBySalaryRange', (AccountId, MinSalary, MaxSalary) => ({
  AccountId,
  MinSalary,
  MaxSalary,
}));

export const getInternAndProbationData = figures<[account: Id, year: number], InternsAndProbation>(
  'InternNProbationPeriodGraphData',
  (AccountId, Year) => ({ AccountId, Year }),
);

export const getTurnoverByDepartment = figures<[account: Id], Turnover>(
  'EmployeeTurnOverRatio',
  (account) => ({ '&IntAccountId': account }), // this query's text does begin with "&"
);

export const getEmployeeStatusData = figures<[account: Id, year: number], EmployeeStatus>(
  'EmployeeStatusGraph',
  (IntAccountId, IntYear) => ({ IntYear, IntAccountId }),
);

export const getTurnoverRatioGrapData = figures<[account: Id], YearlyTurnover[]>(
  'LastFiveYearEmployeeTurnOverRatio',
  (IntAccountId) => ({ IntAccountId }),
);

const monthly = (name: string) =>
  figures<[year: number, account: Id], MonthLeaveIouRow[]>(name, (IntYear, IntAccountId) => ({
    IntYear,
    IntAccountId,
  }));

const getMonthWiseLeave = monthly('MonthWiseLeaveTakenGraph');
const getMonthWiseIOUData = monthly('MonthWiseIOUGraph');

export async function getMonthWiseLeaveTakenData(year: number, account: Id) {
  const leave = rowsOf(await getMonthWiseLeave(year, account));
  return leave && mergeMonths(leave, rowsOf(await getMonthWiseIOUData(year, account)));
}
