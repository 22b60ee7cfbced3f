/*
 * Shows pay as lists of runs, as elements with a header, as a single slip, and as a PDF. Requests
 * for pay pass through `payOf`, which checks that the reader may see the employee and fetches the
 * runs of one month; `runOf` then picks one run by its id. The helpers below them split a run into
 * additions, deductions and header amounts, which the handlers and `paperOf` arrange in their own
 * ways.
 */
import { content, failing, refused } from '../../core/answers';
import { by } from '../../core/operations';
import { writePdf, type Paragraph } from '../../world/drawing/pdf';
import { absenceOf, benefitsOf, deductionsOf, grossOf, runsOf, type Run } from '../../world/hr/pay';
import { findPerson, teamOf, type Person } from '../../world/people';
import type { Call, Subject } from '../subject';

const BANK = 'Riverbend Bank';

/** Pay is shown to the employee, to those above them, and to an office admin. */
function payOf(
  { world, me, query }: Call,
  employee = 'intEmployeeId',
  year = 'intYearId',
  month = 'intMonthId',
) {
  const one = findPerson(world, query.int(employee));
  // The comparisons go by object identity, so `findPerson` and `teamOf` have to hand out the same
  // person objects. An unknown id stops at `one` and is treated like a person the reader may not
  // see.
  const mayRead = one && (one === me || me.officeAdmin === true || teamOf(world, me).includes(one));
  // Undefined covers both "not found" and "not allowed". Each handler turns it into its own
  // answer: an empty list, a refusal or a 404.
  return mayRead ? { one, runs: runsOf(world, one, query.int(year), query.int(month)) } : undefined;
}

function runOf(call: Call) {
  const pay = payOf(call);
  // The search covers only the runs of the year and month in the query, so a run id sent with
  // another month finds nothing.
  const run = pay?.runs.find(({ id }) => id === call.query.int('intSalaryGenerateRequestId'));
  return pay && run && { one: pay.one, run };
}

/**
 * Amounts of zero are left out so that a slip lists only what applies. A negative amount stays.
 */
const nonZero = (amounts: Record<string, number>) =>
  Object.entries(amounts).filter(([, amount]) => amount !== 0);

/** Overtime, tax, fund and loan are no elements: they stand in the header. */
const additionsOf = (run: Run) => nonZero({ ...run.earned, 'Mobile Allowance': run.mobile });
const withheldOf = (run: Run) => nonZero({ Lunch: run.lunch, Absence: absenceOf(run) });

const elementRow =
  (type: number) =>
  ([name, amount]: [string, number]) => ({
    intPayrollElementTypeId: type,
    strPayrollElement: name,
    numAmount: amount,
  });

const headerOf = (run: Run) => ({
  numTaxAmount: run.tax,
  numPFAmount: run.fund,
  numLoanAmount: run.loan,
  numOverTimeAmount: run.overtime,
});

const netOf = (run: Run) => benefitsOf(run) - deductionsOf(run);

/**
 * The paper has no header amounts, so overtime, tax, loan and fund join the two lists here.
 * Leaving them out would make the printed lines disagree with the net pay.
 */
function paperOf(one: Person, run: Run): Paragraph[] {
  const lines = (amounts: [string, number][]) =>
    amounts.map(([name, amount]): Paragraph => ({ style: 'text', text: `${name}: ${amount}` }));
  // Only the net pay is rounded to a whole number, so 1234.5 prints as 1235; the lines above it
  // print their amounts unchanged.
  return [
    { style: 'title', text: `Pay slip ${run.code}` },
    { style: 'text', text: `${one.name}, ${one.code}` },
    { style: 'heading', text: 'Additions' },
    ...lines([...additionsOf(run), ...nonZero({ Overtime: run.overtime })]),
    { style: 'heading', text: 'Deductions' },
    ...lines([
      ...withheldOf(run),
      ...nonZero({ Tax: run.tax, Loan: run.loan, 'Provident Fund': run.fund }),
    ]),
    { style: 'heading', text: `Net pay: BDT ${Math.round(netOf(run))}` },
  ];
}

export const payslips: Subject = {
  'GET /QuillmoranDDL/QuillmoranAllDDL': by<Call>('DDLType', {
    // This request names its employee, year and month differently from the others, hence the three
    // names passed to `payOf`.
    PayrollPeriodByEmployeeId: (call) =>
      (payOf(call, 'intId', 'IntYear', 'IntMonth')?.runs ?? []).map(({ id, code }) => ({
        SalaryGenerateRequestId: id,
        SalaryCode: code,
      })),
  }),

  'GET /Payroll/SalarySelectQueryAll': by<Call>('partName', {
    SalaryPaySlipByEmployeeId(call) {
      const run = runOf(call)?.run;
      // Type 1 marks an addition and 0 a deduction.
      return run
        ? [...additionsOf(run).map(elementRow(1)), ...withheldOf(run).map(elementRow(0))]
        : [];
    },
    SalaryGenerateHeaderByEmployeeId(call) {
      const found = runOf(call);
      // The answer is a list of one header row, or an empty list when there is no run to show.
      if (!found) return [];
      const { one, run } = found;
      const absence = { intAbsent: run.absentDays, numPerDaySalary: run.perDay };
      return [
        { ...headerOf(run), ...absence, strPaymentBankType: 'Bank', strEmployeeCode: one.code },
      ];
    },
  }),

  // The client edition's slip knows no runs: a bonus is one of its additions.
  'GET /Payroll/EmployeePaySlipReport': (call) => {
    // The order of `runsOf` matters here: the first run is read as the salary and the second as
    // the bonus.
    const [salary, bonus] = payOf(call)?.runs ?? [];
    if (!salary) return refused('No salary was paid for this month');
    // The bonus enters as its net amount and is added to the salary's net. A salary of 30000 net
    // with a bonus of 5000 net gives 5000 as the other addition and 35000 payable.
    const extra = bonus ? netOf(bonus) : 0;
    return {
      ...headerOf(salary),
      numMonthlyGrossSalary: grossOf(salary),
      numMobileAllowance: salary.mobile,
      numOthersAddition: extra,
      numLunchDeduct: salary.lunch,
      absentPunishment: absenceOf(salary),
      financialInstitution: BANK,
      numTotalNetPayable: netOf(salary) + extra,
    };
  },

  'GET /PdfAndExcelReport/EmployeePaySlipReport': (call) => {
    const found = runOf(call);
    return found
      ? content('application/pdf', writePdf(paperOf(found.one, found.run)))
      : failing(404);
  },
};
