import { person } from '../people';
import { today } from '../time';
import type { Id, World } from '../world';
import { findOrder } from './orders';
import { LOCATIONS } from './receipts';
import { receive, restOf, type ReceiptWish } from './receiving';

/** What matters to a test or a story. */
export type ReceiptSketch = {
  /** For each line of the order; by default all that is still to come. */
  quantities?: number[];
} & Partial<Omit<ReceiptWish, 'order' | 'site' | 'lines'>>;

export const receiptMoves = {
  /** Takes in goods of an approved order, and answers the receipt's id. Throws the rules' refusal. */
  'receive order'(world: World, login: string, order: Id, sketch: ReceiptSketch = {}) {
    const { quantities, ...papers } = sketch;
    const { site, lines = [] } = findOrder(world, order) ?? {};
    const location = LOCATIONS.find((one) => one.warehouse === site?.warehouse)?.id ?? 0;
    const wish: ReceiptWish = {
      order,
      site: site ?? { unit: 0, plant: 0, warehouse: 0 },
      challan: { number: `${order}`, date: today(world) },
      vatChallan: '',
      vat: 0,
      gateEntry: '',
      comments: '',
      lines: lines.map((line, place) => ({
        source: line.id,
        item: line.item,
        quantity: quantities ? (quantities[place] ?? 0) : Math.max(restOf(world, line), 0),
        location,
      })),
      ...papers,
    };
    return receive(world, person(world, login), wish, []).id;
  },
};
