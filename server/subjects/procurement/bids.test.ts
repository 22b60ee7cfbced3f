/*
 * Checks bidding through the routes that suppliers and purchasers use: history, ranks, what a
 * supplier may see and which bids are refused. Before each test a fresh RFQ asks three suppliers
 * for 10 of item 5001 and 2 of item 5002. The bids under test mostly go through send, which posts
 * the form as it was read with the offers laid over it, while sandbox.play sets up the rest. The
 * org given to raise decides whether rates are given by line or by port.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../../testing/client';

type Row = { requestForQuotationId: number; status: string; rank: number };
type Line = { rowId: number; partnerRfqid: number; rate: number; rank: number };

const ROOT = '/QuotationAndNegotiation';
let ambertide: Client;
let rfq: number;

function raise(org = 11, opensIn = 0) {
  const lines: [number, number][] = [
    [5001, 10],
    [5002, 2],
  ];
  const suppliers = [4001, 4002, 4004];
  return sandbox.play('raise quotation', 'imran', { site: { org }, lines }, { opensIn, suppliers });
}

beforeEach(() => {
  sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' });
  ambertide = signedIn('ambertide');
  rfq = raise();
});

/**
 * partnerId stays 4001 whoever asks, so the calls with other logins show that the answer follows
 * the login and not the query.
 */
const tab = (statusTypeId: number, who = ambertide) =>
  who.get<Row[]>(`${ROOT}/GetRFQBiddingLanding`, { partnerId: 4001, statusTypeId });
const ask = <Answer>(name: string, query: object = {}, who = ambertide) =>
  who.get<Answer>(`${ROOT}/${name}`, { requestForQuotationId: rfq, ...query });
const lines = () => ask<Line[]>('GetRequestForQuotationDetails');

async function send(offers: object[], head: object = {}, who = ambertide) {
  // The form is read as ambertide whoever sends it, so another supplier posts ambertide's row ids.
  // A line without an offer goes out as it was read, with the rate of the last bid.
  const quotationList = (await lines()).map((line, place) => ({ ...line, ...offers[place] }));
  const body = { ...head, quotationList };
  return (await who.post<{ message: string }>(`${ROOT}/CreateQuotationEntry`, body)).message;
}

test('every bid is kept with its totals, and a line without a rate keeps the one before', async () => {
  const first = [{ rate: 12, vatPercentage: 5 }, { rate: 100 }];
  await send(first, { grossDiscount: 6 });
  await send([{ rate: null, vatPercentage: null }, { rate: 90.5 }]);

  const history = await ask<{ negotiationHeaderId: number }[]>('GetBiddingHistory');
  // Totals hold the VAT but not the discount: 12 × 10 + 100 × 2 + 6 = 326 for the first bid, and
  // 120 + 90.5 × 2 + 6 = 307 for the second.
  expect(history).toMatchObject([
    { biddingSerial: 'Bid 2', totalAmount: 307, totalVatAmount: 6, grossDiscount: 0 },
    { biddingSerial: 'Bid 1', totalAmount: 326, totalVatAmount: 6, grossDiscount: 6 },
  ]);
  expect(await ask('GetBiddingDetailsById', history[1])).toMatchObject({ quotationList: first });
  // Id 0 asks for the last bid, whose first line has taken over the rate of 12 and its VAT.
  expect(await ask('GetBiddingDetailsById', { negotiationHeaderId: 0 })).toMatchObject({
    quotationList: [{ rate: 12, value: 120, totalVatAmount: 6 }, { rate: 90.5 }],
  });
});

test('ranks follow the last bids, and half an offer does not beat a whole one', async () => {
  const ranks = async () => [(await tab(1))[0]?.rank, ...(await lines()).map(({ rank }) => rank)];
  expect(await ranks()).toEqual([0, 0, 0]);
  sandbox.play('bid', 'ambertide', rfq, { rates: [12, 100] });
  sandbox.play('bid', 'tindervale', rfq, { rates: [11, 0] });
  // tindervale's 11 beats 12 on the first line, but without a rate for the second it stays behind
  // ambertide on the whole.
  expect(await ranks()).toEqual([1, 2, 1]);
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [13, 100], discount: 11 });
  // 130 + 200 - 11 = 319 is just under ambertide's 320, so the whole falls to rank 2. On the
  // second line both ask 100, and the tie leaves ambertide at 1.
  expect(await ranks()).toEqual([2, 2, 1]);
});

