/*
 * Opens the login page, lists what the browser had asked for before login could be used, then
 * requests those addresses again and gzips the bodies here. The sizes therefore do not depend on
 * how the server compresses its answers. Scripts are summed apart from the rest, and a budget is
 * set for them alone.
 */
import { gzipSync } from 'node:zlib';
import { inBrowser, openLogin } from './browser';
import { KB, type Measure } from './figure';

/** Every script that the browser has asked for by the time "Login" can be used. */
export const firstLoad: Measure = () =>
  inBrowser(async (page) => {
    const usableAt = await openLogin(page);
    const fetched = await page.evaluate(() =>
      performance.getEntriesByType('resource').map(({ name, startTime }) => ({ name, startTime })),
    );
    const before = fetched.filter(({ startTime }) => startTime < usableAt).map(({ name }) => name);

    async function gzipped(addresses: string[]) {
      let bytes = 0;
      // The Set weighs an address once, even if the page asked for it twice.
      for (const address of new Set(addresses)) {
        bytes += gzipSync(await (await page.request.get(address)).body()).length;
      }
      return [bytes / KB];
    }

    const isScript = (address: string) => new URL(address).pathname.endsWith('.js');
    const scripts = await gzipped(before.filter(isScript));
    const others = await gzipped(before.filter((address) => !isScript(address)));
    return [
      { name: 'First load: scripts, gzipped', unit: 'KB', runs: scripts, budget: 600 },
      { name: 'First load: fonts and pictures, gzipped', unit: 'KB', runs: others },
    ];
  });
