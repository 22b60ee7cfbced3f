/*
 * Answers for attendance: the month's summary, the list of days that can be adjusted, and the
 * filing and approval of adjustments. Every view takes its times and status from `dayOf`, so they
 * agree about a day. A request to adjust a day is an HR application of one kind, filed through
 * `saved` and decided through the shared `inbox`. `monthSummary` also serves the dashboard.
 */
import { refused } from '../../core/answers';
import { by } from '../../core/operations';
import { covers, filed, type Application } from '../../world/hr/applications';
import { statusOf } from '../../world/hr/approval';
import { dayOf, monthOf, type Presence } from '../../world/hr/calendar';
import { inWords, twelveHour } from '../../world/hr/hours';
import { recordOf } from '../../world/hr/news';
import { firstOf, midnight, today, type Day } from '../../world/time';
import type { Id, World } from '../../world/world';
import type { Call, Subject } from '../subject';
import { inbox, prefixedCardOf } from './approvals';
import { saved } from './filing';

const KIND = 'attendance adjustment';

/** The month in which this day lies, for the calendar and its log. */
export function monthSummary(world: World, employee: Id, within: Day) {
  // The whole month is worked out, including days still to come. Those have no status yet and
  // become '' below, so that a day's place in the list stays its date less one.
  const days = monthOf(within).map((day) => dayOf(world, employee, day));
  // Each day has one status, so a late day is counted under `lateDays` and not under
  // `presentDays`.
  const count = (presence: Presence) => days.filter(({ status }) => status === presence).length;
  return {
    presentDays: count('Present'),
    lateDays: count('Late'),
    absentDays: count('Absent'),
    attendanceDailySummaryViewModel: days.map(({ status }) => ({ presentStatus: status ?? '' })),
    timeAttendanceDailySummaries: days
      .filter((one) => one.in)
      .map(({ day, worked = 0, ...times }) => ({
        dteAttendanceDate: midnight(day),
        tmeInTime: times.in,
        tmeLastOutTime: times.out ?? null,
        strWorkingHours: inWords(worked),
      })),
  };
}

/**
 * Joins a day's record with the request filed for it, if there is one. A late day is flagged both
 * present and late here, unlike in the month's counts. Without a request the id is 0 and the texts
 * are empty.
 */
function dayRow(world: World, employee: Id, day: Day) {
  const { status, ...times } = dayOf(world, employee, day);
  // If several requests cover the day, the first in the filed order is shown.
  const request = filed(world, KIND, employee).find((one) => covers(one, day));
  // Employee and date are joined as digits, so the id is the same on each read: 1101 on 2025-03-03
  // gives 110120250303.
  return {
    AttendanceSummaryId: Number(`${employee}${day.replaceAll('-', '')}`),
    intEmployeeId: employee,
    dteAttendanceDate: midnight(day),
    InTime: times.in ? twelveHour(times.in) : '',
    OutTime: times.out ? twelveHour(times.out) : '',
    timeInTime: times.in ?? null,
    timeOutTime: times.out ?? null,
    isPresent: status === 'Present' || status === 'Late',
    isLate: status === 'Late',
    isAbsent: status === 'Absent',
    isOffday: status === 'Offday',
    isHoliday: status === 'Holiday',
    isLeave: status === 'Leave',
    isMovement: status === 'Movement',
    isActive: true,
    intId: request?.id ?? 0,
    isApproved: request !== undefined && statusOf(request) === 'Approved',
    ApplicationStatus: request ? statusOf(request) : '',
    strRequestStatus: request?.facts.wanted ?? '',
    strRemarks: request?.facts.reason ?? '',
  };
}

function save(call: Call) {
  // The body is a list but has to hold exactly one entry; none or several are refused before
  // anything is saved.
  const [request, ...more] = call.body.list();
  if (!request || more.length > 0) return refused('Send one day at a time.');
  // The day is passed as a list of one, so the request covers a single date. `approvalRow` relies
  // on this when it takes `from` as the day in question.
  return saved(call, KIND, () => ({
    id: request.int('id'),
    employee: request.int('employeeId'),
    days: [request.day('attendanceDate')],
    facts: { wanted: request.text('requestStatus'), reason: request.text('remarks') },
  }));
}

function approvalRow(world: World, request: Application<typeof KIND>) {
  // These are the times that `dayOf` gives for the day, shown beside the status that was asked
  // for.
  const times = dayOf(world, request.employee, request.from);
  return {
    ...prefixedCardOf(world, request),
    intId: request.id,
    dteAttendanceDate: midnight(request.from),
    strRequestStatus: request.facts.wanted,
    timeInTime: times.in ?? null,
    timeOutTime: times.out ?? null,
    application: { ...recordOf(world, request), strRemarks: request.facts.reason },
  };
}

export const attendance: Subject = {
  'GET /Dashboard/GetAttendanceSummaryCalenderViewReport': ({ world, query }) =>
    monthSummary(world, query.int('EmployeeId'), firstOf(query.int('Year'), query.int('Month'))),
  'GET /Employee/TimeSheetAllLanding': by<Call>('PartType', {
    // Days after today are dropped, then the newest is put first: on 16 March the list has 16
    // rows, from the 16th down to the 1st. `filter` has made a new array by then, so `reverse`
    // does not disturb the one from `monthOf`.
    MonthlyAttendanceSummaryByEmployeeId: ({ world, query }) =>
      monthOf(firstOf(query.int('intYear'), query.int('intMonth')))
        .filter((day) => day <= today(world))
        .reverse()
        .map((day) => dayRow(world, query.int('intId'), day)),
  }),
  'POST /Employee/ManualAttendance': save,
  ...inbox(KIND, {
    list: 'ManualAttendanceLandingEngine',
    decision: 'ManualAttendanceApprovalEngine',
    row: approvalRow,
  }),
};
