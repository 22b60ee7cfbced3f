/*
 * Holds the app's cipher to fixed ciphertexts and to Node's AES-128-CBC, then feeds decryption
 * input it must refuse. Node serves as the independent reference and also supplies the ciphertexts
 * that get damaged.
 */
import { createCipheriv } from 'node:crypto';
import { secretKey } from '@/config';
import { textCipher } from '@/platform/textCipher';
import { makeDecryption, makeEncryption } from './cipher';

/**
 * Takes a Buffer as well, so that bytes which are not valid UTF-8 can be enciphered.
 */
function byNode(plain: string | Buffer) {
  const aes = createCipheriv('aes-128-cbc', secretKey, secretKey);
  return Buffer.concat([aes.update(Buffer.from(plain)), aes.final()]).toString('base64');
}

test.each([
  ['', 'Fq3WUMRmFO6LcZKUJXSNsQ=='],
  ['a=1&b=two words', 'vwn5H3+9eIqas8f4Cuc82w=='],
  [
    '{"statusCode":200,"message":"ছুটি 😀"}',
    'UJVoWqEQ3jXqaDcsaS7g/9XVSVET5frB2Wu1P9rlsGami+KW4gZgTpYcxhK/7b9DGQlo6BxSqJkn22RIZyIwxw==',
  ],
])('%p is enciphered as openssl does it', (text, ciphertext) => {
  // A key of its own keeps the fixed ciphertexts independent of the configured one.
  const cipher = textCipher('Abcdef0123456789', 'Abcdef0123456789');
  expect(cipher.encrypt(text)).toBe(ciphertext);
  expect(cipher.decrypt(ciphertext)).toBe(text);
});

test('agrees with Node at every padding, and on a long answer', () => {
  // The JSON quotes add two bytes, so 14 letters fill one block exactly and padding adds another.
  const texts = Array.from({ length: 70 }, (_, length) => 'x'.repeat(length));
  for (const text of [...texts, 'ছুটি 😀\0'.repeat(5000)]) {
    const json = JSON.stringify(text);
    expect(makeEncryption(json)).toBe(byNode(json));
    expect(makeDecryption(byNode(json))).toBe(text);
  }
});

/**
 * Its 66 bytes pad to 80, or 108 Base64 characters. Dropping 8 leaves 75 bytes, a broken block;
 * the first 64 hold 48, three whole blocks.
 */
const whole = byNode('{"message":"long enough for more than three blocks of the cipher"}');

test.each([
  ['an empty text', ''],
  ['plain JSON', '{"a":1}'],
  ['a text cut inside a block', whole.slice(0, -8)],
  ['a text cut between two blocks', whole.slice(0, 64)],
  ['a line break', `${whole.slice(0, 9)}\n${whole.slice(10)}`],
  ['a foreign letter', `ছ${whole.slice(1)}`],
  ['malformed UTF-8', byNode(Buffer.from([0x22, 0xff, 0x22]))],
  ['the ciphertext of something that is no JSON', byNode('a=1')],
  ['a record', { a: 1 }],
  ['nothing', undefined],
])('refuses %s', (_, wrong) => expect(() => makeDecryption(wrong)).toThrow());
