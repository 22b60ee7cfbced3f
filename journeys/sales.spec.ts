/*
 * Covers three kinds of entry that reach the company from its sales side: an officer's complaint,
 * market share and programme bill, an employee's customer referral, and a builder's registration
 * awaiting approval. Each test resets the sandbox to the same fixed time and signs in at that
 * time, so the dates typed lie in a known past. Many saves are double clicked, and the calls
 * received or the entries listed then show whether only one was made.
 */
import type { Page } from '@playwright/test';
import {
  blankPhoto,
  button,
  choose,
  expect,
  field,
  giveFile,
  openApproval,
  openService,
  retype,
  signInAt,
  tab,
  test,
  text,
  type,
} from './test';

const NOW = '2026-06-15T13:00:00';

/**
 * Expects a list with its date filter on screen, and leaves it showing the chosen period.
 */
async function showDays(page: Page, from: string, to: string) {
  await field(page, 'From Date').fill(from);
  await field(page, 'To Date').fill(to);
  await button(page, 'Show').click();
}

test('a sales officer files a complaint, a month of market share and the bill of a programme', async ({
  page,
  sandbox,
}) => {
  sandbox.reset('nothing yet', { at: NOW });
  await signInAt(page, 'rafiq', NOW);
  await openService(page, 'Sales');

  await button(page, 'Complain').click();
  await button(page, 'Add').click();
  await field(page, 'Occurrence Date').fill('2026-06-14');
  await type(field(page, 'Respondent Contact'), '01711223344');
  await choose(page, 'Issue Type', 'Product Quality');
  await type(field(page, 'Issue Title'), 'Lumps in the bags');
  await type(field(page, 'Issue Details'), 'Eleven of them');
  await button(page, '+  Add').click();
  await giveFile(page, 'CONFIRM', blankPhoto('bag.png'));
  // The picture goes in as a png and is listed under a jpg name.
  await button(page, 'bag.jpg').click();
  await expect(page.getByRole('img', { name: 'Attached picture' })).toBeVisible();
  await button(page, 'Close').click();
  await button(page, 'Save').dblclick();
  await expect(text(page, /^Occurrence 2026-06-14/)).toBeVisible();
  await expect(text(page, 'Open')).toBeVisible();
  // The double click on Save must have filed one complaint.
  expect(sandbox.received('CreateComplain')).toHaveLength(1);
  await button(page, 'Back').click();

  await button(page, 'Market Share').click();
  // The period reaches back to 1 May because the share entered below is for that month, not for
  // the current one.
  await showDays(page, '2026-05-01', '2026-06-15');
  await button(page, 'Add').click();
  await choose(page, 'Month', 'May');
  await choose(page, 'Year', '2026');
  await type(field(page, 'Quantity of Quistral Cement'), '4200');
  await type(field(page, "Quantity of O'Dare & Sons"), '310.5');
  await button(page, 'Save').dblclick();
  // 4200 + 310.5 = 4510.5. Once the first figure is changed to 4000, the list must show 4310.5.
  await button(page, /May 2026.*Quantity: 4510.5/).click();
  await button(page, 'Edit').click();
  await retype(field(page, 'Quantity of Quistral Cement in May 2026'), '4000');
  // On the edit form this same button saves the change.
  await button(page, 'Edit').dblclick();
  await expect(page.getByRole('row', { name: 'Quistral Cement 4000 May 2026' })).toBeVisible();
  await button(page, 'Back').click();
  await expect(text(page, 'Quantity: 4310.5')).toBeVisible();
  await button(page, 'Back').click();

  await button(page, 'Program Information').click();
  await button(page, 'Add').click();
  await choose(page, 'Program Type', 'IHB Program');
  await field(page, 'Program Date').fill('2026-06-14');
  await choose(page, 'Channel', 'Dealer Sales');
  await choose(page, 'Territory', 'সোনারগাঁও');
  await type(field(page, 'Number of Participant'), '40');
  await type(field(page, 'Per Unit Food Cost'), '12.5');
  await type(field(page, 'Hall Rent'), '5000');
  // The form works out the total itself: 40 participants × 12.5 = 500 for food, plus 5000 for the
  // hall, makes 5500.
  await expect(field(page, 'Amount in word')).toHaveValue('five thousand five hundred (Tk Only)');
  await type(field(page, 'Program Venue'), 'Ghat');
  await button(page, 'Save').dblclick();
  // With both ends on the same day, the filter must still include that day.
  await showDays(page, '2026-06-14', '2026-06-14');
  await button(page, /Total Cost: 5500 BDT/).click();
  await expect(text(page, /Food Cost: 500 , Hall Rent Cost: 5000/)).toBeVisible();
  expect(sandbox.received('MassonBillEntry')).toHaveLength(1);
});

test('an employee refers a customer, and sees the reward', async ({ page, sandbox }) => {
  sandbox.reset('nothing yet', { at: NOW });
  await signInAt(page, 'rahim', NOW);
  await button(page, 'Make a Reference: Internal Reference and Reward').click();
  await button(page, '+ Create IR').click();
  await type(field(page, 'Company Name'), 'পদ্মা জুয়েলার্স');
  await choose(page, 'Industry', 'Others');
  await type(field(page, 'No. Of Employee'), '25');
  await type(field(page, 'No. Branch'), '2');
  await type(field(page, 'Address'), 'Tantibazar');
  await button(page, 'Save').click();
  // Saving with the budget and other fields still empty must send nothing. What was typed so far
  // stays in the form, and the test only fills in the rest.
  expect(sandbox.received('CRMLeadAccountSave')).toEqual([]);
  await choose(page, 'Tentative Budget', 'Below 50,000');
  await type(field(page, 'Describe the functionalities & feature needs'), 'Stock');
  await type(field(page, 'Name'), 'Tuhin');
  await type(field(page, 'Mobile No.'), '01511223344');
  await type(field(page, 'Which software are you currently using?'), 'None');
  await button(page, 'Save').dblclick();
  // The count of one shows that the double click did not create the customer twice.
  await expect(text(page, 'পদ্মা জুয়েলার্স')).toHaveCount(1);

  await tab(page, 'Reward').click();
  await expect(text(page, 'Nothing found with this filter')).toBeVisible();
  // The inner play runs first and makes a referral, whose result the outer one settles as
  // rewarded. The tab is then pressed again to fetch the list anew.
  sandbox.play('settle lead', sandbox.play('refer lead', 'rahim'), 'Rewarded');
  await tab(page, 'Reward').click();
  await expect(text(page, 'Rewarded')).toBeVisible();
});

test('a builder who has registered is let in', async ({ page, sandbox }) => {
  sandbox.reset('nothing yet', { at: NOW });
  // Two builders register so that approving one can be seen to leave the other waiting.
  for (const name of ['Delwar Hossain', 'রোকেয়া খাতুন']) sandbox.play('register builder', name);
  await signInAt(page, 'farida', NOW);
  await openApproval(page, 'IHB Reg');
  await button(page, /^Delwar Hossain/).click();
  await button(page, 'Approve').click();
  await button(page, 'CONFIRM').dblclick();
  await expect(text(page, 'Approved successfully')).toBeVisible();
  // Checked before the absence of the approved one, because a list still empty while loading would
  // satisfy that check by itself.
  await expect(button(page, /^রোকেয়া খাতুন/)).toBeVisible();
  await expect(button(page, /^Delwar Hossain/)).toHaveCount(0);
  expect(sandbox.received('UpdateIHBUserApproval')).toHaveLength(1);
});
