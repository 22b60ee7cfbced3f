/*
 * Sends recognitions between colleagues and keeps account of the points they cost. Rahim gives 20
 * points to one colleague, then 20 each to two, and then tries to give more than he has left.
 * Nadia, on the second page, opens the card he sent first and saves it as a picture. Both browsers
 * and the sandbox run at the same fixed time.
 */
import type { Page } from '@playwright/test';
import { button, expect, field, openService, retype, signInAt, test, text, type } from './test';

const NOW = '2026-06-10T19:00:00';
const SEND = 'CreateCultureTransaction';

/**
 * Drags the thumb `by` pixels to the right of its centre; 0 presses and lets go without moving it.
 * The box is measured after the hover, which may have scrolled the page, and the intermediate
 * steps give the drag several move events.
 */
async function swipe(page: Page, by: number) {
  const thumb = page.getByTestId('swipe-thumb');
  await thumb.hover();
  const { x, y, width, height } = (await thumb.boundingBox())!;
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + by, y + height / 2, { steps: 4 });
  await page.mouse.up();
}

async function pickColleagues(page: Page, ...names: string[]) {
  await button(page, 'Select your peers').click();
  // Each name replaces the last search, so peers already ticked must stay chosen when they drop
  // out of the results.
  for (const name of names) {
    await retype(field(page, 'Search text'), name);
    await page.getByRole('checkbox', { name }).click();
  }
  await button(page, 'Next').click();
}

test('Rahim thanks one colleague, then two, runs out of points; Nadia shares her card', async ({
  page: rahim,
  otherPage: nadia,
  sandbox,
}) => {
  sandbox.reset('nothing yet', { at: NOW });
  await signInAt(rahim, 'rahim', NOW);

  await button(rahim, 'Contacts').click();
  await button(rahim, 'Search').click();
  await type(field(rahim, 'Search text'), 'Nadia');
  await button(rahim, /^Nadia Karim/).click();
  await button(rahim, 'Appreciate').click();
  await rahim.getByRole('radio', { name: 'Leadership' }).click();
  await type(field(rahim, 'Give Points'), '20');
  await type(field(rahim, 'Message'), 'ধন্যবাদ & well led');
  await button(rahim, 'Preview').click();
  await expect(text(rahim, '10 Jun, 2026')).toBeVisible();
  await swipe(rahim, 0);
  await expect(text(rahim, 'TRY AGAIN')).toBeVisible();

  // The answer is held back until `release`. The poll makes sure the first swipe has reached the
  // server, so the second falls while it is still under way and must send nothing.
  sandbox.next({ path: SEND, do: 'stall', held: true });
  await swipe(rahim, 120);
  await expect.poll(() => sandbox.received(SEND)).toHaveLength(1);
  await swipe(rahim, 120);
  sandbox.release();
  await expect(text(rahim, 'Appreciation sent successfully')).toBeVisible();
  expect(sandbox.received(SEND)).toHaveLength(1);

  await rahim.goto('/');
  await openService(rahim, 'Culture');
  await expect(button(rahim, /^Sharable points 80/)).toBeVisible();
  await button(rahim, 'Send a recognition').click();
  await pickColleagues(rahim, 'Imran Kabir', 'Farida Noor');
  await type(field(rahim, 'Give Points'), '20');
  await button(rahim, 'Preview').click();
  // The keyboard has to send the recognition as well as the swipe does. 80 − 2 × 20 leaves 40.
  await button(rahim, 'Send the recognition').press('Enter');
  await expect(button(rahim, /^Sharable points 40/)).toBeVisible();

  await button(rahim, 'Send a recognition').click();
  await pickColleagues(rahim, 'Babul Mia', 'Jamal Hossain', 'Shirin Alam');
  await type(field(rahim, 'Give Points'), '15');
  await type(field(rahim, 'Message'), 'For the night shift');
  await button(rahim, 'Preview').click();
  // 3 × 15 = 45 is more than the 40 left, so this one is refused, and going back must find the
  // draft intact.
  await swipe(rahim, 300);
  await expect(text(rahim, 'You have only 40 points left this month')).toBeVisible();
  await button(rahim, 'Back').click();
  await expect(text(rahim, '3 Peers * 15 Points = 45 Points')).toBeVisible();
  await expect(field(rahim, 'Message')).toHaveValue('For the night shift');
  await expect(field(rahim, '40 points')).toBeVisible();

  await signInAt(nadia, 'nadia', NOW);
  await openService(nadia, 'Culture');
  await expect(text(nadia, '20')).toBeVisible();
  await button(nadia, /^My Acknowledgement/).click();
  await button(nadia, /^Leadership.*Rahim Uddin/).click();
  await expect(text(nadia, 'ধন্যবাদ & well led')).toBeVisible();
  // Waiting starts before the click, or a quick download could be missed.
  const download = nadia.waitForEvent('download');
  await button(nadia, 'Share').click();
  expect((await download).suggestedFilename()).toBe('document.jpg');
});
