/*
 * Describes overtime applications to the shared approval screens. The list sets no `choose`, so
 * holding a row selects nothing and a tap opens it: decisions are made one at a time from the
 * details. The day and the reason come from the row, while the hours, times and status come from
 * the nested `application`. The current stage arrives under another name and is renamed before the
 * shared stage helper reads it.
 */
import { apiEndpoints } from '@/network/apiEndpoints';
import type { ApprovalKind } from '@/patterns/approvals/kind';
import { dateOr, orText, timeOr } from '@/ui/format/fallbacks';
import { appliedOn, reason, requestOf } from '../facts';
import { stageOf, status, waitingStage, type Stages } from '../facts';
import { landingFilter } from '../filter';

/**
 * `currentStage` is taken out of `Stages` because these rows carry that value as `waitingstage`,
 * in lower case.
 */
type OvertimeApprovalRow = Omit<Stages, 'currentStage'> & {
  intOverTimeId?: number;
  strEmployeeName?: string;
  strEmploymentType?: string;
  strDesignation?: string;
  strDepartment?: string;
  dteOverTimeDate?: string;
  strReason?: string;
  waitingstage?: string;
  application?: {
    intEmployeeId?: number;
    strStatus?: string;
    dteApplicationDate?: string;
    numOverTimeHour?: number;
    tmeStartTime?: string;
    tmeEndTime?: string;
  };
};

/**
 * Joins the hours and the day, as in "3 Hour on" followed by the formatted date. An empty part is
 * dropped before joining, so a missing value leaves neither a bare "Hour" nor a dangling "on".
 */
const hoursOn = (hours: number | undefined, day: string | undefined) =>
  [orText(hours) && `${hours} Hour`, dateOr(day)].filter(Boolean).join(' on ');

export const overtime: ApprovalKind<OvertimeApprovalRow> = {
  noun: 'Overtime',
  paths: { list: apiEndpoints.OverTimeLanding, decision: apiEndpoints.OverTimeApproval },
  filter: landingFilter({
    // oxfmt-ignore
    fields: [
      'approverId', 'intId', 'workplaceGroupId', 'departmentId', 'designationId', 'applicantId',
      'fromDate', 'toDate', 'applicationStatus', 'isAdmin', 'isSupOrLineManager', 'accountId',
    ],
    zero: ['workplaceGroupId'],
  }),
  idOf: (row) => row.intOverTimeId,

  list: {
    title: 'Overtime Approval',
    // The line on the request mixes both levels: the hours are read from `application`, the day
    // from the row.
    card: ({ application, ...row }) => ({
      name: row.strEmployeeName,
      employeeId: application?.intEmployeeId,
      what: [
        requestOf(application?.strStatus),
        hoursOn(application?.numOverTimeHour, row.dteOverTimeDate),
      ],
      when: appliedOn(application?.dteApplicationDate),
      status: application?.strStatus,
    }),
  },

  details: {
    route: 'OvertimeApprovalDetails',
    title: 'Overtime Details',
    applicant: ({ application, strEmploymentType, strDesignation, strDepartment, ...row }) => ({
      name: row.strEmployeeName,
      lines: [strEmploymentType, application?.intEmployeeId, strDesignation, strDepartment],
    }),
    profileOf: (row) => ({ EmployeeId: row.application?.intEmployeeId }),
    // Compares the exact word, so another spelling or a missing `application` counts as not
    // pending.
    saysPending: (row) => row.application?.strStatus === 'Pending',
    // `currentStage` is filled from `waitingstage` for `stageOf`. Without that step the helper
    // would get no current stage, since the row type has none. Times that cannot be shown fall
    // back to "---".
    facts: ({ application, ...row }) => [
      { icon: 'today', label: 'Overtime Date', value: dateOr(row.dteOverTimeDate) },
      { icon: 'timer', label: 'Total Hours', value: application?.numOverTimeHour },
      { icon: 'timelapse', label: 'Start time', value: timeOr(application?.tmeStartTime, '---') },
      { icon: 'timelapse', label: 'End time', value: timeOr(application?.tmeEndTime, '---') },
      waitingStage(stageOf({ ...row, currentStage: row.waitingstage })),
      status(application?.strStatus),
      reason(row.strReason),
    ],
    buttons: 'below',
  },
};
