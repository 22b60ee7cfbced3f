/*
 * Checks the rules of lines.ts and the body from body.ts on one order with two lines of the same
 * item. The entries are built by offerOf and entryOf, so these two run in the tests of joining,
 * totals and body as well.
 */
import type { GRNReferenceModel, ReceiptEntry, ReceiptOrderLine } from '../records';
import { receiptBody } from './body';
import { entryOf, joined, offerOf, shownVatOf, totalsOf, upToCap } from './lines';

/**
 * These ids come back in the expected header: 4 as businessUnitId, 304 as sbuId and 9 as actionBy.
 */
const BUYER = {
  accountId: 1,
  erpUserId: 9,
  businessUnitId: 4,
  businessUnitName: 'Dreswick',
  sbuId: 304,
};

/**
 * Has no discount, commission or other charge, which is why the header below expects 0 for them
 * beside a freight of 850.
 */
const ORDER: GRNReferenceModel = {
  value: 70,
  label: 'PO-70',
  supplierId: 4001,
  supplierName: 'Ambertide',
  vatAmount: 75,
  freight: 850,
};
/**
 * Differs in its value alone, which is what joined compares to tell orders apart.
 */
const OTHER = { ...ORDER, value: 71 };

/** 100 kilos at 10, of which 40 are still to come. */
const GYPSUM: ReceiptOrderLine = {
  intItemId: 5,
  strItemName: 'Gypsum',
  numOrderQty: 100,
  numRestQty: 40,
  numBasePrice: 10,
  numVatAmount: 75,
  strUoMName: 'Kg',
  intReferenceId: 501,
};
/** The same item, again in this order. */
const AGAIN = { ...GYPSUM, intReferenceId: 502 };

/**
 * The quantity is text, as it would be typed. A shipment of 0 makes the line one that the whole
 * order lists; any number above makes it shipped.
 */
const entry = (line: ReceiptOrderLine, itemQty = '4', order = ORDER, shipment = 0) =>
  entryOf(offerOf(line, shipment), { itemQty, itemLocation: { value: 811, label: 'Gate' } }, order);

// The cap is the rest plus 5 percent of the ordered quantity, and not below 0: 40 + 5 = 45, 0 +
// 0.15 = 0.15, and -5 + 5 = 0. It is kept to four decimals, which the message shows.
test.each([
  ['45', 100, 40, undefined],
  ['45.5', 100, 40, 'You can take 45.0000 Kg only'],
  ['0.15', 3, 0, undefined],
  ['0.16', 3, 0, 'You can take 0.1500 Kg only'],
  // More has come than the tolerance: nothing more is taken.
  ['1', 100, -5, 'You can take 0.0000 Kg only'],
  ['', 100, 40, undefined],
  ['-5', 100, 40, 'silence'],
])('%p of an order of %d with a rest of %d: %s', (text, numOrderQty, numRestQty, said) => {
  const refusal = upToCap({ ...GYPSUM, numOrderQty, numRestQty })(text);
  // A refusal without words reads as "silence", which sets the negative quantity apart from an
  // accepted text, where the guard gives undefined.
  expect(refusal && (refusal.say ?? 'silence')).toBe(said);
});

// For 15 of 100 the share is 75 / 100 * 15 = 11.25. Empty text stands for the whole line, "0" for
// none of it.
test.each([
  ['', '75.00'],
  ['15', '11.25'],
  ['0', '0.00'],
])('the VAT beside %p is %s', (typed, vat) => expect(shownVatOf(GYPSUM, typed)).toBe(vat));

