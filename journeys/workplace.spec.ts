/*
 * Plays whole journeys through the app's screens against the sandbox server: a meal, a desk and a
 * sale of shares. Each test first resets the sandbox to a chosen moment and signs in at that same
 * moment, because browser and server keep separate clocks. It then checks both what the screen
 * shows and, in the longer journeys, how many requests the server received. Many buttons that
 * write are pressed twice there, so a count of one proves that the second press sent nothing.
 */
import type { Page } from '@playwright/test';
import { COUNTER_CODE } from '../server/world/meals/meals';
import {
  button,
  choose,
  expect,
  field,
  isPressable,
  retype,
  signInAt,
  tab,
  test,
  text,
  type,
} from './test';

const NOW = '2026-06-10T11:30:00';

/**
 * Needs the code field to be on the screen already. It serves both the meal counter and the desk
 * check-in, and does not wait for the answer, so the caller must expect the outcome itself.
 */
async function giveCode(page: Page, code: string) {
  await retype(field(page, 'Code'), code);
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
  await button(page, 'Notifications, 1 unread').click();
  await button(page, /^Unread: Meal Booked/).click();
  await expect(text(page, 'Food Corner')).toBeVisible();
  // The names only label the two screens being left; each turn presses the same Back button.
  for (const _screen of ['Food Corner', 'Notifications']) await button(page, 'Back').click();
  await isPressable(page);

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

test.describe('in a far time zone', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('today and now are those of the organisation', async ({ page, sandbox }) => {
    // Half past midnight on 10 June in Dhaka is still 14:30 on 9 June in New York, so a date taken
    // from the browser's own zone would show up as 9 Jun below.
    const at = '2026-06-10T00:30:00';
    sandbox.reset('nothing yet', { at });
    await signInAt(page, 'rahim', at);
    await button(page, 'Meal entry: My Food Record').click();
    await choose(page, 'Place', 'Roof Garden Canteen');
    await button(page, 'Save').click();
    await expect(button(page, 'Cancel 10 Jun, 2026')).toBeVisible();

    await button(page, 'Back').click();
    sandbox.play('book desk', 'rahim', '302', { isIn: true });
    // Moves the browser's clock by thirty minutes, not the server's. The pattern below has no end,
    // so an amount that has grown by a further minute still matches.
    await page.clock.fastForward('30:00');
    await button(page, 'Take a Seat: Pellowin').click();
    await expect(text(page, /^Rate p\/hr 25/)).toBeVisible();
  });
});

test('a desk is booked, checked in by its code, and left', async ({ page, sandbox }) => {
  sandbox.reset('nothing yet', { at: NOW });
  await signInAt(page, 'rahim', NOW);
  await button(page, 'Take a Seat: Pellowin').click();
  await button(page, /^Dreswick Headquarters, Level 7/).click();
  await button(page, 'Book').first().click();
  await field(page, 'From Time').fill('11:30');
  await field(page, 'To Time').fill('13:00');
  // 131.25 for 90 minutes is 87.50 an hour, the rate behind the amounts at checkout.
  await expect(text(page, 'Rate will be 131.25 for 90 minutes.')).toBeVisible();
  await button(page, 'Book').nth(1).dblclick();
  await expect(field(page, 'From Time')).toBeHidden();
  expect(sandbox.received('SaveEmployeeDeskBook')).toHaveLength(1);

  await button(page, 'Check-In').first().click();
  await giveCode(page, '702');
  await expect(text(page, 'You have not booked desk 702 for today')).toBeVisible();
  // The refusal is already on the screen, so its text could not show that a second press did
  // anything. The request count can, and has to reach 2.
  await button(page, 'Use code').click();
  await expect.poll(() => sandbox.received('HotDeskAssignByBooking')).toHaveLength(2);
  await giveCode(page, '701');
  await expect(text(page, 'Welcome to desk 701')).toBeVisible();
  await expect(button(page, 'Check-In').first()).toBeDisabled();

  await page.clock.fastForward('40:00');
  // The server's clock is moved separately by the same 40 minutes, so that both sides stand at
  // about 12:10 for the checkout.
  sandbox.advance(40);
  await button(page, 'Back').click();
  await expect(text(page, 'In 11:30 AM')).toBeVisible();
  await button(page, 'Checkout').dblclick();
  await expect(text(page, 'Thank you, the desk is free again')).toBeVisible();
  await expect(text(page, /^Out 12:1\d PM$/)).toBeVisible();
  // 40 minutes at 87.50 an hour make 58.33, and 41 minutes make 59.79: a minute may turn over
  // while the test runs.
  await expect(text(page, /^Rate p\/hr (58\.33|59\.79)$/)).toBeVisible();
  await expect(button(page, 'Checkout')).toBeHidden();
  // Two tries for 702, one for 701 and one checkout, which uses the same path: its double press
  // added none.
  expect(sandbox.received('HotDeskAssignByBooking')).toHaveLength(4);
});

test('Nadia offers shares, Rahim asks for them, and she sells', async ({
  page: nadia,
  otherPage: rahim,
  sandbox,
}) => {
  sandbox.reset('nothing yet', { at: NOW });
  sandbox.play('give out shares', 'nadia', 52, 30);
  await signInAt(nadia, 'nadia', NOW);
  await signInAt(rahim, 'rahim', NOW);
  const enter = 'Buy/Sell Share: Private Share Exchange';

  await button(nadia, enter).click();
  await button(nadia, 'Selling Portal').click();
  await button(nadia, 'Add').click();
  await button(nadia, 'Advertise').click();
  await type(field(nadia, 'Advertisement Quantity'), '12');
  await button(nadia, 'Save').dblclick();
  await expect(text(nadia, 'Available For Advertise: 18')).toBeVisible();

  await button(rahim, enter).click();
  await button(rahim, 'Buying Portal').click();
  await button(rahim, /^Quistral Cement/).click();
  await button(rahim, 'CONFIRM').dblclick();
  await expect(text(rahim, 'The seller has your request')).toBeVisible();
  await choose(rahim, 'Status', 'Requested');
  await expect(text(rahim, '(Requested)')).toBeVisible();

  await button(nadia, 'Back').click();
  await button(nadia, /^Quistral Cement.*Number of Request: 1/).click();
  await button(nadia, 'Sell').click();
  await button(nadia, 'SELL').dblclick();
  await expect(text(nadia, 'The shares have changed hands')).toBeVisible();
  for (const path of ['CreateAdvertise', 'RequestToBuyThisShare', 'SoldThisShare'])
    expect(sandbox.received(path)).toHaveLength(1);

  await choose(rahim, 'Status', 'Gained');
  await expect(text(rahim, '(Gained)')).toBeVisible();
  // Of the 30 shares given out at the start, Nadia keeps 30 - 12 = 18 and Rahim holds the 12 he
  // bought.
  for (const [page, quantity] of [
    [nadia, 18],
    [rahim, 12],
  ] as const) {
    await button(page, 'Back').click();
    await expect(page.getByRole('row', { name: `Quistral Cement 84 ${quantity}` })).toBeVisible();
  }
});
