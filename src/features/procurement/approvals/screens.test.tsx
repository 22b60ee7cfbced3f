/*
 * Checks the approval lists, the details screens behind them and the approver chains, in the
 * rendered app against a sandbox server. Documents are played in as one user and approved as
 * another, mostly by way of the list, a plant and a card. Many tests change the document between
 * showing and approving it, so the order of `play`, `press` and `allAnswered` decides what the
 * screen knows at each step. What reached `CommonApproved` is the proof of whether something was
 * approved.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, choose, onView, openApp, press, see } from '@testing/app';
import { openAs } from '@testing/buying';
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../../../server/testing/client';
import type { To } from '@/patterns/screens';

/**
 * Looks at this moment only and does not wait, so the answers must be in before it is called. It
 * throws if several texts match.
 */
const shows = (text: string | RegExp) => screen.queryByText(text) !== null;

beforeEach(() => sandbox.reset('nothing yet'));

test('the cards belong to the plant picked last, however late the other answers', async () => {
  sandbox.play('raise request', 'imran');
  sandbox.play('raise request', 'imran', { site: { plant: 72, warehouse: 83 } });
  await openAs('nadia', 'PurchaseRequestApproveIndex');
  // No plant is picked yet, so nothing may be asked.
  expect(sandbox.received('GetPendingApprovalList')).toEqual([]);

  sandbox.next({ path: 'GetPendingApprovalList', query: { plantId: 71 }, do: 'stall', ms: 400 });
  await choose('Plant', 'North Works');
  // The first question must be on its way before the other plant is picked, or there would be no
  // late answer to drop.
  await waitFor(() => expect(sandbox.received('GetPendingApprovalList')).toHaveLength(1));
  await choose('Plant', 'River Works');
  await allAnswered();
  expect([shows('North Main Store'), shows('River Jetty Store')]).toEqual([false, true]);
  expect(sandbox.received('PlantDDL')).toHaveLength(3);
});

test('opened before the units have come, the list finds what waits in the own one', async () => {
  sandbox.play('raise request', 'imran');
  await openApp({ as: 'nadia', at: ['PurchaseRequestApproveIndex'] });
  await allAnswered();
  await choose('Plant', 'North Works');
  await see(/^PR-/);
});

test("an order's card stands what its row lacks", async () => {
  await openAs('nadia', 'PurchaseOrderApproveIndex');
  // Has no date, plant, currency or amount. The missing parts vanish from the card, except that
  // the amount reads 0.
  const answer = [{ requestBy: 'Imran', quantity: 0, supplyer: 'Ambertide' }];
  sandbox.next({
    path: 'GetPendingApprovalList',
    query: { type: 'Purchase Order' },
    do: 'answer',
    answer,
  });
  await choose('Plant', 'North Works');
  for (const text of ['Request | Imran', 'Amount 0', 'Quantity', 'Supplier Ambertide'])
    await see(text);
});

test('a refusal keeps the request open; then it is approved once and leaves the list', async () => {
  const id = sandbox.play('raise request', 'imran');
  await openAs('nadia', 'PurchaseRequestApproveIndex');
  await choose('Plant', 'North Works');
  await press(/^PR-/);
  await allAnswered();

  sandbox.next({ path: 'CommonApproved', do: 'refuse', text: 'Over the limit' });
  await press('Approve');
  await see('Something went wrong!');
  // Found once and pressed twice in a row, so the second press comes before the first is answered
  // and must send nothing.
  const approve = screen.getByRole('button', { name: 'Approve' });
  fireEvent.press(approve);
  fireEvent.press(approve);
  await see('Approved Successfully');
  await allAnswered();
  expect([onView(), shows(/^PR-/)]).toEqual(['PurchaseRequestApproveIndex', false]);

  const body = {
    businessUnitId: 4,
    erpUserId: 3102,
    transactionType: 'Purchase Request',
    approvedList: [{ approvalId: expect.any(Number), reffId: id, quantity: 77, isApprove: true }],
  };
  // Two sends in all: the refused one and the one that went through. A double press that got
  // through would make three.
  expect(sandbox.received('CommonApproved').map((sent) => sent.body)).toEqual([body, body]);
});

test('what was approved is not approved again while no list comes, and the others wait', async () => {
  sandbox.play('raise request', 'imran');
  sandbox.play('raise request', 'imran');
  await openAs('nadia', 'PurchaseRequestApproveIndex');
  await choose('Plant', 'North Works');
  const [first, second] = [/^PR-.*1$/, /^PR-.*2$/];
  await press(first);
  await allAnswered();
  // The list cannot be renewed after the approval, so the approved request is still among its
  // rows.
  sandbox.next({ path: 'GetPendingApprovalList', do: 'dead', after: 1 });
  await press('Approve');
  await allAnswered();
  // The row is hidden but still rendered, and is found only with this option. Pressing it must not
  // open the request again.
  const row = screen.getByText(first, { hidden: true });
  await act(async () => fireEvent.press(row));
  expect(onView()).toBe('PurchaseRequestApproveIndex');
  await press(second);
  await allAnswered();
  expect(onView()).toBe('PurchaseRequestApproveItemDetails');
});

