import type { Id } from '@/network/answers';
import { operation } from '@/network/operation';

/** One day of the month, and the request that was made about it, if any. */
export type AttendanceDaySummary = {
  AttendanceSummaryId?: number;
  intEmployeeId?: number;
  dteAttendanceDate?: string;
  /** The times as they are shown, and as they are sent back. */
  InTime?: string;
  OutTime?: string;
  timeInTime?: string;
  timeOutTime?: string;
  /** A late day is present, too. */
  isPresent?: boolean;
  isLate?: boolean;
  isAbsent?: boolean;
  isOffday?: boolean;
  isHoliday?: boolean;
  isLeave?: boolean;
  isMovement?: boolean;
  /** The request's id. */
  intId?: number;
  isApproved?: boolean;
  ApplicationStatus?: string;
  strRequestStatus?: string;
  strRemarks?: string;
};

export const getTimeAdjustmentLanding = operation<
  [unitId: Id, employeeId: Id, year: number, month: number],
  AttendanceDaySummary[]
>({
  get: '/Employee/TimeSheetAllLanding',
  query: (unitId, employeeId, year, month) => ({
    PartType: 'MonthlyAttendanceSummaryByEmployeeId',
    BuninessUnitId: unitId,
    intId: employeeId,
    intYear: year,
    intMonth: month,
  }),
  failed: 'nothing',
});

export const createAttendanceAdjustment = operation<[requests: object]>({
  post: '/Employee/ManualAttendance',
  body: (requests) => requests,
});
