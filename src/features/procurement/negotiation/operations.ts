import { isRecord, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { QuotationLine } from '../common/bids/records';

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

const listUnder =
  <Row>(name: string) =>
  (body: unknown) =>
    isRecord(body) ? (body[name] as Row[] | undefined) : undefined;

export const getSupplierBidsLandingData = operation<
  [requestForQuotationId: Id, status: BidStatus],
  SupplierBidSummary[]
>({
  get: '/QuotationAndNegotiation/GetSupplierBids',
  query: (requestForQuotationId, status) => ({ requestForQuotationId, status }),
  take: listUnder('supplierList'),
  failed: 'empty list',
});

/** One line for each of the RFQ's, also before the supplier's first bid. */
export const getSupplierLastBidDetails = operation<
  [requestForQuotationId: Id, partnerRFQId: Id],
  QuotationLine[]
>({
  get: apiEndpoints.GetSupplierLastBidDetails,
  query: (requestForQuotationId, partnerRFQId) => ({ requestForQuotationId, partnerRFQId }),
  take: listUnder('dataList'),
});

export const createQuotationAndNegotiation = operation<[body: Negotiation]>({
  post: '/QuotationAndNegotiation/CreateNegotiation',
  body: (body) => body,
});
