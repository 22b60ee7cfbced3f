import { asRecord, type Id } from '@/network/answers';
import { operation } from '@/network/operation';
import { rowsOf } from '@/patterns/loading/useLoad';
import { editionOf } from '@/session/edition';
import type { UserInfo } from '@/store/models/user';
import { _todayDate, date_formater } from '@/ui/format/dates';
import type { AwayCounts, Count } from '../away';

type Text = string | null;

export type EmployeeAttendanceRow = {
  employeeProfileUrlId?: Id;
  employeeName?: Text;
  designation?: Text;
  departmant?: Text;
  employeeId?: Id;
  employeeCode?: Text;
  status?: Text;
  inTime?: Text;
  outTime?: Text;
  strWorkingHours?: Text;
};

export type TeamCounts = AwayCounts &
  Partial<Record<`today${'Present' | 'Late' | 'Absent'}`, Count>>;

type MidLevelDashboard = {
  /** The rows come as a list, and from the shared root as a page. */
  midLevelDashboardViewModel?: (TeamCounts & { employeeAttandanceListViewModels?: unknown }) | null;
};

const PATH = '/Dashboard/MidLevelDashboard';

/** The shared root knows the supervisor by the token. Its one page is meant to hold everybody. */
const ofSharedRoot = operation<[], MidLevelDashboard>({
  post: PATH,
  body: () => ({
    attendanceDate: _todayDate(),
    pageNo: 1,
    pageSize: 1000,
    isHeaderNeed: true,
    searchTxt: '',
    departmentList: [],
    designationList: [],
    sectionList: [],
  }),
  failed: 'nothing',
});

const ofOwnRoot = operation<[user: UserInfo], MidLevelDashboard>({
  get: PATH,
  query: (user) => ({ EmployeeId: user.intEmployeeId, AccountId: user.intAccountId }),
  failed: 'nothing',
});

/** Today's counts of the user's team, and a row for each of its people. `date` is that today. */
export async function getSupervisorDashboardData(user: UserInfo) {
  const date = date_formater();
  const isShared = editionOf(user) === 'shared';
  const answer = await (isShared ? ofSharedRoot() : ofOwnRoot(user));
  const counts = asRecord<MidLevelDashboard>(answer)?.midLevelDashboardViewModel;
  if (!counts) return undefined;
  const listed = counts.employeeAttandanceListViewModels;
  const rows = isShared ? asRecord(listed)?.data : listed;
  return { counts: counts as TeamCounts, rows: rowsOf(rows as EmployeeAttendanceRow[]), date };
}
