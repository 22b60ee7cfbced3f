/*
 * Opens forms, changes something in each and checks that going back asks first and that LEAVE then
 * really leaves. Each entry in `cases` brings its own `open`, which prepares documents in the
 * sandbox and ends on the form, and its own `type`, which makes the change; the one test at the
 * end runs them all the same way. The day is set before each test, ahead of anything that `open`
 * plays.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, onView, retype, setDay, type } from '@testing/app';
import { openAs } from '@testing/buying';
import { go, isShown, pick, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';

// The forms that see by themselves to the question before they are left, or by what holds their file. All
// others have it from the shared parts: see `patterns/leaving`.

/** Types into the first fields with this label. */
async function fill(label: string, ...texts: string[]) {
  // The fields are looked up anew for every text, since typing may render them again. There must
  // be at least as many fields as texts.
  for (const [at, text] of texts.entries())
    await retype(screen.getAllByLabelText(label)[at]!, text);
}

/**
 * The elements are found once and pressed within a single `act`, so no render comes between the
 * presses. Fewer matches than `times` are simply all pressed.
 */
const pressEach = (label: string, times: number) =>
  act(async () =>
    screen
      .getAllByText(label)
      .slice(0, times)
      .forEach((one) => fireEvent.press(one)),
  );

/**
 * Raises a quotation with one bid and closes the bidding. For organisation 11 imran enters the bid
 * for partner 4001 at a plain rate; for others tindervale bids, with a rate per place.
 */
function closedRfq(org: number) {
  const rfq = sandbox.play('raise quotation', 'imran', { site: { org }, lines: [[5001, 10]] });
  const rates = org === 11 ? [100] : [{ Singapore: 20 }];
  if (org === 11) sandbox.play('bid', 'imran', rfq, { partner: 4001, rates, vat: 5 });
  else sandbox.play('bid', 'tindervale', rfq, { rates });
  sandbox.play('close bidding', rfq);
  return rfq;
}

async function openSplit(org: number) {
  closedRfq(org);
  await openAs('imran', 'ComparativeStatementIndex');
  await go(/RFQ-/, 'Add', 'Item Wise Create', /^Ball Bearing/);
}

/**
 * Four lines, to suit the cases that press four buttons or fill four fields.
 */
function approvedOrder() {
  const items = [5001, 5002, 5003, 5004].map((item): [number, number, number] => [item, 10, 100]);
  const order = sandbox.play('raise order', 'imran', { lines: items });
  sandbox.play('approve document', order);
}

/**
 * `open` has to end on the form itself, because the test notes the screen on view right after it.
 */
type Case = { open: () => Promise<void>; type: () => Promise<unknown> };

