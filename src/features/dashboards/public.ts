export { getAllAnnouncement, getAllPolicyList, getEmployeeDashboard } from './operations';
export type { EmployeeDashboard, LeaveBalance, PendingApplicationRow } from './records';
