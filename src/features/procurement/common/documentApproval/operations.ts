import type { Id } from '@/network/answers';
import { operation } from '@/network/operation';

/** A comparative statement is approved under the name and id of its RFQ. */
export type TransactionType = 'Purchase Request' | 'Purchase Order' | 'Request For Quotation';

export type PendingApproval = {
  /** The document's id. */
  transectionId?: number;
  /** The step that waits. It goes back unchanged, like the quantity. */
  approvalId?: number;
  quantity?: number;
  strCode?: string;
  transectionDate?: string;
  requestBy?: string;
  plantName?: string;
  whName?: string;
  organizationName?: string;
  typeName?: string;

  // Of orders
  amount?: number;
  currencyCode?: string;
  supplyer?: string;

  // Of statements
  csType?: string;
  rfqTitle?: string;
  quotationEntryStart?: string;
  strNarration?: string;
};

export const getPendingApprovalList = operation<
  [businessUnitId: Id, plantId: Id, erpUserId: Id, type?: TransactionType],
  PendingApproval[]
>({
  get: '/Approval/GetPendingApprovalList',
  query: (businessUnitId, plantId, erpUserId, type) => ({
    businessUnitId,
    plantId,
    erpUserId,
    type: type ?? '',
  }),
});

export type ApproverListEntry = {
  imageId?: number;
  userNameDesignationName?: string;
  designation?: string;
  groupName?: string;
  sequenceId?: number;
  isApprove?: boolean;
};

export const getApproverList = operation<
  [businessUnitId: Id, documentId: Id, type?: TransactionType],
  ApproverListEntry[]
>({
  get: '/Approval/GetApproverList',
  query: (businessUnitId, transactionId, type) => ({
    businessUnitId,
    transactionId,
    transactionType: type ?? '',
  }),
});

/** Only a statement names a supplier: the chosen bidder, or 0 where it is taken item by item. */
type ApproveRow = { approvalId: Id; reffId: Id; quantity?: number; supplierId?: number };

type CommonApprovalRequest = {
  businessUnitId: Id;
  erpUserId: Id;
  transactionType: TransactionType;
  approvedList: [ApproveRow & { isApprove: true }];
};

export const CommonApproved = operation<[CommonApprovalRequest]>({
  post: '/Approval/CommonApproved',
  body: (request) => request,
});
