/*
 * Runs the receipt screens against a sandbox server, from the list and its filter to details,
 * report, bills and photos. Most tests first play an order and its receipt, may queue a special
 * answer for the next request, then open a screen, and check both what is shown and what was asked
 * or sent. The last two tables test the photo helpers directly, without a screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, onView, openApp, see, setDay } from '@testing/app';
import { open } from '@testing/buying';
import { outOfPocket } from '@testing/phone';
import { go, isShown, pick } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import { clock } from '@/platform/clock';
import { chooseUnit } from '@/session/workingUnit';
import type { InventoryTransactionDetails } from '../records';
import { judgeSaved, photoCaption } from './attachments';

jest.mock('expo-image-picker');

/**
 * Orders 40 of one item at 100 each, then approves and receives it, in that order. `quantities`
 * sets how many arrive, so [15] makes a partial receipt.
 */
function received(quantities?: number[]) {
  const order = sandbox.play('raise order', 'imran', { lines: [[5001, 40, 100, 7.5]] });
  sandbox.play('approve document', order);
  return { order, receipt: sandbox.play('receive order', 'imran', order, { quantities }) };
}

/**
 * Has to be queued before the screen that reads the receipt is opened.
 */
const answering = (answer: InventoryTransactionDetails) =>
  sandbox.next({ path: 'GetInventoryTransactionDetails', do: 'answer', answer });

// The fixed day matters to the tests below: the date filter is set against it, and saved photos
// carry it as their date.
beforeEach(() => setDay('2026-03-05T10:00:00', 'nothing yet'));

test('the list takes a filter of days alone, and a warehouse with every plant', async () => {
  received();
  await open('GrnIndex');
  expect(isShown('Ref: PO-DRW-2026-0001')).toBe(true);
  await go('Filter', 'View');
  await see('Select at least one option.');
  fireEvent(screen.getByLabelText('From Date'), 'pick', '2026-03-06');
  await go('View');
  // The query without any filter: 0 stands for no plant or warehouse and an empty text for no
  // date. Each check spreads it and changes only what the filter should change.
  const all = {
    businessUnitId: '4',
    plantId: '0',
    warehouseId: '0',
    fromDate: '',
    toDate: '',
    search: '',
    pageNo: '1',
    pageSize: '30',
  };
  const landings = () => asked('GetReceiveInventoryLanding');
  expect(landings().at(-1)).toEqual({ ...all, fromDate: '2026-03-06' });
  // The receipt is made on the 5th, so a list that starts on the 6th does not hold it.
  expect([isShown(/^Ref/), isShown('Reset Filter')]).toEqual([false, false]);

  await go('Filter', 'Change Filter Data');
  await pick('Plant', 'North Works');
  await go('View');
  // A plant without a warehouse is not accepted, so the filter stays open. The query checked next
  // has an empty `fromDate`: the day picked on the first visit is not carried into this one.
  expect(onView()).toBe('GRNLandingFilter');
  await pick('Warehouse', 'North Main Store');
  await go('View');
  expect(landings().at(-1)).toEqual({ ...all, plantId: '71', warehouseId: '81' });
  await go('Reset Filter');
  expect(landings().at(-1)).toEqual(all);
});

test('a receipt adds up what it costs, and leads to its order', async () => {
  const { receipt, order } = received();
  // The sum is 1000 for the lines, 150 VAT and 15 other charges, which makes 1165. It is shown in
  // the receipt's currency, while the VAT is still shown in BDT.
  const header = { referenceId: order, othersCharge: 15, vatAmount: 150, totalAmount: 1000 };
  answering({ header: { ...header, currencyCode: 'USD' }, rowList: [] });
  await open('GrnDetails', { grnId: receipt });
  await see('USD 1165');
  expect([isShown('BDT 150'), isShown('No Attachment Found')]).toEqual([true, true]);
  await go('Details');
  expect([isShown('Purchase order in Dreswick.'), isShown('Total VAT BDT 300')]).toEqual([
    true,
    true,
  ]);
});

test('an order behind a receipt has its own currency and units', async () => {
  const rowList = [{ itemName: 'Gypsum', orderQty: 5, uoMname: 'Ton', basePrice: 9 }];
  // Five tons at 9 make the 45 of the total. Order 7 exists only in this queued answer, so
  // currency and unit can come from nowhere else.
  const answer = { purchaseOrderId: 7, currencyCode: 'USD', totalAmount: 45, rowList };
  sandbox.next({ path: 'GetPurchaseOrderDetails', do: 'answer', answer });
  await open('GrnPODetails', { grnData: { header: { referenceId: 7 } } });
  await see('Net Amount USD 45');
  await see('Order Quantity: 5 Ton, Base Price USD 9');
});

test("an order of another unit asks for its own unit's approvers, report, bill, journal and ledger", async () => {
  const { order, receipt } = received();
  sandbox.play('submit bill', 'ambertide', [receipt]);
  // The working unit is 52 and the order belongs to 4. Every request below must carry 4, so one
  // that fell back on the working unit would fail the test.
  const before = () => chooseUnit({ value: 52, label: 'Quistral', sbuId: 352 });
  await openApp({
    as: 'imran',
    at: ['PODetails', { purchaseOrderId: order, businessUnitId: 4 }],
    before,
  });
  await allAnswered();
  await go('Approver');
  expect(asked('GetApproverList')).toMatchObject([{ businessUnitId: '4' }]);
  await go('Back', /^Receive Qty/);
  // The text has no handler of its own: the press climbs to the card around it, which opens the
  // bill.
  fireEvent.press(screen.getByText('No payments yet'));
  await allAnswered();
  expect(asked('GetInventoryReceiveReport')).toMatchObject([{ businessUnitId: '4' }]);
  expect(asked('GetSupplierInvoiceById')).toMatchObject([{ businessUnitId: '4' }]);
  await go(/^JV-/, 'Back', 'Supplier Ledger', 'Show');
  expect(asked('GetAdjustmentJournal')).toMatchObject([{ BusinessUnitId: '4' }]);
  expect(asked('GetPartnerBook')).toMatchObject([{ BusinessUnitId: '4' }]);
});

