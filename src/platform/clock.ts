const SERVERS_AHEAD = 6 * 60 * 60 * 1000;

/** Six hours ahead, so that its ISO text shows the servers' wall clock. */
const serverNow = () => new Date(Date.now() + SERVERS_AHEAD);

/**
 * The one source of the time and of waits. Read it at each use, never once at start: the app stays
 * open over midnight. Tests set it with Jest's fake timers, journeys with the page's clock.
 */
export const clock = {
  /**
   * To be read by its own day and hours. A supplier or a traveller may be anywhere, while the days and hours
   * of the servers are the organisation's. So this date shows their clock in the device's own zone, where all
   * other dates are read as well. Abroad its ISO text is another moment.
   */
  now: () => new Date(serverNow().toISOString().slice(0, -1)),

  /** To be sent, where a server takes the moment itself, in UTC; and to measure how long something takes. */
  moment: () => new Date(),

  serverNow,

  /** Answers a function that calls the wait off. */
  later(ms: number, run: () => void) {
    const timer = setTimeout(run, ms);
    return () => clearTimeout(timer);
  },

  /** First after `ms`, and on until it is called off, which `run` may do itself. */
  every(ms: number, run: () => void) {
    let callOff: () => void = clock.later(ms, function tick() {
      callOff = clock.later(ms, tick);
      run();
    });
    return () => callOff();
  },
};

export const delay = (ms = 0) => new Promise<number>((done) => clock.later(ms, () => done(ms)));
