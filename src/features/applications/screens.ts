export { AllApplicationFromDash } from './AllApplicationFromDash';
export { HrLeaveApplicationMainIndex } from './leave/HrLeaveApplicationMainIndex';
export {
  List as LeaveApplicationMainIndex,
  Details as LeaveApplicationDetails,
  Form as CreateEditLeaveApplication,
} from './leave/leave';
export {
  List as MovementApplicationMainIndex,
  Details as MovementApplicationDetails,
  Form as CreateEditMovementApplication,
} from './movement/movement';
export {
  List as IOUApplicationMainIndex,
  Details as IOUApplicationDetails,
  Form as CreateEditIOUApplication,
} from './iou/iou';
export {
  List as LoanApplicationMainIndex,
  Details as LoanApplicationDetails,
  Form as CreateEditLoanApplication,
} from './loan/loan';
export {
  List as AttendanceAdjustmentMainIndex,
  Details as AttendanceAdjustmentDetails,
  Form as CreateAttendanceAdjustment,
} from './adjustment/adjustment';
export {
  List as OvertimeApplicationMainIndex,
  Details as OvertimeApplicationLandingDetails,
  Form as CreateEditOvertimeApplication,
} from './overtime/overtime';
