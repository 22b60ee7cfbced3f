/*
 * Keeps encrypted texts in the browser's `localStorage`, under a prefix that sets them apart from
 * other entries. `set` puts the vector before the ciphertext, and `getString` cuts the entry at
 * the same length.
 */
import { secureStorageKey } from '@/config';
import { base64Of } from '../textCipher/base64';
import type { SecureStore } from './types';
import { textCipher } from '../textCipher';

const PREFIX = 'mmkv.default/';
const VECTOR_LENGTH = 16;

const cipherWith = (vector: string) => textCipher(secureStorageKey.padEnd(32), vector);

/** The phone's package cannot encrypt in a browser. Each entry is a fresh vector and a ciphertext. */
export const mmkv: SecureStore = {
  getString(key) {
    const entry = localStorage.getItem(PREFIX + key);
    if (!entry) return undefined;
    return cipherWith(entry.slice(0, VECTOR_LENGTH)).decrypt(entry.slice(VECTOR_LENGTH));
  },

  set(key, text) {
    // Base64 makes 4 characters of 3 bytes, so 12 random bytes give exactly 16, without padding.
    const vector = base64Of(crypto.getRandomValues(new Uint8Array((VECTOR_LENGTH / 4) * 3)));
    localStorage.setItem(PREFIX + key, vector + cipherWith(vector).encrypt(text));
  },

  remove: (key) => localStorage.removeItem(PREFIX + key),

  clearAll() {
    // `Object.keys` is a finished list, so removing entries on the way skips none.
    for (const key of Object.keys(localStorage)) {
      if (key.startsWith(PREFIX)) localStorage.removeItem(key);
    }
  },
};
