/*
 * Drives the goods receipt form and its item screens through the rendered app, with a sandbox
 * answering for the server. A test plays orders, deliveries or earlier receipts into the sandbox,
 * opens the form, picks plant and warehouse, adds lines by reference and saves. Results are read
 * back from the lines that the form lists, the view on show and the requests that were sent. The
 * order of steps matters: the form refuses to add items before a warehouse is chosen, and an order
 * must have been played before add looks for it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, BELOW, onView, press, retype, see, setDay, type } from '@testing/app';
import { open } from '@testing/buying';
import { card, go, isShown, pick, retypeIn } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';

const BALL = 'Ball Bearing 6205';
const BELT = 'V-Belt B72';

/**
 * The third argument of play, narrowed to what raising an order takes, so a sketch is checked
 * against the sandbox itself.
 */
type Sketch = Parameters<typeof sandbox.play<'raise order'>>[2];

/**
 * Raises an order and approves it, then returns it for later steps to deliver or receive. Each
 * line is item, quantity and price, so 15 of the first come to 1500. The sketch is spread last:
 * lines given there replace both default lines instead of adding to them.
 */
function approved(sketch?: Sketch) {
  const lines: [number, number, number][] = [
    [5001, 40, 100],
    [5003, 20, 50],
  ];
  const order = sandbox.play('raise order', 'imran', { lines, ...sketch });
  sandbox.play('approve document', order);
  return order;
}

const quantityOf = (name: string) => card(name).getByLabelText('GRN Qty').props.value as string;
const enter = (name: string, quantity: string) => retypeIn(name, 'GRN Qty', quantity);
/**
 * Queries with queryAll, so a form without lines gives an empty array, where a getBy query would
 * throw.
 */
const listed = () =>
  screen.queryAllByText(/^GRN Quantity/).map(({ props }) => props.children as string);
/**
 * Holds refused and cut requests as well as saved ones, so its length tells how often the form
 * really sent something.
 */
const posted = () => bodies('CreateReceiveInventoryTransaction');

async function begin(plant = 'North Works', warehouse = 'North Main Store') {
  await open('CreateGrn');
  await pick('Plant', plant);
  await pick('Warehouse', warehouse);
}

/**
 * Expects plant and warehouse to be set already. The reference is matched by the order's running
 * number: the first order raised in a test is 0001, the next 0002.
 */
async function add(quantity: string, reference = /0001/) {
  await go('Add Item With Reference');
  await pick('Reference', reference);
  await pick('Add Individual Item', BALL);
  await enter(BALL, quantity);
  await go('Add');
}

async function fillPapers() {
  await type('Challan No.', '77');
  // The date is handed to the field as its pick event, without going through a calendar.
  fireEvent(screen.getByLabelText('Challan Date'), 'pick', '2026-03-04');
}

// The clock stands one day after the challan date that fillPapers enters, so that date is in the
// past in every test.
beforeEach(() => setDay('2026-03-05T10:00:00', 'nothing yet'));

test('a receipt needs a warehouse, lines and papers, and is sent once', async () => {
  const order = approved();
  await open('CreateGrn');
  await go('Add Item With Reference');
  await see('Please select plant and warehouse first !');
  await pick('Plant', 'North Works');
  await pick('Warehouse', 'North Main Store');
  await fillPapers();
  await go('Save');
  await see('Please add at least 1 item');
  await add('15');
  expect(isShown('Net Amount BDT 1500.00')).toBe(true);

  // Only the next matching request is refused. The form must stay open with its line, so that
  // saving again needs no new entry.
  sandbox.next({ path: 'CreateReceive', do: 'refuse', text: 'The store is closed.' });
  await go('Save');
  await see('The store is closed.');
  expect([onView(), listed()]).toEqual(['CreateGrn', ['GRN Quantity: 15 Pcs']]);
  // Two presses in a row may send one receipt only. With the refused request before them that
  // makes two bodies, and the one at index 1 is the receipt that was saved.
  await press('Save');
  await press('Save');
  await allAnswered();
  expect(onView()).toBe(BELOW);
  expect(posted()).toHaveLength(2);
  expect(posted()[1]).toMatchObject({
    objHeader: { referenceId: order, warehouseId: 81, businessPartnerId: 4001, challan: '77' },
    objRow: [{ itemId: 5001, numTransactionQuantity: 15, monTransactionValue: 1500 }],
  });
});