const cases: Record<string, Case> = {
  'the bills of a trip': {
    open: () =>
      openAs('babul', 'EnterBills', {
        tripInfo: { intTripId: sandbox.play('start trip', 'babul') },
      }),
    async type() {
      for (const bill of [/^Toll/, /^Food/, /^Others/, /^Description/]) await type(bill, '80');
    },
  },
  'the amounts of a trip that is approved': {
    async open() {
      const trip = sandbox.play('start trip', 'babul');
      // 120 and 80 make the "Total Expense: 200 Taka" that is pressed below; change one and the
      // other has to follow.
      sandbox.play('enter bill', 'babul', { toll: 120, food: 80 });
      sandbox.play('drive on', trip, { toTheEnd: true });
      await openAs('nadia', 'TripExpenseApprovalMain');
      await go('Total Expense: 200 Taka', 'Details');
    },
    async type() {
      for (const bill of ['Toll', 'Food', 'Others', 'Fuel Total'])
        await type(`${bill} Amount`, '70');
    },
  },
  'a photographed document': {
    open: () =>
      openAs('salma', 'DocUpload', { image: { globalFileUrlId: 7101, fileName: 'id.jpg' } }),
    // Nothing to type: the picture that came with the route is already something to lose.
    type: async () => {},
  },
  'the paper of an application': {
    // An empty `iouDetails` is enough here, as only the attached file matters to this case.
    open: () => openAs('rahim', 'CreateEditIOUApplication', { iouDetails: {} }),
    type: () => tap('File Upload'),
  },
  'the receipt of an expense': {
    async open() {
      await openAs('rahim', 'CreateEditExpenseApplication');
      await tap('Add');
    },
    async type() {
      await tap(/^\+\s+Add/);
      await tap('File');
    },
  },
  "the photo of a trip's bill": {
    open: () => openAs('babul', 'EnterBills', { tripInfo: {} }),
    type: () => tap(/^\+\s+Add/),
  },
  'the photo of a complaint': {
    open: () => openAs('rafiq', 'ComplainCreate'),
    type: () => go(/^\+\s+Add/, 'CONFIRM'),
  },
  "a year's achievements": {
    async open() {
      // Sets the same day once more, but without the 'nothing yet' that the other cases keep from
      // `beforeEach`.
      setDay('2026-05-04T10:00:00');
      await openAs('imran', 'PerformanceEntry');
      // Only the first of the buttons with this text is pressed.
      await pressEach('Enter Achievement', 1);
      await allAnswered();
    },
    type: () => fill('Achievement', '1', '2', '3', '4'),
  },
  'an approved quantity': {
    async open() {
      const supplier = { businessPartnerId: 4001, partnerRfqId: 7, rowId: 1, supplierRate: 100 };
      // Taken is 10 out of 15, so the 9 typed later is a real change and stays below the quantity
      // offered.
      const answer = { selectedSupplierList: [{ ...supplier, quantity: 15, takenQuantity: 10 }] };
      // The answer is laid ready before the screen opens and asks for it; no documents are played
      // for this case.
      sandbox.next({ path: 'GetItemWiseCSApprovalDetails', do: 'answer', answer });
      await openAs('nadia', 'CSItemWiseFullDetails', {
        itemId: 5001,
        requestForQuotationId: 5,
        landingData: {},
        currencyCode: 'BDT',
        organizationName: 'Local Procurement',
      });
    },
    type: () => fill('Taken Quantity', '9'),
  },
  'a local split': { open: () => openSplit(11), type: () => fill('Taken Quantity', '9') },
  'a foreign split': { open: () => openSplit(12), type: () => fill('Taken Quantity', '9') },
  'better rates for a supplier': {
    async open() {
      const lines: [number, number][] = [[5001, 10]];
      // The purpose doubles as the text by which the quotation is found in the list below.
      const rfq = sandbox.play('raise quotation', 'imran', { purpose: 'Bearings', lines });
      // The bid stands at 100, so the 90 typed later is a better rate.
      sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [100] });
      await openAs('imran', 'QuotiationNegotiationMainIndex');
      await go('Bearings', /^O'Farrow/);
    },
    type: () => fill('Negotiate Rate', '90'),
  },
  'a delivery': {
    async open() {
      approvedOrder();
      await openAs('ambertide', 'OrderDeliveryIndex');
      await go('Ambertide & Sons', 'Add');
    },
    type: () => pressEach('Make All', 4),
  },
  'the lines of a receipt': {
    async open() {
      approvedOrder();
      const [plant, warehouse] = [
        { value: 71, label: 'North Works' },
        { value: 81, label: 'North Main Store' },
      ];
      await openAs('imran', 'GRNAddItemWithRef', { plant, warehouse });
      await pick('Reference', /0001/);
      await tap('Place All');
    },
    type: () => fill('GRN Qty', '1', '2', '3', '4'),
  },
  'corrected lines of an order': {
    async open() {
      const lines = [5001, 5002, 5003, 5004].map((item): [number, number] => [item, 10]);
      const request = sandbox.play('raise request', 'imran', { lines });
      sandbox.play('approve document', request);
      // The order is raised from the approved request, which is why the same request can be picked
      // again as the reference when the order is corrected.
      const poId = sandbox.play('raise order', 'imran', {}, request);
      await openAs('imran', 'PurchaseOrderCreate', { poId });
      await tap('Add Item With Reference');
      await pick('Reference', /0001/);
      await tap('Place All');
    },
    type: () => fill('PO Qty', '1', '2', '3', '4'),
  },
  'what a supplier offers': {
    async open() {
      await openAs('lanternway', 'SupplierItemSetupCreateEdit');
      await tap('Place All');
    },
    type: () => fill('Rate (BDT)', '1', '2', '3', '4'),
  },
  'the check of a machine': {
    open: () => openAs('jamal', 'SaveHealthCheckStatus', { AssetHealthCheckId: 9101 }),
    async type() {
      // Every 'Damage' on the form is pressed in one go, while the comment after it goes into the
      // first field only.
      await act(async () =>
        screen.getAllByLabelText('Damage').forEach((one) => fireEvent.press(one)),
      );
      await fill('Comments', 'Worn');
    },
  },
};

beforeEach(() => setDay('2026-05-04T10:00:00', 'nothing yet'));

test.each(Object.keys(cases))('%s: the user is asked before they are lost', async (name) => {
  // Renamed because `type` is already the imported helper.
  const { open, type: typeAll } = cases[name]!;
  await open();
  const form = onView();
  await typeAll();
  await tap(/^(Back|Close)$/);
  // The question has to be up while the form is still the screen underneath; comparing both at
  // once shows which one failed.
  expect([isShown(/Leave without saving/), onView()]).toEqual([true, form]);
  await tap('LEAVE');
  // A form that kept asking, or stayed after LEAVE, would fail here.
  expect(onView()).not.toBe(form);
});
