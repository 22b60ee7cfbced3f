/*
 * Plays purchase requests through the API as several users: raising them with good and bad input,
 * approving them in turn, editing and deleting them. The helpers sign in afresh for each call, and
 * the sandbox world is what the calls share. Nadia approves before Farida, and the tests lean on
 * that order.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

type Reply = { statusCode: number; message: string };
type Pending = { transectionId: number; approvalId: number };
type Details = { isApproved: boolean; isClosed: boolean; rowList: { rowId: number }[] };

/**
 * A request that is accepted as it stands; the tests overlay it with what they want to change. A
 * rowId of 0 marks a line that does not exist yet.
 */
const request = {
  businessUnitId: 4,
  purchaseOrganizationId: 11,
  plantId: 71,
  warehouseId: 81,
  purchaseRequestTypeId: 2,
  requiredDate: '2026-03-20T00:00:00.000Z',
  rowList: [{ rowId: 0, itemId: '5001', requestQuantity: 2.5 }],
};

/**
 * The list is asked for with the user's own ERP id, so it shows what waits for this person and not
 * what waits for anyone.
 */
function pendingFor(login: string) {
  const { get, user } = signedIn(login);
  const query = { businessUnitId: 4, plantId: 71, erpUserId: user.intErpUserId };
  return get<Pending[]>('/Approval/GetPendingApprovalList', { ...query, type: 'Purchase Request' });
}

/**
 * The row may be one fetched earlier, which lets a test send an approval that has since been used
 * up or overtaken.
 */
const approve = (login: string, row: Pending | undefined) =>
  signedIn(login).post<Reply>('/Approval/CommonApproved', {
    businessUnitId: 4,
    transactionType: 'Purchase Request',
    approvedList: [{ approvalId: row?.approvalId, reffId: row?.transectionId, isApprove: true }],
  });

const details = (purchaseRequestId: number) =>
  signedIn('imran').get<Details>('/PurchaseRequest/PurchaseRequestDetailsById', {
    businessUnitId: 4,
    purchaseRequestId,
  });

/**
 * Sends the same content again, with its line still marked as new by rowId 0.
 */
const edit = (purchaseRequestId: number) =>
  signedIn('imran').post<Reply>('/PurchaseRequest/EditPurchaseRequest', {
    ...request,
    purchaseRequestId,
  });

beforeEach(() => sandbox.reset('nothing yet'));

// Each change replaces whole fields, so a rowList given here stands instead of the usual line. The
// case with rowId 9 names a line that the new request does not own.
test.each([
  [{}, /created/],
  [{ warehouseId: 83 }, /cannot buy for this plant/],
  [{ purchaseRequestTypeId: 3 }, /does not belong in this type/],
  [{ rowList: [] }, /at least one item/],
  [{ rowList: [{ itemId: '5001', requestQuantity: 0 }] }, /no quantity/],
  [{ rowList: [{ rowId: 9, itemId: '5001', requestQuantity: 1 }] }, /another request/],
])('a request with %j is answered with %s', async (change, words) => {
  const { post } = signedIn('imran');
  const reply = await post<Reply>('/PurchaseRequest/CreatePurchaseRequest', {
    ...request,
    ...change,
  });
  expect(reply.message).toMatch(words);
});

test('the approvers clear a request in turn, and then it is fixed', async () => {
  const id = sandbox.play('raise request', 'imran');
  const [first] = await pendingFor('nadia');
  expect(await pendingFor('farida')).toEqual([]);
  // Farida tries with Nadia's row, before her own turn has come.
  expect((await approve('farida', first)).message).toMatch(/waits for Nadia/);
  expect((await approve('nadia', first)).statusCode).toBe(200);
  // The same approval a second time is an error, not a silent success.
  expect((await approve('nadia', first)).statusCode).toBe(500);
  // One of two approvals is not enough.
  expect((await details(id)).isApproved).toBe(false);

  await approve('farida', (await pendingFor('farida'))[0]);
  expect((await details(id)).isApproved).toBe(true);
  expect((await edit(id)).message).toMatch(/already been approved/);
});

test('a change starts the approval afresh, and a deleted request waits for nobody', async () => {
  const id = sandbox.play('raise request', 'imran');
  sandbox.play('approve document', id, 'nadia');
  // Fetched before the edit on purpose: this is the row that must no longer work afterwards.
  const [seen] = await pendingFor('farida');
  await edit(id);
  // The edit sent its line as a new one, so a single row shows that it replaced the old line
  // instead of joining it.
  expect((await details(id)).rowList).toHaveLength(1);
  // The edit has thrown away Nadia's approval, so Farida's old row is refused and the request is
  // back with Nadia.
  expect((await approve('farida', seen)).statusCode).toBe(500);
  expect(await pendingFor('nadia')).toHaveLength(1);

  const query = { purchaseRequestId: id, type: 'Delete' };
  // The id and the type travel in the query; the post has no body.
  await signedIn('imran').post('/PurchaseRequest/UpdatePurchaseRequestStatus', undefined, query);
  // A deleted request can still be read by its id and is marked closed.
  expect([await pendingFor('nadia'), (await details(id)).isClosed]).toEqual([[], true]);
});
