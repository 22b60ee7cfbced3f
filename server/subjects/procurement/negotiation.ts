/*
 * Lets purchasers compare the bids on an RFQ and enter rates for a supplier. The summary lists the
 * bidders by rank, the details give the lines of one invitation, and those lines come back with
 * new rates to be placed as a bid. The row ids sent out with the lines are what leads the post
 * back to its invitation.
 */
import { refused } from '../../core/answers';
import { mayEnterFor, placeBid } from '../../world/procurement/bidding';
import {
  biddersOf,
  findBidders,
  lastBid,
  participationOf,
  rankOf,
  totalsOf,
  type Bidder,
} from '../../world/procurement/bids';
import { Refusal, type World } from '../../world/world';
import { acting, type Subject } from '../subject';
import { bidHead, currencyOf, forStaff, lastBidLines } from './bids';
import { ofRfq } from './comparing';
import { partnerRow } from './quotations';
import { filesIn } from './wire';

/**
 * A bidder without a bid still gets a row: the date stays undefined and the total is worked out
 * without a bid.
 */
function summaryRow(world: World, bidder: Bidder) {
  const bid = lastBid(world, bidder);
  return {
    ...partnerRow(bidder.rfq, bidder.invitation),
    status: participationOf(world, bidder),
    lastBiddingDate: bid?.at,
    rank: rankOf(world, bidder),
    totalAmount: totalsOf(bidder, bid).total,
    currencyCode: currencyOf(world, bidder),
    isAbleToManualRfqEntry: mayEnterFor(world, bidder),
  };
}

export const negotiation: Subject = {
  'GET /QuotationAndNegotiation/GetSupplierBids': ofRfq(({ world, query }, rfq) => {
    // Rank 0 means no rank, and would sort first as it stands. With three invited, the ranks 1, 2
    // and 0 sort as 1, 2 and 4.
    const last = rfq.invited.length + 1;
    const place = ({ rank }: { rank: number }) => (rank === 0 ? last : rank);
    const supplierList = biddersOf(rfq)
      .map((bidder) => summaryRow(world, bidder))
      .filter(({ status }) => ['All', status].includes(query.text('status')))
      .sort((a, b) => place(a) - place(b));
    return { supplierList };
  }),

  'GET /QuotationAndNegotiation/GetSupplierLastBidDetails': forStaff(({ world, query }) => {
    const [bidder] = findBidders(world, ({ id }) => id === query.int('partnerRFQId'));
    // This also catches an unknown invitation, since undefined never equals the number asked for.
    if (bidder?.rfq.id !== query.int('requestForQuotationId'))
      return refused('There is no such invitation.');
    const bid = lastBid(world, bidder);
    // Without a bid the spread adds nothing, and only the lines are sent.
    return { ...(bid && bidHead(bid)), dataList: lastBidLines(world, bidder) };
  }),

  'POST /QuotationAndNegotiation/CreateNegotiation': forStaff(
    acting(({ world, me, body }) => {
      const lines = body.list('negotiationList').map((row) => ({
        slot: row.int('rowId'),
        rate: row.number('supplierRate'),
        description: row.text('description'),
      }));
      // The first line's slot finds the invitation. An empty list gives undefined here, matches no
      // slot and ends in the refusal below.
      const [bidder] = findBidders(world, ({ slots }) =>
        slots.some(({ id }) => id === lines[0]?.slot),
      );
      if (!bidder) throw new Refusal('There is no such invitation.');
      const files = filesIn(body);
      placeBid(world, me, bidder, { lines, files });
      return 'The rates have been saved.';
    }),
  ),
};
