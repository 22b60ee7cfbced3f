/*
 * Checks the ways into and out of the app: password, mailed code and Google, a reload, the
 * browser's history, a pushed notification and a malformed link. Each login must land in its own
 * shell, recognised by the address. The sandbox's counts of registered phones and open connections
 * show whether a sign-out also reached the server.
 */
import type { Page } from '@playwright/test';
import { button, expect, signIn, tab, test, text, type } from './test';

const LOG_OUT = /^Log ?out$/i;

/**
 * Each shell keeps its log-out button in a different place. The address is read at once, without
 * waiting, so the caller must already have landed on the shell's own address, not on a screen
 * below it.
 */
async function signOut(page: Page) {
  if (page.url().endsWith('/EmpDrawer')) await button(page, /menu/i).click();
  if (page.url().endsWith('/KyvDrawer')) await tab(page, 'More').click();
  if (page.url().endsWith('/SupDrawer')) await button(page, 'Profile').click();
  await button(page, LOG_OUT).click();
  await expect(button(page, 'LOG IN')).toBeVisible();
}

const landed = (page: Page, shell: string) => expect(page).toHaveURL(`/${shell}`);

for (const [login, shell] of [
  ['rahim', 'KyvDrawer'],
  ['ambertide', 'SupDrawer'],
  ['salma', 'EmpDrawer'],
  ['zahid', 'EmpDrawer'],
] as const) {
  test(`${login} signs in, stays in after a reload, and stays out after signing out`, async ({
    page,
    sandbox,
  }) => {
    await signIn(page, login);
    await expect(text(page, 'Login Successfully')).toBeVisible();
    await landed(page, shell);

    await page.reload();
    await landed(page, shell);
    // The connection from before the reload must be gone and one new one open.
    await expect.poll(sandbox.connections).toBe(1);

    await signOut(page);
    // Signing out must withdraw the phone and close the connection, not just show the login form.
    await expect.poll(() => sandbox.phones()).toEqual([]);
    await expect.poll(sandbox.connections).toBe(0);
    await page.reload();
    await expect(button(page, 'LOG IN')).toBeVisible();
  });
}

test("back and forward never show the previous user's screens", async ({ page, sandbox }) => {
  // Her open drawer is a step in the browser's history, so her shell stays behind the back button.
  await signIn(page, 'salma');
  await landed(page, 'EmpDrawer');
  await signOut(page);
  await signIn(page, 'rahim');
  await landed(page, 'KyvDrawer');
  // The phone must be registered before the push further down can reach it.
  await expect.poll(() => sandbox.phones('rahim')).toHaveLength(1);
  await page.goBack();
  // The way back leads through the loader, which sends him on to his own shell instead of hers.
  await expect(page).toHaveURL('/Loader');
  await landed(page, 'KyvDrawer');

  // He leaves a screen behind the forward button; a change of tab after that would drop it.
  await tab(page, 'More').click();
  sandbox.push('rahim', { title: 'For Rahim alone' });
  await page.getByRole('link', { name: 'For Rahim alone' }).click();
  await expect(page).toHaveURL('/KyvDrawer/NotificationIndex');
  await page.goBack();
  await signOut(page);
  await page.goForward();
  // Nobody is signed in now, so the loader has to pass on to the login, not to the notifications.
  await expect(page).toHaveURL('/Loader');
  await expect(page).toHaveURL('/Login');
});

test('a pushed notification opens its screen, also from a closed app', async ({
  page,
  sandbox,
}) => {
  await signIn(page, 'salma');
  await landed(page, 'EmpDrawer');
  await expect.poll(() => sandbox.phones('salma')).toHaveLength(1);
  sandbox.push('salma', { title: 'Pay day' });
  const entry = page.getByRole('link', { name: 'Pay day' });
  await expect(entry).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('data-badge', '1');

  // Loading the entry's address afresh stands for a start from a closed app.
  await page.goto((await entry.getAttribute('href')) ?? '');
  await expect(page).toHaveURL('/EmpDrawer/NotificationIndex');
});

test('only the mailed code lets mitu in, never a blank one', async ({ page, sandbox }) => {
  // The first request for a code is answered with success but only blanks for a message. Logging
  // in with the field left empty must then fail, not count as a match.
  sandbox.next({ path: '/GetLoginOTP', do: 'answer', answer: { statusCode: 200, message: '  ' } });
  await signIn(page, 'mitu');
  await button(page, 'Log In').click();
  await expect(text(page, 'Invalid user. Try again!')).toBeVisible();
  await expect(page).toHaveURL('/Login/VerfiyPin');

  const answered = page.waitForResponse(/GetLoginOTP/);
  await button(page, 'Resend OTP').click();
  // The answer has to be complete before the mailbox is read, and the wait is set up before the
  // click that causes it.
  await (await answered).finished();
  await type(page.getByLabel('One-time code'), sandbox.mail()[0]?.code ?? '');
  await button(page, 'Log In').click();
  await landed(page, 'EmpDrawer');
});

test('a malformed link does not stop the start', async ({ page }) => {
  // '%zz' is no valid percent escape, so decoding this address throws an error that the start must
  // survive.
  await page.goto('/loader/5/100%zz');
  await expect(button(page, 'LOG IN')).toBeVisible();
});

test('Google signs in whom a tenant knows', async ({ page }) => {
  await page.goto('/');
  await button(page, 'Sign in with Google').click();
  await button(page, /Somebody Else/).click();
  await expect(text(page, 'Try again.')).toBeVisible();

  // A refused account must leave the page fit for a second try.
  await button(page, 'Sign in with Google').click();
  await button(page, /Salma Begum/).click();
  await landed(page, 'EmpDrawer');
});

test("the hub's address holds no token, for the browser prints it when the socket fails", async ({
  page,
  sandbox,
}) => {
  // The socket opens during sign-in, so waiting for it has to begin earlier.
  const socket = page.waitForEvent('websocket');
  await signIn(page, 'salma');
  // Compares the full list of query keys, so any key added beside `id` fails the test.
  expect([...new URL((await socket).url()).searchParams.keys()]).toEqual(['id']);
  await expect.poll(sandbox.connections).toBe(1);
});
