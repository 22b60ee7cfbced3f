/*
 * Drives the comparison screens through the running app, with the sandbox answering for the
 * server. The helper open queues the answers, starts the app at a screen and waits until the
 * requests have been answered; words then gives the text on view as one string. The tests cover
 * the wording for missing values, the way from list to detail, what survives a reload, and
 * downloads that outlast their screen or session. Many go to another screen and back, since coming
 * back makes a screen read its data again.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import {
  allAnswered,
  BELOW,
  onView,
  openApp,
  leaveField,
  retype,
  see,
  setDay,
  tapOnly,
} from '@testing/app';
import { card, go, isShown, queries } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';
import { signOut } from '@/session/signOut';

// Jest lifts this call above the imports, so the app gets the mock as well. The line below fetches
// that same mock, whose saved records what each download was asked to store.
jest.mock('react-native-blob-util');
const { saved } = jest.requireMock<{ saved: jest.Mock }>('react-native-blob-util');

const RFQ = { requestForQuotationId: 7 };
const BIDDER = { ...RFQ, partnerRfqId: 8 };
/**
 * rowId and itemId differ, so a query shows which of the two was sent.
 */
const ITEM = { rfqId: 7, itemLanding: { rowId: 9, itemId: 5001, itemName: 'Bearing' } };

const SUPPLIERS = 'GetSupplierStatementForCS';
const ITEMS = 'GetItemWiseStatementForCS';
const BIDS = 'GetItemWiseStatementDetails';
const LAST_BID = 'GetSupplierLastBidDetails';
const COSTS = 'GetByCostComponentPartner';
const LAST_PURCHASE = 'GetItemsLastPurchaseInformation';

type Answers = Record<string, unknown>;

/**
 * Has to run before the screen asks. A test that returns to a screen queues its answers again just
 * before going back.
 */
function answer(answers: Answers) {
  for (const [path, body] of Object.entries(answers))
    sandbox.next({ path, do: 'answer', answer: body });
}

/**
 * The answers are queued before the app starts, because the first screen asks as soon as it opens.
 */
async function open(at: To, answers: Answers = {}) {
  answer(answers);
  await openApp({ as: 'imran', at });
  await allAnswered();
}

/** Every plain text on view, blanks and all, with "¦" between them. */
const words = () =>
  screen
    .queryAllByText(/./)
    .map(({ props }) => [props.children].flat())
    .filter((pieces) => pieces.every((piece) => typeof piece === 'string'))
    .map((pieces) => pieces.join(''))
    .join('¦');

beforeEach(() => setDay('2026-02-10T12:00:00', 'nothing yet'));

