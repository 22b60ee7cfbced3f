/*
 * Fills a world with purchase orders at different stages of approval. Each goes through `placed`,
 * which raises it via `orderMoves` at a past moment and then approves or closes it in that same
 * moment. Orders stay in the world, so a later one can draw on a request raised earlier in its
 * chapter.
 */
import { person } from '../people';
import { ago } from '../time';
import type { Id, World } from '../world';
import { requested } from './chapters';
import { BOLT_IDS } from './items';
import { procurementMoves } from './moves';
import { closeOrder } from './ordering';
import { orderMoves, type OrderSketch } from './orderMoves';
import { ABROAD, FABRICATION } from './sites';
import { MEGHNA, O_FARROW, TINDERVALE } from './suppliers';

const { 'approve document': approve } = procurementMoves;

type Fate = 'waits for nadia' | 'waits for farida' | 'approved' | 'closed';

/** An order of the purchaser's, placed some days ago and dealt with on the same day. */
const placed = (world: World, days: number, fate: Fate, sketch?: OrderSketch, of?: Id) =>
  ago(world, { days }, () => {
    const id = orderMoves['raise order'](world, 'imran', sketch, of);
    // With a login, `approve` takes that one step and leaves the next waiting; without one, as
    // below, it takes every step left.
    if (fate === 'waits for farida') approve(world, id, 'nadia');
    if (fate === 'approved') approve(world, id);
    if (fate === 'closed') closeOrder(world, person(world, 'imran'), id);
    return id;
  });

/**
 * Runs from the oldest to the newest. Codes count the orders already there, so moving a call
 * renumbers the rest.
 */
function anOrdinaryDay(world: World) {
  placed(world, 14, 'closed', { partner: MEGHNA, lines: [[5012, 1, 48_500]] });
  placed(world, 11, 'approved', {
    site: ABROAD,
    partner: TINDERVALE,
    lines: [[5006, 25_000, 0.42]],
    charges: { freight: 850, discount: 120, commission: 35.5, other: 0 },
    terms: 'Payment by letter of credit, at sight. Partial shipment is not allowed.',
  });
  const workshop: [Id, number][] = BOLT_IDS.slice(0, 3).map((bolt) => [bolt, 400]);
  // Has to be approved, and raised before the order, because `offeredOf` finds lines only in
  // approved requests. The order takes 250 of each bolt's 400, so 150 stay open.
  const request = requested(world, 8, 'approved', { purpose: 'Bolts, workshop', lines: workshop });
  placed(
    world,
    7,
    'approved',
    { lines: workshop.map(([bolt]) => [bolt, 250, 12.75, 7.5]) },
    request,
  );
  // `payment` replaces the usual one whole, hence all three fields. The total is 236,000 plus 5
  // per cent VAT of 11,800, so 247,800.
  placed(world, 2, 'waits for farida', {
    partner: O_FARROW,
    lines: [[5011, 2, 118_000, 5]],
    payment: { terms: 3, daysAfterDelivery: 15, advance: 20 },
  });
  placed(world, 1, 'waits for nadia', {
    site: { warehouse: 82 },
    partner: MEGHNA,
    lines: [
      [5010, 4, 3500, 15],
      [5009, 1, 27_450.5, 15],
    ],
    terms: 'কাজ শেষে পরীক্ষার প্রতিবেদন দিতে হবে।',
  });
  placed(world, 0, 'waits for farida', {
    site: { org: FABRICATION },
    partner: MEGHNA,
    lines: [[5012, 2, 21_500]],
    terms: 'Made in the workshop of the North Works; only the wood is bought.',
  });
}

export const orderChapters = {
  'an ordinary day': anOrdinaryDay,
  'long lists'(world: World) {
    for (const bolt of BOLT_IDS.slice(0, 95))
      placed(world, 0, 'waits for nadia', { lines: [[bolt, 500, 11.25]] });
    // One order with a line for each bolt, where the loop above makes many orders of one line.
    placed(world, 0, 'approved', { lines: BOLT_IDS.map((bolt) => [bolt, 100, 12]) });
  },
};
