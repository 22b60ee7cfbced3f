import { done, refused } from '../../core/answers';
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
import { findQuotation } from '../../world/procurement/quotations';
import type { World } from '../../world/world';
import { unlessRefused, type Subject } from '../subject';
import { bidHead, currencyOf, forStaff, lastBidLines } from './bids';
import { partnerRow } from './quotations';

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
  'GET /QuotationAndNegotiation/GetSupplierBids': forStaff(({ world, query }) => {
    const rfq = findQuotation(world, query.int('requestForQuotationId'));
    if (!rfq) return refused('There is no such RFQ.');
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
    if (bidder?.rfq.id !== query.int('requestForQuotationId'))
      return refused('There is no such invitation.');
    const bid = lastBid(world, bidder);
    return { ...(bid && bidHead(bid)), dataList: lastBidLines(world, bidder) };
  }),

  'POST /QuotationAndNegotiation/CreateNegotiation': forStaff(({ world, me, body }) => {
    const lines = body.list('negotiationList').map((row) => ({
      slot: row.int('rowId'),
      rate: row.number('supplierRate'),
      description: row.text('description'),
    }));
    const [bidder] = findBidders(world, ({ slots }) =>
      slots.some(({ id }) => id === lines[0]?.slot),
    );
    if (!bidder) return refused('There is no such invitation.');
    const files = body.list('attachmentList').map((row) => row.text('attachmentId'));
    return unlessRefused(() => {
      placeBid(world, me, bidder, { lines, files });
      return done('The rates have been saved.');
    });
  }),
};