// The texts are compared whole, so the doubled blanks and lone commas in them count. A rank of 0
// is blank on the local screen and "0" on the foreign one; an email of " a@b " loses its blanks,
// and a phone number of one blank counts as missing.
test.each<[To, Answers, string]>([
  [
    ['SuppliersStatement', RFQ],
    { [SUPPLIERS]: { totalParticipants: 2, data: [{ rank: 0, email: ' a@b ', totalAmount: 0 }] } },
    "Supplier's Statement¦Total participant supplier is 2  out of¦Rank¦,  a@b¦BDT¦Terms & Files",
  ],
  [
    ['SuppliersStatementForeign', RFQ],
    { [SUPPLIERS]: { totalCount: 3, data: [{ contactNumber: ' ', totalAmount: 5 }] } },
    "Supplier's Stateme...¦Total participant supplier is 0 out of 3¦0¦Rank¦N/A¦N/A,  N/A¦Terms & Files",
  ],
  [['ItemStatement', RFQ], { [ITEMS]: [] }, 'Item Wise Statement¦Total Item 0, and Quantity 0'],
  [
    ['ItemStatement', RFQ],
    { [ITEMS]: { message: 'No' } },
    'Item Wise Statement¦This list could not be loaded.¦Try again',
  ],
  [
    ['ItemStatementForeign', RFQ],
    { [ITEMS]: [{ itemName: 'Cable', rfqquantity: 2.5, uoMname: 'Meter', lowRate: 4 }] },
    'Item Statement For...¦Cable¦Total 0 suppliers bided¦RFQ QTY 2.5 Meter¦Last Purchase',
  ],
  [
    ['ItemWiseStatementDetails', ITEM],
    { [BIDS]: [{ contactNumber: ' 017 ', email: 'a@b', supplierRate: 120, totalAmount: 5000 }] },
    'Item Wise Details¦Bearing¦Total  suppliers bided¦RFQ Qty¦Low Rate¦BDT¦High Rate¦BDT¦Last Purchase' +
      '¦017, \na@b¦Rate 120 BDT¦Terms & Files¦Total Amount¦BDT  5000¦Description:',
  ],
  [
    ['ItemWiseStatementDetailsForeign', ITEM],
    {
      [BIDS]: [{ portList: [{ rate: 0 }, { rate: 2, portName: 'Salalah', portRemarks: 'Soon' }] }],
    },
    'Item Details Foreign¦Bearing¦Total 0 suppliers bided¦RFQ QTY¦Last Purchase¦N/A¦N/A, N/A' +
      '¦Port & Rates¦Terms & Files¦N/A 0¦— N/A¦N/A 2¦— Salalah¦Soon¦Description¦N/A',
  ],
  [
    ['TermsConditionAndAttachment', { supplierData: {} }],
    {},
    'Terms & Conditions¦Rank¦,¦BDT¦Attachment¦Terms & Conditions',
  ],
  [
    ['TermsConditionAndAttachmentForeign', { edtDate: '2024-03-05T00:00:00' }],
    {},
    'Terms & Conditions...¦0¦Rank¦N/A, N/A¦Shipment Mode¦N/A,¦Incoterm¦N/A,¦EDT Date¦05 Mar, 2024,' +
      '¦ETA Date¦N/A¦Attachment¦Attachment not added¦Terms & Conditions Foreign¦N/A',
  ],
  [
    ['LastPurchaseInformation', { itemId: 1 }],
    { [LAST_PURCHASE]: { itemName: 'Belt', orderQuantity: 0, purchaseRate: 12.5 } },
    'Last Purchase Info...¦Belt¦Category:¦Sub-Category:¦Item Type:¦Description:' +
      '¦Order Quantity¦Purchase Rate (BDT)¦12.5¦Total Amount (BDT)¦Supplier Name¦Mobile No¦Email¦Address',
  ],
  [
    ['LastPurchaseInformation', { itemId: 1 }],
    { [LAST_PURCHASE]: { purchaseRate: 12.5 } },
    'Last Purchase Info...',
  ],
])('%j has its own words for what is missing in %j', async (at, answers, expected) => {
  await open(at, answers);
  expect(words()).toBe(expected);
});

test('an item leads to its bids by its line, and its link to its last purchase alone', async () => {
  // A plain sum of 0.1 and 0.2 would show as 0.30000000000000004, so the headline also proves how
  // quantities are added.
  const items = [
    { rowId: 9, itemId: 5001, itemName: 'Bearing', rfqquantity: 0.1, lowRate: 1250.5 },
    { rowId: 10, itemId: 5002, itemName: 'Belt', rfqquantity: 0.2 },
  ];
  await open(['ItemStatement', RFQ], { [ITEMS]: items });
  expect(['Total Item 2, and Quantity 0.3', 'BDT 1250.5'].map(isShown)).toEqual([true, true]);

  // The second link belongs to Belt, so the query must carry 5002. The link lies within a summary
  // that can itself be pressed, and must not set off that press too.
  await act(async () => fireEvent.press(screen.getAllByText('Last Purchase')[1]!));
  await allAnswered();
  answer({ [ITEMS]: items });
  // Only Bearing has a low rate, so pressing this text picks its line.
  await go('Back', 'BDT 1250.5');
  expect(onView()).toBe('ItemWiseStatementDetails');
  expect(queries(LAST_PURCHASE)).toEqual(['itemId=5002']);
  // Row 9 is sent as itemId, not item 5001. The single entry also shows that the press on the link
  // above asked for no bids.
  expect(queries(BIDS)).toEqual(['requestForQuotationId=7&itemId=9']);
});

