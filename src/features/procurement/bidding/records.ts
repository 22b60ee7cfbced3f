import { trimmed } from '@/network/answers';
import type { AskedLine } from '../common/bids/records';
import type { StoredFile } from '../common/files/storedFile';
import { sourcingByName } from '../common/sourcing';

/** An RFQ as one supplier's list has it. It is handed whole from screen to screen. */
export type BiddingItem = {
  requestForQuotationId?: number;
  requestForQuotationCode?: string;
  rfqTitle?: string;
  rfqDate?: string;
  quotationEntryStart?: string;
  validTillDate?: string;
  /** "Applied", "Win", "Lost", "Miss", or empty before the first bid. */
  status?: string;
  rank?: number;
  isRankShow?: boolean;
  purchaseOrganizationName?: string;
  businessPartnerId?: number;
  partnerRfqid?: number;
  plantName?: string;
  warehouseName?: string;
  deliveryAddress?: string;
  deliveryDate?: string;
  totalItems?: number;
  totalQuantity?: number;
  paymentTerms?: string;
  incotermsName?: string;
  rfqTermsAndConditions?: string;
  attachmentList?: StoredFile[];
};

export type BiddingItemLine = AskedLine & {
  /** What this supplier bid last, above which it may not go. */
  rate?: number;
  /** "Supplier" or "Company". */
  transportCostProvider?: string;
};

export type BiddingHistoryRow = {
  biddingSerial?: string;
  actionDateTime?: string;
  negotiationHeaderId?: number;
  /** With the VAT, before the discount. */
  totalAmount?: number | null;
  totalVatAmount?: number | null;
  grossDiscount?: number | null;
};

/** Decides between the local and the foreign screens. */
export const isLocal = (rfq: BiddingItem) =>
  sourcingByName(trimmed(rfq.purchaseOrganizationName)).isLocal;
