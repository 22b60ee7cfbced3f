/*
 * Runs the approval screens against a sandbox server, from the list through the bill and back.
 * Each test first plays the purchase up to a submitted bill, then acts as the approver and checks
 * both what is shown and what was sent. Requests are compared as whole lists, so an extra one
 * fails a test just as a missing one does.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, onView, retype, see, setDay } from '@testing/app';
import { openAs } from '@testing/buying';
import { go, isShown, pick } from '@testing/quickly';
import { asked, bodies, sandbox } from '@testing/sandbox';

beforeEach(() => setDay('2026-03-05T10:00:00', 'nothing yet'));

/** Ten bearings for 1000 taka, received and billed. */
function billed() {
  // Ten pieces at 100 make the total of 1000 on which the amounts below rest. Order, approval,
  // receipt and bill have to be played in this sequence, as each step needs the one before.
  const order = sandbox.play('raise order', 'imran', { lines: [[5001, 10, 100]] });
  sandbox.play('approve document', order);
  return sandbox.play('submit bill', 'ambertide', [sandbox.play('receive order', 'imran', order)]);
}

/**
 * A function, because the field has to be read afresh after every step.
 */
const amount = () => screen.getByLabelText('Approve Amount').props.value as string;

test('a bill is approved once, for no more than its total, and an emptied amount approves nothing', async () => {
  const billId = billed();
  await openAs('farida', 'ApproveBillLanding');
  await go('Ambertide & Sons');
  expect(amount()).toBe('1000');
  await retype('Approve Amount', '10000');
  await see('Approve amount can not be greater than 1000!');
  expect(amount()).toBe('1000');

  // Unlike an amount above the total, these stay in the field as typed; it is the press on Approve
  // that stops them, and no request goes out.
  for (const text of ['', '0', '.']) {
    await retype('Approve Amount', text);
    expect(amount()).toBe(text);
    await go('Approve');
  }
  await see('Approve amount must be greater than 0!');
  expect(bodies('BillApproved')).toEqual([]);

  await retype('Approve Amount', '900');
  // Queued before the press, so that it meets the first approval; the typed 900 must outlast the
  // refusal.
  sandbox.next({ path: 'BillApproved', do: 'refuse', text: 'Not today' });
  await go('Approve');
  await see('Something went wrong!');
  expect(amount()).toBe('900');
  const approve = screen.getByText('Approve');
  // Both presses reach the same button within one `act`, yet they may send only one request. With
  // the refused one before, that makes the two equal bodies expected below.
  await act(async () => [1, 2].forEach(() => fireEvent.press(approve)));
  await see(/approved\.$/);
  await allAnswered();
  const bill = [{ billId, unitId: 4, billTypeId: 1, approvedAmount: 900, remarks: '' }];
  const body = { actionBy: 3104, bill };
  expect(bodies('BillApproved')).toEqual([body, body]);

  expect([onView(), isShown('Approved')]).toEqual(['ApproveBillLanding', true]);
  await go('Ambertide & Sons');
  expect([amount(), isShown('Approve')]).toEqual(['900', false]);
});

test('the bare status 200 of an answer without a body approves, too', async () => {
  billed();
  await openAs('farida', 'ApproveBillLanding');
  await go('Ambertide & Sons');
  sandbox.next({ path: 'BillApproved', do: 'answer', answer: '' });
  await go('Approve');
  expect(onView()).toBe('ApproveBillLanding');
});

test('a rejected bill shows no approved amount', async () => {
  sandbox.play('reject bill', billed());
  await openAs('farida', 'ApproveBillLanding');
  await go('Ambertide & Sons');
  expect([amount(), isShown('Approve')]).toEqual(['--', false]);
});

test('the list answers both choices', async () => {
  billed();
  await openAs('farida', 'ApproveBillLanding');
  await pick('Approval Type', 'Approved');
  expect(isShown('Ambertide & Sons')).toBe(false);
  await pick('Approval Type', 'Pending');
  await pick('Bill Type', 'Advance To Supplier');
  expect(isShown('Ambertide & Sons')).toBe(false);
  const questions = asked('GetBillRegisterLanding').map(
    ({ billTypeId, approvalType }) => `${billTypeId} ${approvalType}`,
  );
  // Type, then state: the start, two changes of state, and a change of type that keeps the state
  // last chosen.
  expect(questions).toEqual(['1 0', '1 2', '1 1', '2 1']);
});
