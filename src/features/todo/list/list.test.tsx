/*
 * Drives the to-do list as a user would, against a sandboxed server: the filters, the words on a
 * card, and the changes sent from cards and from the long-press sheet. A test that needs tasks or
 * replies places them in the sandbox before it opens the list. It then presses and compares what
 * is shown with the requests the sandbox has recorded. `openList` waits for the answers, so that
 * the presses meet a settled screen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, onView, openApp, see, setDay } from '@testing/app';
import { go, isShown, queries, tap } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';

const LANDING = 'GetToDoLanding';
const CHANGE = 'EditCompleteDeleteToDo';

beforeEach(() => setDay('2026-03-10T10:00:00', 'nothing yet'));

async function openList() {
  await openApp({ as: 'rahim', at: ['TodoMasterMainIndex'] });
  await allAnswered();
}

/**
 * The event is fired on the text and climbs to the nearest ancestor that handles a long press. The
 * async `act` lets the state changes it causes settle.
 */
const hold = (name: string) => act(async () => fireEvent(screen.getByText(name), 'longPress'));

test('each press of a tab asks anew; status and assignment outlast the tabs', async () => {
  await openList();
  await go('Delegated Me', 'Delegated Me', 'INSTANT');
  // This tab is gone under INSTANT and is back at the end, under MY TASK.
  expect(isShown('Delegated Me')).toBe(false);
  await go('Status: All Task', 'Completed', 'Don’t Do', 'INSTANT', 'MEETING');
  await go('Assignment: Assigned Me', 'Assigned To', 'MY TASK');
  expect([isShown('Delegated Me'), isShown('No data found')]).toEqual([true, false]);

  // One row for each request, in order: type, priority, assignment, filter. Opening asks once and
  // the eleven presses ask nine times, since the two that open a choice, `Status: All Task` and
  // `Assignment: Assigned Me`, ask nothing. Pressing INSTANT again puts the priority back to All
  // but keeps the status. MEETING sends the assignment and All as its filter, and Completed
  // returns with MY TASK.
  const asked = [
    ['All', 'All', '', 'All'],
    ['All', 'Delegated Me', '', 'All'],
    ['All', 'Delegated Me', '', 'All'],
    ['Instant', 'All', '', 'All'],
    ['Instant', 'All', '', 'Completed'],
    ['Instant', 'Don’t Do', '', 'Completed'],
    ['Instant', 'All', '', 'Completed'],
    ['Meeting', 'All', 'Assigned Me', 'All'],
    ['Meeting', 'All', 'Assigned To', 'All'],
    ['All', 'All', '', 'Completed'],
  ];
  expect(queries(LANDING)).toEqual(
    asked.map(
      ([type, priority, assigned, filter]) =>
        `toDoType=${type}&priority=${priority}&employeeId=1101&assignType=${assigned}&filter=${filter}`,
    ),
  );
});

/**
 * The words looked for in each case. The result keeps this order, so the expected lists below must
 * follow it too.
 */
const WORDS = ['Deligated By', 'Coordinated by', 'You haven’t prioritized.', 'Boss', 'Doer', '77'];
const delegated = { strResponsePerson: 'Doer', intResponsePersonId: 77 };
const given = { ...delegated, strEmployeeName: 'Boss' };
const ASSIGNED_TO = ['MEETING', 'Assignment: Assigned Me', 'Assigned To'];

// Each case gives the presses, the row answered and the words then shown. Without a creator's name
// the task is the user's own, so the person it was given to is named instead. Under MEETING the
// remark about priority goes once `strDelegatedPriority` is filled.
test.each([
  [[], { strEmployeeName: 'Boss' }, []],
  [[], given, ['Deligated By', 'Boss']],
  [[], delegated, ['Doer', '77']],
  [ASSIGNED_TO, given, ['Doer']],
  [ASSIGNED_TO, delegated, ['Doer', '77']],
  [['MEETING'], given, ['Coordinated by', 'You haven’t prioritized.', 'Boss']],
  [['MEETING'], { ...given, strDelegatedPriority: 'Do First' }, ['Coordinated by', 'Boss']],
])('under %j the row %j shows %j', async (presses, row, shown) => {
  // Three answers cover the longest case: opening, MEETING and `Assigned To` each ask once.
  sandbox.next({ path: LANDING, do: 'answer', answer: [row], times: 3 });
  await openList();
  await go(...presses);
  expect(WORDS.filter(isShown)).toEqual(shown);
});

test('a double press sends once, and holds up neither the star nor another row', async () => {
  const first = sandbox.play('write task', 'rahim', { name: 'First', isComplete: true });
  const second = sandbox.play('write task', 'rahim', { name: 'Second' });
  await openList();
  // The replies are held until `release`, so all the presses below fall while the first change is
  // still on its way.
  sandbox.next({ path: CHANGE, do: 'stall', held: true, times: 3 });
  const tick = screen.getByLabelText('Complete First');
  // Beside each button stands the number of changes sent by then. The second press of the same
  // tick leaves it at 1. The second star belongs to `First`, as the last body below shows.
  const presses = [
    [tick, 1],
    [tick, 1],
    [screen.getByLabelText('Complete Second'), 2],
    [screen.getAllByLabelText('Add star')[1]!, 3],
  ] as const;
  for (const [button, sent] of presses) {
    await act(async () => fireEvent.press(button));
    await waitFor(() => expect(bodies(CHANGE)).toHaveLength(sent));
  }
  sandbox.release();
  await allAnswered();

  expect(bodies(CHANGE)).toMatchObject([
    { intToDoId: first, isComplete: false },
    { intToDoId: second, isComplete: true },
    { intToDoId: first, isImportant: true },
  ]);
  expect(screen.getByLabelText('Complete Second')).toBeChecked();
  expect(screen.getByLabelText('Complete First')).not.toBeChecked();
});

test('the sheet stays without an answer, closes on a refusal, and deletes unasked', async () => {
  sandbox.play('write task', 'rahim');
  await openList();
  await hold('Call the bank');
  expect(screen.getByRole('heading', { name: 'Call the bank' })).toBeOnTheScreen();
  sandbox.next({ path: CHANGE, do: 'dead' });
  await tap('Delete forever');
  sandbox.next({ path: CHANGE, do: 'answer', answer: { StatusCode: 500, Message: 'Locked' } });
  await tap('Delete forever');
  await see('Locked');
  // Two loads in all, counting the one on opening, so only one of the two failed deletions made
  // the list load again.
  expect([isShown('Delete forever'), queries(LANDING).length]).toEqual([false, 2]);

  await hold('Call the bank');
  await tap('Delete forever');
  await see('To-do deleted');
  expect(isShown('Call the bank')).toBe(false);
  expect(bodies(CHANGE).at(-1)).toMatchObject({
    strEditCompleteDelete: 'Delete',
    isComplete: true,
  });
});

test('the sheet neither reopens nor edits a completed task', async () => {
  sandbox.play('write task', 'rahim', { isComplete: true });
  await openList();
  await hold('Call the bank');
  expect(screen.getByLabelText('Status')).toBeDisabled();
  await tap('Edit Task');
  await see("Completed to-do can't be edited");
  expect(onView()).toBe('TodoMasterMainIndex');
});
