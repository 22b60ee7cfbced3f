/*
 * Checks that a pressed message is taken once, and by the right one of two modules: `push` for
 * what Firebase reports, `notifications` for what the app has shown itself. Firebase and
 * expo-notifications are mocks that are handed their answers.
 */
import { getInitialNotification, onNotificationOpenedApp } from '@react-native-firebase/messaging';
import * as System from 'expo-notifications';
import { notifications } from '../notifications';
import { push } from './index';

const message = (messageId: string) => ({
  messageId,
  data: { routeName: 'Leave' },
  fcmOptions: {},
});

test('a press that Firebase has reported is not taken for the next launch', async () => {
  const listener = jest.fn();
  push.onPress(listener);
  // Calls the handler that `onPress` has just registered, as Firebase would on a press. This
  // leaves 'first' as the last id taken.
  jest.mocked(onNotificationOpenedApp).mock.lastCall?.[1](message('first'));
  expect(listener.mock.calls).toEqual([[message('first')]]);

  jest
    .mocked(getInitialNotification)
    .mockResolvedValueOnce(message('first'))
    .mockResolvedValueOnce(message('second'));
  // The queued answers come in order: 'first' is known already and is dropped, 'second' is new.
  expect(await push.takeLaunchPress()).toBeUndefined();
  expect(await push.takeLaunchPress()).toEqual(message('second'));
});

test.each([
  ['our own notification', 'channel', message('')],
  ['an intent that any app can send', 'push', undefined],
])('a launch by %s', (_, type, taken) => {
  // Only the trigger's type differs between the two cases, so it alone decides whether the message
  // is taken.
  const request = { identifier: type, trigger: { type }, content: { data: { data: message('') } } };
  jest.mocked(System.getLastNotificationResponse).mockReturnValueOnce({
    actionIdentifier: System.DEFAULT_ACTION_IDENTIFIER,
    notification: { request },
  } as unknown as System.NotificationResponse);
  expect(notifications.takeLaunchPress()).toEqual(taken);
});
