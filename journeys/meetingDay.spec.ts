/*
 * Drives the meeting screens in real browser pages against a sandbox that each test prepares
 * first. The longest test keeps two signed-in people side by side and hands one meeting through
 * ordered steps, so that a step relies on what the earlier ones left on both pages and in the
 * sandbox. The others take one concern each: a typed attendance code, a very long discussion, and
 * a form with missing fields. Small helpers at the top hide the confirmation dialog, the refresh
 * of a discussion and the listening to socket traffic.
 */
import type { Page } from '@playwright/test';
import { HEADQUARTERS, near } from '../server/world/attendance/town';
import { fitDevices, fitVoice } from './devices';
import {
  button,
  choose,
  expect,
  field,
  openService,
  retype,
  signIn,
  signInAt,
  tab,
  test,
  text,
  type,
} from './test';

// In the evening, when a time stamp read in the phone's zone already shows the next day.
const DAY = '2026-06-03';
/**
 * Sandbox and pages are given this same moment, a quarter of an hour before the 20:00 start that
 * the plan gets, so that arriving now counts as "In-time".
 */
const NOW = `${DAY}T19:45:00`;
/**
 * The ampersand has to survive the form, the notification and the lists. The name is also turned
 * into a regular expression further down, so it must stay free of characters that have a meaning
 * there.
 */
const NAME = 'Cash & credit';

async function openMeetings(page: Page) {
  await openService(page, 'Quorvane');
}

/**
 * Waits until the button has gone, so that the next action meets the screen and not the dialog.
 * The word differs between dialogs, hence the parameter.
 */
async function confirm(page: Page, word = 'CONFIRM') {
  await button(page, word).click();
  await expect(button(page, word)).toBeHidden();
}

/** Another tab and back: nothing else brings the others' entries. */
async function reopenDiscussion(page: Page) {
  // Leaving the tab is what makes the second click open the discussion afresh; a click on the tab
  // that is already open would not do.
  await tab(page, 'Agenda').click();
  await tab(page, 'Discussion').click();
}

/** All that the hub has sent to this page. */
function watchHub(page: Page) {
  // Filled by the listener for as long as the page lives. The function returned below joins the
  // frames anew on each call, so a poll on it also sees those that arrive later.
  const frames: string[] = [];
  // Playwright reports a socket only at the moment it opens, so this must be attached before the
  // page signs in. A payload may be text or a buffer, and String makes text of both.
  page.on('websocket', (line) =>
    line.on('framereceived', ({ payload }) => frames.push(String(payload))),
  );
  return () => frames.join();
}