const LOOK_AGAIN = 'This has changed meanwhile, so nothing was sent. Please look again.';
/**
 * One line of 40, so that a correction to 30 is visible as a new quantity.
 */
const LINES: [number, number][] = [[5001, 40]];

// The documents are raised by functions, because the table is built before `beforeEach` has reset
// the sandbox.
test.each([
  [
    'PurchaseRequestApproveIndex',
    () => sandbox.play('raise request', 'imran', { lines: LINES }),
    (id: number) => sandbox.play('correct request', 'imran', id, [30]),
    /Quantity: 30 /,
  ],
  [
    'PurchaseOrderApproveIndex',
    () => sandbox.play('raise order', 'imran', { lines: [[5001, 40, 100]] }),
    (id: number) => sandbox.play('correct order', 'imran', id, [30]),
    /Quantity: 30 /,
  ],
] as const)('%s: what has changed meanwhile is shown first', async (list, raise, correct, news) => {
  const id = raise();
  await openAs('nadia', list);
  const openFirst = async () => {
    await press(/^(PR|PO|RFQ)-/);
    await allAnswered();
  };
  const approve = async () => {
    await press('Approve');
    await allAnswered();
  };
  await choose('Plant', 'North Works');
  await openFirst();
  // Comes after the details have loaded, so the screen still shows 40 when `Approve` is pressed.
  correct(id);
  await approve();
  await see(LOOK_AGAIN);
  // The first press only brings the 30 on show and sends nothing. The second finds no difference
  // any more and approves.
  expect([shows(news), sandbox.received('CommonApproved')]).toEqual([true, []]);
  await approve();
  await see('Approved Successfully');
  expect(onView()).toBe(list);
});

describe('a request that was changed after its list came', () => {
  async function openChanged() {
    const id = sandbox.play('raise request', 'imran', { lines: LINES });
    await openAs('nadia', 'PurchaseRequestApproveIndex');
    await choose('Plant', 'North Works');
    // Falls between the list and the details: the row in the list is outdated, but the screen
    // opens with the new quantity. What counts is what the approver has seen there.
    sandbox.play('correct request', 'imran', id, [30]);
    await press(/^PR-/);
    await allAnswered();
    return id;
  }

  test('is approved at once, as it is on show', async () => {
    await openChanged();
    await press('Approve');
    await see('Approved Successfully');
  });

  test('is shown once more if it changes while it is looked at', async () => {
    const purchaseRequestId = await openChanged();
    const path = '/PurchaseRequest/PurchaseRequestDetailsById';
    // Keeps the answer as it is before the next correction. It is given again when `Approve` reads
    // the request, so the details look unchanged although 20 is stored by then. The approval has
    // to be held back all the same.
    const answer = await signedIn('nadia').get(path, { businessUnitId: 4, purchaseRequestId });
    sandbox.play('correct request', 'imran', purchaseRequestId, [20]);
    sandbox.next({ path, do: 'answer', answer });
    await press('Approve');
    await see(LOOK_AGAIN);
  });
});

test.each([
  ['local', 'item', 4001, 'Ambertide & Sons', { split: [{ 4001: 30 }] }],
  ['local', 'supplier', 4001, 'Ambertide & Sons', { places: [4001], quantities: [30] }],
  ['foreign', 'item', 4002, 'Tindervale Trading', { split: [{ 4002: 30 }] }],
  ['foreign', 'supplier', 4002, 'Tindervale Trading', { places: [4002], quantities: [30] }],
])(
  'what has changed of a %s statement by %s is shown first, too',
  async (where, by, partner, name, sketch) => {
    const site = { org: where === 'local' ? 11 : 12 };
    const rfq = sandbox.play('raise quotation', 'imran', { site, lines: LINES });
    sandbox.play('bid', 'imran', rfq, { partner, rates: [100] });
    sandbox.play('close bidding', rfq);
    // Run twice with the same award and other notes, so the change to be noticed is one of words,
    // not of quantities.
    const state = (notes: string) =>
      sandbox.play('make statement', 'imran', rfq, { ...sketch, notes });
    state('The lowest rate.');
    await openAs('nadia', 'ComparatiStatementApprovalIndex');
    await choose('Plant', 'North Works');
    await press(/^RFQ-/);
    await allAnswered();
    const approve = async () => {
      // By supplier, one has to be selected before approving, and again after the statement was
      // shown anew.
      if (by === 'supplier') fireEvent.press(screen.getByLabelText(name));
      await press('Approve');
      await allAnswered();
    };
    state('The only one in time.');
    await approve();
    await see(LOOK_AGAIN);
    expect([shows('The only one in time.'), sandbox.received('CommonApproved')]).toEqual([
      true,
      [],
    ]);
    await approve();
    await see('Approved Successfully');
  },
);

