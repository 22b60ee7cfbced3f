import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { allAnswered, openApp, see, tapOnly, type } from '@testing/app';
import { isShown, queries, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { audible, playOn, say, sound } from '@testing/sound';

const [RAHIM, IMRAN] = ['rahim', 'imran'].map((login) => sandbox.userRecord(login).intEmployeeId);

let meetingId: number;
// The void matters: Jest accepts only a promise or undefined from a hook, and the assignment would
// return the id.
beforeEach(() => void (meetingId = sandbox.play('plan meeting', 'nadia')));

/**
 * Waits for the meeting to show before changing the tab, so the user's role is known by the time
 * the discussion opens.
 */
async function open(as: string) {
  await openApp({ as, at: ['MeetingDetails', { meeting: { meetingId } }] });
  await see('Month-end closing');
  await tap('Discussion');
}

const input = () => screen.getByLabelText('Write something');
/**
 * The hand requests received so far, without the meeting's id, which differs from test to test.
 * The typeId left in them is 1 to raise, 2 to allow, 3 to decline and 4 to lower.
 */
const hands = () =>
  queries('CreateHandRaised').map((query) => query.replace(`&meetingId=${meetingId}`, ''));
const pressNth = (label: string, at: number) =>
  act(async () => fireEvent.press(screen.getAllByLabelText(label)[at]!));

// Send is pressed twice and one request must come of it. The text goes out with its outer spaces,
// though the screen shows it without them.
test("an attendee's text goes once, as typed, and ends the turn with the last entry's id", async () => {
  sandbox.play('say in meeting', 'nadia', meetingId, 'First');
  const last = sandbox.play('say in meeting', 'imran', meetingId, 'Second');
  await open('rahim');
  await type('Write something', ' Q&A = later ');
  await pressNth('Send', 0);
  await tap('Send');

  await see('Sent successful');
  expect(sandbox.received('MeetingDiscussionCreate').map(({ body }) => body)).toEqual([
    {
      discussionId: 0,
      discussionText: ' Q&A = later ',
      discussionDocumentId: 0,
      discussionTypeId: 1,
      discussionType: 'Text',
      meetingId,
      isActive: true,
      createdBy: RAHIM,
    },
  ]);
  // The id is that of Imran's entry, the newest one listed when the text was sent, not that of the
  // new text.
  expect(hands()).toEqual([`employeeId=${RAHIM}&typeId=4&status=false&id=${last}`]);
  expect(input()).toHaveDisplayValue('');
  // The list is drawn from the bottom up.
  expect(screen.getAllByText(/First|Second|Q&A/).map(({ props }) => props.children)).toEqual([
    'Q&A = later',
    'Second',
    'First',
  ]);
});

// A refusal must leave the text in the input and lower no hand. In the second half the list's
// reload is held back and then answers garbage: the send still completes, and the old rows stay.
test('a refused text stays, and is told why; no slow or failed load holds up what comes next', async () => {
  sandbox.play('say in meeting', 'nadia', meetingId, 'First');
  await open('rahim');
  await type('Write something', 'Hello');
  sandbox.next({ path: 'MeetingDiscussionCreate', do: 'refuse', text: 'No' });
  await tap('Send');
  expect(input()).toHaveDisplayValue('Hello');
  expect([isShown('No'), hands()]).toEqual([true, []]);

  sandbox.next({ path: 'GetMeetingDiscussion', do: 'garbage', held: true });
  await pressNth('Send', 0);
  await see('Sent successful');
  expect(input()).toHaveDisplayValue('');
  sandbox.release();
  await allAnswered();
  expect([isShown('First'), isShown('Hello')]).toEqual([true, false]);
});

test('a discussion that could not be loaded does not look empty', async () => {
  sandbox.play('say in meeting', 'nadia', meetingId, 'First');
  sandbox.next({ path: 'GetMeetingDiscussion', do: 'dead' });
  await open('rahim');
  await see('The discussion could not be loaded.');
  await tap('Try again');
  expect([isShown('First'), isShown(/could not be loaded/)]).toEqual([true, false]);
});

test('a message outlasts a look at another tab, and does not go out again from there', async () => {
  await open('rahim');
  await type('Write something', 'Hello');
  sandbox.next({ path: 'MeetingDiscussionCreate', do: 'stall', held: true });
  await tapOnly('Send');
  // Coming back to the tab loads the list again. This empty answer ensures that "Hello" can only
  // appear later through the reload that the finished send brings about.
  sandbox.next({ path: 'GetMeetingDiscussion', do: 'answer', answer: [] }); // it has not arrived yet
  // The last of the three is no tab but the button: a second press while the first message is
  // still under way.
  for (const tab of ['Agenda', 'Discussion', 'Send']) await tapOnly(tab);
  expect(input()).toHaveDisplayValue('Hello');
  sandbox.release();
  await see('Sent successful');
  await waitFor(() => expect(input()).toHaveDisplayValue(''));
  await see('Hello');
  expect(sandbox.received('MeetingDiscussionCreate')).toHaveLength(1);
});

// Pressing the button only asks; the request goes out with CONFIRM. Its id is 0, as there is no
// entry yet to refer to.
test('an attendee raises a hand after a question, and can neither decide nor record', async () => {
  sandbox.play('raise hand', 'imran', meetingId);
  await open('rahim');
  await see(`Imran Kabir ID: ${IMRAN}`);
  await tap('Raise hand');
  expect([hands(), isShown(/please waiting for allow/)]).toEqual([[], false]);
  await tap('CONFIRM');
  await see(/please waiting for allow/);
  expect(hands()).toEqual([`employeeId=${RAHIM}&typeId=1&status=true&id=0`]);
  expect([isShown('Allow'), screen.queryByLabelText('Record audio')]).toEqual([false, null]);
});

// The newest entry comes first, so index 1 is Rahim's request and index 0 is Imran's. The Decline
// at index 1 must send nothing, because that request has just been allowed.
test('the coordinator decides two requests in a row, and ends no turn of her own', async () => {
  const first = sandbox.play('raise hand', 'rahim', meetingId);
  const second = sandbox.play('raise hand', 'imran', meetingId);
  await open('nadia');
  expect(screen.queryByLabelText('Raise hand')).toBeNull();
  await pressNth('Allow', 1);
  await pressNth('Decline', 1); // the same request: it is on its way
  await pressNth('Decline', 0);
  await see('Request Allowed');
  await see('Request Declined');
  await type('Write something', 'Go on');
  await tap('Send');
  // Sorted on both sides, as the order of arrival is not the point. No typeId=4 appears, since the
  // coordinator's own text lowers no hand.
  expect(hands().sort()).toEqual(
    [
      `employeeId=${RAHIM}&typeId=2&status=true&id=${first}`,
      `employeeId=${IMRAN}&typeId=3&status=false&id=${second}`,
    ].sort(),
  );
});

// The first Play starts the newer recording, whose button then reads Stop. The first Play still
// left is thus the older one, and pressing it must silence the newer.
test('one recording plays at a time, until its end, a stop or another tab', async () => {
  const [older, newer] = [1, 2].map(() => sandbox.play('record in meeting', 'nadia', meetingId));
  const playing = () => audible().map((address) => Number(address.split('DownloadFile?id=')[1]));
  await open('rahim');
  await pressNth('Play', 0);
  expect(playing()).toEqual([newer]);
  await pressNth('Play', 0);
  expect(playing()).toEqual([older]);
  await playOn({ didJustFinish: true });
  expect(screen.queryByLabelText('Stop')).toBeNull();

  await pressNth('Play', 0);
  await tap('Stop');
  expect(playing()).toEqual([]);
  await pressNth('Play', 0);
  await tap('Agenda');
  expect(playing()).toEqual([]);
});

// An error before any sound gives back Play; one after 3 seconds leaves Stop. Either way nothing
// is audible and no alert appears.
test.each([
  ['cannot be loaded', 0, 'Play'],
  ['breaks off', 3, 'Stop'],
])('a recording that %s, at second %p, offers %p', async (_, currentTime, button) => {
  sandbox.play('record in meeting', 'nadia', meetingId);
  await open('rahim');
  await tap('Play');
  await playOn({ currentTime });
  await playOn({ error: 'Source error' });
  expect(screen.getByLabelText(button)).toBeOnTheScreen();
  expect([audible(), screen.queryByRole('alert')]).toEqual([[], null]);
});

// Each phrase is added with a space behind it, so saying "yes" twice gives "yes yes ". A long
// press opens the choice of language, which the next listening uses.
test('voice typing keeps a repeated phrase, follows the language, and ends with a send', async () => {
  await open('rahim');
  for (const phrase of ['yes', 'yes']) {
    await tap('Voice typing');
    expect(sound.listensIn).toBe('en-US');
    await say(phrase);
  }
  expect(input().props.value).toBe('yes yes ');

  fireEvent(screen.getByLabelText('Voice typing'), 'longPress');
  await tap('Bangla');
  await waitFor(() => expect(isShown('Select language')).toBe(false));
  await tap('Voice typing');
  expect(sound.listensIn).toBe('bn');
  await tap('Send');
  // Sending must end the listening and leave no listener behind.
  expect([sound.listensIn, sound.hearers.size]).toEqual([undefined, 0]);
  await allAnswered();
});
