/*
 * Describes the requests behind a supplier's bidding, each as an endpoint and a function that
 * makes the query from typed arguments. Callers hand over the whole RFQ, and each query picks the
 * ids it needs and gives them the names that the request uses. getStandingBid alone goes further
 * and checks the shape of the answer.
 */
import { asRecord, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';
import type { QuotationEntry } from '../common/bids/records';
import type { BiddingHistoryRow, BiddingItem, BiddingItemLine } from './records';

export const getBiddingLanding = operation<[user: UserInfo, statusTypeId: number], BiddingItem[]>({
  get: apiEndpoints.GetRFQBiddingLanding,
  query: (user, statusTypeId) => ({
    partnerId: user.intRefferenceId,
    userId: user.intErpUserId,
    statusTypeId,
  }),
});

export const getBiddingItemLines = operation<[rfq: BiddingItem, erpUserId: Id], BiddingItemLine[]>({
  get: apiEndpoints.GetRequestForQuotationDetailsForQAN,
  query: ({ requestForQuotationId }, userId) => ({ requestForQuotationId, userId }),
});

/** In place of a bid's id: the last one. */
export const CURRENT_BID = 0;

export const getBid = operation<[rfq: BiddingItem, bidId: Id], QuotationEntry>({
  get: apiEndpoints.GetBiddingDetailsById,
  query: ({ requestForQuotationId, businessPartnerId }, negotiationHeaderId) => ({
    negotiationHeaderId,
    requestForQuotationId,
    partnerId: businessPartnerId,
  }),
});

/** The bid that a new one replaces. */
export async function getStandingBid(rfq: BiddingItem) {
  const bid = asRecord<QuotationEntry>(await getBid(rfq, CURRENT_BID));
  // An answer without an array of lines counts as no bid. An empty array still counts as one.
  return Array.isArray(bid?.quotationList) ? bid : undefined;
}

export const getBiddingHistory = operation<[rfq: BiddingItem], BiddingHistoryRow[]>({
  get: apiEndpoints.GetBiddingHistory,
  // The two spellings differ in their last capital: the record has partnerRfqid, the query
  // partnerRfqId.
  query: ({ requestForQuotationId, partnerRfqid }) => ({
    requestForQuotationId,
    partnerRfqId: partnerRfqid,
  }),
});
