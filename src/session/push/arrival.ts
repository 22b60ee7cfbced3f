import { notifications } from '@/platform/notifications';
import type { PushMessage } from '@/platform/push/types';

/** Shows a message that arrived while the app was not in front, unless it is empty or on show. */
export async function onDisplayNotification(message: PushMessage) {
  if (!message.data?.title && !message.data?.body) return;
  await notifications.setBadge(notifications.getBadge() + 1);
  if (!message.notification) await notifications.show(message);
}
