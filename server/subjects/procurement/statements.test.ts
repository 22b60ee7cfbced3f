/*
 * Checks how a finished comparative statement is read back, for a purchase at home and for one
 * abroad. Each test calls quoted first, which resets the world and leaves an RFQ open for bids;
 * bids, closing and the statement then follow in that order. The sandbox makes the statement and
 * the API reads it, so the figures expected here are those of the reading side.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

/**
 * Set by quoted and read by ask, so a test that asks before calling quoted would send no RFQ.
 */
let rfq: number;

/**
 * Whatever stands in query is laid over the RFQ id.
 */
const ask = (name: string, query: object = {}, login = 'imran') =>
  signedIn(login).get(`/ComparativeStatement/${name}`, { requestForQuotationId: rfq, ...query });

const list = (status = 'All', login?: string) =>
  ask('GetComparativeStatementLanding', { businessUnitId: 4, status }, login);

/**
 * The organisation picks the kind of purchase: 11 is used for the one at home, 12 for the one
 * abroad. The clock is set to a fixed time, and the request must be approved before a quotation is
 * raised from it.
 */
function quoted(org: number) {
  sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' });
  const request = sandbox.play('raise request', 'imran', { site: { org }, lines: [[5001, 10]] });
  sandbox.play('approve document', request);
  rfq = sandbox.play('raise quotation', 'imran', request);
}

test('a statement is read as it was made, places in their own order, and only by staff', async () => {
  quoted(11);
  sandbox.play('bid', 'ambertide', rfq, { rates: [400], vat: 10 });
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [450] });
  sandbox.play('close bidding', rfq);
  // Three suppliers were invited and two have bid. The type is empty as long as no statement is
  // made.
  expect(await list()).toMatchObject([
    { status: 'Ready For CS', comparativeStatementType: '', totalBidder: 2, totalSupplier: 3 },
  ]);

  // The dearer supplier gets the first place on purpose, so that the place given (1) and the rank
  // by price (2) differ. Taking 6 of the 10 gives 6 × 450 = 2700 and 6 × 400 = 2400, with 10% VAT
  // of 240 on the latter.
  const sketch = { places: [4004, 4001], quantities: [6], notes: 'Sooner' };
  sandbox.play('make statement', 'imran', rfq, sketch);
  expect(await list('Pending')).toMatchObject([{ comparativeStatementType: 'Supplier Wise CS' }]);
  expect(await ask('GetCSInfoDetails')).toMatchObject({
    approvalNotes: 'Sooner',
    supplierPlaceNoList: [
      { businessPartnerId: 4004, placeNoForCs: 1, rank: 2 },
      { businessPartnerId: 4001, placeNoForCs: 2, rank: 1 },
    ],
    itemList: [
      {
        quantity: 10,
        csQuantity: 6,
        firstAndSecondPlaceList: [
          { serialNo: 1, rfqquantity: 6, supplierRate: 450, totalAmount: 2700 },
          { serialNo: 2, supplierRate: 400, totalAmount: 2400, totalVatAmount: 240 },
        ],
      },
    ],
  });
  // A supplier's login is turned away from the list and from the details alike.
  for (const answer of [list('All', 'ambertide'), ask('GetCSInfoDetails', {}, 'ambertide')])
    expect(await answer).toMatchObject({ message: 'This is for purchasers only.' });

  // With VAT, as the purchaser saw it while splitting.
  sandbox.play('make statement', 'imran', rfq, { split: [{ 4001: 2, 4004: 1 }] });
  // 2 × 400 is 800, or 880 with its 10% VAT; 1 × 450 without VAT brings the sum to 1330.
  expect(await ask('GetCSInfoDetails')).toMatchObject({ itemDataList: [{ totalAmount: 1330 }] });
});

test('abroad, costs are told for all or for one supplier, and a split is summed in taka', async () => {
  quoted(12);
  sandbox.play('bid', 'tindervale', rfq, { rates: [{ Singapore: 2 }] });
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [{ Salalah: 3 }] });
  sandbox.play('close bidding', rfq);
  sandbox.play('make statement', 'imran', rfq, {
    places: [4002, 4004],
    costs: [
      [4002, 651, 90],
      [4004, 652, 70],
    ],
  });
  // The ids of the invitations are not known beforehand, so the full list is read first and the
  // second one's id is taken from it.
  const all = (await ask('GetByCostComponentPartner')) as { intPartnerRfqid: number }[];
  expect(all).toMatchObject([{ numAmount: 90 }, { numAmount: 70 }]);
  const PartnerRfqid = all[1]?.intPartnerRfqid;
  expect(await ask('GetByCostComponentPartner', { PartnerRfqid })).toEqual([all[1]]);

  // At the rates bid this is 0.1 × 2 + 0.2 × 3 = 0.8, and the 96 expected in taka is 120 times
  // that. The quantities are chosen because 0.1 + 0.2 is not exactly 0.3 in floating point, so the
  // total has to be tidied to match.
  sandbox.play('make statement', 'imran', rfq, { split: [{ 4002: 0.1, 4004: 0.2 }] });
  expect(await ask('GetCSInfoDetails')).toMatchObject({
    itemDataList: [{ totalTakenQuantity: 0.3, totalTakenSupplier: 2, totalAmount: 96 }],
  });
});
