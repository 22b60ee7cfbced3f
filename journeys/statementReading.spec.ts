/*
 * Reads a pending statement and tries to delete it twice on one page, the first time against a
 * refusal arranged in the sandbox. The refusal must leave the statement open so that the second
 * attempt can start from the same screen. Afterwards the RFQ is found again without a statement.
 */
import { openStatements } from './stating';
import { button, card, expect, tab, test, text } from './test';

const TITLE = /Spares for the clinker cooler/;

test('the purchaser reads a statement and deletes it; a refused deletion leaves it on show', async ({
  page,
  sandbox,
}) => {
  await openStatements(page);
  await tab(page, 'Pending').click();
  await button(page, TITLE).click();
  await expect(card(page, '1st place')).toContainText('Ambertide');
  await expect(page.getByRole('row', { name: /^Total Amount/ }).first()).toContainText('17200');

  // This applies to the next deletion alone, so the second attempt below goes through.
  sandbox.next({ path: 'DeleteComparativeStatement', do: 'refuse', text: 'The books are closed.' });
  await button(page, 'Delete').click();
  await button(page, 'DELETE').click();
  await expect(page.getByTestId('toast-error')).toContainText('The books are closed.');
  await expect(button(page, 'DELETE')).toBeHidden();

  await button(page, 'Delete').click();
  await button(page, 'DELETE').dblclick();
  await expect(text(page, 'The CS has been deleted.')).toBeVisible();
  await expect(tab(page, 'Pending')).toBeVisible();
  await expect(button(page, TITLE)).toBeHidden();
  // One refused request and one accepted: a refused request is counted too, and the double press
  // adds no third.
  expect(sandbox.received('DeleteComparativeStatement')).toHaveLength(2);

  await tab(page, 'Ready for CS').click();
  await button(page, TITLE).click();
  await expect(text(page, /^No comparative statement has been created yet/)).toBeVisible();
});
