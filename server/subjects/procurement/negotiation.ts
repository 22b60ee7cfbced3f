import { done, refused } from '../../core/answers';
import { mayEnterFor, placeBid } from '../../world/procurement/bidding';
import {
  biddersOf,
  findBidders,
  lastBid,
  participationOf,
  pricedLines,
  rankOf,
  totalsOf,
  type Bidder,
} from '../../world/procurement/bids';
import { findQuotation } from '../../world/procurement/quotations';
import { currency } from '../../world/procurement/suppliers';
import type { World } from '../../world/world';
import { unlessRefused, type Call, type Subject } from '../subject';
import { askedLines } from './bids';
import { partnerRow } from './quotations';

const currencyOf = (world: World, bidder: Bidder) =>
  currency(lastBid(world, bidder)?.currency ?? bidder.rfq.terms.currency).code;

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

function lastBidLines(world: World, bidder: Bidder) {
  const offers = pricedLines(bidder, lastBid(world, bidder));
  const currencyCode = currencyOf(world, bidder);
  return askedLines(world, bidder).map(({ rate, ...line }, place) => ({
    ...line,
    supplierRate: rate,
    negotiationRate: rate,
    // The supplier's words, not the RFQ's.
    description: offers[place]!.description,
    currencyCode,
  }));
}

/** No supplier may see, or touch, the bids of the others. */
const forStaff = (answer: (call: Call) => unknown) => (call: Call) =>
  call.me.partner === undefined ? answer(call) : refused('This is for purchasers only.');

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
    return { dataList: lastBidLines(world, bidder) };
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
