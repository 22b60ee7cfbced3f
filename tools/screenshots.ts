// `npm run screenshots`: takes the README's pictures of the app anew, from the sandbox's sample day.
import type { Page } from '@playwright/test';
import { inBrowser, openProcurement, openService, signIn } from './bench/browser';

/** Each picture's name, and the way to the screen that it shows. */
const screens: Record<string, (page: Page) => Promise<void>> = {
  home: (page) => signIn(page, 'rahim'),
  tasks: (page) => openService(page, 'rahim', 'My Tasks'),
  culture: (page) => openService(page, 'rahim', 'Culture'),
  orders: (page) => openProcurement(page, 'Purchase Order'),
};

/** Long enough for every answer and picture of a screen, and for whatever moves on it to rest. */
const SETTLED = 3000;

async function takeScreenshots() {
  for (const [name, open] of Object.entries(screens)) {
    await inBrowser(async (page) => {
      await open(page);
      await page.waitForTimeout(SETTLED);
      await page.screenshot({ path: `docs/screens/${name}.png` });
    });
  }
}

takeScreenshots().catch((error) => {
  console.error(error);
  process.exit(1);
});
