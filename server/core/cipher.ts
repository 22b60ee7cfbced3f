import { createCipheriv, createDecipheriv } from 'node:crypto';

// The key is also the initialisation vector.
const key = process.env.EXPO_PUBLIC_SECRET_KEY || 'sandbox-cipher-k';

export function encipher(text: string) {
  const cipher = createCipheriv('aes-128-cbc', key, key);
  return Buffer.concat([cipher.update(text, 'utf8'), cipher.final()]).toString('base64');
}

export function decipher(base64: string) {
  // Node skips what is not Base64; the real servers do not.
  if (!/^[A-Za-z0-9+/]+={0,2}$/.test(base64)) throw new Error('Not ciphertext');
  const cipher = createDecipheriv('aes-128-cbc', key, key);
  return Buffer.concat([cipher.update(base64, 'base64'), cipher.final()]).toString('utf8');
}
