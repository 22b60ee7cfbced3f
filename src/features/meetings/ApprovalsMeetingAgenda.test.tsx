/*
 * Each test opens the notification screen in the running app, against a sandbox that plays the
 * server, and judges it by the buttons on show and the requests the sandbox recorded. A new
 * meeting planned by nadia stands ready before each one. Rahim then answers as an invited
 * attendee, and nadia approves an agenda item. Failures are queued before the step that is to meet
 * them.
 */
import { screen } from '@testing-library/react-native';
import { allAnswered, openApp, paste, see, setDay, tapOnly, type } from '@testing/app';
import { asked, sandbox } from '@testing/sandbox';

const ANSWER = '/Meeting/CreateMeetingAcceptenceByAttendee';

const buttons = () =>
  ['Decline', 'Accept', 'Reset Status'].filter((name) => screen.queryByText(name));

let meetingId: number;
beforeEach(() => {
  setDay('2026-03-10T10:00:00', 'nothing yet');
  meetingId = sandbox.play('plan meeting', 'nadia');
});

/**
 * Waits for text from the loaded meeting, so a test that makes this load fail has to open the app
 * itself.
 */
async function openAs(login: string, notifyTitle: string, agendaId?: number) {
  await openApp({
    as: login,
    at: ['ApprovalsMeetingAgenda', { meetingId, notifyTitle, agendaId }],
  });
  await see('Month-end closing');
}

async function confirm(button: string) {
  await tapOnly(button);
  await tapOnly('YES, CONFIRM');
  await allAnswered();
}

test('a reason outlasts a failure and goes only with a decline, which can be reset', async () => {
  await openAs('rahim', 'Meeting Agenda');
  await see('Padma'); // the room
  await tapOnly('Decline');
  await type('Reason', 'Ill & a=b');
  // "Ill & a=b" has 9 characters, and the count stays at 9: a paste of 101 is refused whole, not
  // cut to fit 100.
  await paste('Reason', 'x'.repeat(101));
  await see('Character Limit 9/100');
  sandbox.next({ path: ANSWER, do: 'fail' });
  await tapOnly('Save');
  await allAnswered();
  await tapOnly('Decline');
  // Nothing is typed again here, so this request can only carry the reason kept from the failed
  // one.
  await tapOnly('Save');
  await see('Meeting declined');
  expect(buttons()).toEqual(['Reset Status']);

  await confirm('Reset Status');
  await tapOnly('Decline');
  await see('Character Limit 0/100');
  await type('Reason', 'Perhaps not');
  await tapOnly('Cancel');
  await confirm('Accept');
  expect(buttons()).toEqual([]);
  // slice(1) drops the failed request. "Perhaps not" was cancelled, so it must not travel with the
  // acceptance.
  expect(asked(ANSWER).slice(1)).toMatchObject([
    { acceptance: 'Declined', reason: 'Ill & a=b', isReset: 'false' },
    { acceptance: 'Not Respond', reason: '', isReset: 'true' },
    { acceptance: 'Confirmed', reason: '', isReset: 'false' },
  ]);
});

test('a pending agenda item is shown alone, and approved once', async () => {
  const agendaId = sandbox.play('add agenda', 'rahim', meetingId, 'Overtime');
  await openAs('nadia', ' MEETING AGENDA ', agendaId);
  await see('Add by Rahim Uddin');
  expect(screen.queryByText('Cash plan')).toBeNull();

  // The first Accept approves the item and the rest of the agenda appears; the second finds
  // nothing pending and must send nothing.
  await confirm('Accept');
  await see('Cash plan');
  await confirm('Accept');
  expect(asked(ANSWER)).toEqual([]);
  expect(asked('StatusUpdate')).toEqual([
    { typeId: '3', id: String(agendaId), status: 'Completed', isPressed: 'true', actionBy: '1102' },
  ]);
});

test('an agenda that could not be loaded is not said to be approved, and comes with the next try', async () => {
  const agendaId = sandbox.play('add agenda', 'rahim', meetingId, 'Overtime');
  sandbox.next({ path: 'MeetingAgendaDetails', do: 'dead' });
  const notifyTitle = 'MEETING AGENDA';
  await openApp({
    as: 'nadia',
    at: ['ApprovalsMeetingAgenda', { meetingId, notifyTitle, agendaId }],
  });
  await allAnswered();
  // The details are still missing at this press, so it sends no approval but loads them again.
  await confirm('Accept');
  await see('Something went wrong.');
  await see('Add by Rahim Uddin');
});
