/*
 * Drives the app's screens against a sandbox server to check how action plans are created, edited,
 * starred and deleted, and how a meeting changes its coordinator. The tests share one planned
 * meeting, made anew before each of them. They press what a user would press and then compare the
 * request bodies or queries the sandbox has received, so they pin what is sent as well as what is
 * shown. Several change the data behind an open screen with `sandbox.play`, where the order of
 * change and press is the point of the test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { allAnswered, onView, openApp, retype, see, setDay, tapOnly } from '@testing/app';
import { bodies, sandbox } from '@testing/sandbox';
import { rootStore } from '@/store/RootStore';

const TASKS = '/Meeting/MeetingTasksCreateAndEdit';
/**
 * The ids by which the bodies name the people whom the screens show by name.
 */
const [RAHIM, NADIA, IMRAN] = [1101, 1102, 1103];

/**
 * Calls the handler named after the event, so 'pick' reaches `onPick`. The async `act` lets the
 * state that follows from it settle before the next line looks at the screen.
 */
const fire = (label: string, event: string, value: string) =>
  act(async () => fireEvent(screen.getByLabelText(label), event, value));

let meetingId: number;
beforeEach(() => {
  setDay('2026-03-10T01:00:00', 'nothing yet');
  meetingId = sandbox.play('plan meeting', 'nadia', { agenda: ['Open invoices'], startsIn: 600 });
});

/**
 * Always as Nadia, who coordinates the meeting. It returns when all requests are answered, so a
 * later change by `sandbox.play` can't slip into the first load.
 */
async function openMeeting(tab?: string) {
  await openApp({ as: 'nadia', at: ['MeetingDetails', { meeting: { meetingId } }] });
  await see('Month-end closing');
  if (tab) await tapOnly(tab);
  await allAnswered();
}

async function chooseMember(name: string) {
  await tapOnly('Add Member');
  await see('Attendee of the task');
  await tapOnly(name);
  await tapOnly('Next');
}

test('a plan needs a member; "Add & New" stays for the next one, and "Add" goes back', async () => {
  await openMeeting('Action Plan');
  // Left in the shared store on purpose. If the new plan took this person over, the first "Add"
  // would go out with 1106 instead of asking for a member.
  rootStore.addToEmployee({ id: '1106', EmployeeId: 1106 }); // chosen for something else
  fireEvent.press(screen.getByRole('button', { name: /Action Plan/ }));
  await see('Agenda Title');
  async function fillIn(name: string) {
    await retype('Action Plan Name', name);
    await fire('Due Date', 'pick', '2026-03-11');
  }

  await fillIn('Call the bank');
  await tapOnly('Add');
  await see('Add member');
  expect(screen.getByLabelText('Add')).toBeDisabled();
  await chooseMember('Imran Kabir');
  await tapOnly('Add & New');
  await see('Action plan saved');
  // Name and member are both emptied, so the second plan can't inherit Imran by mistake.
  expect(screen.getByLabelText('Action Plan Name')).toHaveDisplayValue('');
  expect(screen.queryByText('Imran Kabir')).toBeNull();

  await fillIn('Count the cash');
  await chooseMember('Rahim Uddin');
  await tapOnly('Add');
  await allAnswered();
  expect(onView()).toBe('MeetingDetails');
  // What both new plans have in common. The id 0 marks a plan that isn't stored yet, and the
  // picked day travels as midnight UTC.
  const plan = {
    taskId: 0,
    meetingId,
    agendaName: 'Open invoices',
    dueDateTime: '2026-03-11T00:00:00.000Z',
  };
  // One request per plan, each a list with a single entry, in the order they were saved.
  // `toMatchObject` leaves the other fields unchecked.
  expect(bodies(TASKS)).toMatchObject([
    [{ ...plan, taskName: 'Call the bank', responsiblePersonId: IMRAN, taskStatus: 'Pending' }],
    [{ ...plan, taskName: 'Count the cash', responsiblePersonId: RAHIM, isImportant: false }],
  ]);
  await see('Count the cash'); // the agenda item has unfolded
});

test('a star is sent with the status as it is', async () => {
  // Completed from the start, so a star that sent a fixed 'Pending' would be caught.
  const id = sandbox.play('give action plan', 'rahim', meetingId, { isComplete: true });
  await openMeeting('Action Plan');
  await tapOnly('Open invoices');
  await tapOnly('Add star');
  await screen.findByLabelText('Remove star');
  expect(sandbox.received('StatusUpdate')).toMatchObject([
    { query: { typeId: '2', id: String(id), status: 'Completed', isPressed: 'true' } },
  ]);
});

