/*
 * Describes overtime entries as one kind and makes the list, details and form screens from it. An
 * entry is either a number of hours or a range of times, and a stored row does not say which:
 * `timesOf` infers it when the form opens. The mode then decides which fields are shown, what is
 * checked and what `saveBody` sends.
 */
import type { ApplicationKind } from '@/patterns/applications/kind';
import { NOT_AN_AMOUNT, typedNumber } from '@/patterns/applications/rules';
import { screensOf } from '@/patterns/applications/screensOf';
import { pickerTime } from '@/ui/format/dates';
import { dateOr, figure, orText, timeOr } from '@/ui/format/fallbacks';
import { saveBody, withdrawalBody, type OvertimeValues } from './bodies';
import { EntryMode } from './EntryMode';
import { getOvertimeEntries, sendOvertime, type OvertimeEntryRow } from './operations';

const required = true;

/** Hours that were entered without times are stored with one moment as both. */
function timesOf({ StartTime, EndTime }: OvertimeEntryRow) {
  // `18:00:00` twice means hours, while `18:00:00` and `00:30:00` make a range. The two are not
  // compared for order, so a range may run past midnight.
  if (!StartTime || !EndTime || StartTime === EndTime)
    return { mode: 'Hourly' as const, startTime: '', endTime: '' };
  // As the picker writes them: any other text would be sent as no time at all.
  const [startTime, endTime] = [pickerTime(StartTime), pickerTime(EndTime)];
  // `saveBody` converts these texts back, so an untouched range is sent as it was stored.
  return { mode: 'Range' as const, startTime, endTime };
}

/**
 * Both tables of bodies hold just `other`, which serves the shared edition too.
 */
export const overtime: ApplicationKind<OvertimeEntryRow, OvertimeValues> = {
  idOf: (row) => row.OvertimeId,
  statusOf: (row) => row.ApprovalStatus,
  send: sendOvertime,

  list: {
    title: 'Overtime Entry',
    load: getOvertimeEntries,
    // Hours-only entries show the same time as start and end here, because the card prints what is
    // stored without going through `timesOf`.
    card: (row) => ({
      icon: 'schedule-send',
      title: orText(row.EmployeeName, '---'),
      lines: [
        orText(row.DesignationName),
        [`Start: ${timeOr(row.StartTime, '---')}`, `End: ${timeOr(row.EndTime, '---')}`],
        `Overtime Hour: ${figure(row.OvertimeHour)} Hour`,
      ],
      endsInStatus: true,
    }),
  },

  details: {
    route: 'OvertimeApplicationLandingDetails',
    title: 'Overtime Entry Details',
    leaves: 'cross',
    facts: (row) => [
      { icon: 'today', label: 'Overtime Date', value: dateOr(row.OvertimeDate) },
      { icon: 'timer', label: 'Total Hours', value: row.OvertimeHour },
      { icon: 'timelapse', label: 'Start time', value: timeOr(row.StartTime, '---') },
      { icon: 'timelapse', label: 'End time', value: timeOr(row.EndTime, '---') },
      { icon: 'assignment', label: 'Reason', value: row.Reason },
    ],
    withdraw: {
      ask: 'Are you sure to delete the overtime entry?',
      bodies: { other: withdrawalBody },
    },
  },

  form: {
    route: 'CreateEditOvertimeApplication',
    title: 'Create Overtime Entry Request',
    buttons: { file: 'Send Request', change: 'Update Request' },
    wait: 'unchanged',
    // A missing id and an id of 0 both mean a new entry.
    isChange: (row) => Boolean(row.OvertimeId),
    // The employee is enough: unit and account in the body are the user's anyway.
    idsOf: (row) => ({ employeeId: row.EmployeeId }),
    // A new entry has no times, so `timesOf` starts it in hours. The employee shown is for
    // display: `saveBody` reads the id from `who`, not from `selectEmployee`. Stored hours become
    // text for the field, 6.5 turning into `6.5`, and are parsed again on saving.
    values: ({ row, who }) => ({
      selectEmployee: { value: who.employeeId ?? 0, label: orText(row.EmployeeName ?? who.name) },
      overtimeDate: orText(row.OvertimeDate),
      ...timesOf(row),
      overtimeHour: row.OvertimeHour?.toString(),
      reason: row.Reason,
    }),
    // Fields of the other mode are left out altogether, so their `required` does not apply. The
    // employee is locked and therefore needs no options.
    fields: ({ values: { mode }, set }) => [
      { name: 'selectEmployee', as: 'choice', label: 'Select Employee', options: [], locked: true },
      { name: 'overtimeDate', as: 'date', label: 'Overtime Date', required },
      <EntryMode key="mode" mode={mode} onChange={(next) => set('mode', next)} />,
      mode === 'Range' && [
        { name: 'startTime', as: 'time', label: 'Start Time', required },
        { name: 'endTime', as: 'time', label: 'End Time', required },
      ],
      mode === 'Hourly' && { name: 'overtimeHour', as: 'number', label: 'Overtime Hour', required },
      { name: 'reason', as: 'lines', label: 'Reason' },
    ],
    // Hours are checked in their own mode only: bad text left behind after switching to a range is
    // not sent, and so must not block the form.
    refuse: ({ values: { mode, overtimeHour = '' } }) =>
      mode === 'Hourly' && Number.isNaN(typedNumber(overtimeHour)) ? NOT_AN_AMOUNT : undefined,
    bodies: { other: saveBody },
  },
};

export const { List, Details, Form } = screensOf(overtime, {
  list: 'employeeData',
  details: 'overtimeDetails',
  form: 'overtimeDetails',
});
