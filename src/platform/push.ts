import {
  getMessaging,
  getToken,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import type { Push, PushMessage } from './pushTypes';

// Firebase receives and `notifications` shows. Alone, expo-notifications would show each of the
// servers' messages twice, the first time without its text.
export const push: Push = {
  token: () => getToken(getMessaging()),
  onBackgroundMessage: (handle) =>
    setBackgroundMessageHandler(getMessaging(), (message) => handle(message as PushMessage)),
};
