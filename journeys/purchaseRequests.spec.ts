import type { Page } from '@playwright/test';
import { button, choose, expect, field, signIn, tab, test, text, watch } from './test';

async function addItem(page: Page, name: string, quantity: string, how: 'Add' | 'Add & New') {
  await choose(page, 'Item', new RegExp(`^${name}`), name);
  await field(page, 'Request Quantity').fill(quantity);
  await field(page, 'Item Purpose').fill('For the packing line');
  await button(page, how).click();
}

async function openPending(page: Page) {
  await tab(page, 'Approvals').click();
  await expect(page.getByRole('combobox', { name: 'SBU' })).toContainText('Dreswick');
  await button(page, 'Purchase Request').click();
  await choose(page, 'Plant', 'North Works');
}

test('a request is raised, approved in turn, and found in the chain and the report', async ({
  page,
  browser,
  sandbox,
  faults,
}) => {
  const at = '2026-06-15T10:00:00';
  sandbox.reset('nothing yet', { at });
  await page.clock.setSystemTime(`${at}+06:00`);

  await signIn(page, 'imran');
  await tab(page, 'Services').click();
  await button(page, 'Procurement').click();
  await button(page, 'Purchase Request').click();
  await button(page, 'Add').click();
  await field(page, 'Required Date').fill('2026-07-01');
  await choose(page, 'Purchase Org.', 'Local Procurement');
  await choose(page, 'Plant', 'North Works');
  await choose(page, 'Warehouse', 'Spares & Tools Store', 's & t');
  await choose(page, 'Request Type', 'Standard PR');
  await field(page, 'Request Purpose').fill('Yearly overhaul');

  await button(page, 'Add Item').click();
  await choose(page, 'Item Type', 'Spare Parts');
  await choose(page, 'Item Category', 'Mechanical');
  await choose(page, 'Item Sub Category', 'Bearings & Belts');
  await addItem(page, 'Ball Bearing', '40', 'Add & New');
  await addItem(page, 'V-Belt', '2.5', 'Add');
  await button(page, 'Save & Send').click();
  await button(page, 'CONFIRM').click();
  await button(page, /PR Code: PR-DRW-2026-0001/).click();
  await expect(text(page, '01 Jul, 2026')).toBeVisible();
  await button(page, /^Approved By/).click();
  await expect(text(page, 'No one approved yet !')).toBeVisible();
  await button(page, 'Back').click();

  const nadia = await (await browser.newContext({ baseURL: sandbox.url })).newPage();
  watch(nadia, faults);
  await signIn(nadia, 'nadia');
  await openPending(nadia);
  await button(nadia, /^PR-DRW-2026-0001.*Quantity 42\.5/).click();
  await expect(text(nadia, 'Request Quantity: 2.5 Pcs')).toBeVisible();
  await button(nadia, 'Approve').dblclick();
  await expect(text(nadia, 'Approved Successfully')).toBeVisible();
  await expect(text(nadia, 'PR-DRW-2026-0001')).toBeHidden();
  await nadia.context().close();

  await button(page, 'Approver').click();
  await expect(text(page, /^Sequence/)).toHaveText([/1 . Status Approved/, /2 . Status Pending/]);
  const [approval, ...more] = sandbox.received('CommonApproved');
  expect(more).toEqual([]);
  const { approvedList } = approval!.body as { approvedList: [{ reffId: number }] };
  sandbox.play('approve document', approvedList[0].reffId, 'farida');
  await button(page, 'Back').click();
  await expect(text(page, 'Approved')).toBeVisible();
  await expect(button(page, 'Edit')).toBeHidden();
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  await tab(page, 'Report').click();
  await button(page, 'Pending PR').click();
  await choose(page, 'Purchase Organization', 'Local Procurement');
  await choose(page, 'Plant', 'North Works');
  await choose(page, 'Warehouse', 'Spares & Tools Store');
  await choose(page, 'Type', 'Pending');
  await button(page, 'Show').click();
  await expect(page.getByRole('row')).toHaveText([
    /^PR Code/,
    /2026-06-15.*Ball Bearing.*Approved/,
    /V-Belt.*Approved/,
  ]);
});