test('a supplier sees only its own invitations, and has missed those that closed without it', async () => {
  const stranger = signedIn('lanternway');
  expect(await tab(1, stranger)).toEqual([]);
  expect(await ask('GetBiddingHistory', {}, stranger)).toMatchObject({ statusCode: 500 });
  expect(await send([{ rate: 1 }], {}, signedIn('tindervale'))).toContain('not your invitation');

  sandbox.play('bid', 'tindervale', rfq, { rates: [11] });
  expect(await tab(1)).toMatchObject([{ status: '' }]);
  sandbox.play('close bidding', rfq);
  // On closing, an invitation without a bid leaves tab 1 and turns up in tab 4 as missed.
  expect([await tab(1), await tab(4)]).toMatchObject([[], [{ status: 'Miss' }]]);
  expect(await tab(1, signedIn('tindervale'))).toMatchObject([{ status: 'Applied' }]);
});

test.each<[string, () => unknown, object]>([
  ['not started', () => (rfq = raise(11, 1)), { rate: 1 }],
  ['has ended', () => sandbox.play('close bidding', rfq), { rate: 1 }],
  ['at least one rate', () => {}, { rate: 0 }],
  ['above your previous', () => sandbox.play('bid', 'ambertide', rfq, { rates: [5] }), { rate: 6 }],
  ['needs its port', () => (rfq = raise(12)), { portList: [{ portId: 0, rate: 3 }] }],
  ['mode of shipment', () => (rfq = raise(12)), { portList: [{ portId: 601, rate: 3 }] }],
])('a refused bid says "%s" and is not kept', async (reason, prepare, offer) => {
  // Some cases replace rfq here, so the history has to be read afterwards or it would belong to
  // another RFQ.
  prepare();
  const before = await ask('GetBiddingHistory');
  expect(await send([offer])).toContain(reason);
  expect(await ask('GetBiddingHistory')).toEqual(before);
});

test('a discount can take all of the total with VAT, and no more', async () => {
  const offers = [{ rate: 5, vatPercentage: 10 }];
  // 10 × 5 with 10% VAT is 55, so 55.5 is too much and 55 is just allowed.
  expect(await send(offers, { grossDiscount: 55.5 })).toContain('above the total');
  expect(await ask('GetBiddingHistory')).toEqual([]);
  expect(await send(offers, { grossDiscount: 55 })).toContain('submitted');
});

test("a purchaser's entry keeps the files and terms before it, and never replaces a supplier's own bid", async () => {
  rfq = raise(12);
  const shipment = { modeOfShipment: 'By Sea', incotermsId: 11 };
  const head = { ...shipment, edtDate: '2026-04-01', laycanOrEtaDate: '2026-04-20' };
  const offer = { portList: [{ portId: 601, rate: 3 }] };
  const enter = () => send([offer], head, signedIn('imran'));

  sandbox.play('bid', 'imran', rfq, { partner: 4001, rates: [4, 5], terms: 'At sight' });
  // This form brings neither terms nor files, so those expected below can only come from the entry
  // before.
  await enter();
  expect(await ask('GetBiddingDetailsById')).toMatchObject({
    termsAndConditions: 'At sight',
    attachmentList: [{ attachmentId: expect.stringContaining('Offer') }],
    quotationList: [{ rate: 3 }, {}],
  });

  sandbox.play('bid', 'ambertide', rfq, { rates: [2, 5] });
  expect(await enter()).toContain('by itself');
});

test('on own fabrication a supplier bids by port, and a purchaser without', async () => {
  rfq = raise(13);
  sandbox.play('bid', 'imran', rfq, { partner: 4001, rates: [4, 5] });
  const head = { modeOfShipment: 'By Road', incotermsId: 11, intCurrencyId: 141 };
  const days = { edtDate: '2026-04-01', laycanOrEtaDate: '2026-04-20' };
  const offer = { portList: [{ portId: 601, rate: 3 }] };
  // The port rate of 3 replaces the purchaser's 4; the second line names no port and stays at 5.
  expect(await send([offer, { portList: [] }], { ...head, ...days })).toContain('submitted');
  expect(await lines()).toMatchObject([{ rate: 3 }, { rate: 5 }]);
});

test('abroad the cheapest port counts, and currencies are compared in taka', async () => {
  rfq = raise(12);
  sandbox.play('bid', 'ambertide', rfq, { rates: [{ Singapore: 3, Salalah: 2 }, 10] });
  sandbox.play('bid', 'tindervale', rfq, { rates: [239, 1201], currency: 141 });
  // These ranks need 2 to be worth more than 239 of the other currency, and 10 to be worth less
  // than 1201, so one unit must lie between 119.5 and 120.1.
  expect(await lines()).toMatchObject([
    { rate: 2, rank: 2 },
    { rate: 10, rank: 1 },
  ]);
});
