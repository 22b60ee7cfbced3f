/*
 * Drives the approval screens as nadia against a sandbox: applications are filed with
 * sandbox.play, a screen is opened with openApp, and the tests check both the view and the
 * decisions that were received. The two tables take seven kinds of application through a refusal,
 * a change and a decision; after them come the list with its selection and search, and details
 * opened by a push. A trouble set with sandbox.next has to be queued before the press that runs
 * into it. Since decide returns before the outcome is known, the tests do the waiting themselves.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { allAnswered, BELOW, onView, openApp, press, retype, see, type } from '@testing/app';
import { outOfPocket } from '@testing/phone';
import { sandbox } from '@testing/sandbox';
import { NOT_CONFIRMED } from '@/patterns/acting/words';
import type { To } from '@/patterns/screens';
import { NavigationService } from '@/session/NavigationService';

const RAHIM = /^Rahim/;
const CHANGED = 'This has changed meanwhile, so nothing was sent. Please look again.';
const TRY_AGAIN = 'Something went wrong. Please try again.';

/**
 * Gives the bodies in the order received. Lists are read under the same path, so requests with
 * Landing in theirs are left out. A refused or failed decision still counts, as it did reach the
 * sandbox.
 */
const decisions = () =>
  sandbox
    .received('/ApprovalPipeline/')
    .filter(({ path }) => !path.includes('Landing'))
    .map(({ body }) => body);

/**
 * Waits for the words anywhere, then looks inside the toast of that tone; getByText throws if they
 * are not there, so the right words in the wrong kind of toast fail the test.
 */
async function toast(tone: string, words: string) {
  await see(words);
  within(screen.getByTestId(`toast-${tone}`)).getByText(words);
}

/**
 * The default question fits one application or many; a string pins down the noun or the count. It
 * returns once CONFIRM is pressed, so a test can still step in before the answer arrives.
 */
async function decide(button: 'Approve' | 'Reject', question: string | RegExp = /^Are you sure/) {
  await press(button);
  await see(question);
  await press('CONFIRM');
}

/**
 * The name may stand on the screen more than once, so the first match is held. Holding a ticked
 * row again takes its tick off.
 */
const hold = async (name: RegExp) => fireEvent((await screen.findAllByText(name))[0]!, 'longPress');

// The clock is fixed too. Counts such as six decisions or three pending rows rely on nothing being
// left over from the test before.
beforeEach(() => sandbox.reset('nothing yet', { at: '2026-06-15T10:00:00' }));

// oxfmt-ignore
test.each([
  ['leave', 'Leave', 'LeaveApprovalMainIndex', { reason: 'A wedding' }, ['A wedding', '1 day']],
  ['movement', 'Movement', 'MovementApprovalMainIndex', { place: 'The port' }, ['The port']],
  ['overtime', 'Overtime', 'OvertimeApprovalMainIndex', { reason: 'Audit' }, ['Audit']],
  ['loan', 'Loan', 'LoanApprovalMainIndex', { amount: 24_000, instalments: 12, instalment: 2000 }, ['৳ 24000', '12', '৳ 2000']],
  ['iou', 'IOU', 'IOUApprovalMainIndex', { amount: 4321, reason: 'Toner' }, ['4321', 'Toner']],
  ['iou adjustment', 'IOU Adjustment', 'IOUAdjustmentApprovalMainIndex', { spent: 1234 }, ['1234']],
  ['attendance adjustment', 'Attendence Adjustment', 'AttendanceAdjustmentApprovalMainIndex', { reason: 'Bank' }, ['Bank']],
] as const)('%s opens, stays after a refusal, and is decided', async (kind, noun, list, facts, shown) => {
  const id = sandbox.play('apply', 'rahim', { kind, facts } as never);
  await openApp({ as: 'nadia', at: [list] });
  fireEvent.press(await see(RAHIM));
  for (const words of [...shown, 'Waiting Stage']) await see(words);
  const details = onView();

  // The path fits readings of the list as well as decisions. The first matching request, the fresh
  // look taken before sending, goes through; the second, the decision itself, is refused.
  sandbox.next({ path: '/ApprovalPipeline/', after: 1, do: 'refuse', text: 'The month is closed' });
  await decide('Approve', `Are you sure to approve ${noun} application?`);
  await toast('error', 'The month is closed');
  expect(onView()).toBe(details);

  await decide('Reject', `Are you sure to reject ${noun} application?`);
  await toast('success', 'Rejected Successfully');
  await see('No data found');
  expect(onView()).toBe(list);
  expect(decisions()).toMatchObject([
    [{ applicationId: id, isReject: false }],
    [{ applicationId: id, isReject: true }],
  ]);
});

