/*
 * Covers what an employee does from the home screen: calling, opening a link, sending a request to
 * meet, reading a policy and sharing cards. Links are checked through a list that fills as they
 * are opened, requests through the sandbox, and shared cards through the downloaded file.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { button, expect, isPressable, retype, signIn, test, text, watchOpened } from './test';

/** This browser has no share sheet, so what is shared is downloaded. */
async function share(page: Page, name: string) {
  const [download] = await Promise.all([page.waitForEvent('download'), button(page, name).click()]);
  expect(download.suggestedFilename()).toBe('VCARD.jpg');
  // A blank picture of this size takes less than a third.
  expect(readFileSync(await download.path()).length).toBeGreaterThan(10_000);
}

test('an employee calls a favourite colleague, asks her to come and shares her card', async ({
  page,
  sandbox,
}) => {
  // Begun before signing in; the list then grows with each link opened, so the call is its first
  // entry and the budget its second.
  const opened = await watchOpened(page);
  await signIn(page, 'rahim');

  await button(page, 'Call Nadia Karim').click();
  await expect.poll(() => opened).toEqual(['tel:01700001102']);

  await text(page, 'Nadia Karim').click();
  await button(page, 'Switch board').click();
  await button(page, 'Budget & forecast').click();
  await expect.poll(() => opened[1]).toBe('https://intranet.dreswick.example/budget?view=all');

  await button(page, 'Meet me').click();
  await retype(page.getByLabel('Agenda Of Meet Me'), 'The audit & the budget');
  sandbox.next({ path: 'SendMeetMeNotify', do: 'fail' });
  await button(page, 'Send Meet Me').click();
  await expect(page.getByTestId('toast-error')).toBeVisible();
  // The agenda is not typed again, so it has to outlast the failure.
  await button(page, 'Send Meet Me').click();
  await expect(text(page, 'Message sent successfully.')).toBeVisible();
  // The last request is the one that counts, as the failed try may be recorded too.
  expect(sandbox.received('SendMeetMeNotify').at(-1)?.body).toMatchObject({
    recByEmployeeId: 1102,
    agenda: 'The audit & the budget',
  });

  await share(page, 'Share business card');
  // The first share must be over before the next press.
  await expect(button(page, 'Share business card')).toHaveAttribute('aria-busy', 'false');
  // The second share starts with expired access and must still deliver the card.
  sandbox.expire('rahim', 'access');
  await share(page, 'Share business card');
});

test('an employee reads a policy, and shares the own ID card', async ({ page }) => {
  await signIn(page, 'rahim');

  await text(page, 'Leave Policy').click();
  await expect(
    page.frameLocator('iframe').getByText('Apply in the app before the leave begins.'),
  ).toBeVisible();
  await button(page, 'Back').click();

  const number = text(page, 'NID / ID: 5500001101');
  await button(page, 'ID card').click();
  await expect(number).toBeVisible();
  // A raw mouse press does not wait for its target as a locator's click does.
  await isPressable(page);
  await page.mouse.click(195, 390); // on the card itself
  await expect(number).toBeHidden();

  await button(page, 'ID card').click();
  await share(page, 'Share ID card');
  await expect(number).toBeHidden();
});
