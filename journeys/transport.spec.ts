import type { Page } from '@playwright/test';
import {
  button,
  choose,
  expect,
  field,
  giveFile,
  openService,
  signIn,
  tab,
  test,
  text,
} from './test';

const FIRST_STOP = { latitude: 23.7639, longitude: 90.4003 };
const BANK = { latitude: 23.7806, longitude: 90.4193 };

const RECEIPT = {
  name: 'receipt.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

test.use({ permissions: ['geolocation'], geolocation: FIRST_STOP });

/** From the logbook, where the trip waits or is driven, over its next step and back. */
async function takeStep(page: Page, card: string, step: string, endMileage?: string) {
  await button(page, new RegExp(card)).first().click();
  if (endMileage) await field(page, 'শেষের মাইলেজ (End Mileage)*').fill(endMileage);
  await button(page, step).dblclick();
  await expect(text(page, 'Vehicle Logbook')).toBeVisible();
}

test('a round trip with a checkpoint and a bill, which the user of the car approves for less', async ({
  page,
  otherPage: userOfTheCar,
  sandbox,
}) => {
  test.slow();
  sandbox.reset('nothing yet');
  await signIn(page, 'babul');
  await openService(page, 'Transport');
  await button(page, 'Vehicle Log').click();
  await button(page, 'New Trip').click();
  await choose(page, 'গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
  await expect(text(page, '48210')).toBeVisible();
  await page.getByRole('radio', { name: 'Round' }).click();
  await button(page, 'যাত্রা শুরু (Start Trip)').dblclick();

  await page.context().setGeolocation(BANK);
  await button(page, /Driving/).click();
  await button(page, 'Check-In').click();
  await button(page, 'CONFIRM').dblclick();
  await expect(text(page, /^23.7806 \| 90.4193$/)).toBeVisible();
  await button(page, 'Add/Edit').first().click();
  await tab(page, 'Both - উভয়').click();
  await choose(page, 'Fuel Station (জ্বালানির স্টেশন)', 'Lanternway, Airport Road');
  await field(page, 'Amount (মোট জ্বালানির খরচ)').fill('500');
  await field(page, 'Cash Pay (নগদ প্রদান)').fill('200');
  await expect(text(page, 'বাকি আছে 300 টাকা')).toBeVisible();
  await field(page, 'Toll bill (টোল খরচ)').fill('80');
  await giveFile(page, '+  Add', RECEIPT);
  await expect(text(page, '1/1')).toBeVisible();
  await button(page, 'Add').dblclick();
  await expect(text(page, '580 টাকা বিলের হিসাব')).toBeVisible();
  await button(page, 'Back').click();

  await takeStep(page, 'Driving', 'শেষ (End)');
  await takeStep(page, 'Driving', 'শুরু (Start)');
  await takeStep(page, 'Driving', 'যাত্রা শেষ (End Trip)', '48252.5');
  await takeStep(page, 'Driving', 'কমপ্লিট (Complete Trip)');
  await expect(button(page, /Completed/)).toBeVisible();
  expect(sandbox.received('CreateVehicleLog')).toHaveLength(5);
  expect(sandbox.received('CreateVehicleCheckPointLog')).toHaveLength(6);
  expect(sandbox.received('CreateVehicleExpenseLog')).toHaveLength(1);

  await userOfTheCar.goto(page.url());
  await signIn(userOfTheCar, 'nadia');
  await tab(userOfTheCar, 'Approvals').click();
  await button(userOfTheCar, 'Trip Expense').click();
  await button(userOfTheCar, /Total Expense: 580 Taka/).click();
  await expect(text(userOfTheCar, 'Total Mileage: 42.5.')).toBeVisible();
  await button(userOfTheCar, 'Attachment').click();
  await userOfTheCar.getByRole('img', { name: 'Attached picture' }).click();
  await button(userOfTheCar, 'Details').click();
  await field(userOfTheCar, 'Toll Amount').fill('0');
  await button(userOfTheCar, 'Update & Approve').dblclick();
  await expect(text(userOfTheCar, 'Updated Successfully!')).toBeVisible();
  await expect(text(userOfTheCar, /Total Expense/)).toHaveCount(0);

  await tab(page, 'DASHBOARD').click();
  await expect(text(page, 'BDT 500').first()).toBeVisible();
  await expect(text(page, '42.5 km')).toBeVisible();
});
