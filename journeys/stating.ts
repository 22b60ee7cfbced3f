import type { Page } from '@playwright/test';
import { button, card, expect, field, openService, signIn, tab, type } from './test';

// The steps by which a purchaser makes a comparative statement. The story 'bids are in' has an RFQ for
// each kind: "Spares for the kiln", and "Bearings & cable for the new silo" from abroad.

export async function openStatements(page: Page) {
  await signIn(page, 'imran');
  await openService(page, 'Procurement', 'Comparative Statement');
}

/** From the list of statements. */
export async function beginStatement(page: Page, rfq: RegExp, by: 'Item Wise' | 'Supplier Wise') {
  await button(page, rfq).click();
  await button(page, 'Add').click();
  await button(page, `${by} Create`).click();
  await expect(field(page, 'Recommendation Notes')).toBeVisible();
}

/** The first place, and perhaps the second. */
export async function givePlaces(page: Page, ...suppliers: RegExp[]) {
  for (const [at, supplier] of suppliers.entries()) {
    const place = at === 0 ? '1st' : '2nd';
    await button(page, `${place} Place, Add Choice`).click();
    await button(page, supplier).click();
    await button(page, /^(Next|Add)$/).click();
    await expect(card(page, `${place} place`)).toContainText(supplier);
  }
}

/** In this order: the cheapest bidder begins with all, and has to give some up first. */
export async function splitItem(page: Page, item: RegExp, shares: [RegExp, string][] = []) {
  await button(page, item).click();
  await expect(field(page, 'Taken Quantity').first()).toBeVisible();
  for (const [supplier, quantity] of shares)
    await type(card(page, supplier).getByLabel('Taken Quantity'), quantity);
  await button(page, 'Add').click();
  await expect(field(page, 'Recommendation Notes')).toBeVisible();
}

/** A local statement of either sort. It ends in the list of statements. */
export async function saveStatement(page: Page, notes: string) {
  await type(field(page, 'Recommendation Notes'), notes);
  await button(page, 'Save Statement').click();
  await button(page, 'CREATE').click();
  await expect(tab(page, 'Pending')).toBeVisible();
}
