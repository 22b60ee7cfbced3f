/*
 * Describes the requests behind the pay slips. For the user's own slip, `getSalaryCode` has to
 * come first: it lists the month's runs, and the id of one of them goes into the requests for its
 * elements and its header, and into the PDF. The client edition gets its slip in a single request.
 */
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { FileToSave } from '@/patterns/files/saveFile';
import { ownGroupOf } from '@/session/edition';
import type { UserInfo } from '@/store/models/user';
import { orText } from '@/ui/format/fallbacks';
import type { ClientSlip } from './clientSlip';
import { nameOf, type SalaryMonth } from './month';
import type { PayElement, PayHeader } from './slip';

/** One payment of a month: the salary, a bonus. */
export type SalaryRun = { SalaryGenerateRequestId?: Id; SalaryCode?: string | null };

export const getSalaryCode = operation<[user: UserInfo, shown: SalaryMonth], SalaryRun[]>({
  get: apiEndpoints.QuillmoranAllDDL,
  query: (user, { month, year }) => ({
    DDLType: 'PayrollPeriodByEmployeeId',
    AccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
    WorkplaceGroupId: ownGroupOf(user),
    intId: user.intEmployeeId,
    IntMonth: month,
    IntYear: year,
  }),
});

/**
 * Makes an operation for one named part of a run. The parts share address and query; `Row` merely
 * tells the compiler what the rows look like and checks nothing at run time.
 */
const partOfRun = <Row>(partName: string) =>
  operation<[user: UserInfo, shown: SalaryMonth, runId: Id], Row[]>({
    get: '/Payroll/SalarySelectQueryAll',
    query: (user, { month, year }, runId) => ({
      partName,
      intMonthId: month,
      intYearId: year,
      IntEmployeeId: user.intEmployeeId,
      intSalaryGenerateRequestId: runId,
      intBusinessUnitId: user.intBusinessUnitId,
      intWorkplaceGroupId: ownGroupOf(user),
    }),
  });

export const getSalaryPaySlip = partOfRun<PayElement>('SalaryPaySlipByEmployeeId');

/** The run's header figures, in spite of its name. */
export const getSalaryPaySlipBonux = partOfRun<PayHeader>('SalaryGenerateHeaderByEmployeeId');

/**
 * Shared by the PDF and the client edition's slip, so a change here reaches both.
 */
const WHOLE_SLIP = 'SalaryGenerateHeaderByPayrollMonthNEmployeeId';

/**
 * Sends nothing itself but describes the file for whoever saves it. With the code E12 and February
 * 2025 the name is "E12_February_2025_payslip.pdf".
 */
export const slipAsPdf = (
  user: UserInfo,
  shown: SalaryMonth,
  run: SalaryRun,
  header?: PayHeader,
): FileToSave => ({
  report: '/PdfAndExcelReport/EmployeePaySlipReport',
  query: {
    partName: WHOLE_SLIP,
    intEmployeeId: user.intEmployeeId,
    intMonthId: shown.month,
    intSalaryGenerateRequestId: run.SalaryGenerateRequestId,
    intYearId: shown.year,
    isDownload: true,
  },
  folder: 'Downloads',
  name: `${orText(header?.strEmployeeCode)}_${nameOf(shown)}_${shown.year}_payslip.pdf`,
  description: 'document',
});

/**
 * Takes an employee's id instead of the user, since the page may show somebody else's slip.
 */
export const getClientSlip = operation<[employeeId: Id, shown: SalaryMonth], ClientSlip>({
  get: apiEndpoints.EmployeePaySlipReport,
  query: (intEmployeeId, { month, year }) => ({
    partName: WHOLE_SLIP,
    intEmployeeId,
    intMonthId: month,
    intYearId: year,
    intSalaryGenerateRequestId: 0,
  }),
});
