/*
 * Follows expense claims from entry to approval, with the browser's clock and the sandbox set to
 * the same moment in Dhaka. In the long test one page stays with the claimant while the other is
 * used by two approvers in turn, and both approve through the same helper. The amounts link the
 * steps: a claim is found in a list by its total, so changing an amount means changing the
 * patterns that look for it. The short test has the sandbox make the claim and checks only the way
 * from the inbox to its approval.
 */
import type { Page } from '@playwright/test';
import {
  button,
  choose,
  expect,
  field,
  giveFile,
  handOver,
  openApproval,
  openService,
  pdfFile,
  retype,
  signIn,
  tab,
  test,
  text,
  type,
} from './test';

/**
 * Written without an offset for the sandbox; start() adds +06:00 for the browser, which makes it
 * 04:00 UTC.
 */
const NOW = '2026-06-15T10:00:00';

const TICKET = pdfFile('Ticket A & B.PDF', 'Dhaka to Sylhet, seat 14');

async function start(page: Page, login: string) {
  // The clock is set before signing in, so that the app begins with the sandbox's date.
  await page.clock.setSystemTime(`${NOW}+06:00`);
  await signIn(page, login);
}

async function enter(page: Page, day: string, element: string, what: string, amount: string) {
  await field(page, 'Expense Date').fill(day);
  await choose(page, 'Cost Center', 'Sales');
  // The last argument is the start of the name, "Tour" or "Loca", while the one before it is the
  // full choice.
  await choose(page, 'Cost Element', element, element.slice(0, 4));
  await choose(page, 'Profit Center', 'Trading');
  await type(field(page, 'Description'), what);
  await type(field(page, 'Amount'), amount);
}

/** From the list of waiting claims, and back to it. */
async function readReceiptAndApprove(page: Page) {
  // The total after the draft was changed: 1450 + 190.5 = 1640.5.
  await button(page, /BDT 1640.5/).click();
  await button(page, /Tour & Travel/).click();
  await button(page, 'Attachement.pdf').click();
  await expect(page.frameLocator('iframe').getByText('Dhaka to Sylhet, seat 14')).toBeVisible();
  await button(page, 'Back').click();
  // Back from the receipt leads to the expense line; the next Back leads to the claim, where
  // "Approve" is.
  await expect(text(page, 'Profit Center - Trading')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Approve').click();
  await button(page, 'CONFIRM').dblclick();
  await expect(text(page, 'Successfully Approved')).toBeVisible();
  await expect(text(page, 'Expense Approval')).toBeVisible();
  await expect(text(page, 'BDT 1640.5')).toBeHidden();
}

test.use({ timezoneId: 'Asia/Dhaka' });

test('a draft is saved, changed and submitted; both approvers read the receipt and approve', async ({
  page: rahim,
  otherPage: approver,
  sandbox,
}) => {
  test.slow();
  sandbox.reset('nothing yet', { at: NOW });
  await start(rahim, 'rahim');
  await openService(rahim, 'HR Core', 'Expense');
  await button(rahim, 'Add').click();
  await type(field(rahim, 'Comments'), 'সিলেট সফর');

  await button(rahim, 'Add').click();
  await enter(rahim, '2026-06-08', 'Tour & Travel', 'Train to Sylhet', '1450');
  await button(rahim, '+ Add').click();
  await giveFile(rahim, 'File', TICKET);
  await expect(button(rahim, TICKET.name)).toBeVisible();
  await button(rahim, 'Add & New').click();
  // The empty amount shows that the first line was taken. Without this wait the second entry could
  // go into the old form.
  await expect(field(rahim, 'Amount')).toHaveValue('');
  await enter(rahim, '2026-06-09', 'Local Conveyance', 'Rickshaw', '90');
  await button(rahim, 'Add').dblclick({ delay: 60 }); // "Bill Submit" lies under it
  await button(rahim, 'Back').dblclick();
  // CANCEL declines to leave, and the claim must still hold both lines: 1450 + 90 = 1540.
  await button(rahim, 'CANCEL').click();
  await expect(text(rahim, 'Amount BDT 1540')).toBeVisible();
  await button(rahim, 'Save as Draft').dblclick();

  await button(rahim, /BDT 1540/).click();
  await button(rahim, /Rickshaw/).click();
  await retype(field(rahim, 'Amount'), '190.5');
  await button(rahim, 'Add').click();
  await button(rahim, 'Bill Submit').click();
  await expect(text(rahim, 'No Data Found')).toBeVisible();
  // One request for the draft and one for the submission; a second press on "Save as Draft" that
  // got through would make three.
  expect(sandbox.received('CreateExpenceRegisterApps')).toHaveLength(2);

  await start(approver, 'nadia');
  await openApproval(approver, /^Expense/);
  await readReceiptAndApprove(approver);

  await tab(rahim, 'Pending').click();
  await button(rahim, /BDT 1640.5/).click();
  // A list here asks for exactly these two texts in this order: the first approver is done, the
  // second is not.
  await expect(text(rahim, /^Status/)).toHaveText(['Status Approved', 'Status Pending']);
  await button(rahim, 'Back').click();

  // The line manager, whose own unit is another.
  await handOver(approver, 'farida');
  await openApproval(approver, /^Expense/, /^Expense Approval/);
  await button(approver, 'Dreswick').click();
  await readReceiptAndApprove(approver);

  await tab(rahim, 'Approved').click();
  await button(rahim, /BDT 1640.5/).click();
  await expect(text(rahim, 'Total Amount BDT: 1640.50')).toBeVisible();
  await expect(text(rahim, 'Status Approved')).toHaveCount(2);
  // One approval from each approver, though both pressed CONFIRM twice.
  expect(sandbox.received('EditExpenseRegisterForApps')).toHaveLength(2);
});

test('on the shared root the inbox leads to a claim, which its engine approves', async ({
  page,
  sandbox,
}) => {
  sandbox.reset('nothing yet', { at: NOW });
  sandbox.play('claim expenses', 'salma');
  await start(page, 'omar');
  await button(page, 'Menu').click();
  await button(page, /^Approval/).click();
  await button(page, /^Expense Approval/).click();
  await button(page, /Salma Begum/).click();
  await expect(text(page, 'Audit of the branches')).toBeVisible();
  await button(page, 'Approve').click();
  await button(page, 'CONFIRM').click();
  await expect(text(page, 'Successfully Approved')).toBeVisible();
  await expect(text(page, 'Salma Begum')).toBeHidden();
});