describe('from a list', () => {
  let taskId: number;
  beforeEach(async () => {
    // Due nine days before the day set above, and with star and completion on, so that an edit
    // which drops one of the three shows in the body.
    const facts = { name: 'Call the bank', due: '2026-03-01', isImportant: true, isComplete: true };
    taskId = sandbox.play('give action plan', 'rahim', meetingId, facts);
    await openApp({ as: 'rahim', at: ['ImportantTaskIndex'] });
    await tapOnly('Call the bank');
    await see('Open invoices');
    await allAnswered();
  });

  test('an edit offers the attendees, and keeps star, completion and a past date', async () => {
    await tapOnly('Edit');
    await tapOnly('Add Member');
    await see('Attendee of the task');
    await tapOnly('Back');
    await see('Rahim Uddin'); // whose it is, after a mere look at the others
    await tapOnly('Add Member');
    // Nothing is chosen before "Next", so the member has to stay the one the plan already had.
    await tapOnly('Next');
    await see('Rahim Uddin'); // and not the coordinator
    await chooseMember('Imran Kabir');
    await tapOnly('Update');
    await allAnswered();
    expect(onView()).toBe('ImportantTaskIndex');
    // For a stored plan the agenda name goes out empty. The date was not touched, so it passes as
    // the text it came as, without the `.000Z` that a picked day gets.
    expect(bodies(TASKS)).toMatchObject([
      [
        {
          taskId,
          agendaName: '',
          responsiblePersonId: IMRAN,
          isImportant: true,
          taskStatus: 'Completed',
          dueDateTime: '2026-03-01T00:00:00',
        },
      ],
    ]);
  });

  test('an edit whose answer was lost is not followed by one of the old values', async () => {
    await tapOnly('Edit');
    await retype('Action Plan Name', 'Call both banks');
    // The edit is stored and only its answer is lost: the list shows the new name further down.
    sandbox.next({ path: TASKS, do: 'cut' });
    await tapOnly('Update');
    await see('Try again.');
    await tapOnly('Back');
    await see('Action Plan Details');
    // The details may still show the old values, and an edit begun from them would write those
    // back. Opening the plan anew from the list brings the button back.
    expect(screen.queryByLabelText('Edit')).toBeNull();
    await tapOnly('Back');
    await tapOnly('Call both banks');
    await screen.findByLabelText('Edit');
  });

  test('a refused delete stays; an accepted one returns to the emptied list', async () => {
    sandbox.next({ path: TASKS, do: 'refuse' });
    // The sandbox refuses one request, so the first round fails and the same two presses succeed
    // in the second.
    for (const said of ['Try again.', 'Action plan deleted']) {
      await tapOnly('Delete');
      await tapOnly('CONFIRM');
      await see(said);
    }
    await screen.findByLabelText('No data found');
    // Index 1 is the accepted request; the refused one was received too and stands at 0.
    expect(bodies(TASKS)[1]).toMatchObject([{ taskId, isActive: false, responsiblePersonId: 0 }]);
  });
});

test('an edit keeps what was done with the plan since its list came', async () => {
  const taskId = sandbox.play('give action plan', 'rahim', meetingId, { isComplete: true });
  // A row as an older list would hold it: still Pending, while the stored plan is already
  // complete. The edit has to send the stored status.
  const itemTask = {
    taskId,
    meetingId,
    taskName: 'Call the bank',
    dueDateTime: '2026-03-12T00:00:00',
    taskStatus: 'Pending',
    responsiblePersonId: RAHIM,
  };
  await openApp({ as: 'nadia', at: ['MeetingTaskDetails', { itemTask }] });
  await allAnswered();
  await tapOnly('Edit');
  await tapOnly('Update');
  await allAnswered();
  expect(bodies(TASKS)).toMatchObject([[{ taskId, taskStatus: 'Completed' }]]);
});

test('an edit and a star leave what a colleague has changed since the list came', async () => {
  const taskId = sandbox.play('give action plan', 'rahim', meetingId);
  const change = (facts: object) => sandbox.play('change task', 'rahim', taskId, facts);
  await openMeeting('Action Plan');
  await tapOnly('Open invoices');
  // Changed after the list has loaded, so the row keeps the old name for the next press while the
  // form must open with the new one.
  change({ name: 'Chase two invoices' });
  await tapOnly('Chase the open invoices');
  await allAnswered();
  await tapOnly('Edit');
  expect(screen.getByLabelText('Action Plan Name')).toHaveDisplayValue('Chase two invoices');
  await fire('Due Date', 'pick', '2026-03-20');
  // The second change comes while the form is open. The first "Update" then stops with a message
  // and sends nothing; the next one sends the colleague's name together with the date picked here.
  change({ name: 'Chase all invoices' });
  await tapOnly('Update');
  await see(/^This has changed meanwhile/);
  expect(bodies(TASKS)).toEqual([]);
  await tapOnly('Update');
  await allAnswered();
  // The matcher is typed as `any`; the cast keeps the compared object typed.
  const dueDateTime = expect.stringContaining('2026-03-20') as string;
  expect(bodies(TASKS)).toMatchObject([[{ taskName: 'Chase all invoices', dueDateTime }]]);

  // Completed after the row was loaded, so 'Completed' can only come from the plan that the star
  // reads before it writes.
  change({ isComplete: true });
  await tapOnly('Add star');
  await screen.findByLabelText('Remove star');
  expect(sandbox.received('StatusUpdate')).toMatchObject([{ query: { status: 'Completed' } }]);
});

test('the coordinator hands over to exactly one attendee', async () => {
  await openMeeting();
  await tapOnly('Edit');
  await see('Attendee of the meeting coordinator');
  // Takes the choice away from the present coordinator, which leaves nobody and blocks "Save". Of
  // the two pressed next, the later one replaces the earlier.
  await tapOnly('Nadia Karim');
  expect(screen.getByLabelText('Save')).toBeDisabled();
  await tapOnly('Rahim Uddin');
  await tapOnly('Imran Kabir');
  await tapOnly('Save');
  await see('Updated successfully');
  await allAnswered();
  expect(screen.queryByText('Edit')).toBeNull();
  // The whole list of attendees is sent, with the mark on Imran alone. Nadia stays an attendee but
  // has lost the "Edit" button.
  expect(bodies('MeetingCreateAndEdit')).toMatchObject([
    {
      attendeeList: [NADIA, RAHIM, IMRAN].map((id) => ({
        attendeeId: id,
        isResponsible: id === IMRAN,
      })),
    },
  ]);
});