test('lines go with their warehouse, and their order', async () => {
  approved();
  approved();
  approved({ site: { warehouse: 82 } });
  await begin();
  await add('15');
  await go('Add Item With Reference');
  await pick('Reference', /0002/);
  await go('Add'); // with nothing placed
  expect(listed()).toEqual(['GRN Quantity: 15 Pcs']);
  // A receipt belongs to one order: the line of 0002 takes the place of the 15 from 0001, whereas
  // the empty Add before it changed nothing.
  await add('4', /0002/);
  expect(listed()).toEqual(['GRN Quantity: 4 Pcs']);
  await see('The items of the earlier choice were removed.');
  // Picking the same plant and warehouse again must keep the line; only a real change of warehouse
  // empties the list.
  await pick('Plant', 'North Works');
  await pick('Warehouse', 'North Main Store');
  expect(listed()).toEqual(['GRN Quantity: 4 Pcs']);
  await pick('Warehouse', 'Spares & Tools Store');
  expect(listed()).toEqual([]);
  await go('Add Item With Reference');
  // The last request counts, as the orders of the first warehouse were asked for earlier. Query
  // values arrive as strings.
  expect(asked('GetReferenceNoForReceiveInventory').at(-1)).toMatchObject({
    warehouseId: '82',
    search: '',
  });
});

test('a quantity is capped as it is typed; what was entered or typed is not asked for again', async () => {
  const order = approved();
  // Of the 40 ordered 25 are received, which leaves 15. The form still takes 17, so 17.5 is
  // refused with that limit and 17 passes.
  sandbox.play('receive order', 'imran', order, { quantities: [25] });
  await begin();
  await add('15');
  await go('Add Item With Reference');
  await go('Add');
  await see(/^Please Select Reference,/);
  await pick('Reference', /0001/);
  await pick('Add Individual Item', BALL);
  // The card starts with the 15 that the form already holds for this line. Neither the refused
  // 17.5 nor -3 may overwrite it.
  expect(quantityOf(BALL)).toBe('15');
  await enter(BALL, '17.5');
  await see('You can take 17.0000 Pcs only');
  await enter(BALL, '-3');
  expect(quantityOf(BALL)).toBe('15');
  await enter(BALL, '17');
  await pick('Add Individual Item', BALL);
  await see('Item already added!');
  expect(quantityOf(BALL)).toBe('17');

  // Removing the card drops the typed 17, so placing it again brings back the form's 15. The belt
  // was never entered and comes up blank.
  await go(`Remove ${BALL}`, 'Place All');
  expect([quantityOf(BALL), quantityOf(BELT)]).toEqual(['15', '']);
  await enter(BALL, '2');
  await go('Add');
  await see(/GRN Item Quantity and Location/);
  await enter(BELT, '.');
  await go('Add');
  await see('"." is not a number');
  await enter(BELT, '3');
  await go('Add');
  // The 2 replaces the earlier 15 of the same line, it is not added to it.
  expect(listed()).toEqual(['GRN Quantity: 2 Pcs', 'GRN Quantity: 3 Pcs']);
});

test('an item that stands twice in an order is received twice', async () => {
  const lines: [number, number, number][] = [
    [5001, 40, 100],
    [5001, 10, 90],
  ];
  approved({ lines });
  await begin();
  await fillPapers();
  await go('Add Item With Reference');
  await pick('Reference', /0001/);
  await go('Place All');
  // Both cards bear the same item name, so the fields are told apart by position. The prices must
  // stay apart too: 4 at 100 gives 400, and 10.5 at 90 gives 945.
  const [first, second] = screen.getAllByLabelText('GRN Qty');
  await retype(first!, '4');
  await retype(second!, '10.5');
  await go('Add', 'Save');
  expect(onView()).toBe(BELOW);
  expect(posted()[0]).toMatchObject({
    objRow: [{ monTransactionValue: 400 }, { monTransactionValue: 945 }],
  });
});

test('a local order is received by delivery, a foreign one by invoice', async () => {
  const local = approved();
  sandbox.play('deliver', 'ambertide', local, [10]);
  const foreign = approved({ site: { org: 12 }, partner: 4002, currency: 155 });
  // Nothing of the first line and 5 of the second. The invoice later offers the belt with a rest
  // of 5.
  sandbox.play('deliver', 'tindervale', foreign, [0, 5]);
  await begin();
  await go('Add Item With Reference');
  await pick('Reference', /0001/);
  expect(isShown('Total Item 2')).toBe(true);
  await pick('Add Individual Item', BALL);
  await enter(BALL, '30');
  await pick('Delivery No', /^DEL/);
  // They would still count as not received with the delivery.
  await see('The items of the earlier choice were removed.');
  expect(screen.queryByLabelText(BALL)).toBeNull();
  await pick('Add Individual Item', BALL);
  expect(card(BALL).getByText(/^Rest Qty: 10 Pcs/)).toBeTruthy();
  await pick('Delivery No', /^DEL/); // takes it back
  expect(screen.queryByLabelText(BALL)).toBeNull();
  await go('Place All');
  expect(card(BALL).getByText(/^Rest Qty: 40 Pcs/)).toBeTruthy();

  await pick('Reference', /0002/);
  await see('This Order is Foreign, please select invoice*');
  expect([screen.queryByLabelText(BALL), isShown('Delivery No')]).toEqual([null, false]);
  // Without an invoice the lines of the whole order are asked for, which the query writes as
  // shipment 0.
  expect(asked('GetItemForPOByShipmentId').at(-1)).toMatchObject({ shipmentId: '0' });
  await go('Place All');
  await pick('Invoice', /^DEL/);
  expect(screen.queryByLabelText(BELT)).toBeNull();
  await go('Place All');
  expect(card(BELT).getByText('Rest Qty: 5 Pcs, VAT: USD 0.00')).toBeTruthy();
  await enter(BELT, '5');
  await go('Add');
  expect(isShown('Total VAT USD 0')).toBe(true);
  await go(/^V-Belt B72/);
  await see(/VAT: USD 0.00$/);
});

