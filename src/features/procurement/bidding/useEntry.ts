import { useList } from '@/patterns/loading/useLoad';
import type { To } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import type { QuotationEntry } from '../common/bids/records';
import { getBiddingItemLines } from './operations';
import { isLocal, type BiddingItem } from './records';

/** The RFQ's lines, and the way to the form for a bid on them, which replaces the `standing` one. */
export function useEntry(rfq: BiddingItem, standing?: QuotationEntry) {
  const { intErpUserId } = useUser();
  const lines = useList(() => getBiddingItemLines(rfq, intErpUserId));
  // The foreign form asks for the lines itself.
  const form: To = isLocal(rfq)
    ? ['CreateBidding', { rFQDetailsData: lines.rows, itemDetailsData: rfq, standing }]
    : ['CreateForeignBidding', { itemDetailsData: rfq, standing }];
  return { lines, form };
}
