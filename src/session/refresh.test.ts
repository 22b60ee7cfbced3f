/*
 * Checks what happens to the session when calls are answered with a 401: how many refreshes and
 * repeats go out, and who is signed in afterwards. The sandbox lets tokens expire, spoils or
 * delays chosen answers, and counts the requests. Salma is stored before each test, and the
 * sign-out after it is awaited so that its push removal cannot run into the next one.
 */
import { sandbox } from '@testing/sandbox';
import { createRootStore, rootStore } from '@/store/RootStore';
import { restore } from '@/store/snapshot';
import { getMenuPermissionAPI } from './operations';
import { pushSettled } from './push/registration';
import { refresh, withFreshToken } from './refresh';
import { signOut } from './signOut';

const REFRESH = '/Auth/GenerateRefreshToken';
const MENU = '/Auth/GetMenuListPermissionWiseApps';

const enter = (login: string) => rootStore.userInfoSave(sandbox.userRecord(login));
const askMenu = () => withFreshToken(() => getMenuPermissionAPI(rootStore.user.intEmployeeId));

beforeEach(() => enter('salma'));
afterEach(() => {
  signOut();
  return pushSettled();
});

test('calls that meet a 401 together or late share one refresh, which a restart finds', async () => {
  sandbox.expire('salma', 'access');
  // One of the three calls gets its 401 about 150 ms after the others, when their refresh may
  // already be over. It has to use the new token instead of asking for another.
  sandbox.next({ path: MENU, do: 'stall', ms: 150 });

  const answers = await Promise.all([askMenu(), askMenu(), askMenu()]);

  expect(answers.map(Array.isArray)).toEqual([true, true, true]);
  expect(sandbox.received(REFRESH)).toHaveLength(1);
  // Nothing here saves explicitly, so the refresh must have written the new pair itself. As a
  // refresh token works once, a restart with the old pair could not renew it.
  const restarted = createRootStore();
  restore(restarted);
  expect(restarted.user).toEqual(rootStore.user);
});

test('a server that refuses every fresh token is asked twice and no more', async () => {
  // Nine refusals are more than the client should use up, so the count of two shows that it
  // stopped by itself: the call and one repeat.
  sandbox.next({ path: MENU, do: 401, times: 9 });
  expect(await askMenu()).toBe(401);
  expect(sandbox.received(MENU)).toHaveLength(2);
});

test.each(['refresh', 'everything'] as const)(
  'a user who has lost %s is signed out',
  async (lost) => {
    sandbox.expire('salma', lost);
    await askMenu();
    expect(rootStore.userInfo).toBeUndefined();
  },
);

test.each(['dead', 'fail', 'html', 'refuse'] as const)(
  'a refresh that ends as "%s" signs nobody out, and the next one works',
  async (trouble) => {
    sandbox.expire('salma', 'access');
    sandbox.next({ path: REFRESH, do: trouble });
    // The caller gets its original 401 back. The second call can only succeed if Salma's token
    // pair is still stored and the failed refresh is no longer shared.
    expect(await askMenu()).toBe(401);
    expect(await askMenu()).toBeInstanceOf(Array);
  },
);

test("the late answers to one user's calls leave the next user alone", async () => {
  sandbox.next({ path: MENU, do: 406, ms: 50 });
  sandbox.next({ path: REFRESH, do: 'stall', ms: 50 });
  // Both requests are under way before the sign-out, and their delayed answers arrive when Zahid
  // is in.
  const late = Promise.all([askMenu(), refresh()]);
  signOut();
  enter('zahid');
  const zahid = rootStore.user;

  await late;
  // Compared by identity, so even a new record with equal fields would count as a change.
  expect(rootStore.user).toBe(zahid);
});
