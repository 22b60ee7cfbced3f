/*
 * Checks that figures reached by different routes agree: the dashboards on leave, the two pay
 * slips and the PDF on net pay. The sandbox is reset before each test with its clock at 13:00 on
 * 10 June 2026, which is why exact counts and dates can be expected. Applications and approvals
 * are played straight into the sandbox, and the results are then read through signed-in clients as
 * the app would read them.
 */
import { sandbox } from '@testing/sandbox';
import { raw, signedIn } from '../../testing/client';

type Figures = Record<string, number>;
type Element = { intPayrollElementTypeId: number; strPayrollElement: string; numAmount: number };

/**
 * The query names employee 1101 whoever is signed in, so the `login` given to clientSlip changes
 * who asks and not whose slip is asked for.
 */
const MAY = { intEmployeeId: 1101, intYearId: 2026, intMonthId: 5 };
const RUN = { ...MAY, intSalaryGenerateRequestId: 2026051 };

beforeEach(() => sandbox.reset('nothing yet', { at: '2026-06-10T13:00:00' }));

const clientSlip = (login = 'rahim') =>
  signedIn(login).get<Figures>('/Payroll/EmployeePaySlipReport', MAY);

test("an approved leave shows in the supervisor's counts and in the manager's figures alike", async () => {
  const nadia = signedIn('nadia');
  const figures = async () => {
    const team = await nadia.get<Record<string, Figures>>('/Dashboard/MidLevelDashboard', {
      EmployeeId: nadia.id,
    });
    const top = await nadia.get<Record<string, Record<string, Figures>>>(
      '/Dashboard/TopLevelDashboard',
    );
    const donut = await nadia.get<{ attendanceDonutChartData: Figures[] }>(
      '/Dashboard/AttendanceGraphData',
      { intDay: 1 },
    );
    const months = await nadia.get<Figures[]>('/Dashboard/MonthWiseLeaveTakenGraph', {
      IntYear: 2026,
    });
    return [
      team.midLevelDashboardViewModel?.todayLeave,
      top.topLevelDashboardViewModel?.leaveStatusViewModel?.tommorrowLeave,
      months[5]?.leaveCount,
      donut.attendanceDonutChartData.reduce((all, { value = 0 }) => all + value, 0),
    ];
  };
  // Two days from today cover 10 and 11 June. Approval therefore adds one to today's leave, one to
  // tomorrow's and two to June (`months[5]`, counted from 0), and takes one person out of the
  // donut: 82 becomes 81.
  sandbox.play('apply', 'rahim', { kind: 'leave', from: '2026-06-10', days: 2 });
  expect(await figures()).toEqual([0, 0, 0, 82]);
  sandbox.play('approve', 'nadia');
  expect(await figures()).toEqual([1, 1, 2, 81]);
});

test('an intern is one in the contact book too, and has no days before joining', async () => {
  // Replaces the state set by beforeEach, since this test needs past attendance to count.
  sandbox.reset(undefined, { at: '2026-06-10T13:00:00' });
  const intern = signedIn('staff61'); // since 1 May
  const found = await intern.get<Figures[]>('/Employee/SearchEmployeeDirectory', {
    EmploymentTypeId: 283,
  });
  expect(found).toHaveLength(4);

  const daysIn = async (Month: number) =>
    (
      await intern.get<Figures>('/Dashboard/GetAttendanceSummaryCalenderViewReport', {
        EmployeeId: intern.id,
        Year: 2026,
        Month,
      })
    ).presentDays;
  expect(await daysIn(4)).toBe(0);
  expect(await daysIn(5)).toBeGreaterThan(0);
});

test('both pay slips and the PDF come to one net pay, with approved overtime in it', async () => {
  const rahim = signedIn('rahim');
  const before = await clientSlip();
  sandbox.play('apply', 'rahim', { kind: 'overtime', from: '2026-05-20' });
  sandbox.play('approve', 'nadia');
  const { numTotalNetPayable: net, numOverTimeAmount: overtime = 0 } = await clientSlip();
  expect(overtime).toBeGreaterThan(0);
  expect(net).toBe(before.numTotalNetPayable! + overtime);

  const part = <Row>(partName: string) =>
    rahim.get<Row[]>('/Payroll/SalarySelectQueryAll', { partName, ...RUN });
  const elements = await part<Element>('SalaryPaySlipByEmployeeId');
  const [header = {}] = await part<Figures>('SalaryGenerateHeaderByEmployeeId');
  // Rows of element type 0 are deductions and the others are earnings: 500 of type 3 and 200 of
  // type 0 give 300. Overtime, tax, PF and loan are not among these rows, so they are settled
  // below.
  const balance = elements.reduce(
    (all, row) => all + (row.intPayrollElementTypeId === 0 ? -1 : 1) * row.numAmount,
    0,
  );
  expect(
    balance + overtime - header.numTaxAmount! - header.numPFAmount! - header.numLoanAmount!,
  ).toBe(net);

  const address = `/client/api/PdfAndExcelReport/EmployeePaySlipReport?${Object.entries(RUN)
    .map((pair) => pair.join('='))
    .join('&')}`;
  expect((await raw(address)).status).toBe(401);
  expect((await raw(address, { headers: rahim.headers })).text).toContain(`Net pay: BDT ${net}`);
});

test("pay is shown to the employee's managers, and to no colleague", async () => {
  expect(await clientSlip('nadia')).toHaveProperty('numMonthlyGrossSalary');
  expect(await clientSlip('imran')).toMatchObject({ statusCode: 500 });
});
