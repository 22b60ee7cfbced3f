/*
 * Covers what colleagues do with each other's profiles: finding someone by skill, asking to meet,
 * filing a leave for a team member, and keeping or passing on business cards. Where a button would
 * leave the browser, for a call or a shared link, the address is caught in a list and compared.
 * Buttons that write something are often pressed twice, and the requests the sandbox received must
 * show one effect.
 */
import {
  blankPhoto,
  button,
  choose,
  expect,
  field,
  giveFile,
  pressTwice,
  retype,
  signIn,
  test,
  text,
  type,
  watchOpened,
} from './test';

/**
 * Carries no card text of its own: what a capture yields is decided by the sandbox, so the same
 * file can fail once and be read the next time.
 */
const PHOTO = blankPhoto('photo.png');

// A GIF of three dots by one, so that a crop shows.
const wide = Buffer.from('R0lGODlhAwABAIAAAP8AAAAAACwAAAAAAwABAAACAoQLADs=', 'base64');

test('Rahim finds who speaks Mandarin and asks to meet; that bell rings', async ({
  page: rahim,
  otherPage: imran,
  sandbox,
}) => {
  await Promise.all([signIn(rahim, 'rahim'), signIn(imran, 'imran')]);
  // Waits for the sockets of both pages, so that the request to meet finds Imran connected when it
  // is sent.
  await expect.poll(() => sandbox.connections()).toBe(2);
  await expect(button(imran, 'Notifications')).toBeVisible();

  await button(rahim, 'Contacts').click();
  await button(rahim, 'Search').click();
  await button(rahim, 'Skills').click();
  await button(rahim, 'Skill Category').click();
  await rahim.getByRole('checkbox', { name: 'Languages' }).click();
  await button(rahim, 'Show Result').click();
  await expect(text(rahim, 'Showing 3 results')).toBeVisible();
  // Narrows the three results of the chosen category to one. Part of a word in small letters is
  // enough to find "Mandarin".
  await type(field(rahim, 'Search text'), 'manda');
  await expect(text(rahim, 'Showing 1 results')).toBeVisible();

  await text(rahim, 'Mandarin').click();
  await button(rahim, 'Meet me').click();
  await retype(field(rahim, 'Agenda Of Meet Me'), 'A letter from Ningbo & its price list');
  await button(rahim, 'Send Meet Me').dblclick();
  await expect(text(rahim, 'Message sent successfully.')).toBeVisible();

  await button(imran, 'Notifications, 1 unread').click();
  await expect(text(imran, /^Rahim Uddin.*Ningbo & its price list/).first()).toBeVisible();
  expect(sandbox.received('SendMeetMeNotify')).toHaveLength(1);
});

test('Nadia opens Rahim from her team list, and files a leave for him', async ({
  page,
  sandbox,
}) => {
  sandbox.reset('nothing yet', { at: '2026-06-10T10:00:00' });
  // The same instant as the sandbox's, written with its offset so that it holds whatever zone the
  // test machine is in. It must be set before signing in, or the page would start with the real
  // date.
  await page.clock.install({ time: new Date('2026-06-10T10:00:00+06:00') });
  await signIn(page, 'nadia');
  await button(page, /Get Started/)
    .first()
    .click();
  await button(page, 'Search').click();
  await type(field(page, 'Search text'), 'UDD');
  await text(page, 'Rahim Uddin [ DG-0001 ]').click();
  await expect(text(page, 'rahim.uddin@mail.example')).toBeVisible();

  await button(page, 'Leave').click();
  await button(page, 'Add').click();
  await choose(page, 'Leave Type', 'Casual Leave');
  // First and last day are the same, and the list still shows a range with the date on both sides.
  await field(page, 'From Date').fill('2026-06-15');
  await field(page, 'To Date').fill('2026-06-15');
  await type(field(page, 'Location'), 'Sylhet');
  await type(field(page, 'Reason'), 'He rang from the train');
  await button(page, 'Apply').click();
  await expect(text(page, '15 Jun, 2026 - 15 Jun, 2026')).toBeVisible();
  // Nadia is the one signed in, but the application has to carry the number of the employee it is
  // for.
  expect(sandbox.received('CRUDLeaveApplication')).toMatchObject([{ body: { employeeId: 1101 } }]);
});

