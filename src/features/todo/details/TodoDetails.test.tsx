/*
 * Drives the task screen inside the whole app against a sandbox that plays the server. A test puts
 * a task into the sandbox, opens it through openTask, and then checks the words on view, the
 * bodies that were sent or the screen it ends on. Where an answer has to go wrong or wait,
 * sandbox.next is called before the press that will use it up.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, BELOW, onView, openApp, paste, see, setDay, type } from '@testing/app';
import { go, isShown, tap } from '@testing/quickly';
import { bodies, sandbox } from '@testing/sandbox';

const DETAILS = 'GetToDoDetailsById';
const CHANGE = 'EditCompleteDeleteToDo';

beforeEach(() => setDay('2026-03-10T10:00:00', 'nothing yet'));

/**
 * The row in the route holds just the id and an agenda name. Whatever else appears on the screen
 * must therefore have come from the loaded details.
 */
async function openTask(intToDoId: number, as = 'rahim') {
  const todo = { intToDoId, meetingInformation: { agendaName: 'From the row' } };
  await openApp({ as, at: ['TodoDetails', { todo }] });
  await allAnswered();
}

/**
 * The test below filters this list, so expected words must stand in this order, and a word left
 * out of an expectation is thereby checked to be absent.
 */
const WORDS = [
  'Rahim Uddin haven’t prioritized yet.',
  'Do First Priority',
  'Responsible Person',
  'Delegated by',
  'Please select to-do priority',
  'Start Date',
  'Change Status',
  'CHANGE STATUS',
  'Details',
];

// The columns are who looks, how nadia's task is made, and what shows. In the third row nadia has
// given the task away: she sees the banner and the responsible person, but no "Change Status",
// since that section is hidden from the one who delegated.
test.each([
  ['nadia', { priority: 'Schedule' }, ['Start Date', 'Change Status']],
  ['nadia', { declined: '' }, ['CHANGE STATUS']],
  ['nadia', { to: 'rahim' }, ['Rahim Uddin haven’t prioritized yet.', 'Responsible Person']],
  ['nadia', { to: 'rahim', ownPriority: 'Do First' }, ['Do First Priority', 'Responsible Person']],
  ['rahim', { to: 'rahim' }, ['Delegated by', 'Please select to-do priority', 'Change Status']],
  [
    'rahim',
    { to: 'rahim', ownPriority: 'Schedule', declined: '' },
    ['Delegated by', 'CHANGE STATUS'],
  ],
])('%s sees of nadia’s task %j: %j', async (login, sketch, shown) => {
  await openTask(sandbox.play('write task', 'nadia', sketch), login);
  expect(WORDS.filter(isShown)).toEqual(shown);
});

test('a reason outlasts "Cancel" and a lost line, but no answer', async () => {
  await openTask(sandbox.play('write task', 'rahim'));
  await tap('Don’t Do');
  await type('Reason', 'No time');
  // 101 characters exceed the limit of 100, so the paste is not taken. The counter further down
  // still reads 7/100, the length of "No time".
  await paste('Reason', 'x'.repeat(101));
  await go('Cancel', 'Don’t Do');
  sandbox.next({ path: CHANGE, do: 'dead' });
  await tap('Save');
  await see('Character Limit 7/100');
  sandbox.next({ path: CHANGE, do: 'refuse', text: 'Not now' });
  await tap('Save');
  await see('Not now');

  await go('Don’t Do', 'Save');
  await see('Status Changed Date');
  await tap('Reset');
  await see('Change Status');
  // The four bodies are the lost one, the refused one, the accepted one and the Reset. The third
  // reason is blank because the refusal before it had cleared the form.
  expect(bodies(CHANGE)).toMatchObject(
    ['No time', 'No time', '', ''].map((strReason) => ({ strReason })),
  );
});

test('the tick works both ways, and the bin asks first', async () => {
  await openTask(sandbox.play('write task', 'rahim', { isComplete: true }));
  await tap('Status');
  await see('Not Compleate');
  await go('Status', 'Delete', 'CANCEL', 'Delete', 'CONFIRM');
  // The task starts as done, so the first tick sends false and the second true. The cancelled bin
  // adds no body, and the confirmed one carries the flag as it stood.
  expect(bodies(CHANGE)).toMatchObject([
    { strEditCompleteDelete: 'Complete', isComplete: false },
    { strEditCompleteDelete: 'Complete', isComplete: true },
    { strEditCompleteDelete: 'Delete', isComplete: true },
  ]);
  expect(onView()).toBe(BELOW);
});

// The first two answers differ from the third in the capitals of their keys alone. The message
// shows in all three cases, but the capitalised spelling leaves the user on the task.
test.each([
  [{ statusCode: 500, message: 'Locked' }, ['Status'], BELOW],
  [{ statusCode: 500, message: 'Locked' }, ['Delete', 'CONFIRM'], BELOW],
  [{ StatusCode: 500, Message: 'Locked' }, ['Status'], 'TodoDetails'],
])('with the answer %j, %j ends on %s', async (answer, presses, route) => {
  await openTask(sandbox.play('write task', 'rahim'));
  sandbox.next({ path: CHANGE, do: 'answer', answer });
  await go(...presses);
  expect([onView(), isShown('Locked')]).toEqual([route, true]);
});

test.each(['Status', 'Reset'])(
  '%s is not sent again while the changed task is on its way',
  async (name) => {
    await openTask(sandbox.play('write task', 'rahim', { declined: '' }));
    // The change itself is answered; what stalls is the reading of the task after it. Until the
    // release the screen still shows the old task.
    sandbox.next({ path: DETAILS, do: 'stall', held: true });
    // The tick is found by its label and Reset by its text, so one helper serves both names.
    const press = () =>
      act(async () => fireEvent.press(screen.queryByLabelText(name) ?? screen.getByText(name)));
    await press();
    // Two requests are the first load and the reload. Waiting for the second puts the next press
    // right into the gap that is being tested.
    await waitFor(() => expect(sandbox.received(DETAILS)).toHaveLength(2));
    await press();
    sandbox.release();
    await allAnswered();
    expect(bodies(CHANGE)).toHaveLength(1);
  },
);

test('a task that could not be loaded is not set aside with blank fields', async () => {
  sandbox.next({ path: DETAILS, do: 'fail' });
  await openTask(sandbox.play('write task', 'rahim'));
  // The facts keep their labels without a task, but the status word stays blank, so an unknown
  // task is not passed off as an open one.
  expect([isShown('To-do Name'), isShown('Not Compleate')]).toEqual([true, false]);
  expect(screen.getByLabelText('Don’t Do')).toBeDisabled();
});

test('an action plan’s meeting is asked for each time its sheet opens', async () => {
  const meeting = sandbox.play('plan meeting', 'nadia', { day: '2026-03-11', start: '14:30:00' });
  await openTask(sandbox.play('give action plan', 'rahim', meeting));
  // The failed first opening shows the fallback for the created date. The second opening asks
  // again and gets the meeting, while the agenda name still comes from the row.
  sandbox.next({ path: 'GetMeetingAgendaDetails', do: 'fail' });
  await tap('Details');
  await see('-- -- --');
  await go('Close', 'Details');
  expect(['2:30 PM - 1 Hour', 'From the row', '1102'].every(isShown)).toBe(true);
});
