/*
 * Lets a supplier see the orders it has to deliver, place deliveries against them and bill what
 * has been received. Reads of one order go through `ofOrder`, which searches the caller's own
 * deliverable orders, and the row builders then combine figures from orders, deliveries, receipts
 * and bills. The two posts check the shape of the request and leave the rules on quantities and
 * billing to `deliver` and `billDeliveries`. Quantities are tracked by order line, not by item,
 * because an item may stand in two lines.
 */
import { refused } from '../../core/answers';
import { nameIn } from '../../world/organisation';
import { billDeliveries } from '../../world/procurement/billing';
import { isBilled, worthOf } from '../../world/procurement/bills';
import {
  deliver,
  deliveredOf,
  deliveriesIn,
  deliveriesOf,
  ordersToDeliver,
  receiptsOfDelivery,
  restToDeliver,
  type Delivery,
} from '../../world/procurement/deliveries';
import { item } from '../../world/procurement/items';
import { orderStatusOf, orderTotal, type Order } from '../../world/procurement/orders';
import { receivedInAll, receivedOf, type Receipt } from '../../world/procurement/receipts';
import { valued } from '../../world/procurement/receiving';
import { currency, SUPPLIERS } from '../../world/procurement/suppliers';
import { quantityOf, sum, tidy } from '../../world/sums';
import { midnight } from '../../world/time';
import { Refusal, type World } from '../../world/world';
import { acting, type Call, type Subject } from '../subject';
import { itemFields, siteFields } from './wire';

const delivered = (world: World, { lines }: Order) =>
  sum(lines.map((line) => deliveredOf(world, line)));

/**
 * Delivered and received quantities are counted apart, as the store can take in goods without a
 * delivery. An order may thus show 11 received and 0 delivered.
 */
const orderRow = (world: World, order: Order) => ({
  purchaseOrderId: order.id,
  purchaseOrderCode: order.code,
  purchaseOrderDate: midnight(order.dated),
  status: orderStatusOf(world, order),
  businessPartnerId: order.partner,
  businessPartnerName: nameIn(SUPPLIERS, order.partner),
  ...siteFields(order.site),
  totalItems: order.lines.length,
  // No currency goes with it, so it is in taka.
  totalAmount: tidy(orderTotal(order) * currency(order.currency).inTaka),
  totalOrderQuantity: quantityOf(order.lines),
  totalDeliveredQuantity: delivered(world, order),
  totalReceiveQuantity: receivedInAll(world, order),
  isDeliveryCreated: deliveriesOf(world, order.id).length > 0,
});

/** Two deliveries may come with one receipt. What belongs to neither, such as its VAT, goes with the first. */
function shareOf(world: World, receipt: Receipt, delivery: Delivery) {
  // A valued line points by `delivered` to the delivery line it came from. Goods received without
  // a delivery match none and add nothing here.
  const valueOf = ({ lines }: Delivery) =>
    sum(
      valued(world, receipt)
        .filter(({ delivered: id }) => lines.some((line) => line.id === id))
        .map(({ value }) => value),
    );
  // The delivery is compared with the first one by identity, so `deliveriesIn` has to hand out the
  // same objects that callers pass in.
  const [first, ...others] = deliveriesIn(world, receipt);
  if (delivery !== first) return valueOf(delivery);
  // Taking the others from the receipt's full worth makes the shares add up to it. With goods of
  // 600 and 800 and a VAT of 90, the receipt is worth 1490; the second delivery gets 800 and the
  // first 1490 - 800 = 690.
  return tidy(worthOf(world, receipt) - sum(others.map(valueOf)));
}

function deliveryRow(world: World, delivery: Delivery) {
  const arrived = receiptsOfDelivery(world, delivery);
  // A delivery may arrive in several receipts, each billed or not on its own.
  const unbilled = arrived.filter((receipt) => !isBilled(world, receipt));
  const own = new Set(delivery.lines.map(({ id }) => id));
  // A receipt can also hold lines of another delivery or of none, so only those that point to this
  // delivery's lines are counted. A missing `delivered` is not in the set and falls out, despite
  // the assertion.
  const ownLines = arrived.flatMap(({ lines }) => lines.filter((one) => own.has(one.delivered!)));
  // While something is unbilled, the amount is what can still be billed; after that it is all that
  // was. With receipts of 600 and 200, it is 800 at first, 200 once the 600 is billed, and 800
  // again when both are.
  const worth = (unbilled.length > 0 ? unbilled : arrived).map((one) =>
    shareOf(world, one, delivery),
  );
  // With nothing received, `unbilled` is empty too, so the submitted flag must also ask whether
  // anything has arrived.
  return {
    supplierDeliveryId: delivery.id,
    supplierDeliveryCode: delivery.code,
    supplierDeliveryDate: midnight(delivery.on),
    totalDeliveredQuantity: quantityOf(delivery.lines),
    totalReceiveQuantity: quantityOf(ownLines),
    isGRNCreated: arrived.length > 0,
    isBillSubmitted: arrived.length > 0 && unbilled.length === 0,
    billAmount: sum(worth),
  };
}

