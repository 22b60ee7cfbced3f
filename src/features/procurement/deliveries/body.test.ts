/*
 * Checks which typed quantities are refused, and what body goes out for those that are accepted.
 * All cases share three lines, two of them of the same item.
 */
import { refusalOf, supplierDelivery } from './body';

const lines = [
  { itemId: 5001, orderQuantity: 10, deliveredQuantity: 0, restQuantity: 10, rowId: 7, uoMid: 1 },
  { itemId: 5001, orderQuantity: 3, deliveredQuantity: 3, restQuantity: 0 },
  { itemId: 5002, orderQuantity: 4, deliveredQuantity: 1.5, restQuantity: 2.5 },
];

// The limit itself passes: 2.5 against a rest of 2.5, and 0 against a rest of 0. Text that is no
// number is reported before any limit is compared.
test.each([
  [['4', '0', '2.5'], undefined],
  [['4', '0', '2.6'], 'Delivery Qty can not be greater than Rest Qty'],
  [['4', '-', '1'], '"-" is not a number'],
  [['.', '0', '1'], '"." is not a number'],
])('%j is refused as %p', (typed, expected) => expect(refusalOf(lines, typed)).toBe(expected));

test('an order whose lines have not come is not delivered', () =>
  expect(refusalOf([], [])).toBe('The items have not been loaded.'));

test('two lines of one item carry a quantity each, beside all that the server said of them', () => {
  const order = { purchaseOrderId: 5, purchaseOrderCode: 'PO-5', businessPartnerId: 4001 };
  const body = supplierDelivery(order, lines, ['4', '0', '2.5'], 3113);
  // The total is 4 + 0 + 2.5 = 6.5. The first line's rowId of 7 must become 0, while its uoMid
  // passes through untouched.
  expect(body).toMatchObject({
    supplierId: 4001,
    referenceId: 5,
    referenceCode: 'PO-5',
    totalDeliveryQuantity: 6.5,
    rowList: [
      { uoMid: 1, rowId: 0, referenceQuantity: 10, deliveryQuantity: 4 },
      { totalDeliveredQuantity: 3, deliveryQuantity: 0 },
      { deliveryQuantity: 2.5 },
    ],
  });
});
