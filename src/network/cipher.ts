import { secretKey } from '@/config';
import { textCipher } from '@/platform/textCipher';

// The servers use the key as the vector too, for every message.
const cipher = textCipher(secretKey, secretKey);

export const makeEncryption = (text: string) => cipher.encrypt(text);

/** Throws on anything but the ciphertext of JSON. */
export function makeDecryption(ciphertext: unknown): unknown {
  if (typeof ciphertext !== 'string') throw new Error('Not a ciphertext');
  return JSON.parse(cipher.decrypt(ciphertext));
}
