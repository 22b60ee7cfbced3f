/**
 * A phone sends every header that it is given. Without this one, its HTTP client would keep the answer to each
 * GET in a file that outlasts a sign-out, under the whole address: a sign-in's has the password in it.
 */
export const sendableHeaders = (headers: Record<string, string>) => ({
  ...headers,
  'Cache-Control': 'no-store',
});

/** Whether a web socket can be opened with headers of our own. */
export const socketsTakeHeaders: boolean = true;
