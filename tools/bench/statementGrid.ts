/*
 * Measures typing into a comparative statement of 100 items with two bids. The sandbox first
 * raises the quotation, enters the bids and closes the bidding; the page then gives both places
 * and opens the grid. typing calls openGrid twice, once to count the drawing and once to time it,
 * so openGrid must build everything it needs itself.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../../server/sandbox';
import { BOLT_IDS } from '../../server/world/procurement/items';
import { button, openProcurement } from './browser';
import type { Measure } from './figure';
import { typing } from './typing';

function hundredBolts(sandbox: Sandbox) {
  const lines = BOLT_IDS.slice(0, 100).map((bolt): [number, number] => [bolt, 500]);
  const rfq = sandbox.play('raise quotation', 'imran', { purpose: 'Bolts', lines });
  for (const partner of [4001, 4004])
    sandbox.play('bid', 'imran', rfq, { partner, rates: lines.map(() => 12), vat: 5 });
  sandbox.play('close bidding', rfq);
}

/** Gives both places of an RFQ of 100 items, and puts the cursor into a rate of the second item. */
async function openGrid(page: Page, sandbox: Sandbox) {
  hundredBolts(sandbox);
  await openProcurement(page, 'Comparative Statement');
  const steps = [
    [/Bolts/, 'Add', 'Supplier Wise Create'],
    [/^1st Place, /, /^Ambertide/, 'Next'],
    [/^2nd Place, /, /^O'Farrow/, 'Next'],
  ];
  for (const name of steps.flat()) await button(page, name).click();
  // Two places give each item two rates: 0 and 1 belong to the first item, so 2 is the first rate
  // of the second.
  await page.getByLabel('Enter Rate').nth(2).click();
  await page.waitForTimeout(2000); // the list draws its further rows in batches
}

export const statementGrid: Measure = async () => {
  const { drawn, redrawn, time } = await typing(openGrid, 'Vat Amount');
  return [
    { name: 'Statement of 100 items: items drawn', unit: '', runs: [drawn], budget: 15 },
    { name: '  items redrawn by a digit', unit: '', runs: [redrawn], budget: 1 },
    time,
  ];
};
