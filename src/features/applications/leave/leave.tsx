/*
 * Describes leave applications as one object, from which `screensOf` makes the list, details and
 * form screens. Loading, sending, bodies and fields come from the neighbouring modules; what is
 * decided here is how a row is shown and which rules refuse a step. Saving and withdrawing both
 * end in `createLeaveApplication`, and differ only in the bodies they are given.
 */
import type { ApplicationKind } from '@/patterns/applications/kind';
import { dateRange, refuseBackwards, thisYear } from '@/patterns/applications/rules';
import { screensOf } from '@/patterns/applications/screensOf';
import { firstId } from '@/session/subject';
import { getDay } from '@/ui/format/dates';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { saveBodies, withdrawalBodies } from './bodies';
import { fieldsOf, valuesOf, type LeaveValues } from './form';
import { LeaveBalanceSheet } from './LeaveBalanceSheet';
import {
  createLeaveApplication,
  getLeaveLanding,
  getLeaveTypes,
  isStored,
  type LeaveHistoryRow,
} from './operations';
import { hoursOf } from './partOfDay';

/**
 * A pair in the order from, to, so that it can be spread into the functions that take both dates.
 * `as const` keeps it a tuple, which the spread needs.
 */
const daysOf = (row: LeaveHistoryRow) => [row.AppliedFromDate, row.AppliedToDate] as const;

export const leave: ApplicationKind<LeaveHistoryRow, LeaveValues> = {
  take: { account: 'bank' },
  idOf: (row) => row.intApplicationId,
  statusOf: (row) => row.ApprovalStatus,
  send: createLeaveApplication,
  // The employee comes from `who` and the unit from `user`. For the workplace group, the row's own
  // id is offered before that of `who`.
  Info: ({ row, who, user, handle }) => (
    <LeaveBalanceSheet
      refRBSheet={handle}
      employeeId={who.employeeId}
      workplaceGroupId={firstId(row.intWorkplaceGroupId, who.groupId)}
      buId={user.intBusinessUnitId}
    />
  ),

  list: {
    title: 'Leave Application',
    // `thisYear()` is called inside the function, so each load asks for the year that is current
    // then, not the one in which the app was started.
    load: ({ who }) => getLeaveLanding(who.employeeId, thisYear()),
    card: (row) => ({
      icon: 'luggage',
      title: orText(row.LeaveType),
      lines: [dateRange(...daysOf(row))],
    }),
  },

  details: {
    route: 'LeaveApplicationDetails',
    title: 'Leave Details',
    // "Total Hours" needs the Zub edition and stored minutes: 90 reads "1.5", while 0 or none
    // hides the fact. A half day shows its range as the duration; other leaves have it worked out
    // from both dates.
    facts: (row, edition) => [
      { icon: 'today', label: 'Application Date', value: dateOr(row.ApplicationDate) },
      { icon: 'tour', label: 'Leave Type', value: row.LeaveType },
      { icon: 'today', label: 'Date Range', value: dateRange(...daysOf(row)) },
      {
        icon: 'schedule',
        label: 'Total Hours',
        value: hoursOf(row.numLeaveTime),
        when: edition === 'zub' && Boolean(row.numLeaveTime),
      },
      {
        icon: 'schedule',
        label: 'Duration',
        value: row.HalfDay ? row.HalfDayRange : getDay(...daysOf(row)),
      },
      { icon: 'assignment', label: 'Reason', value: row.Reason },
      { icon: 'location-on', label: 'Loaction', value: row.AddressDuetoLeave },
      { icon: 'pending-actions', label: 'Status', value: row.ApprovalStatus },
    ],
    fileOf: (row) => row.DocumentFileUrl,
    withdraw: {
      ask: 'Are you sure to delete the leave application?',
      // Checks the stored dates, as a withdrawal has no form values.
      refuse: (row) => refuseBackwards(...daysOf(row)),
      bodies: withdrawalBodies,
    },
  },

  form: {
    route: 'CreateEditLeaveApplication',
    title: 'Leave Application',
    buttons: { file: 'Apply', change: 'Update' },
    isChange: isStored,
    // The row spells these ids with a capital, unlike the names the form expects. A row without
    // them yields undefined.
    idsOf: (row) => ({
      employeeId: row.EmployeeId,
      accountId: row.AccountId,
      unitId: row.BusinessUnitId,
    }),
    types: getLeaveTypes,
    document: {
      tag: { tableReferrence: 'LeaveAndMovement', documentTypeId: 15 },
      of: (row) => row.DocumentFileUrl,
    },
    values: valuesOf,
    fields: fieldsOf,
    // `earliest` limits only what is picked in the input; this also covers dates that were loaded
    // from a stored row.
    refuse: ({ values }) => refuseBackwards(values.fromDate, values.toDate),
    bodies: saveBodies,
  },
};

/**
 * Called once as the module loads, not in a render, so the three screens keep their identity.
 */
export const { List, Details, Form } = screensOf(leave, {
  list: 'empLeaveData',
  details: 'leaveDetails',
  form: 'leaveDetails',
});
