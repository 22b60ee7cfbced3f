import type { Sandbox } from '../server/sandbox';

/** The servers on which the app's settings point in this test file; fresh for each test. */
export const { sandbox } = globalThis as unknown as { sandbox: Sandbox };

/** What the requests to a path have carried so far: their bodies, and their queries' fields. */
export const bodies = (path: string) => sandbox.received(path).map(({ body }) => body);
export const asked = (path: string) => sandbox.received(path).map(({ query }) => query);