describe('lines that are handed to a receipt', () => {
  // Cuts each entry down to its order, its reference id and its quantity, which is enough to see
  // which lines stayed and in what order.
  const show = (lines: readonly ReceiptEntry[]) =>
    lines.map(({ reference, intReferenceId, itemQty }) => [
      reference?.value,
      intReferenceId,
      itemQty,
    ]);
  // Both are item 5 and unshipped, but their keys "5 501" and "5 502" differ, so replacing one
  // leaves the other.
  const held = [entry(GYPSUM), entry(AGAIN)];

  // Each case gives a title, the added lines, the order and the expected result. A shipped line of
  // item 5 with quantity 7 pushes out both held lines, as overlap goes by item and not by key;
  // with quantity 0 it pushes out neither.
  test.each([
    [
      'replace their like',
      [entry(GYPSUM, '7')],
      70,
      [
        [70, 501, 7],
        [70, 502, 4],
      ],
    ],
    [
      'are added',
      [entry({ ...GYPSUM, intItemId: 6, intReferenceId: 503 })],
      70,
      [
        [70, 501, 4],
        [70, 502, 4],
        [70, 503, 4],
      ],
    ],
    [
      'drop what the order lists of an item that comes from a delivery',
      [entry({ ...GYPSUM, intReferenceId: 900 }, '7', ORDER, 900)],
      70,
      [[70, 900, 7]],
    ],
    [
      'leave that alone where nothing came with the delivery',
      [entry({ ...GYPSUM, intReferenceId: 900 }, '0', ORDER, 900)],
      70,
      [
        [70, 501, 4],
        [70, 502, 4],
        [70, 900, 0],
      ],
    ],
    ['drop those of another order', [entry(GYPSUM, '7', OTHER)], 71, [[71, 501, 7]]],
    [
      'leave them alone when there are none',
      [],
      71,
      [
        [70, 501, 4],
        [70, 502, 4],
      ],
    ],
  ])('%s', (_, added, order, expected) =>
    expect(show(joined(held, added, order))).toEqual(expected),
  );
});

test('the totals are those of the quantities, but the VAT is the whole order’s', () => {
  // The net amount is 15 * 10 plus a VAT share of 11.25, and the second line adds 0. The VAT stays
  // 75, though two lines carry it.
  expect(totalsOf([entry(GYPSUM, '15'), entry(AGAIN, '0')])).toEqual({ net: 161.25, vat: 75 });
  expect(totalsOf([])).toEqual({ net: 0, vat: 0 });
});

test('a receipt goes out in this order of fields, against the order of its lines', () => {
  // Gate entry, comments and VAT challan number are left out, so the header has to show them as
  // empty text.
  const values = {
    plant: { value: 71, label: 'North' },
    warehouse: { value: 81, label: 'Main' },
    challanNo: '007',
    deliveryDate: '2026-03-04',
    vatAmount: '12.5',
  };
  const body = receiptBody(values, [entry(GYPSUM, '0.3')], [{ id: '1_a_b.png' }], BUYER);
  expect(Object.keys(body)).toEqual(['objHeader', 'images', 'objRow', 'objtransfer', 'documentId']);
  // Compared as text, because toEqual would not notice a changed order of fields.
  expect(JSON.stringify(body.objHeader)).toBe(
    '{"transactionGroupId":1,"transactionGroupName":"Receive Inventory","transactionTypeId":1,' +
      '"transactionTypeName":"Receive For PO To Open Stock","referenceTypeId":1,' +
      '"referenceTypeName":"PO (Purchase Order)","referenceId":70,"referenceCode":"PO-70",' +
      '"accountId":1,"accountName":"Quillmoran Group","businessUnitId":4,' +
      '"businessUnitName":"Dreswick","sbuId":304,"sbuName":"","plantId":71,"plantName":"North",' +
      '"warehouseId":81,"warehouseName":"Main","businessPartnerId":4001,"parsonnelId":0,' +
      '"costCenterId":-1,"costCenterCode":"","costCenterName":"","projectId":-1,"projectCode":"",' +
      '"projectName":"","comments":"","actionBy":9,"documentId":"",' +
      '"businessPartnerName":"Ambertide","gateEntryNo":"","challan":"007",' +
      '"challanDateTime":"2026-03-04","vatChallan":"","vatAmount":12.5,"grossDiscount":0,' +
      '"freight":850,"commission":0,"shipmentId":0,"othersCharge":0,"isPOS":true}',
  );
  expect(body.images).toEqual([{ imageId: '1_a_b.png' }]);
  const [row] = body.objRow;
  // toMatchObject looks only at the fields it is given, so the count is what catches a field that
  // is added or dropped.
  expect(Object.keys(row!)).toHaveLength(20);
  expect(row).toMatchObject({
    referenceId: 501,
    numTransactionQuantity: 0.3,
    monTransactionValue: 3,
    inventoryLocationId: 811,
    vatAmount: 75,
  });
});
