/*
 * Drives the approver's screens as a user would, against a sandbox server that remembers what the
 * tests do to it. Most tests first build an RFQ, its bids and a statement with `stated`, then
 * reach it through the list with `openPending`; the others hand a screen made-up answers. Answers
 * and failures queued with `sandbox.next` must stand before the tap that sends the request they
 * are meant for. What counts in the end is both what is on view and what was sent, read back with
 * `bodies`, `queries` and `asked`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, choose, onView, retype, see, setDay, type } from '@testing/app';
import { tapOnly } from '@testing/app';
import { openAs } from '@testing/buying';
import { card, go, isShown, queries, retypeIn, tap } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';

/**
 * Partners 4001 and 4004 of `stated`, as the screens name them.
 */
const [AMBERTIDE, O_FARROW] = ['Ambertide & Sons', "O'Farrow Industrial Supply"];
const LIST = 'ComparatiStatementApprovalIndex';
const EDIT = 'EditComparativeStatement';

// The statement's label in the list holds this day, and `openPending` taps it by that text.
beforeEach(() => setDay('2026-02-10T12:00:00', 'nothing yet'));

/**
 * `places` lists partner ids, first place first. `split` has one entry per RFQ line, from partner
 * id to the quantity taken of it.
 */
type Sketch = { places: number[] } | { split: Record<number, number>[] };

/** Ten bearings, bid at 100, 110 and 120 with 5 % VAT; abroad, at 20 and 22 dollars. */
function stated(sketch: Sketch, where: 'local' | 'foreign' = 'local') {
  // Organization 11 buys locally and 12 abroad, which decides whether the screens show VAT or a
  // port.
  const site = { org: where === 'local' ? 11 : 12 };
  const rfq = sandbox.play('raise quotation', 'imran', { site, lines: [[5001, 10]] });
  const rates = where === 'local' ? { 4001: 100, 4004: 110, 4005: 120 } : { 4002: 20, 4004: 22 };
  // Object keys come back as text, hence the `Number`; keys that are whole numbers come in
  // ascending order, so 4001 bids before 4004.
  for (const [partner, rate] of Object.entries(rates))
    sandbox.play('bid', 'imran', rfq, { partner: Number(partner), rates: [rate], vat: 5 });
  sandbox.play('close bidding', rfq);
  sandbox.play('make statement', 'imran', rfq, sketch);
  return rfq;
}

async function openPending() {
  await openAs('nadia', LIST);
  await choose('Plant', 'North Works');
  await allAnswered();
  await tap('CS prepared 2026-02-10 | Imran Kabir');
}

/**
 * Replaces the sandbox's own answer to the next request for `path`, for shapes that played steps
 * would not produce.
 */
const answer = (path: string, given: unknown) =>
  sandbox.next({ path, do: 'answer', answer: given });

