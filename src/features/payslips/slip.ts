/*
 * Turns the pay elements and the header of one run into the texts of a pay slip. The elements are
 * split into additions and deductions; the header's overtime joins the former, its tax, loan and
 * provident fund the latter. Totals and net pay are worked out from the numbers and written out
 * only at the end, so grouping never touches the sums.
 */
import { amountOf, figure, orNA, orText, plain, sumOf, tidy } from '@/ui/format/fallbacks';

type Amount = number | null;

export type PayElement = {
  /** Any but 0 marks an addition. */
  intPayrollElementTypeId?: number | null;
  strPayrollElement?: string | null;
  numAmount?: Amount;
};

export type PayHeader = {
  numTaxAmount?: Amount;
  numPFAmount?: Amount;
  numLoanAmount?: Amount;
  numOverTimeAmount?: Amount;
  intAbsent?: Amount;
  numPerDaySalary?: Amount;
  strPaymentBankType?: string | null;
  strEmployeeCode?: string | null;
};

export type Line = readonly [label: string, value: string];

/** A pay slip as it is written. */
export type Slip = {
  head: Line[];
  additions: Line[];
  totalBenefits: string;
  deductions: Line[];
  totalDeductions: string;
  net: Line;
};

/** The whole part in groups of three. */
export const numberWithCommas = (value: unknown) =>
  plain(value).replace(/^-?\d+/, (whole) => whole.replace(/\B(?=(\d{3})+$)/g, ','));

/** There absent days are taken from the net pay, though they are not among the deductions. */
const UNIT_THAT_DOCKS_ABSENCE = 1;

/**
 * An element without a type counts as type 0 and is therefore a deduction.
 */
const isAddition = (row: PayElement) => amountOf(row.intPayrollElementTypeId) !== 0;

/**
 * A missing header is allowed: its amounts then count as 0 and the pay mode is blank.
 */
export function slipOf(
  elements: PayElement[],
  header: PayHeader | undefined,
  unitId: number | null,
): Slip {
  const {
    numOverTimeAmount,
    numTaxAmount,
    numLoanAmount,
    numPFAmount,
    intAbsent,
    numPerDaySalary,
  } = header ?? {};
  const additions = elements.filter(isAddition);
  const deductions = elements.filter((row) => !isAddition(row));

  const benefits = sumOf([numOverTimeAmount, ...additions.map((row) => row.numAmount)]);
  const deducted = sumOf([
    numTaxAmount,
    numLoanAmount,
    numPFAmount,
    ...deductions.map((row) => row.numAmount),
  ]);
  // In unit 1, 2 absent days at 500 take 1,000 off: benefits of 5,000 leave a net pay of 4,000
  // while the total of deductions still reads 0. The net pay there is not the difference of the
  // two totals shown.
  const absence =
    unitId === UNIT_THAT_DOCKS_ABSENCE ? amountOf(intAbsent) * amountOf(numPerDaySalary) : 0;
  // `Math.round` takes halves upwards, also below 0: 37,654.5 becomes 37,655 and -2.5 becomes -2.
  const netPay = Math.round(tidy(benefits - deducted - absence));
  // Without benefits the net pay is blank, even if something was deducted: 0 less 100 is not shown
  // as -100.
  const net: Line = ['Net Pay', benefits === 0 ? '' : numberWithCommas(netPay)];

  // An addition without an amount gives an empty text and so "N/A", while an amount of 0 gives "0"
  // and stays. Header amounts go through `figure` and are not grouped.
  return {
    head: [['Pay Mode', orText(header?.strPaymentBankType)], net],
    additions: [
      ...additions.map((row): Line => [
        orNA(row.strPayrollElement),
        numberWithCommas(row.numAmount) || 'N/A',
      ]),
      ['Overtime', figure(numOverTimeAmount)],
    ],
    totalBenefits: numberWithCommas(benefits),
    deductions: [
      ...deductions.map((row): Line => [
        orText(row.strPayrollElement),
        numberWithCommas(row.numAmount),
      ]),
      ['Tax', figure(numTaxAmount)],
      ['Loan', figure(numLoanAmount)],
      ['Provident Fund', figure(numPFAmount)],
    ],
    totalDeductions: numberWithCommas(deducted),
    net,
  };
}
