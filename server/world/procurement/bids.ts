import { sum, twoDecimals } from '../sums';
import type { Day, Time } from '../time';
import { recordsOf, type Id, type World } from '../world';
import { quotations, type Invitation, type Quotation } from './quotations';
import { currency } from './suppliers';

export type PortPrice = { id: Id; port: Id; rate: number; remark: string };

export type BidLine = {
  slot: Id;
  /** For one unit; 0 where nothing is offered. In a foreign bid, that of the cheapest port. */
  rate: number;
  /** In per cent. */
  vat: number;
  description: string;
  ports: PortPrice[];
};

export type Shipment = { mode: string; incoterm: Id; departs: Day; arrives: Day };

/** Every bid is kept, and each is whole: the last one counts, all of them are the history. */
export type Bid = {
  id: Id;
  invitation: Id;
  at: Time;
  /** The supplier, or the purchaser who entered it. */
  by: Id;
  currency: Id;
  terms: string;
  files: { id: Id; key: string }[];
  transportCost: number;
  discount: number;
  /** Only a foreign bid has one. */
  shipment?: Shipment;
  lines: BidLine[];
};

/** One supplier on one RFQ. */
export type Bidder = { rfq: Quotation; invitation: Invitation };

export const bids = recordsOf<Bid>();

export const biddersOf = (rfq: Quotation): Bidder[] =>
  rfq.invited.map((invitation) => ({ rfq, invitation }));

export const findBidder = (rfq: Quotation, invitation: Id | undefined) =>
  biddersOf(rfq).find((one) => one.invitation.id === invitation);

/** A bid names no RFQ: it is found by its invitation, by a slot, or by the partner. */
export const findBidders = (world: World, is: (invitation: Invitation) => boolean) =>
  quotations(world)
    .flatMap(biddersOf)
    .filter(({ invitation }) => is(invitation));

/** Oldest first. */
export const bidsOf = (world: World, { invitation }: Bidder) =>
  bids(world).filter((bid) => bid.invitation === invitation.id);

export const lastBid = (world: World, bidder: Bidder) => bidsOf(world, bidder).at(-1);

export const whoHasBid = (world: World, rfq: Quotation) =>
  biddersOf(rfq).filter((bidder) => lastBid(world, bidder));

/** The currency of the last bid; before any, the RFQ's. */
export const moneyOf = (world: World, bidder: Bidder) =>
  currency(lastBid(world, bidder)?.currency ?? bidder.rfq.terms.currency);

export type Figures = {
  quantity: number;
  /** For one unit, in the bid's currency. */
  rate: number;
  /** In per cent. */
  vat: number;
};

export function amountsOf({ quantity, rate, vat }: Figures) {
  const amount = twoDecimals(quantity * rate);
  const vatAmount = twoDecimals((amount * vat) / 100);
  return { amount, vatAmount, total: twoDecimals(amount + vatAmount) };
}

/** Every line that the RFQ has now, with what this bid says of it. Without a bid, all is 0. */
export const pricedLines = ({ rfq, invitation }: Bidder, bid: Bid | undefined) =>
  rfq.lines.map((line) => {
    const slot = invitation.slots.find((one) => one.line === line.id)!.id;
    const none: BidLine = { slot, rate: 0, vat: 0, description: '', ports: [] };
    const offer = bid?.lines.find((one) => one.slot === slot) ?? none;
    const { amount, vatAmount } = amountsOf({ ...offer, quantity: line.quantity });
    return { ...offer, line, amount, vatAmount };
  });

export type PricedLine = ReturnType<typeof pricedLines>[number];

/** In the bid's currency. `total` holds the VAT, but neither transport nor discount. */
export function totalsOf(bidder: Bidder, bid: Bid | undefined) {
  const lines = pricedLines(bidder, bid);
  return {
    total: sum(lines.flatMap(({ amount, vatAmount }) => [amount, vatAmount])),
    vat: sum(lines.map(({ vatAmount }) => vatAmount)),
  };
}

/** The last bid of each supplier who has bid. */
const offersOn = (world: World, rfq: Quotation) =>
  biddersOf(rfq).flatMap((bidder) => {
    const bid = lastBid(world, bidder);
    return bid ? [{ bidder, bid }] : [];
  });

const inTaka = (bid: Bid, amount: number) => amount * currency(bid.currency).inTaka;

/**
 * 1 is the best, 0 has not bid, equals share a rank. Who offers more of the lines stands before who
 * offers fewer; then the lower cost in taka, with transport and discount, decides.
 */
export function rankOf(world: World, { rfq, invitation }: Bidder) {
  const field = offersOn(world, rfq).map(({ bidder, bid }) => ({
    invitation: bidder.invitation,
    gaps: pricedLines(bidder, bid).filter(({ rate }) => rate === 0).length,
    cost: inTaka(bid, totalsOf(bidder, bid).total + bid.transportCost - bid.discount),
  }));
  const own = field.find((one) => one.invitation.id === invitation.id);
  if (!own) return 0;
  const better = field.filter(({ gaps, cost }) =>
    gaps === own.gaps ? cost < own.cost : gaps < own.gaps,
  );
  return better.length + 1;
}

/** The rates in taka that are on offer for a line of the RFQ. */
export const ratesFor = (world: World, rfq: Quotation, line: Id) =>
  offersOn(world, rfq).flatMap(({ bidder: { invitation }, bid }) => {
    const slot = invitation.slots.find((one) => one.line === line)?.id;
    const rate = bid.lines.find((one) => one.slot === slot)?.rate ?? 0;
    return rate > 0 ? [{ invitation, rate: inTaka(bid, rate) }] : [];
  });

/** The rank on one line of the RFQ, by its rate alone; 0 without a rate. */
export function lineRankOf(world: World, { rfq, invitation }: Bidder, line: Id) {
  const rates = ratesFor(world, rfq, line);
  const own = rates.find((one) => one.invitation.id === invitation.id);
  return own ? rates.filter(({ rate }) => rate < own.rate).length + 1 : 0;
}

/** In the purchaser's words. */
export const participationOf = (world: World, bidder: Bidder) =>
  lastBid(world, bidder) ? 'Applied' : 'NoParticipate';
