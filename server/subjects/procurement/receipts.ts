import { done, matches, option, paged, refused } from '../../core/answers';
import { findFile } from '../../world/files';
import { nameIn } from '../../world/organisation';
import { person } from '../../world/people';
import { deliveriesOf, findDelivery } from '../../world/procurement/deliveries';
import { item, itemsFor, STANDARD_PR } from '../../world/procurement/items';
import { journalCodeOf } from '../../world/procurement/ledger';
import { figuresOf, findOrder, type Order, type OrderLine } from '../../world/procurement/orders';
import {
  LOCATIONS,
  receipts,
  receiptsOf,
  receivedOf,
  type Receipt,
} from '../../world/procurement/receipts';
import {
  ordersToReceive,
  receive,
  restOf,
  valued,
  type ReceiptWish,
} from '../../world/procurement/receiving';
import { FOREIGN, LOCAL, ORGANISATIONS, WAREHOUSES } from '../../world/procurement/sites';
import { currency, SUPPLIERS } from '../../world/procurement/suppliers';
import { quantityOf, sum, tidy } from '../../world/sums';
import { midnight } from '../../world/time';
import { Refusal, type World } from '../../world/world';
import { acting, type Call, type Subject } from '../subject';
import { forStaff } from './bids';
import { isAt, itemFields, siteFields, siteIn } from './wire';

// What can be received.

const vatOf = (line: OrderLine) => figuresOf(line).vatAmount;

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
  const { itemId, itemName, itemCode, uoMid, uoMname, itemDescription, ...classes } = itemFields(
    item(line.item),
  );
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
  const order = delivery && findOrder(world, delivery.order);
  return (delivery?.lines ?? []).map((sent) => {
    const line = order!.lines.find((one) => one.id === sent.of)!;
    const arrived = receipts(world)
      .flatMap(({ lines }) => lines)
      .filter(({ delivered }) => delivered === sent.id);
    const rest = Math.min(tidy(sent.quantity - quantityOf(arrived)), restOf(world, line));
    return openLine(world, order!, line, sent.id, rest);
  });
}

const openOrder = ({ world, me }: Call, id: number) =>
  ordersToReceive(world).find((one) => one.id === id && me.erpUnits.includes(one.site.unit));

/** A supplier's deliveries of which something is still to come. The foreign ones go by their invoice. */
const sentWith = (call: Call, id: number, org: number) => {
  const order = openOrder(call, id);
  if (order?.site.org !== org) return [];
  return deliveriesOf(call.world, id)
    .filter((one) => deliveredLines(call.world, one.id).some(({ numRestQty }) => numRestQty > 0))
    .map(({ id: delivery, code }) => option({ id: delivery, name: code }));
};

/** Of the delivery, if one is named; else all lines of the order. */
function openLines(call: Call, id: number, delivery: number) {
  const order = openOrder(call, id);
  if (!order) return [];
  if (delivery === 0) return order.lines.map((line) => openLine(call.world, order, line));
  return findDelivery(call.world, delivery)?.order === id
    ? deliveredLines(call.world, delivery)
    : [];
}

// What is received.

