/*
 * Makes a foreign and a local comparative statement through the purchaser's screens, then opens
 * each from the list to see that what was typed was kept. Both tests start from the same story and
 * list, set up before each. The foreign one also walks into the form's refusals before it is sent;
 * the local one checks that a split between suppliers survives being reopened.
 */
import { beginStatement, givePlaces, openStatements, saveStatement, splitItem } from './stating';
import { button, card, choose, expect, field, retype, tab, test, text, type } from './test';

const [KILN, SILO] = [/Spares for the kiln/, /cable for the new silo/];

test.beforeEach(async ({ page, sandbox }) => {
  sandbox.reset('bids are in');
  await openStatements(page);
});

test('a foreign statement with two ports and a cost row is made, and read back', async ({
  page,
  sandbox,
}) => {
  await beginStatement(page, SILO, 'Supplier Wise');
  await givePlaces(page, /Tindervale/, /O'Farrow/);

  const bearings = card(page, 'Roller Bearing 22212');
  // USD 21.5 shown as BDT 2580 means 120 taka to the dollar, and 516000 / 2580 means 200 pieces.
  // The second port agrees: 22 x 120 = 2640, and 200 x 2640 = 528000.
  await expect(bearings).toContainText(/USD 21.5 - BDT 2580Total 516000.00 BDTSingapore/);
  await expect(bearings).toContainText(/USD 22 - BDT 2640Total 528000.00 BDTPort Klang/);

  await choose(page, 'Supplier', /^Tindervale/);
  await choose(page, 'Cost Head', 'Marine Insurance');
  await type(field(page, 'Amount'), '18250.5');
  await type(field(page, 'Recommendation Notes'), 'Ships sooner');
  await type(field(page, 'CS Quantity').first(), '180');

  await button(page, 'Submit').click();
  await expect(field(page, 'CS Quantity').last()).toHaveAttribute('aria-invalid', 'true');
  await type(field(page, 'CS Quantity').last(), '40000');
  await expect(text(page, 'Quantity is more than RFQ quantity')).toBeVisible();
  // A quantity that is too large is reported but left as typed, so it has to be replaced, not
  // merely completed.
  await expect(field(page, 'CS Quantity').last()).toHaveValue('40000');
  await retype(field(page, 'CS Quantity').last(), '4000');

  // The cost row was filled in but not added. It must be off screen here, or the later viewport
  // check would pass without the form having scrolled to it.
  await expect(field(page, 'Amount')).not.toBeInViewport();
  await button(page, 'Submit').click();
  await expect(text(page, /^Please add the cost/)).toBeVisible();
  await expect(field(page, 'Amount')).toBeInViewport();
  await button(page, 'Add').click();
  await button(page, 'Submit').dblclick();

  await expect(button(page, SILO)).toContainText('Pending');
  // The two refused submits must have sent nothing, and the double press just one request.
  expect(sandbox.received('CreateAndUpdateSupplierWiseCS')).toHaveLength(1);
  await button(page, SILO).click();
  await expect(text(page, 'Ships sooner')).toBeVisible();
  await expect(page.getByRole('row', { name: /Marine Insurance/ })).toContainText('18250.50');
  await expect(card(page, '2nd place')).toContainText("O'Farrow");
});

test('a local item is split between two suppliers, and the statement says so', async ({ page }) => {
  await beginStatement(page, KILN, 'Item Wise');
  await splitItem(page, /Ball Bearing/, [
    [/মেঘনা/, '30'],
    [/Ambertide/, '10'],
  ]);
  await splitItem(page, /V-Belt/);
  await expect(card(page, /Ball Bearing/)).toContainText('Total Amount 16255');
  // With no shares given, splitItem opens the item and adds it again untouched. The 30 and 10 must
  // survive that, or the total would move from 16255.
  await splitItem(page, /Ball Bearing/); // a mere look at it
  await expect(card(page, /Ball Bearing/)).toContainText('Total Amount 16255');
  await saveStatement(page, 'Each from the cheapest');

  await tab(page, 'Pending').click();
  await button(page, KILN).click();
  await expect(text(page, 'Each from the cheapest')).toBeVisible();
  await expect(text(page, '2 Supplier')).toBeVisible();
  await expect(text(page, 'Total Amount 16255')).toBeVisible();
});