describe('by supplier', () => {
  const isTicked = (name: string) => screen.getByLabelText(name).props.accessibilityState.checked;

  test('it takes one tick, which outlasts a refusal; then it is approved once, for that bidder', async () => {
    // O'Farrow gets the first place although Ambertide bid less, so rank and place differ for
    // both.
    const rfq = stated({ places: [4004, 4001] });
    await openPending();
    expect(queries('GetCSApprovalLanding')).toEqual([
      `businessUnitId=4&plantId=71&warehouseId=0&requestForQuotationId=${rfq}`,
    ]);
    // Rank and place alternate, one pair per bidder: the lowest bid holds the second place and the
    // next one the first. The slice leaves out the third bidder, who has no place.
    const chips = screen.getAllByText(/-Rank$|Place Choice$/).map(({ props }) => props.children);
    expect(chips.slice(0, 4)).toEqual(['1-Rank', '2nd Place Choice', '2-Rank', '1st Place Choice']);

    // O'Farrow's bid is 10 * 110 = 1100 and 5 % VAT, so 1155. Opening it is a way to learn the
    // partner id that the approval must carry as `supplierId`.
    await go('BDT 1155 - BDT 1155.00', 'Back');
    const supplierId = Number(asked('GetSupplierLastBidDetails')[0]?.partnerRFQId);

    // The second tap takes the tick off again, so there is nobody to approve.
    await go(AMBERTIDE, AMBERTIDE, 'Approve');
    await see('Please Select At Least One Supplier');
    // The second tick replaces the first, as the check after the refusal shows.
    await go(AMBERTIDE, O_FARROW);
    sandbox.next({ path: 'CommonApproved', do: 'refuse', text: 'The books are closed.' });
    await tap('Approve');
    await see('Something went wrong!');
    expect([AMBERTIDE, O_FARROW].map(isTicked)).toEqual([false, true]);

    // Holding the answer keeps the first approval under way while the second tap arrives. Without
    // `held` the screen could have closed before it.
    sandbox.next({ path: 'CommonApproved', do: 'stall', held: true });
    await tapOnly('Approve');
    await tapOnly('Approve');
    await waitFor(() => expect(bodies('CommonApproved')).toHaveLength(2));
    sandbox.release();
    await allAnswered();
    expect([onView(), isShown(/^CS prepared/)]).toEqual([LIST, false]);
    // One body is the refused attempt and one the held attempt; the double tap added none.
    expect(bodies('CommonApproved')).toHaveLength(2);
    expect(bodies('CommonApproved')[1]).toMatchObject({
      transactionType: 'Request For Quotation',
      approvedList: [{ reffId: rfq, quantity: 10, supplierId, isApprove: true }],
    });
  });

  test("a look at a bid clears the tick, unless the statement can't be read again", async () => {
    stated({ places: [4001] });
    await openPending();
    // The tick is on Ambertide, but the bid opened is O'Farrow's, who holds no place here. Its VAT
    // is 5 % of 1100, so 55.
    await go(AMBERTIDE, 'BDT 1155 - BDT 1155.00');
    expect([onView(), isShown('BDT 55')]).toEqual(['CSsupplierWiseStatement', true]);
    // Coming back reads the statement again. Only when that read succeeds does the tick go, so a
    // failed one must leave it.
    sandbox.next({ path: 'GetCSApprovalLanding', do: 'fail' });
    await tap('Back');
    expect(isTicked(AMBERTIDE)).toBe(true);
    sandbox.next({ path: 'CommonApproved', do: 'refuse' });
    await tap('Approve');
    expect([bodies('CommonApproved').length, isTicked(AMBERTIDE)]).toEqual([1, true]);

    await go('BDT 1155 - BDT 1155.00', 'Back');
    expect(isTicked(AMBERTIDE)).toBe(false);

    await tap('CS Details  >');
    // The only statement in this answer belongs to another RFQ, so it takes the one on show off
    // the page, ranks included.
    answer('GetCSApprovalLanding', [{ requestForQuotationId: 1, partnerList: [{ rank: 1 }] }]);
    await tap('Back');
    expect([isShown('Rank'), isShown('1-Rank'), isShown('N/A')]).toEqual([false, false, true]);
  });

  test('abroad, "CS Details" leads nowhere, and a bidder to its foreign bid', async () => {
    stated({ places: [4002] }, 'foreign');
    await openPending();
    await see('Foreign Order');
    await tap('CS Details  >');
    expect(onView()).toBe('CSapprovalSupplyWiseDetails');
    // O'Farrow's 10 at 22 dollars make 220, and at 120 taka a dollar 26400; one piece is 2640
    // taka.
    await tap(/^USD 220 - BDT 26400.00/);
    expect(onView()).toBe('SingleSuppliersStatementForeign');
    await see(/USD 22 \| BDT: 2640/);
  });

  test('the statement names its places by position, and leaves a 0 empty', async () => {
    answer('GetCSInfoDetails', {
      supplierPlaceNoList: [{ placeNoForCs: 2, totalAmount: 0 }, {}, {}],
      itemList: [
        { itemName: 'Belt', remarks: 'Fans', firstAndSecondPlaceList: [{ supplierRate: 0 }] },
      ],
    });
    await openAs('nadia', 'CSApprovalStatementDetails', { rfqId: 5 });
    const strips = screen.getAllByText(/Place Choice/).map(({ props }) => props.children);
    // The first entry reads as the first place although its `placeNoForCs` is 2, and the third
    // reads like the second.
    expect(strips).toEqual(['1st Place Choice', '2nd Place Choice', '2nd Place Choice']);
    expect(['N/A', 'BDT', ',', '0'].map(isShown)).toEqual([true, true, true, false]);
    await act(async () => fireEvent.press(screen.getByText('Belt')));
    expect(['Item name', 'Fans'].map(isShown)).toEqual([true, true]);
  });

  test('the statement says in which money each place has bid, where they differ', async () => {
    answer('GetCSInfoDetails', {
      supplierPlaceNoList: [{ currencyCode: 'BDT' }, { currencyCode: 'USD' }],
      itemList: [{ firstAndSecondPlaceList: [{ supplierRate: 420 }, { supplierRate: 4 }] }],
    });
    await openAs('nadia', 'CSApprovalStatementDetails', { rfqId: 5 });
    expect(['Currency', 'BDT', 'USD'].map(isShown)).toEqual([true, true, true]);
  });

  test("a bid's totals hold the VAT that there is, and its PDF opens in the viewer", async () => {
    answer('GetSupplierLastBidDetails', {
      attachmentList: [{ id: 9 }, { id: 4, attachmentId: '7_offerPDF' }],
      dataList: [
        { currencyCode: 'USD', supplierRate: 3, totalAmount: 0.1, totalVatAmount: 0.2 },
        { currencyCode: 'EUR', totalAmount: 100 },
        { currencyCode: 'GBP', totalAmount: 0, totalVatAmount: 15 },
      ],
    });
    await openAs('nadia', 'CSsupplierWiseStatement', {
      rfqId: 5,
      partnerRfqId: 6,
      supplierInfo: {},
    });
    // 0.1 + 0.2 is 0.30000000000000004 in floating point, so "USD 0.3" also proves the rounding.
    // "EUR 100" shows twice because a bid without VAT has a total equal to its amount.
    const counts = ['USD 3', 'USD 0.3', 'EUR 100', /GBP/].map(
      (it) => screen.getAllByText(it).length,
    );
    expect(counts).toEqual([1, 1, 2, 1]);
    await tap('Attachment - 2');
    expect(onView()).toBe('PDFViewer');
  });
});