describe("a supplier's last bid", () => {
  const line = { itemId: 1, itemCode: 'B', currencyCode: 'BDT', description: 'In boxes' };
  // The first two lines share item 1 and the third is item 2. The first name is one letter over
  // the card's limit, and the last line has VAT but an amount of 0.
  const dataList = [
    { ...line, itemName: 'n'.repeat(29), totalAmount: 0.1, totalVatAmount: 0.2 },
    { ...line, totalAmount: 1000 },
    { ...line, itemId: 2, totalAmount: 0, totalVatAmount: 150, description: 'Loose' },
  ];
  const openLocal = () => open(['SingleSuppliersStatement', BIDDER], { [LAST_BID]: { dataList } });

  test('adds the VAT to each amount that there is', async () => {
    await openLocal();
    expect(words()).toContain(`[B] ${'n'.repeat(28)}...`);
    // The figure is optional in the pattern, so the third line matches by its label alone: its VAT
    // of 150 must not pass for a total.
    expect(words().match(/Total Amount(¦BDT[\d.]*)?/g)).toEqual([
      'Total Amount¦BDT0.3',
      'Total Amount¦BDT1000',
      'Total Amount',
    ]);
  });

  test('unfolds the lines of one item together, until it is read again', async () => {
    await openLocal();
    // Presses the second line's button, and the first line has to unfold with it while "Loose"
    // stays hidden.
    fireEvent.press(screen.getAllByLabelText('Show bidding description')[1]!);
    expect(words().match(/In boxes|Loose/g)).toEqual(['In boxes', 'In boxes']);

    answer({ [LAST_BID]: { dataList } });
    // The lines are there again after the reload but folded, so the check on BDT1000 rules out a
    // screen that is merely empty.
    await go('Terms & Conditions', 'Back');
    expect(['BDT1000', 'In boxes'].map(isShown)).toEqual([true, false]);
  });

  test.each([
    ['dead', true],
    ['refuse', false],
  ] as const)('read again with the trouble %p, keeps its lines: %p', async (trouble, isKept) => {
    await openLocal();
    // Queued after the first load has ended, so the trouble meets the second one.
    sandbox.next({ path: LAST_BID, do: trouble });
    await go('Terms & Conditions', 'Back');
    expect(isShown('BDT1000')).toBe(isKept);
  });

  test('from abroad has ports in both currencies, and then asks for its own costs', async () => {
    const portList = [{ portName: 'Salalah', rate: 21.5, convertedAmount: 2580 }];
    await open(['SingleSuppliersStatementForeign', BIDDER], {
      [LAST_BID]: { dataList: [{ currencyCode: 'USD', portList }] },
      [COSTS]: [{ strCostComponentName: 'Duty', numAmount: 12.5 }],
    });
    expect(queries(COSTS)).toEqual(['RequestForQuotationId=7&PartnerRfqid=8']);
    // The pattern follows the order on the screen: shipment facts, files, then costs, with 12.5
    // shown as 12.50.
    expect(words()).toMatch(/ETA Date¦N\/A,.*Attachment not added¦Cost Entry.*Duty¦12\.50/);
    expect(words()).toContain(
      'RFQ Qty¦0 N/A¦Port & Rate(1)¦Salalah — USD 21.5 | BDT: 2580¦Remarks —',
    );

    // The link opens the sheet, whose amounts have no blank before them. The card's description is
    // folded, so this text can come from the sheet alone.
    await go('Port, rate & charge');
    expect(words()).toContain(
      'Bidding Description¦N/A¦Port & Rate(1)¦Salalah —USD 21.5 | BDT:2580',
    );
  });
});

