/*
 * Holds an expense claim while it is edited and translates it between the server's shape and the
 * form's. A draft starts from `newClaim`; for a stored claim, `storedValues` and `storedRows` then
 * supply its fields and rows. On saving, `claimBody` puts the edited values and rows together with
 * the user, the unit and the id of the stored claim.
 */
import { useWatch } from 'react-hook-form';
import { formDrafts, type FormDraft } from '@/patterns/drafts/formDrafts';
import type { Restored } from '@/patterns/forms/restored';
import { useChosenUnit, type Unit } from '@/session/workingUnit';
import { storedChoice } from '@/ui/fields/options';
import { datetimeToDate, storedDay } from '@/ui/format/dates';
import { orText, sumOf } from '@/ui/format/fallbacks';
import { BANGLADESH, costObjectsOf, firstFigure, TAKA } from '../claim';
import type { ExpenseRegister, ExpenseRow } from '../claim';
import type { Claiming } from './operations';
import { storedPeriod, thisMonth, type Period } from './period';

/** `expenseGroup` is held as it is sent. */
export type ClaimValues = Period & {
  expenseGroup: string;
  comments: string;
  /** That of a stored claim. */
  ownUnit?: Unit;
};

/**
 * The rows are no form fields, so the form's validation does not see them; whoever saves has to
 * check for an empty list.
 */
type ClaimRows = { expenseList: readonly ExpenseRow[] };

export type ClaimDraft = FormDraft<ClaimValues, ClaimRows>;

export const { useOwnDraft: useClaimDraft, furtherScreen } = formDrafts<ClaimValues, ClaimRows>({
  expenseList: [],
});

/** The unit that the user works in. While none could be chosen, a stored claim keeps its own. */
export function useClaimedUnit({ form }: ClaimDraft) {
  // Watched, not read once, because a stored claim brings its unit only after the first drawing. A
  // new claim has none, so without a chosen unit the result is undefined.
  const ownUnit = useWatch({ control: form.control, name: 'ownUnit' });
  // The chosen unit wins: a draft of unit 4 that is saved while unit 52 is chosen goes out under
  // 52.
  return useChosenUnit() ?? ownUnit;
}

export const expenseListOf = (rows: ClaimRows) => rows.expenseList;

/**
 * A function, because the month depends on the day on which the form is opened.
 */
export const newClaim = (): ClaimValues => ({ ...thisMonth(), expenseGroup: 'TaDa', comments: '' });

function unitOf({ businessUnitId, businessUnitName, sbuid }: ExpenseRegister['objHeader']) {
  const unit = storedChoice(businessUnitId, businessUnitName);
  return unit ? { ...unit, sbuId: sbuid } : undefined;
}

export const storedValues = ({ objHeader }: ExpenseRegister): Restored<ClaimValues> => ({
  ...storedPeriod(objHeader.fromDate, objHeader.toDate),
  expenseGroup: orText(objHeader.expenseGroup),
  comments: orText(objHeader.comments),
  ownUnit: unitOf(objHeader),
});

/**
 * `rowId` carries the server's row id through the edit and back into `claimBody`. The rest of the
 * row is kept, so an untouched row returns with values that have no field, such as its quantity or
 * driver.
 */
export const storedRows = ({ objRow }: ExpenseRegister) =>
  objRow.map((row) => ({
    ...row,
    expenseDate: storedDay(row.expenseDate),
    rowId: row.expenseRowId ?? 0,
  }));

/**
 * Loaded rows can bring `amount`, while rows made by `rowOf` have only `numAmount`. A loaded 100
 * and an entered 120 add up to 220.
 */
export const totalOf = (rows: readonly ExpenseRow[]) =>
  sumOf(rows.map(({ amount, numAmount }) => firstFigure(amount, numAmount)));

type Saving = Claiming & { stored: ExpenseRegister | undefined; isBillSubmitted: boolean };

export function claimBody(values: ClaimValues, rows: readonly ExpenseRow[], saving: Saving) {
  const { user, unit, stored, isBillSubmitted } = saving;
  // A claim without a stored register goes out as 0. The same id is repeated in each row.
  const expenseId = stored?.objHeader.expenseId ?? 0;
  return {
    objHeader: {
      expenseId,
      expenseCode: stored?.objHeader.expenseCode ?? '',
      IsBillSubmitted: isBillSubmitted,
      accountId: user.intAccountId,
      businessUnitId: unit?.value,
      actionBy: user.intErpUserId,
      businessUnitName: unit?.label,
      sbuid: unit?.sbuId,
      sbuname: unit?.label,
      countryId: BANGLADESH,
      countryName: 'Bangladesh',
      currencyId: TAKA,
      currencyName: 'Taka',
      expenseForId: user.intEmployeeId,
      dteFromDate: datetimeToDate(values.startDate),
      dteToDate: datetimeToDate(values.endDate),
      projectId: 0,
      projectName: '',
      costCenterId: 0,
      costCenterName: '',
      instrumentId: 0,
      instrumentName: '',
      disbursementCenterId: 0,
      disbursementCenterName: '',
      vehicleId: '',
      numTotalAmount: totalOf(rows),
      comments: values.comments,
      numTotalApprovedAmount: 0,
      adjustmentAmount: 0,
      pendingAmount: 0,
      plantId: 0,
      expenseGroup: values.expenseGroup,
      internalAccountId: 0,
      paymentCompleteBy: 0,
    },
    objRow: rows.map((row) => ({
      rowId: row.rowId ?? 0,
      expenseId,
      ...costObjectsOf(row),
      dteExpenseDate: datetimeToDate(row.expenseDate),
      expenseDate: datetimeToDate(row.expenseDate),
      businessTransactionId: row.businessTransactionId,
      businessTransactionName: row.businessTransactionName,
      numQuantity: firstFigure(row.numQuantity, row.quantity),
      numRate: firstFigure(row.numRate, row.rate),
      numAmount: firstFigure(row.numAmount, row.amount),
      expenseLocation: row.expenseLocation,
      comments: row.comments ?? '',
      driverName: row.driverName ?? '',
      driverId: row.driverId,
      attachmentLink: row.attachmentLink ?? '',
    })),
    jwtToken: '',
  };
}
