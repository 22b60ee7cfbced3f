/*
 * Checks whole texts: without the `m` flag, `$` refuses even a newline at the end.
 */
import { validateEmail } from './validateEmail';

test.each([
  ['a.b_c%d+e-f@mail-1.example.bd', true],
  ['a@b.c', false],
  ['a@b.co ', false],
  ['a@b.co\n', false],
  ['a@b_c.co', false],
  ['', false],
])('%j is a mail address: %p', (text, isOne) => expect(validateEmail(text)).toBe(isOne));
