import { ago } from '../time';
import type { Id, World } from '../world';
import { bidMoves, type BidSketch } from './bidMoves';
import { quotedFor } from './quotationChapters';
import { quotationMoves } from './quotationMoves';
import { ABROAD } from './sites';
import { MEGHNA, O_FARROW } from './suppliers';

/** Ten minutes apart, from the moment at which the RFQ was raised. */
function bidsOn(world: World, rfq: Id, days: number, placed: [login: string, BidSketch][]) {
  placed.forEach(([login, sketch], place) =>
    ago(world, { days, minutes: -10 * (place + 1) }, () => bidMoves.bid(world, login, rfq, sketch)),
  );
}

/** Three lines, on which three suppliers bid on the day it was raised; ambertide twice, and best. */
export function biddenLocally(world: World, days: number, purpose: string) {
  const rfq = quotedFor(world, days, { purpose }, { terms: { carrier: 'Supplier' } });
  const terms = 'Delivery within ten days of the order.';
  const own = { vat: 7.5, transportCost: 1200, terms, description: 'Original, in sealed boxes' };
  bidsOn(world, rfq, days, [
    ['ambertide', { ...own, rates: [420, 3150, 610] }],
    ['imran', { partner: O_FARROW, rates: [405, 3200, 580], vat: 7.5 }],
    [
      'imran',
      { partner: MEGHNA, rates: [398.5, 0, 640], description: 'স্টকে আছে', withPicture: true },
    ],
    ['ambertide', { ...own, rates: [400, 2990, 595.5], discount: 1500 }],
  ]);
  return rfq;
}

/** Two lines, on which tindervale, who is best, and one more supplier bid by port. */
export function biddenAbroad(world: World, days: number, purpose: string) {
  const lines: [Id, number][] = [
    [5002, 200],
    [5008, 4000],
  ];
  const rfq = quotedFor(world, days, { site: ABROAD, purpose, lines });
  bidsOn(world, rfq, days, [
    [
      'tindervale',
      {
        rates: [{ Singapore: 21.5, 'Port Klang': 22 }, { Shanghai: 6.25 }],
        terms: 'Payment by letter of credit, at sight.',
        description: 'With the maker’s test certificate',
      },
    ],
    [
      'imran',
      { partner: O_FARROW, rates: [{ 'Jebel Ali': 23 }, { 'Jebel Ali': 6.2 }], withPicture: true },
    ],
  ]);
  return rfq;
}

export const bidChapters = {
  'an ordinary day'(world: World) {
    biddenLocally(world, 1, 'Spares for the packing line');
    biddenAbroad(world, 1, 'Bearings & cable for the jetty crane');
  },
  /** A local and a foreign RFQ, closed a moment ago, that wait for their statements. */
  'bids are in'(world: World) {
    const local = biddenLocally(world, 2, 'Spares for the kiln');
    const foreign = biddenAbroad(world, 2, 'Bearings & cable for the new silo');
    for (const rfq of [local, foreign]) quotationMoves['close bidding'](world, rfq);
  },
};
