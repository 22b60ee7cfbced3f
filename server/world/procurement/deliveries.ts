import type { Person } from '../people';
import { quantityOf, tidy } from '../sums';
import { today, type Day } from '../time';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';
import { item } from './items';
import { orders, orderStatusOf, type Order, type OrderLine } from './orders';
import { receivedOf, receipts, type Receipt } from './receipts';
import { documentCode } from './requests';

type DeliveryLine = {
  id: Id;
  /** The order's line: an item may stand in two of them. */
  of: Id;
  quantity: number;
};

/** What a supplier has sent of an order. Whether it has arrived, the store's receipts say. */
export type Delivery = { id: Id; code: string; order: Id; on: Day; lines: DeliveryLine[] };

export const deliveries = recordsOf<Delivery>();

export const findDelivery = (world: World, id: Id) =>
  deliveries(world).find((one) => one.id === id);

/** Oldest first. */
export const deliveriesOf = (world: World, order: Id) =>
  deliveries(world).filter((one) => one.order === order);

export const deliveredOf = (world: World, { id }: OrderLine) =>
  quantityOf(deliveries(world).flatMap(({ lines }) => lines.filter(({ of }) => of === id)));

/** The store may have taken goods in without a delivery: they have come all the same. */
export const restToDeliver = (world: World, line: OrderLine) => {
  const come = Math.max(deliveredOf(world, line), receivedOf(world, line.id));
  return Math.max(tidy(line.quantity - come), 0);
};

/** The store may take in the goods of one delivery bit by bit. */
export const receiptsOfDelivery = (world: World, { lines }: Delivery) =>
  receipts(world).filter((receipt) =>
    receipt.lines.some(({ delivered }) => lines.some(({ id }) => id === delivered)),
  );

/** The deliveries with which the goods of a receipt came, oldest first. */
export const deliveriesIn = (world: World, receipt: Receipt) =>
  deliveriesOf(world, receipt.order).filter((delivery) =>
    receiptsOfDelivery(world, delivery).includes(receipt),
  );

/** A supplier delivers its own approved orders, until the buyer closes them. */
export const ordersToDeliver = (world: World, { partner }: Person): Order[] =>
  orders(world).filter(
    (order) => order.partner === partner && orderStatusOf(world, order) === 'Approved',
  );

/** A line may be left out, or stand there with nothing delivered. */
export function deliver(
  world: World,
  actor: Person,
  id: Id,
  wishes: { of: Id; quantity: number }[],
): Delivery {
  const order = ordersToDeliver(world, actor).find((one) => one.id === id);
  if (!order) throw new Refusal('There is no such order to deliver.');
  if (new Set(wishes.map(({ of }) => of)).size < wishes.length)
    throw new Refusal('A line was named twice.');
  for (const { of, quantity } of wishes) {
    const line = order.lines.find((one) => one.id === of);
    if (!line) throw new Refusal('A line belongs to another order.');
    const { name } = item(line.item);
    if (!(quantity >= 0)) throw new Refusal(`${name} has no quantity.`);
    if (quantity > restToDeliver(world, line))
      throw new Refusal(`Less of ${name} is still to be delivered.`);
  }
  const sent = wishes.filter(({ quantity }) => quantity > 0);
  if (sent.length === 0) throw new Refusal('A delivery needs at least one item.');

  const delivery = {
    id: nextId(world),
    code: documentCode(world, 'DEL', order.site, deliveries(world).length + 1),
    order: id,
    on: today(world),
    lines: sent.map((line) => ({ ...line, id: nextId(world) })),
  };
  deliveries(world).push(delivery);
  return delivery;
}
