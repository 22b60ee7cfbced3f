import type { Id } from '@/network/answers';
import type { PortRate } from '../../common/bids/records';
import type { ItemBid, SavedPort, SplitItem, SupplierStatement } from '../records';

/** A supplier that has bid on the RFQ, whether or not it holds a place. */
export type CSApprovalBidder = Omit<SupplierStatement, 'partnerRfqId' | 'totalAmount'> & {
  /** What is approved as `supplierId`. */
  partnerRfqid?: number;
  /** In the bid's currency. */
  totalValue?: number;
  /** In taka. */
  convertedGrandTotalValue?: number;
  /** 1 or 2; 0 without a place. */
  placeNoForCs?: number;
};

export type CSApprovalItemRow = SplitItem & {
  /** The item's purpose. */
  description?: string;
};

/** A statement as its approver reads it. */
export type CSApprovalLanding = {
  requestForQuotationId?: number;
  requestForQuotationCode?: string;
  rfqTitle?: string;
  rfqDate?: string;
  status?: string;
  purchaseOrganizationName?: string;
  approvalNotes?: string;
  createdByName?: string;
  /** Read of a supplier-wise statement. */
  partnerList?: CSApprovalBidder[];
  /** Read of an item-wise one. */
  rowList?: CSApprovalItemRow[];
};

/** One supplier's bid for one item. `quantity` and `supplierRate` bound what can be approved. */
export type ItemWiseCSApprovalSupplier = ItemBid & {
  takenQuantity?: number | null;
  /** These two are null until they are first set. */
  approvedQuantity?: number | null;
  approvedRate?: number | null;
};

export type ItemWiseCSApprovalDetails = {
  selectedSupplierList?: ItemWiseCSApprovalSupplier[];
  notSelectedSupplierList?: ItemWiseCSApprovalSupplier[];
};

export type EditComparativeStatementItem = {
  requestForQuotationId?: number;
  partnerRfqId?: number;
  rowId?: number;
  /** The item is known by `rowId`. */
  itemId: 0;
  takenQuantity: number;
  approvedQuantity: number;
  approvedRate: number;
  approvalNotes: '';
  vatPercentage: number;
  portList: (SavedPort & Pick<PortRate, 'portRemarks'> & { isPortSelected: true })[];
};

export type EditComparativeStatementRequest = {
  /** With a small q, unlike its items'. */
  requestForquotationId?: number;
  erpUserId: Id;
  itemList: EditComparativeStatementItem[];
};
