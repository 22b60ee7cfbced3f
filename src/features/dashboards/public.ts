export {
  getAllAnnouncement,
  getAllPolicyList,
  getEmployeeDashboard,
  getEmployeeSelfDetails,
} from './operations';
export type { EmployeeDashboard, LeaveBalance, PendingApplicationRow } from './records';
