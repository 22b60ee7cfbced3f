import type { Page } from '@playwright/test';
import type { Sandbox } from '../../server/sandbox';
import { inBrowser, slowFourTimes } from './browser';
import { repeat, type Figure } from './figure';
import { countRedrawn, redrawnSince } from './redraws';

/** From the key going down to the picture after it, by the page's own clock. */
async function timeOfADigit(page: Page) {
  const watch = await page.evaluateHandle(() => ({
    ms: new Promise<number>((done) => {
      const afterPaint = ({ timeStamp }: Event) =>
        addEventListener(
          'input',
          () => requestAnimationFrame(() => setTimeout(() => done(performance.now() - timeStamp))),
          { once: true },
        );
      addEventListener('keydown', afterPaint, { once: true, capture: true });
    }),
  }));
  await page.keyboard.press('1');
  return watch.evaluate(({ ms }) => ms);
}

/**
 * What a digit typed into a long list costs. `open` puts the cursor into one of its rows, and `word`
 * stands once in each.
 */
export async function typing(open: (page: Page, sandbox: Sandbox) => Promise<void>, word: string) {
  const rows = await inBrowser(async (page, sandbox) => {
    await countRedrawn(page);
    await open(page, sandbox);
    await redrawnSince(page);
    await timeOfADigit(page);
    const redrawn = (await redrawnSince(page)).texts.filter((text) => text === word).length;
    if (redrawn === 0) throw new Error('The drawing was not seen.');
    return { drawn: await page.getByText(word, { exact: true }).count(), redrawn };
  });
  const runs = await inBrowser(async (page, sandbox) => {
    await open(page, sandbox);
    await slowFourTimes(page);
    return repeat(7, () => timeOfADigit(page));
  });
  const time: Figure = {
    name: '  from key to drawn, slowed 4 times',
    unit: 'ms',
    runs,
    budget: 50,
  };
  return { ...rows, time };
}
