/*
 * Writes, reads and wipes through the browser's store, with a plain object in place of
 * `localStorage`.
 */
import { mmkv } from './index.web';

// As in a browser, the entries are the storage's own properties.
const entries: Record<string, string> = Object.create({
  // The methods sit on the prototype, so `Object.keys` and `JSON.stringify` see only the entries.
  getItem: (key: string) => entries[key] ?? null,
  setItem: (key: string, text: string) => (entries[key] = text),
  removeItem: (key: string) => delete entries[key],
});
Object.assign(globalThis, { localStorage: entries });

test('the browser keeps nothing in the clear, and a wipe leaves the entries of others', () => {
  // Without the store's prefix, this entry has to survive the wipe.
  entries['device.id'] = 'f00d';
  mmkv.set('state', '{"token":"secret ছুটি"}');
  expect(mmkv.getString('state')).toBe('{"token":"secret ছুটি"}');
  expect(JSON.stringify(entries)).not.toContain('secret');

  mmkv.clearAll();
  expect(mmkv.getString('state')).toBeUndefined();
  expect(Object.keys(entries)).toEqual(['device.id']);
});
