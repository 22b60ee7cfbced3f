/*
 * Describes loan applications as one object, from which `screensOf` makes the list, details and
 * form screens. In the form, typing an amount, count or interest runs a function from
 * `instalments` that returns the new amount per instalment along with the numbers it must
 * remember. Guarantors arrive by another way, through `set`, because their input is a component of
 * its own. Before a save, `refuse` checks the values that the bodies then rely on.
 */
import type { ApplicationKind } from '@/patterns/applications/kind';
import {
  NOT_AN_AMOUNT,
  refuseAmounts,
  sinceLastYear,
  typedNumber,
} from '@/patterns/applications/rules';
import { screensOf } from '@/patterns/applications/screensOf';
import { firstId } from '@/session/subject';
import { notBelowZero } from '@/ui/fields/figures';
import { storedChoice } from '@/ui/fields/options';
import { storedDay } from '@/ui/format/dates';
import { dateOr, figure, orText } from '@/ui/format/fallbacks';
import { saveBodies, withdrawalBody, type LoanValues } from './bodies';
import { Guarantors } from './Guarantors';
import { afterAmount, afterCount, afterInterest } from './instalments';
import { getLoans, getLoanTypes, isStored, sendLoan, type LoanApplicationRow } from './operations';

const required = true;

export const loan: ApplicationKind<LoanApplicationRow, LoanValues> = {
  idOf: (row) => row.loanApplicationId,
  statusOf: (row) => row.applicationStatus,
  send: sendLoan,

  list: {
    title: 'Loan Request',
    // The period is worked out at each load, so it moves on while the app stays open.
    load: (setting) => getLoans(setting, sinceLastYear()),
    bad: 'keep',
    // Amount and count form an inner array, so they are one entry of `lines` and not two.
    card: (row) => ({
      icon: 'receipt',
      title: orText(row.loanType, '---'),
      lines: [
        [`Amount ৳ ${figure(row.loanAmount)}`, `Installment ${figure(row.numberOfInstallment)}`],
      ],
      endsInStatus: true,
    }),
  },

  details: {
    route: 'LoanApplicationDetails',
    title: 'Loan Details',
    facts: (row) => [
      { icon: 'today', label: 'Application Date', value: dateOr(row.applicationDate) },
      { icon: 'tour', label: 'Loan Type', value: orText(row.loanType, '---') },
      { icon: 'event', label: 'Effective Date', value: dateOr(row.effectiveDate) },
      { icon: 'taka', label: 'Loan Amount', value: row.loanAmount },
      { icon: 'tag', label: 'Installment Number', value: row.numberOfInstallment },
      { icon: 'taka', label: 'Amount Per Installment', value: row.numberOfInstallmentAmount },
      { icon: 'pending-actions', label: 'Status', value: row.applicationStatus },
      { icon: 'receipt', label: 'Loan Status', value: row.installmentStatus },
      { icon: 'assignment', label: 'Description', value: row.description },
    ],
    withdraw: {
      ask: 'Are you sure to delete the loan application?',
      bodies: { other: withdrawalBody },
    },
  },

  form: {
    route: 'CreateEditLoanApplication',
    title: 'Create Loan Request',
    buttons: { file: 'Send Request', change: 'Update Request' },
    wait: 'hidden',
    isChange: isStored,
    // The row may name its employee in two fields; `intEmployeeId` is offered first.
    idsOf: (row) => ({ employeeId: firstId(row.intEmployeeId, row.employeeId) }),
    types: getLoanTypes,
    badTypes: 'keep',
    document: {
      tag: { tableReferrence: 'LoanType', documentTypeId: 14 },
      of: (row) => row.fileUrl,
      done: 'Document uploaded successfully. ',
    },
    // Inputs hold texts, so stored numbers are converted, and `?? ''` keeps a missing one from
    // reading "undefined". Interest and guarantors start empty for a stored loan too. `lastAmount`
    // and `lastCount` start at 0, which means that nothing was typed yet and the row's own numbers
    // are to be used.
    values: ({ row }) => ({
      loanType: storedChoice(row.loanTypeId, row.loanType),
      loanAmount: String(row.loanAmount ?? ''),
      installment: String(row.numberOfInstallment ?? ''),
      interest: '',
      amountPerInst: String(row.numberOfInstallmentAmount ?? ''),
      effectiveDate: storedDay(row.effectiveDate),
      description: orText(row.description),
      guarantors: [],
      lastAmount: 0,
      lastCount: 0,
      isAmountKept: true,
    }),
    // The order of typing matters on the shared edition. An amount of 12000 and a count of 12 give
    // "1000.00"; interest of 10 then makes it (1200 + 12000) / 12, so "1100". Typing the count
    // again brings back "1000.00". The result stays an open input, so it can also be typed over.
    fields: ({ row, edition, types, document, set }) => [
      { name: 'loanType', as: 'choice', label: 'Loan Type', required, from: types },
      [
        {
          name: 'loanAmount',
          as: 'number',
          label: 'Loan Amount',
          placeholder: 'Enter Amount',
          required,
          // For a stored loan with 12 instalments, typing 15000 gives 15000 / 12, "1250.00". Once
          // the amount is emptied, the count is emptied with it, and later amounts leave the
          // result blank until a count is typed.
          sets: (now) => afterAmount(now, row),
        },
        {
          name: 'installment',
          as: 'wholeNumber',
          label: 'Installment No.',
          placeholder: 'Enter installment',
          minWidth: 132,
          required,
          // Computes only if the count is above 0 and the amount is larger than the count;
          // otherwise the result is emptied. An amount that was not typed in this form is taken
          // from the row.
          sets: (now) => afterCount(now, row),
        },
      ],
      edition === 'shared' && {
        name: 'interest',
        as: 'number',
        label: 'Interest (%)',
        placeholder: 'Enter amount',
        refuse: notBelowZero({ field: 'emptied' }),
        sets: afterInterest,
      },
      [
        {
          name: 'amountPerInst',
          as: 'number',
          label: 'Amount Per Install',
          placeholder: 'Enter amount',
          required,
        },
        { name: 'effectiveDate', as: 'date', label: 'Effective Date', required },
      ],
      {
        name: 'description',
        as: 'lines',
        label: 'Description',
        placeholder: 'Enter description',
        required,
      },
      document,
      edition === 'shared' && <Guarantors onChange={(ids) => set('guarantors', ids)} />,
    ],
    // A returned text stops the save and undefined lets it go on. Amounts are checked first, so a
    // missing guarantor is reported only once they are right.
    refuse({ values, edition }) {
      const { loanAmount, installment, amountPerInst, guarantors } = values;
      // The count is tested for 0 by itself, since the shared body divides by it.
      if (refuseAmounts(loanAmount, installment, amountPerInst) || typedNumber(installment) === 0)
        return NOT_AN_AMOUNT;
      // Only the shared edition shows the guarantor input. Elsewhere the list stays empty, and
      // without the edition check each request would be refused.
      const lacksGuarantors = edition === 'shared' && guarantors.length < 2;
      return lacksGuarantors ? 'There should be at least 2 Guarantor Employee needed' : undefined;
    },
    bodies: saveBodies,
  },
};

/**
 * Made once at module level, so the screens are the same components in every render.
 */
export const { List, Details, Form } = screensOf(loan, {
  list: 'employeeData',
  details: 'loanDetails',
  form: 'loanDetails',
});
