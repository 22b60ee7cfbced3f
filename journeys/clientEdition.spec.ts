/*
 * Follows the tabs of the app and of its modules, first by what a user sees and then by what each
 * step asks of the server. The first test carries a chosen business unit from screen to screen,
 * leaves through links that open outside the app, and ends with signing out. The second counts
 * requests: a helper runs one step, waits for the traffic to stop and names the operations called.
 * Both choose tabs through the same helper, which waits until the tab is marked as selected.
 */
import type { Page } from '@playwright/test';
import type { Sandbox } from '../server/sandbox';
import { button, expect, signIn, tab, test, text, watchOpened } from './test';

const unitField = (page: Page) => page.getByRole('combobox', { name: 'SBU' });

async function chooseTab(page: Page, name: string) {
  await tab(page, name).click();
  await expect(tab(page, name)).toHaveAttribute('aria-selected', 'true');
}

test('a purchaser goes through every tab, into the modules and back, and signs out', async ({
  page,
  sandbox,
}) => {
  const opened = await watchOpened(page);
  await signIn(page, 'imran');
  await expect(page.getByRole('tab')).toHaveText([/Home/, /Services/, /Approvals/, /More/]);
  await button(page, 'Call Rahim Uddin').click();
  await expect.poll(() => opened).toEqual(['tel:01700001101']);

  await chooseTab(page, 'Services');
  await button(page, 'Procurement').click();
  await expect(unitField(page)).toContainText('Dreswick');
  await unitField(page).click();
  await button(page, 'Quistral Cement').click();
  await button(page, 'RFQ').click();
  // The unit just picked, and not the Dreswick shown at first, has to go along with the list's
  // request.
  await expect
    .poll(() => sandbox.received('GetRequestForQuotationLanding'))
    .toMatchObject([{ query: { businessUnitId: '52' } }]);
  await button(page, 'Back').click();
  await chooseTab(page, 'Approval');
  await chooseTab(page, 'Report');
  await button(page, /^Reports Quistral Cement/).click();
  await button(page, 'Marlowend Foods').click();
  await chooseTab(page, 'Application');
  await expect(unitField(page)).toContainText('Marlowend Foods');
  await chooseTab(page, 'Dashboard');
  await button(page, 'Modules').click();
  await expect(tab(page, 'Services')).toHaveAttribute('aria-selected', 'true');

  await button(page, 'HR Core').click();
  await chooseTab(page, 'Application');
  await button(page, 'Task').click();
  await expect(tab(page, 'MY TASK')).toBeVisible();
  await button(page, 'Back').click();
  await chooseTab(page, 'Approval');
  await expect(text(page, 'No data found').last()).toBeInViewport(); // the dashboard lies behind
  await chooseTab(page, 'Report');
  await expect(text(page, 'Upcoming')).toBeVisible();
  await button(page, 'Modules').click();

  // The unit picked in a module has stayed there.
  await chooseTab(page, 'Approvals');
  await expect(unitField(page)).toContainText('Dreswick');

  await chooseTab(page, 'More');
  await button(page, 'Feedback').click();
  await expect.poll(() => opened.at(-1)).toBe(`${sandbox.url}/pages/contact`);
  await button(page, 'Log Out').click();
  await expect(button(page, 'LOG IN')).toBeVisible();
  // Signing out must also take the phone off the server's list, or pushes could still go to a
  // phone that nobody is signed in on.
  await expect.poll(() => sandbox.phones()).toEqual([]);
});

/** The operations that a step asks for, until the page has fallen quiet. */
async function askedBy(sandbox: Sandbox, step: () => Promise<void>) {
  // Only requests after this point belong to the step, so the one before it must already have come
  // to rest.
  const from = sandbox.received().length;
  await step();
  let before = -1;
  // The left side is read before the assignment on the right, so each poll compares the last count
  // with the new one. With counts of 12, 14 and 14 it compares -1 with 12, 12 with 14, and 14 with
  // 14, and only then is it quiet. The -1 keeps the first poll from passing.
  const isQuiet = () => before === (before = sandbox.received().length);
  await expect.poll(isQuiet, { intervals: [300] }).toBe(true);
  const requests = sandbox.received().slice(from);
  // Sorted, because requests sent together may arrive in any order; the expected lists below must
  // therefore be in alphabetical order too.
  return requests.map(({ path }) => path.split('/').at(-1) ?? '').sort();
}

test('a tab asks nothing until it is chosen, and then each thing once', async ({
  page,
  sandbox,
}) => {
  const [count, menu] = ['GetNotificationCount', 'GetMenuListPermissionWise'];
  const units = 'GetOrganizationalUnitUserPermission';
  // Lets the whole start-up pass first, including the registration of the phone, so that none of
  // its requests is counted for the first tab.
  await askedBy(sandbox, async () => {
    await signIn(page, 'farida');
    await expect.poll(() => sandbox.phones()).toHaveLength(1);
    await expect(button(page, 'Leave')).toBeVisible();
  });
  expect([menu, units].map((path) => sandbox.received(path).length)).toEqual([1, 1]);

  const asks = {
    Services: [menu, count],
    Approvals: [menu, count, units],
    More: ['EmployeeDashboard', count],
  };
  // Two rounds over the same tabs: coming back to a tab asks again for the same things, each once,
  // with nothing added by the screens that stay open behind it.
  for (const [name, asked] of [...Object.entries(asks), ...Object.entries(asks)]) {
    expect(await askedBy(sandbox, () => chooseTab(page, name)), name).toEqual(asked);
  }

  // The last round ended on More, and the module is entered from Services; the requests of this
  // change are left out of the count.
  await askedBy(sandbox, () => chooseTab(page, 'Services'));
  const intoModule = async () => {
    await button(page, 'Procurement').click();
    await expect(button(page, 'GRN')).toBeEnabled();
  };
  expect(await askedBy(sandbox, intoModule)).toEqual([menu, units]);
  expect(await askedBy(sandbox, () => button(page, 'Modules').click())).toEqual([menu, count]);
});
