/*
 * Fills a world with purchase requests of different ages and outcomes. Each chapter goes through
 * `requested`, which raises a request as imran and then takes it as far as its fate says, all
 * within one call of `ago`, so that both steps fall on the same day.
 */
import { person } from '../people';
import { ago } from '../time';
import type { World } from '../world';
import { BOLT_IDS } from './items';
import { procurementMoves, type RequestSketch } from './moves';
import { closeRequest } from './requests';
import { ABROAD } from './sites';

const { 'raise request': raise, 'approve document': approve } = procurementMoves;

type Fate = 'waits for nadia' | 'waits for farida' | 'approved' | 'deleted';

/** A request of the purchaser's, raised some days ago and dealt with on the same day. */
export const requested = (world: World, days: number, fate: Fate, sketch?: RequestSketch) =>
  ago(world, { days }, () => {
    // 'waits for nadia' has no branch below, because a request that was just raised is left as it
    // is.
    const id = raise(world, 'imran', sketch);
    if (fate === 'waits for farida') approve(world, id, 'nadia');
    if (fate === 'approved') approve(world, id);
    if (fate === 'deleted') closeRequest(world, person(world, 'imran'), id);
    return id;
  });

/**
 * The calls run from twelve days back to today, so the requests are entered in the order of their
 * age. A line gives an item's id, its quantity and sometimes a text; the items of one request
 * share a request type, as 5009 and 5010 are both services.
 */
function anOrdinaryDay(world: World) {
  requested(world, 12, 'deleted', { purpose: 'Raised twice by mistake', lines: [[5012, 1]] });
  requested(world, 9, 'approved', {
    site: ABROAD,
    purpose: 'Additives for the next quarter',
    lines: [
      [5005, 12_000],
      [5006, 7500.5],
    ],
  });
  requested(world, 6, 'approved', {
    site: { unit: 52, plant: 73, warehouse: 84 },
    purpose: 'Stock for the monsoon',
    lines: [[5007, 20_000]],
  });
  requested(world, 3, 'waits for farida', {
    purpose: 'Laptops for two new colleagues',
    lines: [[5011, 2]],
  });
  requested(world, 1, 'waits for nadia', {
    site: { warehouse: 82 },
    purpose: 'মোটর মেরামত: the kiln fan runs hot',
    lines: [
      [5009, 1, 'Kiln fan, 22 kW'],
      [5010, 4, 'Control room'],
    ],
  });
  // Of today, so that the report has lines on the first of a month too.
  requested(world, 0, 'approved', {
    purpose: 'Bearings for the crusher',
    lines: [
      [5001, 16],
      [5004, 6],
    ],
  });
}

export const procurementChapters = {
  'an ordinary day': anOrdinaryDay,
  'request approved': (world: World) => void requested(world, 0, 'approved'),
  'long lists'(world: World) {
    // Ninety requests of one line each make a long list, while the single request after them has a
    // line for every bolt, two hundred in all.
    for (const bolt of BOLT_IDS.slice(0, 90))
      requested(world, 0, 'waits for nadia', { purpose: 'Refill', lines: [[bolt, 500]] });
    // The return type is spelled out because TypeScript would otherwise infer `number[]`, which
    // does not fit a line's tuple.
    const lines = BOLT_IDS.map((bolt): [number, number] => [bolt, 100]);
    requested(world, 0, 'approved', { purpose: 'Every bolt of the store', lines });
  },
};
