import { cbc } from '@noble/ciphers/aes.js';
import { base64Of, bytesOf } from './base64';

const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { fatal: true });

/**
 * AES-CBC with PKCS#7 padding between a text and Base64: synchronous, and the same code everywhere.
 * The key has 16 or 32 ASCII characters, the vector 16. `decrypt` throws on all but a ciphertext.
 */
export function textCipher(key: string, vector: string) {
  const [keyBytes, vectorBytes] = [encoder.encode(key), encoder.encode(vector)];
  const aes = () => cbc(keyBytes, vectorBytes);
  return {
    encrypt: (text: string) => base64Of(aes().encrypt(encoder.encode(text))),
    decrypt: (base64: string) => decoder.decode(aes().decrypt(bytesOf(base64))),
  };
}
