/*
 * Takes a purchase order from its first form to its closing in two browser pages: the buyer keeps
 * one, while the other serves an approver first and the supplier later. The sandbox plays the
 * steps that need no screen, and some of the ids it returns are compared with the bodies the app
 * sends. The test's steps share the pages, the sandbox and the approved order's id, so they work
 * only in the order written. The amounts build on each other too: 18043.25 when the first order is
 * placed, 31338.40 after its last change.
 */
import type { Page } from '@playwright/test';
import { approvedId, openPending } from './buying';
import {
  button,
  card,
  choose,
  expect,
  field,
  openService,
  retype,
  signIn,
  tab,
  test,
  text,
  type,
} from './test';

/** A new order's head, from the list of orders. */
async function beginOrder(page: Page, referenceType: string) {
  await button(page, 'Add').click();
  await choose(page, 'General Ledger', 'Stores & Spares');
  await choose(page, 'Order Type', 'Standard PO');
  await choose(page, 'Purchase Org.', 'Local Procurement');
  await choose(page, 'Plant', 'North Works');
  await choose(page, 'Warehouse', 'North Main Store');
  await choose(page, 'Reference Type', referenceType);
  await type(field(page, 'Lead Time(Day)'), '10');
  await type(field(page, 'Pay After MRR(Day)'), '30');
  await choose(page, 'Supplier', /^Ambertide/, 'amber');
}

/** All that the order's details and its terms say, but for the status and what hangs on it. */
async function readOrder(page: Page) {
  // Takes the page as it stands, without waiting, so the caller must first have the order's
  // details on screen and any passing message gone. Otherwise that message becomes part of the
  // result.
  const lines = async () => (await page.locator('body').innerText()).split('\n');
  const details = await lines();
  await button(page, 'View Details').click();
  await expect(text(page, 'Other Terms')).toBeVisible();
  const terms = await lines();
  await button(page, 'Back').click();
  // The reading ends where it began, on the order's details, so it can be repeated after a change.
  await expect(button(page, 'Tracking')).toBeVisible();
  // An edit turns an approved order back to pending, so lines that hang on the status would differ
  // between two readings even if no entry was lost.
  const ofStatus = /^(Approved|Pending|Send Mail|You can send an email.*)$/;
  const isText = /[\p{L}\p{N}]/u; // and no icon
  return [...details, ...terms].filter((line) => isText.test(line) && !ofStatus.test(line));
}

