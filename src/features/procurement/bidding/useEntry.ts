import { useList } from '@/patterns/loading/useLoad';
import type { To } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { getBiddingItemLines } from './operations';
import { isLocal, type BiddingItem } from './records';

/** The RFQ's lines, and the way to the form in which a bid on them is typed. */
export function useEntry(rfq: BiddingItem) {
  const { intErpUserId } = useUser();
  const { rows } = useList(() => getBiddingItemLines(rfq, intErpUserId));
  // The foreign form asks for the lines itself.
  const form: To = isLocal(rfq)
    ? ['CreateBidding', { rFQDetailsData: rows, itemDetailsData: rfq }]
    : ['CreateForeignBidding', { itemDetailsData: rfq }];
  return { lines: rows, form };
}
