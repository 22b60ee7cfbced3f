/*
 * Lets a supplier follow the RFQs it has been invited to: the landing list by tab, the lines asked
 * for, its own bids and what came after them. Every route starts from the invitations of the
 * caller's partner. The landing filters them by standing, while the others go through `invited`,
 * which picks one RFQ and hands its bidder to the handler, so a handler need not check again who
 * asks. Bids carry no number of their own: history and tracking both count places in what `bidsOf`
 * returns, and so agree on which one is "Bid 2".
 */
import { refused } from '../../core/answers';
import { by } from '../../core/operations';
import { nameIn } from '../../world/organisation';
import { awardOf, standingOf, type Standing } from '../../world/procurement/awards';
import { bidsOf, findBidders, rankOf, totalsOf, type Bidder } from '../../world/procurement/bids';
import { ordersFrom } from '../../world/procurement/orders';
import { biddingOf, INCOTERMS } from '../../world/procurement/quotations';
import { quantityOf } from '../../world/sums';
import { midnight, newestFirst } from '../../world/time';
import type { World } from '../../world/world';
import type { Call, Subject } from '../subject';
import { askedLines, bidHead, bidLines } from './bids';
import { laterStages } from './progress';
import { fileRows, siteFields } from './wire';

/** By `statusTypeId`. */
const TABS: Record<number, Standing[]> = {
  1: ['', 'Applied'],
  2: ['Win'],
  3: ['Lost'],
  4: ['Miss'],
};

/** The token says who asks, whatever the query claims. */
const invitationsOf = ({ world, me }: Call) =>
  findBidders(world, ({ partner }) => partner === me.partner);

/** An operation on one RFQ, which answers only a supplier who is invited to it. */
const invited =
  (answer: (call: Call, bidder: Bidder) => unknown, field = 'requestForQuotationId') =>
  (call: Call) => {
    // The id is looked up among the caller's own invitations, so an RFQ of others and one that
    // does not exist get the same refusal. `field` is there because tracking sends the id as
    // `transactionId`.
    const bidder = invitationsOf(call).find(({ rfq }) => rfq.id === call.query.int(field));
    return bidder ? answer(call, bidder) : refused('You are not invited to this RFQ.');
  };

/**
 * The landing sorts the finished rows by their `rfqDate` key, so renaming that key here means
 * changing the sort there too.
 */
function biddingRow(world: World, bidder: Bidder) {
  const { rfq, invitation } = bidder;
  return {
    requestForQuotationId: rfq.id,
    requestForQuotationCode: rfq.code,
    rfqTitle: rfq.title,
    rfqDate: midnight(rfq.raised),
    quotationEntryStart: rfq.opens,
    validTillDate: rfq.closes,
    status: standingOf(world, bidder),
    rank: rankOf(world, bidder),
    isRankShow: rfq.showsRank,
    ...siteFields(rfq.site),
    businessPartnerId: invitation.partner,
    partnerRfqid: invitation.id,
    deliveryAddress: rfq.terms.address,
    deliveryDate: midnight(rfq.delivery),
    totalItems: rfq.lines.length,
    totalQuantity: quantityOf(rfq.lines),
    paymentTerms: rfq.terms.payment,
    incotermsName: nameIn(INCOTERMS, rfq.terms.incoterm),
    rfqTermsAndConditions: rfq.terms.conditions,
    attachmentList: fileRows(rfq.files),
  };
}

/**
 * The timeline runs from publication through the bids to the state of the bidding. Two bids give
 * four entries: published, "Bid 1 received", "Bid 2 received" and the closing one, which has a
 * date only once the bidding is over.
 */
function tracking({ world }: Call, bidder: Bidder) {
  const { rfq } = bidder;
  const ordered = ordersFrom(world, rfq.id, bidder.invitation.partner);
  const isOver = biddingOf(world, rfq) === 'Closed';
  return {
    supplyTrackingStatus: {
      isConfirmed: awardOf(world, bidder) !== undefined,
      isPurchaseOrderCompleted: ordered.length > 0,
      ...laterStages(world, ordered),
    },
    supplyTrackingDetails: [
      { status: 'RFQ published', date: midnight(rfq.raised) },
      ...bidsOf(world, bidder).map(({ at }, place) => ({
        status: `Bid ${place + 1} received`,
        date: at,
      })),
      isOver ? { status: 'Bidding closed', date: rfq.closes } : { status: 'Bidding is open' },
    ],
  };
}

/**
 * A `statusTypeId` without a tab, such as 5, matches no standing and gives an empty list, not an
 * error. The history is numbered before it is reversed, so of three bids "Bid 3" comes first and
 * still keeps its number.
 */
export const supplierBids: Subject = {
  'GET /QuotationAndNegotiation/GetRFQBiddingLanding': (call) =>
    newestFirst(
      invitationsOf(call)
        .filter((one) =>
          TABS[call.query.int('statusTypeId')]?.includes(standingOf(call.world, one)),
        )
        .map((one) => biddingRow(call.world, one)),
      'rfqDate',
    ),

  'GET /QuotationAndNegotiation/GetRequestForQuotationDetails': invited(({ world }, bidder) =>
    askedLines(world, bidder).map((line) => ({
      ...line,
      rank: bidder.rfq.showsRank ? line.rank : 0,
      transportCostProvider: bidder.rfq.terms.carrier,
    })),
  ),

  'GET /QuotationAndNegotiation/GetBiddingHistory': invited(({ world }, bidder) =>
    bidsOf(world, bidder)
      .map((bid, place) => ({
        biddingSerial: `Bid ${place + 1}`,
        actionDateTime: bid.at,
        negotiationHeaderId: bid.id,
        totalAmount: totalsOf(bidder, bid).total,
        totalVatAmount: totalsOf(bidder, bid).vat,
        grossDiscount: bid.discount,
      }))
      .reverse(),
  ),

  // The id 0 means the last one.
  'GET /QuotationAndNegotiation/GetBiddingDetailsById': invited(({ world, query }, bidder) => {
    // With bids 7, 9 and 12, a wanted 0 lets all three through and the last, 12, is taken; a
    // wanted 9 leaves only bid 9.
    const wanted = query.int('negotiationHeaderId');
    const bid = bidsOf(world, bidder)
      .filter(({ id }) => [0, id].includes(wanted))
      .at(-1);
    // This also meets a supplier who asks for the last bid before making one.
    if (!bid) return refused('There is no such bid.');
    return { ...bidHead(bid), quotationList: bidLines(bidder, bid) };
  }),

  'GET /RequestForQuotation/GetP2PSupplyChainTracking': by('type', {
    'Request For Quotation': invited(tracking, 'transactionId'),
  }),
};
