/*
 * Describes the IOU request as data for the shared application screens. Rows come from one of two
 * endpoints, chosen by edition, but arrive under the same field names, so the card, the facts and
 * the form need not know which was asked. The form turns a row into editable values, checks them,
 * and builds a single body that serves both a new request and a change.
 */
import type { ApplicationKind } from '@/patterns/applications/kind';
import { daysFields } from '@/patterns/forms/daysFields';
import {
  dateRange,
  refuseAmounts,
  refuseBackwards,
  sinceLastYear,
  typedNumber,
} from '@/patterns/applications/rules';
import { screensOf } from '@/patterns/applications/screensOf';
import { firstId } from '@/session/subject';
import { storedDay } from '@/ui/format/dates';
import { dateOr, orText } from '@/ui/format/fallbacks';
import {
  applicantOf,
  createIOUApplication,
  getIOULanding,
  getSharedIOULanding,
  type IOULandingRow,
} from './operations';

/**
 * The amount stays text while it is edited and becomes a number only in the body. A day may be
 * text, since an unset one is not a Date.
 */
type Values = {
  fromDate: Date | string;
  toDate: Date | string;
  amount: string;
  description: string;
};

const required = true;

/**
 * A missing id and an id of 0 both count as a new request.
 */
const isStored = (row: IOULandingRow) => Boolean(row.intIOUId);

export const iou: ApplicationKind<IOULandingRow, Values> = {
  idOf: (row) => row.intIOUId,
  statusOf: (row) => row.Status,
  send: createIOUApplication,

  list: {
    title: 'IOU Requests',
    // The shared edition's query cannot name an employee, so that loader takes the whole setting
    // and filters the answer. The other loader needs only the subject.
    load: (setting) =>
      setting.edition === 'shared'
        ? getSharedIOULanding(setting, sinceLastYear())
        : getIOULanding(setting.who, sinceLastYear()),
    card: (row) => ({
      icon: 'request-page',
      title: orText(row.strIOUCode),
      lines: [`Application Date: ${dateOr(row.dteApplicationDate)}`],
    }),
  },

  details: {
    route: 'IOUApplicationDetails',
    title: 'IOU Details',
    facts: (row) => [
      { icon: 'tag', label: 'Application Code', value: row.strIOUCode },
      { icon: 'today', label: 'Application Date', value: dateOr(row.dteApplicationDate) },
      { icon: 'payments', label: 'IOU Amount', value: row.numIOUAmount },
      { icon: 'date-range', label: 'Date Range', value: dateRange(row.dteFromDate, row.dteToDate) },
      { icon: 'assignment', label: 'Description', value: row.strDiscription },
      { icon: 'pending-actions', label: 'Status', value: row.Status },
      {
        heading: 'Adjustment Details',
        icon: 'taka',
        label: 'Adjusted Amount',
        value: row.numAdjustedAmount,
      },
      { icon: 'taka', label: 'Payable Amount', value: row.numPayableAmount },
      { icon: 'taka', label: 'Receivable Amount', value: row.numReceivableAmount },
      {
        icon: 'pending-actions',
        label: 'Adjustment Status',
        value: orText(row.AdjustmentStatus, '--'),
      },
    ],
  },

  form: {
    route: 'CreateEditIOUApplication',
    title: 'Create IOU Request',
    buttons: { file: 'Send Request', change: 'Update Request' },
    wait: 'hidden',
    isChange: isStored,
    // The shared root is asked in the user's name: a row that names nobody is the user's.
    idsOf: (row, user) =>
      isStored(row) ? { employeeId: firstId(applicantOf(row), user.intEmployeeId) } : {},
    // No list names a request's file, so a change has none to send again.
    document: { tag: { tableReferrence: 'IOU', documentTypeId: 24 }, showsSending: true },
    // A stored amount of 0 shows as "0"; only a missing one leaves the field empty.
    values: ({ row }) => ({
      fromDate: storedDay(row.dteFromDate),
      toDate: storedDay(row.dteToDate),
      amount: String(row.numIOUAmount ?? ''),
      description: orText(row.strDiscription),
    }),
    // The day fields are given the current values because the earliest To Date follows the From
    // Date that was picked.
    fields: ({ values, document }) => [
      daysFields(values),
      {
        name: 'amount',
        as: 'wholeNumber',
        label: 'IOU Amount (BDT)',
        placeholder: 'Enter amount',
        required,
      },
      {
        name: 'description',
        as: 'lines',
        label: 'Description',
        placeholder: 'Description',
        required,
      },
      document,
    ],
    // The amount is checked first, so its message wins when the days are backwards too. An amount
    // of "0" passes; "-5", "1,000" and blanks are refused.
    refuse: ({ values }) =>
      refuseAmounts(values.amount) ?? refuseBackwards(values.fromDate, values.toDate),
    bodies: {
      // A new request goes out with id 0 and "ENTRY"; a row with id 7 goes out with 7 and "EDIT".
      // The request belongs to `who`, while `intUpdatedBy` names the signed-in user. A `fileId` of
      // 0 stands for no file and gives an empty list, not a list holding 0.
      other: ({ row, who, user, values, fileId }) => ({
        dteFromDate: values.fromDate,
        dteToDate: values.toDate,
        intCreatedBy: who.employeeId,
        intEmployeeId: who.employeeId,
        intIOUAdjustmentId: 0,
        intIOUId: row.intIOUId ?? 0,
        intUpdatedBy: user.intEmployeeId,
        isActive: true,
        isAdjustment: false,
        numAdjustedAmount: 0,
        numIOUAmount: typedNumber(values.amount),
        numPayableAmount: 0,
        numReceivableAmount: 0,
        strDiscription: values.description,
        strEntryType: isStored(row) ? 'EDIT' : 'ENTRY',
        urlIdViewModelList: fileId === 0 ? [] : [fileId],
      }),
    },
  },
};

export const { List, Details, Form } = screensOf(iou, {
  list: 'employeeData',
  details: 'iouDetails',
  form: 'iouDetails',
});
