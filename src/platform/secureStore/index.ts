import { createMMKV } from 'react-native-mmkv';
import { secureStorageKey } from '@/config';
import type { SecureStore } from './types';

export const mmkv: SecureStore = createMMKV({
  id: 'mmkv.default',
  encryptionKey: secureStorageKey,
  // The default, AES-128, takes no key longer than 16 characters.
  encryptionType: 'AES-256',
});
