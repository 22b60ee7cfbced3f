/*
 * Plays meetings into the sandbox, then checks through signed-in clients what the meeting
 * endpoints answer. Decisions on a hand and ratings are sent one after another and their status
 * codes compared as a list, and the stored result is then read back.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';

type Row = Record<string, unknown>;

const statusOf = async (login: string, path: string, query: object) =>
  (await signedIn(login).post<Row>(`/Meeting/${path}`, undefined, query)).statusCode;

test('a hand is up once, and only the coordinator decides it, once', async () => {
  const meetingId = sandbox.play('plan meeting', 'nadia');
  const id = sandbox.play('raise hand', 'rahim', meetingId);
  // The second raise must add no entry: toMatchObject also compares array lengths, so the last
  // check would fail on two rows.
  sandbox.play('raise hand', 'rahim', meetingId);
  const decide = (login: string, typeId: number) =>
    statusOf(login, 'CreateHandRaised', {
      employeeId: signedIn('rahim').id,
      meetingId,
      typeId,
      id,
    });

  // The calls are awaited from left to right, so Nadia's second decision meets a hand that is
  // already declined.
  expect([await decide('rahim', 2), await decide('nadia', 3), await decide('nadia', 2)]).toEqual([
    500, 200, 500,
  ]);
  expect(await signedIn('rahim').get('/Meeting/GetMeetingDiscussion', { meetingId })).toMatchObject(
    [{ discussionTypeId: 3, discussionText: 'Declined' }],
  );
});

test('each attendee but the creator rates once', async () => {
  const meetingId = sandbox.play('plan meeting', 'nadia');
  sandbox.play('rate meeting', 'imran', meetingId, 4);
  // Imran's 4 and Rahim's first 3 are what counts: 7 / 2 = 3.5.
  const answers = [];
  for (const login of ['nadia', 'salma', 'rahim', 'rahim'])
    answers.push(await statusOf(login, 'SubmitMeetingSatisfaction', { meetingId, level: 3 }));

  expect(answers).toEqual([500, 500, 200, 500]);
  expect(
    await signedIn('nadia').get('/Meeting/GetMeetingSatisfaction', { meetingId }),
  ).toMatchObject({
    averageRate: 3.5,
    totalAttendee: 2,
  });
});
