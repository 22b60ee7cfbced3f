/*
 * Plays out attendance by phone: registering a device, punching with a photo at a position,
 * visiting a customer and approving places and punches. The browser's position, its clock and the
 * sandbox's clock are moved by the tests, and the answers of the geocoder are replaced where it
 * should fail. Photos pass through the browser's file chooser, which stands for the camera. Most
 * checks look at the screen first and then at the requests received, to show that double presses
 * did not act twice.
 */
import type { Page } from '@playwright/test';
import { near } from '../server/world/attendance/town';
import {
  blankPhoto,
  button,
  expect,
  field,
  openService,
  signInAt,
  tab,
  test,
  text,
  type,
} from './test';

// A day on which the door would count Rahim as absent.
const NOW = '2026-06-03T12:30:00';
const ALERT = 'Make sure your app has approved Location permission.';

async function openApplication(page: Page, name: string) {
  await openService(page, 'HR Core');
  await tab(page, 'Application').click();
  await button(page, name).click();
}

/**
 * Waits until the button is no longer busy, then listens for the file chooser before pressing,
 * since a chooser that opened earlier would be missed. The press is double, yet it may lead to one
 * punch only.
 */
async function punchWithPhoto(page: Page, word: string) {
  await expect(button(page, word)).toHaveAttribute('aria-busy', 'false');
  const camera = page.waitForEvent('filechooser');
  await button(page, word).dblclick();
  await (await camera).setFiles(blankPhoto('me.png'));
}

const pins = (page: Page) => page.getByRole('img', { name: /pin$/ });

test.use({ permissions: ['geolocation'], geolocation: near(2, 2) });

test('Rahim registers his phone and works a day outside, which Nadia approves', async ({
  page: rahim,
  otherPage: nadia, // she does not allow her position
  sandbox,
}) => {
  sandbox.reset('nothing yet', { at: NOW });
  // With both demands set, a punch needs a photo and an approved device, which is why the first
  // Check In below is refused.
  sandbox.play('demandOfPunches', 'rahim', { needsPhoto: true, needsPhone: true });
  await Promise.all([signInAt(rahim, 'rahim', NOW), signInAt(nadia, 'nadia', NOW)]);

  await openApplication(rahim, 'Location & Device');
  await button(rahim, 'Add').click();
  await button(rahim, 'Device Registration').click();
  await button(rahim, 'REGISTER').dblclick();
  await expect(text(rahim, 'Pending')).toBeVisible();
  await button(rahim, 'Back').click();

  await button(rahim, 'Attendance').click();
  await punchWithPhoto(rahim, 'Check In');
  await expect(text(rahim, 'This device is not registered, or not approved yet.')).toBeVisible();

  await nadia.getByRole('tab', { name: /Approvals/ }).click();
  await button(nadia, 'e-Presence').click();
  await tab(nadia, 'DEVICE').click();
  await text(nadia, 'Browser').click();
  await button(nadia, 'Approve').dblclick();
  await expect(text(nadia, 'No data found')).toBeVisible();
  await button(nadia, 'Back').click();

  await punchWithPhoto(rahim, 'Check In');
  await expect(text(rahim, 'Check in')).toBeVisible();
  // Counts the address lookups so far. After the move, the growing count shows that the app has
  // taken up the new position; without that wait Check Out could still send the old one.
  const asked = sandbox.received('/map/reverse').length;
  sandbox.advance(300);
  await rahim.context().setGeolocation(near(0, 0));
  await rahim.clock.fastForward(5000);
  await expect.poll(() => sandbox.received('/map/reverse').length).toBeGreaterThan(asked);
  await punchWithPhoto(rahim, 'Check Out');
  await expect(text(rahim, 'Check out')).toBeVisible();

  const punches = sandbox.received('/TimeSheet/RemoteAttendance').map(({ body }) => body);
  // Three attempts reached the server: the refused Check In, the accepted one, both at the first
  // place, and the Check Out at the second. Latitudes travel as strings, and a longer list would
  // fail.
  expect(punches.filter((body) => (body as { partId: number }).partId === 2)).toMatchObject(
    [near(2, 2), near(2, 2), near(0, 0)].map(({ latitude }) => ({ latitude: String(latitude) })),
  );

  await button(nadia, 'Remote Att.').click();
  await text(nadia, 'Pending Request').click();
  // One pin for the check-in and one for the check-out; the refused attempt leaves none.
  await expect(pins(nadia)).toHaveCount(2);
  await expect(nadia.getByTitle('First Check-In')).toBeVisible();
  await button(nadia, 'Photo').last().click();
  await expect(field(nadia, 'Attached picture')).toBeVisible();
  await nadia.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await button(nadia, 'Approve').click();
  await expect(text(nadia, 'No data found')).toBeVisible();

  await button(rahim, 'Back').click();
  await button(rahim, 'Att. Adjust').click();
  // Newest first: today, and the month's first two days.
  await expect(text(rahim, /^(Present|Late|Absent)$/)).toHaveText(['Present', 'Late', 'Present']);
});

