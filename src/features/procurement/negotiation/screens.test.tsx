/*
 * Drives the negotiation screens as a purchaser would, against a sandbox server that keeps RFQs
 * and bids. A test first raises an RFQ with `live` and, where needed, plays a supplier's bid; then
 * it opens a screen, types, saves, and compares both what is shown and which bodies were sent.
 * Special answers such as a stall or a failure are set with `sandbox.next` before the step that
 * asks for them. The local entry sends `CreateNegotiation`, the foreign one
 * `CreateQuotationEntry`.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { allAnswered, choose, onView, retype, see, setDay, tapOnly } from '@testing/app';
import { open } from '@testing/buying';
import { outOfPocket } from '@testing/phone';
import { go } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import type { SupplierBidSummary } from './operations';

jest.mock('expo-document-picker');

const LIST = 'QuotiationNegotiationMainIndex';
const O_FARROW = 4004;
const [TAKA, DOLLARS] = [{ currency: 141 }, { currency: 155 }];

/**
 * Gives the matching texts in the order of the page, so one comparison checks wording, order and
 * number together.
 */
const texts = (pattern: RegExp) =>
  screen.queryAllByText(pattern).map(({ props }) => props.children);
const tab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
/**
 * `at` counts the fields of that label over the whole page, not the lines: an added port row
 * shifts the index of those after it.
 */
const fill = (label: string, at: number, text: string) =>
  retype(screen.getAllByLabelText(label)[at]!, text);

/** A live RFQ of two lines, named "Bearings". */
function live(org = 11, terms?: { currency: number }) {
  const lines: [number, number][] = [
    [5001, 10],
    [5002, 2],
  ];
  const asked = { site: { org }, purpose: 'Bearings', lines };
  return sandbox.play('raise quotation', 'imran', asked, { terms });
}

// The clock is fixed because a bid's date is shown: "Last Bid 10 Feb, 2026" comes from this day.
beforeEach(() => setDay('2026-02-10T12:00:00', 'nothing yet'));

