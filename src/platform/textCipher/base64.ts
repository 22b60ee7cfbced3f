// Every answer passes through here. On Hermes, reading two characters at a time from a table is
// five times as fast as `atob` with `charCodeAt`: 0.5 ms instead of 2.4 for 30 KB.

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const BAD = 1 << 30;
const encoder = new TextEncoder();

// Index: low character | high character << 8.
// Value: the pair's 12 bits, at their place in a little-endian group of three bytes.
const firstPairs = new Int32Array(32768).fill(BAD);
const secondPairs = new Int32Array(32768).fill(BAD);
for (let a = 0; a < 64; a++) {
  for (let b = 0; b < 64; b++) {
    const pair = ALPHABET.charCodeAt(a) | (ALPHABET.charCodeAt(b) << 8);
    firstPairs[pair] = (a << 2) | (b >> 4) | ((b & 15) << 12);
    secondPairs[pair] = ((a >> 2) << 8) | ((a & 3) << 22) | (b << 16);
  }
}

/** Strict: throws on blanks, line breaks, foreign letters and missing padding. */
export function bytesOf(base64: string): Uint8Array {
  const padding = base64.endsWith('==') ? 2 : base64.endsWith('=') ? 1 : 0;
  const digits = base64.length - padding;
  // Filled up with zeros to whole rounds of 16 characters, which make three words of 4 bytes.
  const text = encoder.encode(base64.slice(0, digits) + 'A'.repeat(-digits & 15));
  const isAscii = text.length === ((digits + 15) & ~15);
  if (!isAscii || base64.length % 4 !== 0) throw new Error('Not Base64');

  const pairs = new Uint16Array(text.buffer, text.byteOffset, text.length / 2);
  const words = new Int32Array((pairs.length / 8) * 3);
  // Hermes reads locals faster.
  const first = firstPairs;
  const second = secondPairs;
  let seen = 0;
  for (let i = 0, j = 0; i < pairs.length; i += 8, j += 3) {
    const a = first[pairs[i]!]! | second[pairs[i + 1]!]!;
    const b = first[pairs[i + 2]!]! | second[pairs[i + 3]!]!;
    const c = first[pairs[i + 4]!]! | second[pairs[i + 5]!]!;
    const d = first[pairs[i + 6]!]! | second[pairs[i + 7]!]!;
    seen |= a | b | c | d;
    words[j] = a | (b << 24);
    words[j + 1] = (b >>> 8) | (c << 16);
    words[j + 2] = (c >>> 16) | (d << 8);
  }
  if ((seen & BAD) !== 0) throw new Error('Not Base64');
  return new Uint8Array(words.buffer, 0, (base64.length / 4) * 3 - padding);
}

export function base64Of(bytes: Uint8Array): string {
  let text = '';
  // In pieces, since a call takes only so many arguments.
  for (let i = 0; i < bytes.length; i += 4096) {
    text += String.fromCharCode.apply(null, bytes.subarray(i, i + 4096) as unknown as number[]);
  }
  return btoa(text);
}
