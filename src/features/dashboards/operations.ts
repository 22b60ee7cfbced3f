/*
 * Defines the requests for the dashboard, a month of attendance, announcements and policies. An
 * entry pairs an endpoint with a `query` that turns the caller's arguments into parameters. For
 * the dashboard of a given employee, `getDashboardOf` picks one of two roots by the user's
 * edition.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { editionOf } from '@/session/edition';
import type { UserInfo } from '@/store/models/user';
import type {
  Announcement,
  AttendanceSummaryViewModel,
  CompanyPolicy,
  EmployeeDashboard,
} from './records';

export const getEmployeeDashboard = operation<[user: UserInfo], EmployeeDashboard>({
  get: apiEndpoints.EmployeeDashboard,
  query: (user) => ({ EmployeeId: user.intEmployeeId, BusinessUnitId: user.intBusinessUnitId }),
});

/**
 * The user supplies the account and the edition; the two ids say whose dashboard is wanted, which
 * need not be the user's own.
 */
type Whose = [user: UserInfo, employeeId: Id, unitId: Id];

const dashboardAt = (get: string) =>
  operation<Whose, EmployeeDashboard>({
    get,
    query: (user, EmployeeId, BusinessUnitId) => ({
      EmployeeId,
      BusinessUnitId,
      accountId: user.intAccountId,
    }),
  });

/**
 * Both take the same parameters, so callers need not know which root answers.
 */
const onSharedRoot = dashboardAt(apiEndpoints.EmployeeDashboardApps);
const onOwnRoot = dashboardAt(apiEndpoints.EmployeeDashboard);

/** The dashboard of any employee of the user's account. */
export const getDashboardOf = (...whose: Whose) =>
  (editionOf(whose[0]) === 'shared' ? onSharedRoot : onOwnRoot)(...whose);

export const getEmployeeAttendanceDetails = operation<
  [employeeId: Id, month: number, year: number],
  AttendanceSummaryViewModel
>({
  get: '/Dashboard/GetAttendanceSummaryCalenderViewReport',
  // The argument names become the keys of the query, so renaming one changes the request. `Month`
  // counts from 1: January goes out as 1.
  query: (EmployeeId, Month, Year) => ({ EmployeeId, Month, Year }),
});

export const getAllAnnouncement = operation<[user: UserInfo, year: number], Announcement[]>({
  get: '/MasterData/GetAnnouncement',
  query: (user, year) => ({
    employeeId: user.intEmployeeId,
    accountId: user.intAccountId,
    buId: user.intBusinessUnitId,
    YearId: year,
    workplaceGroupId: user.intWorkplaceGroupId,
  }),
  failed: 'nothing',
});

export const getAllPolicyList = operation<[employeeId: Id], CompanyPolicy[]>({
  get: '/SaasMasterData/GetPolicyOnEmployeeInbox',
  query: (EmployeeId) => ({ EmployeeId }),
});
