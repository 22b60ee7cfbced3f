import { checkFiles } from '../files';
import type { Person } from '../people';
import { now } from '../time';
import { nextId, Refusal, type Id, type World } from '../world';
import {
  bids,
  lastBid,
  pricedLines,
  totalsOf,
  type Bid,
  type Bidder,
  type BidLine,
  type PortPrice,
  type PricedLine,
  type Shipment,
} from './bids';
import { item } from './items';
import { biddingOf, INCOTERMS } from './quotations';
import { PORTS, SHIPMENT_MODES } from './shipping';
import { checkSite, FOREIGN } from './sites';
import { currency } from './suppliers';

export type LineWish = {
  slot: Id;
  rate?: number;
  vat?: number;
  description?: string;
  ports?: Omit<PortPrice, 'id'>[];
};

/** What is left out stays as the last bid had it, and so does the rate of a line that says 0. */
export type BidWish = Partial<Pick<Bid, 'currency' | 'terms' | 'transportCost' | 'discount'>> & {
  lines: LineWish[];
  /** Their keys in the store. */
  files?: string[];
  shipment?: Partial<Shipment>;
};

function localLine(wish: LineWish, before: PricedLine, isCapped: boolean) {
  const { rate = 0, vat = before.vat } = wish;
  if (rate < 0 || vat < 0) throw new Refusal('Neither a rate nor the VAT can be below 0.');
  if (isCapped && before.rate > 0 && rate > before.rate)
    throw new Refusal(`The rate of ${item(before.line.item).name} is above your previous one.`);
  return { rate: rate > 0 ? rate : before.rate, vat, ports: [] };
}

/** Rows without a rate are dropped: the app sends those that were never filled in, too. */
function foreignLine(world: World, wish: LineWish, before: PricedLine) {
  const rows = (wish.ports ?? []).filter(({ rate }) => rate !== 0);
  if (rows.length === 0) return { rate: before.rate, vat: 0, ports: before.ports };
  if (rows.some(({ rate }) => rate < 0)) throw new Refusal('A rate cannot be below 0.');
  if (!rows.every(({ port }) => PORTS.some(({ id }) => id === port)))
    throw new Refusal('Every rate needs its port.');
  if (new Set(rows.map(({ port }) => port)).size < rows.length)
    throw new Refusal('A port is named twice for one item.');
  const ports = rows.map((row) => ({ ...row, id: nextId(world) }));
  return { rate: Math.min(...rows.map(({ rate }) => rate)), vat: 0, ports };
}

function shipmentOf({ mode = '', incoterm = 0, departs, arrives }: Partial<Shipment>): Shipment {
  const isKnown =
    SHIPMENT_MODES.some(({ name }) => name === mode) && INCOTERMS.some(({ id }) => id === incoterm);
  if (!isKnown || !departs || !arrives)
    throw new Refusal('A foreign bid needs a mode of shipment, an incoterm and both dates.');
  return { mode, incoterm, departs, arrives };
}

/** Once a supplier has bid by itself, its bid is its own business. */
export function mayEnterFor(world: World, bidder: Bidder) {
  const by = lastBid(world, bidder)?.by;
  return world.people.find(({ id }) => id === by)?.partner === undefined;
}

function checkMayBid(world: World, actor: Person, bidder: Bidder) {
  const { rfq, invitation } = bidder;
  if (actor.partner === undefined) checkSite(actor, rfq.site);
  else if (actor.partner !== invitation.partner) throw new Refusal('This is not your invitation.');
  const bidding = biddingOf(world, rfq);
  if (bidding === 'Upcoming') throw new Refusal('Bidding has not started yet.');
  if (bidding === 'Closed') throw new Refusal('Bidding has ended.');
  if (actor.partner === undefined && !mayEnterFor(world, bidder))
    throw new Refusal('This supplier has bid by itself meanwhile.');
}

/** A supplier's own replace the earlier ones. A purchaser is not shown those, and so only adds. */
function papersOf(world: World, actor: Person, wish: BidWish, last: Bid | undefined) {
  const { terms, files } = last ?? { terms: '', files: [] };
  const given = wish.files?.map((key) => ({ id: nextId(world), key }));
  if (actor.partner !== undefined) return { terms: wish.terms ?? terms, files: given ?? files };
  return { terms: wish.terms || terms, files: [...files, ...(given ?? [])] };
}

const offersSomething = ({ rate = 0, ports = [] }: LineWish, isForeign: boolean) =>
  isForeign ? ports.some((port) => port.rate > 0) : rate > 0;

/**
 * A supplier's own bid, or one that a purchaser enters for it. A local supplier can only go lower;
 * a purchaser may also mend a rate upwards.
 */
export function placeBid(world: World, actor: Person, bidder: Bidder, wish: BidWish): Bid {
  const { rfq, invitation } = bidder;
  checkMayBid(world, actor, bidder);
  // On own fabrication a supplier bids by port, too, while a purchaser enters a bare rate.
  const isForeign =
    rfq.site.org === FOREIGN || wish.lines.some(({ ports = [] }) => ports.length > 0);
  if (!wish.lines.every(({ slot }) => invitation.slots.some(({ id }) => id === slot)))
    throw new Refusal('The RFQ has changed. Please open it again.');
  if (!wish.lines.some((line) => offersSomething(line, isForeign)))
    throw new Refusal('A bid needs at least one rate.');
  checkFiles(world, wish.files ?? []);

  const last = lastBid(world, bidder);
  const money = currency(wish.currency ?? last?.currency ?? rfq.terms.currency).id;
  // Rates in another currency cannot be carried over.
  const lines = pricedLines(bidder, last?.currency === money ? last : undefined).map(
    (before): BidLine => {
      const { slot } = before;
      const wished = wish.lines.find((one) => one.slot === slot) ?? { slot };
      const prices = isForeign
        ? foreignLine(world, wished, before)
        : localLine(wished, before, actor.partner !== undefined);
      return { slot, description: wished.description ?? before.description, ...prices };
    },
  );

  const bid: Bid = {
    id: nextId(world),
    invitation: invitation.id,
    at: now(world),
    by: actor.id,
    currency: money,
    ...papersOf(world, actor, wish, last),
    transportCost: wish.transportCost ?? last?.transportCost ?? 0,
    discount: wish.discount ?? last?.discount ?? 0,
    shipment: isForeign ? shipmentOf({ ...last?.shipment, ...wish.shipment }) : undefined,
    lines,
  };
  if (bid.discount > totalsOf(bidder, bid).total)
    throw new Refusal('The discount cannot be above the total amount.');
  bids(world).push(bid);
  return bid;
}
