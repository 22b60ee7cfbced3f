/*
 * Turns a purchaser's choice among the bids into the statement of an RFQ, either by a first and a
 * second place or item by item. Whatever the call, openTo decides first whether this person may
 * still touch the statement. Wishes then become takes, priced from the supplier's last bid, and
 * keep puts them in place of the old statement and starts the approval anew. Costs hang on a
 * statement that stands already, and they go with it when it is replaced or deleted, so they have
 * to be entered again afterwards.
 */
import type { Person } from '../people';
import { now } from '../time';
import { listed, nextId, Refusal, remove, type Id, type World } from '../world';
import { forgetApproval, startApproval } from './approvals';
import { findBidder, lastBid, pricedLines } from './bids';
import { item } from './items';
import { quotations, type Quotation } from './quotations';
import { checkSite, FOREIGN } from './sites';
import {
  COST_HEADS,
  costs,
  exceededLine,
  statementOf,
  statements,
  statementStatusOf,
  type Cost,
  type Statement,
  type Take,
} from './statements';
import { currency } from './suppliers';

/** A figure that is left out is the bid's; a foreign rate always is. */
type TakeWish = Pick<Take, 'invitation' | 'slot' | 'quantity' | 'port'> &
  Partial<Pick<Take, 'rate' | 'vat'>>;

/**
 * The place is a plain number here, so givePlaces has to see to it that it is 1 or 2.
 */
type PlaceWish = { place: number; invitation: Id; takes: Omit<TakeWish, 'invitation'>[] };

type CostWish = Omit<Cost, 'id' | 'rfq'>;

/** The RFQ, as long as this person may still make, replace or delete its statement. */
function openTo(world: World, actor: Person, id: Id) {
  // Compared with undefined, not tested for truth, so a partner whose number is 0 would be refused
  // too.
  if (actor.partner !== undefined) throw new Refusal('This is for purchasers only.');
  const rfq = listed(quotations(world), id, 'RFQ');
  checkSite(actor, rfq.site);
  // Whatever status is not refused below passes, so a statement can be redone until it is
  // approved.
  const status = statementStatusOf(world, rfq);
  if (status === 'Approved') throw new Refusal('This CS is approved already.');
  if (status === 'Live' || status === 'N/A') throw new Refusal('This RFQ is not ready for a CS.');
  return rfq;
}

function offersOf(world: World, rfq: Quotation, invitation: Id) {
  const bidder = findBidder(rfq, invitation);
  // An unknown invitation and a bidder without a bid both end as undefined here and get the same
  // refusal.
  const bid = bidder && lastBid(world, bidder);
  if (!bid) throw new Refusal('This supplier has not bid on the RFQ.');
  return pricedLines(bidder, bid);
}

/**
 * Prices one wish. Say the bid has rate 100 and VAT 5, and the wish only a rate of 95: at home the
 * take gets 95 and 5, abroad 100 and 0, or the port's own rate if a port was chosen.
 */
function takeOf(world: World, rfq: Quotation, wish: TakeWish): Take {
  const { invitation, slot, quantity, port } = wish;
  const offer = offersOf(world, rfq, invitation).find((one) => one.slot === slot);
  if (!offer) throw new Refusal('A line belongs to the bid of another supplier.');
  // The defaults step in for undefined alone, so a rate or VAT of 0 is kept as given.
  const { rate = offer.rate, vat = offer.vat } = wish;
  // Only abroad may a supplier be given nothing of an item.
  if (quantity < 0 || (quantity === 0 && rfq.site.org !== FOREIGN))
    throw new Refusal(`${item(offer.line.item).name} has no quantity.`);
  if (rate < 0 || vat < 0) throw new Refusal('Neither a rate nor the VAT can be below 0.');
  const take = { invitation, slot, line: offer.line.id, quantity };
  // A home RFQ ends here, and a port sent along with it is left out of the take.
  if (rfq.site.org !== FOREIGN) return { ...take, rate, vat };
  if (!port) return { ...take, rate: offer.rate, vat: 0 };

  const price = offer.ports.find(({ id }) => id === port.id);
  if (!price) throw new Refusal('The supplier has not quoted this port.');
  if (port.freight < 0) throw new Refusal('A freight charge cannot be below 0.');
  // The freight stays apart inside the port and is not added to the rate.
  return { ...take, rate: price.rate, vat: 0, port };
}

