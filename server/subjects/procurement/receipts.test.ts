/*
 * Tests the receiving of goods through the client's routes, from the lines an order or delivery
 * offers to the reports and the supplier's bill. Each test starts from an empty sandbox and mostly
 * from approvedOrder, whose one line of 40 at 250 is the base of the numbers below. The usual path
 * is to fetch the offered lines, turn them into rows with row, and send them with post. The checks
 * then read the rests back, so they also cover how receipts, orders, requests and deliveries
 * affect each other.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

type Reply = { statusCode: number; message: string };
type Row = Record<string, unknown>;
type Line = { intReferenceId: number; numRestQty: number; locationddl: { value: number }[] };

/**
 * Signs in anew at each call, so no client is carried over a reset of the sandbox.
 */
const imran = () => signedIn('imran');

beforeEach(() => sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' }));

/** 40 bearings at 250, with 15 per cent. */
function approvedOrder(sketch: object = {}, of?: number) {
  const order = sandbox.play(
    'raise order',
    'imran',
    { lines: [[5001, 40, 250, 15]], ...sketch },
    of,
  );
  // The order is approved at once, since the tests need one that is open for receiving. Passing of
  // raises it from an existing request.
  sandbox.play('approve document', order);
  return order;
}

/**
 * With a shipmentId of 0 the rests are those of the order itself; with a delivery's id they are
 * limited to that delivery.
 */
const linesOf = (purchaseOrderId: number, shipmentId = 0) =>
  imran().get<Line[]>('/PurchaseReceive/GetItemForPOByShipmentId', { purchaseOrderId, shipmentId });

const header = {
  businessUnitId: 4,
  plantId: 71,
  warehouseId: 81,
  challan: '77',
  challanDateTime: '2026-03-04',
};

const post = (objHeader: object, objRow: object[], images: object[] = []) =>
  imran().post<Reply>('/PurchaseReceive/CreateReceiveInventoryTransaction', {
    objHeader: { ...header, ...objHeader },
    objRow,
    images,
  });

/**
 * The value must be quantity times price, and 250 fits just the usual order. The spread comes
 * last, so a case can overwrite any field with a wrong one.
 */
const row = ({ intReferenceId, locationddl }: Line, quantity: number, change: object = {}) => ({
  referenceId: intReferenceId,
  itemId: 5001,
  numTransactionQuantity: quantity,
  monTransactionValue: 250 * quantity,
  inventoryLocationId: locationddl[0]!.value,
  ...change,
});

type Case = [said: string, quantity: number, head?: object, change?: object];

// The first two cases mark the limit: of 40 ordered, 42 may still be received, but 42.5 may not.
// Four pieces are worth 4 * 250 = 1000, so a value of 999 is refused. The head of a case is spread
// after the order's id, which is how referenceId 0 replaces it.
test.each<Case>([
  ['created', 42],
  ['Only 42 Pcs', 42.5],
  ['Nothing was received', 0],
  ['no quantity', -1],
  ['its price times', 4, {}, { monTransactionValue: 999 }],
  ['no line of this order', 4, {}, { referenceId: 1 }],
  ['no place in this warehouse', 4, {}, { inventoryLocationId: 831 }],
  ['another warehouse', 4, { warehouseId: 82 }],
  ['not open', 4, { referenceId: 0 }],
  ['challan', 4, { challan: '' }],
])('"%s" is said of a receipt of %d', async (said, quantity, head = {}, change = {}) => {
  const order = approvedOrder();
  const [line] = await linesOf(order);
  const reply = await post({ referenceId: order, ...head }, [row(line!, quantity, change)]);
  expect(reply.message).toContain(said);
  expect(reply.statusCode).toBe(said === 'created' ? 200 : 500);
});

test('an order arrives in parts, is told of everywhere, and gives back only what never came', async () => {
  // The request asks for 50 and the order takes 40 of them, so 10 stay open before anything
  // arrives.
  const request = sandbox.play('raise request', 'imran', { lines: [[5001, 50]] });
  sandbox.play('approve document', request);
  const order = approvedOrder({}, request);
  sandbox.play('receive order', 'imran', order, { quantities: [15] });
  expect((await linesOf(order))[0]).toMatchObject({ numReceiveQty: 15, numRestQty: 25 });

  const details = await imran().get<Row>('/PurchaseOrder/GetPurchaseOrderDetails', {
    purchaseOrderId: order,
  });
  expect(details).toMatchObject({ receiveQty: 15, rowList: [{ restQty: 25 }] });
  const report = await imran().get('/PurchaseReceive/GetInventoryReceiveReportDetails', {
    poId: order,
  });
  // The amount is 15 * 250 = 3750, without the order's 15 per cent of VAT.
  expect(report).toMatchObject({
    itemDetails: [{ totalQuantity: 15, totalAmount: 3750 }],
    itemSummary: [{ orderQuanttity: 40, receiveQuanttity: 15 }],
  });

  await imran().post('/PurchaseOrder/UpdatePurchaseOrderStatus', {
    purchaseOrderId: order,
    status: 'Close',
  });
  // A closed order offers no lines, although 25 pieces never came.
  expect(await linesOf(order)).toEqual([]);
  const again = sandbox.play('raise order', 'imran', {}, request);
  const rest = await imran().get('/PurchaseOrder/GetPurchaseOrderDetails', {
    purchaseOrderId: again,
  });
  // Raised without lines of its own, the new order takes what the request still has open: the 10
  // never ordered and the 25 that never came make 35. The 15 received stay used up.
  expect(rest).toMatchObject({ totalQty: 35 });
});

test('a delivery offers what has not arrived of it; a foreign one is an import shipment', async () => {
  const order = approvedOrder();
  const delivery = sandbox.play('deliver', 'ambertide', order, [10]);
  const deliveries = () =>
    imran().get<{ data: Row[] }>('/PurchaseReceive/GetSupplierDeliveryDDL', { referenceId: order });
  expect((await deliveries()).data).toMatchObject([{ value: delivery }]);
  const { data: sent } = await imran().get<{ data: Line[] }>(
    '/PurchaseReceive/GetSupplierDeliveryItemsForGRN',
    { supplierDeliveryId: delivery },
  );
  // The line shows the order's 40 but just the delivery's 10 as its rest. Receiving those 10 takes
  // the delivery off the list and leaves 30 of the order.
  expect(sent).toMatchObject([{ numOrderQty: 40, numRestQty: 10 }]);
  expect(await post({ referenceId: order }, [row(sent[0]!, 10)])).toMatchObject({
    statusCode: 200,
  });
  expect((await deliveries()).data).toEqual([]);
  expect((await linesOf(order))[0]?.numRestQty).toBe(30);

  const site = { org: 12, plant: 72, warehouse: 83 };
  const foreign = approvedOrder({ site, partner: 4002, lines: [[5006, 900, 0.42]] });
  const shipment = sandbox.play('deliver', 'tindervale', foreign, [300]);
  expect(
    await imran().get('/PurchaseReceive/GetImportShipmentDDL', { purchaseOrderId: foreign }),
  ).toMatchObject([{ value: shipment }]);
  // The rest follows the shipment of 300, not the 900 ordered.
  expect((await linesOf(foreign, shipment))[0]?.numRestQty).toBe(300);
});

test('two deliveries that came with one receipt share its amount, and are billed together', async () => {
  const order = approvedOrder();
  const ids = [10, 5].map((quantity) => sandbox.play('deliver', 'ambertide', order, [quantity]));
  const sent = await Promise.all(
    ids.map((supplierDeliveryId) =>
      imran().get<{ data: Line[] }>('/PurchaseReceive/GetSupplierDeliveryItemsForGRN', {
        supplierDeliveryId,
      }),
    ),
  );
  // Promise.all keeps the order of ids, so the rows stand for 10 and then 5 pieces, both sent in a
  // single receipt.
  const rows = sent.map(({ data: [line] }) => row(line!, line!.numRestQty));
  await post({ referenceId: order, vatAmount: 600 }, rows);

  const ambertide = signedIn('ambertide');
  const path = '/QuotationAndNegotiation';
  // The later delivery is listed first, with 5 * 250 = 1250. The earlier one has 10 * 250 = 2500
  // and carries the receipt's whole VAT of 600, so the two add up to the receipt without counting
  // the VAT twice.
  expect(
    await ambertide.get(`${path}/GetDeliveryDetailsLanding`, { purchaseOrderId: order }),
  ).toMatchObject([{ billAmount: 1250 }, { billAmount: 2500 + 600 }]);
  const bill = (...wanted: number[]) =>
    ambertide.post<Reply>(
      `${path}/CreateBillSubmit`,
      wanted.map((supplierDeliveryId) => ({ supplierDeliveryId, isBillSubmitted: true })),
    );
  // Billing the first delivery alone is refused with the code of the second, because they share a
  // receipt. Billing both in one call goes through.
  expect((await bill(ids[0]!)).message).toMatch(/^DEL-.*0002 came with the same receipt/);
  expect(await bill(...ids)).toMatchObject({ statusCode: 200 });
});