test('a paper card is read at the second try, given its kind, and found in the contact book', async ({
  page,
  sandbox,
}) => {
  // Set up before signing in, so that no address is missed. The list fills as the page opens
  // addresses, which is why it is polled at the end.
  const opened = await watchOpened(page);
  await signIn(page, 'rahim');
  await button(page, 'Details').click();
  // Holds for the next capture only: the second one below is read without anything being laid
  // anew.
  sandbox.play('layCard', 'unreadable');
  await giveFile(page, 'Capture Business Card', PHOTO);
  await expect(text(page, 'Try again.')).toBeVisible();

  await giveFile(page, 'Capture Business Card', PHOTO);
  await expect(text(page, 'Name: Kamrul Ahsan')).toBeVisible();
  await page.getByRole('radio', { name: 'Supplier' }).click();
  await button(page, 'Save').dblclick();
  await expect(text(page, 'Saved Successfully')).toBeVisible();
  // One entry in spite of the double press, and with the kind that was chosen by hand after the
  // reading.
  expect(sandbox.received('CreateEmployeeVisitingCardData')).toMatchObject([
    { body: { strUserType: 'supplier' } },
  ]);

  await button(page, 'Back').click();
  await button(page, 'Contacts').click();
  await button(page, 'Search').click();
  await button(page, 'Contact').click();
  await button(page, 'Call Kamrul Ahsan').click();
  await expect.poll(() => opened).toEqual(['tel:01811223344']);
});

test('Rahim changes his photo, and passes on his card as a link and as a picture', async ({
  page,
  sandbox,
}) => {
  const opened = await watchOpened(page);
  await signIn(page, 'rahim');
  await button(page, 'Details').click();
  await button(page, 'Change photo').click();
  await giveFile(page, 'File', { ...PHOTO, buffer: wide });
  await expect(text(page, 'Profile uploaded successfully.')).toBeVisible();

  // Built only after the upload has been confirmed, because the sandbox's record then holds the id
  // of the new picture.
  const photo = page.locator(`img[src$="id=${sandbox.userRecord('rahim').intProfileImageUrl}"]`);
  // The file given is three dots wide and one high, so a square cut from it is one dot wide. A
  // width of 3 would mean it was uploaded uncropped.
  await expect(photo.last()).toHaveJSProperty('naturalWidth', 1);

  // Begins to wait before the click and is awaited after it; a wait begun later could miss the
  // download.
  const download = page.waitForEvent('download');
  await button(page, 'Download Business Card').click();
  expect((await download).suggestedFilename()).toMatch(/^app_vcard[01]\.\d{3}\.png$/);
  await button(page, 'OK').click();
  await button(page, 'Send my Contact').click();
  await expect.poll(() => opened).toHaveLength(1);

  await button(page, 'Back').click();
  await expect(photo.filter({ visible: true }).first()).toBeAttached();
  // Opens the very address that was shared, to see that it leads to his card.
  await page.goto(opened[0]!);
  await expect(page.getByRole('heading', { name: 'Rahim Uddin' })).toBeVisible();
});

test('a double press on a bin spares the skill that moves up under the finger', async ({
  page,
  sandbox,
}) => {
  await page.clock.install();
  await signIn(page, 'rahim');
  await button(page, 'Details').click();
  await button(page, 'View All 4 skills  >').click();
  // Places the pointer on the bin, where it stays for both presses.
  await button(page, 'Delete Bookkeeping').hover();

  // The row has gone by the time this condition holds, and the next skill's bin lies under the
  // same spot. One request below means that this neighbour was spared.
  await pressTwice(page, () => expect(button(page, 'Delete Bookkeeping')).toBeHidden());
  await expect(text(page, 'Deleted successfully!')).toBeVisible();
  expect(sandbox.received('SaveEmployeeEmployeeSkills')).toHaveLength(1);
});
