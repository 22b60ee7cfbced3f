/*
 * Scrolls through 100 pages of notifications to see how many rows stay mounted, then times five
 * more pages on a slowed processor. All 105 answers are laid out in the sandbox before signing in,
 * so the list finds each page ready when it asks. scrollTo does both jobs: the long scroll uses
 * its count of rows, the timed ones its milliseconds. The timed pages must be taken in order, as
 * each continues from where the last one ended.
 */
import type { Page } from '@playwright/test';
import { inBrowser, signIn, slowFourTimes } from './browser';
import type { Measure } from './figure';
import { notificationRow, numbersFrom } from './samples';

const PAGE_SIZE = 30;
const LOADED_PAGES = 100;
/**
 * Pages 101 to 105.
 */
const timedPages = numbersFrom(LOADED_PAGES + 1, 5);

/**
 * Pages count from 1: page 101 begins at (101 - 1) * 30 + 1 = row 3001.
 */
const firstRowOf = (pageNo: number) => (pageNo - 1) * PAGE_SIZE + 1;

/**
 * Scrolls on until a row is drawn. Answers the most rows that were mounted on the way, and how long
 * after the server's last answer the row came.
 */
const scrollTo = (page: Page, row: number) =>
  page.evaluate(async (wanted) => {
    const rows = () => document.querySelectorAll('[aria-label*="Sample "]');
    let list = rows()[0]?.parentElement;
    // Climbs from a row to the nearest ancestor that scrolls vertically.
    while (list && !/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
    if (!list) throw new Error('The rows are in nothing that scrolls.');

    // Leaves no older answer for the search below to find, and makes room in the browser's limited
    // buffer of entries.
    performance.clearResourceTimings();
    const giveUpAt = performance.now() + 240_000;
    let mounted = 0;
    let isDrawn = false;
    while (!isDrawn) {
      if (performance.now() > giveUpAt) throw new Error(`Row ${wanted} never came.`);
      // Repeated in each frame, because scrollHeight grows as rows are added.
      list.scrollTop = list.scrollHeight;
      await new Promise(requestAnimationFrame);
      mounted = Math.max(mounted, rows().length);
      // The full stop ends the number, so "Sample 300." does not match row 3001.
      isDrawn = document.querySelector(`[aria-label*="Sample ${wanted}."]`) !== null;
    }
    await new Promise((painted) => setTimeout(painted));

    const answer = (
      performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    ).findLast(({ name }) => name.includes('GetAllNotificationByUser'));
    // With no answer recorded the time becomes NaN, not a believable number.
    return { mounted, ms: performance.now() - (answer?.responseEnd ?? NaN) };
  }, row);

export const notificationList: Measure = () =>
  inBrowser(async (page, sandbox) => {
    for (const pageNo of numbersFrom(1, LOADED_PAGES + timedPages.length)) {
      sandbox.next({
        path: 'GetAllNotificationByUser',
        query: { pageNo },
        do: 'answer',
        answer: numbersFrom(firstRowOf(pageNo), PAGE_SIZE).map(notificationRow),
        // The reader is to be waiting at the end of the list when a timed page arrives.
        ms: pageNo > LOADED_PAGES ? 3000 : 0,
      });
    }
    await signIn(page, 'salma');
    await page.getByRole('button', { name: /^Notifications/ }).click();
    await page.getByLabel('Sample 1.').waitFor();

    const { mounted } = await scrollTo(page, LOADED_PAGES * PAGE_SIZE);
    await slowFourTimes(page);
    const runs: number[] = [];
    for (const pageNo of timedPages) runs.push((await scrollTo(page, firstRowOf(pageNo))).ms);
    return [
      {
        name: 'Notifications, scrolled to row 3,000: most rows mounted',
        unit: '',
        runs: [mounted],
      },
      { name: '  next page, from answer to drawn, slowed 4 times', unit: 'ms', runs },
    ];
  });
