/*
 * Keeps string pairs in `localStorage`, which the whole origin shares, so `clear` removes only
 * prefixed keys.
 */
import type { PlainStore } from './types';

const PREFIX = 'plain.';

export const plainStore: PlainStore = {
  get: (key) => localStorage.getItem(PREFIX + key) ?? undefined,
  set: (key, value) => localStorage.setItem(PREFIX + key, value),
  clear() {
    // `Object.keys` is a finished list, so removing inside the loop skips nothing.
    for (const key of Object.keys(localStorage)) {
      if (key.startsWith(PREFIX)) localStorage.removeItem(key);
    }
  },
};
