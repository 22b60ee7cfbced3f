/*
 * Changes one user's password through the menu and checks what follows: a double press on Update
 * still ends at the sign-in form with the login filled in, the first sign-in after that is
 * refused, and the new password opens the app.
 */
import { PASSWORD } from '../server/world/cast';
import { button, expect, signIn, test, text, type } from './test';

test('a changed password forces a new sign-in, with the new one only', async ({ page }) => {
  await signIn(page, 'salma');
  await button(page, 'Menu').click();
  await button(page, 'Change Password').click();
  await type(page.getByLabel('Current Password'), PASSWORD);
  await type(page.getByLabel('New Password', { exact: true }), 'tea & 100% biscuits?');
  await type(page.getByLabel('Confirm New Password'), 'tea & 100% biscuits?');
  await button(page, 'Update').dblclick();
  await expect(page.getByLabel('Enter ID')).toHaveValue('salma');

  await signIn(page, 'salma');
  await expect(text(page, 'Invalid user. Try again!')).toBeVisible();
  await signIn(page, 'salma', 'tea & 100% biscuits?');
  await expect(page).toHaveURL('/EmpDrawer');
});
