/*
 * Tests tasks as two people see them, at a fixed evening hour. In the first test nadia writes and
 * delegates on her page, rahim answers on his, and she then reads his answers on hers; the order
 * matters because each reads what the other has saved. A meeting's action plan, played in
 * beforehand, goes the same way but is declined. The second test stays with an unsaved form and
 * the removal of its rows.
 */
import type { Page } from '@playwright/test';
import {
  button,
  choose,
  expect,
  field,
  openService,
  signInAt,
  tab,
  test,
  text,
  type,
} from './test';

const NOW = '2026-06-03T19:45:00';

async function openTasks(page: Page, login: string) {
  await signInAt(page, login, NOW);
  await openService(page, 'My Tasks');
}

async function prioritise(page: Page, title: string) {
  // The button is found by name alone, with no row given. The test therefore sets the priority of
  // one task before adding the next.
  await button(page, 'Priority').click();
  await page.getByRole('radio', { name: title }).click();
  // The dialog must be closed before the caller goes on to the form behind it.
  await expect(page.getByRole('dialog')).toBeHidden();
}

/**
 * The exact match keeps a name such as 'Status' from also finding a longer one that contains it.
 */
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

test('one writes two tasks and delegates one; the other prioritises and completes it', async ({
  page: nadia,
  otherPage: rahim,
  sandbox,
}) => {
  test.slow();
  sandbox.reset('nothing yet', { at: NOW });
  const meeting = sandbox.play('plan meeting', 'nadia');
  sandbox.play('give action plan', 'rahim', meeting, { name: 'Chase the invoices' });

  await openTasks(nadia, 'nadia');
  await button(nadia, 'Add').click();
  await button(nadia, 'Project Based Task').click();
  await choose(nadia, 'Select Project', 'Year-end audit');
  await type(field(nadia, 'Task Name'), 'Read the report');
  await prioritise(nadia, 'Do First');
  await button(nadia, 'Add More task').click();
  // The new row comes last, and the name field of the first task is still on the page.
  await type(field(nadia, 'Task Name').last(), 'Count the stock');
  await prioritise(nadia, 'Delegate');
  await button(nadia, 'Response person').click();
  await type(nadia.getByPlaceholder('Search'), 'rahim');
  await nadia.getByRole('radio', { name: /Rahim Uddin/ }).click();
  await button(nadia, 'Add').click();
  await field(nadia, 'Due Date').last().fill('2026-06-10');
  await button(nadia, 'Save').dblclick();
  await expect(text(nadia, 'Due Date: 10 Jun, 2026').first()).toBeVisible();
  await text(nadia, 'Count the stock').click();
  await expect(text(nadia, 'Rahim Uddin haven’t prioritized yet.')).toBeVisible();
  await button(nadia, 'Back').click();
  // Two tasks and a double press still make one request: the form is sent as a whole.
  expect(sandbox.received('CreateToDo')).toHaveLength(1);

  await openTasks(rahim, 'rahim');
  await tab(rahim, 'Delegated Me').click();
  await text(rahim, 'Count the stock').click();
  await button(rahim, 'Please select to-do priority').click();
  await prioritise(rahim, 'Schedule');
  await field(rahim, 'Start Date').fill('2026-06-08');
  await button(rahim, 'Save').click();
  await expect(button(rahim, 'Schedule')).toBeVisible();
  // If the second press undid the first, the task would end unticked. The text below and the tick
  // on nadia's page both show that it stays completed.
  await tick(rahim, 'Status').dblclick();
  await expect(text(rahim, 'Compleated')).toBeVisible();
  await button(rahim, 'Back').click();

  // The meeting's action plan stands under its tab, and he declines it.
  await tab(rahim, 'MEETING').click();
  await expect(text(rahim, 'You haven’t prioritized.')).toBeVisible();
  await text(rahim, 'Chase the invoices').click();
  await button(rahim, 'Don’t Do').click();
  await type(field(rahim, 'Reason'), 'All are paid');
  await button(rahim, 'Save').click();
  await expect(text(rahim, 'CHANGE STATUS')).toBeVisible();

  await tab(nadia, 'MY TASK').click();
  await expect(tick(nadia, 'Complete Count the stock')).toBeChecked();
  await expect(tick(nadia, 'Complete Read the report')).not.toBeChecked();
  await text(nadia, 'Count the stock').click();
  // She delegated the task, but the priority shown is the one rahim gave it.
  await expect(text(nadia, 'Schedule Priority')).toBeVisible();
  await button(nadia, 'Back').click();
  await tab(nadia, 'Don’t Do').click();
  await text(nadia, 'Chase the invoices').click();
  // The date is the day of NOW, on which he declined, and his reason stands beside it.
  await expect(text(nadia, '03 Jun, 2026 · All are paid')).toBeVisible();
  await button(nadia, 'Back').click();
  await button(nadia, 'Modules').click();
  await expect(tab(nadia, 'Services')).toBeVisible();
});

test('a double press on the remove mark takes one task away, not two', async ({ page }) => {
  await openTasks(page, 'rahim');
  await button(page, 'Add').click();
  await button(page, 'Instant Task').click();
  // The form opens with one row, so five more make six.
  for (let more = 0; more < 5; more++) await button(page, 'Add More task').click();
  // At the page's end, each row slides into the very place of the one removed.
  await button(page, 'Add More task').evaluate((link) => link.scrollIntoView());
  await button(page, 'Remove task 6').dblclick();
  // Six less one. Had the second press hit the row that slid into place, four would be left.
  await expect(field(page, 'Task Name')).toHaveCount(5);
});
