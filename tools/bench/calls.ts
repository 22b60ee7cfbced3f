import type { Sandbox } from '../../server/sandbox';

/** Long enough for every call that an answer could set off. */
export const QUIET = 1500;

/** The calls since the last look, less the sign-in, the portraits and the charts' script. */
export function callCounter(sandbox: Sandbox) {
  let seen = 0;
  return () => {
    const calls = sandbox
      .received()
      .filter(({ path }) => !/AuthApps|DownloadFile|chart\.js/.test(path));
    const fresh = calls.slice(seen).map(({ path, query }) => JSON.stringify([path, query]));
    seen = calls.length;
    return { all: fresh.length, twice: fresh.length - new Set(fresh).size };
  };
}
