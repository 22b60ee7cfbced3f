/*
 * Holds the requests behind expense approval and the reading of their answers. The engine's list
 * is translated into the ERP's field names, so the screens handle one row type. Approving in the
 * engine sends just a decision, whereas the ERP is sent the loaded register under the names it
 * takes for writing. Both answers can go through `judgeApproval`, which accepts a plain text as
 * well as a structured answer.
 */
import { erpQuillmoranURL } from '@/config';
import { asList, asRecord, asText, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { judge, type Outcome } from '@/network/judge';
import { operation } from '@/network/operation';
import type { ApprovalDecision } from '@/patterns/approvals/decisions';
import type { UserInfo } from '@/store/models/user';
import { _todayDateTime } from '@/ui/format/dates';
import { costObjectsOf, type ExpenseLandingRow, type ExpenseRegister } from '../claim';

// The shared root has an approval engine of its own. Every other approves in the ERP.

/** A waiting claim, in the ERP's words. Only the engine tells the last two fields. */
export type ExpenseApprovalRow = ExpenseLandingRow & {
  expenseForImageId?: Id;
  expenseGroup?: string | null;
  expenseBy?: string | null;
  employeeDesignation?: string | null;
  comments?: string | null;
};

type EngineRow = {
  intExpenseId?: number;
  expenseApplication?: { dteCreatedAt?: string } | null;
  numExpenseAmount?: number;
  dteExpenseFromDate?: string;
  dteExpenseToDate?: string;
  profileUrlId?: number;
  strExpenseType?: string;
  employeeName?: string;
  designation?: string;
  strDiscription?: string;
};

/**
 * Only names change here, no values: a `numExpenseAmount` of 500 becomes a `totalAmount` of 500.
 * The engine's row brings no `expenseForId`, so `isClaimOf` would be false for every row made here
 * and cannot sort out own claims.
 */
const rowOf = (row: EngineRow): ExpenseApprovalRow => ({
  expenseId: row.intExpenseId,
  lastActionDateTime: row.expenseApplication?.dteCreatedAt,
  totalAmount: row.numExpenseAmount,
  fromDate: row.dteExpenseFromDate,
  toDate: row.dteExpenseToDate,
  expenseForImageId: row.profileUrlId,
  expenseGroup: row.strExpenseType,
  expenseBy: row.employeeName,
  employeeDesignation: row.designation,
  comments: row.strDiscription,
});

/** The claims for one business unit. */
export const getEngineLanding = operation<[user: UserInfo, unitId: Id], ExpenseApprovalRow[]>({
  post: apiEndpoints.ExpenseLandingEngine,
  // The approver is the signed-in user, but the unit is a separate argument, since the list may be
  // asked for another unit than the user's own. The date is taken when the body is built, not when
  // the module loads.
  body: (user, unitId) => ({
    applicationStatus: 'Pending',
    isAdmin: user.isOfficeAdmin,
    isSupOrLineManager: 0,
    approverId: user.intEmployeeId,
    departmentId: 0,
    designationId: 0,
    applicantId: 0,
    expenseTypeId: 0,
    intId: 0,
    expenseDate: _todayDateTime(),
    accountId: user.intAccountId,
    workplaceGroupId: user.intWorkplaceGroupId,
    workplaceId: user.intWorkplaceId,
    businessUnitId: unitId,
  }),
  take(body) {
    // An empty `listData` gives an empty list, while a missing one, or one that is no array, gives
    // undefined. The two must stay apart, or a malformed answer would pass for having nothing to
    // approve.
    const rows = asRecord(body)?.listData;
    return Array.isArray(rows) ? asList<EngineRow>(rows).map(rowOf) : undefined;
  },
});

export const approveInEngine = operation<[expenseId: Id, user: UserInfo]>({
  post: apiEndpoints.ExpenseApprovalEngine,
  // The engine takes a list of decisions, here always of one. `Number` would turn an unusable id
  // into NaN, so the caller checks that the id is above 0 first.
  body: (expenseId, user): ApprovalDecision[] => [
    {
      applicationId: Number(expenseId),
      approverEmployeeId: user.intEmployeeId,
      isReject: false,
      accountId: 1, // whatever the user's, unlike in the list's question
      isAdmin: user.isOfficeAdmin,
    },
  ],
});

/** The ERP approves a claim by having all of it written back. */
export const approveInErp = operation<[register: ExpenseRegister, user: UserInfo]>({
  put: apiEndpoints.EditExpenseRegisterForApps,
  at: erpQuillmoranURL,
  // The names for reading and writing differ: `fromDate` goes back as `dteFromDate`, `totalAmount`
  // as `numTotalAmount`, and a row's `expenseRowId` and `amount` as `rowId` and `numAmount`. As
  // the claim is written back and not patched, a field dropped from this map would no longer be
  // sent. `willApproved` is what makes the write an approval, and `actionBy` takes the user's ERP
  // id, not the employee id.
  body: ({ objHeader: header, objRow }, user) => ({
    objHeader: {
      expenseId: header.expenseId,
      expenseCode: header.expenseCode,
      accountId: header.accountId,
      businessUnitId: header.businessUnitId,
      businessUnitName: header.businessUnitName,
      sbuid: header.sbuid,
      sbuname: header.sbuname,
      countryId: header.countryId,
      countryName: header.countryName,
      currencyId: header.currencyId,
      currencyName: header.currencyName,
      dteFromDate: header.fromDate,
      dteToDate: header.toDate,
      projectId: header.projectId,
      projectName: header.projectName,
      costCenterId: header.costCenterId,
      costCenterName: header.costCenterName,
      instrumentId: header.instrumentId,
      instrumentName: header.instrumentName,
      disbursementCenterId: header.disbursementCenterId,
      disbursementCenterName: header.disbursementCenterName,
      vehicleId: header.vehicleId,
      numTotalAmount: header.totalAmount,
      comments: header.comments,
      numTotalApprovedAmount: header.totalApprovedAmount,
      actionBy: user.intErpUserId,
      willApproved: true,
      plantId: header.plantId,
      expenseGroup: header.expenseGroup,
      expenseForId: header.expenseForId,
      internalAccountId: header.internalAccountId,
    },
    objRow: objRow.map((row) => ({
      rowId: row.expenseRowId,
      ...costObjectsOf(row),
      dteExpenseDate: row.expenseDate,
      businessTransactionId: row.businessTransactionId,
      businessTransactionName: row.businessTransactionName,
      numQuantity: row.quantity,
      numRate: row.rate,
      numAmount: row.amount,
      expenseLocation: row.expenseLocation,
      comments: row.comments,
      attachmentLink: row.attachmentLink,
      driverName: row.driverName,
      driverId: row.driverId,
    })),
  }),
});

/** A status of 200, or a text with the engine's two words that does not take them back. */
export function judgeApproval(answer: unknown): Outcome {
  const text = asText(answer);
  // An answer that is no text is left to the general `judge`.
  if (text === undefined) return judge(answer);
  // "Approved Successfully" is done, and "Not Approved Successfully" is refused. The word
  // boundaries let "Notified" pass, whereas "fail" counts inside longer words such as "failed".
  // The first test minds upper and lower case, so "approved successfully" is refused.
  const isApproved = text.includes('Approved Successfully') && !/fail|\bnot\b/i.test(text);
  return { is: isApproved ? 'done' : 'refused', text };
}
