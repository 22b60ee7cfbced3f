/*
 * Works a drop-down with keys alone and follows the focus: into the sheet on opening, back to the
 * control on closing.
 */
import { button, expect, signIn, test } from './test';

test('a drop-down is worked by keyboard alone, and says which choice it holds', async ({
  page,
}) => {
  await signIn(page, 'rahim');
  await button(page, 'Leave').click();
  await button(page, 'Add').click();
  const type = page.getByRole('combobox', { name: 'Leave Type' });

  await type.press('Space');
  await expect(button(page, 'Close')).toBeFocused();
  await button(page, 'Sick Leave').press('Space');
  // The next key goes to whatever holds the focus, so it must have returned before ArrowDown can
  // open the list again.
  await expect(type).toBeFocused();
  await expect(type).toContainText('Sick Leave');

  await page.keyboard.press('ArrowDown');
  await expect(button(page, 'Close')).toBeFocused();
  await expect(page.getByRole('dialog').locator('[aria-current=true]')).toHaveText('Sick Leave');
  await page.keyboard.press('Escape');
  await expect(type).toBeFocused();
});