test.each([
  ['a local order', 11],
  ['own fabrication', 13],
])('a delivery of %s is received, though the list of orders was open before', async (_, org) => {
  const order = approved({ site: { org } });
  await begin();
  await go('Add Item With Reference');
  // The delivery is made after the order list was opened, so the chosen reference can't know of
  // it. The deliveries asked for on choosing the order must decide.
  sandbox.play('deliver', 'ambertide', order, [15]);
  await pick('Reference', /0001/);
  await pick('Delivery No', /^DEL/);
  await pick('Add Individual Item', BALL);
  expect(card(BALL).getByText(/^Rest Qty: 15 Pcs/)).toBeTruthy();
});

test('goods are taken in past a delivery only after a question, once for a receipt', async () => {
  const order = approved();
  sandbox.play('deliver', 'ambertide', order, [15]);
  await begin();
  await add('15');
  await see('This order has deliveries. Receive without one?');
  await go('CANCEL');
  expect(onView()).toBe('GRNAddItemWithRef');
  await pick('Delivery No', /^DEL/);
  await pick('Add Individual Item', BALL);
  await enter(BALL, '15');
  await go('Add');
  expect(listed()).toEqual(['GRN Quantity: 15 Pcs']);

  await go(`Remove ${BALL}`);
  await add('15');
  await go('RECEIVE');
  expect(listed()).toEqual(['GRN Quantity: 15 Pcs']);
  // The question was answered with RECEIVE for this receipt, so 16 goes through without a second
  // one and replaces the 15.
  await add('16');
  expect(listed()).toEqual(['GRN Quantity: 16 Pcs']);
});

test.each([
  ['whose answer was lost', 'order'],
  ['that came with a delivery', 'delivery'],
])('a part %s is not received once more from the open form', async (_, from) => {
  const order = approved();
  if (from === 'delivery') sandbox.play('deliver', 'ambertide', order, [30]);
  await begin();
  await fillPapers();
  await go('Add Item With Reference');
  await pick('Reference', /0001/);
  if (from === 'delivery') await pick('Delivery No', /^DEL/);
  await pick('Add Individual Item', BALL);
  await enter(BALL, '15');
  await go('Add');
  // The receipt is saved but its answer is lost. The next Save must find those 15 received and
  // send nothing, which keeps the count of requests at one.
  sandbox.next({ path: 'CreateReceive', do: 'cut' });
  await go('Save');
  await see(/^No answer from the server/);
  await go('Save');
  await see(`Nothing was sent. 15 Pcs of ${BALL} have been received meanwhile.`);
  expect([posted().length, isShown('Received meanwhile: 15 Pcs')]).toEqual([1, true]);
  // The form now knows of the 15, so saving again means a further part. It fits: 25 of the order
  // or 15 of the delivery are still open.
  await go('Save'); // it is another part
  expect([posted().length, onView()]).toEqual([2, BELOW]);
});

test('what a colleague has received of a delivery is not received through it once more', async () => {
  const order = approved();
  const delivery = sandbox.play('deliver', 'ambertide', order, [15]);
  await begin();
  await fillPapers();
  await go('Add Item With Reference');
  await pick('Reference', /0001/);
  await pick('Delivery No', /^DEL/);
  await pick('Add Individual Item', BALL);
  await enter(BALL, '15');
  await go('Add');
  // The colleague takes all 15 of the delivery. The first Save reports that, and the second is
  // stopped by the limit of 2, so no request is ever sent.
  sandbox.play('receive order', 'farida', order, { delivery });
  await go('Save');
  await see(`Nothing was sent. 15 Pcs of ${BALL} have been received meanwhile.`);
  await go('Save');
  await see(`You can take 2.0000 Pcs of ${BALL} only`);
  expect(posted()).toEqual([]);
});
