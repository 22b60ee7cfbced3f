/*
 * Checks what a supplier may still deliver on an order, who may deliver it, and when deliveries
 * can be billed. `approvedOrder` sets up an order, and `send` acts as a client would: it reads the
 * open lines, fills in quantities and posts them back. Refusals arrive as replies with status 500,
 * so a test can go on and show that they changed nothing.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

type Reply = { statusCode: number; message: string };
type Line = { purchaseOrderRowId: number; restQuantity: number };

beforeEach(() => sandbox.reset('nothing yet', { at: '2026-03-05T10:00:00' }));

const PATH = '/QuotationAndNegotiation';

/**
 * The same item stands in two lines, of 10 and 4, so code that matched deliveries by item instead
 * of by line would fail the tests.
 */
function approvedOrder() {
  const id = sandbox.play('raise order', 'imran', {
    lines: [
      [5001, 10],
      [5001, 4],
    ],
  });
  sandbox.play('approve document', id);
  return id;
}

const linesOf = (purchaseOrderId: number, login = 'ambertide') =>
  signedIn(login).get<Line[]>(`${PATH}/GetItemsForOrderDelivery`, { purchaseOrderId });

async function send(referenceId: number, quantities: number[], login = 'ambertide') {
  // The lines are read as ambertide whatever the login, since another supplier would be refused
  // here and the post under test would not be reached.
  const lines = await linesOf(referenceId);
  // Quantities go to the lines by position. The whole line is sent back, because its
  // `purchaseOrderRowId` tells the server which line is meant.
  const rowList = lines.map((line, at) => ({ ...line, deliveryQuantity: quantities[at] }));
  const totalDeliveryQuantity = quantities.reduce((all, one) => all + one, 0);
  const body = { referenceId, totalDeliveryQuantity, rowList };
  return signedIn(login).post<Reply>(`${PATH}/CreateAndUpdateSupplierDelivery`, body);
}

test('each line has a rest of its own, also where an item stands in two', async () => {
  const order = approvedOrder();
  expect(await send(order, [6, 4])).toMatchObject({ statusCode: 200 });
  expect((await linesOf(order)).map(({ restQuantity }) => restQuantity)).toEqual([4, 0]);
  // The second line has nothing left, so its 1 spoils the delivery even though the first line's 4
  // would fit. The same 4 goes through below, which shows that the refusal used up nothing.
  expect(await send(order, [4, 1])).toMatchObject({ statusCode: 500 });
  expect(await send(order, [0, 0])).toMatchObject({ statusCode: 500 });
  expect(await send(order, [4, 0])).toMatchObject({ statusCode: 200 });
});

test('what the store has taken in without a delivery is not left to deliver', async () => {
  const order = approvedOrder();
  sandbox.play('receive order', 'imran', order, { quantities: [7, 4] });
  // Received goods count against the rest even without a delivery: 10 - 7 = 3 and 4 - 4 = 0.
  expect((await linesOf(order)).map(({ restQuantity }) => restQuantity)).toEqual([3, 0]);
  expect(await send(order, [4, 0])).toMatchObject({ statusCode: 500 });
  expect(await send(order, [3, 0])).toMatchObject({ statusCode: 200 });
});

test("no supplier sees, or delivers, another's order, nor one that is not approved", async () => {
  const order = approvedOrder();
  // This second order is left unapproved, so it must be missing from the landing.
  sandbox.play('raise order', 'imran');
  // The query claims supplier 4001 for both logins, yet tindervale gets an empty list.
  const landing = (login: string) =>
    signedIn(login).get<{ purchaseOrderId: number }[]>(`${PATH}/GetOrderDeliveryLanding`, {
      businessPartnerId: 4001,
    });
  expect((await landing('ambertide')).map(({ purchaseOrderId }) => purchaseOrderId)).toEqual([
    order,
  ]);
  expect(await landing('tindervale')).toEqual([]);
  expect(await send(order, [1, 1], 'tindervale')).toMatchObject({ statusCode: 500 });
});

test('a delivery is billed for what has been received of it, and once', async () => {
  const order = approvedOrder();
  const ids = [sandbox.play('deliver', 'ambertide', order, [6, 0])];
  // Without quantities the rest is delivered, 4 + 4 = 8, so the first delivery must exist by now.
  ids.push(sandbox.play('deliver', 'ambertide', order));
  const bill = (...wanted: number[]) =>
    signedIn('ambertide').post<Reply>(
      `${PATH}/CreateBillSubmit`,
      wanted.map((supplierDeliveryId) => ({ supplierDeliveryId, isBillSubmitted: true })),
    );
  const receipt = sandbox.play('receive order', 'imran', order, { delivery: ids[0] });
  // The second delivery has not been received yet, and that holds up the bill for both.
  expect(await bill(...ids)).toMatchObject({ statusCode: 500 });
  sandbox.play('receive order', 'imran', order, { delivery: ids[1] });
  // The first delivery's receipt is billed by another route, so asking for both again must fail
  // while the second alone succeeds.
  sandbox.play('submit bill', 'imran', [receipt]);
  expect(await bill(...ids)).toMatchObject({ statusCode: 500 });
  expect(await bill(ids[1]!)).toMatchObject({ statusCode: 200 });

  const rows = await signedIn('ambertide').get(`${PATH}/GetDeliveryDetailsLanding`, {
    purchaseOrderId: order,
  });
  // The newest delivery comes first: 8 at 100 makes 800, then 6 at 100 makes 600.
  expect(rows).toMatchObject([
    { totalReceiveQuantity: 8, isGRNCreated: true, isBillSubmitted: true, billAmount: 800 },
    { totalReceiveQuantity: 6, isGRNCreated: true, isBillSubmitted: true, billAmount: 600 },
  ]);
});
