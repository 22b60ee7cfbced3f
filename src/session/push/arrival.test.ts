/*
 * Sends messages through `onDisplayNotification` and the app's own notifications module, with only
 * the system's package mocked. The badge is kept from one test to the next, so the second sets it
 * back to 0.
 */
import { notifications } from '@/platform/notifications';
import { plainStore } from '@/platform/plainStore';
import { onDisplayNotification } from './arrival';

jest.mock('expo-notifications');
beforeEach(() => plainStore.set('fcmtoken', 'test-phone'));
const system = jest.requireMock<Record<string, jest.Mock>>('expo-notifications');

test('each message raises the badge, shows on its own channel, and comes back once when pressed', async () => {
  const messages = ['leave', 'movement', undefined].map((channelId) => ({
    data: { channelId, title: 'A request' },
  }));
  // All four run at once, yet no count is lost. The one without title and body returns before the
  // badge is raised, hence 3.
  await Promise.all([...messages, { data: {} }].map(onDisplayNotification));

  const shown = system.scheduleNotificationAsync?.mock.calls.map(([request]) => request) ?? [];
  expect(shown.map(({ trigger }) => trigger.channelId)).toEqual(['leave', 'movement', 'default']);
  expect(system.setBadgeCountAsync).toHaveBeenLastCalledWith(3);

  system.getLastNotificationResponse?.mockReturnValue({
    actionIdentifier: 'default',
    notification: { request: { identifier: 'first', content: shown[0].content } },
  });
  expect(notifications.takeLaunchPress()).toEqual(messages[0]);
  // The system still answers with the same response, so the module itself has to remember that it
  // was taken.
  expect(notifications.takeLaunchPress()).toBeUndefined();
});

test('a message that the push service has shown is counted, and not shown again', async () => {
  // The first test's calls would otherwise count here.
  jest.clearAllMocks();
  await notifications.setBadge(0);
  await onDisplayNotification({
    notification: { title: 'A request' },
    data: { title: 'A request' },
  });
  expect(system.scheduleNotificationAsync).not.toHaveBeenCalled();
  expect(notifications.getBadge()).toBe(1);
});
