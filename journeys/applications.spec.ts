/*
 * Drives the leave and loan forms in a browser and then reads the requests that the sandbox server
 * received. The leave tests run once for each phone time zone, with the server's date held the
 * same, so a date that slips by a day shows up in the request bodies. Both leave tests fill the
 * form through one helper and add their own extras before pressing Apply. The loan test stands
 * apart, on a small screen, and looks at what happens when a required choice is missing.
 */
import type { Page } from '@playwright/test';
import {
  blankPhoto,
  button,
  choose,
  expect,
  field,
  giveFile,
  signIn,
  test,
  text,
  type,
} from './test';

const SAVE = 'CRUDLeaveApplication';

/**
 * Opens an empty form from the list and fills what both leave tests share, but does not send it:
 * the callers still have to attach a file or choose half a day before they press Apply.
 */
async function fillLeave(page: Page, leave: string, from: string, to: string) {
  await button(page, 'Add').click();
  await choose(page, 'Leave Type', leave);
  await field(page, 'From Date').fill(from);
  await field(page, 'To Date').fill(to);
  await type(field(page, 'Location'), 'At home, Dhaka');
  await type(field(page, 'Reason'), 'জ্বর');
}

// At these hours the phone's day is not that of Greenwich.
const places = [
  { timezoneId: 'Asia/Dhaka', now: '2026-06-10T02:00:00+06:00' },
  { timezoneId: 'America/Los_Angeles', now: '2026-06-09T22:00:00-07:00' },
];

// The first instant is 20:00 on 9 June in UTC while the phone already shows the 10th; the second
// is 05:00 on 10 June in UTC while the phone still shows the 9th. So a day wrongly taken from UTC
// would be off in either direction.
for (const { timezoneId, now } of places) {
  test.describe(timezoneId, () => {
    test.use({ timezoneId });
    test.beforeEach(async ({ page, sandbox }) => {
      sandbox.reset('nothing yet', { at: '2026-06-10T02:00:00' });
      await page.clock.install({ time: new Date(now) });
    });

    test('Rahim applies for leave with a document, changes it and withdraws it', async ({
      page,
      sandbox,
    }) => {
      await signIn(page, 'rahim');
      await button(page, 'Leave').click();
      await fillLeave(page, 'Sick Leave', '2026-06-15', '2026-06-16');
      const note = blankPhoto('note.png');
      await giveFile(page, 'File Upload', note);
      await expect(text(page, 'Document uploaded successfully.')).toBeVisible();
      await button(page, 'Remove file').dblclick({ delay: 60 }); // "Apply" moves up under it
      await giveFile(page, 'File Upload', note);
      await expect(button(page, 'Remove file')).toBeVisible();
      // The second press must not send a second application: the list of bodies checked at the end
      // has exactly three entries.
      await button(page, 'Apply').dblclick();

      await text(page, '15 Jun, 2026 - 16 Jun, 2026').click();
      await button(page, 'Edit').click();
      await field(page, 'To Date').fill('2026-06-15');
      await button(page, 'Update').click();

      await text(page, '15 Jun, 2026 - 15 Jun, 2026').click();
      await expect(text(page, '1 day')).toBeVisible();
      await text(page, 'Document').click();
      await expect(page.getByLabel('Loading')).toBeHidden();
      await expect(page.getByRole('img', { name: 'Attached picture' })).toBeVisible();
      await button(page, 'Close').click();
      await button(page, 'Delete').click();
      await button(page, 'CONFIRM').click();
      await expect(text(page, 'No data found')).toBeVisible();

      const bodies = sandbox.received(SAVE).map(({ body }) => body as { documentFile: number });
      // The id that the upload gave to the file. The later change must carry the same id, or
      // editing the dates would lose the document.
      const documentFile = bodies[0]?.documentFile;
      expect(documentFile).toBeGreaterThan(0);
      // The first 14 characters reach as far as the hour and its colon, such as "2026-06-09T20:"
      // for Dhaka, so the minutes may run on during the test.
      const thisHour = expect.stringContaining(new Date(now).toISOString().slice(0, 14));
      // Creation, change and withdrawal, in that order. The chosen days are sent as midnight UTC
      // of the same calendar date in both zones, while the application date is the true instant.
      expect(bodies).toMatchObject([
        { partId: 1, appliedFromDate: '2026-06-15T00:00:00.000Z', applicationDate: thisHour },
        { partId: 2, appliedToDate: '2026-06-15T00:00:00.000Z', documentFile },
        { partId: 3 },
      ]);
    });

    test('Omar applies for half a day for Salma, and learns why not twice', async ({
      page,
      sandbox,
    }) => {
      await signIn(page, 'omar');
      await button(page, 'Menu').click();
      await button(page, 'Employee Management').click();
      await button(page, 'Search').click();
      await type(field(page, 'Search text'), 'salma');
      await text(page, 'Salma Begum [ DG-0009 ]').click();
      await expect(text(page, 'salma.begum@mail.example')).toBeVisible();
      await button(page, 'Leave').click();

      async function apply() {
        await fillLeave(page, 'Casual Leave', '2026-06-15', '2026-06-15');
        await choose(page, 'Leave Length', 'Half Day');
        await choose(page, 'Half Day Time', '8:30 AM – 12:30 PM');
        await button(page, 'Apply').click();
      }
      await apply();
      await expect(text(page, '15 Jun, 2026 - 15 Jun, 2026')).toBeVisible();
      expect(sandbox.received(SAVE)).toMatchObject([
        {
          body: {
            employeeId: 1109,
            isSelfService: false,
            isHalfDay: true,
            appliedFromDate: '2026-06-15',
          },
        },
      ]);

      // The same half day again: the server's refusal has to be shown, and the form must stay open
      // with the reason still in it.
      await apply();
      await expect(text(page, /already|overlap/i)).toBeVisible();
      await expect(field(page, 'Reason')).toHaveValue('জ্বর');
    });
  });
}

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 360, height: 600 } });

  test('a loan without its type is not sent, and the type comes into view', async ({
    page,
    sandbox,
  }) => {
    await signIn(page, 'salma');
    await button(page, 'Loan').click();
    await button(page, 'Add').click();
    await type(field(page, 'Loan Amount'), '1000');
    await type(field(page, 'Installment No.'), '4');
    await field(page, 'Effective Date').fill('2030-01-01');
    await type(field(page, 'Description'), 'Roof');
    const loanType = page.getByRole('combobox', { name: 'Loan Type' });
    await button(page, 'Send Request').scrollIntoViewIfNeeded();
    // Proves that the field has really scrolled away; otherwise the check after the press would
    // pass without any scrolling by the app.
    await expect(loanType).not.toBeInViewport();
    await button(page, 'Send Request').click();
    await expect(loanType).toBeInViewport();
    expect(sandbox.received('LoanCRUD')).toEqual([]);
  });
});
