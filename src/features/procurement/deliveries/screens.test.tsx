/*
 * Drives the delivery screens through the whole app against a sandbox server, from the list of
 * orders to placing a delivery and billing it. Other people's steps, such as raising, approving
 * and receiving, are played straight into the sandbox, and the supplier's own steps go through the
 * screen. The tests then look at what is shown and at the request bodies that the sandbox
 * recorded.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { allAnswered, onView, openApp, retype, see, setDay } from '@testing/app';
import { go, isShown } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';

const BALL = 'Ball Bearing 6205';

beforeEach(() => setDay('2026-03-05T10:00:00', 'nothing yet'));

/**
 * Two lines of the same item, 10 and 5, so that any mix-up between lines that share an item id
 * would show.
 */
function approvedOrder() {
  const order = sandbox.play('raise order', 'imran', {
    lines: [
      [5001, 10],
      [5001, 5],
    ],
  });
  sandbox.play('approve document', order);
  return order;
}

/**
 * The order must be in the sandbox before this runs, because the list is loaded when the app
 * opens.
 */
async function openOrder() {
  await openApp({ as: 'ambertide', at: ['OrderDeliveryIndex'] });
  await allAnswered();
  await go('Ambertide & Sons');
}

/**
 * Queried anew at each use, since elements found before a render may be stale. The index is the
 * place of the line.
 */
const quantities = () => screen.getAllByLabelText('Delivery Qty');
const enter = (at: number, text: string) => retype(quantities()[at]!, text);
const typed = () => quantities().map(({ props }) => props.value as string);

test('two lines of an item have a quantity and a cap each, and their delivery is listed at once', async () => {
  approvedOrder();
  await openOrder();
  expect(isShown(/^No delivery has been created yet/)).toBe(true);
  await go('Add');
  await enter(0, '10');
  await enter(1, '6');
  await see('Delivery Qty can not be greater than Rest Qty');
  await enter(1, '5');
  await enter(0, '-3');
  await see('Please Enter Positive Number');
  // The -3 has emptied its own field and left the 5 of the other line alone.
  expect(typed()).toEqual(['', '5']);

  await go('Place Delivery');
  // The emptied field is required, so the form stops the press before any request is made.
  expect(bodies('CreateAndUpdateSupplierDelivery')).toEqual([]);
  const first = within(screen.getAllByLabelText(BALL)[0]!);
  fireEvent.press(first.getByText('Make All'));
  fireEvent.press(first.getByLabelText('Reset'));
  const place = screen.getByText('Place Delivery');
  // Both presses happen inside one act, before the page can render as busy. The single body
  // expected below shows that the second one sends nothing.
  await act(async () => [1, 2].forEach(() => fireEvent.press(place)));
  await see('Delivery DEL-DRW-2026-0001 placed.');
  await allAnswered();
  // The first line was filled and then reset, so it adds nothing, and the total is the 5 of the
  // second line.
  expect(bodies('CreateAndUpdateSupplierDelivery')).toMatchObject([{ totalDeliveryQuantity: 5 }]);
  expect([onView(), isShown('Code: DEL-DRW-2026-0001')]).toEqual(['DeliverDetails', true]);
});

test('of two like orders, list and form say which one is delivered', async () => {
  approvedOrder();
  approvedOrder();
  await openApp({ as: 'ambertide', at: ['OrderDeliveryIndex'] });
  await allAnswered();
  await go('PO-DRW-2026-0002', 'Add');
  expect([1, 2].map((number) => isShown(`PO-DRW-2026-000${number}`))).toEqual([false, true]);
});

test('each line is in its own unit, and a total only where they share one', async () => {
  const order = sandbox.play('raise order', 'imran', {
    lines: [
      [5001, 10],
      [5005, 5],
    ],
  });
  sandbox.play('approve document', order);
  await openOrder();
  await go('Order Quantity & Deliver Summary');
  expect(isShown('Order Quantity: 5 Kg')).toBe(true);
  await go('Back', 'Add');
  // 10 Pcs and 5 Kg add up to a bare 15, while each line keeps its own unit.
  expect(['15', 'Total Order Quantity 10 Pcs', 'Rest Qty 5 Kg'].map(isShown)).toEqual([
    true,
    true,
    true,
  ]);
});