/**
 * Statement, costs and approval go together, so that no cost or approval outlives the statement it
 * was made for.
 */
function forget(world: World, rfq: Id) {
  remove(statements(world), (one) => one.rfq === rfq);
  remove(costs(world), (one) => one.rfq === rfq);
  forgetApproval(world, rfq);
}

type Content = Pick<Statement, 'type' | 'notes' | 'places' | 'takes'>;

/** In place of one that is not approved yet. */
function keep(world: World, actor: Person, rfq: Quotation, content: Content) {
  // Abroad, takes of 0 get this far, but a statement of nothing else is refused.
  if (!content.takes.some(({ quantity }) => quantity > 0))
    throw new Refusal('A CS needs at least one item.');
  // Counts the slots over the takes of all suppliers together: 11, 12, 11 make a set of 2 against
  // 3 takes and are refused.
  if (new Set(content.takes.map(({ slot }) => slot)).size < content.takes.length)
    throw new Refusal('A line is named twice.');
  // Comes after both checks, so that a refused statement leaves the old one standing.
  forget(world, rfq.id);
  statements(world).push({ ...content, rfq: rfq.id, by: actor.id, at: now(world) });
  startApproval(world, 'Request For Quotation', rfq.id, rfq.site);
}

/** A second place may stand alone. A quantity may be above the RFQ's. */
export function givePlaces(world: World, actor: Person, id: Id, wish: PlaceWish[], notes: string) {
  const rfq = openTo(world, actor, id);
  // Walks over 1 and 2, not over the wish, so the places come out in order and at most once each.
  const places = ([1, 2] as const).flatMap((place) => {
    const given = wish.find((one) => one.place === place);
    return given ? [{ place, invitation: given.invitation }] : [];
  });
  // Two wishes for place 1, or one for place 3, leave fewer places than wishes.
  if (places.length < wish.length) throw new Refusal('There is one first and one second place.');
  // Compares the number of lines alone. That a slot is the supplier's own is seen to by takeOf,
  // and that none comes twice by keep.
  if (wish.some(({ takes }) => takes.length !== rfq.lines.length))
    throw new Refusal('Each place needs every item of the RFQ.');
  const takes = wish
    .toSorted((a, b) => a.place - b.place)
    .flatMap(({ invitation, takes: own }) =>
      own.map((take) => takeOf(world, rfq, { ...take, invitation })),
    );
  keep(world, actor, rfq, { type: 'Supplier Wise CS', notes, places, takes });
}

/** Rows without a quantity are dropped: for a foreign item the app sends every bidder. */
export function splitItems(world: World, actor: Person, id: Id, wish: TakeWish[], notes: string) {
  const rfq = openTo(world, actor, id);
  // Drops 0 but keeps what is below it, so that takeOf can refuse a negative quantity.
  const takes = wish.filter(({ quantity }) => quantity !== 0).map((one) => takeOf(world, rfq, one));
  const line = exceededLine(rfq, takes);
  if (line) throw new Refusal(`More of ${item(line.item).name} is taken than the RFQ asks for.`);
  keep(world, actor, rfq, { type: 'Item Wise CS', notes, places: [], takes });
}

/** A supplier has one amount for each head: a later one replaces it. */
export function enterCosts(world: World, actor: Person, id: Id, wish: CostWish[]) {
  // An item-wise statement has no places, so any cost for it is refused, just as when there is no
  // statement.
  const places = statementOf(world, openTo(world, actor, id).id)?.places ?? [];
  // The whole list is checked before the second loop changes anything: one bad cost leaves all the
  // old ones as they were.
  for (const cost of wish) {
    if (!places.some(({ invitation }) => invitation === cost.invitation))
      throw new Refusal('This supplier has no place in the CS.');
    listed(COST_HEADS, cost.head, 'cost head');
    if (cost.amount < 0) throw new Refusal('A cost cannot be below 0.');
    currency(cost.currency);
  }
  for (const cost of wish) {
    remove(costs(world), (one) => one.invitation === cost.invitation && one.head === cost.head);
    costs(world).push({ ...cost, id: nextId(world), rfq: id });
  }
}

/** With its costs and what was approved so far: the RFQ is "Ready For CS" again. */
export function deleteStatement(world: World, actor: Person, id: Id) {
  if (!statementOf(world, openTo(world, actor, id).id)) throw new Refusal('This RFQ has no CS.');
  forget(world, id);
}
