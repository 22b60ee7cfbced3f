/*
 * Signs in through the real login screen against a sandbox server. Many cases hold back or break
 * an answer, then check that the screen says so and that a late answer neither replaces a newer
 * user nor moves the app. The last ones follow the one-time code from its first mail to a resend.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, onView, openApp, openLogin, press, retype, see, type } from '@testing/app';
import { tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { NavigationService } from '@/session/NavigationService';
import { signOut } from '@/session/signOut';
import { rootStore } from '@/store/RootStore';
import { PASSWORD } from '../../../server/world/cast';

/**
 * Returns right after the press, without waiting for an outcome, so each test can step in while
 * the sign-in is still running.
 */
async function logIn(login: string, password: string) {
  openLogin();
  await type('Enter ID', login);
  await type('Password', password);
  await press('LOG IN');
}

test('a double press asks once, and a wrong password leaves what was typed', async () => {
  await logIn('rahim', 'wrong');
  await press('LOG IN');
  await see('Invalid user. Try again!');
  // The second press falls into the running sign-in and must not start another request.
  expect(sandbox.received('/AuthApps/GetUrlByUser')).toHaveLength(1);
  expect(screen.getByLabelText('Enter ID')).toHaveDisplayValue('rahim');
});

test.each([
  ['nobody', undefined, 'Invalid user. Try again!'],
  ['rahim', 'dead', 'Something went wrong.'],
] as const)(
  'the sign-in of %s (trouble: %p) never fails without a word',
  async (login, trouble, said) => {
    // Without trouble the server answers normally, and the unknown login itself is what fails.
    if (trouble) sandbox.next({ path: '/GetUrlByUser', do: trouble });
    await logIn(login, PASSWORD);
    await see(said);
    expect(screen.getByLabelText('Enter ID')).toHaveDisplayValue(login);
  },
);

test('an empty field sends nothing', async () => {
  await logIn('rahim', '');
  // Lets pending work finish first; otherwise the check could pass before a wrongly sent request
  // had gone out.
  await act(async () => {});
  expect(sandbox.received()).toEqual([]);
});

/** An answer that waits until it is released. */
async function logInSlowly(login: string) {
  sandbox.next({ path: '/AuthApps/Login', do: 'stall', held: true });
  await logIn(login, PASSWORD);
  // Waits until the request has arrived, so that what a test does next happens during the sign-in
  // and not before it.
  await waitFor(() => expect(sandbox.received('/AuthApps/Login')).toHaveLength(1));
}

test('whoever types over a slow sign-in gets in, and not the one before', async () => {
  await logInSlowly('farida');
  // Editing the field calls off the first sign-in. Its answer is released only after the second
  // user is in, which is the order that could overwrite the store.
  await retype('Enter ID', 'imran');
  await press('LOG IN');
  await see('Login Successfully');
  sandbox.release();
  await allAnswered();
  expect(rootStore.user.strLoginId).toBe('imran');
});

test.each([/Check Status/, /Recover Password/, /Register/])(
  'a late answer opens nothing over what %p has opened',
  async (link) => {
    await logInSlowly('farida');
    await press(link);
    // The view is noted before the release, because the three links lead to different places and
    // "Register" only opens a sheet.
    const place = onView();
    sandbox.release();
    await allAnswered();
    expect([onView(), rootStore.user.token]).toEqual([place, null]);
  },
);

test('a user without a shell is greeted and kept, and the next can sign in', async () => {
  await logIn('trial', PASSWORD);
  await see('Login Successfully');
  // The user is in the store although the view is still "Login": success does not depend on having
  // somewhere to go.
  expect([onView(), rootStore.user.intUserTypeId]).toEqual(['Login', 3]);

  await type('Enter ID', 'ambertide');
  await type('Password', PASSWORD);
  await press('LOG IN');
  await waitFor(() => expect(NavigationService.openRoutes()).toEqual(['SupDrawer']));
});

test('signing out leaves "Login" alone, with the login id after a change of password', async () => {
  await openApp({ as: 'rahim', at: ['ChangePasswordMainIndex'] });
  await act(async () => signOut({ fromReset: true, email: 'rahim' }));
  // Just one route may remain, so that going back cannot lead to a screen of the user who has
  // left.
  expect(NavigationService.openRoutes()).toEqual(['Login']);
  expect(screen.getByLabelText('Enter ID')).toHaveDisplayValue('rahim');
});

test('a supplier who registers is sent on with the type of partner', async () => {
  openLogin();
  await press(/Register/);
  await press('Supplier');
  expect(onView()).toBe('CustomerRegDirection');
});

test('a code may be typed on a Bengali keyboard', async () => {
  await logIn('mitu', PASSWORD);
  await screen.findByLabelText('One-time code');
  // The Bengali digits become Latin ones and the blank between them is dropped, which leaves
  // exactly six characters.
  await type('One-time code', '১২৩ ৪৫৬');
  expect(screen.getByLabelText('One-time code')).toHaveDisplayValue('123456');
});

test('a code can be resent once, and again a minute after its answer', async () => {
  await logIn('mitu', PASSWORD);
  const resend = await screen.findByRole('button', { name: /Resend OTP/ });
  await type('One-time code', '123');
  // Three of six digits are not enough to send.
  expect(screen.getByRole('button', { name: 'Log In' })).toBeDisabled();

  // The clock is faked only now, after the slow steps of signing in. It still runs on with real
  // time, and `nextTick` and `setImmediate` stay real so that pending answers can get through.
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate'] });
  fireEvent.press(resend);
  fireEvent.press(resend);
  // One mail came with the sign-in and one with the resend, so the second of the two quick presses
  // sent nothing.
  await waitFor(() => expect(sandbox.mail()).toHaveLength(2));
  await act(() => jest.advanceTimersByTimeAsync(55_000));
  expect(resend).toBeDisabled();
  // With faked timers, `waitFor` moves the clock on by its interval, so the limit of 120 seconds
  // is not really waited for.
  await waitFor(() => expect(resend).toBeEnabled(), { timeout: 120_000, interval: 1000 });
  expect(sandbox.mail()).toHaveLength(2);
  jest.useRealTimers();

  // After a failure the link stays free, and the code that came last still counts.
  sandbox.next({ path: 'GetLoginOTP', do: 'fail' });
  await tap(/Resend OTP/);
  await see(/^The code could not be sent/);
  expect(resend).toBeEnabled();
  await retype('One-time code', sandbox.mail().at(-1)!.code);
  await press('Log In');
  await see('Login Successfully');
});

test('a code that was not mailed says so, and can be asked for at once', async () => {
  sandbox.next({ path: 'GetLoginOTP', do: 'fail' });
  await logIn('mitu', PASSWORD);
  await see(/^The code could not be sent/);
  // No mail went out, so there is no minute to wait as there is after a successful resend.
  expect(await screen.findByRole('button', { name: /Resend OTP/ })).toBeEnabled();
});
