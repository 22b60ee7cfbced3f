/*
 * Drives the shared unread count through a signed-in user, scripted server answers and the hook
 * that the bells read. The count is module state and outlasts a test, so `bellAt` signs out and in
 * again before it loads.
 */
import { act, renderHook } from '@testing-library/react-native';
import { sandbox } from '@testing/sandbox';
import { delay } from '@/platform/clock';
import { rootStore } from '@/store/RootStore';
import { unread, useUnread } from './unread';

const path = '/Notification/GetNotificationCount';

async function bellAt(answer: number) {
  rootStore.logout();
  rootStore.userInfoSave(sandbox.userRecord('rahim'));
  const { result } = renderHook(useUnread);
  sandbox.next({ path, do: 'answer', answer });
  // The first call sets `asking` before it yields, so the second gets the same promise: one
  // request reaches the server, and 5 is set once, not added twice.
  await act(() => Promise.all([unread.load(), unread.load()]));
  return result;
}

test('one call replaces the count, an event adds to it, a failed call shows none', async () => {
  const bell = await bellAt(5);
  act(() => unread.add(3));
  expect([bell.current, sandbox.received(path).length]).toEqual([8, 1]);

  sandbox.next({ path, do: 'fail' });
  await act(unread.load);
  expect(bell.current).toBe(0);
});

test('406 unread notifications are a count, and sign nobody out', async () => {
  expect((await bellAt(406)).current).toBe(406);
});

test.each([
  ['the bell is pressed', unread.zero],
  ['somebody else signs in', () => rootStore.userInfoSave(sandbox.userRecord('nadia'))],
])('a count that is on its way when %s is dropped', async (_, meanwhile) => {
  const bell = await bellAt(5);
  sandbox.next({ path, do: 'answer', answer: 6 });
  const late = unread.load();
  act(meanwhile);
  // Where the pending promise never settles, the delay ends the wait after 300 ms.
  await act(() => Promise.race([late, delay(300)])); // whoever has left hears nothing
  expect(bell.current).toBe(0);
});
