import { isRecord, type Id } from '@/network/answers';
import { operation } from '@/network/operation';

/** "All" is only ever asked for. */
export type BidStatus = 'All' | 'Applied' | 'NoParticipate';

/** How far one invited supplier has bid. */
export type SupplierBidSummary = {
  requestForQuotationId?: number;
  partnerRfqid?: number;
  businessPartnerName?: string;
  businessPartnerAddress?: string;
  contactNumber?: string;
  email?: string;
  status?: string;
  lastBiddingDate?: string;
  /** 0 or missing while it has none. */
  rank?: number;
  totalAmount?: number;
  currencyCode?: string;
  /** Whether a purchaser may enter rates on its behalf. */
  isAbleToManualRfqEntry?: boolean;
};

export type NegotiationLine = {
  /** All that tells the server of which RFQ and supplier this is. */
  rowId: number;
  itemId: number;
  /** `null` leaves the rate as it was. */
  supplierRate: number | null;
  negotiationRate: number | null;
  description: string;
  actionBy: Id;
  actionType: 'Supplier Rate As Admin';
};

export type Negotiation = {
  negotiationList: NegotiationLine[];
  attachmentList: { id: number; attachmentId: string }[];
};

export const getSupplierBidsLandingData = operation<
  [requestForQuotationId: Id, status: BidStatus],
  SupplierBidSummary[]
>({
  get: '/QuotationAndNegotiation/GetSupplierBids',
  query: (requestForQuotationId, status) => ({ requestForQuotationId, status }),
  take: (body) => (isRecord(body) ? (body.supplierList as SupplierBidSummary[]) : undefined),
});

export const createQuotationAndNegotiation = operation<[body: Negotiation]>({
  post: '/QuotationAndNegotiation/CreateNegotiation',
  body: (body) => body,
});
