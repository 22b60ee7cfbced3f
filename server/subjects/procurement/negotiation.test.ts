/*
 * Plays a round of bidding through the HTTP routes and checks ranking, manual entry and access.
 * Each test starts from a fresh RFQ for 10 pieces of item 5001, whose id is kept in a shared
 * variable.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

type Row = { partnerRfqid: number; businessPartnerId: number; isAbleToManualRfqEntry: boolean };

const ROOT = '/QuotationAndNegotiation';
let rfq: number;

beforeEach(() => {
  // The reset has to come before the RFQ is raised, or it would wipe it out.
  sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' });
  rfq = sandbox.play('raise quotation', 'imran', { lines: [[5001, 10]] });
});

const bids = (login = 'imran') =>
  signedIn(login).get<{ supplierList?: Row[] }>(`${ROOT}/GetSupplierBids`, {
    requestForQuotationId: rfq,
    status: 'All',
  });

/** Answers the server's words. */
async function enter(partner: number, supplierRate: number) {
  // Works as the form does: find the partner's invitation, load its last bid lines, put the same
  // rate on each and post them back. Refusals come back as a message too, so tests can compare the
  // text.
  const imran = signedIn('imran');
  const row = (await bids()).supplierList?.find((one) => one.businessPartnerId === partner);
  const { dataList } = await imran.get<{ dataList: object[] }>(
    `${ROOT}/GetSupplierLastBidDetails`,
    { requestForQuotationId: rfq, partnerRFQId: row?.partnerRfqid },
  );
  const body = { negotiationList: dataList.map((line) => ({ ...line, supplierRate })) };
  return (await imran.post<{ message: string }>(`${ROOT}/CreateNegotiation`, body)).message;
}

// Ten pieces at 390 make 3900 and beat 4000. The refused rate of 1 leaves the supplier's total
// unchanged, and rank 0, without a bid, comes last.
test('the best bid stands first, and a purchaser cannot touch one that the supplier made', async () => {
  sandbox.play('bid', 'ambertide', rfq, { rates: [400] });
  await enter(4005, 390);
  expect(await enter(4001, 1)).toMatch(/by itself/);
  expect((await bids()).supplierList).toMatchObject([
    { businessPartnerId: 4005, rank: 1, totalAmount: 3900, isAbleToManualRfqEntry: true },
    { businessPartnerId: 4001, rank: 2, totalAmount: 4000, isAbleToManualRfqEntry: false },
    { businessPartnerId: 4004, rank: 0, status: 'NoParticipate' },
  ]);
});

test('nothing is entered once bidding has ended', async () => {
  sandbox.play('close bidding', rfq);
  expect(await enter(4004, 390)).toBe('Bidding has ended.');
});

test("a supplier cannot read the others' bids", async () => {
  expect(await bids('ambertide')).toMatchObject({ message: 'This is for purchasers only.' });
});
