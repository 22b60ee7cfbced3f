/*
 * Builds the approval screens, two for each kind of application, by handing the kind to screensOf.
 * The result is taken apart by position, the list first and the details second, so the order of
 * the names on the left matters. The string is the route parameter in which the details find their
 * application; whoever navigates there, a push included, must use the same key.
 */
import { screensOf } from '@/patterns/approvals/screensOf';
import { attendanceAdjustment } from './kinds/attendanceAdjustment';
import { marketVisit, remoteAttendance } from './kinds/days';
import { iou } from './kinds/iou';
import { iouAdjustment } from './kinds/iouAdjustment';
import { leave } from './kinds/leave';
import { loan } from './kinds/loan';
import { movement } from './kinds/movement';
import { overtime } from './kinds/overtime';
import { locationAndDevice, masterLocation } from './kinds/places';

export { ApprovalMainIndexFromSupDash } from './ApprovalMainIndexFromSupDash';

/**
 * A pushed leave and a pushed movement both arrive under leaveDetails, so the two kinds have to
 * keep sharing that key.
 */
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
/**
 * Shares attDetails with the market visit; the kind passed in, not the key, tells the two pairs
 * apart.
 */
export const [RemoteAttendanceApprovalMainIndex, RemoteAttendanceApprovalDetails] = screensOf(
  remoteAttendance,
  'attDetails',
);
export const [MarketVisitApprovalMainIndex, MarketVisitApprovalDetails] = screensOf(
  marketVisit,
  'attDetails',
);
export const [LocationAndDeviceApprovalMainIndex, LocationAndDeviceApprovalDetails] = screensOf(
  locationAndDevice,
  'locationDetails',
);
export const [AssignedLocationApprovalMain, AssignedLocationApprovalDetails] = screensOf(
  masterLocation,
  'locationDetails',
);
