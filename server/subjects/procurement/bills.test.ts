/*
 * Follows receipts as they become bills, through approval or rejection to payment and the
 * supplier's ledger. Steps that set the scene go through `sandbox.play`, while the behaviour under
 * test is mostly reached by requests signed in as a named user. Four of the five tests start from
 * `received`, whose two receipts are worth 1290 and 800, and those figures return in the amounts
 * expected later.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

type Reply = { statusCode: number; message: string };
type Line = { debitCredit: string; amount: number; businessPartnerName: string };
type Invoice = {
  header: Record<string, number>;
  rowList: { journalId: number; lastPoInfo: { lastPrice: number }[] }[];
};

// A fresh world for each test matters to those that count bills, since leftovers would change the
// 2 and the 41 expected below.
beforeEach(() => sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' }));

/** Twenty bearings at 100, in two receipts: the first of 12, with a VAT of 90. */
function received() {
  const order = sandbox.play('raise order', 'imran', { lines: [[5001, 20, 100]] });
  sandbox.play('approve document', order);
  const first = sandbox.play('receive order', 'imran', order, { quantities: [12], vat: 90 });
  // With no quantities given, the rest is received: 20 - 12 = 8 bearings, worth 800. It has to
  // come after the first receipt, which leaves that rest.
  return { order, first, second: sandbox.play('receive order', 'imran', order) };
}

const submit = (login: string, ...receipts: number[]) =>
  signedIn(login).post<Reply>(
    '/BillPayment/SupplierBillAttachmentMultipleGRN',
    receipts.map((inventoryTransactionId) => ({ inventoryTransactionId, attachments: [] })),
  );

test('a receipt is billed once, whoever bills it and however', async () => {
  const { first, second } = received();
  expect(await submit('tindervale', first)).toMatchObject({ statusCode: 500 });
  expect(await submit('ambertide', first)).toMatchObject({ statusCode: 200 });
  // One receipt that is billed already spoils the whole bill, and the second must stay free,
  // because it is billed on its own below.
  expect(await submit('imran', first, second)).toMatchObject({ statusCode: 500 });
  // The other endpoint, which takes a single attachment for a receipt, must heed the bill made
  // through the first one.
  const path = '/BillPayment/SaveSupplierBillAttachment';
  const again = [{ inventoryTransactionId: first, attachment: '' }];
  expect(await signedIn('imran').post(path, again)).toMatchObject({ statusCode: 500 });
  expect(await submit('imran', second)).toMatchObject({ statusCode: 200 });
  // Without receipts an empty list is posted, and that is refused too.
  expect(await submit('imran')).toMatchObject({ statusCode: 500 });
});

test('only an approver approves, and no more than was asked for', async () => {
  // The receipt is worth 12 x 100 + 90 = 1290, so 1290 is the most that can be approved and 1291
  // is one too many.
  const bill = sandbox.play('submit bill', 'ambertide', [received().first]);
  const approve = (login: string, approvedAmount: number) =>
    signedIn(login).post('/BillPayment/BillApproved', { bill: [{ billId: bill, approvedAmount }] });
  expect(await approve('imran', 1290)).toMatchObject({ statusCode: 500 });
  expect(await approve('farida', 1291)).toMatchObject({ statusCode: 500 });
  expect(await approve('farida', 0)).toMatchObject({ statusCode: 500 });
  // Less than was asked for will do. Success here also shows that the three refusals above left
  // the bill pending.
  expect(await approve('farida', 1200)).toMatchObject({ statusCode: 200 });
  expect(await approve('farida', 1200)).toMatchObject({ statusCode: 500 });
});

test('a rejected bill is read as such, and its goods are billed again', async () => {
  const { first } = received();
  const bill = sandbox.play('submit bill', 'ambertide', [first]);
  sandbox.play('reject bill', bill);
  expect(await submit('ambertide', first)).toMatchObject({ statusCode: 200 });
  const listed = (approvalType: number) =>
    signedIn('farida').get('/BillPayment/GetBillRegisterLanding', {
      businessUnitId: 4,
      billTypeId: 1,
      approvalType,
    });
  // An array given to `toMatchObject` must match in length too, so the new pending bill may not
  // show up here. Asking for 0 then finds both.
  expect(await listed(3)).toMatchObject([{ billRegisterId: bill, billStatus: 'Rejected' }]);
  expect(await listed(0)).toHaveLength(2);
  expect(() => sandbox.play('approve bill', 'farida', bill)).toThrow('rejected');
});

