import type { Page } from '@playwright/test';
import { inBrowser, signIn, slowFourTimes } from './browser';
import type { Measure } from './figure';

const ROWS = '[data-directory] [aria-label^="Call "]';
const WORDS = ['sohel', 'kamal', 'lamia'];

/** Scrolls to the last row, a screen at a time. Answers the most rows that were mounted on the way. */
const scrollThrough = (page: Page) =>
  page.evaluate(async (selector) => {
    const list = document.querySelector('[data-directory]')!;
    const giveUpAt = performance.now() + 240_000;
    let mounted = 0;
    // Bengali names come last in the alphabet.
    while (!list.querySelector('[aria-label^="Call সুমাইয়া"]')) {
      if (performance.now() > giveUpAt) throw new Error('The last row never came.');
      list.scrollTop += list.clientHeight;
      await new Promise(requestAnimationFrame);
      mounted = Math.max(mounted, document.querySelectorAll(selector).length);
    }
    list.scrollTop = 0;
    return mounted;
  }, ROWS);

/** Types the last letter of `text`. Answers the time until all names on show hold the text. */
async function timeLetter(page: Page, text: string) {
  const timing = await page.evaluateHandle(
    ([selector, wanted]) => ({
      ms: new Promise<number>((resolve) => {
        async function watch({ timeStamp }: Event) {
          const holds = (call: Element) =>
            call.ariaLabel?.slice('Call '.length).toLowerCase().includes(wanted);
          const rows = () => [...document.querySelectorAll(selector)];
          do await new Promise(requestAnimationFrame);
          while (rows().length === 0 || !rows().every(holds));
          setTimeout(() => resolve(performance.now() - timeStamp));
        }
        addEventListener('keydown', (key) => void watch(key), { once: true, capture: true });
      }),
    }),
    [ROWS, text] as const,
  );
  await page.keyboard.press(text.slice(-1));
  return timing.evaluate(({ ms }) => ms);
}

export const directory: Measure = () =>
  inBrowser(async (page, sandbox) => {
    sandbox.reset('three thousand colleagues');
    await signIn(page, 'rahim');
    await page.getByRole('button', { name: 'Directory' }).click();
    // Home stays in the page with its favourites, so the directory's own list gets a mark.
    await page.getByRole('button', { name: /^Call Abu Saleh/ }).evaluate((row) => {
      let list = row.parentElement;
      while (list && !/auto|scroll/.test(getComputedStyle(list).overflowY))
        list = list.parentElement;
      list?.setAttribute('data-directory', '');
    });
    const mounted = await scrollThrough(page);

    await page.getByRole('button', { name: 'Search' }).click();
    await slowFourTimes(page);
    const runs: number[] = [];
    for (const word of WORDS) {
      await page.getByRole('searchbox').fill('');
      const allUnits = page.waitForResponse(/AllLanding/);
      for (const length of [1, 2, 3]) {
        await page.waitForTimeout(400); // a thumb's pace, in which the list mounts its spare rows
        runs.push(await timeLetter(page, word.slice(0, length)));
      }
      await (await allUnits).finished();
    }
    return [
      {
        name: 'Directory of 3,000 colleagues: most rows mounted',
        unit: '',
        runs: [mounted],
        budget: 60,
      },
      {
        name: '  from a letter to the narrowed list, slowed 4 times',
        unit: 'ms',
        runs,
        budget: 100,
      },
    ];
  });
