/*
 * Takes one order of 40 pieces at BDT 420 from delivery to the supplier's ledger, with the
 * supplier on one page and the office on the other. The steps build on each other's documents: the
 * delivery is received, its receipt and a second one are billed, and the books are then compared
 * with those bills. The codes end in running numbers, so the order in which deliveries, receipts
 * and bills are made decides the names expected later. Both pages stay open throughout, which lets
 * one of them act on a form that the other has made out of date.
 */
import { beginReceipt } from './buying';
import {
  button,
  choose,
  expect,
  field,
  giveFile,
  openService,
  pdfFile,
  retype,
  signIn,
  test,
  text,
  type,
} from './test';

const INVOICE = pdfFile('Invoice 2207.pdf', 'Invoice');

test('an order is delivered, received in two parts, billed once, approved, and its books agree', async ({
  page,
  otherPage: office,
  sandbox,
}) => {
  test.slow();
  const at = '2026-06-15T10:00:00';
  sandbox.reset('nothing yet', { at });
  // The sandbox takes the time without an offset and the phones take it with +06:00, so both sides
  // stand at the same local hour.
  for (const phone of [page, office]) await phone.clock.setSystemTime(`${at}+06:00`);
  const order = sandbox.play('raise order', 'imran', { lines: [[5001, 40, 420]] });
  sandbox.play('approve document', order);

  await test.step('the supplier delivers a part of it', async () => {
    await signIn(page, 'ambertide');
    await button(page, /Order Delivery/).click();
    await button(page, /Ambertide & Sons/).click();
    await button(page, 'Add').click();
    await type(field(page, 'Delivery Qty'), '15');
    await button(page, 'Place Delivery').dblclick();
    await expect(text(page, 'Code: DEL-DRW-2026-0001')).toBeVisible();
    await expect(text(page, 'Processing')).toBeVisible();
    expect(sandbox.received('CreateAndUpdateSupplierDelivery')).toHaveLength(1);
  });

  await test.step('the store receives that delivery, and then the rest with a little more', async () => {
    await signIn(office, 'farida');
    await openService(office, 'Procurement');
    await choose(office, 'SBU', 'Dreswick');
    await button(office, 'GRN').click();
    const delivered = await beginReceipt(office, '7781', 'DEL-DRW-2026-0001');
    await type(delivered.getByLabel('GRN Qty'), '15');
    await button(office, 'Add').click();
    await button(office, 'Save').click();
    await expect(text(office, 'GRN-DRW-2026-0001 created.')).toBeVisible();

    // No delivery code is given this time: the receipt is made against the order itself. 40
    // ordered less 15 received leaves the 25 shown.
    const rest = await beginReceipt(office, '7782');
    await expect(rest).toContainText('Rest Qty: 25 Pcs');
    await type(rest.getByLabel('GRN Qty'), '28');
    // Up to 2 pieces beyond the remaining 25 are allowed, so 27 is the most that can be taken and
    // 28 is refused.
    await expect(text(office, 'You can take 27.0000 Pcs only')).toBeVisible();
    await retype(rest.getByLabel('GRN Qty'), '27');
    await button(office, 'Add').click();
    await button(office, 'Save').click();
    await expect(button(office, /GRN-DRW-2026-0002/)).toBeVisible();
  });

  await test.step('the supplier bills its delivery while a buyer is about to bill the same goods', async () => {
    await button(office, 'Back').click();
    await button(office, 'Bill Submit').click();
    await button(office, /Ambertide & Sons/).click();
    await button(office, 'Show receipts').click();
    // The office stops here with the receipt chosen but not yet billed. The supplier's bill must
    // come in between, or the refusal further down would not occur.
    await button(office, /GRN-DRW-2026-0001/).click();

    await button(page, 'Back').click();
    await button(page, /Ambertide & Sons/).click();
    await page.getByRole('checkbox').click();
    await button(page, 'Submit Selected Bill').click();
    // 15 pieces at 420 make 6300.
    await expect(text(page, /Total Bill Amount is BDT 6300\?$/)).toBeVisible();
    await button(page, 'Submit').click();
    await expect(text(page, 'Bill BILL-DRW-2026-0001 submitted.')).toBeVisible();

    await giveFile(office, '+ Add', INVOICE);
    await type(field(office, 'Bill No.'), 'INV-2206');
    await button(office, 'Submit').click();
    // The form was filled from a receipt that was still free when it was chosen; the check has to
    // be made again on submitting.
    await expect(text(office, 'GRN-DRW-2026-0001 has been billed already.')).toBeVisible();
    await button(office, 'Back').click();
    await button(office, 'LEAVE').click(); // the invoice that was attached goes with the form
    await expect(text(office, /Submitted GRN 1/)).toBeVisible();
  });

  await test.step('the supplier bills the second receipt, with its invoice', async () => {
    await button(page, 'Back').click();
    await button(page, /Bill Submit/).click();
    await button(page, 'Show receipts').click();
    await button(page, /GRN-DRW-2026-0002/).click();
    await giveFile(page, '+ Add', INVOICE);
    await type(field(page, 'Bill No.'), 'INV-2207');
    await button(page, 'Submit').dblclick();
    await expect(text(page, 'Bill BILL-DRW-2026-0002 submitted.')).toBeVisible();
    await expect(text(page, 'Unsubmitted bill BDT 0')).toBeVisible();
    // The count runs from the start of the test, not of this step. A second request from the
    // double press would raise it.
    expect(sandbox.received('SaveSupplierBillAttachment')).toHaveLength(2);
  });

  await test.step('the bill is approved', async () => {
    await button(office, 'Back').click();
    await button(office, 'Back').click();
    await button(office, 'Approve Bill').click();
    await button(office, /BILL-DRW-2026-0002/).click();
    // 27 pieces at 420 make 11340, the whole of the second bill.
    await expect(field(office, 'Approve Amount')).toHaveValue('11340');
    await button(office, 'Approve').dblclick();
    await expect(text(office, 'BILL-DRW-2026-0002 approved.')).toBeVisible();
    expect(sandbox.received('BillApproved')).toHaveLength(1);
  });

  await test.step("the order's bills, their journals and the supplier's ledger agree", async () => {
    await button(office, 'Back').click();
    await button(office, 'Purchase Order').click();
    // 15 + 27 pieces were received, 2 more than were ordered.
    await text(office, 'Rec Qty 42').click();
    await text(office, 'Bill Summary').first().click();
    // The locator is resolved anew at each use, so it serves the journals and the ledger alike.
    // The filter passes over Total rows that are in the page but not on show.
    const total = office.getByRole('row', { name: /^Total/ }).filter({ visible: true });
    for (const [code, amount] of [
      ['0001', '6300.00'],
      ['0002', '11340.00'],
    ] as const) {
      await button(office, new RegExp(`BILL-DRW-2026-${code}`)).click();
      await button(office, /^JV-/).click();
      // Both sums of a journal must equal the bill. The first bill has a journal as well, although
      // only the second was approved in this test.
      await expect(total.getByRole('cell')).toHaveText(['Total', amount, amount]);
      await button(office, 'Back').click();
      // After the first bill a second Back returns to the list, where the next one is chosen.
      // After the last, the page stays on the bill, from which the ledger is opened.
      if (code === '0001') await button(office, 'Back').click();
    }
    await button(office, 'Supplier Ledger').click();
    await button(office, 'Show').click();
    // The ledger must hold both bills: 6300 + 11340 = 17640.
    await expect(total.getByRole('cell').nth(2)).toHaveText('17640.00');
  });
});
