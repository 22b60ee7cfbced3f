import { wallClock } from './wallClock';

const SERVERS_AHEAD = 6 * 60 * 60 * 1000;

/**
 * The one source of the time and of waits. Read it at each use, never once at start: the app stays
 * open over midnight. Tests set it with Jest's fake timers, journeys with the page's clock.
 */
export const clock = {
  now: wallClock,

  /** Six hours ahead, so that its ISO text shows the servers' wall clock. */
  serverNow: () => new Date(Date.now() + SERVERS_AHEAD),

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
