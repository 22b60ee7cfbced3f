/*
 * Follows a purchase request from the buyer's form through two approvals to the pending report,
 * then checks how a long list of requests keeps or resets its scroll position. In the first test
 * the buyer's page stays on the request while a second page approves it, so each side's view is
 * checked against the other's action. The scrolling tests start from a sandbox state with long
 * lists.
 */
import { approvedId, openPending, raiseRequest } from './buying';
import { button, choose, expect, openService, signIn, tab, test, text, wheelTo } from './test';

test('a request is raised, approved in turn, and found in the chain and the report', async ({
  page,
  otherPage: nadia,
  sandbox,
}) => {
  await raiseRequest(page, sandbox, { 'Ball Bearing': '40', 'V-Belt': '2.5' });
  await button(page, /PR Code: PR-DRW-2026-0001/).click();
  await expect(text(page, '01 Jul, 2026')).toBeVisible();
  await button(page, /^Approved By/).click();
  await expect(text(page, 'No one approved yet !')).toBeVisible();
  await button(page, 'Back').click();

  await signIn(nadia, 'nadia');
  await openPending(nadia, 'Purchase Request');
  // 42.5 is the sum of both lines, 40 + 2.5.
  await button(nadia, /^PR-DRW-2026-0001.*Quantity 42\.5/).click();
  await expect(text(nadia, 'Request Quantity: 2.5 Pcs')).toBeVisible();
  await button(nadia, 'Approve').dblclick();
  await expect(text(nadia, 'Approved Successfully')).toBeVisible();
  await expect(text(nadia, 'PR-DRW-2026-0001')).toBeHidden();

  await button(page, 'Approver').click();
  // An array given to `toHaveText` fixes number and order: exactly two approvers, the first done
  // and the second still waiting.
  await expect(text(page, /^Sequence/)).toHaveText([/1 . Status Approved/, /2 . Status Pending/]);
  // The id is taken from the approval just made on the other page, and the second approver's turn
  // is played without a screen.
  sandbox.play('approve document', approvedId(sandbox), 'farida');
  await button(page, 'Back').click();
  await expect(text(page, 'Approved')).toBeVisible();
  await expect(button(page, 'Edit')).toBeHidden();
  await button(page, 'Back').click();
  await button(page, 'Back').click();

  await tab(page, 'Report').click();
  await button(page, 'Pending PR').click();
  await choose(page, 'Purchase Organization', 'Local Procurement');
  await choose(page, 'Plant', 'North Works');
  await choose(page, 'Warehouse', 'Spares & Tools Store');
  await choose(page, 'Type', 'Pending');
  await button(page, 'Show').click();
  // The heading and the two lines of the request must be the only rows.
  await expect(page.getByRole('row')).toHaveText([
    /^PR Code/,
    /2026-06-15.*Ball Bearing.*Approved/,
    /V-Belt.*Approved/,
  ]);
});

test('a return to a scrolled list finds it where it was left', async ({ page, sandbox }) => {
  sandbox.reset('long lists');
  await signIn(page, 'imran');
  await openService(page, 'Procurement', 'Purchase Request');
  const request = button(page, /PR-DRW-2026-0085/);
  // A wheel moves what lies under the pointer, so the pointer is put on the list first.
  await button(page, /PR Code/)
    .first()
    .hover();
  await wheelTo(page, request, 500);
  await request.click();
  await button(page, 'Back').click();
  await page.waitForTimeout(500); // an emptied list would still show it for a moment
  await expect(request).toBeInViewport();
});

test('another tab of a scrolled list begins at its first request', async ({ page, sandbox }) => {
  sandbox.reset('long lists');
  await signIn(page, 'imran');
  await openService(page, 'Procurement', 'Purchase Request');
  const cards = button(page, /PR Code/);
  await cards.nth(12).scrollIntoViewIfNeeded();
  // Proves that the list really was scrolled; without it, the last check could pass on a list that
  // never moved.
  await expect(cards.nth(1)).not.toBeInViewport();
  await tab(page, 'Pending').click();
  await expect(cards.first()).toBeInViewport();
});
