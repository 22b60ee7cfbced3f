/*
 * Answers what staff ask when goods arrive, and takes in the receipt they post. The reads about a
 * single order go through openOrder, so an order that is not open, or lies at a site the caller
 * does not work for, gives an empty list instead of an error. Lines are shaped by openLine, either
 * straight from the order or by way of deliveredLines for one delivery. The id a line is given
 * there returns in the posted row, where wishIn gathers the head and rows into a ReceiptWish and
 * checks their values before receive gets them.
 */
import { matches, option } from '../../core/answers';
import { nameIn } from '../../world/organisation';
import { deliveriesOf, findDelivery } from '../../world/procurement/deliveries';
import { item, itemsFor, STANDARD_PR } from '../../world/procurement/items';
import {
  figuresOf,
  findOrder,
  orderOf,
  type Order,
  type OrderLine,
} from '../../world/procurement/orders';
import { LOCATIONS, receipts, receivedOf } from '../../world/procurement/receipts';
import {
  ordersToReceive,
  receive,
  restOf,
  type ReceiptWish,
} from '../../world/procurement/receiving';
import { FOREIGN, ORGANISATIONS, worksFor } from '../../world/procurement/sites';
import { currency, SUPPLIERS } from '../../world/procurement/suppliers';
import { quantityOf, sum, tidy } from '../../world/sums';
import { Refusal, type World } from '../../world/world';
import { acting, type Call, type Subject } from '../subject';
import { forStaff } from './bids';
import { isAt, itemFields, siteIn } from './wire';

// What can be received.

const vatOf = (line: OrderLine) => figuresOf(line).vatAmount;

/**
 * The order as a choice in a list, with its money summed up. productCost and vatAmount are added
 * up afresh from the lines, while the charges are copied from the order. isDeliveryCreated turns
 * true with the first delivery and says nothing of whether it has arrived.
 */
const referenceOption = (world: World, order: Order) => ({
  ...option({ id: order.id, name: order.code }),
  supplierId: order.partner,
  supplierName: nameIn(SUPPLIERS, order.partner),
  purchaseOrganizationId: order.site.org,
  purchaseOrganizationName: nameIn(ORGANISATIONS, order.site.org),
  grossDiscount: order.charges.discount,
  freight: order.charges.freight,
  commission: order.charges.commission,
  othersCharge: order.charges.other,
  productCost: sum(order.lines.map((line) => figuresOf(line).amount)),
  vatAmount: sum(order.lines.map(vatOf)),
  crrencyCode: currency(order.currency).code,
  isDeliveryCreated: deliveriesOf(world, order.id).length > 0,
});

/** `id` comes back with what is received of the line. `rest` is what is still to come from there. */
function openLine(world: World, { site }: Order, line: OrderLine, id = line.id, rest?: number) {
  // The item fields that need the prefixed names below are taken out one by one; whatever else
  // itemFields returns passes through under its own name by way of classes.
  const { itemId, itemName, itemCode, uoMid, uoMname, itemDescription, ...classes } = itemFields(
    item(line.item),
  );
  // numReceiveQty is looked up by the order line's own id, even when id is that of a delivery
  // line. For a delivery it therefore tells what has come of the whole order line, while
  // numRestQty can be narrowed to the delivery by rest. A rest of 0 is kept, since ?? gives way to
  // restOf for a missing value but not for zero.
  return {
    intItemId: itemId,
    strItemCode: itemCode,
    strItemName: itemName,
    strItemDescription: itemDescription,
    ...classes,
    numOrderQty: line.quantity,
    numReceiveQty: receivedOf(world, line.id),
    numRestQty: rest ?? restOf(world, line),
    numBasePrice: line.price,
    numDiscount: 0,
    numVatAmount: vatOf(line),
    intUoMId: uoMid,
    strUoMName: uoMname,
    intReferenceId: id,
    strPurchaseDescription: line.description,
    locationddl: LOCATIONS.filter(({ warehouse }) => warehouse === site.warehouse).map((one) => ({
      ...option(one),
      binNumber: one.bin,
    })),
  };
}

/** What was sent with one delivery and has not arrived yet. */
function deliveredLines(world: World, id: number) {
  const delivery = findDelivery(world, id);
  const order = delivery && orderOf(world, delivery);
  // With an unknown delivery the list is empty and the callback does not run, which is why order
  // can be asserted inside it. The second assertion relies on sent.of naming a line of the same
  // order.
  return (delivery?.lines ?? []).map((sent) => {
    const line = order!.lines.find((one) => one.id === sent.of)!;
    // Receipts point back at the delivery line they were booked against, so all receipts are
    // searched for that id. Goods booked against the order line itself do not count here; restOf
    // brings them in below.
    const arrived = receipts(world)
      .flatMap(({ lines }) => lines)
      .filter(({ delivered }) => delivered === sent.id);
    // The smaller of two limits holds. If 10 were sent and 4 of them arrived, 6 are left of the
    // delivery; but if the order line has just 3 to come, because other receipts filled it, the
    // answer is 3.
    const rest = Math.min(tidy(sent.quantity - quantityOf(arrived)), restOf(world, line));
    return openLine(world, order!, line, sent.id, rest);
  });
}

/**
 * Gives undefined both for an order with nothing to receive and for one at a site where the caller
 * does not work; the callers answer either with an empty list.
 */
