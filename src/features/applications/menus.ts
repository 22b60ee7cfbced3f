import type { LabelTable, Menu } from '@/patterns/menu/menu';
import { applicationTileLook } from '@/ui/looks/tiles';

/** What the tiles of the "Application" menu open. */
export const applicationRouteByLabel = {
  Leave: { to: ['LeaveApplicationMainIndex', { empLeaveData: { isLeaveCreate: true } }] },
  Movement: { to: ['MovementApplicationMainIndex', { empLeaveData: { isMovementCreate: true } }] },
  'Remote Attendance': { to: ['RemoteAttendanceMainIndex'] },
  IOU: { to: ['IOUApplicationMainIndex'] },
  Loan: { to: ['LoanApplicationMainIndex'] },
  'Attendance Adjustment': { to: ['AttendanceAdjustmentMainIndex'] },
  'Location & Device': { to: ['LocationAndDeviceMainIndex'], exact: true },
  Expense: { to: ['ExpenseApplicationMainIndex'] },
  'e-Presence': { to: ['LocationAndDeviceMainIndex'], exact: true },
  'Market Visit': { to: ['MarketVisitMainIndex'] },
} satisfies LabelTable;

/** What employees may file for themselves; the hidden kinds are filed by a manager. */
export const applicationMenu: Menu = {
  tree: 'apps',
  path: [{ exactly: 'Application' }],
  hide: ['IOU Adjustment', 'Overtime', 'Location Assign'],
  to: applicationRouteByLabel,
  look: applicationTileLook,
};
