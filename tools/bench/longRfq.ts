/*
 * Measures an RFQ of 200 lines in two ways: typing a digit into a new one, and opening, editing
 * and searching in a stored one. The sandbox raises and approves the request for the lines, and
 * the page is then worked as a user would. What React drew is read in stages, and each read
 * empties the record, so every step counts just its own drawing. The number of matching texts
 * stands for the number of lines.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../server/sandbox';
import { BOLT_IDS } from '../../server/world/procurement/items';
import { button, inBrowser, openProcurement } from './browser';
import type { Measure } from './figure';
import { countRedrawn, redrawnSince } from './redraws';
import { typing } from './typing';

async function choose(page: Page, list: string, option: string | RegExp) {
  await page.getByRole('combobox', { name: list, exact: true }).click();
  await button(page, option).first().click();
  // The next click waits for the list of choices to go, so that it cannot land in one still
  // closing.
  await page.getByLabel('Choices').waitFor({ state: 'hidden' });
}

/**
 * Gives back the approved request: the stored RFQ is raised from it, while placeAll picks it in
 * the form by its "PR-" label.
 */
function approvedBolts(sandbox: Sandbox) {
  const lines = BOLT_IDS.map((bolt): [number, number] => [bolt, 99_999_999]);
  const request = sandbox.play('raise request', 'imran', { lines });
  sandbox.play('approve document', request);
  return request;
}

/** Places all 200 lines of a request in a new RFQ, and puts the cursor into the second. */
async function placeAll(page: Page, sandbox: Sandbox) {
  approvedBolts(sandbox);
  await openProcurement(page, 'RFQ');
  await button(page, 'Add').click();
  await choose(page, 'RFQ Type', 'Standard RFQ');
  await choose(page, 'Purchase Org.', 'Local Procurement');
  await choose(page, 'Plant', 'North Works');
  await choose(page, 'Warehouse', 'North Main Store');
  await button(page, 'Add Item With Reference').click();
  await choose(page, 'Reference', /^PR-/);
  await page.getByRole('heading', { name: 'Total Item 200' }).waitFor();
  await button(page, 'Place All').click();
  // nth counts from zero, so 1 is the second line.
  await page.getByLabel('RFQ Qty').nth(1).click();
  await page.waitForTimeout(2000); // the list draws its further rows in batches
}

/** Opens a stored RFQ of 200 lines and its form, and counts the lines that each step draws. */
async function linesOfAStoredRfq(page: Page, sandbox: Sandbox) {
  async function drawn(line: RegExp) {
    await page.waitForTimeout(2000); // further rows come in batches
    return (await redrawnSince(page)).texts.filter((text) => line.test(text));
  }
  // The hook is installed by an init script, so it must be registered before the page loads React.
  await countRedrawn(page);
  sandbox.play('raise quotation', 'imran', approvedBolts(sandbox), { title: 'Bolts', opensIn: 2 });
  await openProcurement(page, 'RFQ');
  await button(page, /Bolts/).click();
  // The Set counts a line once however often it was drawn, so this is how many different lines
  // appeared. The two counts for the form keep repeats, because there a repeat is the cost.
  const details = new Set(await drawn(/Bolt M/)).size;
  await button(page, 'Edit').click();
  await page.getByRole('combobox', { name: 'Warehouse' }).click();
  const form = await drawn(/^Quotation Quantity/);
  // The letter's budget is 0, which a pattern that matches nothing would also meet. Seeing the
  // same pattern match while the form opens shows that a 0 means something.
  if (details === 0 || form.length === 0) throw new Error('The drawing was not seen.');
  await page.getByRole('searchbox').press('n');
  return { details, letter: (await drawn(/^Quotation Quantity/)).length };
}

export const longRfq: Measure = async () => {
  // typing counts the texts that read exactly "RFQ Qty", one in each row, so a result of 1 means
  // that one row was drawn again.
  const { redrawn, time } = await typing(placeAll, 'RFQ Qty');
  const { details, letter } = await inBrowser(linesOfAStoredRfq);
  return [
    {
      name: 'RFQ of 200 lines: lines redrawn by a digit',
      unit: '',
      runs: [redrawn],
      budget: 1,
    },
    time,
    { name: '  lines drawn by its details', unit: '', runs: [details], budget: 50 },
    {
      name: '  lines redrawn by a letter searched in its form',
      unit: '',
      runs: [letter],
      budget: 0,
    },
  ];
};
