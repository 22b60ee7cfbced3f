/*
 * Describes movement applications as one kind, from which `screensOf` makes the list, details and
 * form screens. A loaded row feeds the card and the facts, and the form turns it into editable
 * values. On saving, `saveBodies` builds the body from those values; a withdrawal is built from
 * the row itself. Both go out through `sendMovement`, and both put their dates through
 * `refuseBackwards`.
 */
import type { ApplicationKind } from '@/patterns/applications/kind';
import { daysFields } from '@/patterns/forms/daysFields';
import { dateRange, refuseBackwards, thisYear } from '@/patterns/applications/rules';
import { screensOf } from '@/patterns/applications/screensOf';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { storedChoice } from '@/ui/fields/options';
import { storedDay } from '@/ui/format/dates';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { saveBodies, withdrawalBodies, type MovementValues } from './bodies';
import {
  getMovements,
  getMovementTypes,
  isStored,
  sendMovement,
  type MovementApplicationRow,
} from './operations';

const required = true;

/**
 * With `account: 'bank'` a member's account id comes from the bank details and not from the
 * profile.
 */
export const movement: ApplicationKind<MovementApplicationRow, MovementValues> = {
  take: { account: 'bank' },
  idOf: (row) => row.MovementId,
  statusOf: (row) => row.Status,
  send: sendMovement,

  list: {
    title: 'Movement Application',
    // The year is worked out anew at each load, so a list reloaded after New Year asks for the new
    // one.
    load: ({ who }) => getMovements(who, thisYear()),
    card: (row) => ({
      icon: 'directions-car',
      title: orText(row.MovementType),
      lines: [dateRange(row.FromDate, row.ToDate)],
    }),
  },

  details: {
    route: 'MovementApplicationDetails',
    title: 'Movement Details',
    // A missing time is filtered out before joining, so a lone `9:05 AM` shows without a dash. For
    // the file, an id of 0 counts as none.
    facts: (row) => [
      { icon: 'today', label: 'Application Date', value: dateOr(row.ApplicationDate) },
      { icon: 'tour', label: 'Movement Type', value: row.MovementType },
      { icon: 'today', label: 'Date Range', value: dateRange(row.FromDate, row.ToDate) },
      {
        icon: 'schedule',
        label: 'Time Range',
        value: [row.FromTimeAMPM, row.ToTimeAMPM].filter(Boolean).join(' - '),
      },
      { icon: 'assignment', label: 'Reason', value: row.Reason },
      { icon: 'location-on', label: 'Loaction', value: row.Location },
      { icon: 'pending-actions', label: 'Status', value: row.Status },
      {
        icon: 'file-present',
        label: 'File',
        value: <CustomTextNew text="Document" txtColor={COLORS.movement} txtSize={15} />,
        when: Boolean(row.DocumentFileUrl),
      },
    ],
    withdraw: {
      ask: 'Are you sure to delete the movement application?',
      // Judges the stored dates, since these are what the withdrawal repeats.
      refuse: (row) => refuseBackwards(row.FromDate, row.ToDate),
      bodies: withdrawalBodies,
    },
  },

  form: {
    route: 'CreateEditMovementApplication',
    title: 'Movement Application',
    buttons: { file: 'Apply', change: 'Update' },
    isChange: isStored,
    // A stored row's own ids take precedence; where the row has none, as in a new application,
    // those of the setting stay.
    idsOf: (row) => ({
      employeeId: row.EmployeeId,
      accountId: row.AccountId,
      unitId: row.BusinessUnitId,
    }),
    types: getMovementTypes,
    badTypes: 'keep',
    // The times come from the AM/PM fields because the form works with text like `9:05 AM`, which
    // the body turns into `09:05:00`. `storedDay` cuts the dates, so an untouched
    // `2026-03-05T00:00:00` is saved as `2026-03-05`.
    values: ({ row }) => ({
      reportType: storedChoice(row.MovementTypeId, row.MovementType),
      fromDate: storedDay(row.FromDate),
      toDate: storedDay(row.ToDate),
      fromTime: orText(row.FromTimeAMPM),
      toTime: orText(row.ToTimeAMPM),
      location: orText(row.Location),
      reason: orText(row.Reason),
    }),
    // The hint hangs on the label of the chosen type, not on its id: a type renamed on the server
    // would lose it. Trimming forgives outer spaces only.
    fields: ({ values, types }) => [
      { name: 'reportType', as: 'choice', label: 'Movement Type', required, from: types },
      values.reportType?.label.trim() === 'Short Movement' && (
        <CustomTextNew
          text="Short Movement doesn't affect on daily attendance."
          txtColor={COLORS.warning}
          txtSize={12}
        />
      ),
      daysFields(values),
      [
        { name: 'fromTime', as: 'time', label: 'From Time', required },
        { name: 'toTime', as: 'time', label: 'To Time', required },
      ],
      { name: 'location', as: 'lines', label: 'Location', placeholder: 'Enter Location', required },
      {
        name: 'reason',
        as: 'lines',
        label: 'Reason',
        placeholder: 'Reason for movement',
        required,
      },
    ],
    // Here the entered dates count, as they may differ from the row's.
    refuse: ({ values }) => refuseBackwards(values.fromDate, values.toDate),
    bodies: saveBodies,
  },
};

/**
 * `empLeaveData` is also the key under which the application menu passes its parameter to the
 * movement list.
 */
export const { List, Details, Form } = screensOf(movement, {
  list: 'empLeaveData',
  details: 'movementDetails',
  form: 'movementDetails',
});
