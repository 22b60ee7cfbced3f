/*
 * Drives the bidding screens through the whole app against a sandbox server, as the supplier
 * "ambertide". A test first plays the purchaser's steps, then opens a screen, taps and types, and
 * checks both what is shown and which requests the server received. An answer set with
 * sandbox.next has to be in place before the step that asks for it.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import {
  allAnswered,
  choose,
  onView,
  openApp,
  retype,
  see,
  setDay,
  tapOnly,
  type,
} from '@testing/app';
import { card, go, isShown, retypeIn, search } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';
import type { BiddingItem } from './records';

jest.mock('expo-document-picker');
jest.mock('react-native-blob-util');
/**
 * The mock's own export, typed by hand; its last call tells the path under which a file was saved.
 */
const { saved } = jest.requireMock<{ saved: jest.Mock }>('react-native-blob-util');

const TITLE = 'Yearly overhaul';
/**
 * In the order of the lines that raise makes: 10 of the first and 2 of the second.
 */
const [BALL, ROLLER] = ['Ball Bearing 6205', 'Roller Bearing 22212'];

/**
 * Plays the purchaser's side in its needed order, request, approval, quotation, and returns the
 * RFQ's id. Organisation 11 leads to the local form and 12 to the foreign one. With "Supplier" as
 * the carrier the local form asks for a transport cost.
 */
function raise({ org = 11, carrier = 'Company' } = {}) {
  const lines: [number, number][] = [
    [5001, 10],
    [5002, 2],
  ];
  const request = sandbox.play('raise request', 'imran', { site: { org }, lines });
  sandbox.play('approve document', request);
  const suppliers = [4001, 4004, 4005];
  return sandbox.play('raise quotation', 'imran', request, { suppliers, terms: { carrier } });
}

/**
 * Waits for all answers, so a test that needs one still on its way calls openApp itself.
 */
async function open(at: To = ['RfqBiddingIndex']) {
  await openApp({ as: 'ambertide', at });
  await allAnswered();
}

type Sent = { quotationList: [object, object] };
/**
 * The bodies of the bids sent from the app. Bids placed by sandbox.play are not among them, while
 * one that the server refused is.
 */
const sent = () => sandbox.received('CreateQuotationEntry').map(({ body }) => body);

// The RFQs raised here end on 8 March at the same time of day, which makes the time left exactly
// three days.
beforeEach(() => setDay('2026-03-05T09:30:00', 'nothing yet'));

describe('the list', () => {
  const answering = (row: BiddingItem) =>
    sandbox.next({ path: 'BiddingLanding', do: 'answer', answer: [{ rfqTitle: TITLE, ...row }] });

  // The blanks around "Lost" check that the status is trimmed before it is compared.
  test.each([
    [undefined, 'FaqDetails'],
    ['Miss', 'FaqDetails'],
    ['Applied', 'BiddingDetails'],
    [' Lost ', 'BiddingDetails'],
  ])('a card with the status %p opens %s', async (status, route) => {
    answering({ status });
    await open();
    await go(TITLE);
    // Both screens open from a card, but among these statuses only "Applied" offers another bid.
    expect([onView(), isShown('Re-Bidding')]).toEqual([route, status === 'Applied']);
  });

  // The three answers stand for the label "Rank", the number and "N/A". A rank of 0 hides all
  // three, and a withheld 2 shows the label with N/A.
  test.each([
    [{ rank: 0, isRankShow: true }, [false, false, false]],
    [{ rank: 2, isRankShow: false }, [true, false, true]],
    [{ rank: 2, isRankShow: true }, [true, true, false]],
  ])('keeps a rank that is not to be seen to itself: %p', async (row, expected) => {
    answering(row);
    await open();
    expect(['Rank', '2', 'N/A'].map(isShown)).toEqual(expected);
  });

  test('is asked again on return only under BIDDINGS, and drops a late answer', async () => {
    sandbox.play('close bidding', raise());
    // The first answer, for BIDDINGS, comes 200 ms late, after the change to MISS, and must not
    // replace that tab's rows.
    sandbox.next({ path: 'BiddingLanding', do: 'stall', ms: 200 });
    await openApp({ as: 'ambertide', at: ['RfqBiddingIndex'] });
    await go('MISS', TITLE, 'Back', 'MISS');
    expect(isShown('Miss')).toBe(true);
    raise();
    await go('BIDDINGS', TITLE, 'Back');
    const asked = sandbox.received('BiddingLanding').map(({ query }) => query);
    // In turn: the opening, the tap on MISS, the second tap on it, the change to BIDDINGS and the
    // return to it. The return to MISS from a card asks for nothing.
    expect(asked).toMatchObject([1, 4, 4, 1, 1].map((id) => ({ statusTypeId: String(id) })));
  });
});

