/*
 * Drives the change of password through the real screen, with a sandbox in place of the server.
 * The cases follow an entry from the checks that stop it, through refusals that keep the user
 * signed in, to the success that signs out.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { onView, openApp, press, see, type } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { rootStore } from '@/store/RootStore';
import { PASSWORD } from '../../../server/world/cast';
import { UNSURE_PASSWORD } from './unsurePassword';

const sent = () => sandbox.received('/Auth/ChangePassword');

async function update(current: string, next: string, again = next) {
  await openApp({ as: 'salma', at: ['ChangePasswordMainIndex'] });
  await send(current, next, again);
}

/**
 * Kept apart from `update`, so that a test can fill in the open screen a second time.
 */
async function send(current: string, next: string, again = next) {
  await type('Current Password', current);
  await type('New Password', next);
  await type('Confirm New Password', again);
  await press('Update');
}

// The rows also fix the order of the checks. In the second, the new password equals the old one,
// yet the mismatch with "two" is what gets reported. In the third, the blanks are cut off first,
// so the padded password counts as the old one.
test.each([
  [PASSWORD, 'one', 'two', /does not match/],
  [PASSWORD, PASSWORD, 'two', /does not match/],
  [PASSWORD, ` ${PASSWORD} `, PASSWORD, /should not be same/],
  [PASSWORD, '  ', ' ', /cannot be empty/],
])('%p to %p, confirmed as %p, is not sent', async (current, next, again, warning) => {
  await update(current, next, again);
  await see(warning);
  expect(sent()).toEqual([]);
});

test('any character can be part of the new password, and the change signs out', async () => {
  // The last blank is cut off before comparing and sending, so both entries count as "ab&cd?e=f".
  // The "&" and "?" must not split the query.
  await update(PASSWORD, 'ab&cd?e=f ', 'ab&cd?e=f');
  await screen.findByDisplayValue('salma');
  expect(sent()).toMatchObject([{ query: { oldPassword: PASSWORD, newPassword: 'ab&cd?e=f' } }]);
  expect([onView(), rootStore.user.token]).toEqual(['Login', null]);
});

test.each([
  ['refuse', 'Too short'],
  ['html', UNSURE_PASSWORD],
  [401, 'Something went wrong.'],
] as const)('after "%s" nobody is signed out, and it says "%s"', async (what, said) => {
  sandbox.next({ path: '/Auth/ChangePassword', do: what, text: 'Too short', times: 2 });
  await update(PASSWORD, 'new');
  await see(said);
  await waitFor(() => expect(onView()).toBe('ChangePasswordMainIndex'));
  expect(rootStore.user.token).not.toBeNull();
});

test('what is typed again during a slow change is neither sent nor lost', async () => {
  sandbox.next({ path: '/Auth/ChangePassword', do: 'refuse', text: 'Too short', held: true });
  await update(PASSWORD, 'new');
  await waitFor(() => expect(screen.getByLabelText('New Password')).toHaveDisplayValue(''));
  // The first change is still held, so this press sends nothing and must leave the fields filled.
  await send(PASSWORD, 'longer');
  sandbox.release();
  await see('Too short');
  expect(sent()).toHaveLength(1);
  expect(screen.getByLabelText('New Password')).toHaveDisplayValue('longer');
});
