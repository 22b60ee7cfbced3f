/*
 * Describes IOU adjustments for approval, with nearly all data on the row itself and only id,
 * status and creation time in `application`. The details begin with the settlement block that
 * iou.ts uses too, then turn to the IOU being adjusted. Both workplace fields go out as 0, and
 * without a `shared` list that holds in either edition.
 */
import type { ApprovalKind } from '@/patterns/approvals/kind';
import { appliedOn, dateRange, file, settlement, stageOf } from '../facts';
import { status, taka, waitingStage, type Stages } from '../facts';
import { ADJUSTMENT_FIELDS, landingFilter } from '../filter';

type IOUAdjustmentApprovalRow = Stages & {
  intEmployeeId?: number;
  strEmployeeName?: string;
  employmentType?: string;
  designation?: string;
  department?: string;
  /** The day of the application, in spite of its name. */
  dteAttendanceDate?: string;
  iouAmount?: number;
  numAdjustmentAmount?: number;
  numPayableAmount?: number;
  numReceivableAmount?: number;
  dteFromDate?: string;
  dteToDate?: string;
  description?: string;
  /**
   * Shown only as "Adjustment Status"; the card, the pending check and the last status row read
   * the application's strStatus.
   */
  status?: string;
  application?: { intIouadjustmentId?: number; strStatus?: string; dteCreatedAt?: string };
};

export const iouAdjustment: ApprovalKind<IOUAdjustmentApprovalRow> = {
  noun: 'IOU Adjustment',
  paths: {
    list: '/ApprovalPipeline/IOUAdjustmentLanding',
    decision: '/ApprovalPipeline/IOUAdjustmentApproval',
  },
  filter: landingFilter({ fields: ADJUSTMENT_FIELDS, zero: ['workplaceId', 'workplaceGroupId'] }),
  idOf: (row) => row.application?.intIouadjustmentId,

  list: {
    title: 'IOU Adjustment Approval',
    // The date is the application's dteCreatedAt, while the details use dteAttendanceDate. An
    // amount of 500 reads "Adjusted ৳ 500".
    card: (row) => ({
      name: row.strEmployeeName,
      employeeId: row.intEmployeeId,
      what: [`Adjusted ${taka(row.numAdjustmentAmount)}`],
      when: appliedOn(row.application?.dteCreatedAt),
      status: row.application?.strStatus,
    }),
    choose: 'count',
    ticks: false,
    nameOf: (row) => row.strEmployeeName,
    wait: 'above',
  },

  details: {
    route: 'IOUAdjustmentApprovalDetails',
    title: 'IOU Details',
    applicant: (row) => ({
      name: row.strEmployeeName,
      lines: [row.employmentType, row.intEmployeeId, row.designation, row.department],
    }),
    profileOf: (row) => ({ EmployeeId: row.intEmployeeId }),
    saysPending: (row) => row.application?.strStatus === 'Pending',
    // The row itself is passed as the amounts, because the payable and receivable sums lie on it
    // and not in the application. Settlement leaves its amounts bare, whereas the IOU amount gets
    // the sign from taka.
    facts: (row) => [
      ...settlement(row.dteAttendanceDate, row.numAdjustmentAmount, row),
      waitingStage(stageOf(row)),
      { icon: 'pending-actions', label: 'Adjustment Status', value: row.status },
      { heading: 'IOU Details', icon: 'tour', label: 'IOU Amount', value: taka(row.iouAmount) },
      dateRange(row.dteFromDate, row.dteToDate),
      { icon: 'pending-actions', label: 'Description', value: row.description },
      status(row.application?.strStatus),
      file('---'),
    ],
  },
};
