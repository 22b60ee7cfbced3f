/*
 * Runs the order screens against a sandboxed server: list and filter, details with their buttons,
 * tracking, closing and editing, approval, and the pages of one line or the terms. A test plays
 * earlier events in the sandbox, opens a route, acts through labels and roles as a user would, and
 * then checks the view and the requests that were sent. An answer given to sandbox.next has to be
 * queued before the action that asks for it; a held one waits for the release.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, BELOW, choose, onView, press, see, setDay, type } from '@testing/app';
import { open, openAs } from '@testing/buying';
import { go, isShown } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';
import { captionOf } from '../../common/files/captionOf';
import type { PurchaseOrderDetails } from '../../common/order';

const has = (name: string | RegExp) => screen.queryByRole('button', { name }) !== null;
const landings = () => asked('GetPurchaseOrderLanding');

const answering = (answer: PurchaseOrderDetails) =>
  sandbox.next({ path: 'GetPurchaseOrderDetails', do: 'answer', answer });

function approved() {
  const id = sandbox.play('raise order', 'imran');
  sandbox.play('approve document', id);
  return id;
}

beforeEach(() => setDay('2026-03-05T10:00:00', 'nothing yet'));

describe('the list', () => {
  // The request of an unfiltered, unsearched list: zeros stand for no choice, the unit is the
  // buyer's own, and PO- replaces the empty search. Values are strings, as the sandbox reports a
  // query.
  const ALL = {
    businessUnitId: '4',
    purchaseOrderTypeId: '0',
    referenceTypeId: '0',
    status: 'All',
    purchaseOrganizationId: '0',
    plantId: '0',
    warehouseId: '0',
    fromDate: '',
    toDate: '',
    search: 'PO-',
    pageNo: '1',
    pageSize: '30',
  };

  test('is narrowed by what is viewed, not by what is left, until the filter is reset', async () => {
    sandbox.play('raise order', 'imran');
    await open('PurchaseOrderIndex');
    expect(landings()).toEqual([ALL]);

    await go('Filter', 'View');
    await see('Select at least one option.');
    // A date alone does not count as a filter, so View is refused a second time, though the date
    // is kept and goes out with the later choices.
    fireEvent(screen.getByLabelText('From Date'), 'pick', '2026-03-01');
    await press('View');
    expect(onView()).toBe('POFilterLanding');
    const mark = (status: string) => fireEvent.press(screen.getByRole('tab', { name: status }));
    mark('Closed');
    mark('Closed');
    mark('Approved');
    await choose('SBU', 'Quistral Cement');
    await allAnswered();
    await choose('Plant', 'Quistral Mill');
    await go('View');
    const narrowed = { businessUnitId: '52', plantId: '73', status: 'Approved' };
    expect(landings().at(-1)).toEqual({ ...ALL, ...narrowed, fromDate: '2026-03-01' });
    // The order raised above belongs to unit 4, so a list narrowed to unit 52 must not show it.
    expect(isShown(/^PO-/)).toBe(false);

    await go('Add');
    await see('To order, first choose Quistral Cement as your SBU.');
    expect(onView()).toBe('PurchaseOrderIndex');

    await go('Filter');
    expect(isShown('Quistral Mill')).toBe(true);
    await go('Change Filter Data');
    // Chosen but left with Back: the last request still carries the narrowed values.
    await choose('SBU', 'Dreswick');
    await go('Back');
    expect(landings().at(-1)).toMatchObject(narrowed);
    await go('Reset Filter');
    expect(landings().at(-1)).toEqual(ALL);
    expect([isShown(/^PO-/), has('View filtered values')]).toEqual([true, false]);
  });

  test.each([
    [/^Order Qty/, 'PODetails'],
    [/^Rec Qty/, 'ReceivedDetailsMainIndex'],
  ])('leads from %s of a card to %s', async (chip, screenName) => {
    sandbox.play('raise order', 'imran');
    await open('PurchaseOrderIndex');
    fireEvent.press(screen.getByText(chip));
    await allAnswered();
    expect(onView()).toBe(screenName);
  });

  test('drops the late answer to an earlier search', async () => {
    sandbox.play('raise order', 'imran');
    await open('PurchaseOrderIndex');
    // The answer for PO is held back until POX has been asked for. Nothing matches POX, so an
    // order appearing after the release would mean the older answer had won.
    sandbox.next({ path: 'Landing', query: { search: 'PO' }, do: 'stall', held: true });
    await go('Search');
    await type('Search text', 'PO');
    await type('Search text', 'X');
    await waitFor(() => expect(landings().at(-1)).toMatchObject({ search: 'POX' }));
    sandbox.release();
    await allAnswered();
    expect(isShown(/^PO-/)).toBe(false);
  });

  test("shows a supplier's own orders, without a way to make or receive any", async () => {
    approved();
    await openAs('ambertide', 'PurchaseOrderIndex', { isSupplier: true });
    expect([isShown(/^PO-/), has('Filter'), has('Add'), isShown(/^Rec Qty/)]).toEqual([
      true,
      false,
      false,
      false,
    ]);
    // Compared as a list, so the order of the parameters counts as well as their names; no unit,
    // order type or status is sent.
    expect(Object.keys(asked('LandingBySupplier')[0]!)).toEqual([
      'userId',
      'fromDate',
      'toDate',
      'search',
      'pageNo',
      'pageSize',
    ]);
  });
});

describe('the details', () => {
  const buttons = () => ['Close order', 'Edit', /^Receive Qty/, 'Send Mail'].map(has);

  // The flags follow the order of the buttons above. A missing receiveQty counts as nothing
  // received, so the pending order can be closed and edited; 0.5 is enough to end both. Sending
  // mail goes with the approved status here, and the supplier's login is left with that alone.
  test.each<[PurchaseOrderDetails, string, boolean[]]>([
    [{ status: 'Pending' }, 'imran', [true, true, true, false]],
    [{ status: 'Approved', receiveQty: 0 }, 'imran', [true, true, true, true]],
    [{ status: 'Approved', receiveQty: 0.5 }, 'imran', [false, false, true, true]],
    [{ status: 'Closed' }, 'imran', [false, false, true, false]],
    [{ status: 'Approved' }, 'ambertide', [false, false, false, true]],
  ])('of %j offer %s these buttons: %j', async (order, login, expected) => {
    answering({ purchaseOrderId: 7, ...order });
    await openAs(login, 'PODetails', { purchaseOrderId: 7 });
    expect(buttons()).toEqual(expected);
  });

  test('offer nothing to do where the order did not load', async () => {
    sandbox.next({ path: 'GetPurchaseOrderDetails', do: 'refuse', text: 'No' });
    await open('PODetails', { purchaseOrderId: 7 });
    expect(buttons()).toEqual([false, false, false, false]);
  });

  test('add up the VAT of the lines that have one, and hand it on', async () => {
    // The null is skipped: 10.5 + 4.25 = 14.75. The same total must appear on the tracking page,
    // next to the sum of restQty, 5 + 2.5 = 7.5.
    const rowList = [
      { vatAmount: 10.5, restQty: 5 },
      { vatAmount: null },
      { vatAmount: 4.25, restQty: 2.5 },
    ];
    answering({ purchaseOrderId: 7, businessPartnerId: 4001, currencyCode: 'BDT', rowList });
    await open('PODetails', { purchaseOrderId: 7 });
    expect([isShown('Net Amount BDT 0'), isShown('Total VAT BDT 14.75')]).toEqual([true, true]);
    await go('Tracking');
    expect(['Total VAT BDT 14.75', '7.5'].map(isShown)).toEqual([true, true]);
    expect(asked('Tracking')).toEqual([
      { transactionId: '7', businessPartnerId: '4001', type: 'Purchase Order' },
    ]);
  });

  test('close an order once, and tell why that is refused', async () => {
    await open('PODetails', { purchaseOrderId: sandbox.play('raise order', 'imran') });
    sandbox.next({ path: 'UpdatePurchaseOrderStatus', do: 'refuse', text: 'No' });
    await go('Close order', 'CONFIRM');
    expect([onView(), isShown('No')]).toEqual(['PODetails', true]);

    await go('Close order');
    const confirm = screen.getByRole('button', { name: 'CONFIRM' });
    // The button is looked up once and pressed twice in a row. With the refused attempt before,
    // that makes two requests; a third would mean the second press got through.
    fireEvent.press(confirm);
    fireEvent.press(confirm);
    await see('Purchase order - PO-DRW-2026-0001 has been closed successfully');
    expect([onView(), bodies('UpdatePurchaseOrderStatus').length]).toEqual([BELOW, 2]);
  });

  test.each([
    ['a local', 11, 'ambertide', 4001],
    ['a foreign', 12, 'tindervale', 4002],
  ])('tell what is on the way before %s order is closed', async (_, org, supplier, partner) => {
    const poId = sandbox.play('raise order', 'imran', { site: { org }, partner });
    sandbox.play('approve document', poId);
    sandbox.play('deliver', supplier, poId, [1]);
    await open('PODetails', { purchaseOrderId: poId });
    await go('Close order');
    await see(
      /^Are you sure to Closed .* DEL-DRW-2026-0001 is on the way, and could not be received/,
    );
    await go('CANCEL');
    // Loading the shipments fails here, so the question must admit that it does not know, and not
    // read as if nothing were on the way.
    sandbox.next({ path: 'DDL', do: 'dead' });
    await go('Close order');
    await see(/Whether goods are on the way could not be seen/);
  });

  test('once goods have arrived meanwhile, a refused closing takes its button away', async () => {
    const poId = approved();
    await open('PODetails', { purchaseOrderId: poId });
    // Received after the details were read, so the screen still offers to close. The refusal
    // triggers a reload, the fresh order no longer counts as open, and both Close and Edit go.
    sandbox.play('receive order', 'imran', poId);
    sandbox.next({ path: 'UpdatePurchaseOrderStatus', do: 'refuse' });
    await go('Close order', 'CONFIRM');
    expect([onView(), ...buttons()]).toEqual(['PODetails', false, false, true, true]);
  });
});

describe('an approved order', () => {
  // Undefined means there is no field, so the dialog is closed; an empty string means it is open
  // with nothing typed.
  const typed = () => screen.queryByLabelText('Enter OTP')?.props.value as string | undefined;

  const checks = () => asked('CheckTwoFactorApproval');

  /** The form looks at its field first, and sends a moment later. */
  async function confirm() {
    // The count is taken before the press, so the wait also holds for the second and third check
    // within one test.
    const before = checks().length;
    await press('Confirm');
    await waitFor(() => expect(checks()).toHaveLength(before + 1));
    await allAnswered();
  }

  test('is edited only after its code', async () => {
    const poId = approved();
    await open('PODetails', { purchaseOrderId: poId });
    await go('Edit');
    await type('Enter OTP', '111');
    // A failed call keeps the dialog and its 111. The second confirm gets a real answer, a
    // refusal, which closes the dialog; that is why Edit is pressed again and the field is empty
    // then.
    sandbox.next({ path: 'CheckTwoFactorApproval', do: 'fail' });
    await confirm();
    expect(typed()).toBe('111');
    await confirm();
    await see(/This is not the code/);
    expect(onView()).toBe('PODetails');

    await go('Edit');
    expect(typed()).toBe('');
    const { code } = sandbox.mail().at(-1)!;
    await type('Enter OTP', code);
    await confirm();
    expect(onView()).toBe('PurchaseOrderCreate');
    expect(checks().at(-1)).toEqual({
      otpType: '2',
      businessUnitId: '4',
      transactionType: 'PurchaseOrder',
      transactionId: String(poId),
      code: 'PO-DRW-2026-0001',
      actionBy: '3103',
      otp: code,
      cancelType: '1',
    });
  });

  test('asks for its code also where it was approved since it was read', async () => {
    const poId = sandbox.play('raise order', 'imran');
    await open('PODetails', { purchaseOrderId: poId });
    sandbox.play('approve document', poId);
    // The fresh reading fails once, and neither form nor dialog opens. The next press reads the
    // approved status, asks for the code and reloads the details, which now show Approved.
    sandbox.next({ path: 'GetPurchaseOrderDetails', do: 'dead' });
    await go('Edit');
    expect([onView(), typed()]).toEqual(['PODetails', undefined]);
    await go('Edit');
    expect([onView(), typed()]).toEqual(['PODetails', '']);
    expect(isShown('Approved')).toBe(true);
    await type('Enter OTP', '১২৩');
    expect(typed()).toBe('123');
    expect(screen.getByLabelText('Enter OTP').props.inputMode).toBe('numeric');
  });

  test("of another unit opens no form, which would save it for one's own", async () => {
    const purchaseOrderId = sandbox.play('raise order', 'imran');
    // The unit comes with the route here and differs from the buyer's 4. The refusal takes the
    // name from the order itself.
    await open('PODetails', { purchaseOrderId, businessUnitId: 52 });
    await go('Edit');
    expect([onView(), isShown(/choose Dreswick as your SBU/)]).toEqual(['PODetails', true]);
  });

  test('stays on view where the check is cancelled before its answer', async () => {
    await open('PODetails', { purchaseOrderId: approved() });
    await go('Edit');
    await type('Enter OTP', '111');
    const answer = { status: 1 };
    // A good answer is held until after the cancel. Its late arrival finds the dialog closed, so
    // the form stays shut.
    sandbox.next({ path: 'CheckTwoFactorApproval', do: 'answer', answer, held: true });
    await press('Confirm');
    await waitFor(() => expect(checks()).toHaveLength(1));
    await press('Cancel');
    sandbox.release();
    await allAnswered();
    expect(onView()).toBe('PODetails');
  });
});

