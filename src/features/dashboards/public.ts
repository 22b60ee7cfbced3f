export {
  getAllAnnouncement,
  getAllPolicyList,
  getDashboardOf,
  getEmployeeDashboard,
} from './operations';
export type { EmployeeDashboard, LeaveBalance, PendingApplicationRow } from './records';
