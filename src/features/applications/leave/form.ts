/*
 * Turns a leave row into form values and decides which inputs the form has. `valuesOf` gives the
 * starting values; `fieldsOf` works out the inputs from the current values, so a choice can add or
 * drop others. Each `sets` returns the values that must change along with its input, which keeps
 * times and totals from outliving the type or dates they were picked for. The half-day rule is
 * also used when the save body is built.
 */
import type { Filing, Filling } from '@/patterns/applications/kind';
import type { Field } from '@/patterns/forms/Fields';
import { storedChoice, type DropDownOption } from '@/ui/fields/options';
import { dateFormater, storedDay } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import type { LeaveHistoryRow } from './operations';
import { AFTERNOON, FULL_DAY, HALF_DAY, isHalfDay, MORNING } from './partOfDay';
import { firstEndAfter, hoursBetween, hoursOf, isHourly, slotCalled, SLOTS } from './partOfDay';

export type LeaveValues = {
  reportType: DropDownOption | null;
  fromDate: Date | string;
  toDate: Date | string;
  leaveLength: DropDownOption | null;
  halfDayTime: DropDownOption | null;
  startTime: DropDownOption | null;
  endTime: DropDownOption | null;
  /** No input: the first slot that "End Time" offers. */
  firstEnd: number;
  totalHours: string;
  location: string;
  reason: string;
};

export function valuesOf({ row }: Filing<LeaveHistoryRow>): LeaveValues {
  const reportType = storedChoice(row.LeaveTypeId, row.LeaveType);
  // The end list of a stored leave starts at its own end: "1:00 PM" is slot 9, so earlier slots
  // are left out. An end that matches no slot counts as the last one, 19.
  const storedEnd = SLOTS.find(({ label }) => label === row.strLeaveTo)?.value ?? SLOTS.length;
  // Only the morning label contains "12", so this finds it even if the stored text has other
  // spaces or dashes. Any other text counts as the afternoon, but it is used only when the row is
  // a half day.
  const storedHalf = orText(row.HalfDayRange).includes('12') ? MORNING : AFTERNOON;
  // Without a stored type the length stays null, so a new request does not open with Full Day
  // already chosen.
  return {
    reportType,
    fromDate: storedDay(row.AppliedFromDate),
    toDate: storedDay(row.AppliedToDate),
    leaveLength: reportType && (row.HalfDay ? HALF_DAY : FULL_DAY),
    halfDayTime: row.HalfDay ? storedHalf : null,
    startTime: slotCalled(row.strLeaveFrom),
    endTime: slotCalled(row.strLeaveTo),
    firstEnd: reportType ? storedEnd : 1,
    totalHours: hoursOf(row.numLeaveTime),
    location: orText(row.AddressDuetoLeave),
    reason: orText(row.Reason),
  };
}

/**
 * What a new start time makes void: the end and the total that was computed from it.
 */
const NO_END = { endTime: null, totalHours: '' };
/**
 * What a new type or date makes void: the start too, and with it all that depends on it.
 */
const NO_HOURS = { startTime: null, ...NO_END };

/**
 * Compares the formatted days, because two `Date` objects are never equal by `===`, and a date may
 * also be a string. Without the first check, two empty dates would pass as one day.
 */
const isForOneDay = ({ fromDate, toDate }: LeaveValues) =>
  fromDate !== '' && dateFormater(fromDate) === dateFormater(toDate);

/** A half day that is stretched over several days becomes full days. */
export const isForHalfDay = (values: LeaveValues) =>
  isForOneDay(values) && isHalfDay(values.leaveLength);

/** A whole day is stored without its hours. Unless other times are picked, it goes back as it came. */
const keepsTimes = ({ startTime, endTime }: LeaveValues, stored: LeaveHistoryRow) =>
  startTime !== null &&
  startTime.label === stored.strLeaveFrom &&
  endTime?.label === stored.strLeaveTo;

/**
 * Compared letter for letter after a trim, hence the two spellings of one type.
 */
const TYPES_WITH_DOCUMENT = ['Sick Leave', 'Medical Leave', 'Sick leave'];

export function fieldsOf(filling: Filling<LeaveHistoryRow, LeaveValues>): Field<LeaveValues>[] {
  const { row, values, edition, types, document } = filling;
  const { reportType, fromDate } = values;
  const isOneDay = isForOneDay(values);
  // Hours are asked only on the Zub edition, for a single day and for an hourly type. If one of
  // these fails, the three time inputs go together.
  const asksHours = edition === 'zub' && isOneDay && isHourly(reportType);
  const required = true;
  return [
    {
      name: 'reportType',
      as: 'choice',
      label: 'Leave Type',
      required,
      from: types,
      // Another type may have a longer shortest leave, or no hours at all, so the old times cannot
      // stay.
      sets: () => NO_HOURS,
    },
    [
      {
        name: 'fromDate',
        as: 'date',
        label: 'From Date',
        required,
        // `earliest` of "To Date" moves with this date, so a kept end could lie before the new
        // start.
        sets: () => ({ ...NO_HOURS, toDate: '' }),
      },
      {
        name: 'toDate',
        as: 'date',
        label: 'To Date',
        required,
        earliest: fromDate,
        locked: fromDate === '',
        sets: () => NO_HOURS,
      },
    ],
    edition === 'shared' &&
      isOneDay && {
        name: 'leaveLength',
        as: 'choice',
        label: 'Leave Length',
        required,
        options: [FULL_DAY, HALF_DAY],
        // Full Day drops the chosen half. Half Day changes nothing else, and its own input then
        // appears.
        sets: ({ leaveLength }) => (isHalfDay(leaveLength) ? {} : { halfDayTime: null }),
      },
    isForHalfDay(values) && {
      name: 'halfDayTime',
      as: 'choice',
      label: 'Half Day Time',
      required,
      options: [MORNING, AFTERNOON],
    },
    asksHours && [
      {
        name: 'startTime',
        as: 'choice',
        label: 'Start Time',
        required,
        options: SLOTS,
        // For "Casual Leave" from "9:00 AM", slot 1, the first end is 1 + 8 = 9, "1:00 PM". "Sick
        // Leave" gives 1 + 4 = 5, "11:00 AM"; a type without an entry needs one slot.
        sets: ({ startTime }) => ({ ...NO_END, firstEnd: firstEndAfter(startTime, reportType) }),
      },
      {
        name: 'endTime',
        as: 'choice',
        label: 'End Time',
        required,
        options: SLOTS.filter(({ value }) => value >= values.firstEnd),
        // Slots are half hours: from 1 to 9 makes (9 - 1) / 2, so "4". A stored start that is no
        // slot has the value 0 and gives an empty total.
        sets: ({ startTime, endTime }) => ({ totalHours: hoursBetween(startTime, endTime) }),
      },
    ],
    asksHours && {
      name: 'totalHours',
      as: 'text',
      label: 'Total Hours',
      placeholder: 'Hours',
      required: !keepsTimes(values, row),
      locked: true,
    },
    { name: 'location', as: 'lines', label: 'Location', placeholder: 'Enter Location', required },
    { name: 'reason', as: 'lines', label: 'Reason', placeholder: 'Reason for leave', required },
    TYPES_WITH_DOCUMENT.includes(reportType?.label.trim() ?? '') && document,
  ];
}
