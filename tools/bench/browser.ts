import { chromium, type Page } from '@playwright/test';
import { startSandbox, type Sandbox } from '../../server/sandbox';
import { PASSWORD } from '../../server/world/cast';
import { launchOptions } from '../browser';
import { webBuild } from './builds';

/** Gives `run` a page that has never seen the app, and a sandbox that serves the web build. */
export async function inBrowser<T>(run: (page: Page, sandbox: Sandbox) => Promise<T>) {
  const folder = await webBuild();
  const browser = await chromium.launch(launchOptions());
  const sandbox = await startSandbox({ webBuild: folder });
  try {
    const page = await browser.newPage({
      baseURL: sandbox.url,
      viewport: { width: 390, height: 780 },
      timezoneId: 'Asia/Dhaka',
    });
    // tsx wraps named functions in this helper, also those that are sent into the page.
    await page.addInitScript('window.__name = (named) => named');
    return await run(page, sandbox);
  } finally {
    await browser.close();
    sandbox.stop();
  }
}

export async function slowFourTimes(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
}

/** Opens the app, and answers the page's time at which "Login" had been drawn. */
export async function openLogin(page: Page) {
  // Watched from inside: Playwright's own looking would add its delay to the figure.
  await page.addInitScript(() => {
    const watch = new MutationObserver(() => {
      if (!document.querySelector('input[type=password]')) return;
      watch.disconnect();
      requestAnimationFrame(() => setTimeout(() => console.log(`Login at ${performance.now()}`)));
    });
    watch.observe(document, { childList: true, subtree: true });
  });
  const [line] = await Promise.all([
    page.waitForEvent('console', (said) => said.text().startsWith('Login at ')),
    page.goto('/', { waitUntil: 'commit' }),
  ]);
  await page.getByRole('button', { name: 'LOG IN' }).click({ trial: true });
  return Number(line.text().split(' ').at(-1));
}

export async function signIn(page: Page, login: string) {
  await openLogin(page);
  await page.getByPlaceholder('Enter ID').fill(login);
  await page.getByPlaceholder('Password').fill(PASSWORD);
  await page.getByRole('button', { name: 'LOG IN' }).click();
}

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

/** Signs somebody in, and presses these tiles one after the other, from Services on. */
export async function openService(page: Page, login: string, ...tiles: string[]) {
  await signIn(page, login);
  await page.getByRole('tab', { name: 'Services' }).click();
  for (const tile of tiles) await button(page, tile).click();
}

export const openProcurement = (page: Page, tile: string) =>
  openService(page, 'imran', 'Procurement', tile);
