/*
 * Turns the flat record of the client edition into the `Slip` that the cards draw. The two tables
 * decide which fields become lines, under which title and in which order. The same rows are also
 * added up, so a line and its share in the total can't drift apart.
 */
import { orText, tidy } from '@/ui/format/fallbacks';
import type { Line, Slip } from './slip';

const ADDITIONS = {
  numMonthlyGrossSalary: 'Monthly Gross Salary',
  motorCycleAllowance: 'Motorcycle Allowance',
  specialAllowance: 'Special Allowance',
  numMobileAllowance: 'Mobile Allowance',
  numDriverAllowance: 'Driver/Car Allowance',
  nonTabBenefit: 'Non Tab Benefit',
  numOverTimeAmount: 'Over Time',
  attendanceBenefit: 'Attendance Benefit',
  numOthersAddition: 'Others Addition',
};

const DEDUCTIONS = {
  numPLAmount: 'PL Amount',
  numTaxAmount: 'Tax',
  numLoanAmount: 'Loan',
  numPFAmount: 'PF',
  numLunchDeduct: 'Subsidiary Lunch',
  numFairPrice: 'Fair Price',
  numLeaveWithoutPay: 'Leave Without Pay (LWP)',
  numLatePunishment: 'Late Punishment',
  absentPunishment: 'Absent Punishment',
  numOthersDeduction: 'Others Deduction',
};

type Field = keyof typeof ADDITIONS | keyof typeof DEDUCTIONS;

/** The client edition's whole slip. An amount may come as a text. */
export type ClientSlip = Partial<Record<Field | 'numTotalNetPayable', number | string | null>> & {
  financialInstitution?: string | null;
};

/** A text counts by its leading digits. */
function leadingNumber(value: unknown) {
  // "1250.50 BDT" counts as 1250.5. A text that doesn't start with a number gives NaN and counts
  // as 0, so one such field can't spoil a whole total.
  const amount = Number.parseFloat(orText(value));
  return Number.isFinite(amount) ? amount : 0;
}

/** Nothing for a month without a gross salary. The net pay at its head is the server's own. */
export function clientSlipOf(record: ClientSlip | undefined): Slip | undefined {
  if (!record || leadingNumber(record.numMonthlyGrossSalary) === 0) return undefined;

  // A line shows the amount as it came; just the total works with the parsed number.
  function section(titles: Partial<Record<Field, string>>) {
    const rows = Object.entries(titles).map(([field, title]) => ({
      title,
      value: record?.[field as Field],
    }));
    return {
      lines: rows.map(({ title, value }): Line => [title, orText(value)]),
      total: tidy(rows.reduce((sum, { value }) => sum + leadingNumber(value), 0)),
    };
  }

  // Additions of 50000 and 1500.5 with deductions of 2000 give a net pay of "49500.50". It is
  // worked out from the lines, so it may differ from the server's figure in the head.
  const [added, deducted] = [section(ADDITIONS), section(DEDUCTIONS)];
  return {
    head: [
      ['Bank', orText(record.financialInstitution)],
      ['Net Pay', orText(record.numTotalNetPayable)],
    ],
    additions: added.lines,
    totalBenefits: orText(added.total),
    deductions: deducted.lines,
    totalDeductions: deducted.total.toFixed(2),
    net: ['Net pay', tidy(added.total - deducted.total).toFixed(2)],
  };
}
