/*
 * Measures the home screen in three separate sittings: the requests it sends, the time a tab takes
 * to appear, and what is drawn again when one block's answer comes late. Each sitting signs in
 * through openHome and waits until things are quiet before it measures. Counters are read once to
 * drop what came before and again for the figure, so the order of the reads decides what is
 * counted.
 */
import type { Page } from '@playwright/test';
import { inBrowser, signIn, slowFourTimes } from './browser';
import { callCounter, QUIET } from './calls';
import { repeat, type Measure } from './figure';
import { countRedrawn, redrawnSince } from './redraws';

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

async function openHome(page: Page) {
  await signIn(page, 'rahim');
  await page.getByText('Rahim Uddin').waitFor();
  await page.waitForTimeout(QUIET);
}

const requests = () =>
  inBrowser(async (page, sandbox) => {
    const calls = callCounter(sandbox);
    await openHome(page);
    const opening = calls();
    await tab(page, 'More').click();
    await page.waitForTimeout(QUIET);
    // This result is dropped on purpose: what the More tab asked for must not be put down to
    // coming back to Home.
    calls();
    await tab(page, 'Home').click();
    await page.waitForTimeout(QUIET);
    return { opening, back: calls() };
  });

/** From the press to the first picture in which the tab is chosen; its fading in is not counted. */
const timeToTab = (page: Page, name: string) =>
  tab(page, name).evaluate(async (button: HTMLElement) => {
    const start = performance.now();
    button.click();
    // Waits at least one frame, even if the click chose the tab at once.
    do await new Promise(requestAnimationFrame);
    while (button.ariaSelected !== 'true');
    // Animation frame callbacks run before the browser paints; a timeout set from there lets that
    // frame be painted before the clock is read.
    await new Promise((painted) => setTimeout(painted));
    return performance.now() - start;
  });

const tabTimes = () =>
  inBrowser(async (page) => {
    await openHome(page);
    // Slowed after Home is open, so signing in costs no extra time.
    await slowFourTimes(page);
    const first = await timeToTab(page, 'Services');
    await page.waitForTimeout(QUIET);
    return { first, home: await timeToTab(page, 'Home') };
  });

/** The texts outside the policy card that were drawn again when its late answer came. */
const redrawnByOneBlock = () =>
  inBrowser(async (page, sandbox) => {
    await countRedrawn(page);
    // Must be set before openHome, which sends the request that is to stall.
    sandbox.next({ path: 'GetPolicyOnEmployeeInbox', do: 'stall', ms: 6000 });
    await openHome(page);
    // Drops the drawing of the opening itself. It has to happen before the stalled answer comes,
    // or the check below finds no "Leave Policy" and throws.
    await redrawnSince(page);
    await page.getByText('Leave Policy', { exact: true }).waitFor();

    const { renders, texts } = await redrawnSince(page);
    if (!texts.includes('Leave Policy')) throw new Error('The drawing was not seen.');
    const card = await page.getByText('Company Policy').locator('..').innerText();
    return { renders, others: texts.filter((text) => !card.includes(text)).length };
  });

export const home: Measure = async () => {
  const { opening, back } = await requests();
  const times = await repeat(5, tabTimes);
  const { renders, others } = await redrawnByOneBlock();
  return [
    { name: 'Home: requests on opening', unit: '', runs: [opening.all], budget: 11 },
    { name: '  on coming back', unit: '', runs: [back.all], budget: 9 },
    { name: '  sent twice', unit: '', runs: [opening.twice + back.twice], budget: 0 },
    {
      name: 'Tap to drawn tab, slowed 4 times: Services, first time',
      unit: 'ms',
      runs: times.map(({ first }) => first),
    },
    { name: '  back to Home', unit: 'ms', runs: times.map(({ home }) => home) },
    { name: 'Renders of Home while one block loads', unit: '', runs: [renders] },
    { name: '  texts of other blocks drawn again', unit: '', runs: [others], budget: 0 },
  ];
};
