/*
 * Translates between the bids kept in the world and the field names that clients use, for
 * suppliers and purchasers alike. Outgoing lines are built on pricedLines, which joins the RFQ's
 * lines to a bid; an incoming form is turned into a BidWish by wishIn and handed to placeBid.
 * Lines carry the slot as rowId in both directions, which is how a posted rate finds its line
 * again.
 */
import { matches, option, refused } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { nameIn } from '../../world/organisation';
import { placeBid, type BidWish } from '../../world/procurement/bidding';
import {
  findBidders,
  lastBid,
  lineRankOf,
  moneyOf,
  pricedLines,
  type Bid,
  type Bidder,
  type PortPrice,
} from '../../world/procurement/bids';
import { item } from '../../world/procurement/items';
import { INCOTERMS } from '../../world/procurement/quotations';
import { findRequest } from '../../world/procurement/requests';
import { PORTS, SHIPMENT_MODES } from '../../world/procurement/shipping';
import { currency, TAKA } from '../../world/procurement/suppliers';
import { twoDecimals } from '../../world/sums';
import { midnight } from '../../world/time';
import { Refusal, type World } from '../../world/world';
import { acting, type Call, type Subject } from '../subject';
import { fileRows, filesIn, itemFields } from './wire';

// What supplier and purchaser share: how a bid is spelt, and the one door by which it comes in.

/** No supplier may see, or touch, the bids of the others. */
export const forStaff = (answer: (call: Call) => unknown) => (call: Call) =>
  call.me.partner === undefined ? answer(call) : refused('This is for purchasers only.');

export const currencyOf = (world: World, bidder: Bidder) => moneyOf(world, bidder).code;

/**
 * portId, rate and portRemarks are the keys that wishIn reads back, so a port row can be posted in
 * the shape in which it was received.
 */
const portRow = ({ id, port, rate, remark }: PortPrice) => ({
  id,
  portId: port,
  portName: nameIn(PORTS, port),
  rate,
  portRemarks: remark,
});

/** The RFQ's lines as one supplier is asked for them, with its last bid. `rowId` is the slot. */
export const askedLines = (world: World, bidder: Bidder) =>
  pricedLines(bidder, lastBid(world, bidder)).map(({ slot, line, rate, ports }) => ({
    rowId: slot,
    partnerRfqid: bidder.invitation.id,
    prreferenceCode: (line.from && findRequest(world, line.from.request)?.code) ?? '',
    ...itemFields(item(line.item)),
    description: line.description,
    rfqquantity: line.quantity,
    rate,
    rank: lineRankOf(world, bidder, line.id),
    portList: ports.map(portRow),
  }));

/** A supplier's last bid as staff read it, for each line of the RFQ. `totalAmount` holds no VAT. */
export function lastBidLines(world: World, bidder: Bidder) {
  // These offers and the rows of askedLines both come from pricedLines for the same last bid, so
  // place pairs them. Filtering or sorting just one of the two would put amounts and VAT on the
  // wrong lines.
  const offers = pricedLines(bidder, lastBid(world, bidder));
  const { code, inTaka } = moneyOf(world, bidder);
  // Amounts stay in the bid's currency; only the convertedAmount of a port is in taka. A port rate
  // of 2.5 at 120 taka becomes 300.
  return askedLines(world, bidder).map(({ rate, portList, ...line }, place) => ({
    ...line,
    supplierRate: rate,
    negotiationRate: rate,
    // The supplier's words, not the RFQ's.
    description: offers[place]!.description,
    totalAmount: offers[place]!.amount,
    vatPercentage: offers[place]!.vat,
    totalVatAmount: offers[place]!.vatAmount,
    currencyCode: code,
    portList: portList.map((port) => ({
      ...port,
      conversionRate: inTaka,
      convertedAmount: twoDecimals(port.rate * inTaka),
    })),
  }));
}

/** All of a bid but its lines. */
export const bidHead = ({ shipment, ...bid }: Bid) => ({
  termsAndConditions: bid.terms,
  modeOfShipment: shipment?.mode ?? '',
  incotermsId: shipment?.incoterm ?? 0,
  incotermsName: shipment ? nameIn(INCOTERMS, shipment.incoterm) : '',
  edtDate: shipment ? midnight(shipment.departs) : null,
  laycanOrEtaDate: shipment ? midnight(shipment.arrives) : null,
  attachmentList: fileRows(bid.files),
  transportCost: bid.transportCost,
  grossDiscount: bid.discount,
});

/**
 * The bid is passed in, so an older one can be shown in its own currency, while askedLines is tied
 * to the last one. Here description is the supplier's text and itemDescription the RFQ's.
 */
export const bidLines = (bidder: Bidder, bid: Bid) =>
  pricedLines(bidder, bid).map(({ line, ...offer }) => ({
    rowId: offer.slot,
    partnerRfqid: bidder.invitation.id,
    ...itemFields(item(line.item)),
    itemDescription: line.description,
    requestQuantity: line.quantity,
    rate: offer.rate,
    value: offer.amount,
    vatPercentage: offer.vat,
    totalVatAmount: offer.vatAmount,
    description: offer.description,
    currencyCode: currency(bid.currency).code,
    portList: offer.ports.map(portRow),
  }));

/**
 * A VAT or description that the row leaves out becomes undefined and not 0 or an empty text, so
 * placeBid can tell a value not given from one that was. The shipment is filled in for local bids
 * too, from whatever the form holds.
 */
const wishIn = (body: Fields): BidWish => ({
  // A local bid says 0, and is in taka.
  currency: body.int('intCurrencyId') === 0 ? TAKA : body.int('intCurrencyId'),
  terms: body.text('termsAndConditions'),
  files: filesIn(body),
  transportCost: body.number('transportCost'),
  discount: body.number('grossDiscount'),
  shipment: {
    mode: body.text('modeOfShipment'),
    incoterm: body.int('incotermsId'),
    departs: body.day('edtDate'),
    arrives: body.day('laycanOrEtaDate'),
  },
  lines: body.list('quotationList').map((row) => ({
    slot: row.int('rowId'),
    rate: row.number('rate'),
    vat: row.has('vatPercentage') ? row.number('vatPercentage') : undefined,
    description: row.has('description') ? row.text('description') : undefined,
    ports: row.list('portList').map((port) => ({
      port: port.int('portId'),
      rate: port.number('rate'),
      remark: port.text('portRemarks'),
    })),
  })),
});

export const bidEntry: Subject = {
  'GET /EProcurement/GetModeOfShipmentDDL': () => SHIPMENT_MODES.map(option),

  'GET /EProcurement/GetLoadingPortDDL': ({ query }) =>
    PORTS.filter(({ name }) => matches(query.text('search'), name)).map(option),

  'POST /QuotationAndNegotiation/CreateQuotationEntry': acting(({ world, me, body }) => {
    // The first row names the invitation for the whole bid. An empty list leaves this undefined,
    // which matches no id, and the refusal below follows.
    const invitation = body.list('quotationList')[0]?.int('partnerRfqid');
    const [bidder] = findBidders(world, ({ id }) => id === invitation);
    if (!bidder) throw new Refusal('There is no such invitation.');
    // The caller goes along because suppliers and purchasers enter bids by this same route, and
    // placeBid treats them differently.
    placeBid(world, me, bidder, wishIn(body));
    return 'Your bid has been submitted.';
  }),
};
