/*
 * Follows a planned meeting through its details screen: starting, cancelling, running out of time,
 * and adding and ticking agenda items. Each test begins with a fresh meeting on a fixed day and
 * opens the screen by `openAs`. The checks compare the requests received with what is shown, often
 * after a failed or held answer.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { allAnswered, openApp, retype, see, setDay, tapOnly } from '@testing/app';
import { asked, sandbox } from '@testing/sandbox';
import { clock } from '@/platform/clock';

const DETAILS = '/Meeting/GetMeetingAgendaDetails';
const STATUS = '/Meeting/MeetingTaksToDoStatusUpdate';
const ATTENDANCE = '/Meeting/MeetingAttendeeAttendence';
const NEW_AGENDA = '/Meeting/CreateAndEditMeetingAgenda';

let meetingId: number;
beforeEach(() => {
  setDay('2026-03-10T10:00:00', 'nothing yet');
  meetingId = sandbox.play('plan meeting', 'nadia');
});

async function openAs(login: string) {
  await openApp({ as: login, at: ['MeetingDetails', { meeting: { meetingId } }] });
  await see('Month-end closing');
  // Lets the opening requests settle, so that later checks see what the test's own taps cause.
  await allAnswered();
}

test('a refused start changes nothing; an accepted one marks its starter present', async () => {
  await openAs('nadia');
  sandbox.next({ path: STATUS, do: 'refuse' });
  await tapOnly('Start Meeting');
  await tapOnly('CONFIRM');
  await see('Try again.');
  expect(asked(ATTENDANCE)).toEqual([]);

  await tapOnly('Start Meeting');
  await see('Are you want to sure start Meeting.');
  await tapOnly('CONFIRM');
  await see('Finish Meeting');
  // The attendance is recorded after the start has been accepted, and shows up through a reload of
  // its own.
  await see('In-time');
  await allAnswered();
  expect(asked(STATUS).at(-1)).toEqual({
    typeId: '1',
    id: String(meetingId),
    status: 'InProgress',
    isPressed: 'false',
    actionBy: '1102',
  });
});

test('old attendees are not offered for a change, which would undo the last one', async () => {
  await openAs('nadia');
  await tapOnly('Add Attendee');
  await tapOnly('Imran Kabir');
  // The reload after the save is held and then fails, so the screen has just the old attendees to
  // show.
  sandbox.next({ path: DETAILS, do: 'fail', held: true });
  await tapOnly('Save');
  await see('Month-end closing');
  expect(screen.queryByText('Add Attendee')).toBeNull();
  // Once released, the failure must not bring the button back either: saving from the old list
  // would drop Imran Kabir again.
  sandbox.release();
  await allAnswered();
  await see('Month-end closing');
  expect(screen.queryByText('Add Attendee')).toBeNull();
});

test('to cancel a meeting is not to attend it', async () => {
  await openAs('nadia');
  await tapOnly('Cancel Meeting');
  await tapOnly('CONFIRM');
  await see('Canceled');
  await allAnswered();
  expect(asked(ATTENDANCE)).toEqual([]);
});

test.each([
  ['InProgress', 1, 'Completed'],
  ['Canceled', 0, 'Canceled'],
] as const)(
  'in its fourth hour, a meeting that is %s is finished %i times, and nobody is marked present',
  async (status, times, end) => {
    sandbox.play('turn meeting', meetingId, 'InProgress');
    // For the first row this repeats the status; in the second a running meeting is cancelled.
    sandbox.play('turn meeting', meetingId, status);
    // From 10:00, 190 minutes lead to 13:10, the time the mocked clock shows below.
    sandbox.advance(190);
    const serverNow = jest.mocked(clock.serverNow);
    serverNow.mockImplementation(() => new Date('2026-03-10T13:10:00Z'));
    await openAs('rahim');
    // The text is not expected at all; the failing search lets 2300 ms pass, enough for two ticks
    // of one second. A second finish would show in the count.
    await expect(screen.findByText('never', {}, { timeout: 2300 })).rejects.toThrow(); // two ticks
    await see(end);
    expect(asked(STATUS)).toHaveLength(times);
    expect(asked(ATTENDANCE)).toEqual([]);
  },
);

test("an attendee's agenda item survives a failure, and then waits for approval", async () => {
  await openAs('rahim');
  await tapOnly('Agenda');
  await tapOnly('Add Agenda');
  // The name is still empty, so nothing is sent: the two bodies checked below belong to the later
  // attempts.
  await tapOnly('Save');
  await allAnswered();
  await retype('Agenda Name', 'Tea & biscuits');
  sandbox.next({ path: NEW_AGENDA, do: 'fail' });
  await tapOnly('Save');
  await allAnswered();
  await tapOnly('Save');
  await see('Add by Rahim Uddin');
  const item = { agendaId: 0, agendaName: 'Tea & biscuits', meetingId, isApproved: false };
  expect(sandbox.received(NEW_AGENDA)).toMatchObject([{ body: [item] }, { body: [item] }]);
  // A row that can be ticked carries the name as its label, so finding none means there is no
  // checkbox yet.
  expect(screen.queryByLabelText('Tea & biscuits')).toBeNull();

  await allAnswered();
  const loads = sandbox.received(DETAILS).length;
  // Holds back the reload after the tick, leaving the screen with the old, unticked state.
  sandbox.next({ path: DETAILS, do: 'stall', held: true });
  await tapOnly('Cash plan');
  await waitFor(() => expect(sandbox.received(DETAILS)).toHaveLength(loads + 1));
  await tapOnly('Cash plan'); // the ticked item is still on its way
  sandbox.release();
  await allAnswered();
  expect(screen.getByLabelText('Cash plan')).toBeChecked();
  await tapOnly('Cash plan');
  await allAnswered();
  // Three taps but two requests: the one during the reload was ignored, and the last one unticked
  // the item again.
  expect(asked(STATUS)).toMatchObject([
    { typeId: '3', status: 'Completed', isPressed: 'false' },
    { typeId: '3', status: 'Not Completed', isPressed: 'false' },
  ]);
});
