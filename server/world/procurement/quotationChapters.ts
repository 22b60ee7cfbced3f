/*
 * Fills a world with RFQs whose bidding is over, running or still to come. `quotedFor` raises each
 * from a new request at a past moment, so the days since then and `opensIn` together decide its
 * stage today.
 */
import { ago } from '../time';
import type { World } from '../world';
import { requested } from './chapters';
import type { RequestSketch } from './moves';
import { quotationMoves, type QuotationSketch } from './quotationMoves';
import { ABROAD } from './sites';

/** An RFQ of the purchaser's, raised some days ago from a request of its own. */
export const quotedFor = (
  world: World,
  days: number,
  asked: RequestSketch,
  rfq?: QuotationSketch,
) => ago(world, { days }, () => quotationMoves['raise quotation'](world, 'imran', asked, rfq));

function anOrdinaryDay(world: World) {
  quotedFor(world, 8, { purpose: 'Cable for the new packing hall', lines: [[5008, 350]] });
  // Raised 2 days ago to open after 5, so bidding starts 3 days from now and lasts three.
  quotedFor(
    world,
    2,
    {
      site: ABROAD,
      purpose: 'জিপসাম ও ছাই: one shipload for the winter',
      lines: [
        [5005, 48_000],
        [5007, 9000.5],
      ],
    },
    { opensIn: 5 },
  );
  quotedFor(world, 1, {
    purpose: 'Belts & bearings for the raw mill',
    lines: [
      [5003, 30],
      [5002, 8],
    ],
  });
}

export const quotationChapters = {
  'an ordinary day': anOrdinaryDay,
  'bidding open': (world: World) => void quotedFor(world, 0, {}),
  'long lists'(world: World) {
    const lines: RequestSketch['lines'] = [[5001, 950]];
    const request = requested(world, 0, 'approved', { purpose: 'Bearings in lots', lines });
    for (let lot = 1; lot <= 95; lot++) {
      // Takes the request's id, so that all lots share one request: 95 lots of 10 use up its 950.
      // Without its own `lines`, the first lot would ask for everything.
      quotationMoves['raise quotation'](world, 'imran', request, {
        title: `Bearings, lot ${lot}`,
        lines: [{ request, item: 5001, quantity: 10, description: '' }],
      });
    }
  },
};
