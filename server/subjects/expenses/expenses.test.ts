/*
 * Follows expense claims through approval: two approvers in turn, one person who holds both
 * stages, and a draft beside a submitted claim. Claims are made and approved through the sandbox,
 * while lists, single claims and deletions are asked for over the erp client. The world is reset
 * before each test.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

const erp = <Answer>(login: string, path: string, method = 'GET', root = 'erp') =>
  signedIn(login).erp<Answer>(`/fino/Expense/${path}`, undefined, { method, root });

/**
 * Asks in the name of the login itself, because landing finds nothing for another id. The
 * supervisor flag brings in the team's claims, and the submitted flag leaves drafts out.
 */
async function waiting(login: string, root?: string) {
  const query = `ExpenseForId=${signedIn(login).id}&isBillSubmitted=true&IsSuppervisor=true`;
  const path = `GetExpenseLandingPaginationApps?${query}`;
  const { data } = await erp<{ data: { expenseId: number }[] }>(login, path, 'GET', root);
  return data.map(({ expenseId }) => expenseId);
}

beforeEach(() => sandbox.reset('nothing yet'));

test('a claim waits for one approver at a time, on both roots', async () => {
  const id = sandbox.play('claim expenses', 'rahim');
  expect([await waiting('nadia'), await waiting('farida')]).toEqual([[id], []]);
  sandbox.play('approve claim', id, 'nadia');
  expect([await waiting('nadia'), await waiting('farida', 'erp2')]).toEqual([[], [id]]);
  // The claim has moved on to the next approver, so a second approval by the same person throws.
  expect(() => sandbox.play('approve claim', id, 'nadia')).toThrow('waits for Farida Noor');
});

test('somebody who holds both stages approves once', async () => {
  const id = sandbox.play('claim expenses', 'salma');
  sandbox.play('approve claim', id, 'omar');
  // One approval was played, yet both stages read as approved.
  expect(await erp('salma', `GetExpenseById?ExpenseId=${id}`)).toMatchObject([
    { objHeader: { isSupervisorApproved: true, isLineManagerApproved: true } },
  ]);
});

test("a draft is its owner's alone, and a submitted claim cannot be deleted", async () => {
  const draft = sandbox.play('claim expenses', 'rahim', { isDraft: true });
  const submitted = sandbox.play('claim expenses', 'rahim');
  const remove = (login: string, id: number) =>
    erp(login, `DeleteExpenseById?ExpenseId=${id}`, 'POST');
  // Reading somebody else's draft gives an empty list, while deleting it gives a failure.
  expect(await erp('nadia', `GetExpenseById?ExpenseId=${draft}`)).toEqual([]);
  expect(await remove('nadia', draft)).toMatchObject({ statuscode: 500 });
  expect(await remove('rahim', submitted)).toMatchObject({ statuscode: 500 });
  // Comes last, so it also shows that the refused attempt left the draft in place.
  expect(await remove('rahim', draft)).toMatchObject({ statuscode: 200 });
});
