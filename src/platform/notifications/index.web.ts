import { createTray, PRESSED, type TrayEntry } from './tray.web';
import { plainStore } from '../plainStore';
import type { Notifications, PushMessage } from '../push/types';

// Both are stored: like a phone's, they outlive the app.
const TRAY = 'tray';
const BADGE = 'badge';

const listeners = new Set<(message: PushMessage) => void>();

// Read at once: the navigator is about to rewrite the address.
const launchedBy = new URLSearchParams(window.location.search).get(PRESSED);

const tray = createTray((id) => {
  const message = take(id);
  if (message) listeners.forEach((listener) => listener(message));
});

const entries = () => JSON.parse(plainStore.get(TRAY) ?? '[]') as TrayEntry[];

function keep(kept: TrayEntry[]) {
  plainStore.set(TRAY, JSON.stringify(kept));
  tray.draw(kept);
}

function take(id: string | null) {
  const pressed = entries().find((entry) => entry.id === id);
  if (pressed) keep(entries().filter((entry) => entry.id !== id));
  return pressed?.message;
}

/** There is no icon to carry the number: it stands in `<html data-badge>`. */
function drawBadge() {
  document.documentElement.dataset.badge = String(notifications.getBadge());
}

export const notifications: Notifications = {
  requestPermission: async () => true,

  async show(message) {
    keep([{ id: Math.random().toString(36).slice(2), message }, ...entries()]);
    tray.unfold();
  },

  cancelAll: async () => keep([]),

  getBadge: () => Number(plainStore.get(BADGE) ?? 0),

  async setBadge(count) {
    plainStore.set(BADGE, String(count));
    drawBadge();
  },

  takeLaunchPress: () => take(launchedBy),

  onPress(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

export const { cancelAll, setBadge } = notifications;

tray.draw(entries());
drawBadge();
