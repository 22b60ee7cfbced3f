import {
  getInitialNotification,
  getMessaging,
  getToken,
  onNotificationOpenedApp,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import type { Push, PushMessage } from './types';

let lastPressed: string | undefined;

/** Firebase keeps a press that it has reported as an event, and answers it again as the launch. */
function take(message: { messageId?: string } | null) {
  if (!message || message.messageId === lastPressed) return undefined;
  lastPressed = message.messageId;
  return message as PushMessage;
}

// Firebase receives and `notifications` shows. Alone, expo-notifications would show each of the
// servers' messages twice, the first time without its text.
export const push: Push = {
  token: () => getToken(getMessaging()),
  onBackgroundMessage: (handle) =>
    setBackgroundMessageHandler(getMessaging(), (message) => handle(message as PushMessage)),
  takeLaunchPress: () => getInitialNotification(getMessaging()).then(take, () => undefined),
  onPress: (listener) =>
    onNotificationOpenedApp(getMessaging(), (pressed) => {
      const message = take(pressed);
      if (message) listener(message);
    }),
};
