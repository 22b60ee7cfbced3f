/*
 * Lets applicants and an approver work against one sandbox server, with pushes linking their
 * screens. Applications are made in the app or played straight into the sandbox; the approver then
 * opens them from a push or from the approval list, and the tests compare both the screens and the
 * recorded requests. Each test sets the server's clock and the page's to the same moment, and
 * waits for the approver's phone to be registered before it relies on a push.
 */
import type { Page } from '@playwright/test';
import { button, choose, expect, field, pushed, signInAt, test, text, type } from './test';

const NOW = '2026-06-10T10:00:00';

/**
 * Waits for the exact question before confirming, so a wrong count or verb fails here. The double
 * press must still send one decision, which the recorded approvals show at the end.
 */
async function confirm(page: Page, question: string) {
  await expect(text(page, question)).toBeVisible();
  await button(page, 'CONFIRM').dblclick();
}

test.use({ timezoneId: 'Asia/Dhaka' });

test('Rahim applies, Nadia decides one from a push and two at once, and Rahim sees it', async ({
  page: rahim,
  otherPage: nadia,
  sandbox,
}) => {
  sandbox.reset('nothing yet', { at: NOW });
  await Promise.all([signInAt(rahim, 'rahim', NOW), signInAt(nadia, 'nadia', NOW)]);
  // A push can reach her only once her phone is known to the server, so nothing may be applied for
  // before this.
  await expect.poll(() => sandbox.phones('nadia').length).toBe(1);

  const casual = { kind: 'leave', facts: { type: 401 } } as const;
  // Two days from 21 June and one day on 28 June. The returned ids are kept to recognise both
  // applications in the approver's batch.
  const first = sandbox.play('apply', 'rahim', { ...casual, from: '2026-06-21', days: 2 });
  const second = sandbox.play('apply', 'rahim', { ...casual, from: '2026-06-28' });

  await button(rahim, 'Leave').click();
  await button(rahim, 'Add').click();
  await choose(rahim, 'Leave Type', 'Sick Leave');
  await field(rahim, 'From Date').fill('2026-06-15');
  await field(rahim, 'To Date').fill('2026-06-16');
  await type(field(rahim, 'Location'), 'At home, Dhaka');
  await type(field(rahim, 'Reason'), 'দাঁতের চিকিৎসা');
  await button(rahim, 'Apply').click();
  // The two applications played into the sandbox and the one just sent from the form.
  await expect(text(rahim, 'Pending')).toHaveCount(3);

  await pushed(nadia, /15 Jun 2026/).click();
  await expect(text(nadia, 'দাঁতের চিকিৎসা')).toBeVisible();
  await button(nadia, 'Information').click();
  await expect(text(nadia, '0 Taken').first()).toBeVisible();
  await nadia.keyboard.press('Escape');
  await button(nadia, 'Reject').click();
  await confirm(nadia, 'Are you sure to reject Leave application?');
  await expect(text(nadia, 'Rejected Successfully')).toBeVisible();

  await nadia.getByRole('tab', { name: /Approvals/ }).click();
  await button(nadia, 'Leave').click();
  // A long press begins the selection; after it an ordinary press on the other row adds that row
  // instead of opening it. With both chosen, "All" becomes ticked by itself.
  await text(nadia, '28 Jun, 2026 - 28 Jun, 2026').click({ delay: 700 });
  await text(nadia, '21 Jun, 2026 - 22 Jun, 2026').click();
  await expect(nadia.getByRole('checkbox', { name: 'All' })).toBeChecked();
  await button(nadia, 'Approve').click();
  await confirm(nadia, 'Are you sure to approve 2 pending Leave application?');
  await expect(text(nadia, 'No data found')).toBeVisible();

  // Two requests in all: the single rejection, then one batch with both approvals, the 28 June one
  // first. A double press that got through would add a third.
  expect(sandbox.received('LeaveApplicationApproval').map(({ body }) => body)).toMatchObject([
    [{ isReject: true }],
    [second, first].map((applicationId) => ({ applicationId, isReject: false })),
  ]);

  await rahim.getByLabel('Notification tray').click(); // only the newest unfolds by itself
  await expect(pushed(rahim, /was approved by Nadia/)).toHaveCount(2);
  await button(rahim, 'Back').click();
  await button(rahim, 'Leave').click();
  await expect(text(rahim, 'Approved')).toHaveCount(2);
  await expect(text(rahim, 'Rejected')).toHaveCount(1);
  await button(rahim, 'Information').click();
  // Two days and one day of casual leave make three; the rejected sick leave adds nothing.
  await expect(text(rahim, '3 Taken')).toBeVisible();
});

test('an open balance gives way to the screen that a push opens', async ({ page, sandbox }) => {
  sandbox.reset('nothing yet', { at: NOW });
  await signInAt(page, 'nadia', NOW);
  await expect.poll(() => sandbox.phones('nadia').length).toBe(1);
  sandbox.play('apply', 'rahim', { kind: 'leave' });
  await pushed(page, /Leave application/).click();
  await button(page, 'Information').click();
  await expect(text(page, 'Leave Balance')).toBeVisible();

  // This push arrives while the balance is still open over the first application; its screen must
  // replace the balance and not open beneath it.
  sandbox.play('apply', 'staff2', { kind: 'movement', facts: { place: 'The port' } });
  await pushed(page, /Movement application/).click();
  await expect(text(page, 'The port')).toBeVisible();
  await expect(text(page, 'Leave Balance')).toHaveCount(0);
});

test('a token that expires under an approval list hides no application', async ({
  page,
  sandbox,
}) => {
  sandbox.reset('nothing yet', { at: NOW });
  sandbox.play('apply', 'rahim', { kind: 'leave', from: '2026-06-21', days: 2 });
  await signInAt(page, 'nadia', NOW);
  await expect.poll(() => sandbox.phones('nadia').length).toBe(1);
  await page.getByRole('tab', { name: /Approvals/ }).click();

  // Only as the list's own request leaves, so that no other call can meet the refusal first.
  await page.route(
    /LeaveApplicationLanding/,
    (route) => {
      sandbox.expire('nadia', 'access');
      return route.continue();
    },
    { times: 1 },
  );
  await button(page, 'Leave').click();
  await expect(text(page, '21 Jun, 2026 - 22 Jun, 2026')).toBeVisible();
  // The first request is refused for its expired token and then repeated after a single refresh,
  // so the approver sees the list and no error.
  expect(sandbox.received('LeaveApplicationLanding')).toHaveLength(2);
  expect(sandbox.received('GenerateRefreshToken')).toHaveLength(1);
});