// oxfmt-ignore
test.each([
  ['leave', 'LeaveApprovalMainIndex', { reason: 'A wedding' }, 'A wedding'],
  ['movement', 'MovementApprovalMainIndex', { place: 'The port' }, 'The port'],
  ['overtime', 'OvertimeApprovalMainIndex', { reason: 'Audit' }, 'Audit'],
  ['loan', 'LoanApprovalMainIndex', { amount: 300_000 }, '৳ 300000'],
  ['iou', 'IOUApprovalMainIndex', { amount: 999_000 }, '999000'],
  ['iou adjustment', 'IOUAdjustmentApprovalMainIndex', { spent: 1234 }, '1234'],
  ['attendance adjustment', 'AttendanceAdjustmentApprovalMainIndex', { reason: 'Bank' }, 'Bank'],
] as const)('%s that has changed is shown anew, and decided by the next press', async (kind, list, facts, shown) => {
  // Filed without the facts, which come only with the correction, so finding them on the screen
  // later proves that the new version was fetched.
  const id = sandbox.play('apply', 'rahim', { kind });
  await openApp({ as: 'nadia', at: [list] });
  fireEvent.press(await see(RAHIM));
  await see('Waiting Stage');
  // The old version must be loaded before the correction, or the screen could already hold the new
  // one and find no change.
  await allAnswered();
  sandbox.play('correct', 'rahim', id, facts);
  await decide('Approve');
  await toast('error', CHANGED);
  await see(shown);
  await allAnswered();
  expect(decisions()).toEqual([]);
  await decide('Approve');
  await toast('success', 'Approved Successfully');
  expect(decisions()).toMatchObject([[{ applicationId: id }]]);
});

test('what no longer waits closes its details, and says so', async () => {
  const id = sandbox.play('apply', 'rahim', { kind: 'loan' });
  await openApp({ as: 'nadia', at: ['LoanApprovalMainIndex'] });
  fireEvent.press(await see(RAHIM));
  await see('Waiting Stage');
  // Decided elsewhere while the details are open, so the press finds nothing left to decide and
  // the view falls back to a list that is now empty.
  sandbox.play('reject', 'nadia', id);
  await decide('Approve');
  await toast('error', CHANGED);
  await see('No data found');
  expect(decisions()).toEqual([]);
});

