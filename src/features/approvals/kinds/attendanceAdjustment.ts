/*
 * Describes attendance adjustments as one object of paths, request filter, list settings and
 * details, whose functions only read the row they are given. Person, date and times lie on the row
 * itself, status and remarks in its application, which may be missing. The filter sends
 * workplaceId as 0, but on the shared edition the user's own value is written over that 0 under
 * the same key.
 */
import { apiEndpoints } from '@/network/apiEndpoints';
import type { ApprovalKind } from '@/patterns/approvals/kind';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { reason, requestOf } from '../facts';
import { stageOf, status, waitingStage, type Stages } from '../facts';
import { ADJUSTMENT_FIELDS, landingFilter } from '../filter';

type AttendanceAdjustmentApprovalRow = Stages & {
  intId?: number;
  intEmployeeId?: number;
  strEmployeeName?: string;
  strEmploymentType?: string;
  strDesignation?: string;
  strDepartment?: string;
  dteAttendanceDate?: string;
  /** The attendance that is asked for: "Present" or "Late". */
  strRequestStatus?: string;
  timeInTime?: string;
  timeOutTime?: string;
  application?: { strStatus?: string; strRemarks?: string };
};

export const attendanceAdjustment: ApprovalKind<AttendanceAdjustmentApprovalRow> = {
  noun: 'Attendence Adjustment',
  paths: {
    list: apiEndpoints.ManualAttendanceLandingEngine,
    decision: '/ApprovalPipeline/ManualAttendanceApprovalEngine',
  },
  filter: landingFilter({
    fields: ADJUSTMENT_FIELDS,
    zero: ['workplaceId'],
    shared: ['workplaceId'],
  }),
  idOf: (row) => row.intId,

  list: {
    title: 'Atd. Adjustment Approval',
    // The requested word becomes a phrase here, "Present" giving "Present Request", while the
    // details show the bare word.
    card: (row) => ({
      name: row.strEmployeeName,
      employeeId: row.intEmployeeId,
      what: [requestOf(row.strRequestStatus)],
      when: `Attendance Date: ${dateOr(row.dteAttendanceDate)}`,
      status: row.application?.strStatus,
    }),
    choose: 'all box',
    nameOf: (row) => row.strEmployeeName,
    empty: 'start',
  },

  details: {
    route: 'AttendanceAdjustmentApprovalDetails',
    title: 'Attendance Details',
    // The employee's id is one of the lines here, whereas the card passes it in a field of its
    // own.
    applicant: (row) => ({
      name: row.strEmployeeName,
      lines: [row.strEmploymentType, row.intEmployeeId, row.strDesignation, row.strDepartment],
    }),
    profileOf: (row) => ({ EmployeeId: row.intEmployeeId }),
    // Reads the same field as the card's status and the status row below, so the three agree. Only
    // the exact word "Pending" counts.
    saysPending: (row) => row.application?.strStatus === 'Pending',
    // The application is taken out first, so `row` below holds just the outer fields; stageOf
    // finds the stages among them.
    facts: ({ application, ...row }) => [
      { icon: 'today', label: 'Attendance Date', value: dateOr(row.dteAttendanceDate) },
      { icon: 'navigation', label: 'Request Attendance', value: row.strRequestStatus },
      // Of the day itself the row holds no more than the two times.
      { icon: 'navigation', label: 'Actual Attendance', value: '--' },
      { icon: 'timelapse', label: 'In time', value: orText(row.timeInTime, '--') },
      { icon: 'timelapse', label: 'Out time', value: orText(row.timeOutTime, '--') },
      waitingStage(stageOf(row)),
      status(application?.strStatus),
      reason(application?.strRemarks),
    ],
  },
};
