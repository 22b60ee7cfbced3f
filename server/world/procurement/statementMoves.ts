import { nameIn } from '../organisation';
import { person } from '../people';
import type { Id, World } from '../world';
import { bidderOn } from './bidMoves';
import { lastBid, pricedLines } from './bids';
import { PORTS } from './shipping';
import { enterCosts, givePlaces, splitItems } from './stating';
import { TAKA } from './suppliers';

/** A quantity; abroad it comes through the supplier's first port, unless it names another. */
type Share = number | { quantity: number; port?: string; freight?: number; rate?: number };

/** What matters to a test or a story. Suppliers go by their numbers, rates are those of the bids. */
export type StatementSketch = { notes?: string } & (
  | {
      /** Supplier-wise: the first place, and perhaps the second. */
      places: Id[];
      /** One for each line; the RFQ's by default. */
      quantities?: number[];
      costs?: [partner: Id, head: Id, taka: number][];
    }
  | {
      /** Item-wise, one for each line: `{ 4001: 30, 4004: 10 }`. */
      split: Record<Id, Share>[];
    }
);

function bidOf(world: World, id: Id, partner: Id) {
  const bidder = bidderOn(world, id, partner);
  return { invitation: bidder.invitation.id, offers: pricedLines(bidder, lastBid(world, bidder)) };
}

function takeWish(world: World, id: Id, partner: Id, line: number, share: Share) {
  const { invitation, offers } = bidOf(world, id, partner);
  const { slot, ports } = offers[line]!;
  const whole: Exclude<Share, number> = typeof share === 'number' ? { quantity: share } : share;
  const { port: name, freight = 0, ...figures } = whole;
  const price = name ? ports.find(({ port }) => nameIn(PORTS, port) === name) : ports[0];
  if (name && !price) throw new Error(`Supplier ${partner} has not quoted ${name}`);
  return { invitation, slot, ...figures, port: price && { id: price.id, freight } };
}

/** Each throws the rules' refusal. */
export const statementMoves = {
  /** It is approved under the RFQ's id: `play('approve document', rfq)`. */
  'make statement'(world: World, login: string, id: Id, sketch: StatementSketch) {
    const actor = person(world, login);
    const { notes = 'Lowest rates, and delivered in time before.' } = sketch;
    if ('split' in sketch) {
      const takes = sketch.split.flatMap((shares, line) =>
        Object.entries(shares).map(([partner, share]) =>
          takeWish(world, id, Number(partner), line, share),
        ),
      );
      return splitItems(world, actor, id, takes, notes);
    }

    const places = sketch.places.map((partner, index) => {
      const { invitation, offers } = bidOf(world, id, partner);
      const takes = offers.map(({ slot, line }, row) => ({
        slot,
        quantity: sketch.quantities?.[row] ?? line.quantity,
      }));
      return { place: index + 1, invitation, takes };
    });
    givePlaces(world, actor, id, places, notes);
    const costs = (sketch.costs ?? []).map(([partner, head, amount]) => ({
      invitation: bidOf(world, id, partner).invitation,
      head,
      currency: TAKA,
      amount,
    }));
    enterCosts(world, actor, id, costs);
  },
};
