/*
 * Checks the arithmetic and the wording of both kinds of slip, without a screen or a server. Most
 * cases are tables of input and expected text. The two tables of totals compare the same three
 * values in the same order: total benefits, total deductions and net pay.
 */
import { clock } from '@/platform/clock';
import { clientSlipOf, type ClientSlip } from './clientSlip';
import { lastMonth } from './month';
import { numberWithCommas, slipOf, type PayElement, type PayHeader } from './slip';

/**
 * Called without an amount, `adds` and `takes` make elements whose amount is missing. `takes` also
 * leaves out the type, which makes it a deduction.
 */
const adds = (numAmount?: number): PayElement => ({ intPayrollElementTypeId: 1, numAmount });
const takes = (numAmount?: number): PayElement => ({ numAmount });
const absent = { intAbsent: 2, numPerDaySalary: 500 };

// In "the header deducts", 1 + 20 + 300 + 4,000 make 4,321, and 9,000 less that is 4,679. In the
// last row the benefits are 0.3, so the net pay is a written "0" and not the blank of a run
// without benefits.
test.each<[string, PayElement[], PayHeader | undefined, number, string[]]>([
  ['nothing at all', [], undefined, 4, ['0', '0', '']],
  ['no benefits: no net pay', [takes(100)], {}, 4, ['0', '100', '']],
  ['overtime alone', [], { numOverTimeAmount: 1234.5 }, 4, ['1,234.5', '0', '1,235']],
  ['a half goes up', [adds(50_000), takes(12_345.5)], {}, 4, ['50,000', '12,345.5', '37,655']],
  ['also below 0', [adds(1), takes(3.5)], {}, 4, ['1', '3.5', '-2']],
  [
    'the header deducts',
    [adds(9000), { intPayrollElementTypeId: 0, numAmount: 1 }],
    { numTaxAmount: 20, numLoanAmount: 300, numPFAmount: 4000 },
    4,
    ['9,000', '4,321', '4,679'],
  ],
  ['absence costs nothing here', [adds(5000)], absent, 4, ['5,000', '0', '5,000']],
  ['but in unit 1, off the net only', [adds(5000)], absent, 1, ['5,000', '0', '4,000']],
  ['a missing amount is 0', [adds(), adds(7), takes()], {}, 4, ['7', '0', '7']],
  ['paisa add up exactly', [adds(0.1), adds(0.2)], {}, 4, ['0.3', '0', '0']],
])('the slip of a run: %s', (_, elements, header, unit, totals) => {
  const slip = slipOf(elements, header, unit);
  expect([slip.totalBenefits, slip.totalDeductions, slip.net[1]]).toEqual(totals);
});

// The same 1234.5 is grouped as an element and left plain as overtime, because the header's
// amounts take another path.
test('only elements are grouped, and only additions say N/A', () => {
  const slip = slipOf(
    [adds(1234.5), adds(), takes()],
    { numOverTimeAmount: 1234.5, numLoanAmount: 5000 },
    4,
  );
  expect(slip.additions).toEqual([
    ['N/A', '1,234.5'],
    ['N/A', 'N/A'],
    ['Overtime', '1234.5'],
  ]);
  expect(slip.deductions).toEqual([
    ['', ''],
    ['Tax', '0'],
    ['Loan', '5000'],
    ['Provident Fund', '0'],
  ]);
});

// Only digits before the point are grouped, so 33,333.3333 keeps its fraction whole. -123 guards
// against a comma straight after the sign.
test.each([
  [999, '999'],
  [1_000_000, '1,000,000'],
  [-1234, '-1,234'],
  [-123, '-123'],
  [33_333.3333, '33,333.3333'],
  [0.125, '0.125'],
  [undefined, ''],
])('%p is written %p', (value, written) => expect(numberWithCommas(value)).toBe(written));

// Without a gross salary, or with one of 0, there is no slip at all. "100 BDT" is read as 100 and
// "none" adds nothing. Amounts are not grouped here, and halves go away from 0: 1 less 1.125 is
// -0.125, written -0.13, where `slipOf` would round upwards. In the last row 5 and -5 cancel out,
// which leaves the benefits blank.
test.each<[ClientSlip, string[] | undefined]>([
  [{ numTaxAmount: 5, numTotalNetPayable: 9 }, undefined],
  [{ numMonthlyGrossSalary: 0, numMobileAllowance: 5 }, undefined],
  [{ numMonthlyGrossSalary: 1500 }, ['1500', '0.00', '1500.00']],
  [
    { numMonthlyGrossSalary: 1000, numMobileAllowance: 500.5, numTaxAmount: 250.25 },
    ['1500.5', '250.25', '1250.25'],
  ],
  [
    { numMonthlyGrossSalary: '100 BDT', specialAllowance: 'none', numFairPrice: 0.125 },
    ['100', '0.13', '99.88'],
  ],
  [{ numMonthlyGrossSalary: 1, numOthersDeduction: 1.125 }, ['1', '1.13', '-0.13']],
  [{ numMonthlyGrossSalary: 5, numOthersAddition: -5 }, ['', '0.00', '0.00']],
])("the client edition's slip %j", (record, totals) => {
  const slip = clientSlipOf(record);
  expect(slip && [slip.totalBenefits, slip.totalDeductions, slip.net[1]]).toEqual(totals);
});

// 100 less 0 would be 100, so the 7 can only have come from the record itself.
test("the net pay at the client slip's head is the server's, and a 0 stays blank", () => {
  const slip = clientSlipOf({ numMonthlyGrossSalary: 100, numTaxAmount: 0, numTotalNetPayable: 7 });
  expect(slip?.head).toContainEqual(['Net Pay', '7']);
  expect(slip?.deductions).toContainEqual(['Tax', '']);
});

// January must go back into the year before. 31 March guards against stepping back by date: 31
// February would roll over into March again.
test.each([
  [new Date(2026, 0, 15), { year: 2025, month: 12 }],
  [new Date(2026, 2, 31), { year: 2026, month: 2 }],
])('on %p a slip opens on %j', (now, month) => {
  // The set time serves one reading of the clock only, so `lastMonth` must take year and month
  // from the same reading.
  jest.spyOn(clock, 'now').mockReturnValueOnce(now);
  expect(lastMonth()).toEqual(month);
});
