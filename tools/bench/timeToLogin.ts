/*
 * Measures in five runs how long after the page's first byte the login can be used, with and
 * without the Loader's fixed waits.
 */
import { inBrowser, openLogin, slowFourTimes } from './browser';
import { repeat, type Measure } from './figure';

/** Splash and logo. They count from the page's start, so the scripts load meanwhile. */
const LOADER_WAITS = 1500;

export const timeToLogin: Measure = async () => {
  const runs = await repeat(5, () =>
    inBrowser(async (page) => {
      await slowFourTimes(page);
      const usableAt = await openLogin(page);
      const firstByteAt = await page.evaluate(
        () =>
          (performance.getEntriesByType('navigation')[0] as PerformanceNavigationTiming)
            .responseStart,
      );
      // Leaves out the wait for the server: usable at 2,100 ms with the first byte at 100 gives
      // 2,000, and 500 without the Loader's waits, just within budget.
      return usableAt - firstByteAt;
    }),
  );
  return [
    { name: 'First byte to "Login", processor slowed 4 times', unit: 'ms', runs },
    {
      name: `  less the Loader's own ${LOADER_WAITS} ms`,
      unit: 'ms',
      runs: runs.map((ms) => ms - LOADER_WAITS),
      budget: 500,
    },
  ];
};
