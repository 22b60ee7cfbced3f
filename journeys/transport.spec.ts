/*
 * Runs two vehicle stories, each with the driver on one page and the other people taking turns on
 * the second. In the first, a car is requested, approved, assigned and driven, and its bill of 580
 * is cut to 500 by the person who asked for it. In the second, a fuel request becomes a code on
 * the driver's page, which the station reads from a picture of that page. Both count what the
 * sandbox received, because nearly every final button is pressed twice.
 */
import type { Page } from '@playwright/test';
import { HEADQUARTERS } from '../server/world/attendance/town';
import { fitDevices } from './devices';
import {
  blankPhoto,
  button,
  choose,
  expect,
  field,
  giveFile,
  handOver,
  openApproval,
  openService,
  retype,
  signIn,
  tab,
  test,
  text,
  type,
} from './test';

const BANK = { latitude: 23.7806, longitude: 90.4193 };

// Pages start at HEADQUARTERS with leave to read their position; the first test moves the driver
// later.
test.use({ permissions: ['geolocation'], geolocation: HEADQUARTERS });

/** From the logbook, where the trip waits or is driven, over its next step and back. */
async function takeStep(page: Page, card: string, step: string, endMileage?: string) {
  // The text becomes a pattern and the first match is taken, so card should be a plain word that
  // picks out the wanted trip, such as its state.
  await button(page, new RegExp(card)).first().click();
  if (endMileage) await type(field(page, 'শেষের মাইলেজ (End Mileage)*'), endMileage);
  // The press is doubled on purpose; the counts at the end of the drive show that a step is
  // recorded once.
  await button(page, step).dblclick();
  // The step must have led back to the logbook, as the next call looks for its card there.
  await expect(text(page, 'Vehicle Logbook')).toBeVisible();
}

