import type { Sandbox } from '../server/sandbox';

/** The servers on which the app's settings point in this test file; fresh for each test. */
export const { sandbox } = globalThis as unknown as { sandbox: Sandbox };
