/*
 * Covers the life of a comparative statement: when it can be made, how approval and deletion bear
 * on it, and which sketches are refused. Before each test a fresh RFQ for 10 of one item gets two
 * bids and is left open, so a test that needs a statement has to close the bidding itself.
 * Statements are mostly made through the sandbox; the last test posts to the API to send ids that
 * do not fit together.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

let rfq: number;

// Ambertide bids for itself at 400, while the bid of partner 4004 at 410 is entered by the
// purchaser.
beforeEach(() => {
  sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' });
  rfq = sandbox.play('raise quotation', 'imran', { lines: [[5001, 10]] });
  sandbox.play('bid', 'ambertide', rfq, { rates: [400] });
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [410] });
});

/**
 * A sketch either gives places to suppliers or splits each line's quantity among them by supplier
 * id.
 */
const make = (sketch: { places: number[] } | { split: Record<number, number>[] }) =>
  sandbox.play('make statement', 'imran', rfq, sketch);

/**
 * Takes the first row of the list, which is enough because the reset world holds this one RFQ.
 */
async function status() {
  const [row] = await signedIn('imran').get<{ status: string }[]>(
    '/ComparativeStatement/GetComparativeStatementLanding',
    { businessUnitId: 4, status: 'All' },
  );
  return row?.status;
}

const deleted = (login = 'imran') =>
  signedIn(login).post('/ComparativeStatement/DeleteComparativeStatement', undefined, {
    requestForQuotationId: rfq,
  });

test('a statement waits for the end of bidding, and can be deleted until it is approved', async () => {
  // Bidding is still open here. The call is wrapped in a function so that expect can catch what it
  // throws.
  expect(() => make({ places: [4001] })).toThrow('not ready');
  sandbox.play('close bidding', rfq);
  make({ places: [4001, 4004] });
  // One approval by Nadia does not finish the matter, so the statement is still pending and can be
  // deleted.
  sandbox.play('approve document', rfq, 'nadia');
  expect(await status()).toBe('Pending');

  // A supplier's attempt must fail before the purchaser's succeeds; the other way round there
  // would be nothing left to delete.
  expect(await deleted('ambertide')).toMatchObject({ statusCode: 500 });
  expect(await deleted()).toMatchObject({ statusCode: 200 });
  // Deleting leads back to the state before the statement, and its approval goes with it.
  expect(await status()).toBe('Ready For CS');
  expect(() => sandbox.play('approve document', rfq)).toThrow('waits for nobody');

  make({ split: [{ 4001: 6, 4004: 4 }] });
  // With no approver named, this carries the approval to its end, after which deleting is refused.
  sandbox.play('approve document', rfq);
  expect(await deleted()).toMatchObject({ message: 'This CS is approved already.' });
});

// The RFQ asks for 10, so 6 + 5 is one too many. A split that takes nothing, a supplier without a
// bid and the same supplier in two places are refused as well.
test.each([
  [{ split: [{ 4001: 6, 4004: 5 }] }, 'is taken than the RFQ asks for'],
  [{ split: [{ 4001: 0 }] }, 'at least one item'],
  [{ places: [4005] }, 'has not bid'],
  [{ places: [4001, 4001] }, 'named twice'],
])('%j is refused', (sketch, words) => {
  // Closed first, since otherwise each sketch would fail for the open bidding and not for its own
  // fault.
  sandbox.play('close bidding', rfq);
  expect(() => make(sketch as never)).toThrow(words);
});

test("a place cannot be saved with another supplier's line", async () => {
  sandbox.play('close bidding', rfq);
  const imran = signedIn('imran');
  const query = { requestForQuotationId: rfq };
  // The id of the RFQ line is needed next, where it is sent under the name itemId.
  const [line] = await imran.get<{ rowId: number }[]>(
    '/ComparativeStatement/GetItemWiseStatementForCS',
    query,
  );
  // Two bids on the same line, each with its own row id and invitation.
  const [one, other] = await imran.get<{ rowId: number; partnerRfqId: number }[]>(
    '/ComparativeStatement/GetItemWiseStatementDetails',
    { ...query, itemId: line?.rowId },
  );
  // The row of the second bidder goes under the invitation of the first. The quantity itself is
  // fine, so the mismatch is what gets refused.
  const csQuantityList = [{ rowId: other?.rowId, csQuantity: 10 }];
  const answer = await imran.post('/ComparativeStatement/CreateAndUpdateSupplierWiseCS', [
    { ...query, partnerRfqId: one?.partnerRfqId, placeNoForCs: 1, csQuantityList },
  ]);
  expect(answer).toMatchObject({ message: expect.stringContaining('another supplier') });
});