test('two people hold a meeting, from its plan to its rating', async ({
  page: nadia,
  otherPage: rahim,
  sandbox,
}) => {
  test.slow();
  sandbox.reset('nothing yet', { at: NOW });
  await nadia.context().grantPermissions(['geolocation']);
  // Close to the headquarters but not there: the first position she reports has to be refused, or
  // the later step could not show that arriving makes the difference.
  await nadia.context().setGeolocation(near(30, 0));
  const fromTheHub = watchHub(nadia);
  await signInAt(nadia, 'nadia', NOW);
  await signInAt(rahim, 'rahim', NOW);
  await expect(button(rahim, 'Notifications')).toBeVisible();

  await test.step('she plans and shares it', async () => {
    await openMeetings(nadia);
    await button(nadia, 'Add').click();
    await type(field(nadia, 'Meeting Title'), NAME);
    await button(nadia, 'Add Agenda').click();
    await type(field(nadia, 'Agenda'), 'Open invoices');
    await nadia.keyboard.press('Enter');
    await field(nadia, 'Meeting Date').fill(DAY);
    await field(nadia, 'Start Time').fill('20:00');
    await choose(nadia, 'Floor', 'Level 3');
    await choose(nadia, 'Metting Room', 'Padma');
    await button(nadia, 'Add Attendee').click();
    // Nadia invites herself as well as Rahim. The counts of two further down, for "Confirmed" and
    // for "In-time", rest on these two attendees.
    for (const name of ['Nadia Karim', 'Rahim Uddin']) {
      await retype(nadia.getByRole('searchbox'), name);
      await nadia.getByRole('checkbox', { name }).click();
    }
    await button(nadia, 'Next').click();
    await choose(nadia, 'Select the meeting coordinator', /^Nadia Karim/);
    await button(nadia, 'Save & Share').click();
    await confirm(nadia, 'YES, CONFIRM');
    await expect(text(nadia, 'Meeting shared')).toBeVisible();
  });

  await test.step('he accepts from the notification', async () => {
    await button(rahim, 'Notifications, 1 unread').click();
    await button(rahim, /^Unread: Meeting/).click();
    await button(rahim, 'Accept').click();
    await confirm(rahim, 'YES, CONFIRM');
    await expect(text(rahim, 'Meeting accepted')).toBeVisible();
    // Back leads first to the list of notifications and then out of it; only from there can he
    // open the meetings by the ordinary way.
    await button(rahim, 'Back').click();
    await expect(rahim).toHaveURL(/NotificationIndex$/);
    await button(rahim, 'Back').click();
    await openMeetings(rahim);
    await button(rahim, new RegExp(NAME)).click();
    await expect(button(rahim, 'Scan QR for Attendance')).toBeVisible();
  });

  await test.step('her position marks her present once she has arrived, and he sees it', async () => {
    await button(nadia, new RegExp(NAME)).click();
    await expect(text(nadia, 'Confirmed')).toHaveCount(2);
    // Moves the page's clock on and fires the timers that fall due, so that the next report of her
    // position need not be waited for in real time.
    await nadia.clock.fastForward(10_000);
    // The refusal has to arrive before the count of zero below means anything. That count is met
    // at once on an unchanged page, and would pass even if no position had been sent yet.
    await expect.poll(fromTheHub).toContain('Your Are Out Of Range');
    await expect(text(rahim, 'In-time')).toHaveCount(0);

    await nadia.context().setGeolocation(HEADQUARTERS);
    // One jump of the clock may come before the new position is taken up, so each try jumps
    // another ten seconds. The short timeout inside makes a failed try end soon and the next jump
    // follow.
    await expect(async () => {
      await nadia.clock.fastForward(10_000);
      await expect(text(rahim, 'In-time')).toHaveCount(1, { timeout: 1000 });
    }).toPass();
  });

  await test.step('she starts it; his camera reads her code, and she sees it', async () => {
    await button(nadia, 'Start Meeting').click();
    await confirm(nadia);
    await expect(button(nadia, 'Finish Meeting')).toBeVisible();
    await button(nadia, 'Attendance QR').click();
    // The picture of the code on her screen becomes what his camera sees. It must be in place
    // before he opens the scanner in the lines below.
    await fitDevices(rahim, await nadia.getByRole('img', { name: 'QR code' }).screenshot());
    await button(nadia, 'Back').click();
    // Only her own arrival is counted so far, so the second "In-time" on both pages can come from
    // nothing but his scan.
    await expect(text(nadia, 'In-time')).toHaveCount(1);

    await button(rahim, 'Scan QR for Attendance').click();
    await expect(text(rahim, 'Attendance recorded')).toBeVisible();
    for (const page of [rahim, nadia]) await expect(text(page, 'In-time')).toHaveCount(2);
  });

  await test.step('he raises his hand, is allowed, and dictates in Bangla', async () => {
    await tab(rahim, 'Discussion').click();
    await button(rahim, 'Raise hand').click();
    await confirm(rahim);
    await expect(text(rahim, 'Pending')).toBeVisible();
    await tab(nadia, 'Discussion').click();
    await button(nadia, 'Allow').click();
    await expect(text(nadia, 'Request Allowed')).toBeVisible();

    await fitVoice(rahim, { bn: 'আমি রাজি' });
    // Holding the button for 700 ms brings up the choice of language, while the plain click
    // further down starts the dictation. The language therefore has to be chosen first, and its
    // dialog be gone.
    await button(rahim, 'Voice typing').click({ delay: 700 });
    await rahim.getByRole('radio', { name: 'Bangla' }).click();
    await expect(text(rahim, 'Select language')).toBeHidden();
    await type(field(rahim, 'Write something'), 'Q&A:');
    await button(rahim, 'Voice typing').click();
    // What is dictated joins the typed "Q&A:" after a space and ends in one of its own, so that
    // typing can go on. Nothing typed before is lost.
    await expect(field(rahim, 'Write something')).toHaveValue('Q&A: আমি রাজি ');
    // A double click must send one entry: Nadia finds the text exactly once after she has reopened
    // the discussion.
    await button(rahim, 'Send').dblclick();
    await expect(text(rahim, 'Allowed')).toBeVisible();
    await reopenDiscussion(nadia);
    await expect(text(nadia, 'Q&A: আমি রাজি')).toHaveCount(1);
  });

  await test.step('she records, also while the recorder is hidden, and he listens', async () => {
    await fitDevices(nadia);
    await button(nadia, 'Record audio').click();
    await button(nadia, 'Record').dblclick();
    await button(nadia, 'Hide').click();
    await button(nadia, 'Your recording is runnig').click();
    // Accepts 00:02 to 00:59, and so waits until at least two seconds are recorded. That the timer
    // has gone on shows that hiding the recorder did not stop it.
    await expect(nadia.getByRole('timer')).toHaveText(/^00:(0[2-9]|[1-5]\d)/);
    await button(nadia, 'Stop recording').click();
    await button(nadia, 'Play').click();
    await expect(button(nadia, 'Pause')).toBeVisible();
    await button(nadia, 'Send').click();
    await confirm(nadia);
    await expect(text(nadia, 'Record sent successful')).toBeVisible();

    await reopenDiscussion(rahim);
    await button(rahim, 'Play').click();
    await expect(button(rahim, 'Stop')).toBeVisible();
    // Only a recording that has been played to its end gives the button back.
    await expect(button(rahim, 'Play')).toBeVisible({ timeout: 60_000 });
  });

  await test.step('she gives him an action plan, and finishes', async () => {
    await tab(nadia, 'Action Plan').click();
    await button(nadia, 'Action Plan').click();
    await type(field(nadia, 'Action Plan Name'), 'Chase the invoices');
    await field(nadia, 'Due Date').fill('2026-06-10');
    await button(nadia, 'Add Member').click();
    await nadia.getByRole('radio', { name: 'Rahim Uddin' }).click();
    await button(nadia, 'Next').click();
    await button(nadia, 'Add').click();
    // The button that finishes the meeting is reached from the Overview tab, and she is still on
    // Action Plan.
    await tab(nadia, 'Overview').click();
    await button(nadia, 'Finish Meeting').click();
    await confirm(nadia);
    await expect(text(nadia, 'Completed')).toBeVisible();

    await tab(rahim, 'Action Plan').click();
    await button(rahim, 'Open invoices').click();
    await expect(text(rahim, 'Chase the invoices')).toBeVisible();
  });

  await test.step('he rates it, and she reads that', async () => {
    await tab(rahim, 'Satisfaction').click();
    await rahim.getByRole('radio', { name: '4 stars' }).click();
    await type(field(rahim, 'Response'), 'Short & useful');
    await button(rahim, 'Send Feedback').click();
    await expect(text(rahim, 'Satisfaction Insights')).toBeVisible();
    await tab(nadia, 'Satisfaction').click();
    await expect(text(nadia, '4 out of 5')).toBeVisible();
    await expect(text(nadia, 'Short & useful')).toBeVisible();
  });
});

