/*
 * Opens the bill screens against a sandbox server and checks what is shown and which requests were
 * sent. Documents are played into the sandbox first, so that a bill has an order and a receipt
 * behind it; the journal test sets its answer by hand instead. Table contents are compared as one
 * flat list of cells.
 */
import { screen } from '@testing-library/react-native';
import { setDay } from '@testing/app';
import { open } from '@testing/buying';
import { go, isShown, pickDay, queries } from '@testing/quickly';
import { asked, sandbox } from '@testing/sandbox';
import { BILL_TYPE } from '../../common/bills';

// The ledger's dates begin at today, so the day has to be fixed for the query that is expected
// below.
beforeEach(() => setDay('2026-03-05T10:00:00', 'nothing yet'));

/**
 * Raises, approves and receives one order: 10 at 100 is 1000, and with 90.5 of VAT that makes the
 * 1090.50 expected of journal and ledger.
 */
function received() {
  const order = sandbox.play('raise order', 'imran', { lines: [[5001, 10, 100]] });
  sandbox.play('approve document', order);
  return { order, receipt: sandbox.play('receive order', 'imran', order, { vat: 90.5 }) };
}

/**
 * The headings are cells too and come first, three in the journal and four in the ledger. The
 * slices below begin behind them.
 */
const cells = () => screen.getAllByRole('cell').map(({ props }) => props.children as string);

// The ledger is looked at twice: before the arrow is pressed it must show zero totals and have
// sent no request, and afterwards its totals must match the journal.
test('an invoice leads to its journal and to a ledger that agrees with it', async () => {
  const { receipt } = received();
  const billId = sandbox.play('submit bill', 'ambertide', [receipt]);
  const bill = { billType: BILL_TYPE.invoice, billStatus: ' Approve ' };
  await open('BillSummaryDetails', { billId, billSummaryLanding: bill });
  expect(asked('GetSupplierAdvancesByBill')).toEqual([]);
  await go('JV-DRW-2026-0001');
  expect(cells().slice(3, 6)).toEqual(['Total', '1090.50', '1090.50']);
  await go('Back', 'Supplier Ledger');
  expect(cells().slice(4)).toEqual(['Total', '0.00', '0.00', '0.00']);
  expect(asked('GetPartnerBook')).toEqual([]);
  await go('Show');
  expect(cells().slice(4, 8)).toEqual(['Total', '0.00', '1090.50', '1090.50']);
  expect(queries('GetPartnerBook')).toEqual([
    'BusinessUnitId=4&PartnerId=4001&PartnerType=1&FromDate=2026-03-05&ToDate=2026-03-05&GeneralId=0',
  ]);

  // The first round asks from a day after the posting, the second makes the request fail; either
  // way the former figure has to go. "1090.5" is the text of a row, not of the total. The date is
  // put back at the end so that the next round begins with the posting in view again.
  for (const trouble of [undefined, 'fail'] as const) {
    await go('Show');
    expect(isShown('1090.5')).toBe(true);
    if (trouble) sandbox.next({ path: 'GetPartnerBook', do: trouble });
    else await pickDay('From Date', '2026-03-06');
    await go('Show');
    expect(isShown('1090.5')).toBe(false);
    await pickDay('From Date', '2026-03-05');
  }
});

test('an advance has its own facts, and neither ledger nor items', async () => {
  const billId = sandbox.play('bill advance', received().order, 500);
  const bill = { billType: BILL_TYPE.advance, monTotalAmount: 500 };
  await open('BillSummaryDetails', { billId, billSummaryLanding: bill });
  expect(
    ['Advanced Amount', 'PO-DRW-2026-0001', 'Supplier Ledger', 'Other Info', 'Item List'].map(
      isShown,
    ),
  ).toEqual([true, true, false, false, false]);
});

// Only the status is given in the row, since the caption depends on nothing else.
test.each([
  ['Pending', true],
  ['Rejected', false],
  [' reject', false],
])('a bill with the status %p reads "Payments Completed": %p', async (billStatus, expected) => {
  await open('BillSummaryDetails', { billId: 0, billSummaryLanding: { billStatus } });
  expect(isShown('Payments Completed')).toBe(expected);
});

// The text picks the column, the sign picks the total. Debit is 200 + 1 = 201, credit 150.5 + 5 =
// 155.5: "Odd" is shown under debit but added to credit, and "None" has empty cells yet is
// counted.
test("a journal's lines stand where they say, and are added up by their sign", async () => {
  const answer = [
    {
      objRow: [
        { generalLedgerName: 'Stock', debitCredit: 'Debit', amount: 200 },
        {
          generalLedgerName: 'Payable',
          businessPartnerName: 'A & B',
          debitCredit: 'Credit',
          amount: -150.5,
        },
        { generalLedgerName: 'Odd', debitCredit: 'Debit', amount: -5 },
        { generalLedgerName: 'None', amount: 1 },
      ],
    },
  ];
  sandbox.next({ path: 'GetAdjustmentJournalByIdForReport', do: 'answer', answer });
  await open('AdjustmentJournal', { adjRowData: { journalId: 7 } });
  const lines = cells().slice(3);
  // Cuts the flat list into rows of three by keeping the slices that begin at 0, 3, 6 and so on.
  expect(lines.map((_, at) => lines.slice(at, at + 3)).filter((_, at) => at % 3 === 0)).toEqual([
    ['Total', '201.00', '155.50'],
    ['Stock', '200', ''],
    ['Payable(A & B)', '', '150.5'],
    ['Odd', '5', ''],
    ['None', '', ''],
  ]);
});
