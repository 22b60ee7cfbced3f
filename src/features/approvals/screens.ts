import { screensOf } from '@/patterns/approvals/screensOf';
import { attendanceAdjustment } from './kinds/attendanceAdjustment';
import { iou } from './kinds/iou';
import { iouAdjustment } from './kinds/iouAdjustment';
import { leave } from './kinds/leave';
import { loan } from './kinds/loan';
import { movement } from './kinds/movement';
import { overtime } from './kinds/overtime';

// One file for all on purpose: what two lazily loaded files share goes into the browser's first load.

export const [LeaveList, LeaveDetails] = screensOf(leave, 'leaveDetails');
export const [MovementList, MovementDetails] = screensOf(movement, 'leaveDetails');
export const [OvertimeList, OvertimeDetails] = screensOf(overtime, 'overtimeDetails');
export const [LoanList, LoanDetails] = screensOf(loan, 'loanDetails');
export const [IOUList, IOUDetails] = screensOf(iou, 'iouDetails');
export const [IOUAdjustList, IOUAdjustDetails] = screensOf(iouAdjustment, 'iouAdjustDetails');
export const [AttAdjustList, AttAdjustDetails] = screensOf(attendanceAdjustment, 'empDetails');