test('the view of taken quantities keeps what is typed over a reload, but not the port', async () => {
  const portList = ['Singapore', 'Salalah'].map((portName, at) => ({ portId: at + 1, portName }));
  // Both bids offer the same two ports, so a choice or charge that leaked from one card to the
  // other would show.
  const bids = [1, 2].map((rowId) => ({ rowId, businessPartnerName: `S${rowId}`, portList }));
  await open(['SingleItemWiseCSViewForeign', ITEM], { [BIDS]: bids });
  const taken = (name: string) => card(name).getByLabelText('Taken Quantity');
  // The label's part before the first comma is the port's name. The result has one name per bid,
  // in the order of the cards.
  const chosen = () =>
    screen
      .getAllByRole('radio', { checked: true })
      .map((port) => port.props.accessibilityLabel.split(',')[0]);

  // What is typed is checked after the field has lost focus: "-1" is emptied, while an unfinished
  // "." stays. The last pair matters further down, as ".5" is what S2 must still hold after the
  // reload.
  for (const [typed, kept] of [
    ['12', '12'],
    ['0', '0'],
    ['-1', ''],
    ['.', '.'],
    ['.5', '.5'],
  ] as const) {
    await retype(taken('S2'), typed);
    act(leaveField);
    expect(taken('S2').props.value).toBe(kept);
  }
  await retype(card('S2').getByLabelText('Freight Charge, Salalah'), '340');
  fireEvent.press(card('S2').getByLabelText(/^Salalah/));
  expect(chosen()).toEqual(['Singapore', 'Salalah']);

  // The bids come back in reverse, so values kept by position would turn up on the wrong supplier.
  answer({ [BIDS]: [...bids].reverse() });
  await go('Last Purchase', 'Back');
  // Both cards are back on the first port, though S2 had Salalah chosen; its freight charge for
  // Salalah is still there.
  expect(chosen()).toEqual(['Singapore', 'Singapore']);
  expect([taken('S1').props.value, taken('S2').props.value]).toEqual(['', '.5']);
  expect(card('S2').getByLabelText('Freight Charge, Salalah').props.value).toBe('340');
});

describe("a bid's files", () => {
  // The ending is in capitals and the file must still open as a PDF. The screens below label this
  // one id in three ways.
  const attachmentList = [{ id: 1, attachmentId: '77_A&B.PDF' }];

  test.each<[To, string]>([
    [['TermsConditionAndAttachment', { supplierData: {}, attachmentList }], '77_A&B....'],
    [['TermsConditionAndAttachmentForeign', { attachmentList }], '77_A&B....'],
    [['SingleSuppliersStatement', { attachmentList }], 'A&B.PDF...'],
    [['SingleSuppliersStatementForeign', { attachmentList }], '77_A&B.PD...'],
  ])('%j opens a PDF in the viewer', async (at, label) => {
    await open(at);
    await go(label);
    expect(onView()).toBe('PDFViewer');
  });

  test('a download tells of its end after its screen has closed', async () => {
    await open(['TermsConditionAndAttachment', { supplierData: {}, attachmentList }]);
    // The answer is held until release, so the download is still running when the screen closes.
    sandbox.next({ path: 'DownlloadFile', do: 'answer', answer: {}, held: true });
    await tapOnly('Download');
    await tapOnly('Back');
    expect(onView()).toBe(BELOW);
    sandbox.release();
    await see('Your file download is complete');
    expect(queries('DownlloadFile')).toEqual(['id=77_A&B.PDF']);
    // The file is stored under a fixed name, not under the id that was asked for.
    expect(saved.mock.lastCall[0].path).toBe('/Download/document.pdf');
  });

  test('whoever signs in next hears of no download, be it over or still running', async () => {
    answer({ DownlloadFile: {} });
    await open(['TermsConditionAndAttachment', { supplierData: {}, attachmentList }]);
    await tapOnly('Download');
    await see('Your file download is complete');
    // Forgets the first download, so the wait further down can be met by the second alone.
    saved.mockClear();
    sandbox.next({ path: 'DownlloadFile', do: 'answer', answer: {}, held: true });
    await tapOnly('Download');

    // Signs out with one download over and its message on view, and another still held.
    await act(async () => signOut());
    await screen.findByLabelText('Enter ID');
    expect(isShown('Your file download is complete')).toBe(false);
    sandbox.release();
    // Waits until the held download has really been stored; without this the last check would pass
    // simply because nothing had happened yet.
    await waitFor(() => expect(saved).toHaveBeenCalled());
    await allAnswered();
    expect(isShown('Your file download is complete')).toBe(false);
  });
});
