/*
 * Describes loan applications to the shared approval screens as one object of settings and small
 * functions that read a row. The type, amount, instalment count and personal details come from the
 * row itself, while the employee id, dates, status and instalment amount come from the nested
 * `application`, which may be missing. The list request sends `workplaceGroupId` as 0 outside the
 * shared root. On that root it sends the user's own group and adds `workplaceId`.
 */
import { apiEndpoints } from '@/network/apiEndpoints';
import type { ApprovalKind } from '@/patterns/approvals/kind';
import { dateOr } from '@/ui/format/fallbacks';
import { applicationDate, appliedOn, money, stageOf, status } from '../facts';
import { taka, waitingStage, type Stages } from '../facts';
import { landingFilter } from '../filter';

/**
 * The whole row can go to `stageOf` because it includes `Stages`. All fields declared here are
 * optional, so a new reader has to cope with undefined.
 */
type LoanApprovalRow = Stages & {
  intLoanApplicationId?: number;
  strEmployeeName?: string;
  strDesignation?: string;
  strDepartment?: string;
  strLoanType?: string;
  intLoanAmount?: number;
  intNumberOfInstallment?: number;
  application?: {
    intEmployeeId?: number;
    dteApplicationDate?: string;
    dteEffectiveDate?: string;
    /** The amount of one instalment. */
    intNumberOfInstallmentAmount?: number;
    strStatus?: string;
    strDescription?: string;
  };
};

export const loan: ApprovalKind<LoanApprovalRow> = {
  noun: 'Loan',
  paths: {
    list: apiEndpoints.LoanApplicationLanding,
    decision: apiEndpoints.LoanApplicationApproval,
  },
  filter: landingFilter({
    // oxfmt-ignore
    fields: [
      'approverId', 'workplaceGroupId', 'departmentId', 'designationId', 'applicantId', 'leaveTypeId',
      'fromDate', 'toDate', 'applicationStatus', 'isAdmin', 'isSupOrLineManager', 'accountId',
      'businessUnitId',
    ],
    zero: ['workplaceGroupId'],
    shared: ['workplaceGroupId', 'workplaceId'],
  }),
  // The id sits on the row, not in `application`, so a row without that part can still be told
  // apart and decided.
  idOf: (row) => row.intLoanApplicationId,

  list: {
    title: 'Loan Approval',
    card: (row) => ({
      name: row.strEmployeeName,
      employeeId: row.application?.intEmployeeId,
      what: [row.strLoanType, taka(row.intLoanAmount)],
      when: appliedOn(row.application?.dteApplicationDate),
      status: row.application?.strStatus,
    }),
    choose: 'count',
    nameOf: (row) => row.strEmployeeName,
    wait: 'above',
  },

  details: {
    route: 'LoanApprovalDetails',
    title: 'Loan Details',
    applicant: (row) => ({
      name: row.strEmployeeName,
      lines: [row.application?.intEmployeeId, row.strDesignation, row.strDepartment],
    }),
    profileOf: (row) => ({ EmployeeId: row.application?.intEmployeeId }),
    // Matches the exact word: "pending", or a status with spaces around it, gives false, and so
    // does a missing `application`.
    saysPending: (row) => row.application?.strStatus === 'Pending',
    // `application` is split off first, and what is left of the row still holds the stage fields
    // that `stageOf` needs further down.
    facts: ({ application, ...row }) => [
      applicationDate(application?.dteApplicationDate),
      { icon: 'tour', label: 'Loan Type', value: row.strLoanType },
      { icon: 'today', label: 'Effective Date', value: dateOr(application?.dteEffectiveDate) },
      money('Loan Amount', taka(row.intLoanAmount)),
      { icon: 'assignment', label: 'Installment Number', value: row.intNumberOfInstallment },
      money('Amount Per Installment', taka(application?.intNumberOfInstallmentAmount)),
      waitingStage(stageOf(row)),
      status(application?.strStatus),
      { icon: 'subject', label: 'Description', value: application?.strDescription },
    ],
  },
};
