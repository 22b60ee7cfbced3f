/*
 * Tells which later stages a set of orders has reached, by comparing their lines and receipts with
 * what was delivered, received and paid.
 */
import { bills } from '../../world/procurement/bills';
import { restToDeliver } from '../../world/procurement/deliveries';
import type { Order, OrderLine } from '../../world/procurement/orders';
import { receiptsOf } from '../../world/procurement/receipts';
import { restOf } from '../../world/procurement/receiving';
import type { World } from '../../world/world';

/** The stages of a purchase that follow its approved orders: each is reached once nothing is left. */
export function laterStages(world: World, ordered: Order[]) {
  const lines = ordered.flatMap((order) => order.lines);
  // Without the length check, every would hold for an empty list, and a purchase with no orders
  // would count as finished.
  const all = (isDone: (line: OrderLine) => boolean) => lines.length > 0 && lines.every(isDone);
  const hasArrived = all((line) => restOf(world, line) <= 0);
  // Ids of the receipts covered by paid bills. One unpaid receipt among several keeps the payment
  // stage open.
  const paid = new Set(bills(world).flatMap((bill) => (bill.paid ? bill.receipts : [])));
  const receipts = ordered.flatMap(({ id }) => receiptsOf(world, id));
  return {
    isSupplierDeliveryCompleted: hasArrived || all((line) => restToDeliver(world, line) === 0),
    isGateReceiveCompleted: hasArrived,
    isGRNCompleted: hasArrived,
    isPaymentCompleted: hasArrived && receipts.every(({ id }) => paid.has(id)),
  };
}