test("an RFQ's time left counts from now, and its file is saved under a name of its own", async () => {
  raise();
  await open();
  await go(TITLE);
  const posted = '05 Mar, 2026 - 09:30 AM -- 08 Mar, 2026 - 09:30 AM ( 3d Remaining )';
  // 12 Qty is 10 and 2 over the two lines. Incoterm is looked for to show that a local RFQ leaves
  // it out.
  const facts = [posted, '2 Items, 12 Qty', '10 Pcs Quantity', 'Incoterm'];
  expect(facts.map(isShown)).toEqual([true, true, true, false]);

  await go('Download');
  await see('Your file download is complete');
  // The name is "document-" and the whole attachment id, whose leading digits keep files of the
  // same title apart.
  expect(saved.mock.lastCall[0].path).toMatch(/^\/Download\/document-\d+_Technical-sheet\.pdf$/);

  await go('OK', 'Place Bid', 'Information');
  expect(isShown(posted)).toBe(true);
});

describe('a local bid', () => {
  test('needs its transport cost and a rate, and goes out once, with a file still on its way', async () => {
    raise({ carrier: 'Supplier' });
    await open();
    await go(TITLE, 'Place Bid', 'Submit');
    // With the transport cost still empty, Submit stops before it gets to the rates.
    expect(isShown('Please add Rate')).toBe(false);
    await type('Transport Cost', '300');
    // A negative discount does not stop the bid; it goes out as 0 below.
    await type('Gross Discount', '-5');
    await go('Submit');
    await see('Please add Rate');

    await retypeIn(ROLLER, 'Unit Rate(BDT)', '12.5');
    // The upload is held until release, so both taps on Submit fall while the file is still on its
    // way.
    sandbox.next({ path: 'UploadFile', do: 'stall', held: true });
    await go('+  Add');
    await tapOnly('CONFIRM');
    await tapOnly('Submit');
    await tapOnly('Submit');
    sandbox.release();
    await allAnswered();
    // One body for two taps, with the uploaded file in it. The line left without a rate is sent
    // with null, and the other is worth 12.5 * 2 = 25.
    expect(sent()).toMatchObject([
      {
        transportCost: 300,
        grossDiscount: 0,
        attachmentList: [{ attachmentId: expect.stringContaining('Drawing') }],
        quotationList: [{ rate: null }, { rate: 12.5, value: 25 }],
      },
    ]);
    expect([onView(), isShown('Applied')]).toEqual(['RfqBiddingIndex', true]);
  });

  test('may not go above the last one, and stays as typed when no answer comes', async () => {
    sandbox.play('bid', 'ambertide', raise(), { rates: [12, 100] });
    await open();
    await go(TITLE, 'Re-Bidding');
    // The company carries the goods here, so the form has no field for a transport cost.
    expect(screen.queryByLabelText('Transport Cost')).toBeNull();
    await retypeIn(BALL, 'Unit Rate(BDT)', '1');
    // The last rate was 12, so 1 passes and 13.75 is refused and the field emptied.
    await retypeIn(BALL, 'Unit Rate(BDT)', '13.75');
    await see('You can not add more than previous rate');
    expect(card(BALL).getByLabelText('Unit Rate(BDT)').props.value).toBe('');

    // Equal to the last rate, which is still allowed.
    await retypeIn(BALL, 'Unit Rate(BDT)', '12');
    sandbox.next({ path: 'CreateQuotationEntry', do: 'dead' });
    await go('Submit');
    await see(/^No answer from the server/);
    expect(card(BALL).getByLabelText('Unit Rate(BDT)').props.value).toBe('12');
  });

  test('begins with the one that stands, so that a lower rate changes nothing else', async () => {
    raise({ carrier: 'Supplier' });
    await open();
    await go(TITLE, 'Place Bid', '+  Add', 'CONFIRM');
    for (const [label, text] of [
      ['Terms and Condition', 'Cash'],
      ['Transport Cost', '300'],
      ['Gross Discount', '5'],
    ] as const)
      await type(label, text);
    await retypeIn(BALL, 'Unit Rate(BDT)', '12');
    await retypeIn(BALL, 'Vat % (BDT)', '7.5');
    await retypeIn(BALL, 'Description', 'Sealed');
    await retypeIn(ROLLER, 'Unit Rate(BDT)', '100');
    await go('Submit');

    // The standing bid and the lines both fail once, so the form cannot begin with the last bid
    // until Re-Bidding is pressed again.
    for (const path of ['GetBiddingDetailsById', 'GetRequestForQuotationDetails'])
      sandbox.next({ path, do: 'fail' });
    await go(TITLE, 'Re-Bidding');
    await see(/^Your last bid has not been loaded/);
    await go('Re-Bidding');
    expect(card(BALL).getByLabelText('Unit Rate(BDT)').props.value).toBe('12');
    // Nothing has been typed, so Back leaves without a question. After the VAT is changed it takes
    // LEAVE.
    await go('Back');
    expect(onView()).toBe('BiddingDetails');
    await go('Re-Bidding');
    await type(card(BALL).getByLabelText('Vat % (BDT)'), '5');
    expect(card(BALL).getByLabelText('Vat % (BDT)').props.value).toBe('5');
    await go('Back', 'LEAVE', 'Re-Bidding');
    await type(card(ROLLER).getByLabelText('Unit Rate(BDT)'), '90');
    await go('Submit');
    const [first, second] = sent() as [Sent, Sent];
    const [ball, roller] = first.quotationList;
    const times = { lastActionDateTime: expect.anything(), serverDateTime: expect.anything() };
    // Only the second line differs, at 90 * 2 = 180, apart from the times that come with a
    // standing bid. The VAT is 7.5 again, as the 5 typed before LEAVE was dropped.
    expect(second).toEqual({
      ...first,
      quotationList: [
        { ...ball, ...times },
        { ...roller, ...times, rate: 90, negotiationRate: 90, value: 180 },
      ],
    });
  });

  test('neither begins with nor is bound by the dollars that a purchaser has entered', async () => {
    // The rates and the discount are amounts in dollars, while the VAT is a percentage and holds
    // in either currency.
    const entered = { partner: 4001, rates: [4, 30], vat: 5, discount: 2, currency: 155 };
    sandbox.play('bid', 'imran', raise(), entered);
    await open();
    await go(TITLE, 'Re-Bidding');
    const value = (label: string) => card(BALL).getByLabelText(label).props.value;
    // The rate of 4 is not offered as taka, but the VAT of 5 is kept.
    expect([value('Unit Rate(BDT)'), value('Vat % (BDT)')]).toEqual(['', '5']);
    expect(screen.getByLabelText('Gross Discount').props.value).toBe('');
    // Far above the 4 entered, yet accepted, since a rate in dollars sets no limit for one in
    // taka.
    await retypeIn(BALL, 'Unit Rate(BDT)', '420');
    expect(value('Unit Rate(BDT)')).toBe('420');
  });

  test('shows no taka any more once a purchaser has entered dollars meanwhile', async () => {
    const rfq = raise({ carrier: 'Supplier' });
    const entered = { partner: 4001, vat: 5, transportCost: 300, discount: 2 };
    sandbox.play('bid', 'imran', rfq, { ...entered, rates: [420, 3000] });
    await open();
    await go(TITLE, 'Re-Bidding');
    // Only this rate is typed by the supplier; the form's other amounts come from the standing
    // bid.
    await retypeIn(ROLLER, 'Unit Rate(BDT)', '2900');
    // Entered while the form is open, so what the form began with is out of date when it is
    // submitted.
    sandbox.play('bid', 'imran', rfq, { ...entered, rates: [4, 30], currency: 155 });
    await go('Submit');
    await see(/^This has changed meanwhile/);
    const rates = [BALL, ROLLER].map((item) => card(item).getByLabelText('Unit Rate(BDT)'));
    const costs = ['Transport Cost', 'Gross Discount'].map((name) => screen.getByLabelText(name));
    // The amounts taken from the earlier bid are gone, while the typed 2900 stays.
    expect([...rates, ...costs].map(({ props }) => props.value)).toEqual(['', '2900', '', '']);
  });

  test('is not sent with a rate that would arrive as none', async () => {
    raise();
    await open();
    await go(TITLE, 'Place Bid');
    await retypeIn(BALL, 'Unit Rate(BDT)', '12');
    // The first rate is valid, so the comma in this one is all that can stop the bid.
    await retypeIn(ROLLER, 'Unit Rate(BDT)', '3,15');
    await go('Submit');
    await see('"3,15" is not a number');
    expect(sent()).toEqual([]);
  });

  test('is not sent without its lines', async () => {
    raise();
    // Without lines there is no field for a rate, and Submit ends at the same message as for an
    // empty one.
    sandbox.next({ path: 'GetRequestForQuotationDetails', do: 'fail' });
    await open();
    await go(TITLE, 'Place Bid', 'Submit');
    await see('Please add Rate');
    expect(sent()).toEqual([]);
  });

  test('is read back from the history as it was then', async () => {
    const rfq = raise();
    // 10 * 12 and 2 * 100 make 320, 5 % VAT makes 336, and less the discount of 6 that is the
    // grand total of 330 checked below.
    sandbox.play('bid', 'ambertide', rfq, { rates: [12, 100], vat: 5, discount: 6 });
    sandbox.play('bid', 'ambertide', rfq, { rates: [11, 0] });
    await open();
    await go(TITLE);
    await see('10 Quantity * 11 Rate: 110 BDT');
    await go('BIDDING HISTORY');
    // The newest bid comes first, so the second button belongs to the first bid.
    fireEvent.press(screen.getAllByText('View Details')[1]!);
    await see('Rate: 12 BDT * 10 Quantity = 120 BDT');
    expect(['Bid 1 History', 'Grand Total = 330'].map(isShown)).toEqual([true, true]);
    await go('Back');
    expect(isShown('Bid 2')).toBe(true);
  });
});

