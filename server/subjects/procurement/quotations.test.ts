/*
 * Tests requests for quotation through the client's own routes, against a sandbox world whose
 * clock stands still until a test moves it. Before each test the world is reset and one request
 * for 40 of item 5001 is raised but not approved, so each test approves it first or shows what
 * happens without that. The helpers read the open references, quantities and RFQs back through the
 * API, so the checks cover what a client would see.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../../testing/client';

type Row = { rowId: number; itemId: number; rfqquantity: number };
type Rfq = { status: string; rowList: Row[]; partnerList: object[]; attachmentList: object[] };
type Reply = { statusCode: number; message: string };

const site = { businessUnitId: 4, purchaseOrganizationId: 11, plantId: 71, warehouseId: 81 };
let imran: Client;
let request: number;

beforeEach(() => {
  sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' });
  imran = signedIn('imran');
  request = sandbox.play('raise request', 'imran', { lines: [[5001, 40]] });
});

const asking = (transactiontType = 'Standard RFQ') => ({ ...site, transactiontType });
const references = (type?: string) =>
  imran.get<object[]>('/EProcurement/GetPRReferrenceDDL', asking(type));
/**
 * Gives just the quantities still open, one for each offered line, so an empty array means that
 * nothing is left to quote.
 */
const open = async () =>
  (
    await imran.get<{ referenceQuantity: number }[]>('/EProcurement/GetItemsForPRReference', {
      ...asking(),
      purchaseRequestId: request,
    })
  ).map(({ referenceQuantity }) => referenceQuantity);
const read = (requestForQuotationId: number) =>
  imran.get<Rfq>('/RequestForQuotation/GetRequestForQuotationDetails', { requestForQuotationId });
const edit = (rfq: object) =>
  imran.post<Reply>('/RequestForQuotation/EditRequestForQuotation', rfq);

function raise(quantity: number, opensIn = 0) {
  const lines = [{ request, item: 5001, quantity, description: '' }];
  return sandbox.play('raise quotation', 'imran', request, { lines, opensIn });
}

test('only an approved request offers lines, and only what no RFQ has taken', async () => {
  expect([await references(), await open()]).toEqual([[], []]);
  expect(() => raise(1)).toThrow('No approved request');

  // Approval makes the request appear, but only under the RFQ type that fits its own type, hence
  // the empty list for 'Asset RFQ'.
  sandbox.play('approve document', request);
  expect(await references()).toMatchObject([{ value: request }]);
  expect(await references('Asset RFQ')).toEqual([]);
  // Of the 40 asked for, 15 are taken and 25 stay open. So 26 is refused, and taking 25 empties
  // both lists.
  raise(15);
  expect(await open()).toEqual([25]);
  expect(() => raise(26)).toThrow('still open');
  raise(25);
  expect([await references(), await open()]).toEqual([[], []]);
});

test('the status follows the clock, and a closed RFQ cannot be changed', async () => {
  sandbox.play('approve document', request);
  // Raised at 10:00 on 5 March to open one day later, so the status turns at exactly 10:00 on the
  // 6th, and again at 10:00 on the 9th.
  const id = raise(40, 1);
  const statusAt = async (at: string) => {
    sandbox.clock(at);
    imran = signedIn('imran');
    return (await read(id)).status;
  };
  expect(await statusAt('2026-03-06T09:59:00')).toBe('Upcoming');
  expect(await statusAt('2026-03-06T10:00:00')).toBe('Live');
  expect(await statusAt('2026-03-09T10:00:00')).toBe('Closed');
  // Setting the clock back makes a closed RFQ live again, which shows that the status is derived
  // from the time. It also leaves the RFQ live, so the refusal below comes from closing the
  // bidding and not from the clock.
  expect(await statusAt('2026-03-09T09:59:00')).toBe('Live');
  sandbox.play('close bidding', id);
  expect(await edit(await read(id))).toMatchObject({ message: 'Bidding has ended.' });
});

test('an edit keeps the ids of lines, invitations and files, and gives back what it drops', async () => {
  sandbox.play('approve document', request);
  const id = raise(40);
  const before = await read(id);
  // Lowering the only line from 40 to 30 must give 10 back to the request, while everything else
  // reads as before, ids included.
  const changed = { ...before, rowList: [{ ...before.rowList[0], rfqquantity: 30 }] };
  expect(await edit(changed)).toMatchObject({ statusCode: 200 });
  expect(await read(id)).toEqual(changed);
  expect(await open()).toEqual([10]);
});

// Each case gives the text expected in the refusal and a function that makes the faulty fields
// from the RFQ as it was read. Those fields are laid over the full RFQ, so just one thing is wrong
// at a time.
test.each<[string, (rfq: Rfq) => object]>([
  ['suppliers', ({ partnerList }) => ({ partnerList: partnerList.slice(1) })],
  ['named once', ({ partnerList }) => ({ partnerList: [...partnerList, partnerList[0]] })],
  ['at least one item', () => ({ rowList: [] })],
  ['no quantity', ({ rowList }) => ({ rowList: [{ ...rowList[0], rfqquantity: null }] })],
  ['end before', () => ({ validTillDate: '2026-03-05T09:00:00' })],
  ['no such file', () => ({ attachmentList: [{ id: 0, attachmentId: 'made up' }] })],
])('a refused edit says "%s" and changes nothing', async (reason, change) => {
  sandbox.play('approve document', request);
  const id = raise(40);
  const before = await read(id);
  expect((await edit({ ...before, ...change(before) })).message).toContain(reason);
  expect(await read(id)).toEqual(before);
});
