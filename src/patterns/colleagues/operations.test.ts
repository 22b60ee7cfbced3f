/*
 * Checks that `anyBody` takes an answer as done unless it says no, as a failing status, a failure
 * text, an empty string or nothing does.
 */
import { anyBody } from './operations';

test.each([
  [{ statusCode: 200, message: 'Saved' }, true],
  [{ message: 'Saved' }, true],
  ['Sent', true],
  [true, true],
  [{ statusCode: 500, message: 'Employee not found' }, false],
  [{ StatusCode: 400 }, false],
  ['Failed to save', false],
  [401, false],
  [406, false],
  ['', false],
  [undefined, false],
])('%j to a mark or a meet-me is a yes: %p', (answer, isDone) => {
  expect(anyBody(answer).is === 'done').toBe(isDone);
});