describe('the bids of an RFQ', () => {
  const applied = (businessPartnerName: string, rank: number) => ({
    businessPartnerName,
    rank,
    status: 'Applied',
  });

  // The answer must be set before the screen opens, as the bids are asked for on opening.
  async function openWith(supplierList: SupplierBidSummary[]) {
    sandbox.next({ path: 'GetSupplierBids', do: 'answer', answer: { supplierList } });
    await open('NegotiationDetails', { requestForQuotationId: live() });
  }

  // Two suppliers with a rank make ranks worth showing, and then even the one at 0 reads its rank.
  // With 1 and 0 there is only one rank, so no row mentions any.
  test.each([
    [
      [1, 2, 0],
      ['S0, Bidding Rank: 1', 'S1, Bidding Rank: 2', 'S2, Bidding Rank: 0'],
    ],
    [
      [1, 0],
      ['S0', 'S1'],
    ],
  ])('with the ranks %p read %p', async (ranks, expected) => {
    await openWith(ranks.map((rank, at) => applied(`S${at}`, rank)));
    expect(texts(/^S\d/)).toEqual(expected);
  });

  // Of the shut row neither 77 nor BDT may appear; the only amount left is the open row's "0 N/A".
  // Both rows read "N/A , N/A", although one has a blank email and the other none at all.
  test('hide the amount, and stay shut, where the purchaser may enter nothing', async () => {
    const row = { ...applied('Shut', 0), totalAmount: 77, currencyCode: 'BDT', email: ' ' };
    await openWith([row, { ...applied('Open', 0), isAbleToManualRfqEntry: true }]);
    expect(texts(/N\/A|BDT/)).toEqual(['N/A , N/A', 'N/A , N/A', '0 N/A']);
    expect(screen.queryByRole('button', { name: /Shut/ })).toBeNull();
  });

  // Three suppliers are invited and one has bid, so the sub-tabs hold one row and two.
  test('narrow at once to a sub-tab, and drop the late answer for another', async () => {
    const id = live();
    sandbox.play('bid', 'ambertide', id, { rates: [400, 3000] });
    await open('NegotiationDetails', { requestForQuotationId: id });

    // Set before the tab is pressed, since the press sends the request that has to be slow.
    sandbox.next({ path: 'GetSupplierBids', query: { status: 'Applied' }, do: 'stall', ms: 150 });
    tab('Applied');
    // Nothing is awaited here: the row can only come from what was already loaded, as the answer
    // for "Applied" is still stalled.
    expect(texts(/Last Bid|Not bid/)).toEqual(['Last Bid 10 Feb, 2026']);
    tab('No-participate');
    // By now the stalled answer has come in as well. Were it taken, the one applied row would
    // replace the two that belong to this tab.
    await allAnswered();
    expect(texts(/Last Bid|Not bid/)).toEqual(['Not bid yet', 'Not bid yet']);
  });

  // The refresh after the pause fails, and a failed refresh must not clear rows that were loaded
  // before.
  test('stay on show when the phone is taken out of the pocket and has no line yet', async () => {
    await openWith([applied('Ambertide', 1)]);
    sandbox.next({ path: 'GetSupplierBids', do: 'dead' });
    await outOfPocket(10);
    await allAnswered();
    expect(texts(/^Ambertide/)).toHaveLength(1);
  });

  test('are asked for before the RFQ, each time its tab is shown', async () => {
    await open('NegotiationDetails', { requestForQuotationId: live() });
    await go('QUOTATION DETAILS', 'View Details');
    await see('Excluded');
    await go('Back', 'SUPPLIER BIDS');
    // Each path is cut down to the one telling word in it, so the whole order is compared: bids
    // come first, and are asked for again last, after the return to their tab.
    const asked = sandbox.received('Quotation').map(({ path }) => /Bids|Details/.exec(path)?.[0]);
    expect(asked).toEqual(['Bids', 'Bids', 'Details', 'Bids', 'Details', 'Bids']);
  });
});

// A `referenceId` of 0 means that there is no reference, just as a missing one would.
test('an RFQ without references does not say that it has some', async () => {
  const rowList = [{ itemName: 'Gypsum', referenceId: 0 }];
  sandbox.next({ path: 'GetRequestForQuotationDetails', do: 'answer', answer: { rowList } });
  await open('NegotiationDetails', { requestForQuotationId: live() });
  await go('QUOTATION DETAILS');
  await see('You have added items without reference');
});

// Only a real `false` may read "Excluded"; a flag that did not come reads "N/A".
test('a missing flag of the terms is not taken for "Excluded"', async () => {
  await open('RFQOthersInfoDetails', { isVatAitInclude: false, isTdsInclude: true });
  expect(texts(/cluded|N\/A/)).toEqual(['N/A', 'Excluded', 'Included', 'N/A']);
});

