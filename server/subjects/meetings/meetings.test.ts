/*
 * Tests meetings through signed-in clients, from the invitation to the end of the meeting. The
 * sandbox plays the steps that lead up to a case and moves the clock, while the requests under
 * test go over the API. Each test starts from a reset world at ten in the morning, and the time
 * limits below are counted from there.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn, type Client } from '../../testing/client';

type Row = Record<string, unknown>;
type Details = { meeting: Row; attendeeList: Row[]; agendaList: Row[] };

const [RAHIM, NADIA, JAMAL] = [1101, 1102, 1105];

const detailsOf = (meetingId: number) =>
  signedIn('nadia').get<Details>('/Meeting/GetMeetingAgendaDetails', { meetingId });

/**
 * Gives only the status code in the answer, so that a refused change can be expected as 500 and an
 * accepted one as 200.
 */
const setStatus = async (who: Client, query: object) =>
  (await who.post<Row>('/Meeting/MeetingTaksToDoStatusUpdate', undefined, query)).statusCode;

const notesOf = (login: string) => {
  const who = signedIn(login);
  return who.get<Row[]>('/Notification/GetAllNotificationByUser', { employeeId: who.id });
};

beforeEach(() => sandbox.reset('nothing yet', { at: '2026-03-10T10:00:00' }));

test('a change of attendees keeps room, agenda, answers and a running status', async () => {
  const meetingId = sandbox.play('plan meeting', 'nadia');
  sandbox.play('answer invitation', 'rahim', meetingId, 'Declined', 'Away');
  sandbox.play('turn meeting', meetingId, 'InProgress');
  // The body leaves out room and agenda and says "Shared" for a meeting already in progress. What
  // it omits must survive, and so must the running status.
  await signedIn('nadia').post('/Meeting/MeetingCreateAndEdit', {
    meeting: { meetingId, meetingName: 'Closing', meetingStatus: 'Shared' },
    attendeeList: [NADIA, RAHIM, JAMAL].map((attendeeId) => ({ attendeeAutoId: 0, attendeeId })),
    documentList: [],
  });

  // `toMatchObject` needs arrays of equal length, and `{}` matches any object. The two empty
  // objects therefore check that both agenda items are still there, without fixing their content.
  expect(await detailsOf(meetingId)).toMatchObject({
    meeting: { meetingName: 'Closing', meetingStatus: 'InProgress', mettingRoomName: 'Padma' },
    agendaList: [{}, {}],
    attendeeList: [{}, { acceptance: 'Declined', reason: 'Away' }, { acceptance: 'Not Respond' }],
  });
  // One notification each: the attendee invited earlier is not told again, and the new one is told
  // once.
  expect([await notesOf('rahim'), await notesOf('jamal')]).toMatchObject([[{}], [{}]]);
});

test('an attendee may finish a meeting only once it has run for three hours', async () => {
  const id = sandbox.play('plan meeting', 'nadia');
  sandbox.play('turn meeting', id, 'InProgress');
  const finish = () => setStatus(signedIn('rahim'), { typeId: 1, id, status: 'Completed' });
  expect(await finish()).toBe(500);
  // 180 minutes is exactly three hours, so the limit itself already allows finishing.
  sandbox.advance(180);
  expect(await finish()).toBe(200);
  // Even the creator cannot set a completed meeting running again.
  expect(await setStatus(signedIn('nadia'), { typeId: 1, id, status: 'InProgress' })).toBe(500);
});

test('a meeting that nobody starts expires with its day', async () => {
  const id = sandbox.play('plan meeting', 'nadia');
  // Fourteen hours after ten o'clock is midnight, the first moment of the next day.
  sandbox.advance(14 * 60);
  expect((await detailsOf(id)).meeting.meetingStatus).toBe('Expired');
});

test("an attendee's agenda item is the creator's to approve, which does not tick it", async () => {
  // The empty agenda makes the item added next the only one, so the expected list has one entry.
  const meetingId = sandbox.play('plan meeting', 'nadia', { agenda: [] });
  const id = sandbox.play('add agenda', 'rahim', meetingId, 'Overtime');
  expect(await notesOf('nadia')).toMatchObject([
    {
      strRealTimeNotifyTitle: 'MEETING AGENDA',
      notificationMaster: { intFeatureTableAutoId: meetingId, intEmployeeId: id },
    },
  ]);

  // The same request is sent twice, so only the sender can explain the different results.
  const approval = { typeId: 3, id, status: 'Completed', isPressed: true };
  expect(await setStatus(signedIn('rahim'), approval)).toBe(500);
  expect(await setStatus(signedIn('nadia'), approval)).toBe(200);
  expect((await detailsOf(meetingId)).agendaList).toMatchObject([
    { isApproved: true, agendaStatus: 'Not Completed' },
  ]);
});