test('what the journals credit to a supplier is what its ledger says, less what was paid', async () => {
  const { order, first, second } = received();
  const advance = sandbox.play('bill advance', order, 500);
  const bill = sandbox.play('submit bill', 'ambertide', [first, second]);
  // The advance comes first, so it is approved and paid before the bill that it is set off
  // against.
  for (const id of [advance, bill]) {
    sandbox.play('approve bill', 'farida', id);
    sandbox.play('pay bill', id);
  }

  const imran = signedIn('imran');
  const query = { billId: bill, businessUnitId: 4 };
  const { header, rowList } = await imran.get<Invoice>(
    '/BillPayment/GetSupplierInvoiceById',
    query,
  );
  // The bill is for 1290 + 800 = 2090, and 2090 - 500 = 1590 is left to pay.
  expect(header).toMatchObject({ advanceAdjustmentAmount: 500, netPaymentAmount: 1590 });

  const tracking = await imran.get('/RequestForQuotation/GetP2PSupplyChainTracking', {
    transactionId: order,
    type: 'Purchase Order',
  });
  expect(tracking).toMatchObject({ supplyTrackingStatus: { isPaymentCompleted: true } });

  const credits = await Promise.all(
    rowList.map(async ({ journalId }) => {
      const path = '/PurchaseReceive/GetAdjustmentJournalByIdForReport';
      const [journal] = await imran.get<{ objRow: Line[] }[]>(path, {
        adjustmentJournalId: journalId,
      });
      const amounts = journal!.objRow.map(({ amount }) => amount);
      // Debits are positive and credits negative, so a balanced journal adds up to zero.
      expect(amounts.reduce((all, one) => all + one)).toBe(0);
      // Postings without a partner carry an empty name, so the first one with a name is the
      // supplier's.
      return journal!.objRow.find(({ businessPartnerName }) => businessPartnerName)!.amount;
    }),
  );
  expect(credits).toEqual([-1290, -800]);

  const book = await imran.erp('/fino/BankBranch/GetPartnerBook?BusinessUnitId=4&PartnerId=4001');
  // Receipts raise what is owed and payments lower it: 1290 + 800 = 2090, then 2090 - 500 = 1590,
  // then 1590 - 1590 = 0.
  expect(book).toMatchObject([
    { numCredit: 1290, numBalance: 1290 },
    { numCredit: 800, numBalance: 2090 },
    { numDebit: 500, numBalance: 1590 },
    { numDebit: 1590, numBalance: 0 },
  ]);
});

test('an advance comes off the oldest bills first, however many there are', async () => {
  const order = sandbox.play('raise order', 'imran', { lines: [[5001, 40, 100]] });
  sandbox.play('approve document', order);
  const advance = sandbox.play('bill advance', order, 150);
  sandbox.play('approve bill', 'farida', advance);
  sandbox.play('pay bill', advance);
  // Each pass receives one bearing and bills it for 100, so 40 bills follow the advance.
  for (let n = 0; n < 40; n += 1) {
    const receipt = sandbox.play('receive order', 'imran', order, { quantities: [1] });
    sandbox.play('submit bill', 'ambertide', [receipt]);
  }
  const path = '/PurchaseReceive/BillRegisterByPo';
  const rows = await signedIn('imran').get<{ adjustmentAmount: number }[]>(path, { poId: order });
  // Row 0 is the advance itself. Its 150 covers the 100 of the first bill and 50 of the second,
  // and leaves nothing for the third.
  expect(rows.slice(1, 4).map(({ adjustmentAmount }) => adjustmentAmount)).toEqual([100, 50, 0]);
  expect(rows).toHaveLength(41);
});
