import type { Page } from '@playwright/test';
import { COUNTER_CODE } from '../server/world/meals/meals';
import { button, choose, expect, field, signInAt, tab, test, text } from './test';

const NOW = '2026-06-10T11:30:00';

async function giveCode(page: Page, code: string) {
  await field(page, 'Code').fill(code);
  await button(page, 'Use code').click();
}

test('a meal is booked, taken from Home, and refused the second time', async ({
  page,
  sandbox,
}) => {
  sandbox.reset('nothing yet', { at: NOW });
  await signInAt(page, 'rafiq', NOW);
  await button(page, 'Meal entry: My Food Record').click();
  await choose(page, 'Place', 'North Works Canteen');
  await choose(page, 'Supplier', 'মায়ের রান্নাঘর');
  await button(page, 'Save').dblclick();
  await expect(text(page, 'Meal booked successfully')).toBeVisible();
  await expect(button(page, 'Cancel 10 Jun, 2026')).toBeVisible();
  expect(sandbox.received('CafeteriaEntry')).toHaveLength(1);

  await button(page, 'Back').click();
  await button(page, 'Scan QR code').click();
  await expect(text(page, 'My Food Record')).not.toBeInViewport();
  await giveCode(page, COUNTER_CODE);
  await expect(text(page, 'Enjoy your meal')).toBeVisible();
  await button(page, 'Close').click();
  await expect(text(page, 'My Food Record')).toBeInViewport();

  await button(page, 'Scan QR code').click();
  await giveCode(page, COUNTER_CODE);
  await expect(text(page, 'No meal taken')).toBeVisible();
  await button(page, 'Close').click();
  await button(page, 'Meal entry: My Food Record').click();
  await tab(page, 'Consume Meal').click();
  await expect(page.getByRole('row', { name: '10 Jun, 2026 1' })).toBeVisible();
});
