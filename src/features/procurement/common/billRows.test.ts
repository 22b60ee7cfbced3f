/*
 * Checks the exact JSON of the rows that each way of billing produces, from shared receipts, files
 * and texts. Every case builds its rows while the table is set up, and one assertion compares them
 * as text, so key names, their order and left-out keys all count.
 */
import { billOfDeliveries, billOfReceipt, billOfReceipts } from './billRows';

/**
 * The receipts carry nothing but their id, the one field of theirs that the rows take over.
 */
const [first, second] = [{ inventoryTransactionId: 11 }, { inventoryTransactionId: 12 }];
/**
 * The second file has no name: only the ids reach the rows.
 */
const files = [{ id: '1_a.pdf', fileName: 'a.pdf' }, { id: '2_b.png' }];
const typed = { comment: 'Paid in part', billNumber: 'INV-7' };

const text = (rows: object[]) => JSON.stringify(rows);

// An empty comment drops the `comments` key from the rows for several receipts, but the rows for
// one receipt keep it as an empty text. `billNo` is sent empty in both. Two receipts with two
// files give two rows, each listing both files; one receipt with two files gives two rows as well,
// one for each file.
test.each([
  [
    'several receipts, with files and texts',
    billOfReceipts([first, second], typed, files, 4001),
    '[{"inventoryTransactionId":11,"comments":"Paid in part","userId":4001,"attachments":[{"attachment":"1_a.pdf"},{"attachment":"2_b.png"}],"billNo":"INV-7"},' +
      '{"inventoryTransactionId":12,"comments":"Paid in part","userId":4001,"attachments":[{"attachment":"1_a.pdf"},{"attachment":"2_b.png"}],"billNo":"INV-7"}]',
  ],
  [
    'several receipts, with nothing typed',
    billOfReceipts([first], { comment: '' }, [], 3113),
    '[{"inventoryTransactionId":11,"userId":3113,"attachments":[],"billNo":""}]',
  ],
  [
    'one receipt with two files',
    billOfReceipt(first, typed, files, 3113),
    '[{"inventoryTransactionId":11,"attachment":"1_a.pdf","comments":"Paid in part","userId":3113,"billNo":"INV-7"},' +
      '{"inventoryTransactionId":11,"attachment":"2_b.png","comments":"Paid in part","userId":3113,"billNo":"INV-7"}]',
  ],
  [
    'one receipt, with nothing typed',
    billOfReceipt(first, {}, files.slice(0, 1), 3113),
    '[{"inventoryTransactionId":11,"attachment":"1_a.pdf","comments":"","userId":3113,"billNo":""}]',
  ],
  [
    'deliveries',
    billOfDeliveries([{ supplierDeliveryId: 5 }, { supplierDeliveryId: 6 }]),
    '[{"supplierDeliveryId":5,"isBillSubmitted":true},{"supplierDeliveryId":6,"isBillSubmitted":true}]',
  ],
])('the bill of %s', (_, rows, expected) => expect(text(rows)).toBe(expected));
