export { AttendanceCalendarIndex } from './attendance/AttendanceCalendarIndex';
export { InOutTimes } from './attendance/InOutTimes';
export { TimeCalendar } from './attendance/TimeCalendar';
export {
  getAllAnnouncement,
  getAllPolicyList,
  getDashboardOf,
  getEmployeeDashboard,
} from './operations';
export { viewOf } from './records';
export type {
  Announcement,
  CompanyPolicy,
  EmployeeDashboard,
  Fed,
  LeaveBalance,
  PendingApplicationRow,
} from './records';
