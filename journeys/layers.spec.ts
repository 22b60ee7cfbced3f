/*
 * Checks what happens where one layer lies over another: toasts over buttons, a sheet over a
 * screen, a list over tiles. Toasts are judged by comparing positions on the page, sheets by where
 * the focus goes and whether a dialog remains. Tests that rely on a push first wait until the
 * phone is listening, and raw mouse presses first wait until the page can be pressed.
 */
import type { Locator, Page } from '@playwright/test';
import { button, expect, isPressable, pushed, signIn, tab, test, text } from './test';

/** By its words: the sign-in's toast may still be there. */
async function expectToastAbove(page: Page, words: string, control: Locator) {
  const toast = (await page
    .getByTestId(/^toast-/)
    .filter({ hasText: words })
    .boundingBox())!;
  // Positions grow downwards, so the toast's lower edge must come before the control's upper one:
  // a toast at 600 with a height of 50 needs a control below 650.
  expect(toast.y + toast.height).toBeLessThan((await control.boundingBox())!.y);
}

async function openMeetMe(page: Page) {
  await signIn(page, 'rahim');
  await text(page, 'Imran Kabir').click();
  await button(page, 'Meet me').click();
  // The focus on "Close" shows that the sheet is open, and it is where the Tab test starts.
  await expect(button(page, 'Close')).toBeFocused();
}

test('a toast leaves "Approve" free', async ({ page, sandbox }) => {
  sandbox.reset('nothing yet');
  await signIn(page, 'nadia');
  // The application must come after this, or its push could find no one listening.
  await expect.poll(() => sandbox.phones('nadia')).toMatchObject([{ isListening: true }]);
  sandbox.play('apply', 'rahim', { kind: 'leave' });
  await pushed(page).click();
  await button(page, 'Approve').click();
  sandbox.next({ path: 'LeaveApplicationApproval', do: 'fail', ms: 400 });
  await button(page, 'CONFIRM').click();
  await expectToastAbove(page, 'Something went wrong.', button(page, 'Approve'));
});

test("a toast leaves a sheet's button and the tabs free", async ({ page, sandbox }) => {
  await openMeetMe(page);
  sandbox.next({ path: 'SendMeetMeNotify', do: 'fail' });
  await button(page, 'Send Meet Me').click();
  await expectToastAbove(page, 'Try again.', button(page, 'Send Meet Me'));

  await button(page, 'Send Meet Me').click();
  // Success closes the sheet, so now the tabs are what the toast must not cover.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expectToastAbove(page, 'Message sent successfully.', tab(page, 'Home'));
});

test('Tab goes round what can be seen of a sheet; a press above it closes it', async ({ page }) => {
  await openMeetMe(page);
  // "Close" is the first stop and "Send Meet Me" the last, so going back from the first leads
  // round to the last.
  await page.keyboard.press('Shift+Tab');
  await expect(button(page, 'Send Meet Me')).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(button(page, 'Close')).toBeFocused();

  await isPressable(page);
  await page.mouse.click(195, 200);
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a sheet gives way to the screen that a push opens', async ({ page, sandbox }) => {
  await openMeetMe(page);
  await expect.poll(() => sandbox.phones('rahim')).toMatchObject([{ isListening: true }]);
  // The inner call runs first: Rahim applies, and its result is what Nadia approves.
  sandbox.play('approve', 'nadia', sandbox.play('apply', 'rahim', { kind: 'movement' }));
  await pushed(page).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await page.goBack();
  await expect(tab(page, 'Home')).toBeVisible();
  // Going back must not bring the sheet up again.
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

test('a double press on a choice does not reach the tile beneath', async ({ page, sandbox }) => {
  // Enough rows to lie over the tiles.
  const answer = [1, 2, 3, 4, 5, 6].map((id) => ({
    organizationUnitReffId: id,
    organizationUnitReffName: `Unit ${id}`,
  }));
  sandbox.next({ path: 'UnitUserPermission', do: 'answer', answer, times: 9 });
  await signIn(page, 'nadia');
  await tab(page, 'Approvals').click();
  // Measured while the tile is still uncovered, since the press is aimed at this spot once the
  // list lies over it.
  const tile = (await button(page, 'Movement').boundingBox())!;
  await page.getByRole('combobox', { name: 'SBU' }).dblclick();
  await expect(button(page, 'Unit 6')).toBeVisible();

  await isPressable(page);
  await page.mouse.dblclick(tile.x + tile.width / 2, tile.y + tile.height / 2);
  // Any unit will do, as which row lies over the tile depends on the layout.
  await expect(page.getByRole('combobox', { name: 'SBU' })).toContainText('Unit');
  await button(page, 'Leave').click();
  await expect(text(page, 'Leave Approval')).toBeVisible();
});
