import type { Id } from '@/network/answers';
import type { ScreenProps } from '@/patterns/screens';
import { ApproverChain } from '../common/documentApproval/ApproverChain';
import type { TransactionType } from '../common/documentApproval/operations';

type OfDocument = { transactionyId: Id };

type ApproverListParams = OfDocument & {
  fromApplication: TransactionType;
  /** Only those who have approved. */
  isApprovedBy: boolean;
  /** The document's unit, where that may be another than the working one. */
  businessUnitId?: Id;
};

/** In spite of its name: the approvers of a document of any kind. */
export const PurchaseRequestApproval = ({ route: { params } }: ScreenProps<ApproverListParams>) => (
  <ApproverChain
    documentId={params.transactionyId}
    type={params.fromApplication}
    unit={params.businessUnitId}
    approvedOnly={params.isApprovedBy}
    emptyText="No one approved yet !"
  />
);

export const PuchaseRequestApproverList = ({ route }: ScreenProps<OfDocument>) => (
  <ApproverChain documentId={route.params.transactionyId} type="Purchase Request" />
);

export const PurchaseOrderApprovalList = ({ route }: ScreenProps<OfDocument>) => (
  <ApproverChain documentId={route.params.transactionyId} type="Purchase Order" />
);

/** Opened by no screen, and always empty: a statement's chain is `PurchaseRequestApproval`. */
export const CSApproverList = () => <ApproverChain />;
