/*
 * Takes in goods of approved orders, and works out what is still to come, what a receipt is worth
 * and how much of each request has arrived. `receive` checks the order, the site and the papers,
 * has `linesOf` check the goods, and only then stores the receipt. No running balance is kept:
 * `restOf` subtracts the stored receipts from the order's line each time, so storing a receipt is
 * what lowers it.
 */
import { checkFiles } from '../files';
import type { Person } from '../people';
import { sum, tidy } from '../sums';
import { today, type Day } from '../time';
import { nextId, Refusal, type Id, type World } from '../world';
import { deliveriesOf } from './deliveries';
import { item } from './items';
import {
  findOrder,
  orderOf,
  orders,
  orderStatusOf,
  requestLineOf,
  RETURN_ORDER,
  type Order,
  type OrderLine,
} from './orders';
import { LOCATIONS, receipts, receivedOf, type Receipt } from './receipts';
import { documentCode } from './requests';
import { checkSite, type Site } from './sites';
import { currency } from './suppliers';
import type { Taking } from './taken';

/** A little more than was ordered may be taken in: this share of the order's quantity. */
const TOLERANCE = 0.05;

/** What is still to come of a line; below 0 once more has come than was ordered. */
export const restOf = (world: World, { id, quantity }: OrderLine) =>
  tidy(quantity - receivedOf(world, id));

/**
 * With 100 ordered and 60 received, 40 + 5 = 45 may still come. The tolerance is a share of the
 * whole order line, not of the rest, so several receipts cannot each use it anew.
 */
const mostOf = (world: World, line: OrderLine) =>
  sum([restOf(world, line), line.quantity * TOLERANCE]);

/** A fully received order stays open for what may come on top, until it is closed. */
export const ordersToReceive = (world: World) =>
  orders(world).filter(
    (one) => one.type !== RETURN_ORDER && orderStatusOf(world, one) === 'Approved',
  );

export type ReceiptWish = Pick<
  Receipt,
  'order' | 'vatChallan' | 'vat' | 'gateEntry' | 'comments'
> & {
  /**
   * The purchase organization is not asked for; `receive` compares the other three parts with the
   * order's site.
   */
  site: Omit<Site, 'org'>;
  challan: { number: string; date: Day | undefined };
  lines: {
    /** The order's line, or that of a delivery with which its goods came. */
    source: Id;
    item: Id;
    quantity: number;
    location: Id;
  }[];
};

function linesOf(world: World, order: Order, wish: ReceiptWish) {
  // A `source` is looked up among the deliveries of this order first. If it is found there, `of`
  // leads to the order's line; otherwise it is taken as the id of the order's line itself.
  const sent = deliveriesOf(world, order.id).flatMap((delivery) => delivery.lines);
  const lines = wish.lines.map(({ source, item: id, quantity, location }) => {
    const delivered = sent.find((one) => one.id === source);
    const line = order.lines.find((one) => one.id === (delivered?.of ?? source) && one.item === id);
    if (!line) throw new Refusal(`${item(id).name} is no line of this order.`);
    const { name, uom } = item(line.item);
    // Written as a negation so that NaN is refused too. Zero passes, as a line of which nothing
    // came, and is dropped below.
    if (!(quantity >= 0)) throw new Refusal(`${name} has no quantity.`);
    if (!LOCATIONS.some((one) => one.id === location && one.warehouse === order.site.warehouse))
      throw new Refusal(`${name} has no place in this warehouse.`);
    return { line, delivered: delivered?.id, name, uom, quantity, location };
  });
  const taken = lines.filter(({ quantity }) => quantity > 0);
  if (taken.length === 0) throw new Refusal('Nothing was received.');
  for (const { line, name, uom } of taken) {
    // One order line may be received in several parts, from different deliveries or into different
    // locations, so the limit holds for their sum: where 45 may come, 30 and 20 are refused
    // together. Comparing `line` by identity works because all parts found the same object in
    // `order.lines`.
    const all = sum(taken.filter((one) => one.line === line).map(({ quantity }) => quantity));
    const most = mostOf(world, line);
    if (all > most) throw new Refusal(`Only ${Math.max(most, 0)} ${uom.name} of ${name} may come.`);
  }
  return taken.map(({ line, delivered, quantity, location }) => ({
    id: nextId(world),
    line: line.id,
    delivered,
    quantity,
    location,
  }));
}

export function receive(world: World, actor: Person, wish: ReceiptWish, files: string[]): Receipt {
  const { order: id, site, challan, lines: _, ...papers } = wish;
  const order = findOrder(world, id);
  // `includes` compares identity, which holds as long as both lookups answer the stored order
  // itself.
  if (!order || !ordersToReceive(world).includes(order))
    throw new Refusal('This order is not open for receipt.');
  checkSite(actor, order.site);
  if ((['unit', 'plant', 'warehouse'] as const).some((part) => site[part] !== order.site[part]))
    throw new Refusal(`${order.code} is for another warehouse.`);
  const { number, date } = challan;
  if (!number || !date) throw new Refusal('The challan has no number or date.');
  if (!(wish.vat >= 0)) throw new Refusal('The VAT cannot be below 0.');
  checkFiles(world, files);
  // `linesOf` may still refuse here, before the push, and then no receipt is stored.
  const receipt = {
    ...papers,
    order: id,
    challan: { number, date },
    lines: linesOf(world, order, wish),
    files,
    id: nextId(world),
    code: documentCode(world, 'GRN', order.site, receipts(world).length + 1),
    by: actor.id,
    dated: today(world),
  };
  receipts(world).push(receipt);
  return receipt;
}

/** A receipt's lines with what they are worth in taka, without VAT. The books know no other currency. */
export function valued(world: World, receipt: Receipt) {
  const order = orderOf(world, receipt);
  const { inTaka } = currency(order.currency);
  return receipt.lines.map((line) => {
    const ordered = order.lines.find((one) => one.id === line.line)!;
    // 10 pieces at a price of 2.5, in a currency worth 110 taka, come to 2750.
    return { ...line, ordered, value: tidy(ordered.price * line.quantity * inTaka) };
  });
}

/** What has arrived of requests. */
export const received = (world: World): Taking[] =>
  receipts(world).flatMap((document) => {
    const order = orderOf(world, document);
    return document.lines.flatMap(({ line: id, quantity }) => {
      const line = requestLineOf(
        world,
        order,
        order.lines.find((one) => one.id === id)!,
      );
      // Goods whose order line leads back to no request line count towards no request.
      return line === undefined ? [] : [{ as: 'received' as const, line, quantity, document }];
    });
  });
