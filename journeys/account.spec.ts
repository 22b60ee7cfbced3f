import { PASSWORD } from '../server/world/cast';
import { button, expect, signIn, test, text } from './test';

test('a changed password forces a new sign-in, with the new one only', async ({ page }) => {
  await signIn(page, 'salma');
  await button(page, 'Menu').click();
  await button(page, 'Change Password').click();
  await page.getByLabel('Current Password').fill(PASSWORD);
  await page.getByLabel('New Password', { exact: true }).fill('tea & 100% biscuits?');
  await page.getByLabel('Confirm New Password').fill('tea & 100% biscuits?');
  await button(page, 'Update').dblclick();
  await expect(page.getByLabel('Enter ID')).toHaveValue('salma');

  await signIn(page, 'salma');
  await expect(text(page, 'Invalid user. Try again!')).toBeVisible();
  await signIn(page, 'salma', 'tea & 100% biscuits?');
  await expect(page).toHaveURL('/EmpDrawer');
});
