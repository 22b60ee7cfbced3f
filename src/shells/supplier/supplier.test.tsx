/*
 * Runs the supplier's screens inside the whole app against a sandbox server: the menu for each
 * kind of supplier, the return to it, the profile when its request fails, and the change of
 * password. The password check is also called directly, with a table of inputs and expected
 * faults.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { allAnswered, onView, openApp, press, retype, see, type } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { enableSecureFlag } from '@/platform/secureFlag';
import { chooseUnit } from '@/session/workingUnit';
import { rootStore } from '@/store/RootStore';
import { faultOf } from './password';

// Replaced by a mock so that its calls can be counted when the menu regains focus.
jest.mock('@/platform/secureFlag', () => ({ enableSecureFlag: jest.fn() }));

test.each([
  ['ambertide', 'Quotation Bidding', 'Fuel Delivery'],
  ['lanternway', 'Fuel Delivery', 'Quotation Bidding'],
])('%s has "%s" in the menu, and not "%s"', async (as, own, foreign) => {
  await openApp({ as });
  await see(own);
  expect(screen.queryByText(foreign)).toBeNull();
  await allAnswered();
});

test('each return to the menu empties the unit and counts again, also with an expired token', async () => {
  await openApp({ as: 'ambertide' });
  await waitFor(() => expect(sandbox.phones('ambertide')).toHaveLength(1));
  await press('Profile');
  await allAnswered();
  chooseUnit({ value: 4, label: 'Dreswick' });
  // Opening the app has already shown the menu once. Clearing the count here makes the single call
  // expected below belong to the return alone.
  jest.mocked(enableSecureFlag).mockClear();
  sandbox.play('tell', 'ambertide', { title: 'New RFQ', text: 'Please bid.' });
  // Expired before going back, so the notification count asked for on return meets the old token.
  // One refresh has to be enough, and the unread notification must still be shown.
  sandbox.expire('ambertide', 'access');

  await press('Back');
  await allAnswered();
  expect(screen.getByLabelText('Notifications, 1 unread')).toBeTruthy();
  expect(sandbox.received('GenerateRefreshToken')).toHaveLength(1);
  expect(rootStore.sbu?.businessUnitId).toBeFalsy();
  expect(enableSecureFlag).toHaveBeenCalledTimes(1);
});

test('the profile falls back on the sign-in when the server fails, and "Log Out" leaves nothing', async () => {
  // Set before the app opens, because the profile asks for the dashboard as soon as it is shown.
  sandbox.next({ path: 'EmployeeDashboard', do: 'fail' });
  await openApp({ as: 'ambertide', at: ['SupplierMoreInfo'] });
  await allAnswered();
  await see('Ambertide & Sons');
  await press('Log Out');
  await allAnswered();
  expect([onView(), rootStore.user.token]).toEqual(['Login', null]);
});

const RULE = expect.stringMatching(/^Password must be/);

// 'a1!' is one short of four characters; 'abc!' lacks a digit, 'abc1' a sign and '123!' a letter;
// the space and 'é' are outside the permitted set. The last two rows show that the confirmation is
// held to the rule before it is compared, and that an empty new password counts as a mismatch.
test.each([
  ['newPassword', 'ab1!', '', undefined],
  ['newPassword', 'a1!', 'a1!', RULE],
  ['newPassword', 'abc!', '', RULE],
  ['newPassword', 'abc1', '', RULE],
  ['newPassword', '123!', '', RULE],
  ['newPassword', 'a 1!', '', RULE],
  ['newPassword', 'aé1!', '', RULE],
  ['newPassword', 'ab1!', 'a', 'Passwords do not match.'],
  ['confirmPassword', 'ab1!', 'a', RULE],
  ['confirmPassword', '', 'ab1#', 'Passwords do not match.'],
] as const)('seen from %s, %p and %p', (field, newPassword, confirmPassword, fault) => {
  expect(faultOf(field, { newPassword, confirmPassword })).toEqual(fault);
});

test('a password is sent only when both fields agree, and a refusal leaves the user in', async () => {
  await openApp({ as: 'ambertide', at: ['SupplierChangePassword'] });
  await type('New Password', ' ab1! ');
  await type('Confirm Password', 'ab1#');
  await press('Confirm');
  await allAnswered();
  await see('Passwords do not match.');

  await retype('Confirm Password', 'ab1!');
  sandbox.next({ path: 'PasswordReset', do: 'refuse', text: 'Not today' });
  await press('Confirm');
  await see('Not today');
  // Exactly one body is expected: the first press, with differing fields, sent nothing, and the
  // spaces typed around the password are gone.
  expect(sandbox.received('PasswordReset').map(({ body }) => body)).toEqual([
    { strLoginId: 'ambertide', strPassword: 'ab1!' },
  ]);
  // Neither the sign-out nor the emptying of the form may follow a refusal, so both the screen and
  // the typed value are checked.
  expect([onView(), screen.getByLabelText('New Password').props.value]).toEqual([
    'SupplierChangePassword',
    'ab1!',
  ]);
});