test('a request and a won RFQ are ordered; one order is approved in turn, changed after its code without loss, read by its supplier, closed', async ({
  page,
  otherPage: other,
  sandbox,
}) => {
  test.slow();
  const at = '2026-06-15T10:00:00';
  // The sandbox gets the wall time without an offset and the browsers get it with +06:00, before
  // anyone signs in, so that both sides hold the same day.
  sandbox.reset('nothing yet', { at });
  for (const one of [page, other]) await one.clock.setSystemTime(`${at}+06:00`);
  // The returned ids feed the plays that follow, and `request` and `rfq` must come back as
  // `referenceId` in the orders sent.
  const request = sandbox.play('raise request', 'imran', {
    lines: [
      [5001, 40],
      [5003, 20],
    ],
  });
  sandbox.play('approve document', request);
  const quoted = sandbox.play('raise request', 'imran', {
    lines: [
      [5004, 6],
      [5001, 10],
    ],
  });
  sandbox.play('approve document', quoted);
  const rfq = sandbox.play('raise quotation', 'imran', quoted, { terms: { currency: 155 } });
  // Rates follow the lines of the request: 1850.5 for the 6 of item 5004, 400 for the 10 of item
  // 5001. Both are below the other bid's 1900 and 410, and the 7.5 per cent VAT enters the totals
  // of the second order.
  sandbox.play('bid', 'ambertide', rfq, { rates: [1850.5, 400], vat: 7.5 });
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [1900, 410] });
  sandbox.play('close bidding', rfq);
  sandbox.play('make statement', 'imran', rfq, { places: [4001, 4004] });
  sandbox.play('approve document', rfq);

  await signIn(page, 'imran');
  await openService(page, 'Procurement', 'Purchase Order');

  await test.step('of the request, one line has its VAT in per cent and one in taka', async () => {
    await beginOrder(page, 'Purchase Request');
    await button(page, 'Add Item With Reference').click();
    await choose(page, 'Reference', 'PR-DRW-2026-0001');
    await button(page, 'Place All').click();
    const [bearings, belts] = [card(page, 'Ball Bearing 6205'), card(page, 'V-Belt B72')];
    // 12.5 × 420.4 = 5255, and 15 per cent of that is 788.25, so the line comes to 6043.25. The
    // 63.06 expected below is the VAT on a single piece, 420.4 × 0.15.
    await type(bearings.getByLabel('PO Qty'), '12.5');
    await type(bearings.getByLabel('Base Price'), '420.4');
    await type(bearings.getByLabel('VAT (%)', { exact: true }), '15');
    await expect(bearings).toContainText('63.06 BDT');
    await button(page, 'Add Item').click();
    // Once the first card is added, the next one has to be brought into view without any scrolling
    // by the test.
    await expect(belts.getByLabel('PO Qty')).toBeInViewport();
    await belts.getByText('Make All').click();
    await type(belts.getByLabel('Base Price'), '560');
    // Switches this line's VAT from a percentage to a fixed sum. All 20 belts at 560 make 11200,
    // and with 800 VAT 12000; the body then carries a percentage of 0.
    await belts.getByRole('combobox').click();
    await button(page, 'VAT (BDT)').click();
    await type(belts.getByLabel('VAT (BDT)', { exact: true }), '800');
    await type(belts.getByLabel('Description'), 'কালো, দাঁতওয়ালা');
    await button(page, 'Add Item').click();
    // 6043.25 + 12000 = 18043.25, of which 788.25 + 800 = 1588.25 is VAT.
    await expect(text(page, 'Net Amount 18043.25')).toBeVisible();
    await expect(text(page, 'Total VAT 1588.25')).toBeVisible();
  });

  await test.step('its terms are added, and it is placed once', async () => {
    await button(page, 'Add').last().click();
    await choose(page, 'Payment Terms', 'Advance');
    for (const [label, value] of Object.entries({
      'Cash/Advance (%)': '20',
      'Freight/Transports': '850',
      'Gross Discount (Amount)': '120.5',
      Comissions: '35',
      'Other-Charge (BDT)': '60',
      'Other Terms': 'আংশিক সরবরাহ চলবে না।',
    }))
      await type(field(page, label), value);
    await button(page, 'Save').click();
    // Double clicks here and on the confirmation must still place one order; the comparison of the
    // bodies sent, further down, would show a second.
    await button(page, 'Place Order').dblclick();
    await expect(text(page, /Place Order without auto approval of this PO/)).toBeVisible();
    await button(page, 'CONFIRM').dblclick();
    // Freight, discount and the other charges leave this figure alone: it is still the sum of the
    // two lines.
    await expect(button(page, /PO-DRW-2026-0001.*BDT 18043.25/)).toBeVisible();
  });

  await test.step('the RFQ is ordered line by line, at the dollars that won; the answer is lost', async () => {
    await beginOrder(page, 'Request For Quotation');
    await button(page, 'Add Item RFQ With Reference').click();
    await choose(page, 'Reference', 'RFQ-DRW-2026-0001');
    await choose(page, 'Items', /^Pillow Block/, 'pillow');
    const housing = card(page, 'Pillow Block');
    await expect(housing.getByLabel('Base Price')).toHaveValue('1850.5');
    // Only 6 were requested, so 70 has to bring up the warning before the full quantity is taken.
    await type(housing.getByLabel('PO Qty'), '70');
    await expect(text(page, 'RFQ Qty can not be greater than Rest Qty')).toBeVisible();
    await housing.getByText('Make All').click();
    // 6 × 1850.5 = 11103, plus 7.5 per cent (832.725) gives 11935.725. The card rounds it to two
    // decimals, while the body sent keeps all three.
    await expect(housing).toContainText('Total Amount: 11935.73');
    await button(page, 'Add Item').click();
    await button(page, 'Add Item RFQ With Reference').click();
    await choose(page, 'Reference', 'RFQ-DRW-2026-0001');
    await choose(page, 'Items', /^Ball Bearing/);
    await card(page, 'Ball Bearing').getByText('Make All').click();
    await button(page, 'Add Item').click();
    await button(page, 'Place Order').click();
    // Set just before the confirmation, so that it is this order's answer that gets cut off. The
    // order itself has been placed, as the list shows after the form is left: 11935.725 + 4300 =
    // 16235.725.
    sandbox.next({ path: 'CreateStanderd', do: 'cut' });
    await button(page, 'CONFIRM').click();
    await expect(text(page, /^No answer from the server/)).toBeVisible();
    await button(page, 'Back').click();
    await button(page, 'LEAVE').click();
    await expect(button(page, /PO-DRW-2026-0002.*USD 16235.725/)).toBeVisible();
  });

  const placed = sandbox.received('CreateStanderdAssetServicePurchaseOrder');
  // `toMatchObject` ignores extra properties but not extra array elements, so this also proves
  // that exactly two orders were sent, with two lines each.
  expect(placed.map(({ body }) => body)).toMatchObject([
    {
      objHeaderDTO: { cashOrAdvancePercent: 20, freight: 850, poValidityDate: '2026-06-25' },
      objRowListDTO: [
        { referenceId: request, vatPercentage: 15, vatAmount: 788.25, totalValue: 6043.25 },
        { referenceId: request, vatPercentage: 0, vatAmount: 800, totalValue: 12000 },
      ],
    },
    {
      objHeaderDTO: { currencyId: 155 },
      objRowListDTO: [
        { referenceId: rfq, basePrice: 1850.5, totalValue: 11935.725 },
        { referenceId: rfq, basePrice: 400, totalValue: 4300 },
      ],
    },
  ]);

  // Declared outside the steps because one step sets it and a later one approves the order again
  // with it.
  let order = 0;
  await test.step('the first approver reads and approves it', async () => {
    await signIn(other, 'nadia');
    await openPending(other, 'Purchase Order');
    await button(other, /^PO-DRW-2026-0001/).click();
    await expect(text(other, 'Total VAT BDT 1588.25')).toBeVisible();
    await button(other, 'Approve').dblclick();
    await expect(text(other, 'Approved Successfully')).toBeVisible();
    await expect(text(other, 'PO-DRW-2026-0001')).toBeHidden();
    // The first approval goes through the screen and the second is played for farida. Both are
    // needed before the buyer finds the order approved.
    order = approvedId(sandbox);
    sandbox.play('approve document', order, 'farida');
    await button(other, 'Back').click();
    await tab(other, 'More').click();
    // Frees this page for the supplier, who signs in on it later.
    await button(other, 'Log Out').click();
  });

  await test.step('the buyer changes it, after a wrong code and then the right one', async () => {
    await button(page, /^Created.*PO-DRW-2026-0001/).click();
    await expect(button(page, 'Send Mail')).toBeVisible();
    // The message must be gone before the reading, or it would stand in `before` and be missing
    // from the second reading.
    await expect(text(page, 'Create successful')).toBeHidden();
    const before = await readOrder(page);
    expect(before).toEqual(expect.arrayContaining(['20%', 'BDT 120.5', 'আংশিক সরবরাহ চলবে না।']));

    await button(page, 'Edit').click();
    await button(page, 'Confirm').click();
    await type(field(page, 'Enter OTP'), '000');
    await button(page, 'Confirm').dblclick();
    await expect(text(page, /^This is not the code/)).toBeVisible();
    const [mail, ...more] = sandbox.mail('imran@dreswick.example');
    // Exactly one mail may have gone out, even after a wrong code confirmed by a double click. Its
    // code is then used in the second attempt.
    expect(more).toEqual([]);
    await button(page, 'Edit').click();
    await retype(field(page, 'Enter OTP'), mail!.code);
    await button(page, 'Confirm').click();

    await choose(page, 'General Ledger', 'Stores & Spares');
    await retype(field(page, 'Lead Time(Day)'), '12');
    await button(page, 'Update Order').click();
    await button(page, 'CONFIRM').dblclick();
    await expect(text(page, 'Updated successful')).toBeVisible();
    await expect(text(page, 'Pending')).toBeVisible();
    await expect(text(page, 'Updated successful')).toBeHidden();
    // Only lines that are exactly '10', the old lead time, may have changed, and only to '12'. Any
    // other entry lost or altered by the edit fails here.
    expect(await readOrder(page)).toEqual(before.map((word) => (word === '10' ? '12' : word)));
    expect(sandbox.received('EditStandardPurchaseOrder')).toHaveLength(1);
  });

  await test.step('he orders the rest of a line, too', async () => {
    // The order is pending since the first change, and this edit goes ahead without a code.
    await button(page, 'Edit').click();
    await button(page, 'Add Item With Reference').click();
    await choose(page, 'Reference', 'PR-DRW-2026-0001');
    await choose(page, 'Add Individual Items', 'Ball Bearing 6205');
    // 40 were requested and 12.5 ordered, so 27.5 are left; together they make the 40 pieces
    // expected below.
    await card(page, 'Ball Bearing 6205').getByText('Make All').click();
    await button(page, 'Add Item').click();
    await expect(text(page, 'Order Quantaty: 40 Pcs')).toBeVisible();
    await choose(page, 'General Ledger', 'Stores & Spares');
    await button(page, 'Update Order').click();
    await button(page, 'CONFIRM').click();
    // The added 27.5 pieces keep the price and VAT of the line: 27.5 × 420.4 × 1.15 = 13295.15,
    // and 18043.25 + 13295.15 = 31338.40.
    await expect(text(page, 'Net Amount BDT 31338.40')).toBeVisible();
  });

  await test.step('its supplier reads it once it is approved again', async () => {
    await signIn(other, 'ambertide');
    await button(other, /^Purchase Order/).click();
    // While the changed order waits for approval, its supplier must not see it. The list is left
    // and opened again after the approval to fetch it afresh.
    await expect(text(other, 'You have no purchase order history.')).toBeVisible();
    sandbox.play('approve document', order);
    await button(other, 'Back').click();
    await button(other, /^Purchase Order/).click();
    await button(other, /PO-DRW-2026-0001/).click();
    await expect(text(other, 'Net Amount BDT 31338.40')).toBeVisible();
    await expect(button(other, 'Edit')).toBeHidden();
    await button(other, 'Tracking').click();
    await expect(text(other, 'Approved by Farida Noor')).toBeVisible();
  });

  await test.step('the buyer closes it', async () => {
    await button(page, 'Close order').click();
    await button(page, 'CONFIRM').dblclick();
    await expect(
      text(page, 'Purchase order - PO-DRW-2026-0001 has been closed successfully'),
    ).toBeVisible();
    await expect(button(page, /^Created.*Closed/)).toBeVisible();
    // The double click on the confirmation must have sent a single change of status.
    expect(sandbox.received('UpdatePurchaseOrderStatus')).toHaveLength(1);
  });
});
