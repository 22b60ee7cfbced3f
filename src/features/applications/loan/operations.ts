/*
 * Reads loan applications and loan types from the server and posts loan bodies to it. The list
 * arrives for a whole business unit and is cut down here to one employee, so a caller goes through
 * `getLoans` and not the request below it.
 */
import { asList } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { Setting } from '@/patterns/applications/kind';
import type { Year } from '@/patterns/applications/rules';
import { typeList } from '../typeLists';

export type LoanApplicationRow = {
  loanApplicationId?: number;
  employeeId?: number;
  intEmployeeId?: number;
  loanTypeId?: number;
  loanType?: string;
  loanAmount?: number;
  numberOfInstallment?: number;
  numberOfInstallmentAmount?: number;
  effectiveDate?: string;
  applicationDate?: string;
  description?: string;
  applicationStatus?: string;
  installmentStatus?: string;
  /** A stored file's id, in spite of its name. */
  fileUrl?: number;
} & Partial<Record<SentBack, unknown>>;

/** Never read, but a withdrawal has to repeat them. */
type SentBack =
  | 'Description1'
  | 'intCreatedBy'
  | 'approveBy'
  | 'approveLoanAmount'
  | 'approveNumberOfInstallment'
  | 'rejectBy'
  | 'referenceNo'
  | 'insertByUserId'
  | 'insertDateTime'
  | 'updateByUserId'
  | 'remainingBalance';

/**
 * An id of 0 counts as not stored, just like a missing one.
 */
export const isStored = (row: LoanApplicationRow) => Boolean(row.loanApplicationId);

const getLoansOfUnit = operation<[Setting, Year], LoanApplicationRow[]>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: ({ who, edition }, { first, last }) => ({
    TableName: 'LoanApplicationList',
    AccountId: who.accountId,
    BusinessUnitId: who.unitId,
    FromDate: first,
    ToDate: last,
    ...(edition === 'shared' && { WorkplaceGroupId: who.groupId }),
  }),
});

/** The server cannot be asked about one employee. */
export async function getLoans(setting: Setting, year: Year) {
  // The year's first and last day bound the search on the server; the employee is picked out
  // afterwards.
  const answer = await getLoansOfUnit(setting, year);
  // Undefined, not an empty list, lets the caller tell a failed answer from an employee without
  // loans.
  if (!Array.isArray(answer)) return undefined;
  // The comparison is strict, so a row without an `employeeId` is dropped whenever the subject has
  // one.
  return asList<LoanApplicationRow>(answer).filter(
    (row) => row.employeeId === setting.who.employeeId,
  );
}

/**
 * Account and unit are the user's, while the group is the subject's: user 2/3 acting for a member
 * of group 14 sends AccountId=2, BusinessUnitId=3 and WorkplaceGroupId=14.
 */
export const getLoanTypes = typeList('LoanType', ({ who, user, edition }) => ({
  DDLType: 'LoanType',
  AccountId: user.intAccountId,
  BusinessUnitId: user.intBusinessUnitId,
  intId: 0,
  ...(edition === 'shared' && {
    intWorkplaceId: user.intWorkplaceId,
    WorkplaceGroupId: who.groupId,
  }),
}));

export const sendLoan = operation<[body: object]>({
  post: apiEndpoints.LoanCRUD,
  body: (body) => body,
});
