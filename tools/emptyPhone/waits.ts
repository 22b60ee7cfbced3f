/** Nobody waits longer for a screen. What takes more, such as a toast, goes on meanwhile. */
const SHORT = 1000;

/** The phone's timers. Nobody is looking, so short waits pass fifty times as fast. */
export function waits() {
  const short = new Set<unknown>();

  function setTimer(run: (...given: unknown[]) => void, ms = 0, ...given: unknown[]) {
    if (ms > SHORT) return setTimeout(run, ms, ...given);
    const timer = setTimeout(() => {
      short.delete(timer);
      run(...given);
    }, ms / 50);
    short.add(timer);
    return timer;
  }
  function clearTimer(timer?: NodeJS.Timeout) {
    short.delete(timer);
    clearTimeout(timer);
  }

  const timers = {
    setTimeout: setTimer,
    clearTimeout: clearTimer,
    setInterval,
    clearInterval,
    requestAnimationFrame: (draw: (now: number) => void) =>
      setTimer(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimer,
  };
  return { timers, underWay: () => short.size };
}

/** `Date` of a clock that is this much ahead. */
export const dateAhead = (ms: number) =>
  new Proxy(Date, {
    construct: (real, given) =>
      Reflect.construct(real, given.length > 0 ? given : [real.now() + ms]),
    get: (real, key) => (key === 'now' ? () => real.now() + ms : Reflect.get(real, key)),
  });