test('a visit outlasts a silent geocoder, with all that was typed', async ({ page, sandbox }) => {
  sandbox.reset('nothing yet', { at: NOW });
  sandbox.next({ path: '/map/reverse', do: 'html' });
  await signInAt(page, 'rafiq', NOW);
  await text(page, /^Current Location/).waitFor();
  // The first HTML answer must be used up by the home screen's lookup before the second is queued
  // for the visit form.
  await expect.poll(() => sandbox.received('/map/reverse')).toHaveLength(1);
  sandbox.next({ path: '/map/reverse', do: 'html' });
  await openApplication(page, 'Market Visit');
  await expect(pins(page)).toHaveCount(1);
  await page.getByRole('combobox', { name: 'Company' }).click();
  await button(page, 'Enter Company Name...').click();
  await type(field(page, 'Company'), 'হক & Sons');

  // This first press only fills in the location that the failed lookup left empty, and must keep
  // the typed company. The next press records the visit.
  await button(page, 'Check In').click();
  await expect(field(page, 'Location')).toHaveValue(/Dhaka/);
  await expect(field(page, 'Company')).toHaveValue('হক & Sons');
  await button(page, 'Check In').dblclick();
  await expect(button(page, 'Check Out')).toBeVisible();
  await expect(text(page, 'হক & Sons')).toHaveCount(1);
});

test('a double press on a row decides nothing', async ({ page, sandbox }) => {
  sandbox.reset('nothing yet', { at: NOW });
  // Several equal rows make the list long enough to have one under the place where Approve will
  // appear.
  for (let n = 0; n < 8; n++) sandbox.play('addOffice', 'rahim', 'Depot');
  await signInAt(page, 'nadia', NOW);
  await page.getByRole('tab', { name: /Approvals/ }).click();
  await button(page, 'Master Location').click();
  await text(page, 'Depot').first().click();
  // Notes where Approve stands while a row is open, then closes it again. The same spot in the
  // bare list belongs to a row.
  const { x, y } = (await button(page, 'Approve').boundingBox())!;
  await button(page, 'Close').click();
  await text(page, 'Depot').first().hover();

  // With the page's clock stopped, both presses fall at the same moment for the app, however
  // slowly the test runs. The first opens the row's details, and the second lands on the Approve
  // button that has just appeared there.
  await page.clock.pauseAt(new Date('2026-06-03T12:35:00+06:00'));
  await page.mouse.click(x + 40, y + 20);
  await expect(button(page, 'Approve')).toBeVisible();
  await page.mouse.click(x + 40, y + 20);
  await page.clock.resume();
  await button(page, 'Reject').click();
  await expect(text(page, 'Rejected Successfully')).toBeVisible();
  // Only the deliberate Reject went out; the stray second press on Approve sent nothing.
  expect(sandbox.received('AssaignApprovalEngine')).toHaveLength(1);
});

test.describe('without the permission', () => {
  test.use({ permissions: [] });

  test('the day is listed, with neither map nor button', async ({ page, sandbox }) => {
    sandbox.reset('nothing yet', { at: NOW });
    sandbox.play('punch', 'rahim');
    await signInAt(page, 'rahim', NOW);
    await openApplication(page, 'Attendance');
    await expect(text(page, ALERT)).toBeVisible();
    await button(page, 'OK').click();
    await expect(text(page, 'Check in')).toBeVisible();
    // The "Check in" of the listed punch is text; what must be missing are the buttons to punch.
    await expect(button(page, /^Check/)).toHaveCount(0);
  });
});
