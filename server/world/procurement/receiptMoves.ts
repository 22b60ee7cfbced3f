import { storePhoto } from '../papers';
import { person } from '../people';
import { today } from '../time';
import { listed, type Id, type World } from '../world';
import { findDelivery } from './deliveries';
import { findOrder } from './orders';
import { LOCATIONS, receipts } from './receipts';
import { receive, restOf, type ReceiptWish } from './receiving';

/** What matters to a test or a story. */
type ReceiptSketch = {
  /** For each line of the order, or of the delivery; by default all that is still to come. */
  quantities?: number[];
  /** The supplier's delivery with which the goods came. */
  delivery?: Id;
} & Partial<Omit<ReceiptWish, 'order' | 'site' | 'lines'>>;

export const receiptMoves = {
  /** Takes in goods of an approved order, and answers the receipt's id. Throws the rules' refusal. */
  'receive order'(world: World, login: string, order: Id, sketch: ReceiptSketch = {}) {
    const { quantities, delivery = 0, ...papers } = sketch;
    const { site, lines = [] } = findOrder(world, order) ?? {};
    const location = LOCATIONS.find((one) => one.warehouse === site?.warehouse)?.id ?? 0;
    const sent = findDelivery(world, delivery)?.lines.map(({ id, of, quantity }) => ({
      id,
      line: lines.find((line) => line.id === of)!,
      rest: quantity,
    }));
    const sources = sent ?? lines.map((line) => ({ id: line.id, line, rest: restOf(world, line) }));
    const wish: ReceiptWish = {
      order,
      site: site ?? { unit: 0, plant: 0, warehouse: 0 },
      challan: { number: `${order}`, date: today(world) },
      vatChallan: '',
      vat: 0,
      gateEntry: '',
      comments: '',
      lines: sources.map(({ id, line, rest }, place) => ({
        source: id,
        item: line.item,
        quantity: quantities ? (quantities[place] ?? 0) : Math.max(rest, 0),
        location,
      })),
      ...papers,
    };
    return receive(world, person(world, login), wish, []).id;
  },

  /** Answers the photo's key. */
  'photograph receipt'(world: World, id: Id) {
    const photo = storePhoto(world, 'Wet-bags.png').key;
    listed(receipts(world), id, 'receipt').files.push(photo);
    return photo;
  },
};