test('a delivery without an answer says so, and keeps what was typed', async () => {
  approvedOrder();
  await openOrder();
  await go('Add');
  await enter(0, '4');
  await enter(1, '0');
  sandbox.next({ path: 'CreateAndUpdateSupplierDelivery', do: 'dead' });
  await go('Place Delivery');
  await see(/^No answer from the server/);
  expect(typed()).toEqual(['4', '0']);
});

test('what has arrived without an answer, or from a colleague, is not delivered once more', async () => {
  approvedOrder();
  await openOrder();
  await go('Add');
  await enter(0, '7');
  await enter(1, '0');
  // Unlike in the test before, the delivery does arrive here and only its answer is lost, which is
  // why the rest later reads 3 instead of 10.
  sandbox.next({ path: 'CreateAndUpdateSupplierDelivery', do: 'cut' });
  await go('Place Delivery');
  await see(/^No answer from the server/);
  await go('Place Delivery');
  await see(/changed meanwhile, so nothing was sent/);
  expect([isShown('Rest Qty 3 Pcs'), typed()]).toEqual([true, ['7', '0']]);
  await go('Place Delivery');
  await see('Delivery Qty can not be greater than Rest Qty');
  // Three presses and one request: the second press stops at the changed lines, the third at the 7
  // that exceeds the rest of 3.
  expect(bodies('CreateAndUpdateSupplierDelivery')).toHaveLength(1);
});

test('only what the store has received can be billed, and only once', async () => {
  const order = approvedOrder();
  const [first, second] = [[4], [6, 5]].map((sent) =>
    sandbox.play('deliver', 'ambertide', order, sent),
  );
  await openOrder();
  // Neither delivery has been received yet, so no card offers a checkbox.
  expect(screen.queryAllByRole('checkbox')).toEqual([]);
  await go('Submit Selected Bill', 'Submit');
  await see('Please select some delivery item first');

  sandbox.play('receive order', 'imran', order, { delivery: first });
  sandbox.play('receive order', 'imran', order, { delivery: second });
  // Going to another screen and back makes the list load again, which brings in the receipts
  // played above.
  await go('Order Quantity & Deliver Summary', 'Back');
  // The last press takes the second tick away again, so only the first delivery counts towards the
  // total and the bill.
  await go('Bill DEL-DRW-2026-0001', 'Bill DEL-DRW-2026-0002', 'Bill DEL-DRW-2026-0002');
  await go('Submit Selected Bill');
  expect(isShown(/Total Bill Amount is BDT 400\?$/)).toBe(true);
  await go('Submit');
  expect(bodies('CreateBillSubmit')).toEqual([
    [{ supplierDeliveryId: first, isBillSubmitted: true }],
  ]);
  expect(onView()).toBe('OrderDeliveryIndex');
  await go('Ambertide & Sons');
  // The billed delivery has lost its checkbox and shows its chip, and the other can still be
  // billed.
  expect([screen.getAllByRole('checkbox').length, isShown('Submitted')]).toEqual([1, true]);
});

test('what a refusal left ticked stays so until the next return, and the back key ends a selection', async () => {
  const order = approvedOrder();
  const delivery = sandbox.play('deliver', 'ambertide', order, [4, 0]);
  sandbox.play('receive order', 'imran', order, { delivery });
  await openOrder();
  await go('Bill DEL-DRW-2026-0001');
  sandbox.next({ path: 'CreateBillSubmit', do: 'refuse', text: 'Not today' });
  await go('Submit Selected Bill', 'Submit');
  await see('Not today');
  await allAnswered();
  const isTicked = () => screen.queryByRole('checkbox', { checked: true }) !== null;
  expect(isTicked()).toBe(true);
  await go('Order Quantity & Deliver Summary', 'Back');
  // This reload follows no failure, so nothing carries the tick over to the new rows.
  expect(isTicked()).toBe(false);
  await go('Bill DEL-DRW-2026-0001');
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  // The first back press only empties the selection, and the screen stays open.
  expect([onView(), isTicked()]).toEqual(['DeliverDetails', false]);
});