describe('the list', () => {
  // Files one application for each of three people and returns the ids in that order, rahim's
  // first, once the list has loaded.
  async function openWithThree(kind: 'leave' | 'loan', list: To) {
    const ids = ['rahim', 'staff2', 'staff3'].map((who) => sandbox.play('apply', who, { kind }));
    await openApp({ as: 'nadia', at: list });
    await see(RAHIM);
    return ids;
  }

  test('keeps its selection through every failure, then decides all at once, once', async () => {
    const ids = await openWithThree('leave', ['LeaveApprovalMainIndex']);
    await hold(RAHIM);
    fireEvent.press(screen.getByRole('checkbox', { name: 'All' }));

    const path = 'LeaveApplicationApproval';
    // Each trouble spoils one round; the 401 is given twice so that the second try fails as well.
    // The All box must still be ticked after each, because the next round starts without selecting
    // anew.
    for (const [trouble, said] of [
      [{ do: 'answer', answer: 'Approval failed' }, 'Approval failed'],
      [{ do: 'dead' }, NOT_CONFIRMED],
      [{ do: 'fail', text: 'Database busy' }, 'Database busy'],
      [{ do: 401, times: 2 }, TRY_AGAIN],
    ] as const) {
      sandbox.next({ path, ...trouble });
      await decide('Approve', 'Are you sure to approve 3 pending Leave application?');
      await toast('error', said);
      await allAnswered();
      expect(screen.getByRole('checkbox', { name: 'All' })).toBeChecked();
    }

    await decide('Approve');
    expect(screen.queryByLabelText('Loading')).toBeNull();
    // Pressed again while the round is under way: no question may open, or a second CONFIRM could
    // send the same three twice.
    fireEvent.press(screen.getByText('Approve'));
    expect(screen.queryByText('CONFIRM')).toBeNull();
    await toast('success', 'Approved Successfully');
    await see('No data found');
    // Five rounds were confirmed, yet six bodies arrived: the first three troubles make 3, the 401
    // round is sent twice and makes 5, and the success is the sixth, at index 5.
    expect(decisions()).toHaveLength(6);
    expect(decisions()[5]).toEqual(
      expect.arrayContaining(
        ids.map((applicationId) => expect.objectContaining({ applicationId })),
      ),
    );
  });

  // The number is how many of rahim's rows remain after the first attempt: an approved application
  // leaves the list, a corrected one stays but loses its tick.
  test.each([
    ['is gone', (id: number) => sandbox.play('approve', 'nadia', id), 0],
    ['has changed', (id: number) => sandbox.play('correct', 'rahim', id, { reason: 'Flu' }), 1],
  ])(
    'sends nothing while one of several %s, and leaves the others selected',
    async (_, meanwhile, left) => {
      const [first, ...others] = await openWithThree('leave', ['LeaveApprovalMainIndex']);
      await hold(RAHIM);
      fireEvent.press(screen.getByRole('checkbox', { name: 'All' }));
      meanwhile(first!);
      await decide('Reject');
      await see(/^Some of these have changed meanwhile/);
      await allAnswered();
      expect(screen.queryAllByText(RAHIM)).toHaveLength(left);
      await decide('Reject', 'Are you sure to reject 2 pending Leave application?');
      await toast('success', 'Rejected Successfully');
      // A single body in all, so the first attempt sent nothing. Sets are compared because the
      // order of the ids does not matter.
      const sent = decisions() as { applicationId: number }[][];
      expect(sent.map((all) => new Set(all.map((one) => one.applicationId)))).toEqual([
        new Set(others),
      ]);
    },
  );

  test('is read again after an hour in the pocket, and leaves the ticks', async () => {
    const [id] = await openWithThree('leave', ['LeaveApprovalMainIndex']);
    await hold(RAHIM);
    sandbox.play('apply', 'staff4', { kind: 'leave' });
    sandbox.next({ path: 'LeaveApplicationLanding', do: 'dead' });
    // On the first return the reading is dead and the 3 old rows stay; the second gets through and
    // adds staff4, making 4. The new row does not join the selection, so only rahim's id is sent
    // below.
    for (const rows of [3, 4]) {
      await outOfPocket(60);
      await allAnswered();
      expect(screen.getAllByText('Pending')).toHaveLength(rows);
    }
    await decide('Approve');
    await allAnswered();
    expect(decisions()).toEqual([[expect.objectContaining({ applicationId: id })]]);
  });

  // The number is how many readings of the list succeed before one dies. From a row, the check
  // before the decision reads the list once; from a push it does not, so there the very first
  // reading is the dead one.
  test.each([
    ['its row', 1, () => fireEvent.press(screen.getByText(RAHIM))],
    [
      'a push',
      0,
      (id: number) => {
        const leaveDetails = { intId: String(id), empId: '1101', status: 'Pending' };
        NavigationService.navigate('LeaveNewApprovalDetails', { leaveDetails });
      },
    ],
  ])(
    'what was decided from %s, without an answer, waits for a fresh list',
    async (_, looks, openIt) => {
      const [id] = await openWithThree('leave', ['LeaveApprovalMainIndex']);
      await act(async () => openIt(id!));
      await allAnswered();
      // The decision takes effect but its answer is lost, and the next reading of the list dies
      // too, so the list still shows an application that no longer waits.
      sandbox.next({ path: 'LeaveApplicationApproval', do: 'cut' });
      sandbox.next({ path: 'LeaveApplicationLanding', after: looks, do: 'dead' });
      await decide('Reject');
      await allAnswered();
      expect(onView()).toBe('LeaveApprovalMainIndex');

      const pressOn = (who: RegExp) =>
        act(async () => fireEvent.press(screen.getByText(who, { hidden: true })));
      // His row is out of date and must not open, while that of staff2, which the decision did not
      // touch, still does. Coming back then reads the list with success and his row goes.
      await pressOn(RAHIM);
      expect(onView()).toBe('LeaveApprovalMainIndex');
      await pressOn(new RegExp(sandbox.userRecord('staff2').strDisplayName!));
      expect(onView()).toBe('LeaveNewApprovalDetails');
      await act(async () => NavigationService.goBack());
      await allAnswered();
      expect(screen.queryByText(RAHIM, { hidden: true })).toBeNull();
      expect(decisions()).toHaveLength(1);
    },
  );

  test('narrows by name, and the cross brings everybody back', async () => {
    await openWithThree('loan', ['LoanApprovalMainIndex']);
    await press('Search');
    // One letter off, so nobody matches; the right spelling in capitals then finds Rahim, as case
    // does not count.
    await type('Search text', 'RAHOM');
    await see('No data found');
    await retype('Search text', 'RAHIM');
    expect(screen.getAllByText('Pending')).toHaveLength(1);
    await hold(RAHIM);
    // Ends the search along with the selection, which is why three rows return and not just the
    // one found.
    await press('Clear selection');
    await waitFor(() => expect(screen.getAllByText('Pending')).toHaveLength(3));
  });

  test('shows everybody again once the last tick is gone', async () => {
    await openWithThree('loan', ['LoanApprovalMainIndex']);
    await press('Search');
    await type('Search text', 'RAHIM');
    await hold(RAHIM);
    expect(screen.getAllByText('Pending')).toHaveLength(1);
    // Unticking the only ticked row ends both selection and search, so 1 row becomes 3.
    await hold(RAHIM);
    expect(screen.getAllByText('Pending')).toHaveLength(3);
    // A double press would open whoever has come to lie under the finger.
    expect(screen.getByTestId('shield')).toBeOnTheScreen();
    await press('Search');
    expect(screen.getByLabelText('Search text')).toHaveDisplayValue('');
  });

  test.each([
    ['loan', 'LoanApprovalMainIndex', true],
    ['overtime', 'OvertimeApprovalMainIndex', false],
  ] as const)(
    'of %s keeps its rows while it asks again, beside a large spinner',
    async (kind, list, isAbove) => {
      sandbox.play('apply', 'rahim', { kind });
      await openApp({ as: 'nadia', at: [list] });
      fireEvent.press(await see(RAHIM));
      await see('Waiting Stage');
      sandbox.next({ path: 'Landing', do: 'stall', ms: 60_000 });
      await act(async () => NavigationService.goBack());

      const [spinner, name] = [screen.getByLabelText('Loading'), screen.getByText(RAHIM)];
      expect(spinner).toHaveProp('size', 'large');
      // findAll walks the tree from the top, so whichever it meets first is drawn above: the
      // spinner for loan, the row for overtime.
      const inOrder = screen.root.findAll((node) => node === spinner || node === name);
      expect(inOrder[0] === spinner).toBe(isAbove);
    },
  );

  test('does not take a failed question for an empty inbox', async () => {
    sandbox.next({ path: 'OverTimeLanding', do: 'fail' });
    await openApp({ as: 'nadia', at: ['OvertimeApprovalMainIndex'] });
    // Without this wait the next check could pass merely because the list was still loading.
    await waitFor(() => expect(screen.queryByLabelText('Loading')).toBeNull());
    expect(screen.queryByText('No data found')).toBeNull();
  });
});

