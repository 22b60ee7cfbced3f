/*
 * Drives the billing screens through the running app against a sandbox that plays the server.
 * `received` creates the goods, `openOrders` opens the list as the supplier, and `beginBill` goes
 * on to a selection with a file and a number. The tests then check what is on view as well as the
 * bodies that reached the sandbox. They count on receipt numbers starting at 1 in every test.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { allAnswered, onView, openApp, retype, see, setDay, tapOnly, type } from '@testing/app';
import { openAs } from '@testing/buying';
import { go, isShown, valueOf } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import { NavigationService } from '@/session/NavigationService';

jest.mock('expo-document-picker');

const SEVERAL = 'SupplierBillAttachmentMultipleGRN';
const ONE = 'SaveSupplierBillAttachment';

// The year set here is the one that `code` expects within the receipt codes.
beforeEach(() => setDay('2026-03-05T10:00:00', 'nothing yet'));

/** An order whose goods have come in as many receipts. */
function received(count: number) {
  // Ten are ordered and each receipt takes in one, so the order has room for the five receipts
  // that the largest test asks for. The ids returned are those later expected as
  // `inventoryTransactionId`.
  const order = sandbox.play('raise order', 'imran', { lines: [[5005, 10, 100]] });
  sandbox.play('approve document', order);
  return Array.from({ length: count }, () =>
    sandbox.play('receive order', 'imran', order, { quantities: [1] }),
  );
}

async function openOrders() {
  await openApp({ as: 'ambertide', at: ['OrderDeliveryIndex'] });
  // On top of another screen, as on the phone: else the back key would not ask this one first.
  await act(async () => NavigationService.navigate('BillSubmitMainIndex'));
  await allAnswered();
}

/**
 * The three zeros are fixed, so this holds for the numbers 1 to 9: 5 gives GRN-DRW-2026-0005.
 */
const code = (number: number) => `GRN-DRW-2026-000${number}`;
const hold = (number: number) =>
  act(async () => fireEvent(screen.getByText(code(number)), 'longPress'));

/** Selects the first of an order's receipts, with a file and a number for its bill. */
async function beginBill(count: number) {
  // The goods have to come in before the screen opens, as its list is loaded then.
  const ids = received(count);
  await openOrders();
  await go('Show receipts');
  await hold(1);
  await go('Upload');
  await type('Bill No.', 'INV-1');
  return ids;
}

test('receipts of one order are billed together, once, and then take no press', async () => {
  const ids = received(3);
  await openOrders();
  await go('Show receipts');
  // Three receipts are all on show, so there is nothing more to view.
  expect(isShown('View all GRN')).toBe(false);
  await hold(1);
  // A plain press is enough for the second receipt, because the long press has already begun a
  // selection.
  await go(code(2), 'Upload');
  await type('Comment', 'Together');
  await go('Submit');
  await see('There is no Bill No. yet. Submit all the same?');
  await go('CANCEL');
  await type('Bill No.', 'INV-1');

  sandbox.next({ path: SEVERAL, do: 'refuse', text: 'Not today' });
  await go('Submit');
  await see('Not today');
  const submit = screen.getByText('Submit');
  // Both presses hit the same button within one `act`, before the screen can render in between.
  await act(async () => [1, 2].forEach(() => fireEvent.press(submit)));
  await see(/^Bill BILL-.* submitted/);
  await allAnswered();
  const row = {
    comments: 'Together',
    userId: 3113,
    attachments: [{ attachment: expect.stringContaining('Drawing') }],
    billNo: 'INV-1',
  };
  const rows = ids
    .slice(0, 2)
    .map((inventoryTransactionId) => ({ inventoryTransactionId, ...row }));
  // Two equal bodies are the refused request and a single one for the double press. They also show
  // that a refusal leaves the receipts, the file and the texts in place.
  expect(bodies(SEVERAL)).toEqual([rows, rows]);

  expect(screen.getAllByText('Submitted')).toHaveLength(2);
  expect(screen.getAllByRole('button', { name: /GRN-/ })).toHaveLength(1);
  expect(isShown('Upload')).toBe(false);
});

test('what is selected does not outlast its order, nor a new search', async () => {
  received(1);
  received(1);
  await openOrders();
  await go('Search');
  await type('Search text', 'PO-');
  await allAnswered();
  // The order received last stands first in the list, so this unfolds the one with receipt 2.
  fireEvent.press(screen.getAllByLabelText('Show receipts')[0]!);
  await hold(2);
  expect(isShown('Comment')).toBe(true);
  await retype('Search text', 'PO');
  await allAnswered();
  expect(isShown('Comment')).toBe(false);

  // No second unfolding is needed: the order is known by its code and stays open through the new
  // search.
  await hold(2);
  // Only the other order still has this label, as the open one now says "Hide receipts".
  fireEvent.press(screen.getByLabelText('Show receipts'));
  expect([isShown(code(2)), isShown(code(1)), isShown('Comment')]).toEqual([false, true, false]);
});

test("what was typed, or still on its way, for one order is no part of the next one's bill", async () => {
  received(1);
  received(1);
  await openOrders();
  fireEvent.press(screen.getAllByLabelText('Show receipts')[0]!);
  await hold(2);
  sandbox.next({ path: 'UploadFile', do: 'stall', held: true });
  fireEvent.press(screen.getByText('Upload'));
  await waitFor(() => expect(sandbox.received('UploadFile')).toHaveLength(1));
  await type('Bill No.', 'INV-1');
  // Moves on to the other order while the upload is still held, so that the file arrives only
  // after its selection has ended.
  fireEvent.press(screen.getByLabelText('Show receipts'));
  await hold(1);
  sandbox.release();
  await go('Submit');
  await see('There is no file and no Bill No. yet. Submit all the same?');
  await go('SUBMIT');
  expect(bodies(SEVERAL)).toMatchObject([[{ attachments: [], billNo: '' }]]);
});