/** The app prices the lines by itself, and has to come to the same sums. */
function wishIn({ world, body }: Call): ReceiptWish {
  const head = body.record('objHeader');
  const { org: _, ...site } = siteIn(head);
  const order = findOrder(world, head.int('referenceId'));
  const lines = body.list('objRow').map((row) => ({
    source: row.int('referenceId'),
    item: row.int('itemId'),
    quantity: row.number('numTransactionQuantity'),
    location: row.int('inventoryLocationId'),
    value: row.number('monTransactionValue'),
  }));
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

const readable = ({ world, me }: Call) =>
  receipts(world).filter(({ site }) => me.partner === undefined && me.erpUnits.includes(site.unit));

const totalOf = (world: World, receipt: Receipt) =>
  sum(valued(world, receipt).map(({ value }) => value));

const head = (receipt: Receipt) => ({
  inventoryTransactionId: receipt.id,
  inventoryTransactionCode: receipt.code,
  transactionDate: midnight(receipt.dated),
  gateEntryNo: receipt.gateEntry,
});

const landingRow = (world: World, receipt: Receipt) => ({
  inventoryTransactionId: receipt.id,
  inventoryTransactionCode: receipt.code,
  inventoryTransactionDate: midnight(receipt.dated),
  totalItem: receipt.lines.length,
  plantName: siteFields(receipt.site).plantName,
  referenceCode: findOrder(world, receipt.order)!.code,
});

function whole(world: World, receipt: Receipt) {
  const order = findOrder(world, receipt.order)!;
  const { businessUnitName, warehouseName } = siteFields(receipt.site);
  return {
    header: {
      ...head(receipt),
      transactionGroupName: 'Receive Inventory',
      transactionTypeName: 'Receive For PO To Open Stock',
      referenceTypeName: 'PO (Purchase Order)',
      referenceId: order.id,
      referenceCode: order.code,
      businessPartnerName: nameIn(SUPPLIERS, order.partner),
      businessUnitName,
      warehouseName,
      warehouseAddress: WAREHOUSES.find(({ id }) => id === receipt.site.warehouse)?.address,
      personnelName: person(world, receipt.by).name,
      requestedByName: person(world, order.by).name,
      adjustmentJournalCode: journalCodeOf(receipt),
      challan: receipt.challan.number,
      challanDateTime: midnight(receipt.challan.date),
      vatChallan: receipt.vatChallan,
      vatAmount: receipt.vat,
      othersCharge: tidy(order.charges.other * currency(order.currency).inTaka),
      totalAmount: totalOf(world, receipt),
      totalQuantity: quantityOf(receipt.lines),
      currencyCode: 'BDT',
      comments: receipt.comments,
    },
    attachmentList: receipt.files.map((attachmentId) => ({ attachmentId })),
    rowList: valued(world, receipt).map(({ ordered, quantity, location, value }) => {
      const { name, uom } = item(ordered.item);
      const place = LOCATIONS.find(({ id }) => id === location);
      return {
        itemName: name,
        uoMname: uom.name,
        numTransactionQuantity: quantity,
        monTransactionValue: value,
        strBinNo: place?.bin,
        inventoryLocationName: place?.name,
      };
    }),
  };
}

export const goodsReceipts: Subject = {
  'GET /PurchaseReceive/GetReferenceNoForReceiveInventory': forStaff(({ world, me, query }) =>
    ordersToReceive(world)
      .filter(({ site }) => me.erpUnits.includes(site.unit) && isAt(site, siteIn(query)))
      .filter(({ code }) => matches(query.text('search'), code))
      .map((order) => referenceOption(world, order))
      .reverse(),
  ),

  'GET /PurchaseReceive/GetItemForPOByShipmentId': forStaff((call) =>
    openLines(call, call.query.int('purchaseOrderId'), call.query.int('shipmentId')),
  ),
  'GET /PurchaseReceive/GetImportShipmentDDL': forStaff((call) =>
    sentWith(call, call.query.int('purchaseOrderId'), FOREIGN),
  ),
  'GET /PurchaseReceive/GetSupplierDeliveryDDL': forStaff((call) => ({
    data: sentWith(call, call.query.int('referenceId'), LOCAL),
  })),
  'GET /PurchaseReceive/GetSupplierDeliveryItemsForGRN': forStaff((call) => {
    const id = call.query.int('supplierDeliveryId');
    return { data: openLines(call, findDelivery(call.world, id)?.order ?? 0, id) };
  }),
  'GET /PurchaseReceive/GetItemForReceiveInventory': forStaff(({ query }) =>
    itemsFor(STANDARD_PR)
      .filter(({ name, code }) => matches(query.text('search'), name, code))
      .map((one) => ({ ...option(one), ...itemFields(one) })),
  ),

  'POST /PurchaseReceive/CreateReceiveInventoryTransaction': forStaff(
    acting((call) => {
      const files = call.body.list('images').map((row) => row.text('imageId'));
      return `${receive(call.world, call.me, wishIn(call), files).code} created.`;
    }),
  ),

  'GET /PurchaseReceive/GetReceiveInventoryLanding': forStaff((call) => {
    const { world, query } = call;
    const [first = '', last = '9'] = [query.day('fromDate'), query.day('toDate')];
    const wanted = readable(call)
      .filter(({ site }) => isAt(site, siteIn(query)))
      .filter(({ dated }) => first <= dated && dated <= last)
      .map((receipt) => landingRow(world, receipt))
      .filter((row) =>
        matches(query.text('search'), row.inventoryTransactionCode, row.referenceCode),
      )
      .reverse();
    return paged(wanted, query, (row) => row);
  }),

  'GET /PurchaseReceive/GetInventoryTransactionDetails': (call) => {
    const id = call.query.int('inventoryTransactionId');
    const receipt = readable(call).find((one) => one.id === id);
    return receipt ? whole(call.world, receipt) : refused('There is no such receipt.');
  },

  'GET /PurchaseReceive/GetInventoryReceiveReportDetails': forStaff(({ world, me, query }) => {
    const order = findOrder(world, query.int('poId'));
    if (!order || !me.erpUnits.includes(order.site.unit))
      return refused('There is no such purchase order.');
    return {
      itemDetails: receiptsOf(world, order.id).map((receipt) => ({
        ...head(receipt),
        challanNo: receipt.challan.number,
        challanDate: midnight(receipt.challan.date),
        totalQuantity: quantityOf(receipt.lines),
        totalAmount: totalOf(world, receipt),
      })),
      itemSummary: order.lines.map((line) => ({
        itemName: item(line.item).name,
        uomName: item(line.item).uom.name,
        orderQuanttity: line.quantity,
        receiveQuanttity: receivedOf(world, line.id),
      })),
    };
  }),

  // The whole set of a receipt's files: what is not sent again is gone.
  'POST /PurchaseReceive/CreateInventoryDocumentAttachment': forStaff((call) => {
    const rows = call.body.list();
    const receipt = readable(call).find(({ id }) => id === rows[0]?.int('referenceId'));
    const files = [...new Set(rows.map((row) => row.text('documentId')))];
    if (!receipt || rows.some((row) => row.int('referenceId') !== receipt.id))
      return refused('There is no such receipt.');
    if (!files.every((key) => findFile(call.world, key))) return refused('There is no such file.');
    receipt.files = files;
    return done('Attachment saved.');
  }),
};