describe("a local supplier's rates", () => {
  // The supplier already has a bid of 400 and 3000 here, so a typed rate also becomes the
  // `negotiationRate`, and an untouched line sends `null` for both.
  async function openEntry() {
    sandbox.play('bid', 'imran', live(), { partner: O_FARROW, rates: [400, 3000] });
    await open(LIST);
    await go('Bearings', /^O'Farrow/);
  }

  test('go out once, with a file that was still on its way, and spare an emptied line', async () => {
    await openEntry();
    await fill('Negotiate Rate', 0, '390.5');
    await fill('Negotiate Rate', 1, '2');
    await fill('Negotiate Rate', 1, '');
    // The upload is held until `release`, so both presses of "Save" fall into the time in which
    // the file has no id yet.
    sandbox.next({ path: 'UploadFile', do: 'stall', held: true });
    await tapOnly(/^\+\s+Add/);
    await tapOnly('CONFIRM');
    await tapOnly('Save');
    await tapOnly('Save');
    sandbox.release();
    await see('The rates have been saved.');
    await allAnswered();

    // An array must match in length too, so a second sending would fail here as surely as a wrong
    // rate.
    expect(bodies('CreateNegotiation')).toMatchObject([
      {
        negotiationList: [{ supplierRate: 390.5 }, { supplierRate: null, negotiationRate: null }],
        attachmentList: [{ id: 0, attachmentId: expect.any(String) }],
      },
    ]);
    expect(onView()).toBe(LIST);
    await go('Bearings');
    // The emptied second line kept its 3000: 390.5 × 10 + 3000 × 2 = 9905.
    await see('9905 BDT');
  });

  // A refusal is shown in the server's own words. No connection, a cut one and a page of HTML all
  // read as no answer, and a failure gets a general text.
  test.each([
    [{ do: 'refuse', text: 'Too late' }, 'Too late'],
    [{ do: 'dead' }, /^No answer/],
    [{ do: 'cut' }, /^No answer/],
    [{ do: 'html' }, /^No answer/],
    [{ do: 'fail' }, 'Something went wrong.'],
  ] as const)('stay as typed after %p', async (trouble, said) => {
    await openEntry();
    await fill('Negotiate Rate', 0, '390');
    sandbox.next({ path: 'CreateNegotiation', ...trouble });
    await go('Save');
    await see(said);
    // The typed rate is still there and the loading sign is gone, so the purchaser can press
    // "Save" again.
    expect(screen.getByDisplayValue('390')).toBeTruthy();
    expect(screen.queryByLabelText('Loading')).toBeNull();
  });

  test('are asked for in the currency in which they will be taken', async () => {
    live(11, DOLLARS);
    await open(LIST);
    await go('Bearings', /^O'Farrow/);
    expect(texts(/^(USD|BDT)/)).toEqual(['USD 0', 'USD', 'USD 0', 'USD']);
  });

  // When the last bid fails to load there are no lines, and an empty list has no rate above 0. The
  // save stops there instead of sending an empty negotiation.
  test('are not sent without their lines', async () => {
    sandbox.next({ path: 'LastBid', do: 'fail' });
    await openEntry();
    await go('Save');
    await see('Please add Rate');
    expect(bodies('CreateNegotiation')).toEqual([]);
  });
});

/**
 * Looked up anew on each call, because port rows are added while a test runs.
 */
const ports = () => screen.getAllByRole('combobox', { name: 'Port' });
async function pickPort(row: number, name: string) {
  fireEvent.press(ports()[row]!);
  // The search stays within the list of choices, as the same port name may already stand in
  // another row of the page.
  const choices = within(await screen.findByLabelText('Choices'));
  await retype(choices.getByRole('searchbox'), name[0]!);
  await allAnswered();
  await act(async () => fireEvent.press(choices.getByText(name)));
}

async function fillTerms() {
  await choose('Mode of Shipment', 'By Air');
  // Once all these terms are in, the page speaks of an "ETA Date". The day picked below as "Laycan
  // Date" is the one sent as `laycanOrEtaDate`.
  fireEvent(screen.getByLabelText('EDT Date'), 'pick', '2026-03-01');
  fireEvent(screen.getByLabelText('Laycan Date'), 'pick', '2026-03-20');
  await choose('Incoterm', /^CFR/);
}

test("a foreign supplier's bid needs its terms and a port for each rate, and is in dollars", async () => {
  live(12);
  await open(LIST);
  await go('Bearings', /^O'Farrow/);
  await pickPort(0, 'Singapore');
  await fill('Rate (USD)', 0, '21.5');
  await go('Save');
  // The first line has a port and a rate, but the terms are still empty, so nothing may go out.
  expect(bodies('CreateQuotationEntry')).toEqual([]);

  await fillTerms();
  await see('ETA Date');
  // The new row belongs to the first line, so index 1 now means its second port and no longer the
  // second line.
  fireEvent.press(screen.getAllByText('+ Add More port')[0]!);
  await fill('Rate (USD)', 1, '20');
  await go('Save');
  await see('Please add Port for Rate 20');

  await pickPort(1, 'Salalah');
  // A comma is refused, not read as 20 or 205.
  await fill('Rate (USD)', 1, '20,5');
  await go('Save');
  await see('"20,5" is not a number');
  await fill('Rate (USD)', 1, '20');
  await pickPort(1, 'Singapore');
  await see('Port already exists!');
  // The refused choice leaves "Salalah" in its row; the last, empty box is the second line's.
  expect(ports().map(({ props }) => props['aria-valuetext'])).toEqual(['Singapore', 'Salalah', '']);

  await go('Save');
  expect(bodies('CreateQuotationEntry')).toMatchObject([
    {
      modeOfShipment: 'By Air',
      laycanOrEtaDate: '2026-03-20T00:00:00.000Z',
      strCurrnecyCode: 'USD',
      quotationList: [
        {
          portList: [
            { portName: 'Singapore', rate: 21.5 },
            { portName: 'Salalah', rate: 20 },
          ],
        },
        { portList: [{ portId: 0, rate: 0 }] },
      ],
    },
  ]);
  expect(onView()).toBe(LIST);
  await go('Bearings');
  // The total takes the lowest port rate of a line: 20 × 10, and nothing for the second line,
  // which went out with a rate of 0.
  await see('200 USD');
});

// The RFQ is in taka but the last bid was in dollars, so its rates can be carried over into the
// new one.
test("what a purchaser does not touch of a foreign supplier's bid stays in it", async () => {
  const rates: Record<string, number>[] = [{ Singapore: 20, Salalah: 21 }, { Shanghai: 9 }];
  sandbox.play('bid', 'imran', live(12, TAKA), { partner: O_FARROW, rates, ...DOLLARS });
  await open(LIST);
  await go('Bearings', /^O'Farrow/);
  // The lowest port rate counts for each line: 20 × 10 + 9 × 2 = 218.
  await see('USD 218');
  await fillTerms();
  // Index 1 is the second line's row. Choosing a port there counts as touching the line, so
  // Shanghai at 9 is no longer kept and a rate for Singapore is required.
  await pickPort(1, 'Singapore');
  await go('Save');
  await see('Please add Rate for Singapore');
  await fill('Rate (USD)', 1, '8');
  await go('Save');
  const port = (portName: string, rate: number) => ({ portName, rate });
  expect(bodies('CreateQuotationEntry')).toMatchObject([
    {
      quotationList: [
        { portList: [port('Singapore', 20), port('Salalah', 21)] },
        { portList: [port('Singapore', 8)] },
      ],
    },
  ]);
});

// Here the last bid was in taka. The first line gets a new dollar rate, while the second would
// carry 1080 over as dollars, so the save stops and names its item.
test('rates in another currency, which the new bid cannot keep, are asked for', async () => {
  const rates: Record<string, number>[] = [{ Singapore: 2400 }, { Shanghai: 1080 }];
  sandbox.play('bid', 'imran', live(12, TAKA), { partner: O_FARROW, rates, ...TAKA });
  await open(LIST);
  await go('Bearings', /^O'Farrow/);
  await fillTerms();
  await pickPort(0, 'Singapore');
  await fill('Rate (USD)', 0, '20');
  await go('Save');
  await see('Please add Rate for Roller Bearing 22212, as its last is in BDT');
  expect(bodies('CreateQuotationEntry')).toEqual([]);
});

// Even with a rate typed, no request to create anything may leave this screen, and the purchaser
// has to be told.
test('"Foreign CS" sends nothing, and says so', async () => {
  sandbox.next({ path: 'LastBid', do: 'answer', answer: { dataList: [{ itemName: 'Cable' }] } });
  await open('ForeignSupplierWiseCSApproveEdit', { requestForQuotationId: 1, partnerRfqId: 2 });
  await fill('Rate (USD)', 0, '20');
  await go('Save');
  await see(/^Nothing was saved/);
  expect(sandbox.received('Create')).toEqual([]);
});
