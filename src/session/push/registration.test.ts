/*
 * Runs push registration and its removal at sign-out against the sandbox server, and judges them
 * by the phones that server lists and the requests it received. Rahim is signed in before each
 * test. The jobs run one after another in a queue that outlives a test, and the confirmed token is
 * module state. So each test ends with a sign-out, which forgets that token, and waits for the
 * queue to empty.
 */
import { sandbox } from '@testing/sandbox';
import { notifications } from '@/platform/notifications';
import { plainStore } from '@/platform/plainStore';
import { push } from '@/platform/push';
import { rootStore } from '@/store/RootStore';
import { signOut } from '../signOut';
import { onDisplayNotification } from './arrival';
import { createFCMToken } from './operations';
import { pushSettled, registerForPush } from './registration';

const CREATE = '/PushNotify/PushNotifyDeviceRegistration';

const phones = () => sandbox.phones().map(({ login, token }) => `${login} ${token}`);

beforeEach(() => rootStore.userInfoSave(sandbox.userRecord('rahim')));
// The spies go first, so that the removal begun by the sign-out reads the device's usual push
// token and not one that a test made up.
afterEach(() => {
  jest.restoreAllMocks();
  signOut();
  return pushSettled();
});

test('the device is registered once, however often a shell is shown', async () => {
  await Promise.all([registerForPush(), registerForPush()]);
  await registerForPush();
  expect(phones()).toEqual(['rahim test-phone']);
  // The two requests are the lookup of the device's holders and the creation. The second and third
  // calls wait their turn, find the token equal to the confirmed one and send nothing.
  expect(sandbox.received('/PushNotify/')).toHaveLength(2);
});

test('a refused registration is sent once more, and again at the next showing', async () => {
  // Two refusals use up both sends of one registration. The token then stays unconfirmed, which is
  // why the next call goes through the whole claim again.
  sandbox.next({ path: CREATE, do: 'refuse', times: 2 });
  await registerForPush();
  expect(sandbox.received(CREATE)).toHaveLength(2);
  await registerForPush();
  expect(phones()).toEqual(['rahim test-phone']);
});

test('an expired token does not leave the device unregistered', async () => {
  sandbox.expire('rahim', 'access');
  await registerForPush();
  expect(phones()).toEqual(['rahim test-phone']);
});

test('a registration ends where its user leaves', async () => {
  sandbox.next({ path: 'GetAllPushNotify', do: 'stall', ms: 150 });
  const registering = registerForPush();
  // Signing out before the lookup has reached the server would end the job too early and prove
  // nothing about the step between lookup and creation.
  while (sandbox.received('GetAllPushNotify').length === 0) await new Promise(setImmediate);
  signOut();
  // Somebody is signed in again when the lookup is answered, so the job has to compare with the
  // user who asked. Merely finding a user would send Rahim's registration with Nadia's token.
  rootStore.userInfoSave(sandbox.userRecord('nadia'));
  await registering;
  expect(sandbox.received(CREATE)).toEqual([]);
});

test('a phone whose removal was lost shows nothing more, and a message brings the removal about', async () => {
  const show = jest.spyOn(notifications, 'show');
  const message = { data: { title: 'A request' } };
  await registerForPush();
  await onDisplayNotification(message);
  expect(show).toHaveBeenCalledTimes(1);

  // The removal makes two calls when the kept and the current token agree, hence two failures.
  // With no answer to the last one, it is held in memory for a later try.
  sandbox.next({ path: '/DeletePushNotifyDeviceRegistration', do: 'dead', times: 2 });
  signOut();
  await pushSettled();
  expect(phones()).toEqual(['rahim test-phone']);

  // The sign-out has emptied the plain store, so the device no longer counts as registered and the
  // message stays hidden. The same message sets off the held removal, which is finished when the
  // handler is.
  await onDisplayNotification(message);
  expect(show).toHaveBeenCalledTimes(1);
  expect(phones()).toEqual([]);
});

test('whoever had the device before stops getting messages on it', async () => {
  const nadia = sandbox.userRecord('nadia');
  // Sent with Nadia's own record while Rahim is the stored user, so the server has her as holder
  // of the very token that Rahim is about to claim.
  await createFCMToken.as(nadia)({
    intId: 0,
    intEmployeeId: nadia.intEmployeeId,
    strDeviceId: 'test-phone',
    dteCreatedAt: '2026-01-01T00:00:00.000Z',
    isActive: true,
  });
  await registerForPush();
  expect(phones()).toEqual(['rahim test-phone']);
});

test('a new push token replaces the old one, but only once that is removed', async () => {
  await registerForPush();
  jest.spyOn(push, 'token').mockResolvedValue('new-phone');

  // The job stops before it stores the new token. Had it stored that first, the old token would be
  // forgotten here and its removal could not be tried again.
  sandbox.next({ path: '/DeletePushNotifyDeviceRegistration', do: 'refuse' });
  await registerForPush();
  expect([phones(), plainStore.get('fcmtoken')]).toEqual([['rahim test-phone'], 'test-phone']);

  await registerForPush();
  expect([phones(), plainStore.get('fcmtoken')]).toEqual([['rahim new-phone'], 'new-phone']);
});

test.each([
  ['permission', () => jest.spyOn(notifications, 'requestPermission').mockResolvedValue(false)],
  ['a push token', () => jest.spyOn(push, 'token').mockResolvedValue('')],
])('nothing is sent without %s', async (_, arrange) => {
  // A denied permission ends the call before it joins the queue; an empty token ends it inside the
  // job, ahead of the lookup.
  arrange();
  await registerForPush();
  expect(sandbox.received('/PushNotify/')).toEqual([]);
});
