import { notifications } from '@/platform/notifications';
import type { PushMessage } from '@/platform/push/types';
import { isRegistered, removeAgain } from './registration';

/**
 * Shows a message that arrived while the app was not in front, unless it is empty or on show. After a
 * sign-out that the servers have not heard of, it is the last user's: nobody here is to read it.
 */
export async function onDisplayNotification(message: PushMessage) {
  if (!isRegistered()) return removeAgain();
  if (!message.data?.title && !message.data?.body) return;
  await notifications.setBadge(notifications.getBadge() + 1);
  if (!message.notification) await notifications.show(message);
}
