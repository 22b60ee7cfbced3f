/*
 * Checks where a dictated phrase lands in typed text, and what is left of the text once a message
 * has gone.
 */
import { handleText, without } from './dictation';

// At 5 the old blank follows the added one, hence two; 40 is past the end and works like the end.
test.each([
  ['', 0, 'big'],
  ['hello world', 5, 'hello big  world'],
  ['hello world', 0, 'big hello world'],
  ['hello world', undefined, 'hello world big '],
  ['hello', 40, 'hello big '],
])('dictated into %p at %p gives %p', (text, cursor, expected) => {
  expect(handleText({ text, cursor }, 'big').text).toBe(expected);
});

test('a second phrase follows the first, not the old cursor', () => {
  expect(handleText(handleText({ text: 'end', cursor: 0 }, 'one'), 'two').text).toMatch(
    /^one +two end$/,
  );
});

test.each([
  ['Hello', ''],
  ['Hello and more', 'and more'],
  ['Something else', 'Something else'],
])('of %p, %p stays once "Hello" is sent', (text, left) => {
  expect(without({ text }, 'Hello').text).toBe(left);
});
