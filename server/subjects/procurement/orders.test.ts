/*
 * Follows purchase orders through the HTTP routes from their source to approval, change, delivery
 * and closing. The sandbox plays the steps that lead up to a case, such as requests, bids and
 * approvals, while the step under test is posted as the app would send it. A valid head and a
 * valid line serve as the base, and each test overrides only the fields it is about. Amounts must
 * be overridden together, because a line whose sums disagree is refused before anything else about
 * it is looked at.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

type Reply = { statusCode: number; message: string };
type Row = Record<string, unknown>;
/**
 * Only the fields that the tests read by name are typed; Row leaves the others open as unknown.
 */
type Details = { status: string; totalAmount: number; rowList: { rowId: number }[] } & Row;

// The clock is set to the order date in the head below, so that its dates hold on whatever day the
// tests run.
beforeEach(() => sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' }));

/**
 * An id of 0 stands for a new order. The reference type is 1 for a request; tests use 2 for an RFQ
 * and 3 for an order without a reference, whose lines then have a referenceId of 0.
 */
const header = {
  purchaseOrderId: 0,
  businessUnitId: 4,
  purchaseOrganizationId: 11,
  plantId: 71,
  warehouseId: 81,
  generalLedgerId: 662,
  purchaseOrderTypeId: 1,
  referenceTypeId: 1,
  businessPartnerId: 4001,
  purchaseOrderDate: '2026-03-05',
  poValidityDate: '2026-03-15',
  currencyId: 141,
  deliveryAddress: 'Gate 2',
};

/** 4 at 250 with 15 per cent: 1150. */
const line = (referenceId: number, change: object = {}) => ({
  rowId: 0,
  referenceId,
  itemId: 5001,
  orderQty: 4,
  basePrice: 250,
  finalPrice: 1000,
  vatPercentage: 15,
  baseVatAmount: 37.5,
  vatAmount: 150,
  totalValue: 1150,
  ...change,
});

/** The same item with a VAT of 60 taka. */
const inMoney = { vatPercentage: 0, baseVatAmount: 60, vatAmount: 60, totalValue: 1060 };

/**
 * Refusals are returned like successes, so a test can read the message of either.
 */
const create = (rows: object[], change: object = {}) =>
  signedIn('imran').post<Reply>('/PurchaseOrder/CreateStanderdAssetServicePurchaseOrder', {
    objHeaderDTO: { ...header, ...change },
    objRowListDTO: rows,
    objImageListDTO: [],
  });

/**
 * The login can be changed to see the same order through a supplier's eyes.
 */
const details = (purchaseOrderId: number, login = 'imran') =>
  signedIn(login).get<Details>('/PurchaseOrder/GetPurchaseOrderDetails', { purchaseOrderId });

/**
 * The defaults ask for orders of all statuses in the unit, and a test's own query overrides them.
 */
async function landing(query: object = {}) {
  const asked = { businessUnitId: 4, status: 'All', search: 'PO-', ...query };
  const path = '/PurchaseOrder/GetPurchaseOrderLanding';
  return (await signedIn('imran').get<{ data: Row[] }>(path, asked)).data;
}

/**
 * The approval matters, because only approved requests are offered as a reference. All 10 pieces
 * are open at the start.
 */
function approvedRequest() {
  const id = sandbox.play('raise request', 'imran', { lines: [[5001, 10]] });
  sandbox.play('approve document', id);
  return id;
}

/**
 * Partner 4001 bids for itself, and a purchaser enters the bid of 4004. Bidding is closed before
 * the statement ranks them, with 4001 in first place. The statement is left unapproved, so that a
 * test can look at both sides of the approval.
 */
function wonRfq() {
  const rfq = sandbox.play('raise quotation', 'imran', { lines: [[5001, 10]] });
  sandbox.play('bid', 'ambertide', rfq, { rates: [400], vat: 7.5 });
  sandbox.play('bid', 'imran', rfq, { partner: 4004, rates: [410] });
  sandbox.play('close bidding', rfq);
  sandbox.play('make statement', 'imran', rfq, { places: [4001, 4004] });
  return rfq;
}

test('an order takes from its request what it orders, and gives it back when it is closed', async () => {
  const request = approvedRequest();
  const imran = signedIn('imran');
  const site = { businessUnitId: 4, purchaseOrganizationId: 11, plantId: 71, warehouseId: 81 };
  // Reads the open quantity the way the form does, first the list of requests and then the lines
  // of the one found.
  const open = async () => {
    const found = await imran.get<Row[]>('/EProcurement/GetPurchaseOrderReferenceNoDDL', {
      ...site,
      purchaseOrderType: 'Standard PO',
      referenceType: 'Purchase Request',
    });
    // Once the request is no longer listed, the 1 stands in for its id. A 0 would ask for the
    // whole catalogue instead of the lines of a document.
    const asked = {
      purchaseOrderTypeId: 1,
      referenceTypeId: 1,
      referenceNoId: found[0]?.value ?? 1,
    };
    const path = '/PurchaseOrder/StandardPurchaseOrderItemList';
    return (await imran.get<Row[]>(path, { ...site, ...asked }))[0]?.restofQty;
  };

  expect(await open()).toBe(10);
  expect(await create([line(request)])).toMatchObject({ statusCode: 200 });
  // An order counts against its request while it is still pending: 10 less 4 leaves 6.
  expect(await open()).toBe(6);
  const six = { orderQty: 6, finalPrice: 1500, vatAmount: 225, totalValue: 1725 };
  expect(await create([line(request, six)])).toMatchObject({ statusCode: 200 });
  // The second order takes the last 6, so the request has nothing open and drops out of the list.
  expect(await open()).toBeUndefined();
  expect((await create([line(request)])).message).toMatch('Less of Ball Bearing');

  // The newest order comes first, which makes this the one over 6 pieces.
  const [last] = await landing();
  const closing = { purchaseOrderId: last?.purchaseOrderId, status: 'Close' };
  await imran.post('/PurchaseOrder/UpdatePurchaseOrderStatus', closing);
  // Only two orders exist, since the third attempt was refused. The order of 4 still holds its
  // share, so closing the other brings back 6 and not 10.
  expect((await landing()).map(({ status }) => status)).toEqual(['Closed', 'Pending']);
  expect(await open()).toBe(6);
});

// Each row gives the changes to the line, the changes to the head and a part of the expected
// answer. The 240 is 4 times 60, and fails because VAT in money counts once per line. The line
// with quantity 0 has matching sums on purpose, so that it gets past the check of the amounts and
// is refused for its quantity. The validity date in the list lies one day before the order date.
test.each([
  [{}, {}, 'created'],
  [inMoney, {}, 'created'],
  [{ totalValue: 1149 }, {}, 'do not add up'],
  [{ ...inMoney, vatAmount: 240 }, {}, 'do not add up'],
  [{ orderQty: 0, finalPrice: 0, vatAmount: 0, totalValue: 0 }, {}, 'no quantity or price'],
  [{ rowId: 12 }, {}, 'another order'],
  [{}, { warehouseId: 83 }, 'cannot buy for this plant'],
  [{}, { poValidityDate: '2026-03-04' }, 'date'],
  [{}, { businessPartnerId: 1 }, 'no such supplier'],
])('a line with %j under a head with %j is answered "%s"', async (change, head, words) => {
  // Without a reference no request is needed, and only the listed change can be the cause of a
  // refusal.
  const reply = await create([line(0, change)], { referenceTypeId: 3, ...head });
  expect(reply.message).toMatch(words);
});

test('an RFQ is offered to its winner alone, once approved, at the price that won', async () => {
  const rfq = wonRfq();
  const { get } = signedIn('imran');
  const won = (businessPartnerId: number) =>
    get<Row[]>('/PurchaseOrder/GetPurchaseOrderRFQReferenceDDL', {
      businessUnitId: 4,
      businessPartnerId,
    });
  // The statement already names the winner here, but nothing is offered before it is approved.
  expect(await won(4001)).toEqual([]);
  sandbox.play('approve document', rfq);
  // The second in the statement gets nothing, even after the approval.
  expect(await won(4004)).toEqual([]);
  expect(await won(4001)).toMatchObject([{ value: rfq, code: 'BDT', csType: 'Supplier Wise CS' }]);
  const lines = { requestForQuotationId: rfq, businessPartnerId: 4001 };
  expect(await get('/PurchaseOrder/GetRFQItemlistForPO', lines)).toMatchObject([
    { itemCode: 'BRG-6205', rfqQuantity: 10, restQuantity: 10, rate: 400, vatPercentage: 7.5 },
  ]);

  const fromRfq = { referenceTypeId: 2 };
  // The line asks for 250 where the winning bid was 400.
  expect((await create([line(rfq)], fromRfq)).message).toMatch('another price');
  const id = sandbox.play('raise order', 'imran', { partner: 4001 }, rfq);
  // Ten pieces at 400 make 4000, and 7.5 per cent VAT adds 300.
  expect(await details(id)).toMatchObject({ totalAmount: 4300, referenceTypeId: 2 });
  // The order took all 10 pieces, so the RFQ is no longer offered.
  expect(await won(4001)).toEqual([]);
});

test('an approved order changes after a good code, once, and goes past its approvers again', async () => {
  const id = sandbox.play('raise order', 'imran');
  sandbox.play('approve document', id);
  const { get, post } = signedIn('imran');
  const before = await details(id);
  // The row's id is sent back with the change, so that the line is updated and keeps its identity.
  const [kept] = before.rowList;
  const change = () =>
    post<Reply>('/PurchaseOrder/EditStandardPurchaseOrder', {
      objHeaderDTO: { ...header, purchaseOrderId: id, referenceTypeId: 3 },
      objRowListDTO: [line(0, { rowId: kept?.rowId })],
    });
  const tried = (otp: string) =>
    get<Row>('/PurchaseOrder/CheckTwoFactorApproval', { transactionId: id, otp });

  expect((await change()).message).toMatch('only with its code');
  // A wrong try is also how a code is obtained, because it has a new one mailed.
  expect(await tried('123')).toMatchObject({ status: 0 });
  const code = sandbox.mail('imran@dreswick.example').at(-1)!.code;
  // This second wrong try replaces the code read above, which is why that code fails in the next
  // step. That failure mails yet another, and the newest one works.
  expect(await tried('123')).toMatchObject({ status: 0 });
  expect(await tried(code)).toMatchObject({ status: 0 });
  expect(await tried(sandbox.mail().at(-1)!.code)).toMatchObject({ status: 1 });
  expect(await change()).toMatchObject({ statusCode: 200 });
  // Number, row and attachment survive the change, while the status falls back to pending. The new
  // total is 1000 and 150 VAT.
  expect(await details(id)).toMatchObject({
    purchaseOrderNo: before.purchaseOrderNo,
    status: 'Pending',
    totalAmount: 1150,
    rowList: [{ rowId: kept?.rowId }],
    attachmentList: [{ attachmentId: expect.stringMatching(/_Signed-offer.png$/) }],
  });
  // Approving again does not bring the used code back to life; the next change needs a new one.
  sandbox.play('approve document', id);
  expect((await change()).message).toMatch('only with its code');
});

test('a supplier reads its own orders, as soon as they are approved', async () => {
  const id = sandbox.play('raise order', 'imran', { partner: 4001 });
  const own = async (login: string) => {
    const path = '/PurchaseOrder/GetPurchaseOrderLandingBySupplier';
    return (await signedIn(login).get<{ data: Row[] }>(path)).data.length;
  };
  // The order exists already, but its supplier does not see it while it is pending.
  expect(await own('ambertide')).toBe(0);
  sandbox.play('approve document', id);
  expect([await own('ambertide'), await own('tindervale')]).toEqual([1, 0]);
  expect(await details(id, 'ambertide')).toMatchObject({ status: 'Approved' });
  // Another supplier is refused the details even when it knows the order's id.
  expect(await details(id, 'tindervale')).toMatchObject({ statusCode: 500 });
  const chain = { transactionId: id, transactionType: 'Purchase Order' };
  // The supplier may also read who approves its order, here two approvers.
  expect(await signedIn('ambertide').get('/Approval/GetApproverList', chain)).toHaveLength(2);
});

// Ledger 664 takes the place of the 662 in the base head, and the order is approved as soon as it
// is created.
test('what is booked as a petty purchase needs no approver', async () => {
  await create([line(0)], { referenceTypeId: 3, generalLedgerId: 664 });
  expect(await landing({ status: 'Approved' })).toHaveLength(1);
});

// Of 40 pieces ordered, 10 are on their way, and that is the least the order can be cut down to.
test('an order keeps the goods that are on their way', async () => {
  const id = sandbox.play('raise order', 'imran', { lines: [[5001, 40, 100]] });
  sandbox.play('approve document', id);
  sandbox.play('deliver', 'ambertide', id, [10]);
  const { get, post } = signedIn('imran');
  const { rowList } = await details(id);
  // The wrong code is sent only to have a valid one mailed, which the next call enters.
  await get('/PurchaseOrder/CheckTwoFactorApproval', { transactionId: id, otp: '1' });
  const { code } = sandbox.mail().at(-1)!;
  await get('/PurchaseOrder/CheckTwoFactorApproval', { transactionId: id, otp: code });
  const change = (orderQty: number) =>
    post<Reply>('/PurchaseOrder/EditStandardPurchaseOrder', {
      objHeaderDTO: { ...header, purchaseOrderId: id, referenceTypeId: 3 },
      objRowListDTO: [
        line(0, {
          rowId: rowList[0]?.rowId,
          itemId: 5001,
          orderQty,
          basePrice: 100,
          finalPrice: orderQty * 100,
          vatPercentage: 0,
          baseVatAmount: 0,
          vatAmount: 0,
          totalValue: orderQty * 100,
        }),
      ],
    });
  // Nine is one piece too few, and ten is just enough. The refused change does not use up the
  // permission, since the second one goes through without a new code.
  expect((await change(9)).message).toMatch('on its way');
  expect(await change(10)).toMatchObject({ statusCode: 200 });
});

// The order already holds all 10 pieces of the request. The change asks for the same 10, so it can
// succeed only if the order's own share is not counted as taken by others. No code is needed,
// because the order has not been approved.
test('an order of a request may go to another supplier with all that it holds', async () => {
  const request = approvedRequest();
  const id = sandbox.play('raise order', 'imran', {}, request);
  const { rowList } = await details(id);
  const ten = { orderQty: 10, finalPrice: 2500, vatAmount: 375, totalValue: 2875 };
  const reply = await signedIn('imran').post('/PurchaseOrder/EditStandardPurchaseOrder', {
    objHeaderDTO: { ...header, purchaseOrderId: id, businessPartnerId: 4004 },
    objRowListDTO: [line(request, { ...ten, rowId: rowList[0]?.rowId })],
  });
  expect(reply).toMatchObject({ statusCode: 200 });
});
