import * as System from 'expo-notifications';
import { plainStore } from '../plainStore';
import type { Notifications, PushMessage } from '../push/types';

const VIBRATION = [300, 500];

// The system forgets the number with the process, and each message may start a new one.
const BADGE = 'badge';

let lastPressed: string | undefined;

/** The press that starts the app is reported twice: as the last response and as an event. */
function take(response: System.NotificationResponse | null) {
  if (response?.actionIdentifier !== System.DEFAULT_ACTION_IDENTIFIER) return undefined;
  const { identifier, content, trigger } = response.notification.request;
  System.clearLastNotificationResponse();
  // Presses on Firebase's own notifications show up here too, read unchecked from an intent that
  // any app can send. `push` reports the true ones.
  if (trigger && 'type' in trigger && trigger.type === 'push') return undefined;
  if (identifier === lastPressed) return undefined;
  lastPressed = identifier;
  return content.data?.data as PushMessage | undefined;
}

export const notifications: Notifications = {
  requestPermission: async () => (await System.requestPermissionsAsync()).granted,

  async show(message) {
    const { title, body, sound, name, channelId: named } = message.data ?? {};
    const channelId = named || 'default';
    await System.setNotificationChannelAsync(channelId, {
      name: name || channelId,
      // The phone's own sound is asked for by naming none: "default" would be looked for as a file.
      ...(sound && sound !== 'default' && { sound }),
      importance: System.AndroidImportance.HIGH,
      showBadge: true,
      enableVibrate: true,
      vibrationPattern: VIBRATION,
      enableLights: true,
      lightColor: '#FF0000',
    });
    await System.scheduleNotificationAsync({
      content: { title, body, vibrate: VIBRATION, data: { data: message } },
      trigger: { channelId },
    });
  },

  cancelAll: () => System.dismissAllNotificationsAsync(),

  getBadge: () => Number(plainStore.get(BADGE) ?? 0),

  async setBadge(count) {
    plainStore.set(BADGE, String(count));
    await System.setBadgeCountAsync(count);
  },

  takeLaunchPress: () => take(System.getLastNotificationResponse()),

  onPress(listener) {
    const subscription = System.addNotificationResponseReceivedListener((response) => {
      const message = take(response);
      if (message) listener(message);
    });
    return () => subscription.remove();
  },
};

export const { cancelAll, setBadge } = notifications;
