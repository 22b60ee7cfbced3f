/*
 * Takes people who cannot sign in yet through their forms: a supplier who registers, and an
 * employee who has lost his password. The registration is broken off by a reload between its two
 * parts, and the test checks what is kept and what has to be entered again. Both tests end a form
 * with a double press and look in the sandbox for a single effect. Papers are drawn in memory, so
 * no picture files are needed.
 */
import type { Page } from '@playwright/test';
import { drawPaper } from '../server/world/drawing/paper';
import { button, choose, expect, field, giveFile, retype, signIn, test, text, type } from './test';

const givePaper = (page: Page, source: string, name: string) =>
  giveFile(page, source, { name, mimeType: 'image/png', buffer: Buffer.from(drawPaper()) });

/**
 * Types the fields one after another in the order the object lists them, since they share one
 * keyboard focus.
 */
async function fill(page: Page, entries: Record<string, string>) {
  for (const [label, entry] of Object.entries(entries)) await type(field(page, label), entry);
}

test('a supplier registers in two sittings, and waits for approval', async ({ page, sandbox }) => {
  await page.goto('/');
  await button(page, /Register$/).click();
  await button(page, 'Supplier').click();
  await button(page, "Let's Started").click();
  await fill(page, { 'Moblie No.': '1712345678', Password: 'jute', 'Confirm Password': 'jute' });
  await button(page, 'NEXT').dblclick();
  // The number was typed without its leading zero, and the login shows it with one.
  await expect(field(page, 'User')).toHaveValue('01712345678');
  await button(page, 'NEXT').click();

  await givePaper(page, 'Take NID Photo', 'nid.png');
  // The paper is given first and the name typed afterwards, so that the typed name replaces
  // whatever the form took from the picture.
  await retype(field(page, 'Full Name'), 'শফিকুল ইসলাম');
  await button(page, 'Next').click();
  await expect(text(page, 'Updated successfully!')).toBeVisible();
  // Typed but never sent. After the reload the same field has to be empty, which shows that a
  // draft is not kept.
  await type(field(page, 'Full Name of the Company'), 'Shafiq');

  // The login and the confirmed ID outlast the app, and are nowhere to be read in the clear.
  await page.reload();
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/jute|partner-/);
  await button(page, /Check Status/).click();
  await button(page, 'NEXT').click();

  // The second sitting begins at the company form, of which nothing is kept until it is sent.
  await expect(field(page, 'Mobile Number')).toHaveValue('01712345678');
  await expect(field(page, 'Full Name of the Company')).toHaveValue('');

  await fill(page, {
    'Full Name of the Company': 'Shafiq Jute & Twine',
    'Office Address': '3 Mill Road',
    'Warehouse Address': 'Shed 9',
    'Proprietor Name': 'শফিকুল ইসলাম',
    'Proprietor Address': '3 Mill Road',
    'Proprietor Mobile Number': '01712345678',
    Name: 'Twine',
    'Company Name': 'Quistral Cement',
    'Contact Person Name': 'Imran Kabir',
    'Contact Number': '01700000000',
    'Account Name': 'Shafiq Jute',
    'Account No.': '00120045',
  });
  await choose(page, 'Customer Type', 'Corporate');
  // The last argument is the part of the name to search by; it includes the ampersand, so the
  // search must cope with one.
  await choose(page, 'Bank Name', 'Meghdoot Trade & Savings Bank', 'Trade & S');
  await choose(page, 'Bank Branch', 'Gulshan');
  await givePaper(page, 'Add NID', 'my card.png');

  // The one field that was forgotten lies screens away, and is brought into view.
  await expect(field(page, 'Establishment Date')).not.toBeInViewport();
  await button(page, 'Send for Approval').click();
  await expect(field(page, 'Establishment Date')).toBeInViewport();
  await field(page, 'Establishment Date').fill('2015-01-01');
  await button(page, 'Send for Approval').dblclick();
  await expect(text(page, 'Waiting for approval')).toBeVisible();
  // The array has to match in length too: one update after the ID and one after the company form.
  // Neither the try without a date nor the second press may add a third. The birth date is nowhere
  // typed in this test.
  expect(sandbox.received('PartnerRegistrationUpdate').map(({ body }) => body)).toMatchObject([
    { header: { intCurrentStageId: 2 } },
    {
      header: {
        intCurrentStageId: 3,
        strPartnerName: 'শফিকুল ইসলাম',
        dteDateOfBirth: '1988-01-15T00:00:00.000Z',
      },
    },
  ]);

  await button(page, 'Your registration').click();
  await expect(field(page, 'Company Name')).toHaveValue('Quistral Cement');
  // Once sent, the registration can still be read but not sent again.
  await expect(button(page, 'Send for Approval')).toBeHidden();
  await button(page, 'NID Attachment').click();
  const picture = page.getByLabel('Picture', { exact: true }).locator('img');
  // An img element is there even when its picture fails to load; a natural width above zero means
  // that the browser has decoded it. That takes a moment, hence the poll.
  await expect
    .poll(() => picture.evaluate((one: HTMLImageElement) => one.naturalWidth))
    .toBeGreaterThan(0);
});

test('Rahim recovers his password, mistyping the code once', async ({ page, sandbox }) => {
  await page.goto('/');
  await button(page, /Recover Password/).click();
  await type(field(page, 'Email'), 'rahim@dreswick.example');
  await button(page, 'Send OTP').dblclick();
  await type(field(page, 'OTP'), '1');
  await button(page, 'Verify OTP').click();
  await expect(text(page, 'Invalid OTP')).toBeVisible();
  // The double press on "Send OTP" may send one mail only, and a wrong code must not cause
  // another. The code read below is therefore the one in force.
  expect(sandbox.mail()).toHaveLength(1);

  await retype(field(page, 'OTP'), sandbox.mail()[0]!.code);
  await button(page, 'Verify OTP').click();
  await type(field(page, 'New Password'), 'monsoon 26');
  await button(page, 'Save').click();
  await expect(text(page, 'Your password has been changed')).toBeVisible();
  // Signing in with the new password, space included, is the proof that the change reached the
  // sandbox and not just the screen.
  await signIn(page, 'rahim', 'monsoon 26');
  await expect(text(page, /Rahim/).first()).toBeVisible();
});
