/*
 * Walks through the whole recovery of a password in one go. Each stage is tried empty, then with a
 * dead line, then successfully, and at the end the bodies and headers that were sent are checked.
 */
import { screen } from '@testing-library/react-native';
import { BELOW, onView, openApp, see, type } from '@testing/app';
import { tap } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';
import { UNSURE_PASSWORD } from './unsurePassword';

const emailAddress = 'nadia@dreswick.example';

beforeEach(() => openApp({ as: 'omar', at: ['RecoverUserPassword'] }));

test('each stage stays through an empty field and a dead line, in its own words', async () => {
  // A function, because the mail does not exist until the first stage has passed.
  const code = () => sandbox.mail()[0]!.code;
  const stages = [
    [
      'Email',
      () => `${emailAddress} `,
      'Send OTP',
      'Enter a valid email address.',
      'Failed to send OTP. Please try again.',
    ],
    ['OTP', code, 'Verify OTP', 'OTP cannot be empty.', 'Something Went Wrong'],
    ['New Password', () => ' rain 26', 'Save', 'Password cannot be empty.', UNSURE_PASSWORD],
  ] as const;
  for (const [label, entry, button, empty, failed] of stages) {
    await tap(button);
    await see(empty);
    await type(label, entry());
    sandbox.next({ path: 'RecoverPassword', do: 'dead' });
    await tap(button);
    await see(failed);
    expect(screen.queryByText(empty)).toBeNull();
    await tap(button);
  }
  expect(onView()).toBe(BELOW);
  // Each stage sends twice, first into the dead line and then again, so the odd places 1, 3 and 5
  // hold the successful requests.
  expect(bodies('RecoverPassword').filter((_, at) => at % 2 === 1)).toEqual([
    { emailAddress, otp: '', otpAutoId: 0, newPassword: '' },
    { emailAddress, otp: code(), otpAutoId: 0, newPassword: '' },
    { emailAddress, otp: code(), otpAutoId: expect.any(Number), newPassword: 'rain 26' },
  ]);
  // Omar is signed in, yet his token must not go along with any of these requests.
  const sentTo = sandbox.received().map(({ root, headers }) => `${root} ${headers.authorization}`);
  expect(new Set(sentTo)).toEqual(new Set(['client undefined']));
});
