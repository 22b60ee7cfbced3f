/*
 * Follows notifications from the sandbox to the bell, the list and the screen they lead to. Each
 * test empties the sandbox before signing in, because the unread numbers in the button names are
 * exact. What the page shows is then compared with the requests the sandbox received, which
 * reveals a page fetched or an entry marked once too often.
 */
import { button, expect, signIn, test, text, wheelTo } from './test';

test('a notification raises the bell, is read, and leads to its screen', async ({
  page,
  sandbox,
}) => {
  sandbox.reset('nothing yet');
  await signIn(page, 'omar');
  await expect(button(page, 'Notifications')).toBeVisible();
  // Both the socket and the phone must be ready before the leave is applied for; otherwise the
  // notification could go out while nobody listens.
  await expect.poll(sandbox.connections).toBe(1);
  await expect.poll(() => sandbox.phones('omar')).toMatchObject([{ isListening: true }]);

  sandbox.play('apply', 'salma', { kind: 'leave' });
  await expect(page.locator('html')).toHaveAttribute('data-badge', '1');
  await button(page, 'Notifications, 1 unread').click();
  // Opening the list clears the badge, yet the entry itself stays unread until it is pressed.
  await expect(page.locator('html')).toHaveAttribute('data-badge', '0');
  await expect(text(page, 'Today')).toBeVisible();

  await button(page, /^Unread: Leave Application/).click();
  await expect(page).toHaveURL(/LeaveNewApprovalDetails$/);
  await page.goBack();
  await expect(button(page, /^Leave Application/)).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Notifications')).toBeVisible();
});

test('the list asks for its next page at its end, and for no further one', async ({
  page,
  sandbox,
}) => {
  sandbox.reset('nothing yet');
  for (let n = 1; n <= 40; n++) sandbox.push('salma', { title: `Note ${n}` });
  await signIn(page, 'salma');
  await button(page, 'Notifications, 40 unread').click();
  // Brings the pointer over the list, which the wheel needs in order to scroll it.
  await text(page, 'NOTE 40').hover();
  await wheelTo(page, text(page, 'NOTE 1'), 900);
  const pages = sandbox.received('GetAllNotificationByUser').map(({ query }) => query.pageNo);
  // Forty notes take two pages. A third request, made on reaching the end, would show up here as
  // '3'.
  expect(pages).toEqual(['1', '2']);
});

test('a double press marks a notification once', async ({ page, sandbox }) => {
  sandbox.reset('nothing yet');
  for (const title of ['Tea', 'Lunch']) sandbox.push('salma', { title });
  await signIn(page, 'salma');
  await button(page, 'Notifications, 2 unread').click();
  await text(page, 'TEA').dblclick({ delay: 50 });
  await text(page, 'LUNCH').click();
  await expect(button(page, /^Unread/)).toHaveCount(0);
  // One request for each title. If the second press on the first one counted too, there would be
  // three.
  expect(sandbox.received('MarkAsSeen')).toHaveLength(2);
});