describe.each([
  ['leave', 'LeaveNewApprovalDetails'],
  ['movement', 'MovementNewApprovalDetails'],
] as const)('a pushed %s', (kind, route) => {
  /** Files one, and answers what its push message holds. */
  function pushOf(who: string, reason: string) {
    const id = sandbox.play('apply', who, { kind, facts: { reason } });
    const empId = String(sandbox.userRecord(who).intEmployeeId);
    // The message carries its ids as text while decisions name the application by number, so both
    // forms are returned.
    return { id, leaveDetails: { intId: String(id), empId, status: 'Pending' } };
  }

  // Goes to the route that may already be open, in which case the new push takes the place of the
  // old one.
  const arrive = ({ leaveDetails }: ReturnType<typeof pushOf>) =>
    act(() => NavigationService.navigate(route, { leaveDetails }));

  async function openFirstOfTwo() {
    const [first, second] = [pushOf('rahim', 'The first'), pushOf('staff2', 'The second')];
    const leaveDetails = { ...first.leaveDetails, notificationId: '99' };
    await openApp({ as: 'nadia', at: [route, { leaveDetails }] });
    await see('The first');
    return { first, second };
  }

  test('is marked seen, fetched, and offers no decision once it has had one', async () => {
    const { first } = await openFirstOfTwo();
    await see(RAHIM);
    // Exactly three requests must remain, in this order: marking the message seen, fetching the
    // application, fetching the applicant.
    const asked = sandbox.received().filter(({ path }) => !path.includes('Balance'));
    expect(asked.map(({ query }) => query)).toMatchObject([
      { notificationId: '99' },
      { intId: String(first.id), EmpId: first.leaveDetails.empId },
      { employeeId: first.leaveDetails.empId },
    ]);

    // The repeated message still says Pending, but the application is fetched anew and its present
    // status decides whether buttons are offered.
    sandbox.play('reject', 'nadia', first.id);
    arrive(first);
    await screen.findAllByText('Rejected');
    expect(screen.queryByText('Approve')).toBeNull();
  });

  test('is on show before it is marked seen, and before its applicant is known', async () => {
    // Both requests are held until release, so seeing the reason before that proves that neither
    // is waited for.
    for (const path of ['MarkAsSeen', 'EmployeeProfileView'])
      sandbox.next({ path, do: 'stall', held: true });
    await openFirstOfTwo();
    expect(screen.queryByText(RAHIM)).toBeNull();
    sandbox.release();
    await see(RAHIM);
  });

  test('that has changed since it was opened is shown anew first', async () => {
    const { first } = await openFirstOfTwo();
    sandbox.play('correct', 'rahim', first.id, { reason: 'Another one' });
    await decide('Approve');
    await toast('error', CHANGED);
    await see('Another one');
    expect(decisions()).toEqual([]);
    await decide('Approve');
    await waitFor(() => expect(onView()).toBe(BELOW));
  });

  test('drops the open question for a second push, and decides what is then on view', async () => {
    const { second } = await openFirstOfTwo();
    await press('Approve');
    arrive(second);
    // Looked for at once, without waiting: the old question and application must be gone before
    // the second has loaded, or a press could decide the wrong one.
    for (const gone of ['CONFIRM', 'Approve', 'The first'])
      expect(screen.queryByText(gone)).toBeNull();
    await see('The second');
    await decide('Approve');
    await waitFor(() => expect(onView()).toBe(BELOW));
    expect(decisions()).toMatchObject([[{ applicationId: second.id }]]);
  });

  test('stays open when the answer about the one before arrives', async () => {
    const { first, second } = await openFirstOfTwo();
    await decide('Approve');
    // Slips in between the confirmation and its answer. The success concerns the first application
    // and must not close the second.
    arrive(second);
    await toast('success', 'Approved Successfully');
    await see('The second');
    expect(onView()).toBe(route);
    expect(decisions()).toMatchObject([[{ applicationId: first.id }]]);
  });

  test('opens from the notification list', async () => {
    const { id } = pushOf('rahim', 'From the bell');
    await openApp({ as: 'nadia', at: ['NotificationIndex'] });
    fireEvent.press(await see(/waits for your approval/));
    await see('From the bell');
    await decide('Approve');
    await toast('success', 'Approved Successfully');
    expect(decisions()).toMatchObject([[{ applicationId: id }]]);
  });
});

