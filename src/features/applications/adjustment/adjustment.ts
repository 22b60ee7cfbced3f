/*
 * Describes as plain data how a wrong attendance day is put right by a request. The month's days
 * are loaded as rows, and one such row feeds the card, the facts, the form's first values and the
 * body that is sent. `screensOf` turns the description into the three screens, so a change of
 * behaviour is made in the object and not in a component.
 */
import type { ApplicationKind } from '@/patterns/applications/kind';
import { isPending } from '@/patterns/applications/rules';
import { screensOf } from '@/patterns/applications/screensOf';
import { clock } from '@/platform/clock';
import type { DropDownOption } from '@/ui/fields/options';
import { _todayDate, dateFormater, MONTHS, pickedDay, WEEKDAYS } from '@/ui/format/dates';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { actualStatus, getColor, statusToSend } from './attendance';
import {
  createAttendanceAdjustment,
  getTimeAdjustmentLanding,
  type AttendanceDaySummary,
} from './operations';

type Values = { changeStatus: DropDownOption | null; remarks: string | undefined };

/**
 * The label does the work: it is sent as `requestStatus` and finds the choice again when a request
 * is reopened. The value is not part of the body.
 */
const STATUSES = [
  { value: 1, label: 'Present' },
  { value: 3, label: 'Late' },
];

/**
 * One test decides three things: the card's extra line, whether the form counts as a change, and
 * whether it starts filled in.
 */
const isRequested = (day: AttendanceDaySummary) => isPending(day.ApplicationStatus);

/**
 * Adds the first three letters of the weekday, as in "(Thu)". When the index finds no weekday, as
 * NaN would not, the title is empty.
 */
function titleOf({ dteAttendanceDate: date }: AttendanceDaySummary) {
  const weekday = WEEKDAYS[pickedDay(dateFormater(date)).getUTCDay()];
  return weekday ? `${dateOr(date)} (${weekday.slice(0, 3)})` : '';
}

export const adjustment: ApplicationKind<AttendanceDaySummary, Values> = {
  take: { unit: 'profile' },
  idOf: (day) => day.AttendanceSummaryId,
  statusOf: (day) => day.ApplicationStatus,
  send: createAttendanceAdjustment,

  list: {
    title: 'Attendance Adjustment',
    load({ who }) {
      // Year and month come from a single reading, so they cannot fall on two sides of a month's
      // turn. `getMonth` counts from 0: March is 2 and is asked for as 3.
      const now = clock.now();
      return getTimeAdjustmentLanding(
        who.unitId,
        who.employeeId,
        now.getFullYear(),
        now.getMonth() + 1,
      );
    },
    // Of the days on show: the month may have turned since they were asked for.
    heading: ([first]) => MONTHS[pickedDay(dateFormater(first?.dteAttendanceDate)).getUTCMonth()],
    card: (day) => ({
      icon: 'today',
      title: titleOf(day),
      lines: [
        [
          `In ${orText(day.InTime, '---')}`,
          `Out ${orText(day.OutTime, '---')}`,
          { text: actualStatus(day), colour: getColor(day) },
        ],
        isRequested(day) ? `Request send for ${orText(day.strRequestStatus)}` : '',
      ],
    }),
    mayApplyFor: (day) => Boolean(day.isLate || day.isAbsent),
  },

  details: {
    route: 'AttendanceAdjustmentDetails',
    title: 'Attendance Adjustment Details',
    // A day flagged late but not present says "Late" on its card and loses that word here.
    facts: (day) => [
      { icon: 'pending-actions', label: 'Approval Status', value: day.ApplicationStatus },
      { icon: 'edit-calendar', label: 'Request Attendance', value: day.strRequestStatus },
      // Here a day counts as late only if it is present as well.
      {
        icon: 'today',
        label: 'Actual Attendance',
        value: actualStatus({ ...day, isLate: day.isLate && day.isPresent }),
      },
      { icon: 'login', label: 'In-time', value: orText(day.InTime, '---') },
      { icon: 'logout', label: 'Out-time', value: orText(day.OutTime, '---') },
      { icon: 'assignment', label: 'Remarks', value: day.strRemarks },
    ],
  },

  form: {
    route: 'CreateAttendanceAdjustment',
    title: 'Create Attendance Adjustment',
    buttons: { file: 'Send Request', change: 'Send Request' },
    isChange: isRequested,
    idsOf: (day) => ({ employeeId: day.intEmployeeId }),
    // A stored status that is not among the two choices becomes null, so the required field has to
    // be chosen again.
    values: ({ row: day }) =>
      isRequested(day)
        ? {
            changeStatus: STATUSES.find(({ label }) => label === day.strRequestStatus) ?? null,
            remarks: day.strRemarks,
          }
        : { changeStatus: null, remarks: undefined },
    fields: () => [
      {
        name: 'changeStatus',
        as: 'choice',
        label: 'Change Status',
        required: true,
        options: STATUSES,
      },
      { name: 'remarks', as: 'lines', label: 'Remarks' },
    ],
    // The body carries the day's date, so a row without one is stopped before sending.
    refuse: ({ row: day }) => (day.dteAttendanceDate ? undefined : 'Something went wrong.'),
    bodies: {
      // The endpoint gets a list, here of one request. An id of 0 goes with a day that has no
      // request status yet. `status` is what the day's flags say now; `requestStatus` is what the
      // employee wants instead.
      other: ({ row: day, who, user, values }) => [
        {
          id: day.strRequestStatus ? day.intId : 0,
          attendanceSummaryId: day.AttendanceSummaryId,
          employeeId: who.employeeId,
          attendanceDate: day.dteAttendanceDate,
          inTime: day.timeInTime ?? '',
          outTime: day.timeOutTime ?? '',
          status: statusToSend(day),
          requestStatus: values.changeStatus?.label,
          remarks: values.remarks,
          isApproved: day.isApproved ?? false,
          isActive: true,
          isManagement: false,
          insertUserId: user.intEmployeeId,
          insertDateTime: _todayDate(),
          accountId: user.intAccountId,
        },
      ],
    },
  },
};

export const { List, Details, Form } = screensOf(adjustment, {
  list: 'employeeData',
  details: 'attDetails',
  form: 'application',
});
