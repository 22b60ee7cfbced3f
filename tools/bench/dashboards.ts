/*
 * Opens the dashboard of one role after another in a single signed-in page, and counts requests
 * and redraws twice for each: on opening, and after one more notification. The request counter
 * starts afresh at every look, so the order of the calls decides which step a figure belongs to.
 */
import { inBrowser, signIn } from './browser';
import { callCounter, QUIET } from './calls';
import type { Figure, Measure } from './figure';
import { countRedrawn, redrawnSince } from './redraws';

/** Each with a text of its last answer, and the most requests. The first also opens the drawer. */
const ROLES = [
  { role: 'Employee', sign: 'Casual Leave', budget: 9 },
  { role: 'Supervisor', sign: 'Zahid Hasan', budget: 2 },
  { role: 'Management', sign: 'Turnover rate by top 5 department', budget: 9 },
];

export const dashboards: Measure = () =>
  inBrowser(async (page, sandbox) => {
    const calls = callCounter(sandbox);
    const figures: Figure[] = [];
    // Stands before signIn, which loads the app, so that the first role's renders include the
    // start.
    await countRedrawn(page);
    await signIn(page, 'omar');

    for (const [at, { role, sign, budget }] of ROLES.entries()) {
      if (at > 0) {
        await page.getByRole('button', { name: 'Switch role' }).click();
        await page.getByRole('dialog').getByRole('button', { name: role }).click();
      }
      await page.getByText(sign, { exact: true }).waitFor();
      await page.waitForTimeout(2 * QUIET); // past the sign-in's toast, too
      const { all, twice } = calls();
      const { renders } = await redrawnSince(page);

      const bell = page.getByRole('button', { name: /^Notifications/ });
      // A label without a number counts as 0: the bell then has to reach 1, and from 4 it has to
      // reach 5.
      const count = String(
        Number(/\d+/.exec((await bell.getAttribute('aria-label')) ?? '')?.[0] ?? 0) + 1,
      );
      sandbox.push('omar');
      await page.getByRole('button', { name: `Notifications, ${count} unread` }).waitFor();
      await page.waitForTimeout(QUIET);
      const { texts } = await redrawnSince(page);
      // Without the bell's own number among the texts, finding no others would prove nothing.
      if (!texts.includes(count)) throw new Error('The drawing of the bell was not seen.');
      const others = texts.filter((text) => text !== count && /\w/.test(text)); // an icon is no word

      // The calls() below looks again, and so counts only what came after the opening's look.
      figures.push(
        { name: `Dashboard, ${role}: requests on opening`, unit: '', runs: [all], budget },
        { name: '  sent twice', unit: '', runs: [twice], budget: 0 },
        {
          name: at > 0 ? '  renders' : '  renders, from the start of the app',
          unit: '',
          runs: [renders],
        },
        { name: '  requests at a new unread count', unit: '', runs: [calls().all], budget: 0 },
        { name: '  texts of cards drawn again by it', unit: '', runs: [others.length], budget: 0 },
      );
    }
    return figures;
  });
