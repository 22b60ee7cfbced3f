/*
 * Checks how long a recovery code lives and that each step of recovery depends on the one before.
 * The requests carry no sign-in, and the code is read from the sandbox's mail.
 */
import { sandbox } from '@testing/sandbox';
import { plain } from '../testing/client';

/**
 * `step` is the front of the route's last part; an empty one gives `RecoverPassword` itself.
 */
const ask = (step: string, more?: object) =>
  plain<{ message: string; autoId?: number }>(`/client/api/AuthApps/${step}RecoverPassword`, {
    method: 'POST',
    body: JSON.stringify({ emailAddress: 'Rahim@dreswick.example', ...more }),
  });

async function mailed() {
  await ask('SendOtpTo');
  return sandbox.mail().at(-1)!.code;
}

test.each([
  ['eleven minutes', async () => sandbox.advance(11)],
  [
    'five wrong tries',
    () => Promise.all([1, 2, 3, 4, 5].map((otp) => ask('VerifyOtpTo', { otp }))),
  ],
])('a code does not outlast %s', async (_, spoil) => {
  // The right code is sent after the spoiling, so the refusal can only come from the time or the
  // wrong tries.
  const otp = await mailed();
  await spoil();
  expect((await ask('VerifyOtpTo', { otp })).message).toMatch('expired');
});

test('a password is set only with a verified code, and only once', async () => {
  const otp = await mailed();
  const set = async (otpAutoId?: number, newPassword = 'monsoon') =>
    (await ask('', { otp, otpAutoId, newPassword })).message;
  expect(await set()).toMatch('not been verified');
  const { autoId } = await ask('VerifyOtpTo', { otp });
  // A password refused for its length does not use up the code: the next call succeeds with the
  // same id, and only the one after finds it expired.
  expect(await set(autoId, 'rain')).toMatch('6 characters');
  expect(await set(autoId)).toMatch('changed');
  expect(await set(autoId)).toMatch('expired');
});
