/*
 * Tests how a document is shared, decided on and deleted, as its owner, its receivers and a
 * stranger meet it. Both tests begin with asked, which resets the world and has salma send one
 * document to omar and zahid for approval. Successes and refusals alike are told apart by the text
 * of the answer, which said picks out.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../testing/client';

type Row = { intAutoId: number; strApprovalStatus: string };

const rowsOf = (who: Client, list: string) =>
  who.get<Row[]>(`/EmployeeDocument/${list}`, { EmployeeId: who.id });

/**
 * An answer carries its text as message or as Message, and the first that is there counts.
 */
async function said(who: Client, path: string, body?: object, query?: object) {
  const reply = await who.post<Record<string, string>>(`/EmployeeDocument/${path}`, body, query);
  return reply.message ?? reply.Message;
}

function asked() {
  sandbox.reset('nothing yet');
  const id = sandbox.play('keep document', 'salma', 'Visa');
  sandbox.play('send document', 'salma', id, ['omar', 'zahid'], {
    forApproval: true,
    note: 'Soon',
  });
  return { id, salma: signedIn('salma'), omar: signedIn('omar') };
}

test('each receiver is told and decides once; the owner sees the sum', async () => {
  const { id, salma, omar } = asked();
  // A function, because the owner's list has to be read afresh after each decision.
  const status = async () => (await rowsOf(salma, 'GetSelfDocumentList'))[0]?.strApprovalStatus;
  const [share] = await rowsOf(omar, 'DocumentInbox');
  // This holds the id of omar's share, so zahid is turned away with it although the same document
  // was sent to him as well.
  const query = { DocumentId: id, IntAutoId: share?.intAutoId, ApprovalStatusId: 1 };
  const approve = (who: Client) => said(who, 'CreateDocumentApproval', undefined, query);

  const news = { employeeId: omar.id, accountId: 1 };
  expect(await omar.get('/Notification/GetNotificationCount', news)).toBe(1);
  expect(await approve(signedIn('zahid'))).toMatch(/not asked/);
  expect(await approve(omar)).toMatch(/approved successfully/);
  expect(await approve(omar)).toMatch(/already approved/);
  // One approval of two leaves the sum pending. The rejection that follows outweighs it.
  expect(await status()).toBe('Pending');
  sandbox.play('decide document', 'zahid', id, 'Rejected');
  expect(await status()).toBe('Rejected');
});

test('a stranger cannot pass a document on, and only its owner deletes it, for all', async () => {
  const { id, salma, omar } = asked();
  const sending = { intDocumentId: id, sendWithList: [{ intReceiverId: omar.id }] };
  const deletion = { intDocumentId: id, isActive: false };
  expect(await said(signedIn('rahim'), 'SendThisDocument', sending)).toMatch(/not found/);
  expect(await said(omar, 'CRUDEmployeeDocument', deletion)).toMatch(/not found/);
  expect(await said(salma, 'CRUDEmployeeDocument', deletion)).toMatch(/deleted/);
  // The document was sent to omar in asked, so the empty inbox shows that the deletion took his
  // share along.
  expect(await rowsOf(omar, 'DocumentInbox')).toEqual([]);
});
