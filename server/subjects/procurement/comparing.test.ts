/*
 * Compares two bids on one RFQ through the endpoints that purchasers use: ranked as a whole, line
 * by line, and side by side in chosen places. The setup stores the RFQ's id in `rfq`, and `ask`
 * adds it to each query. The last test swaps that world for the sandbox's default one, which has
 * past purchases.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

type Row = { rowId: number; partnerRfqId: number };

let rfq: number;

/**
 * `rfq` is read at the time of the call, after the setup has set it. The query is spread last, so
 * it could replace the id.
 */
const ask = <T = Row[]>(name: string, query: object = {}, login = 'imran') =>
  signedIn(login).get<T>(`/ComparativeStatement/${name}`, { requestForQuotationId: rfq, ...query });

/** Ambertide offers both lines; O'Farrow only the first, but cheaper. The third supplier is silent. */
beforeEach(() => {
  sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' });
  const lines: [number, number][] = [
    [5001, 10],
    [5002, 2],
  ];
  const request = sandbox.play('raise request', 'imran', { lines });
  sandbox.play('approve document', request);
  rfq = sandbox.play('raise quotation', 'imran', request);
  sandbox.play('bid', 'ambertide', rfq, { rates: [400, 3000], vat: 10 });
  // A purchaser enters this bid for supplier 4004. A rate of 0 means that the line is not offered.
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [390, 0] });
});

test('suppliers rank by their whole bid, and on a line by its rate alone', async () => {
  // Ambertide's total is 10 x 400 + 2 x 3000 = 10,000, plus 10% VAT. It ranks first although
  // O'Farrow's 3900, for one line, is lower.
  expect(await ask('GetSupplierStatementForCS')).toMatchObject({
    totalParticipants: 2,
    totalCount: 3,
    data: [
      { businessPartnerId: 4001, rank: 1, totalAmount: 11_000 },
      { businessPartnerId: 4004, rank: 2, totalAmount: 3900 },
    ],
  });

  const items = await ask('GetItemWiseStatementForCS');
  expect(items).toMatchObject([
    { totalBidder: 2, lowRate: 390, highRate: 400 },
    { totalBidder: 1, lowRate: 3000, highRate: 3000 },
  ]);
  // `itemId` takes the row id of the RFQ line, not an item number such as 5001.
  const bidsFor = (at: number) => ask('GetItemWiseStatementDetails', { itemId: items[at]?.rowId });
  // On a line the amounts leave out VAT: 10 x 400 is 4000, not 4400.
  expect(await bidsFor(0)).toMatchObject([
    { businessPartnerId: 4004, rank: 1, quantity: 10, totalAmount: 3900 },
    { businessPartnerId: 4001, rank: 2, totalAmount: 4000, vatPercentage: 10 },
  ]);
  expect(await bidsFor(1)).toMatchObject([{ businessPartnerId: 4001 }]);
});

test('the places stand as they were asked for, each with a line of its own for every item', async () => {
  const { data } = await ask<{ data: Row[] }>('GetSupplierStatementForCS');
  const [best, other] = data.map(({ partnerRfqId }) => partnerRfqId);
  const placed = (firstPlacePartnerRfqId?: number, secondPlacePartnerRfqId?: number) =>
    ask('GetSupplierWiseCS', { firstPlacePartnerRfqId, secondPlacePartnerRfqId });

  // The worse bid is asked for first and keeps that place. Its unoffered line still appears, at
  // rate 0 and with a row id.
  expect((await placed(other, best))[1]).toMatchObject({
    quantity: 2,
    firstAndSecondPlaceList: [
      { serialNo: 1, supplierRate: 0, rowId: expect.any(Number) },
      { serialNo: 2, supplierRate: 3000, totalAmount: 6000, totalVatAmount: 600 },
    ],
  });
  // No invitation has id 0, so the first place drops out, but the second keeps its number 2.
  expect((await placed(0, best))[0]).toMatchObject({ firstAndSecondPlaceList: [{ serialNo: 2 }] });
});

test('the last purchase is the latest one, and no supplier may read it or the bids', async () => {
  sandbox.reset();
  const path = 'GetItemsLastPurchaseInformation';
  expect(await ask(path, { itemId: 5001 })).toMatchObject({ purchaseRate: 412.5 });
  // `forStaff` wraps the RFQ lookup, so suppliers are turned away before it matters whether `rfq`
  // exists in this world.
  for (const name of [path, 'GetSupplierStatementForCS']) {
    expect(await ask(name, { itemId: 5001 }, 'ambertide')).toMatchObject({
      message: 'This is for purchasers only.',
    });
  }
});
