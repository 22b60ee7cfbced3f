/*
 * Drives document handling in the browser: one document passes between two people, a route of
 * approvers is changed, and a menu and a sending button are pressed where a slip would show. The
 * helpers follow the order in which a person works: sign in and open the documents, start an
 * action from a row's menu, then pick who receives it. The first test runs two pages against one
 * sandbox, so what one person sends is what the other finds, and its steps can't be reordered. It
 * ends by counting requests, which shows that the double presses sent nothing twice.
 */
import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import {
  blankPhoto,
  button,
  choose,
  expect,
  field,
  giveFile,
  pressTwice,
  signIn,
  tab,
  test,
  text,
  type,
} from './test';

async function openDocuments(page: Page, login: string) {
  await signIn(page, login);
  await button(page, 'Menu').click();
  await text(page, 'Document Management').click();
  await expect(tab(page, 'My Documents')).toBeVisible();
}

async function pickColleague(page: Page, box: string, name: string) {
  const match = button(page, new RegExp(`^${name}`)); // its id and designation follow
  // What is typed before the colleagues have arrived finds nobody until it is changed.
  await expect(async () => {
    await field(page, box).clear();
    // The name goes in shortened and in capitals, "Omar Faruk" as "OMAR FAR", so the search has to
    // match part of a name and ignore case.
    await type(field(page, box), name.slice(0, -2).toUpperCase());
    // The short wait ends a vain try after a second, which leaves time for several more within the
    // 15 seconds.
    await expect(match).toBeVisible({ timeout: 1000 });
  }).toPass({ timeout: 15_000 });
  // The second press must leave the choice standing, as the callers go on to send or save with
  // this colleague.
  await match.dblclick();
}

async function fromMenu(page: Page, title: string, action: string) {
  await button(page, `Actions for ${title}`).click();
  await button(page, action).dblclick();
}

test('Salma files a photo under a new category; Omar approves, forwards and downloads it', async ({
  page: salma,
  otherPage: omar,
  sandbox,
}) => {
  sandbox.reset('nothing yet');
  // Omar's page is open before the document exists, so his inbox has to show what was sent since.
  await Promise.all([openDocuments(salma, 'salma'), openDocuments(omar, 'omar')]);

  await button(salma, 'UPLOAD').click();
  await giveFile(salma, 'Camera', blankPhoto('photo.png'));
  await type(field(salma, 'File Name'), 'Visa letter');
  await choose(salma, 'Category', 'Others');
  // Once "Others" is chosen, a field with the same label takes a free name. Omar later reads that
  // name, ampersand included.
  await type(field(salma, 'Category'), 'Travel & visas');
  await button(salma, 'SAVE').dblclick();

  await fromMenu(salma, 'Visa letter', 'Approval Request');
  await pickColleague(salma, 'Send to (select users)', 'Omar Faruk');
  await button(salma, 'Add Note').click();
  await type(field(salma, 'Write Here'), 'Needed by Sunday');
  await button(salma, 'SEND').dblclick();
  await expect(text(salma, 'Document sent successfully')).toBeVisible();

  await tab(omar, 'Inbox').click();
  await text(omar, 'Send by Salma Begum').click();
  await expect(text(omar, 'Category: Travel & visas')).toBeVisible();
  await button(omar, 'More options').click();
  await button(omar, 'Approve').dblclick();
  await expect(text(omar, 'Approved')).toBeVisible();

  await fromMenu(omar, 'Visa letter', 'Forward');
  await pickColleague(omar, 'Send to (select users)', 'Salma Begum');
  await button(omar, 'SEND').click();
  await expect(text(omar, 'Document sent successfully')).toBeVisible();

  // The wait begins before the press, or a quick download could be missed.
  const saving = omar.waitForEvent('download');
  await fromMenu(omar, 'Visa letter', 'Download');
  const file = await saving;
  expect(file.suggestedFilename()).toBe('document.jpg');
  // The photo was given as photo.png, yet what comes back must be a JPEG, whose first bytes are ff
  // d8 ff.
  expect(await readFile(await file.path(), 'hex')).toMatch(/^ffd8ff/);

  await tab(salma, 'Inbox').click();
  await tab(salma, 'Shared With Me').click();
  await expect(text(salma, 'Send by Omar Faruk')).toBeVisible();
  const posts = ['CRUDEmployeeDocument', 'SendThisDocument', 'CreateDocumentApproval'];
  // Two sends are Salma's request and Omar's forwarding. A second press on SAVE, SEND or Approve
  // that got through would raise a count.
  expect(posts.map((path) => sandbox.received(path).length)).toEqual([1, 2, 1]);
});

test('Omar makes a route and changes it', async ({ page }) => {
  await openDocuments(page, 'omar');
  await tab(page, 'Doc Routing').click();
  await button(page, 'CREATE').click();
  await choose(page, 'Category', 'Contract');
  await pickColleague(page, 'Select Approver', 'Nadia Karim');
  await pickColleague(page, 'Select Approver', 'Salma Begum');
  await choose(page, 'Number of approver', '2');
  await button(page, 'SAVE').click();

  await button(page, 'Contract Approver 2').click();
  await button(page, 'Edit').click();
  // Salma must survive the second press: the checks at the end find her still on the route and
  // Nadia gone.
  await button(page, 'Remove Nadia Karim').dblclick();
  await choose(page, 'Number of approver', '1');
  await button(page, 'UPDATE').click();

  await button(page, 'Contract Approver 1').click();
  await expect(text(page, 'Salma Begum')).toBeVisible();
  await expect(text(page, 'Nadia Karim')).toBeHidden();
});

test('the menu of the lowest of a thousand rows on show comes into view', async ({
  page,
  sandbox,
}) => {
  sandbox.reset('a thousand documents');
  await openDocuments(page, 'salma');
  // Unlike a click, this does not scroll by itself.
  await button(page, 'Actions for Receipt 993').dispatchEvent('click');
  // Ratio 1 asks for the whole button, so a menu cut off at the edge fails.
  await expect(button(page, 'Delete')).toBeInViewport({ ratio: 1 });
  await expect(text(page, 'Receipt 998')).toBeInViewport();
});

test('a second press on "SEND" does not open the row that comes to lie there', async ({ page }) => {
  await page.clock.install();
  await openDocuments(page, 'salma');
  await fromMenu(page, 'Training fee receipt', 'Send');
  await pickColleague(page, 'Send to (select users)', 'Omar Faruk');
  // This only puts the pointer on the button. pressTwice is given no target, so the pointer must
  // already be in place.
  await button(page, 'SEND').hover();

  await pressTwice(page, () => expect(tab(page, 'Inbox')).toBeVisible());
  await tab(page, 'Inbox').click();
  await expect(text(page, 'Send by Zahid Hasan')).toBeVisible();
});
