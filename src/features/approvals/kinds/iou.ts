/*
 * Describes IOU applications for approval: where they are loaded and decided, what the request
 * carries, and how a row becomes a card and a page of facts. Most of the IOU's own data lies in
 * `application`, which may be missing; the person lies on the row. Status and application date
 * exist at both levels, and card and details do not read the same one.
 */
import { apiEndpoints } from '@/network/apiEndpoints';
import type { ApprovalKind } from '@/patterns/approvals/kind';
import { dateOr } from '@/ui/format/fallbacks';
import { dateRange, file, settlement, stageOf, status } from '../facts';
import { taka, waitingStage, type Stages } from '../facts';
import { landingFilter } from '../filter';

type IOUApprovalRow = Stages & {
  employeeName?: string;
  employmentType?: string;
  designation?: string;
  department?: string;
  dteApplicationDate?: string;
  /**
   * Read by saysPending and by both status rows of the details; the card shows the application's
   * strStatus.
   */
  status?: string;
  application?: {
    intIouid?: number;
    intEmployeeId?: number;
    strIoucode?: string;
    numIouamount?: number;
    numAdjustedAmount?: number;
    numPayableAmount?: number;
    numReceivableAmount?: number;
    dteApplicationDate?: string;
    dteFromDate?: string;
    dteToDate?: string;
    strDiscription?: string;
    strStatus?: string;
  };
};

/**
 * The filter names the same fields as ADJUSTMENT_FIELDS in another order. It zeroes none, so the
 * user's own workplace and group are sent in both editions.
 */
export const iou: ApprovalKind<IOUApprovalRow> = {
  noun: 'IOU',
  paths: {
    list: apiEndpoints.IOUApplicationLanding,
    decision: '/ApprovalPipeline/IOUApplicationApproval',
  },
  filter: landingFilter({
    // oxfmt-ignore
    fields: [
      'applicationStatus', 'isAdmin', 'isSupOrLineManager', 'approverId', 'departmentId', 'designationId',
      'applicantId', 'accountId', 'intId', 'workplaceGroupId', 'workplaceId', 'businessUnitId',
    ],
  }),
  idOf: (row) => row.application?.intIouid,

  list: {
    title: 'IOU Approval',
    // The sign is given without its usual space: 500 becomes "৳500", and a missing amount an empty
    // text.
    card: ({ application, employeeName }) => ({
      name: employeeName,
      employeeId: application?.intEmployeeId,
      what: [application?.strIoucode, taka(application?.numIouamount, '৳')],
      joint: 'divider',
      when: `Application Date:${dateOr(application?.dteApplicationDate)}`,
      status: application?.strStatus,
    }),
    choose: 'all box',
    nameOf: (row) => row.employeeName,
    wait: 'above',
  },

  details: {
    route: 'IOUApprovalDetails',
    title: 'IOU Details',
    applicant: (row) => ({
      name: row.employeeName,
      lines: [row.employmentType, row.application?.intEmployeeId, row.designation, row.department],
    }),
    profileOf: (row) => ({ EmployeeId: row.application?.intEmployeeId }),
    saysPending: (row) => row.status === 'Pending',
    // The application also serves as the amounts for settlement, since it holds the payable and
    // receivable sums. The amounts appear as bare numbers here, 500 and not "৳500". Settlement
    // opens the first heading, and the IOU amount opens the second.
    facts: ({ application, ...row }) => [
      ...settlement(row.dteApplicationDate, application?.numAdjustedAmount, application),
      { icon: 'pending-actions', label: 'Adjustment Status', value: row.status },
      {
        heading: 'IOU Details',
        icon: 'tour',
        label: 'IOU Amount',
        value: application?.numIouamount,
      },
      dateRange(application?.dteFromDate, application?.dteToDate),
      { icon: 'pending-actions', label: 'Description', value: application?.strDiscription },
      waitingStage(stageOf(row)),
      status(row.status),
      file('---'),
    ],
  },
};
