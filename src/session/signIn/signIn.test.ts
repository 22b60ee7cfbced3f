/*
 * Drives both ways of signing in, by password and by Google, from the typed or picked account to
 * the stored user and the opened shell. The sandbox plays the servers and can spoil or hold back
 * an answer, and a spy on the navigation tells which shell was opened. Each test starts with
 * nobody signed in. The last table needs no server: it compares typed codes with the answers that
 * carried them.
 */
import { waitFor } from '@testing-library/react-native';
import axios from 'axios';
import { sandboxURL } from '@/config';
import { GoogleSignin } from '@testing/phone';
import { sandbox } from '@testing/sandbox';
import { rootStore } from '@/store/RootStore';
import { PASSWORD } from '../../../server/world/cast';
import { editionOf } from '../edition';
import { NavigationService } from '../NavigationService';
import { isRightCode } from './code';
import { completeSignIn, signInByGoogle, signInByPassword } from './signIn';

const startOver = jest.spyOn(NavigationService, 'startOver');

beforeEach(() => {
  rootStore.logout();
  // "trial" gets no shell, so without this its row would still see the "SupDrawer" of the row
  // before.
  startOver.mockClear();
});

test.each([
  ['rahim', 'client', 'KyvDrawer'],
  ['ambertide', 'client', 'SupDrawer'],
  ['trial', 'client', undefined],
  ['salma', 'shared', 'EmpDrawer'],
  ['zahid', 'zub', 'EmpDrawer'],
])('%s is of the %s edition and lands in %s', async (login, edition, shell) => {
  // The blanks around both values must be gone by the time the login body is compared below.
  expect(await signInByPassword(` ${login} `, ` ${PASSWORD} `)).toEqual({ is: 'in' });

  const { user } = rootStore;
  // A user without a shell is signed in all the same: the result is "in", but the navigation is
  // not called.
  expect([editionOf(user), startOver.mock.lastCall?.[0].name]).toEqual([edition, shell]);
  expect(user.originalWorkplaceGroupId).toBe(user.intWorkplaceGroupId);
  expect(sandbox.received('/AuthApps/Login')[0]?.body).toEqual({
    strLoginId: login,
    strPassword: PASSWORD,
    intUrlId: 0,
    strUrl: user.strUrl,
    intAccountId: 1,
  });
});

test('no request of a sign-in lets the phone keep it, with the password in its address', async () => {
  await signInByPassword('rahim', PASSWORD);
  const received = sandbox.received();
  // Makes sure that the password really travels in an address here; otherwise the header check
  // below would guard nothing.
  expect(received[0]?.query).toMatchObject({ StrPassword: PASSWORD });
  expect(received.filter(({ headers }) => headers['cache-control'] !== 'no-store')).toEqual([]);
});

test("a manager stays one in the shared root's spelling", async () => {
  // Omar's answer carries the marker as `isSupNlmorManagement`. The sign-in copies a value other
  // than 0 to the spelling that the rest of the app reads.
  await signInByPassword('omar', PASSWORD);
  expect(rootStore.user.isSupNLMORManagement).toBeGreaterThan(0);
});

test.each([
  ['/GetUrlByUser', 'html', 'failed'],
  ['/AuthApps/Login', 'dead', 'failed'],
  ['/AuthApps/Login', 'refuse', 'refused'],
  ['/AuthApps/Login', 401, 'refused'],
] as const)('%s ending as %p leaves the sign-in %s, and nobody in', async (path, trouble, is) => {
  // An HTML page yields no tenant record, and a dead login no answer, so both count as "failed". A
  // 401 is an answer, but leaves just the `strUrl` in the merged record: no token and no status 0,
  // hence "refused".
  sandbox.next({ path, do: trouble });
  expect(await signInByPassword('rahim', PASSWORD)).toEqual({ is });
  expect(rootStore.userInfo).toBeUndefined();
});

test('a choice of accounts that ends late wipes nothing of whoever has signed in instead', async () => {
  // Unwanted from the start, so whether Google's window yields a token or fails, the wipe must not
  // run. It would sign Imran out, who is stored before this call ends.
  const late = signInByGoogle(() => false);
  rootStore.userInfoSave(sandbox.userRecord('imran'));
  expect(await late).toEqual({ is: 'stopped' });
  expect(rootStore.user.strLoginId).toBe('imran');
});

describe('Google, which on a phone hands out the account chosen last without asking', () => {
  /** Whom the person at the phone picks, one after the other. */
  let choices: string[];
  beforeEach(async () => {
    const { data } = await axios.get<{ idToken: string }[]>(`${sandboxURL}/google/accounts`);
    choices = data.map(({ idToken }) => idToken);
    let remembered: string | undefined;
    // Imitates the phone's memory: with the accounts A and B, `signIn` answers A again and again
    // until `signOut` empties `remembered`, and then B.
    Object.assign(GoogleSignin, {
      signIn: async () => ({
        type: 'success',
        data: { idToken: (remembered ??= choices.shift()) },
      }),
      hasPreviousSignIn: () => remembered !== undefined,
      signOut: async () => void (remembered = undefined),
    });
  });

  test('the next person is asked, though the one before was called off on a slow line', async () => {
    sandbox.next({ path: '/GetUrlByUserGmailId', do: 'stall', held: true });
    let isWanted = true;
    const first = signInByGoogle(() => isWanted);
    // The held answer has to be taken by the first attempt. Starting the second one sooner could
    // leave that one hanging instead.
    await waitFor(() => expect(sandbox.received('/GetUrlByUserGmailId')).toHaveLength(1));
    isWanted = false;
    expect(await signInByGoogle()).toEqual({ is: 'in' });
    expect(rootStore.user.strLoginId).toBe('salma');
    // The first attempt gets its answer after Salma is in. It must end without a wipe or a login
    // of its own.
    sandbox.release();
    expect(await first).toEqual({ is: 'stopped' });
  });

  test('or got no answer at the last step', async () => {
    // A missing answer ends as "failed" without the wipe that also signs out of Google. The
    // account must be forgotten in another way, or the second attempt would get the first person's
    // again.
    sandbox.next({ path: '/LoginOAuth2G', do: 'dead' });
    expect(await signInByGoogle()).toEqual({ is: 'failed' });
    expect(await signInByGoogle()).toEqual({ is: 'in' });
    expect(rootStore.user.strLoginId).toBe('salma');
  });
});

test('a record without a token completes nothing', () => {
  // The token is checked before anything is stored or opened.
  expect(completeSignIn({ ...sandbox.userRecord('mitu'), token: null })).toBe(false);
  expect(startOver).not.toHaveBeenCalled();
});

test.each([
  ['123456', { message: ' 123456 ' }, undefined, true],
  ['123456', { message: '123456' }, { message: '654321' }, false],
  ['654321', { message: '123456' }, { message: '654321' }, true],
  ['123456', { message: '123456' }, { statusCode: 500 }, true],
  ['', { message: '   ' }, undefined, false],
  ['', undefined, undefined, false],
  ['Failed', { statusCode: 500, message: 'Failed' }, undefined, false],
])('the code %p, after %j and then %j, is right: %p', (typed, first, latest, isRight) => {
  // Codes are trimmed on both sides. A later answer without a code, such as the status 500, leaves
  // the first code in force. Where neither answer holds one there is nothing to equal, so an empty
  // input is wrong too.
  expect(isRightCode(typed, first, latest)).toBe(isRight);
});
