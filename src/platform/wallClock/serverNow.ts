const SERVERS_AHEAD = 6 * 60 * 60 * 1000;

/** Six hours ahead, so that its ISO text shows the servers' wall clock. */
export const serverNow = () => new Date(Date.now() + SERVERS_AHEAD);
