/*
 * Receives one order in parts until its limit is reached, then looks at the order itself. The
 * sandbox raises and approves the order, and the steps work on it in turn on the same page. Each
 * step relies on the quantities received before it, so none can run alone or change places.
 */
import { beginReceipt } from './buying';
import { button, expect, openService, retype, signIn, test, text, type } from './test';

test('an approved order arrives in two parts, the second with a little more than was ordered, and nothing after that', async ({
  page,
  sandbox,
}) => {
  const at = '2026-06-15T10:00:00';
  sandbox.reset('nothing yet', { at });
  await page.clock.setSystemTime(`${at}+06:00`);
  // The line is 40 pieces at 420 with 7.5 % VAT: 16800 in all, of which the VAT is 1260.
  const order = sandbox.play('raise order', 'imran', { lines: [[5001, 40, 420, 7.5]] });
  sandbox.play('approve document', order);
  await signIn(page, 'imran');
  await openService(page, 'Procurement', 'GRN');

  await test.step('the first part is received once', async () => {
    const line = await beginReceipt(page, '7781');
    await expect(line).toContainText('Rest Qty: 40 Pcs, VAT: BDT 1260.00');
    await type(line.getByLabel('GRN Qty'), '15');
    // The VAT follows the quantity typed: 15 × 420 = 6300, and 7.5 % of that is 472.50. Together
    // they make the net amount of 6772.50.
    await expect(line).toContainText('VAT: BDT 472.50');
    await button(page, 'Add').click();
    await expect(text(page, 'Net Amount BDT 6772.50')).toBeVisible();
    await button(page, 'Save').dblclick();
    await expect(text(page, 'GRN-DRW-2026-0001 created.')).toBeVisible();
    expect(sandbox.received('CreateReceiveInventoryTransaction')).toHaveLength(1);
  });

  await test.step('the rest may come with 5 % of the order on top', async () => {
    const line = await beginReceipt(page, '7782');
    await expect(line).toContainText('Received Qty: 15 Pcs');
    await expect(line).toContainText('Rest Qty: 25 Pcs');
    // The limit is 40 + 5 % = 42 pieces, less the 15 received, which leaves 27. Half a piece more
    // is refused.
    await type(line.getByLabel('GRN Qty'), '27.5');
    await expect(text(page, 'You can take 27.0000 Pcs only')).toBeVisible();
    await retype(line.getByLabel('GRN Qty'), '27');
    await button(page, 'Add').click();
    await button(page, 'Save').click();
    await expect(button(page, /GRN-DRW-2026-0002/)).toBeVisible();
  });

  await test.step('nothing more is taken', async () => {
    const line = await beginReceipt(page, '7783');
    // 15 + 27 = 42 uses up the limit, so even one piece is refused and the field is emptied.
    await type(line.getByLabel('GRN Qty'), '1');
    await expect(text(page, 'You can take 0.0000 Pcs only')).toBeVisible();
    await expect(line.getByLabel('GRN Qty')).toHaveValue('');
    await button(page, 'Back').click();
    await button(page, 'Back').click();
    await button(page, 'LEAVE').click(); // the form's head is filled
  });

  await test.step('the order tells of both, and can no longer be changed', async () => {
    await button(page, 'Back').click();
    await button(page, 'Purchase Order').click();
    await button(page, /^Created.*PO-DRW-2026-0001/).click();
    // Waiting for this button first matters: on a screen still loading, "Edit" would be hidden
    // anyway.
    await expect(button(page, 'Approver')).toBeVisible();
    await expect(button(page, 'Edit')).toBeHidden();
    await button(page, /^Receive Qty/).click();
    await expect(text(page, 'Receive Qty: 42 Pcs')).toBeVisible();
    await button(page, /GRN-DRW-2026-0001/).click();
    await expect(text(page, 'Qty: 15, Amount: BDT 6300')).toBeVisible();
  });
});