test('a car is asked for and assigned, and drives a round trip whose bill is approved for less', async ({
  page,
  otherPage: office,
  sandbox,
}) => {
  test.slow();
  sandbox.reset('nothing yet');
  // The first ten characters are the date, in the form that date fields accept. Taking it from the
  // sandbox keeps the trip on the sandbox's own day.
  const today = sandbox.clock().slice(0, 10);

  await test.step('Nadia asks for a car that takes her and Imran', async () => {
    await office.goto('/');
    await signIn(office, 'nadia');
    await openService(office, 'Transport');
    await button(office, 'Car Requisition').click();
    await button(office, 'Add').click();
    await office.getByRole('radio', { name: 'Round' }).click();
    await type(field(office, 'Start Point'), 'মতিঝিল');
    await field(office, 'Start Date').fill(today);
    await field(office, 'Start Time').fill('09:05');
    await type(field(office, 'Destination'), 'Mill Ghat, Narayanganj');
    await field(office, 'End Date').fill(today);
    await field(office, 'End Time').fill('17:30');
    await type(field(office, 'Purpose (In Details)'), 'Stock count');
    await choose(office, 'Tour Type', 'Offical');
    await button(office, 'Add Employee').click();
    for (const name of ['Imran Kabir', 'Nadia Karim']) {
      // The search text is replaced for the second name, while the first person's tick has to
      // outlast the change of list. The two pickup fields below prove that both were kept.
      await retype(office.getByPlaceholder('Search'), name);
      await office.getByRole('checkbox', { name }).click();
    }
    await button(office, 'Next').click();
    await type(field(office, 'Pickup Point of Imran Kabir [1103]'), 'Uttara');
    await type(field(office, 'Pickup Point of Nadia Karim [1102]'), 'Main gate');
    await button(office, 'Send Request').dblclick();
    // Exactly one request may stand in the list after the double press.
    await expect(button(office, /Start date.*Pending/)).toHaveCount(1);
    expect(sandbox.received('CreateStuffBusBooking')).toHaveLength(1);
  });

  await test.step('her supervisor agrees', async () => {
    // The same page goes from one person to the next, so the approvals come strictly one after
    // another.
    await handOver(office, 'farida');
    await openApproval(office, 'Transport');
    await button(office, /Pending/).click();
    await button(office, 'Approved').click();
    await button(office, 'Confirm').dblclick();
    await expect(text(office, 'Approved Successfully')).toBeVisible();
  });

  await test.step('the administrator assigns a driver and his car', async () => {
    await handOver(office, 'shirin');
    await openApproval(office, 'Transport');
    await button(office, /Pending/).click();
    await button(office, 'Approved').click();
    await button(office, 'Confirm').click();
    // Approval without a vehicle is refused here but does not end the form: the driver and car are
    // added and the same buttons pressed again.
    await expect(text(office, 'Add Vehicle first')).toBeVisible();
    await button(office, /Please Select Driver/).click();
    await office
      .getByRole('radio', { name: /Babul Mia/ })
      .first()
      .click();
    await button(office, 'Save').click();
    // The driver is saved first, and the car is chosen afterwards.
    await choose(office, 'গাড়ি নির্বাচন করুন', 'Dhaka Metro-Ga 31-4207');
    await button(office, 'Approved').click();
    await button(office, 'Confirm').dblclick();
    await expect(button(office, /Start date.*Approved/)).toBeVisible();
  });

  await test.step('on the way, the driver checks in and enters a bill with its receipt', async () => {
    await signIn(page, 'babul');
    await openService(page, 'Transport');
    await button(page, 'Vehicle Log').click();
    await takeStep(page, 'Pending', 'যাত্রা শুরু (Start Trip)');

    // The driver has to be moved before he checks in, since the check-in records where he is. The
    // coordinates shown below are those of BANK.
    await page.context().setGeolocation(BANK);
    await button(page, /Driving/).click();
    await button(page, 'Check-In').click();
    await button(page, 'CONFIRM').dblclick();
    await expect(text(page, /^23.7806 \| 90.4193$/)).toBeVisible();
    await button(page, 'Add/Edit').first().click();
    await tab(page, 'Both - উভয়').click();
    await choose(page, 'Fuel Station (জ্বালানির স্টেশন)', 'Lanternway, Airport Road');
    await type(field(page, 'Amount (মোট জ্বালানির খরচ)'), '500');
    await type(field(page, 'Cash Pay (নগদ প্রদান)'), '200');
    // 500 for fuel less 200 paid in cash leaves 300.
    await expect(text(page, 'বাকি আছে 300 টাকা')).toBeVisible();
    await type(field(page, 'Toll bill (টোল খরচ)'), '80');
    await giveFile(page, '+  Add', blankPhoto('receipt.png'));
    // The receipt must have been taken in before the bill is added.
    await expect(text(page, '1/1')).toBeVisible();
    await button(page, 'Add').dblclick();
    // 500 for fuel and 80 for toll make 580; how the fuel was paid does not change the sum.
    await expect(text(page, '580 টাকা বিলের হিসাব')).toBeVisible();
    await button(page, 'Back').click();
  });

  await test.step('he drives both rounds to their end, each step once', async () => {
    // A round trip has two legs: the first ends, the return starts, the trip ends with its
    // mileage, and then it is completed. The card reads Driving throughout, so the order of the
    // calls alone decides which step is offered.
    await takeStep(page, 'Driving', 'শেষ (End)');
    await takeStep(page, 'Driving', 'শুরু (Start)');
    await takeStep(page, 'Driving', 'যাত্রা শেষ (End Trip)', '48252.5');
    await takeStep(page, 'Driving', 'কমপ্লিট (Complete Trip)');
    await expect(button(page, /Completed/)).toBeVisible();
    // Five steps were taken, the start in the step before and four here. The six checkpoints fit
    // those five and the one check-in.
    expect(sandbox.received('CreateVehicleLog')).toHaveLength(5);
    expect(sandbox.received('CreateVehicleCheckPointLog')).toHaveLength(6);
    expect(sandbox.received('CreateVehicleExpenseLog')).toHaveLength(1);
  });

  await test.step('Nadia, who asked for the car, approves the bill without its toll', async () => {
    await handOver(office, 'nadia');
    await openApproval(office, 'Trip Expense');
    await button(office, /Total Expense: 580 Taka/).click();
    // An end reading of 48252.5 and a distance of 42.5 put the start at 48210.
    await expect(text(office, 'Total Mileage: 42.5.')).toBeVisible();
    await button(office, 'Attachment').click();
    await office.getByRole('img', { name: 'Attached picture' }).click();
    await button(office, 'Details').click();
    // Without the 80 of toll, 500 of the 580 remains, which is the sum the driver's dashboard must
    // show.
    await retype(field(office, 'Toll Amount'), '0');
    await button(office, 'Update & Approve').dblclick();
    await expect(text(office, 'Updated Successfully!')).toBeVisible();
    // Once approved, the bill has to leave the list of those waiting.
    await expect(text(office, /Total Expense/)).toHaveCount(0);
  });

  await test.step("the driver's totals count what was approved", async () => {
    await tab(page, 'DASHBOARD').click();
    await expect(text(page, 'BDT 500').first()).toBeVisible();
    await expect(text(page, '42.5 km')).toBeVisible();
  });
});

