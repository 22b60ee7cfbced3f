import type { Page } from '@playwright/test';
import type { Sandbox } from '../server/sandbox';
import { button, card, choose, expect, field, openService, signIn, tab, type } from './test';

export async function chooseSite(page: Page) {
  await choose(page, 'Purchase Org.', 'Local Procurement');
  await choose(page, 'Plant', 'North Works');
  await choose(page, 'Warehouse', 'Spares & Tools Store', 's & t');
}

/**
 * On 15 June 2026, in an empty world, the purchaser signs in and asks for these quantities of
 * bearings and belts. He is then back in the list of requests.
 */
export async function raiseRequest(page: Page, sandbox: Sandbox, items: Record<string, string>) {
  const at = '2026-06-15T10:00:00';
  sandbox.reset('nothing yet', { at });
  await page.clock.setSystemTime(`${at}+06:00`);

  await signIn(page, 'imran');
  await openService(page, 'Procurement', 'Purchase Request');
  await button(page, 'Add').click();
  await field(page, 'Required Date').fill('2026-07-01');
  await chooseSite(page);
  await choose(page, 'Request Type', 'Standard PR');
  await type(field(page, 'Request Purpose'), 'Yearly overhaul');

  await button(page, 'Add Item').click();
  await choose(page, 'Item Type', 'Spare Parts');
  await choose(page, 'Item Category', 'Mechanical');
  await choose(page, 'Item Sub Category', 'Bearings & Belts');
  for (const [name, quantity] of Object.entries(items)) {
    await choose(page, 'Item', new RegExp(`^${name}`), name);
    await type(field(page, 'Request Quantity'), quantity);
    await type(field(page, 'Item Purpose'), 'For the packing line');
    await button(page, name === Object.keys(items).at(-1) ? 'Add' : 'Add & New').click();
  }
  await button(page, 'Save & Send').click();
  await button(page, 'CONFIRM').click();
}

/** An approver's list of what waits at the North Works, from any tab. */
export async function openPending(page: Page, documents: string) {
  await tab(page, 'Approvals').click();
  await expect(page.getByRole('combobox', { name: 'SBU' })).toContainText('Dreswick');
  await button(page, documents).click();
  await choose(page, 'Plant', 'North Works');
}

/** The id of the one document that has been approved in the app. */
export function approvedId(sandbox: Sandbox) {
  const [approval, ...more] = sandbox.received('CommonApproved');
  expect(more).toEqual([]);
  return (approval!.body as { approvedList: [{ reffId: number }] }).approvedList[0].reffId;
}

const BEARINGS = 'Ball Bearing 6205';

/**
 * From the list of receipts to the one line of the first order, or of a delivery of it, which is chosen
 * only after the order's own line has been placed.
 */
export async function beginReceipt(page: Page, challan: string, delivery?: string) {
  await button(page, 'Add').click();
  await choose(page, 'Plant', 'North Works');
  await choose(page, 'Warehouse', 'North Main Store');
  await type(field(page, 'Challan No.'), challan);
  await field(page, 'Challan Date').fill('2026-06-14');
  await button(page, 'Add Item With Reference').click();
  await choose(page, 'Reference', 'PO-DRW-2026-0001', 'po-drw');
  const line = card(page, BEARINGS);
  await choose(page, 'Add Individual Item', BEARINGS);
  if (delivery) {
    await choose(page, 'Delivery No', delivery);
    await expect(line).toBeHidden();
    await choose(page, 'Add Individual Item', BEARINGS);
  }
  return line;
}