test('a new order that did not come on show is not approved in place of the old one', async () => {
  const id = sandbox.play('raise order', 'imran', { lines: [[5001, 40, 100]] });
  await openAs('nadia', 'PurchaseOrderApproveIndex');
  await choose('Plant', 'North Works');
  await press(/^PO-/);
  await allAnswered();
  sandbox.play('correct order', 'imran', id, [30]);
  // The first press finds the order changed, but the new one cannot be loaded and the old one
  // stays on show. The second press must not approve unseen figures either; it brings the 30 on
  // show and still sends nothing.
  sandbox.next({ path: 'GetPurchaseOrderDetails', do: 'dead', after: 1 });
  for (const isNew of [false, true]) {
    await press('Approve');
    await allAnswered();
    expect([shows(/Quantity: 30 /), sandbox.received('CommonApproved')]).toEqual([isNew, []]);
  }
});

test.each([
  ['approved on another phone', () => {}],
  ['deleted', () => sandbox.next({ path: 'RequestDetailsById', do: 'answer', answer: null })],
])('what was %s meanwhile closes', async (_, happens) => {
  const id = sandbox.play('raise request', 'imran');
  await openAs('nadia', 'PurchaseRequestApproveIndex');
  await choose('Plant', 'North Works');
  await press(/^PR-/);
  await allAnswered();
  // Happens in both cases. For the deleted request, its details are then answered with null as
  // well.
  sandbox.play('approve document', id, 'nadia');
  happens();
  await press('Approve');
  await allAnswered();
  await see(LOOK_AGAIN);
  expect([onView(), shows(/^PR-/)]).toEqual(['PurchaseRequestApproveIndex', false]);
});

// Being closed outweighs being approved, so the button is back in the third case. An answer
// without an id counts as no request at all, which leaves the button there but disabled.
test.each([
  [{ purchaseRequestId: 7 }, 'offered'],
  [{ purchaseRequestId: 7, isApproved: true }, 'absent'],
  [{ purchaseRequestId: 7, isApproved: true, isClosed: true }, 'offered'],
  [{ isApproved: true }, 'disabled'],
])('for the answer %j "Approve" is %s', async (answer, state) => {
  sandbox.next({ path: 'DetailsById', do: 'answer', answer });
  await openAs('nadia', 'PurchaseRequestApproveItemDetails', {
    purchaseRequestId: 7,
    itemApprovalId: 8,
  });
  const is = (disabled: boolean) => screen.queryByRole('button', { name: 'Approve', disabled });
  expect(is(true) ? 'disabled' : is(false) ? 'offered' : 'absent').toBe(state);
});

const NOBODY = 'No one approved yet !';

const chainOf = (transactionyId: number, isApprovedBy: boolean): To => [
  'PurchaseRequestApproval',
  { transactionyId, fromApplication: 'Purchase Request', isApprovedBy },
];

// The targets are functions of the id, since the request is only raised inside the test. Nadia has
// approved it and Farida has not, so the chain so far ends with Nadia. The order's chain stays
// without a text when empty, because only `PurchaseRequestApproval` passes one.
test.each<[string, (id: number) => To, string[]]>([
  ['whole', (id) => chainOf(id, false), ['Approver List', 'Approver List', 'Nadia', 'Farida']],
  ['so far', (id) => chainOf(id, true), ['Approved List', 'Approved By', 'Nadia']],
  ['of no document', () => chainOf(0, false), ['Approver List', NOBODY]],
  [
    "for a request's approver",
    (id) => ['PuchaseRequestApproverList', { transactionyId: id }],
    ['Approver List', 'Approver List', 'Nadia', 'Farida'],
  ],
  [
    'of an order that does not exist',
    (id) => ['PurchaseOrderApprovalList', { transactionyId: id }],
    ['Approver List', 'Approver List'],
  ],
])('the chain %s', async (_, to, texts) => {
  const id = sandbox.play('raise request', 'imran');
  sandbox.play('approve document', id, 'nadia');
  await openAs('nadia', ...to(id));
  const shown = screen.getAllByText(/^(Approve. (List|By)|No one|Nadia|Farida)/);
  // Cuts each name down to its first word by dropping the next word and the bracket after it.
  expect(shown.map(({ props }) => String(props.children).replace(/ \w+ \[.*/, ''))).toEqual(texts);
});