/** An operation on one order, which answers only the supplier who has to deliver it. */
const ofOrder = (answer: (world: World, order: Order) => unknown) => (call: Call) => {
  const id = call.query.int('purchaseOrderId');
  // The search covers only what this caller has to deliver, so another supplier's order, an
  // unapproved one and an unknown id all end in the same refusal.
  const order = ordersToDeliver(call.world, call.me).find((one) => one.id === id);
  return order ? answer(call.world, order) : refused('There is no such order to deliver.');
};

/**
 * Reads take the supplier from the signed-in caller. The two landings are reversed after `map`, on
 * a new array, so the world's lists stay as they are.
 */
export const supplierDeliveries: Subject = {
  // The token says who asks, whatever the query claims.
  'GET /QuotationAndNegotiation/GetOrderDeliveryLanding': ({ world, me }) =>
    ordersToDeliver(world, me)
      .map((order) => orderRow(world, order))
      .reverse(),

  'GET /QuotationAndNegotiation/GetDeliveryDetailsLanding': ofOrder((world, { id }) =>
    deliveriesOf(world, id)
      .map((delivery) => deliveryRow(world, delivery))
      .reverse(),
  ),

  'GET /QuotationAndNegotiation/GetDeliverySummary': ofOrder((world, order) => ({
    totalOrderQuantity: quantityOf(order.lines),
    totalDeliveredQuantity: delivered(world, order),
    totalReceivedQuantity: receivedInAll(world, order),
    summary: order.lines.map((line) => ({
      itemName: item(line.item).name,
      uoMname: item(line.item).uom.name,
      orderQuantity: line.quantity,
      deliveredQuantity: deliveredOf(world, line),
      receivedQuantity: receivedOf(world, line.id),
    })),
  })),

  // A delivery's row comes back with a `rowId` of its own, so the order's line has another name.
  'GET /QuotationAndNegotiation/GetItemsForOrderDelivery': ofOrder((world, order) =>
    order.lines.map((line) => ({
      purchaseOrderRowId: line.id,
      ...itemFields(item(line.item)),
      orderQuantity: line.quantity,
      deliveredQuantity: deliveredOf(world, line),
      restQuantity: restToDeliver(world, line),
    })),
  ),

  'POST /QuotationAndNegotiation/CreateAndUpdateSupplierDelivery': acting(({ world, me, body }) => {
    // Each row names a line of the order, not an item, which keeps two lines of the same item
    // apart.
    const rows = body.list('rowList').map((row) => ({
      of: row.int('purchaseOrderRowId'),
      quantity: row.number('deliveryQuantity'),
    }));
    // The client's total must equal the sum of its rows. The check comes before `deliver`, so a
    // mismatch places nothing.
    if (sum(rows.map(({ quantity }) => quantity)) !== body.number('totalDeliveryQuantity'))
      throw new Refusal('The quantities do not add up.');
    return `Delivery ${deliver(world, me, body.int('referenceId'), rows).code} placed.`;
  }),

  'POST /QuotationAndNegotiation/CreateBillSubmit': acting(({ world, me, body }) => {
    const rows = body.list();
    // A single row without the flag refuses the whole request before anything is billed. An empty
    // list passes this check and goes on to `billDeliveries`.
    if (!rows.every((row) => row.flag('isBillSubmitted')))
      throw new Refusal('Nothing was submitted.');
    const ids = rows.map((row) => row.int('supplierDeliveryId'));
    // The ids go over in one call and make one bill, so a delivery that cannot be billed holds
    // back the others with it.
    return `Bill ${billDeliveries(world, me, ids).code} submitted.`;
  }),
};
