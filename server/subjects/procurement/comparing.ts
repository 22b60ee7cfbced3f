import { refused } from '../../core/answers';
import {
  lastBid,
  rankOf,
  ratesFor,
  totalsOf,
  whoHasBid,
  type Bidder,
} from '../../world/procurement/bids';
import { item } from '../../world/procurement/items';
import { lastPurchaseOf } from '../../world/procurement/purchases';
import {
  findQuotation,
  type Quotation,
  type QuotationLine,
} from '../../world/procurement/quotations';
import { currency, SUPPLIERS, TAKA } from '../../world/procurement/suppliers';
import { twoDecimals } from '../../world/sums';
import type { World } from '../../world/world';
import type { Call, Subject } from '../subject';
import { bidHead, currencyOf, forStaff, lastBidLines } from './bids';
import { partnerRow } from './quotations';
import { itemFields } from './wire';

/** An operation on the RFQ that the query names. */
export const ofRfq = (answer: (call: Call, rfq: Quotation) => unknown) =>
  forStaff((call) => {
    const rfq = findQuotation(call.world, call.query.int('requestForQuotationId'));
    return rfq ? answer(call, rfq) : refused('There is no such RFQ.');
  });

export const byRank = (a: { rank: number }, b: { rank: number }) => a.rank - b.rank;

/** A supplier who has bid, with all of its last bid but the lines. */
export function supplierStatement(world: World, bidder: Bidder) {
  const bid = lastBid(world, bidder)!;
  const { partnerRfqid, ...partner } = partnerRow(bidder.rfq, bidder.invitation);
  return {
    ...partner,
    ...bidHead(bid),
    partnerRfqId: partnerRfqid,
    rank: rankOf(world, bidder),
    totalAmount: totalsOf(bidder, bid).total,
    currencyCode: currencyOf(world, bidder),
  };
}

/** A line of an RFQ. Its rates are in taka, whatever they were bid in. */
export function itemStatement(world: World, rfq: Quotation, line: QuotationLine) {
  const rates = ratesFor(world, rfq, line.id).map(({ rate }) => twoDecimals(rate));
  return {
    rowId: line.id,
    ...itemFields(item(line.item)),
    rfqquantity: line.quantity,
    totalBidder: rates.length,
    lowRate: rates.length > 0 ? Math.min(...rates) : 0,
    highRate: Math.max(0, ...rates),
    currencyCode: currency(TAKA).code,
  };
}

/** The bids for the line at this position. Rank and amount are the line's, not the whole bid's. */
export const itemBids = (world: World, rfq: Quotation, at: number) =>
  whoHasBid(world, rfq)
    .map((bidder) => {
      const offer = lastBidLines(world, bidder)[at]!;
      return {
        ...supplierStatement(world, bidder),
        ...offer,
        quantity: offer.rfqquantity,
        currencyName: offer.currencyCode,
      };
    })
    .filter(({ supplierRate }) => supplierRate > 0)
    .sort(byRank);

/** The bids of an RFQ, side by side, whether or not a statement has been made of them. */
export const comparing: Subject = {
  'GET /ComparativeStatement/GetSupplierStatementForCS': ofRfq(({ world }, rfq) => {
    const data = whoHasBid(world, rfq).map((bidder) => supplierStatement(world, bidder));
    return {
      data: data.sort(byRank),
      totalParticipants: data.length,
      totalCount: rfq.invited.length,
    };
  }),

  'GET /ComparativeStatement/GetItemWiseStatementForCS': ofRfq(({ world }, rfq) =>
    rfq.lines.map((line) => itemStatement(world, rfq, line)),
  ),

  // `itemId` names the line.
  'GET /ComparativeStatement/GetItemWiseStatementDetails': ofRfq(({ world, query }, rfq) => {
    const at = rfq.lines.findIndex(({ id }) => id === query.int('itemId'));
    return at < 0 ? refused('The RFQ has no such line.') : itemBids(world, rfq, at);
  }),

  'GET /ComparativeStatement/GetSupplierWiseCS': ofRfq(({ world, query }, rfq) => {
    const places = ['firstPlacePartnerRfqId', 'secondPlacePartnerRfqId'].flatMap((field, at) =>
      whoHasBid(world, rfq)
        .filter(({ invitation }) => invitation.id === query.int(field))
        .map((bidder) => ({ serialNo: at + 1, offers: lastBidLines(world, bidder) })),
    );
    return rfq.lines.map((line, at) => ({
      ...itemFields(item(line.item)),
      quantity: line.quantity,
      // Before any place is chosen, an item has one empty entry.
      firstAndSecondPlaceList:
        places.length === 0
          ? [null]
          : places.map(({ serialNo, offers }) => ({ ...offers[at], serialNo })),
    }));
  }),

  'GET /ComparativeStatement/GetItemsLastPurchaseInformation': forStaff(({ world, query }) => {
    const last = lastPurchaseOf(world, query.int('itemId'));
    if (!last) return {};
    const { name, phone, mail, address } = SUPPLIERS.find(({ id }) => id === last.partner)!;
    return {
      ...itemFields(item(last.item)),
      orderQuantity: last.quantity,
      purchaseRate: last.rate,
      totalAmount: twoDecimals(last.quantity * last.rate),
      businessPartnerName: name,
      contactNumber: phone,
      email: mail,
      businessPartnerAddress: address,
    };
  }),
};