test("fuel is asked for and proved by photo; the station reads the driver's code and prints the receipt", async ({
  page,
  otherPage: other,
  sandbox,
}) => {
  test.slow();
  sandbox.reset('nothing yet');
  // Pictures sent to print end up here, in order, and their number tells how often printing took
  // place.
  const receipts: string[] = [];
  await other.exposeFunction('takeReceipt', (picture: string) => receipts.push(picture));
  // The replacement must be in place before the page is first opened. It runs in frames too, which
  // is why it reaches the exposed function through top, and it hands over the first image of the
  // document being printed.
  await other.addInitScript(
    "window.print = () => top.takeReceipt(document.querySelector('img').src)",
  );
  // This is merely a way to find the code; nothing is looked up until the photo has been sent and
  // the code is awaited.
  const code = page.getByRole('img', { name: /^QR code/ });

  await test.step('the user of a car asks for its fuel', async () => {
    await other.goto('/');
    await signIn(other, 'nadia');
    await openService(other, 'Transport');
    await button(other, 'Fuel Requisition').click();
    await button(other, 'Add').click();
    await field(other, 'Requsition Date').fill(sandbox.clock().slice(0, 10));
    await choose(other, 'Fuel Type', 'Diesel');
    await choose(other, 'Vehcile No', 'Dhaka Metro-Ga 31-4207', 'metro');
    await button(other, 'Save').dblclick();
    await expect(button(other, /Driver: Babul Mia/)).toHaveCount(1);
  });

  await test.step('its driver sends a photo, and gets a code', async () => {
    await signIn(page, 'babul');
    await openService(page, 'Transport');
    await button(page, 'Fuel Purchase').click();
    await giveFile(page, 'Take Photo', blankPhoto('receipt.png'));
    // The code has to be on show before the station's step takes a picture of it.
    await expect(code).toBeVisible();
  });

  await test.step('the station reads the code, delivers once, and prints the receipt', async () => {
    await handOver(other, 'lanternway');
    await button(other, /^Fuel Delivery/).click();
    await expect(text(other, /^Lanternway, Airport/)).toBeVisible();
    // The code travels as a picture of the driver's page. It must be handed to the station's page
    // before Add is pressed and the form filled from it.
    await fitDevices(other, await code.screenshot());
    await button(other, 'Add').click();
    await expect(field(other, 'Amount')).toHaveValue('4180');
    await type(field(other, 'Fuel Quantity'), '38.5');
    // 38.5 for 4023.25 is 104.5 a unit, so the 4180 offered at first stood for 40. The amount must
    // follow the quantity typed.
    await expect(text(other, '4023.25 BDT')).toBeVisible();
    await button(other, 'Save').dblclick();
    await expect(text(other, 'Created Successfully!')).toBeVisible();
    // One delivery prints one receipt, and it must be a finished JPEG by the time printing begins.
    expect(receipts).toEqual([expect.stringMatching(/^data:image\/jpeg;base64,\/9j/)]);
    expect(sandbox.received('UploadFuelRequsitionQRScan')).toHaveLength(1);
  });

  await test.step('the receipt can be printed again', async () => {
    await button(other, 'Print').click();
    await expect(text(other, '4023.25 BDT')).toBeVisible();
    await button(other, 'Print Now').dblclick();
    await expect(text(other, '4023.25 BDT')).toBeHidden();
    // One receipt from the delivery and one from here: the double press prints a single copy.
    expect(receipts).toHaveLength(2);
  });
});
