/*
 * Signs users in and out and looks at what remains in two places: on the device, in the snapshot,
 * plain store, badge and files, and on the sandbox server, in its list of registered phones. The
 * device's stores are emptied at once, while the server is told in the background. Tests therefore
 * wait for the push queue before they read that list.
 */
import { waitFor } from '@testing-library/react-native';
import { sandbox } from '@testing/sandbox';
import { notifications } from '@/platform/notifications';
import { plainStore } from '@/platform/plainStore';
import { createRootStore, rootStore } from '@/store/RootStore';
import { keepSaving, restore, saveNow } from '@/store/snapshot';
import { pushSettled, registerForPush } from './push/registration';
import { signOut } from './signOut';

const registered = () => sandbox.phones().map(({ login }) => login);

/**
 * The user is stored at once; the promise covers the registration alone.
 */
function enter(login: string) {
  rootStore.userInfoSave(sandbox.userRecord(login));
  return registerForPush();
}

afterEach(() => {
  signOut();
  return pushSettled();
});

// Jest's Babel transform lifts this call above the imports, so the modules loaded there already
// get the mock.
jest.mock('react-native-blob-util');
const { fs } = jest.requireMock<{ default: { fs: { unlink: jest.Mock } } }>(
  'react-native-blob-util',
).default;

test('nothing of the user stays on the device, whatever is saved afterwards', async () => {
  const stopSaving = keepSaving();
  await enter('rahim');
  // Puts a snapshot with the user into storage, so that there is something to wipe.
  saveNow();
  await notifications.setBadge(3);
  rootStore.menuTabSave({ isLoad: true });

  signOut();
  // Changes the store while saving is still on. Whatever this writes must not bring the user back.
  rootStore.menuTabSave({ isLoad: false });
  stopSaving();

  const restarted = createRootStore();
  restore(restarted);
  expect(restarted.userInfo).toBeUndefined();
  expect(plainStore.get('fcmtoken')).toBeUndefined();
  expect(notifications.getBadge()).toBe(0);
  // photos that were never sent, and a card that was
  const kept = ['/cache/ImagePicker', '/card/files/../cache/VCARD17.jpg'];
  // The sign-out does not wait for the files to be deleted, so the test has to.
  await waitFor(() => expect(fs.unlink.mock.calls.flat()).toEqual(expect.arrayContaining(kept)));
  expect(fs.unlink).not.toHaveBeenCalledWith('/card/files/../cache/index');
});

test.each([
  ['a live token', () => {}],
  ['an expired token', () => sandbox.expire('salma', 'access')],
])("the user's messages stop, with %s", async (_, arrange) => {
  await enter('salma');
  expect(registered()).toEqual(['salma']);
  // Runs after the registration, so that the expired token meets the removal alone. Its first call
  // then gets a 401, and the token pair is renewed for the leaving user before the device is
  // deleted.
  arrange();

  signOut();
  await pushSettled();
  expect(registered()).toEqual([]);
});

test("a slow wipe does not take the next user's registration with it", async () => {
  await enter('rahim');
  // Holds up the first call of Rahim's removal, so Nadia's registration is queued behind it. Both
  // name "test-phone": if hers went first, his removal would delete it.
  sandbox.next({ path: 'ByDeviceIdNEmpId', do: 'stall', ms: 150 });

  signOut();
  await enter('nadia');

  expect(registered()).toEqual(['nadia']);
  // The sign-out cleared this key before Nadia's job set it, and the slow removal must not clear
  // it again.
  expect(plainStore.get('fcmtoken')).toBe('test-phone');
  expect(rootStore.user.strLoginId).toBe('nadia');
});