test('a receipt that cannot be read offers neither its order nor new photos', async () => {
  const { receipt } = received();
  // Refused twice, because both screens opened below read the receipt.
  sandbox.next({ path: 'GetInventoryTransactionDetails', do: 'refuse', times: 2 });
  await open('GrnDetails', { grnId: receipt });
  expect([isShown('BDT --'), isShown('Details')]).toEqual([true, false]);
  await open('ReceiveDetails', { inventoryTransactionId: receipt });
  expect([isShown('Received Details'), isShown('Add/Edit')]).toEqual([true, false]);
});

test('what has arrived stays on show without a line, and is said to be old', async () => {
  const { order } = received();
  await open('ReceivedDetailsMainIndex', { poId: order });
  // The spy must be in place before the app goes to the background, or it would miss the callback
  // that is scheduled afterwards.
  const later = jest.spyOn(clock, 'later');
  sandbox.next({ path: 'GetInventoryReceiveReport', do: 'dead', times: 2 });
  await outOfPocket(10);
  await allAnswered();
  // Runs the callback planned for 5000 ms by hand, so the test need not wait. The report then
  // cannot be reached, yet the rows loaded earlier must stay, with a note on their age.
  await act(async () => later.mock.calls.find(([ms]) => ms === 5000)?.[1]());
  await allAnswered();
  expect([isShown('Received Details'), isShown('This may not be the latest.')]).toEqual([
    true,
    true,
  ]);
});

test('an order tells what has arrived and what is billed; an empty part has only its own tab', async () => {
  // 15 of the 40 arrive at 100 each, hence the 1500 below.
  const { order, receipt } = received([15]);
  await open('ReceivedDetailsMainIndex', { poId: order });
  await see('Total Amount BDT 1500');
  expect([isShown('Order Qty: 40 Pcs'), isShown('Receive Qty: 15 Pcs')]).toEqual([true, true]);
  // The two spaces are where a count of zero is left blank. Under "All" the empty bill section is
  // hidden, so this heading appears only once its own tab is pressed.
  expect(isShown('total  list')).toBe(false);
  const tab = (name: string) => screen.getByRole('tab', { name });
  fireEvent.press(tab('Bill Summary'));
  await see('total  list');
  sandbox.play('submit bill', 'ambertide', [receipt]);
  // This tab is already open, so the press tests that choosing it again reloads the bills.
  fireEvent.press(tab('Bill Summary'));
  await see('No payments yet');
  await see('total 1 list');
});

test('photos join those that the receipt has by then, and one can be taken back', async () => {
  const { receipt } = received();
  await open('ReceiveDetails', { inventoryTransactionId: receipt });
  await go('Add/Edit', '+  Add', 'CONFIRM');
  // This photo is stored after the screen was opened, so only the fresh read during the save can
  // find it.
  const photo = sandbox.play('photograph receipt', receipt);
  const SETS = 'CreateInventoryDocumentAttachment';
  // The first save fails at the read and sends no set, which is why three bodies are expected
  // below for four presses of "Save".
  sandbox.next({ path: 'GetInventoryTransactionDetails', do: 'dead' });
  await go('Save');
  await see(/nothing was sent/);
  sandbox.next({ path: SETS, do: 'refuse' });
  await go('Save');
  await see('Something went wrong!');
  await go('Save');
  await see('Attachment added successfully.');
  await go(/^Remove /, 'Save');
  const row = {
    referenceId: receipt,
    referenceCode: expect.stringMatching(/^GRN/),
    isActive: true,
    lastActionDatetime: '2026-03-05',
    transectionType: 'Inventory Transaction',
  };
  const [own, colleagues] = [expect.stringMatching(/^\d+_/), photo].map((documentId) => ({
    ...row,
    documentId,
  }));
  // The refused set and its repeat are equal, so a retry neither loses nor doubles a photo. After
  // the removal only the colleague's is left, though the stored receipt still lists both.
  expect(bodies(SETS)).toEqual([[own, colleagues], [own, colleagues], [colleagues]]);
});

// The leading number and its underscore are dropped, and the rest is cut to ten characters:
// "Wet-bags-a". The dots follow even a name as short as "ab".
test.each([
  ['12_Wet-bags-at-the-gate_x.png', 'Wet-bags-a...'],
  ['12_ab', 'ab...'],
])('the caption of %s is %s', (id, caption) => expect(photoCaption(id)).toBe(caption));

// An answer in an unknown form counts as saved unless it brings a status: the list in the second
// row is done, but a 404 stays unclear. No answer at all is never taken for success.
test.each([
  [{ statusCode: 200 }, 'done'],
  [[{ documentId: '12_ab' }], 'done'],
  ['Saved', 'done'],
  [{ status: 200, data: '' }, 'done'],
  [{ statusCode: 500 }, 'refused'],
  [{ statusCode: 404 }, 'unclear'],
  [401, 'not allowed'],
  [undefined, 'none'],
])('photos that are answered with %j are %s', (answer, is) =>
  expect(judgeSaved(answer).is).toBe(is),
);
