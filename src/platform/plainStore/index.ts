/*
 * Keeps string pairs in an MMKV store of their own, which `clear` empties whole.
 */
import { createMMKV } from 'react-native-mmkv';
import type { PlainStore } from './types';

const store = createMMKV({ id: 'plain' });

export const plainStore: PlainStore = {
  get: (key) => store.getString(key),
  set: (key, value) => store.set(key, value),
  clear: () => store.clearAll(),
};