describe('a foreign bid', () => {
  async function openForm() {
    // The form is opened directly with nothing but the RFQ's id, without passing through the list.
    const requestForQuotationId = raise({ org: 12 });
    await open(['CreateForeignBidding', { itemDetailsData: { requestForQuotationId } }]);
  }

  const INFO = 'Add files, terms & condition';

  test('keeps its files and terms over a second visit, and takes none from a visit left by back', async () => {
    await openForm();
    await go(INFO, '+  Add', 'CONFIRM');
    await type('Terms and Condition', 'At sight');
    // The first Add keeps the file and the terms, and the second visit changes nothing. The third
    // removes both but is left by Back, so what was kept must still be there.
    await go('Add', INFO, 'Add', INFO, 'Remove Drawing A & B.pdf');
    await type('Terms and Condition', '');
    await go('Back');
    expect(onView()).toBe('CreateForeignBidding');
    expect(['Terms & Condition', /^\d+_D\.\.\.$/].map(isShown)).toEqual([true, true]);
  });

  test('begins with the one that stands', async () => {
    // A foreign bid has a rate for each port, so a line's rates are given by port name.
    const ports = { Singapore: 20, Salalah: 21 };
    sandbox.play('bid', 'ambertide', raise({ org: 12 }), { rates: [ports, { Salalah: 9 }] });
    await open();
    await go(TITLE);
    await see('Quantity: 10 Pcs');
    // The first visit is left without a change, so Back needs no LEAVE.
    await go('Re-Bidding', 'Back', 'Re-Bidding');
    expect(isShown('10 Pcs')).toBe(true);
    // The first line has two ports, so the third description belongs to the only port of the
    // second line. It is typed to be dropped by LEAVE.
    await retype(screen.getAllByPlaceholderText('Port Description')[2]!, 'By rail');
    await go('Back', 'LEAVE', 'Re-Bidding');
    await type(card(ROLLER).getByLabelText('Rate (USD)'), '8.5');
    await go(INFO, '+  Add', 'CONFIRM', 'Add', 'Save');
    await see('Created successfully!');
    // The first line goes out as it stood; only the second has the rate typed after the form was
    // opened again.
    const port = (portName: string, rate: number) => ({ portName, rate });
    expect(sent()).toMatchObject([
      {
        strCurrnecyCode: 'USD',
        quotationList: [
          { portList: [port('Singapore', 20), port('Salalah', 21)] },
          { portList: [port('Salalah', 8.5)] },
        ],
      },
    ]);
  });

  test('is sent with the port on show, and each rate in the currency in which it was typed', async () => {
    const ports = { Singapore: 20, Salalah: 21 };
    sandbox.play('bid', 'ambertide', raise({ org: 12 }), { rates: [ports, { Salalah: 9 }] });
    await open();
    await go(TITLE, 'Re-Bidding', INFO, '+  Add', 'CONFIRM', 'Add');
    const port = () => card(ROLLER).getByRole('combobox', { name: 'Port' });
    // Pressing the port already chosen takes the choice away, and pressing it again brings it
    // back.
    const pressSalalah = async () => {
      fireEvent.press(port());
      await search('Salalah');
      fireEvent.press(screen.getByRole('button', { name: 'Salalah' }));
    };
    await pressSalalah();
    expect(port().props['aria-valuetext']).toBe('');
    await go('Save');
    // The rate of 9 outlives its port, and Save refuses a rate that has none.
    await see('Please add Port for Rate 9');
    await pressSalalah();
    expect(port().props['aria-valuetext']).toBe('Salalah');

    const rates = (code: string) =>
      screen.getAllByLabelText(`Rate (${code})`).map(({ props }) => props.value);
    await type(card(ROLLER).getByLabelText('Rate (USD)'), '8.5');
    await choose('Currency', 'Taka');
    // A change of currency converts nothing: each field is empty until a rate is typed in taka.
    expect(rates('BDT')).toEqual(['', '', '']);
    await type(card(ROLLER).getByLabelText('Rate (BDT)'), '1050');
    await go('Save');
    await see('Please add Rate for Singapore');
    await choose('Currency', 'US Dollar');
    // Back in dollars, the earlier rates return, the typed 8.5 among them, and the 1050 typed in
    // taka does not show.
    expect(rates('USD')).toEqual(['20', '21', '8.5']);

    sandbox.next({ path: 'CreateQuotationEntry', do: 'refuse', text: 'Bidding has ended.' });
    await go('Save');
    await see('Bidding has ended.');
    const sentPort = (portName: string, rate: number) => ({ portName, rate });
    // A refused bid has still been received, so its body can be checked: Salalah at 8.5, in
    // dollars.
    expect(sent()).toMatchObject([
      {
        strCurrnecyCode: 'USD',
        quotationList: [{}, { portList: [sentPort('Salalah', 8.5)] }],
      },
    ]);
  });

  test('that was entered anew in another currency keeps no rate typed in the one before', async () => {
    const rfq = raise({ org: 12 });
    const rates: Record<string, number>[] = [{ Singapore: 20, Salalah: 21 }, { Salalah: 9 }];
    sandbox.play('bid', 'imran', rfq, { partner: 4001, rates, currency: 155 });
    await open();
    await go(TITLE, 'Re-Bidding');
    await type(card(ROLLER).getByLabelText('Rate (USD)'), '8.5');
    // The purchaser enters the bid anew in taka while the form still holds dollars. The rate of 0
    // for the second line is shown as an empty field.
    sandbox.play('bid', 'imran', rfq, { partner: 4001, rates: [18, 0], currency: 141 });
    await go('Save');
    await see(/^This has changed meanwhile/);
    const shown = screen.getAllByLabelText('Rate (BDT)').map(({ props }) => props.value);
    // The typed 8.5 is gone, since its currency no longer applies, and nothing has been sent.
    expect([shown, sent()]).toEqual([['18', ''], []]);
  });

  test('is not sent without a file, nor without its lines, which are then asked for again', async () => {
    // The first two requests for the lines fail, so they come only with a later one.
    sandbox.next({ path: 'GetRequestForQuotationDetails', do: 'fail', times: 2 });
    await openForm();
    await choose('Mode of Shipment', 'By Sea');
    await choose('Incoterm', /^CFR/);
    await choose('Currency', 'US Dollar');
    for (const date of ['EDT Date', 'ETA Date'])
      fireEvent(screen.getByLabelText(date), 'pick', '2026-04-01');
    await go('Save');
    // The missing file is reported first, although the lines are missing too.
    await see('Please add attachment!');

    await go(INFO, '+  Add', 'CONFIRM', 'Add');
    expect(isShown(BALL)).toBe(false);
    await go('Save');
    await see(/^The items have not been loaded/);
    // Save sends nothing but asks for the lines again, and they then appear with their rate
    // fields.
    expect([sent(), isShown(BALL), isShown('Rate (USD)')]).toEqual([[], true, true]);
  });
});

test.each([
  ['BiddingDetails', 'SupplyChainTracking', 'The tracking could not be loaded.'],
  ['BiddingHistoryViewDetails', 'GetBiddingDetailsById', 'This list could not be loaded.'],
  ['ForeignBiddingHistoryDetails', 'GetBiddingDetailsById', 'This list could not be loaded.'],
  ['CreateForeignBidding', 'GetRequestForQuotationDetails', 'The items could not be loaded.'],
])('%s says what has not come', async (route, path, said) => {
  const rfq = { requestForQuotationId: raise({ org: 12 }) };
  sandbox.next({ path, do: 'fail' });
  // One set of params serves all four routes, each of which reads only the keys it knows.
  const itemData = { negotiationHeaderId: 5 };
  await open([route, { biddingItem: rfq, itemDetailsData: rfq, itemData }] as never);
  expect(isShown(said)).toBe(true);
});