test('without a camera the code can be typed', async ({ page, sandbox }) => {
  sandbox.reset('nothing yet', { at: NOW });
  const id = sandbox.play('plan meeting', 'nadia', { name: NAME });
  await signInAt(page, 'rahim', NOW);
  await openMeetings(page);
  // Replaces the camera call in the document now loaded. A later reload or page.goto would bring
  // the real one back, so the test goes on by clicks alone from here.
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new Error('No camera'));
  });
  await button(page, new RegExp(NAME)).click();
  // With an id of 7 the codes are "7a", which is refused, and "007", which is taken: leading zeros
  // do no harm, a stray letter does. The scanner closes after either answer, so each round opens
  // it again.
  for (const [code, said] of [
    [`${id}a`, 'Wrong QR code!'],
    [`00${id}`, 'Attendance recorded'],
  ] as const) {
    await button(page, 'Scan QR for Attendance').click();
    await expect(text(page, /The camera is not available/)).toBeVisible();
    await type(field(page, 'Code'), code);
    await button(page, 'Use code').click();
    await expect(text(page, said)).toBeVisible();
    await expect(page.getByLabel('Scanner')).toBeHidden();
  }
  await expect(text(page, 'In-time')).toHaveCount(1);
});

test('a discussion of a thousand entries opens at its end, and never mounts more than 60', async ({
  page,
  sandbox,
}) => {
  sandbox.reset('a long discussion', { at: NOW });
  await signInAt(page, 'rahim', NOW);
  await openMeetings(page);
  await button(page, /Open floor/).click();
  await tab(page, 'Discussion').click();
  await expect(text(page, 'Remark 1000')).toBeInViewport();
  // The top edge of an entry on the page; a smaller number is higher up, so 999 has to stand above
  // 1000.
  const heightOf = async (words: string) => (await text(page, words).boundingBox())!.y;
  expect(await heightOf('Remark 999')).toBeLessThan(await heightOf('Remark 1000'));

  // The wheel turns whatever lies under the mouse, so the pointer must rest on the list before the
  // scrolling begins.
  await text(page, 'Remark 998').hover();
  const mounted: number[] = [];
  await expect(async () => {
    await page.mouse.wheel(0, -400);
    // Counted after every turn of the wheel and before the check that may fail, so that no try
    // escapes the limit. The loop ends once an entry from 800 to 899 is attached.
    mounted.push(await page.getByTestId('entry').count());
    await expect(text(page, /^Remark 8\d\d$/).first()).toBeAttached({ timeout: 100 });
  }).toPass({ intervals: [0] });
  expect(Math.max(...mounted)).toBeLessThanOrEqual(60);

  await type(field(page, 'Write something'), 'One more');
  await button(page, 'Send').click();
  // The list was scrolled some hundred entries up when this was sent, so sending has to bring the
  // view back to the end.
  await expect(page.getByTestId('entry').getByText('One more')).toBeInViewport();
});

test('the form brings the first missing field into view, also below a long agenda', async ({
  page,
}) => {
  async function share() {
    await button(page, 'Save & Share').click();
    await confirm(page, 'YES, CONFIRM');
  }
  await signIn(page, 'rahim');
  await openMeetings(page);
  await button(page, 'Add').click();
  for (let item = 1; item <= 9; item++) {
    await button(page, 'Add Agenda').click();
    await type(field(page, 'Agenda'), 'Spending against the budget, plant by plant. '.repeat(4));
    await page.keyboard.press('Enter');
  }
  // Puts the top of the form out of sight behind nine long agenda items. Without this the title
  // might be in view already, and the check after sharing would prove nothing.
  await button(page, 'Add Attendee').scrollIntoViewIfNeeded();
  await share();
  await expect(field(page, 'Meeting Title')).toBeInViewport();
  await type(field(page, 'Meeting Title'), NAME);
  await share();
  // With the title filled in, the date is the first field that is missing, and the view must move
  // to it instead.
  await expect(field(page, 'Meeting Date')).toBeInViewport();
  await expect(text(page, 'Floor')).toBeInViewport();
});
