// What fails a test besides its own expectations. `environment.js` asks after each test's last hook.
import { format } from 'node:util';

let complaints: Error[] = [];
let expected: { pattern: RegExp; came: boolean }[] = [];

/** Fails the running test when it ends. Throwing here would only be caught by the app. */
export function complain(message: string) {
  if (!complaints.some((known) => known.message === message)) complaints.push(new Error(message));
}

/** Lets this test print such errors from now on, and fails it if it prints none. */
export function expectConsoleError(pattern: RegExp) {
  expected.push({ pattern, came: false });
}

export function onConsoleError(...parts: unknown[]) {
  const text = format(...parts);
  const matches = expected.filter(({ pattern }) => text.search(pattern) >= 0);
  for (const match of matches) match.came = true;
  if (matches.length === 0) complain(`Unexpected console.error: ${text}`);
}

export function takeComplaints() {
  for (const { pattern, came } of expected) {
    if (!came) complain(`No console.error matched ${String(pattern)}`);
  }
  const all = complaints;
  complaints = [];
  expected = [];
  return all;
}
