/*
 * Plays through refused tokens: when they are renewed, when a call is repeated and when the
 * sign-in ends. The sandbox lets tokens expire or holds answers back, and the requests counted on
 * the two paths show what `send` and `renew` did. The store and the renewal's own state outlive a
 * test, so salma is signed in before each one and the store is logged out after it.
 */
import { sandbox } from '@testing/sandbox';
import { erpQuillmoranURL, ocrURL, openMap } from '@/config';
import { clock } from '@/platform/clock';
import { createRootStore, rootStore } from '@/store/RootStore';
import { restore } from '@/store/snapshot';
import { httpRequest } from './httpRequest';
import { operation } from './operation';
import { onSignInEnded } from './signInEnd';

const REFRESH = '/Auth/GenerateRefreshToken';
const MENU = '/Auth/GetMenuListPermissionWiseApps';

const enter = (login: string) => rootStore.userInfoSave(sandbox.userRecord(login));
const query = () => ({ EmployeeId: rootStore.user.intEmployeeId });
const askMenu = operation({ get: MENU, query });
const refreshes = () => sandbox.received(REFRESH).length;

const ended = jest.fn();
// There is room for one listener. This one merely counts, so the user stays stored when a sign-in
// ends.
onSignInEnded(ended);

beforeEach(() => enter('salma'));
afterEach(() => {
  rootStore.logout();
  ended.mockClear();
  jest.restoreAllMocks();
});

test('calls of any kind that meet a 401 together or late share one refresh, which a restart finds', async () => {
  sandbox.expire('salma', 'access');
  // One refusal comes 150 ms late. If the token is replaced by then, that call is repeated without
  // another refresh.
  sandbox.next({ path: MENU, do: 'stall', ms: 150 });

  const answers = await Promise.all([
    askMenu(),
    operation({ get: MENU, query, failed: 'nothing', take: (body) => body })(),
    httpRequest({ url: MENU, data: query() }),
  ]);

  expect(answers.map(Array.isArray)).toEqual([true, true, true]);
  expect(refreshes()).toBe(1);
  // A new store filled from the snapshot stands for the restart: it finds the new pair because
  // `renew` saves at once.
  const restarted = createRootStore();
  restore(restarted);
  expect(restarted.user).toEqual(rootStore.user);
});

test('a server that refuses every fresh token gets one in a minute', async () => {
  sandbox.next({ path: MENU, do: 401, times: 9 });
  // The first call is refused, renews, is refused again and sets the pause; the second is refused
  // once and meets the pause. That makes 2 + 1 requests and 1 refresh.
  expect([await askMenu(), await askMenu()]).toEqual([401, 401]);
  expect([sandbox.received(MENU).length, refreshes()]).toEqual([3, 1]);

  // After 60,000 ms the pause is over, since `renew` holds back only while the time is below
  // `until`.
  jest.spyOn(clock, 'moment').mockReturnValue(new Date(Date.now() + 60_000));
  await askMenu();
  expect(refreshes()).toBe(2);
  expect(ended).not.toHaveBeenCalled();
});

test.each(['refresh', 'everything'] as const)('losing %s ends the sign-in', async (lost) => {
  sandbox.expire('salma', lost);
  await askMenu();
  expect(ended).toHaveBeenCalledTimes(1);
});

test.each(['dead', 'fail', 'html', 'refuse'] as const)(
  'a refresh that ends as "%s" signs nobody out, and the next one works',
  async (trouble) => {
    sandbox.expire('salma', 'access');
    sandbox.next({ path: REFRESH, do: trouble });
    // No tokens came, but the pair is not dead, so the 401 is handed on. The finished refresh has
    // left `running`, and the next call can start a new one.
    expect(await askMenu()).toBe(401);
    expect(await askMenu()).toBeInstanceOf(Array);
    expect(ended).not.toHaveBeenCalled();
  },
);

test('a 406 for the old token that overtakes the new one signs nobody out', async () => {
  sandbox.expire('salma', 'access');
  sandbox.next({ path: REFRESH, do: 'stall', ms: 300 });
  const first = askMenu();
  // Queued any earlier, the 406 could go to the first call instead of the second.
  while (refreshes() === 0) await new Promise(setImmediate);
  sandbox.next({ path: MENU, do: 406 });

  const answers = await Promise.all([first, askMenu()]);
  expect(answers.map(Array.isArray)).toEqual([true, true]);
  expect(ended).not.toHaveBeenCalled();
});

const askAt = (at: string) => operation({ get: MENU, at });

// The table is built before anybody signs in, so the rows of the named sender read the user inside
// a function.
test.each([
  ['the ERP', 401, 1, askAt(erpQuillmoranURL)],
  ['the ERP', 406, 0, askAt(erpQuillmoranURL)],
  ['the geocoder', 401, 0, askAt(openMap)],
  ['the card reader', 406, 0, askAt(ocrURL)],
  ['a named sender', 401, 0, () => askMenu.as(rootStore.user)()],
  ['a named sender', 406, 0, () => askMenu.as(rootStore.user)()],
] as const)('with %s a %i brings %i refresh and ends nothing', async (_, status, count, ask) => {
  sandbox.next({ path: MENU, do: status, times: 2 });
  expect(await ask()).toBe(status);
  // A refresh is followed by one repeat: a count of 1 means 2 requests, a count of 0 means 1.
  expect([sandbox.received(MENU).length, refreshes()]).toEqual([1 + count, count]);
  expect(ended).not.toHaveBeenCalled();
});

test.each([
  ['zahid', 406, MENU],
  ['salma', 401, MENU],
  ['zahid', 401, REFRESH],
] as const)('%s, who signs in next, is spared a %i and a late %s', async (next, status, late) => {
  sandbox.next({ path: MENU, do: status, ms: late === MENU ? 150 : 0 });
  sandbox.next({ path: REFRESH, do: 'stall', ms: 150 });
  const asking = operation({ get: MENU, query, answersAnyway: true })();
  // The user has to change while the late answer is still on its way.
  while (sandbox.received(late).length === 0) await new Promise(setImmediate);
  rootStore.logout();
  enter(next);
  const { user } = rootStore;

  expect(await asking).toBe(status);
  expect(rootStore.user).toBe(user);
  expect(sandbox.received(MENU)).toHaveLength(1);
  expect(ended).not.toHaveBeenCalled();
});

test.each([
  ['somebody else is in', () => enter('zahid')],
  ['the same person is back', () => enter('salma')],
  ['nobody is in', () => {}],
])('a step that waited for an answer is never taken once %s', async (_, next) => {
  const step = jest.fn();
  sandbox.next({ path: MENU, do: 'stall', held: true });
  // Either way of settling would run the step, so it stays uncalled only while the promise stays
  // pending.
  void askMenu().then(step).finally(step);
  while (sandbox.received(MENU).length === 0) await new Promise(setImmediate);
  rootStore.logout();
  next();
  sandbox.release();
  await askMenu.as(sandbox.userRecord('zahid'))(); // by now the first answer has come, too
  expect(step).not.toHaveBeenCalled();
});