test('a pushed movement is not decided before its dates are known', async () => {
  const id = sandbox.play('apply', 'rahim', { kind: 'movement', from: '2026-06-21', days: 2 });
  const empId = String(sandbox.userRecord('rahim').intEmployeeId);
  const leaveDetails = { intId: String(id), empId, status: 'Pending' };
  // The first reading of the dates fails, so Approve gives a reason instead of a question. The
  // dates appear afterwards, and only then can the decision go out.
  sandbox.next({ path: 'QuillmoranAllLanding', do: 'fail' });
  await openApp({ as: 'nadia', at: ['MovementNewApprovalDetails', { leaveDetails }] });

  await press('Approve');
  expect(screen.queryByText('CONFIRM')).toBeNull();
  await toast('error', 'The dates could not be loaded. Please try again.');
  await see('21 Jun, 2026 - 22 Jun, 2026');
  await decide('Approve');
  await toast('success', 'Approved Successfully');
  // Two days from 21 June end on the 22nd, as the first day counts; both are sent as midnight.
  expect(decisions()).toMatchObject([
    [{ applicationId: id, fromDate: '2026-06-21T00:00:00', toDate: '2026-06-22T00:00:00' }],
  ]);
});

test('details without an application offer no decision', async () => {
  await openApp({ as: 'nadia', at: ['LoanApprovalDetails', { loanDetails: {} }] });
  await see('No data found');
  expect(screen.queryByText('Approve')).toBeNull();
});
