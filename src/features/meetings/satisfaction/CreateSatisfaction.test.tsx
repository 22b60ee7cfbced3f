/*
 * Drives the Satisfaction tab of a meeting through the whole app, with a sandbox answering for the
 * server. Each test gets a freshly planned meeting, `open` goes to its tab as a given user, and
 * `sent` reads the submissions that went out. The tests cover refused, failed and stalled
 * submissions, the creator's view and malformed answers.
 */
import { screen } from '@testing-library/react-native';
import { allAnswered, openApp, see, tapOnly, type } from '@testing/app';
import { isShown, queries, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';

/**
 * The employee id of the user who rates here. The form finds its own rows by it, so made-up rows
 * must carry it.
 */
const RAHIM = 1101;

let meetingId: number;
beforeEach(() => void (meetingId = sandbox.play('plan meeting', 'nadia')));

async function open(as: string, answer?: object) {
  await openApp({ as, at: ['MeetingDetails', { meeting: { meetingId } }] });
  await see('Month-end closing');
  // Queued only now, because the summary is not asked for until the tab is shown.
  if (answer) sandbox.next({ path: 'GetMeetingSatisfaction', do: 'answer', answer });
  await tap('Satisfaction');
}

const sent = () => queries('SubmitMeetingSatisfaction');

test('a rating needs a star, survives a failure, and then gives way to the summary', async () => {
  // This 5 and the 2 sent below make the average of 3.5.
  sandbox.play('rate meeting', 'imran', meetingId, 5);
  await open('rahim');
  await tap('Send Feedback');
  await see('Please give rating');
  expect(sent()).toEqual([]);

  await tap('2 stars');
  await type('Response', 'Less Q&A');
  await tap('Agenda');
  await tap('Satisfaction');
  sandbox.next({ path: 'SubmitMeetingSatisfaction', do: 'refuse', text: 'No' });
  await tap('Send Feedback');
  await see('Try again.');
  await tap('Send Feedback');
  await see('Thank you for your feedback');
  // Index 1 is the second try, as the refused one went out too. It still has the star and the text
  // from before the look at the other tab.
  expect(sent()[1]).toBe(`meetingId=${meetingId}&attendeeId=${RAHIM}&level=2&message=Less Q&A`);
  const texts = ['3.5 out of 5', 'Total 2 attendee gave rating', 'Less Q&A', 'Give Feedback'];
  expect(texts.map(isShown)).toEqual([true, true, true, false]);
});

test('a rating on its way does not go out again after a look at another tab', async () => {
  await open('rahim');
  await tap('2 stars');
  // The answer is held back until `release`, so the second press falls while the first submission
  // is still open.
  sandbox.next({ path: 'SubmitMeetingSatisfaction', do: 'stall', held: true });
  for (const press of ['Send Feedback', 'Agenda', 'Satisfaction', 'Send Feedback'])
    await tapOnly(press);
  sandbox.release();
  await see('Thank you for your feedback');
  await allAnswered();
  expect(sent()).toHaveLength(1);
  expect(isShown('Give Feedback')).toBe(false);
});

// Math.round takes 3.5 up to 4 and 3.49 down to 3; a missing average counts as 0.
test.each([
  [3.5, '4 of 5 stars'],
  [3.49, '3 of 5 stars'],
  [undefined, '0 of 5 stars'],
])('the creator sees only the summary, where %p is %s', async (averageRate, stars) => {
  await open('nadia', { averageRate, satisfaction: 'nonsense' });
  expect(screen.getByLabelText(stars)).toBeOnTheScreen();
  expect(isShown('Give Feedback')).toBe(false);
});

test('the first own row decides what shows, and any rated one forbids a second rating', async () => {
  // The 0 in the first row keeps the form on the screen, while the 4 in the second makes the
  // submission refuse.
  const satisfaction = [0, 4].map((satisfactoryLevel) => ({
    attendeeId: RAHIM,
    satisfactoryLevel,
  }));
  await open('rahim', { satisfaction });
  await tap('3 stars');
  await tap('Send Feedback');
  await see('You have feedbacked once.');
  expect(sent()).toEqual([]);
});
