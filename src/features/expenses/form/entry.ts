/*
 * Converts between a row of a claim and the fields in which it is edited. `entryOf` fills the
 * fields and `rowOf` makes a row of them again. The row's id and its attachment are not among the
 * fields, so the caller has to hand both to `rowOf`; without the id, a stored row would go out
 * with 0.
 */
import { storedChoice, type DropDownOption } from '@/ui/fields/options';
import { datetimeToDate, type DateInput } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import { firstFigure, type ExpenseRow } from '../claim';

type Choice = DropDownOption | null;

export type EntryValues = {
  expenseDate: DateInput;
  costCenter: Choice;
  costElement: Choice;
  profitCenter: Choice;
  description: string;
  /**
   * Kept as typed and turned into a number only by `rowOf`.
   */
  amount: string;
};

/** The fields for a row; without one, empty fields. */
export const entryOf = (expenseDate: DateInput, row: ExpenseRow = {}): EntryValues => ({
  expenseDate,
  costCenter: storedChoice(row.costCenterId, row.costCenterName),
  costElement: storedChoice(row.costElementId, row.costElementName),
  profitCenter: storedChoice(row.profitCenterId, row.profitCenterName),
  description: orText(row.comments),
  amount: orText(firstFigure(row.amount, row.numAmount)),
});

/** A changed row keeps its id on the server, however often it is changed before a save. */
export const rowOf = (entry: EntryValues, attachmentLink?: string, rowId = 0): ExpenseRow => ({
  rowId,
  costCenterId: entry.costCenter?.value,
  costCenterName: entry.costCenter?.label,
  profitCenterId: entry.profitCenter?.value,
  profitCenterName: entry.profitCenter?.label,
  costElementId: entry.costElement?.value,
  costElementName: entry.costElement?.label,
  expenseDate: datetimeToDate(entry.expenseDate),
  businessTransactionId: 0,
  businessTransactionName: '',
  numQuantity: 1,
  numRate: Number(entry.amount),
  numAmount: Number(entry.amount),
  expenseLocation: '',
  comments: entry.description,
  attachmentLink,
  driverName: '',
  driverId: 0,
});

/**
 * Compares numbers, not texts. An empty amount counts as 0 and an unreadable one as NaN, and
 * neither asks for a receipt.
 */
export const needsReceipt = (amount: string) => Number(amount) >= 500;