test('an order is approved only once it has been read, and once', async () => {
  const id = sandbox.play('raise order', 'imran', { lines: [[5004, 26, 100]] });
  await openAs('nadia', 'PurchaseOrderApproveIndex');
  await choose('Plant', 'North Works');
  sandbox.next({ path: 'GetPurchaseOrderDetails', do: 'fail' });
  await go(/^PO-/);
  const approve = () => screen.getByRole('button', { name: 'Approve' });
  expect(approve()).toBeDisabled();

  await go('Back', /^PO-/);
  const button = approve();
  fireEvent.press(button);
  fireEvent.press(button);
  await see('Approved Successfully');
  await allAnswered();
  expect([onView(), isShown(/^PO-/)]).toEqual(['PurchaseOrderApproveIndex', false]);
  // The quantity is that of the single line raised above, 26; approvalId is not known to the test,
  // so a number is enough. One body in the list also shows that the second press sent nothing.
  const row = { approvalId: expect.any(Number), reffId: id, quantity: 26, isApprove: true };
  expect(bodies('CommonApproved')).toEqual([
    {
      businessUnitId: 4,
      erpUserId: 3102,
      transactionType: 'Purchase Order',
      approvedList: [row],
    },
  ]);
});

test.each([
  [{ vatPercentage: 7.5, baseVatAmount: 3, vatAmount: 30 }, '7.5%'],
  [{ vatPercentage: 0, baseVatAmount: 60, vatAmount: 60 }, 'BDT 60'],
  [{}, '0%'],
])('the VAT of a line with %j reads %s', async (poItemData, vat) => {
  await open('POOrderItemsDetails', { poItemData, currencyCode: 'BDT' });
  expect(isShown(vat)).toBe(true);
});

test.each([
  ['POOtherInfoDetails', 2],
  ['PurchaseOrderOtherInfoDetails', 0],
] as const)(
  '%s of a USD order: amounts in its currency, and N/A for %s dates',
  async (route, none) => {
    const poData = { currencyCode: 'USD', grossDiscount: 120, paymentTermsName: 'Cash' };
    const texts = { supplierReference: 'Offer', otherTerms: 'None' };
    await open(route, { poData: { ...poData, ...texts } });
    // Freight, commission and other charge are absent and give USD 0 three times. The texts are
    // filled in, so an N/A can come only from the two dates, and the second page leaves those
    // blank.
    expect([isShown('USD 120'), screen.queryAllByText('USD 0').length]).toEqual([true, 3]);
    expect(screen.queryAllByText('N/A')).toHaveLength(none);
  },
);

// The short id stays whole, number included. The second loses its 1234_ and is cut to 15
// characters before the dots, as is the third.
test.each([
  ['12_pic.png', '12_pic.png'],
  ['1234_abcdefghijklmnopq_x.png', 'abcdefghijklmno...'],
  ['signature-of-the-seller.png', 'signature-of-th...'],
])('the caption of %s is %s', (id, caption) => expect(captionOf(id)).toBe(caption));
