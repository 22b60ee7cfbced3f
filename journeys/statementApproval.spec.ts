/*
 * Plays one comparative statement through two pages, the purchaser's and one that passes from the
 * first approver to a supplier. The steps share a sandbox and must run in order: deleting the
 * supplier-wise statement frees the RFQ for the item-wise one, which nadia then trims and
 * approves. The second approval is played in the sandbox without a page, after which the purchaser
 * and the winning supplier read the outcome.
 */
import { approvedId, openPending } from './buying';
import { beginStatement, givePlaces, openStatements, saveStatement, splitItem } from './stating';
import { button, card, choose, expect, signIn, tab, test, text, type } from './test';

const KILN = /Spares for the kiln/;

test('a statement is made, deleted, made by item and approved with less; the supplier has won', async ({
  page: purchaser,
  otherPage: other,
  sandbox,
}) => {
  test.slow();
  sandbox.reset('bids are in');

  await test.step('a supplier-wise statement is made, read and deleted', async () => {
    await openStatements(purchaser);
    await beginStatement(purchaser, KILN, 'Supplier Wise');
    await givePlaces(purchaser, /O'Farrow/, /Ambertide/);
    await saveStatement(purchaser, 'All from one hand');
    await tab(purchaser, 'Pending').click();
    await button(purchaser, KILN).click();
    await expect(card(purchaser, '1st place')).toContainText("O'Farrow");
    await expect(text(purchaser, 'All from one hand')).toBeVisible();
    await button(purchaser, 'Delete').click();
    await button(purchaser, 'DELETE').click();
    // The RFQ of the deleted statement is looked for under this tab, and beginStatement in the
    // next step starts from this list.
    await tab(purchaser, 'Ready for CS').click();
  });

  await test.step('an item-wise one takes its place', async () => {
    await beginStatement(purchaser, KILN, 'Item Wise');
    await splitItem(purchaser, /Ball Bearing/, [
      [/মেঘনা/, '30'],
      [/Ambertide/, '10'],
    ]);
    await saveStatement(purchaser, 'Each from the cheapest');
  });

  await test.step('the first approver lowers a quantity, and approves', async () => {
    await signIn(other, 'nadia');
    await openPending(other, 'Comparative Statement');
    await button(other, KILN).click();
    await expect(text(other, 'Each from the cheapest')).toBeVisible();
    await button(other, /^Ball Bearing.*BDT 16255/).click();
    await type(card(other, /Ambertide/).getByLabel('Taken Quantity'), '6');
    // 6 pieces for BDT 2580 is 430 apiece. The 10 taken before cost 4300 of the 16255, so the item
    // falls to 16255 - 4300 + 2580 = 14535, and 30 + 6 makes the 36 Pcs expected below.
    await expect(card(other, /Ambertide/)).toContainText('Total Amount BDT 2580.00');
    await button(other, 'Update').dblclick();
    await expect(text(other, 'Item Wise Detsils')).toBeHidden();
    await expect(button(other, /^Ball Bearing.*36 Pcs Quantity.*BDT 14535/)).toBeVisible();
    await button(other, 'Approve').dblclick();
    await expect(text(other, 'Plant (CS Approval)')).toBeVisible();
    await expect(button(other, KILN)).toBeHidden();
    // Update and Approve were both pressed twice, yet a single edit may reach the sandbox.
    expect(sandbox.received('EditComparativeStatement')).toHaveLength(1);
  });

  await test.step('after the second, the purchaser reads what was approved', async () => {
    sandbox.play('approve document', approvedId(sandbox), 'farida');
    await tab(purchaser, 'Approved').click();
    await button(purchaser, KILN).click();
    await expect(text(purchaser, '36 Pcs')).toBeVisible();
  });

  await test.step("the supplier's list says who has won", async () => {
    // The approver's session ends, and the supplier takes the phone.
    sandbox.expire('nadia', 'everything');
    await choose(other, 'Plant', 'River Works');
    await signIn(other, 'ambertide');
    await button(other, /Quotation Bidding/).click();
    await tab(other, 'WIN').click();
    // Ambertide counts as a winner with 6 of the 36 bearings; it need not supply the whole item.
    await expect(button(other, KILN)).toContainText('Win');
  });
});
