import { screensOf } from '@/patterns/approvals/screensOf';
import { attendanceAdjustment } from './kinds/attendanceAdjustment';
import { iou } from './kinds/iou';
import { iouAdjustment } from './kinds/iouAdjustment';
import { leave } from './kinds/leave';
import { loan } from './kinds/loan';
import { movement } from './kinds/movement';
import { overtime } from './kinds/overtime';

export { ApprovalMainIndexFromSupDash } from './ApprovalMainIndexFromSupDash';

export const [LeaveApprovalMainIndex, LeaveNewApprovalDetails] = screensOf(leave, 'leaveDetails');
export const [MovementApprovalMainIndex, MovementNewApprovalDetails] = screensOf(
  movement,
  'leaveDetails',
);
export const [OvertimeApprovalMainIndex, OvertimeApprovalDetails] = screensOf(
  overtime,
  'overtimeDetails',
);
export const [LoanApprovalMainIndex, LoanApprovalDetails] = screensOf(loan, 'loanDetails');
export const [IOUApprovalMainIndex, IOUApprovalDetails] = screensOf(iou, 'iouDetails');
export const [IOUAdjustmentApprovalMainIndex, IOUAdjustmentApprovalDetails] = screensOf(
  iouAdjustment,
  'iouAdjustDetails',
);
export const [AttendanceAdjustmentApprovalMainIndex, AttendanceAdjustmentApprovalDetails] =
  screensOf(attendanceAdjustment, 'empDetails');
