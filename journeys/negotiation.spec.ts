/*
 * Plays one negotiation between a purchaser and a supplier, each on a page of their own, over a
 * request that the sandbox has already raised and approved. The supplier's bid is lowered first,
 * then the purchaser enters rates for a second supplier, who has no page here. The steps share the
 * rates: every rank and total expected later follows from the numbers entered before it, so a
 * changed rate has to be worked through to the end.
 */
import { button, expect, field, openService, retype, signIn, tab, test, text, type } from './test';

/**
 * Its source also serves as the purpose of the request, which works only while the pattern is
 * plain text.
 */
const TITLE = /Bearings for the kiln/;

test('a supplier bids, and again lower; the purchaser enters better rates for one who phoned', async ({
  page: purchaser,
  otherPage: supplier,
  sandbox,
}) => {
  test.slow();
  // Ten of the first item and two of the second. These quantities weigh the rates: 410 and 3000
  // make 10 × 410 + 2 × 3000 = 10100.
  const request = sandbox.play('raise request', 'imran', {
    purpose: TITLE.source,
    lines: [
      [5001, 10],
      [5002, 2],
    ],
  });
  sandbox.play('approve document', request);
  sandbox.play('raise quotation', 'imran', request);

  const ownRate = (line: number) => field(supplier, 'Unit Rate(BDT)').nth(line);
  const ranked = text(purchaser, /, Bidding Rank: /);

  async function submit() {
    await button(supplier, 'Submit').click();
    await expect(tab(supplier, 'BIDDINGS')).toBeVisible();
  }

  // Fills the rates from the first line down and leaves further lines as they are. Saving leaves
  // the quotation, so it is opened again for the caller to read the ranks.
  async function enterForOFarrow(label: string, rates: string[]) {
    await button(purchaser, /O'Farrow/).click();
    for (const [line, rate] of rates.entries()) await type(field(purchaser, label).nth(line), rate);
    await button(purchaser, 'Save').dblclick();
    await button(purchaser, TITLE).click();
  }

  await test.step('the supplier bids', async () => {
    await signIn(supplier, 'ambertide');
    await button(supplier, /Quotation Bidding/).click();
    await button(supplier, TITLE).click();
    await expect(text(supplier, /Ball Bearing/).first()).toBeVisible();
    await button(supplier, 'Place Bid').click();
    await type(ownRate(0), '420');
    await type(ownRate(1), '3000');
    await submit();
  });

  await test.step('a higher rate is refused, a lower one is taken', async () => {
    await button(supplier, TITLE).filter({ hasText: 'Applied' }).click();
    await expect(text(supplier, /Ball Bearing/).first()).toBeVisible();
    await button(supplier, 'Re-Bidding').click();
    // Just above the 420 bid before: the rate is refused and the field emptied, so nothing is
    // sent. The two entries counted below are the first bid and the one at 399.5.
    await retype(ownRate(0), '420.5');
    await expect(text(supplier, 'You can not add more than previous rate')).toBeVisible();
    await expect(ownRate(0)).toHaveValue('');
    await retype(ownRate(0), '399.5');
    await submit();
    expect(sandbox.received('CreateQuotationEntry')).toHaveLength(2);
  });

  await test.step('the purchaser enters what a second supplier offers', async () => {
    await signIn(purchaser, 'imran');
    await openService(purchaser, 'Procurement', 'Quotation & Negotiation');
    await button(purchaser, TITLE).click();
    await expect(text(purchaser, 'Not bid yet')).toHaveCount(2);
    // The line before has waited for the suppliers to show, so a count of zero here is not that of
    // a page still loading.
    await expect(ranked).toHaveCount(0);

    await enterForOFarrow('Supplier Rate', ['410', '3000']);
    // Ambertide stands at 10 × 399.5 + 2 × 3000 = 9995, which is below the 10100 of O'Farrow.
    await expect(ranked).toHaveText([/^Ambertide.*: 1$/, /^O'Farrow.*: 2$/]);
    await expect(text(purchaser, '10100 BDT')).toBeVisible();
  });

  await test.step('one rate is talked down, and the ranks change for both', async () => {
    await enterForOFarrow('Negotiate Rate', ['399.25']);
    // Only the first rate changes: 10 × 399.25 + 2 × 3000 = 9992.5, which beats 9995 by 2.5 and
    // turns the order round.
    await expect(ranked).toHaveText([/^O'Farrow.*: 1$/, /^Ambertide.*: 2$/]);
    await expect(text(purchaser, '9992.5 BDT')).toBeVisible();
    expect(sandbox.received('CreateNegotiation')).toHaveLength(2);

    await tab(supplier, 'BIDDINGS').click();
    await expect(button(supplier, TITLE)).toContainText(/Rank\s*2/);
  });
});