const openOrder = ({ world, me }: Call, id: number) =>
  ordersToReceive(world).find((one) => one.id === id && worksFor(me, one.site));

/** A supplier's deliveries of which something is still to come. The foreign ones go by their invoice. */
const sentWith = (call: Call, id: number, isForeign: boolean) => {
  const order = openOrder(call, id);
  // Each of the two delivery lists passes its own isForeign, so asking the wrong one for an order
  // yields nothing rather than deliveries of the other kind.
  if (!order || (order.site.org === FOREIGN) !== isForeign) return [];
  // A delivery stays in the list while at least one of its lines has a rest above zero, and drops
  // out once everything has arrived or the order lines are filled otherwise.
  return deliveriesOf(call.world, id)
    .filter((one) => deliveredLines(call.world, one.id).some(({ numRestQty }) => numRestQty > 0))
    .map(({ id: delivery, code }) => option({ id: delivery, name: code }));
};

/** Of the delivery, if one is named; else all lines of the order. */
function openLines(call: Call, id: number, delivery: number) {
  const order = openOrder(call, id);
  if (!order) return [];
  // A delivery of 0 means that none was named. Lines that are already complete are listed too,
  // with their rest as restOf gives it.
  if (delivery === 0) return order.lines.map((line) => openLine(call.world, order, line));
  // The delivery must belong to the order that was checked above. Without this comparison a caller
  // could name an order of their own and read the lines of somebody else's delivery.
  return findDelivery(call.world, delivery)?.order === id
    ? deliveredLines(call.world, delivery)
    : [];
}

// What is received.

/** The app prices the lines by itself, and has to come to the same sums. */
function wishIn({ world, body }: Call): ReceiptWish {
  const head = body.record('objHeader');
  // The organisation is taken off because the wish carries the site without it.
  const { org: _, ...site } = siteIn(head);
  const order = findOrder(world, head.int('referenceId'));
  // In the head referenceId is the order, but in a row it is the id that openLine handed out: an
  // order line's, or a delivery line's if the goods were listed by delivery.
  const lines = body.list('objRow').map((row) => ({
    source: row.int('referenceId'),
    item: row.int('itemId'),
    quantity: row.number('numTransactionQuantity'),
    location: row.int('inventoryLocationId'),
    value: row.number('monTransactionValue'),
  }));
  // An item may stand on several order lines at different prices, so a value passes if it fits one
  // of them. At a price of 400, a quantity of 2.5 must be worth 1000, give or take less than 0.001
  // for floating point. If the order is unknown or does not hold the item, there is no price to
  // compare with and this loop lets the row pass.
  for (const { item: id, quantity, value } of lines) {
    const prices = order?.lines.filter((line) => line.item === id).map(({ price }) => price) ?? [];
    if (prices.length > 0 && !prices.some((price) => Math.abs(price * quantity - value) < 0.001))
      throw new Refusal(`The value of ${item(id).name} is not its price times its quantity.`);
  }
  return {
    order: head.int('referenceId'),
    site,
    challan: { number: head.text('challan'), date: head.day('challanDateTime') },
    vatChallan: head.text('vatChallan'),
    vat: head.number('vatAmount'),
    gateEntry: head.text('gateEntryNo'),
    comments: head.text('comments'),
    lines,
  };
}

export const receiving: Subject = {
  'GET /PurchaseReceive/GetReferenceNoForReceiveInventory': forStaff(({ world, me, query }) =>
    ordersToReceive(world)
      .filter(({ site }) => worksFor(me, site) && isAt(site, siteIn(query)))
      .filter(({ code }) => matches(query.text('search'), code))
      .map((order) => referenceOption(world, order))
      .reverse(),
  ),

  'GET /PurchaseReceive/GetItemForPOByShipmentId': forStaff((call) =>
    openLines(call, call.query.int('purchaseOrderId'), call.query.int('shipmentId')),
  ),
  'GET /PurchaseReceive/GetImportShipmentDDL': forStaff((call) =>
    sentWith(call, call.query.int('purchaseOrderId'), true),
  ),
  'GET /PurchaseReceive/GetSupplierDeliveryDDL': forStaff((call) => ({
    data: sentWith(call, call.query.int('referenceId'), false),
  })),
  'GET /PurchaseReceive/GetSupplierDeliveryItemsForGRN': forStaff((call) => {
    const id = call.query.int('supplierDeliveryId');
    // The app names just the delivery here, so the order is found from it. An unknown delivery
    // leads to order id 0, and to an empty list as long as no order has that id.
    return { data: openLines(call, findDelivery(call.world, id)?.order ?? 0, id) };
  }),
  'GET /PurchaseReceive/GetItemForReceiveInventory': forStaff(({ query }) =>
    itemsFor(STANDARD_PR)
      .filter(({ name, code }) => matches(query.text('search'), name, code))
      .map((one) => ({ ...option(one), ...itemFields(one) })),
  ),

  'POST /PurchaseReceive/CreateReceiveInventoryTransaction': forStaff(
    acting((call) => {
      // Each image is passed on by its id alone; the post holds no file contents that are read
      // here.
      const files = call.body.list('images').map((row) => row.text('imageId'));
      return `${receive(call.world, call.me, wishIn(call), files).code} created.`;
    }),
  ),
};