describe('by item', () => {
  test('what is typed is checked, summed and saved; then the whole is approved for no single supplier', async () => {
    const rfq = stated({ split: [{ 4001: 6, 4004: 4 }] });
    await openPending();
    // 6 * 100 + 4 * 110 = 1040, and 5 % VAT makes 1092.
    await see('BDT 1092');
    await tap(/^Ball Bearing/);
    // This is the third bidder, who was not selected: its line shows the quoted quantity and rate.
    await see(/^Quantity 10 Pcs \* Rate BDT 120/);

    // With Ambertide's 6 this would make 11.5 of the 10 asked for, so the field is emptied and the
    // sum falls back to 6. The "Update" that follows must send nothing while the field is blank.
    await retypeIn(O_FARROW, 'Taken Quantity', '5.5');
    expect(card(O_FARROW).getByLabelText('Taken Quantity').props.value).toBe('');
    await see('6 Pcs Quantity');
    await tap('Update');
    await retypeIn(O_FARROW, 'Taken Quantity', '2');
    await type(card(AMBERTIDE).getByLabelText('Supplier Rate'), '90'); // in place of the rate on offer
    await retypeIn(AMBERTIDE, 'Vat %', '7,5');
    await tap('Update');
    await see('"7,5" is not a number');
    expect(bodies(EDIT)).toEqual([]);

    await retypeIn(AMBERTIDE, 'Vat %', '7.5');
    // 6 * 90 = 540, and 7.5 % VAT adds 40.50.
    await see('Total Amount BDT 580.50');
    sandbox.next({ path: EDIT, do: 'dead' });
    await tap('Update');
    await see('Something went wrong!');
    // The save itself succeeds here, but the statement can't be read again after it, so the page
    // still shows the old total.
    sandbox.next({ path: 'GetCSApprovalLanding', do: 'fail' });
    await tap('Update');
    expect(bodies(EDIT).at(-1)).toMatchObject({
      requestForquotationId: rfq,
      itemList: [
        { takenQuantity: 6, approvedQuantity: 6, approvedRate: 90, vatPercentage: 7.5 },
        { takenQuantity: 4, approvedQuantity: 2, approvedRate: 110, vatPercentage: 5 },
      ],
    });
    expect([onView(), isShown('BDT 811.5')]).toEqual(['CSItemWiseDetails', false]);

    // Approving reads the statement first. As its total is now 580.5 + 2 * 110 * 1.05 = 811.5 and
    // not what was on show, this press only brings the new figures; the next one approves them.
    await tap('Approve');
    await see(/^The latest figures have not come yet/);
    expect([bodies('CommonApproved'), isShown('BDT 811.5')]).toEqual([[], true]);
    await tap('Approve');
    expect(bodies('CommonApproved')).toMatchObject([
      { approvedList: [{ reffId: rfq, supplierId: 0 }] },
    ]);
    expect(onView()).toBe(LIST);
  });

  test('each supplier has its own currency, and only what shares one is summed', async () => {
    const rfq = sandbox.play('raise quotation', 'imran', {
      site: { org: 12 },
      lines: [[5001, 10]],
    });
    // Passed as the bid's currency, it makes 4002 bid in taka although the RFQ is a foreign one.
    const TAKA = 141;
    sandbox.play('bid', 'imran', rfq, { partner: 4002, rates: [450], currency: TAKA });
    sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [4] });
    sandbox.play('close bidding', rfq);
    sandbox.play('make statement', 'imran', rfq, { split: [{ 4002: 4, 4004: 6 }] });
    await openPending();
    await tap(/^Ball Bearing/);
    // 4 at 450 taka, and 6 at 4 dollars of 120 taka each.
    await see('BDT 4680');
    // A card stays in its supplier's own currency: 6 * 4 = 24 dollars.
    expect(card(O_FARROW).getByText('Total Amount USD 24.00')).toBeTruthy();
    expect(card('Tindervale Trading').getByText(/Rate BDT 450$/)).toBeTruthy();
  });

  test('a press that found no line is simply repeated', async () => {
    stated({ split: [{ 4001: 10 }] });
    await openPending();
    // This fails the read that comes before an approval, so the first press sends none.
    sandbox.next({ path: 'GetCSApprovalLanding', do: 'dead' });
    await tap('Approve');
    await see(/^No answer from the server/);
    await tap('Approve');
    expect(onView()).toBe(LIST);
  });

  test('two lines of one supplier keep their own values, and neither a blank nor a "." approves 0', async () => {
    const line = { businessPartnerId: 4001, partnerRfqId: 7, quantity: 15, supplierRate: 100 };
    const selectedSupplierList = [
      { ...line, rowId: 1, takenQuantity: 10 },
      { ...line, rowId: 2, takenQuantity: 5 },
    ];
    // Needed twice: once for opening the screen, and once for the read that "Update" makes before
    // it saves.
    sandbox.next({
      path: 'GetItemWiseCSApprovalDetails',
      do: 'answer',
      answer: { selectedSupplierList },
      times: 2,
    });
    const item = { itemId: 5001, requestForQuotationId: 5, landingData: {}, currencyCode: 'BDT' };
    await openAs('nadia', 'CSItemWiseFullDetails', {
      ...item,
      organizationName: 'Local Procurement',
    });
    // Both lines have the same labels, so the second line's field is found by its position.
    const fillSecond = (label: string, text: string) =>
      retype(screen.getAllByLabelText(label)[1]!, text);

    // Each field is tried blank and with a lone point, then filled properly before the next one,
    // so that a single field is at fault each time.
    const typed = { 'Taken Quantity': '4', 'Supplier Rate': '90', 'Vat %': '5' };
    for (const [label, text] of Object.entries(typed)) {
      for (const nothing of [' ', '.']) {
        await fillSecond(label, nothing);
        await tap('Update');
        expect(bodies(EDIT)).toEqual([]);
      }
      await fillSecond(label, text);
    }
    await tap('Update');
    // The first line was never touched: it goes out with its taken quantity, the quoted rate and
    // no VAT.
    expect(bodies(EDIT)).toMatchObject([
      {
        itemList: [
          { rowId: 1, approvedQuantity: 10, approvedRate: 100, vatPercentage: 0 },
          { rowId: 2, approvedQuantity: 4, approvedRate: 90, vatPercentage: 5 },
        ],
      },
    ]);
  });

  test('a split that was made anew meanwhile is shown before it gets approved values', async () => {
    const rfq = stated({ split: [{ 4001: 6, 4004: 4 }] });
    await openPending();
    await tap(/^Ball Bearing/);
    await retypeIn(AMBERTIDE, 'Taken Quantity', '5');
    // Changes the split behind the open screen. The first "Update" notices it and saves nothing;
    // the second sends the new 2 and 8, not the 5 that was typed.
    sandbox.play('make statement', 'imran', rfq, { split: [{ 4001: 2, 4004: 8 }] });
    await tap('Update');
    await see(/^This has changed meanwhile/);
    expect(bodies(EDIT)).toEqual([]);
    await tap('Update');
    expect(bodies(EDIT)).toMatchObject([
      { itemList: [{ approvedQuantity: 2 }, { approvedQuantity: 8 }] },
    ]);
  });

  test('an "Update" that found no line keeps what was typed', async () => {
    stated({ split: [{ 4001: 6, 4004: 4 }] });
    await openPending();
    await tap(/^Ball Bearing/);
    await retypeIn(AMBERTIDE, 'Taken Quantity', '5');
    // Unlike a changed split, a failed read leaves the form alone, so the 5 goes out with the
    // second press.
    sandbox.next({ path: 'GetItemWiseCSApprovalDetails', do: 'fail' });
    await tap('Update');
    await see(/^No answer from the server/);
    await tap('Update');
    expect(bodies(EDIT)).toMatchObject([
      { itemList: [{ approvedQuantity: 5 }, { approvedQuantity: 4 }] },
    ]);
  });

  test('there is no "Update" before the suppliers have come', async () => {
    stated({ split: [{ 4001: 10 }] });
    await openPending();
    // Held first, to look at the page while it waits, and then failed: the button is absent during
    // the wait and disabled after it.
    sandbox.next({ path: 'GetItemWiseCSApprovalDetails', do: 'fail', held: true });
    await tapOnly(/^Ball Bearing/);
    await waitFor(() => expect(sandbox.received('GetItemWiseCSApprovalDetails')).toHaveLength(1));
    expect(isShown('Update')).toBe(false);
    sandbox.release();
    await allAnswered();
    expect(screen.getByRole('button', { name: 'Update' })).toBeDisabled();
  });

  test('abroad there is a port, and no VAT', async () => {
    stated({ split: [{ 4002: 10 }] }, 'foreign');
    await openPending();
    await tap(/^Ball Bearing/);
    expect([/^Port: \w/, /^FreightCharge/, 'Vat %'].map(isShown)).toEqual([true, false, false]);
    // The rate typed for the supplier is also sent as its port's rate, and the total follows: 10 *
    // 19.5 = 195.
    await retypeIn('Tindervale Trading', 'Supplier Rate', '19.5');
    await tap('Update');
    expect(bodies(EDIT)).toMatchObject([{ itemList: [{ portList: [{ rate: 19.5 }] }] }]);
    await see('USD 195');
  });
});