const goBack = () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'));

test('what belongs to a selection ends with its last receipt', async () => {
  await beginBill(2);
  // Pressing the only selected receipt takes it out again, and with it the selection.
  await go(code(1));
  expect(isShown('Bill No.')).toBe(false);
  await hold(2);
  expect([valueOf('Bill No.'), isShown(/^Drawing/)]).toEqual(['', false]);
});

test.each<[string, () => Promise<unknown>]>([
  ['a file', () => go('Upload')],
  ['a number', () => type('Bill No.', 'INV-1')],
  ['a second receipt', () => go(code(2))],
])('the back key ends a selection, but asks before %s is lost', async (_, gather) => {
  // Two receipts are needed for the last case, which selects the second one as well.
  received(2);
  await openOrders();
  await go('Show receipts');
  await hold(1);
  // One selected receipt with nothing added is given up without a question, and the screen stays.
  await goBack();
  expect([onView(), isShown('Bill No.')]).toEqual(['BillSubmitMainIndex', false]);
  await hold(1);
  await gather();
  await goBack();
  await see(/^Leave without saving/);
});

test('the back key closes an open search, and loses no bill that was begun there', async () => {
  received(2);
  await openOrders();
  await go('Search');
  await type('Search text', 'PO-');
  await allAnswered();
  await go('Show receipts');
  await hold(1);
  await type('Bill No.', 'INV-1');
  // In the whole list, the order stands further down.
  sandbox.next({ path: 'GetSupplierBillAttachment', do: 'answer', answer: [] });
  // The empty answer leaves the unfolded order out of the rows loaded once the search is closed.
  await goBack();
  await allAnswered();
  expect([onView(), isShown('PO for GRN Main')]).toEqual(['BillSubmitMainIndex', true]);
  // The question proves that the bill outlived both the closed search and the absence of its order
  // from the list.
  await goBack();
  await see(/^Leave without saving/);
});

test('nothing is left to lose once a lost answer turns out to have billed the selection', async () => {
  await beginBill(2);
  sandbox.next({ path: SEVERAL, do: 'cut' });
  await go('Submit');
  await see(/^No answer from the server/);
  await goBack();
  // The screen is left at the first press, without being asked about unsaved work.
  expect(onView()).toBe('OrderDeliveryIndex');
});

test('the whole list of receipts goes on with what was chosen, and hands it back', async () => {
  const ids = await beginBill(5);
  sandbox.next({ path: 'UploadFile', do: 'stall', held: true });
  fireEvent.press(screen.getByText('Upload'));
  // The count includes the upload made in `beginBill`, so 2 means that the held one is on its way.
  await waitFor(() => expect(sandbox.received('UploadFile')).toHaveLength(2));
  await tapOnly('View all GRN');
  await tapOnly(code(5));
  expect([onView(), valueOf('Bill No.')]).toEqual(['BillSubmitDetails', 'INV-1']);
  await goBack();
  // The fourth receipt lies beyond the first three and stays hidden, while the fifth is shown
  // because it was selected on the other screen.
  expect([code(4), code(5)].map(isShown)).toEqual([false, true]);
  await tapOnly('View all GRN');
  fireEvent.press(screen.getByText('Submit')); // waits for the second file
  sandbox.release();
  await see(/^Bill BILL-.* submitted/);
  await allAnswered();
  const row = { attachments: [{}, {}], billNo: 'INV-1' };
  // One row for each chosen receipt, and both files in each of them, the late one included.
  expect(bodies(SEVERAL)).toMatchObject([
    [ids[0], ids[4]].map((inventoryTransactionId) => ({ inventoryTransactionId, ...row })),
  ]);
  expect([onView(), isShown('Upload')]).toEqual(['BillSubmitMainIndex', false]);
});

test("a buyer bills one receipt for its supplier, and is back among that supplier's orders", async () => {
  const ids = received(4);
  await openAs('imran', 'BillSubmitAdmin');
  await go('Ambertide & Sons', 'Show receipts', 'View all GRN', code(4), 'Submit');
  expect(isShown(/^Order Quantity: 10 Kg/)).toBe(true);
  // The missing file is reported before the missing number, as `checkIsWhole` looks at the files
  // first.
  await see('Add Attachment');
  await type('Bill No.', 'INV-4');
  sandbox.next({ path: 'UploadFile', do: 'stall', held: true, times: 2 });
  for (const count of [1, 2]) {
    fireEvent.press(screen.getByText('+  Add'));
    await waitFor(() => expect(sandbox.received('UploadFile')).toHaveLength(count));
  }
  // Neither has arrived yet, and both are waited for.
  fireEvent.press(screen.getByText('Submit'));
  sandbox.release();
  await see(/^Bill BILL-.* submitted/);
  await allAnswered();
  // The bill runs under the supplier's id 4001 and not under the buyer's own. The row is expected
  // twice because there are two files.
  const row = { inventoryTransactionId: ids[3], comments: '', userId: 4001, billNo: 'INV-4' };
  expect(bodies(ONE)).toMatchObject([[row, row]]);
  expect([onView(), isShown('Ambertide & Sons[SUP-4001]'), isShown(/Submitted GRN 1/)]).toEqual([
    'BillSubmitMainIndex',
    true,
    true,
  ]);
  // Asked once on opening and once more after the bill, both times for the same supplier.
  // `supplierUserId` is 0 because a buyer's query goes by `supplierId`.
  const query = { supplierUserId: '0', businessUnitId: '4', supplierId: '4001', pageNo: '1' };
  expect(asked('GetSupplierBillAttachment')).toMatchObject([query, query]);
});
