/*
 * Tests the meeting form from its rules up to the requests it sends. The tables call `missingOf`
 * and `refusalOf` directly; the other tests open the app against the sandbox, work the form by its
 * labels and compare what `saved` has received. The sandbox also plants earlier meetings and makes
 * a chosen request fail or lose its answer. The clock is set before each test, so dates such as
 * 2026-03-10 and the time 20:15 in the expectations come from there.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import {
  allAnswered,
  BELOW,
  choose,
  onView,
  openApp,
  retype,
  see,
  setDay,
  tapOnly,
} from '@testing/app';
import { chosenIn, isShown } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { asRecord } from '@/network/answers';
import { rootStore } from '@/store/RootStore';
import { getMeetingAgendaDetails } from '../operations';
import type { MeetingDetailsRecord, MeetingSaveRequest } from '../records';
import { missingOf, refusalOf, valuesOf } from './values';

const SAVE = '/Meeting/MeetingCreateAndEdit';
const [RAHIM, NADIA, IMRAN] = [1101, 1102, 1103];

/**
 * Holds the requests in the order they came in, failed ones included, so a test that provokes a
 * failure finds that attempt first.
 */
const saved = () => sandbox.received(SAVE).map(({ body }) => body as MeetingSaveRequest);

/**
 * The async `act` lets the state changes that follow the event settle before the next step looks
 * at the screen.
 */
const fire = (label: string, event: string, value?: string) =>
  act(async () => fireEvent(screen.getByLabelText(label), event, value));

/**
 * Leaves the line in the input without confirming it. The first tap also matters: it adds whatever
 * an earlier call has left there.
 */
async function typeAgenda(line: string) {
  await tapOnly('Add Agenda');
  await retype('Agenda', line);
}

async function addAgenda(line: string) {
  await typeAgenda(line);
  await fire('Agenda', 'submitEditing');
}

async function addPhoto() {
  await tapOnly('Add');
  await tapOnly('File');
  await allAnswered();
}

/**
 * Only presses the two buttons and waits. Whether anything was sent is for the caller to check,
 * since several tests expect a refusal here.
 */
async function share() {
  await tapOnly('Save & Share');
  await tapOnly('YES, CONFIRM');
  await allAnswered();
}

beforeEach(() => setDay('2026-03-10T20:15:00', 'nothing yet'));

// The names come in a fixed order. An in-house draft needs a date, and with one also a floor and a
// room, while a remote draft gets by with its title. Duration and discussion type are filled in
// from the start, so they are only missed where a row sets them to null.
test.each([
  ['Draft', {}, 'meetingName meetingDate'],
  ['Draft', { meetingDate: '2026-03-12' }, 'meetingName floor mettingRoom'],
  ['Draft', { isRemote: true, isFollowUp: true, duration: null }, 'meetingName'],
  ['Shared', {}, 'meetingName meetingDate startTime floor mettingRoom noteTaker'],
  [
    'Shared',
    { isRemote: true, isFollowUp: true, duration: null, discussionType: null },
    'meetingName previousMeeting meetingDate startTime duration location discussionType noteTaker',
  ],
] as const)('as %s, an empty form with %j lacks: %s', (as, change, missing) => {
  expect(missingOf({ ...valuesOf(undefined), ...change }, as).join(' ')).toBe(missing);
});

// Only the first refusal is told: with neither people nor agenda, sharing names the attendees.
// Nadia is the note taker in every row, so Imran alone is refused although a coordinator is set,
// because that person must be among the attendees.
test.each([
  ['Shared', [], [], 'Add attendee of meeting.'],
  ['Draft', [], [], 'Add minimum a meeting agenda.'],
  ['Draft', [], ['Tea'], undefined],
  ['Shared', [IMRAN], ['Tea'], 'Add attendee of meeting coordinator.'],
  ['Shared', [IMRAN, NADIA], ['Tea'], undefined],
] as const)('as %s, with the people %j and the agenda %j: %s', (as, ids, agenda, refusal) => {
  const noteTaker = { value: NADIA, label: 'Nadia' };
  const values = { ...valuesOf(undefined), noteTaker, agenda: [...agenda] };
  const people = ids.map((EmployeeId) => ({ EmployeeId }));
  expect(refusalOf(values, people, as)).toBe(refusal);
});

// With the clock at 10 March, the 9th is past. Only sharing is refused for it; the same values may
// still be stored as a draft.
test('a form that was left open overnight invites nobody to the day before', () => {
  const values = { ...valuesOf(undefined), agenda: ['Tea'], meetingDate: '2026-03-09' };
  const people = [{ EmployeeId: NADIA }];
  expect(refusalOf(values, people, 'Shared')).toBe("The meeting's day has passed.");
  expect(refusalOf(values, people, 'Draft')).toBeUndefined();
});

// A tap on a name toggles it, and the choice counts from 'Next' on. Two taps in one visit leave
// Arif Roy ticked, so he stays coordinator; a single one takes him out and empties the field.
test('a coordinator who is unticked is gone, but not one who is ticked again', async () => {
  await openApp({ as: 'rahim', at: ['CreateMetting'] });
  await allAnswered();
  const pickPeople = async (...names: RegExp[]) => {
    await tapOnly('Add Attendee');
    await allAnswered();
    for (const name of names) await tapOnly(name);
    await tapOnly('Next');
  };
  const coordinator = () => chosenIn('Select the meeting coordinator');
  await pickPeople(/^Arif Roy/, /^Arif Chowdhury/);
  await choose('Select the meeting coordinator', 'Arif Roy');
  await pickPeople(/^Arif Roy/, /^Arif Roy/);
  expect(coordinator()).toMatch(/^Arif Roy/);
  await pickPeople(/^Arif Roy/);
  expect(coordinator()).toBe('');
});

// Builds a form that is good enough for a draft but not for sharing, as it has no start time.
// Sharing must send nothing, and the draft must then go out with all that was entered, after one
// failed attempt.
test('what sharing lacks does not hold up a draft, which is sent once and survives a failure', async () => {
  await openApp({ as: 'rahim', at: ['CreateMetting'] });
  await see('Meeting Title');
  await allAnswered();
  await retype('Meeting Title', 'Q&A');
  await fire('Meeting Date', 'pick', '2026-03-11');
  await choose('Floor', 'Level 7');
  await choose('Metting Room', 'Board Room');
  // Another day empties the room but not the floor, since a room is chosen for its day.
  await fire('Meeting Date', 'pick', '2026-03-12');
  expect(['Floor', 'Metting Room'].map(chosenIn)).toEqual(['Level 7', '']);
  await choose('Metting Room', 'Board Room');
  await addAgenda('Prices');
  await typeAgenda('Wages');
  // Confirms 'Wages' by the button, where 'Prices' was confirmed by the keyboard. 'Tea' further
  // down is confirmed by neither.
  await tapOnly('Add Agenda');
  await addAgenda('Pay');
  await tapOnly('Remove Pay');
  await typeAgenda('Tea');
  for (let count = 0; count < 3; count++) await addPhoto();
  await tapOnly('Remove meeting document 2.jpg');
  sandbox.next({ path: 'UploadFile', do: 'fail' });
  await addPhoto();
  await see('Something went wrong.');
  await share();
  expect(saved()).toEqual([]);

  sandbox.next({ path: SAVE, do: 'fail' });
  await tapOnly('Save Draft');
  await see('Try again.');
  // Both presses fall into one `act`, before the form can be redrawn as busy, so the disabled
  // button alone would not hold back the second.
  await act(async () => [1, 2].forEach(() => fireEvent.press(screen.getByText('Save Draft'))));
  await see('Draft saved');
  expect(onView()).toBe(BELOW);

  // The first entry is the attempt that failed. That nothing follows the second shows that the
  // double press was sent once.
  const [, request, ...others] = saved();
  const [first, second] = request?.documentList ?? [];
  expect(others).toEqual([]);
  // Checked apart, because `toMatchObject` lets extra properties pass.
  expect(request?.meeting).not.toHaveProperty('startTime');
  expect(request).toMatchObject({
    meeting: {
      meetingId: 0,
      meetingStatus: 'Draft',
      meetingDate: '2026-03-12',
      locationId: 1,
      mettingRoomId: 613,
      meetingDuration: '1 Hour',
    },
    agendaList: [
      { agendaId: 0, agendaName: 'Prices', employeeName: 'Rahim Uddin' },
      { agendaName: 'Wages' },
      { agendaName: 'Tea' }, // which no key and no button has added
    ],
    documentList: [
      { documentName: 'meeting document0.jpg' },
      { documentName: 'meeting document1.jpg' },
    ],
  });
  // The ids are two apart because the photo uploaded between these two was removed. The names
  // close the gap and run on as 0 and 1.
  expect(Number(second?.documentId) - Number(first?.documentId)).toBe(2);
});

// Work that would be tedious to repeat brings up the question, and a title alone does not. The
// agenda line counts although it is still in the input and was never confirmed.
test.each([
  ['an agenda line', true, () => typeAgenda('Tea')],
  ['a photo', true, addPhoto],
  ['a title alone', false, () => retype('Meeting Title', 'Q&A')],
  [
    'all its facts',
    true,
    async () => {
      await retype('Meeting Title', 'Q&A');
      await fire('Meeting Date', 'pick', '2026-03-11');
      await fire('Start Time', 'pick', '09:30');
      await choose('Duration', '30 Minutes');
    },
  ],
])('leaving the form with %s asks first: %p', async (_, asks, work) => {
  await openApp({ as: 'rahim', at: ['CreateMetting'] });
  await allAnswered();
  await work();
  await tapOnly('Back');
  // Exactly one of the two holds: either the question is shown and the form stays, or the screen
  // below is back at once.
  expect([isShown(/Leave without saving/), onView() === BELOW]).toEqual([asks, !asks]);
});

async function openHome() {
  // Employee 1106 is in the shared selection before the form opens. The form has to show and send
  // its own attendees instead, so this one must turn up in no request.
  const before = () => rootStore.addToEmployee({ id: '1106', EmployeeId: 1106 }); // a passenger
  await openApp({ as: 'rahim', at: ['MeetingAgendaMainFromDash'], before });
}

// The start at 00:30 checks that a time just after midnight comes back unchanged. Nadia is the
// first attendee and returns as the coordinator, with `isResponsible` true.
test('a draft reopens as it was stored, and is shared with its own attendees', async () => {
  const follows = sandbox.play('plan meeting', 'rahim', { name: 'Earlier' });
  const meetingId = sandbox.play('plan meeting', 'rahim', {
    isDraft: true,
    isRemote: true,
    location: 'Video call',
    follows,
    day: '2026-03-12',
    start: '00:30:00',
    description: 'Bring figures',
    documents: [{ file: 7101, name: 'plan.jpg' }],
    attendees: ['nadia', 'imran'],
  });
  await openHome();
  await tapOnly('Month-end closing');
  await see('Total 2 people are selected');
  await allAnswered();
  await addAgenda('Prices');
  await share();

  await see('Meeting shared');
  // The shared selection is empty after the meeting is sent, so neither its attendees nor employee
  // 1106 carry over into the next form.
  expect(rootStore.empListArray).toEqual([]);
  expect(saved()).toMatchObject([
    {
      meeting: {
        meetingId,
        meetingStatus: 'Shared',
        meetingDate: '2026-03-12',
        startTime: '00:30:00',
        description: 'Bring figures',
        locationId: 2,
        meetingPlace: 'Video call',
        isFollowingMeeting: true,
        followingMeetingId: follows,
      },
      attendeeList: [
        { meetingId, attendeeId: NADIA, isResponsible: true },
        { meetingId, attendeeId: IMRAN, isResponsible: false },
      ],
      documentList: [{ meetingId, documentId: 7101, documentName: 'plan.jpg' }],
    },
  ]);
});

test('a draft whose day has passed is shared for another one', async () => {
  // 24 * 60 minutes back from 10 March, 20:15, puts the draft on 9 March.
  sandbox.play('plan meeting', 'rahim', { isDraft: true, startsIn: -24 * 60 });
  await openHome();
  await tapOnly('Month-end closing');
  await allAnswered();
  await addAgenda('Prices');
  await share();
  expect(saved()).toEqual([]);
  // The refusal leaves the fields as they were. Only the new day takes the room away, and sharing
  // works again once one is chosen.
  expect(['Floor', 'Metting Room'].map(chosenIn)).toEqual(['Level 3', 'Padma']);
  await fire('Meeting Date', 'pick', '2026-03-11');
  expect(['Floor', 'Metting Room'].map(chosenIn)).toEqual(['Level 3', '']);
  await choose('Metting Room', 'Meghna');
  await share();
  await see('Meeting shared');
  expect(saved()).toMatchObject([{ meeting: { meetingDate: '2026-03-11' } }]);
});

test('a draft that is saved again after a lost answer has each agenda item once', async () => {
  const meetingId = sandbox.play('plan meeting', 'rahim', { isDraft: true, isRemote: true });
  await openHome();
  await tapOnly('Month-end closing');
  await allAnswered();
  await addAgenda('Prices');
  // The request arrives and is stored, but its answer is lost. The form cannot know this, and must
  // not add 'Prices' a second time when it saves again.
  sandbox.next({ path: SAVE, do: 'cut' });
  await tapOnly('Save Draft');
  await see('Try again.');
  await tapOnly('Save Draft');
  await see('Draft saved');
  await allAnswered();
  expect(saved()).toHaveLength(2);
  // Asks the server itself, as both requests rightly contain the line and only the stored meeting
  // shows whether it was doubled.
  const { agendaList } =
    (await getMeetingAgendaDetails(meetingId).then(asRecord<MeetingDetailsRecord>)) ?? {};
  expect(agendaList?.filter(({ agendaName }) => agendaName === 'Prices')).toHaveLength(1);
});

// The original is a draft of 20 March with a file. The copy has id 0, the clock's day and time and
// no documents, but keeps the people and the room Padma.
test('a copy, even of a draft, is a new meeting that starts now and keeps no files', async () => {
  const documents = [{ file: 7101, name: 'plan.jpg' }];
  sandbox.play('plan meeting', 'rahim', { isDraft: true, day: '2026-03-20', documents });
  await openHome();
  fireEvent(await see('Month-end closing'), 'longPress');
  await tapOnly('Copy meeting');
  await see('Total 3 people are selected');
  await allAnswered();
  expect(screen.queryByText('Remote')).toBeNull();
  await addAgenda('Prices');
  await choose('Duration', 'More than 1 Hour');

  // Imran is the coordinator that the copy took over, so removing him empties that field too.
  await tapOnly('Remove Imran Kabir');
  await share();
  expect(saved()).toEqual([]); // the coordinator has to be chosen again
  await choose('Select the meeting coordinator', 'Nadia Karim');
  await share();
  expect(saved()).toMatchObject([
    {
      meeting: {
        meetingId: 0,
        meetingDate: '2026-03-10',
        startTime: '20:15:00',
        meetingDuration: 'More than 1 Hour',
        mettingRoomName: 'Padma',
      },
      attendeeList: [{ attendeeId: RAHIM }, { attendeeId: NADIA, isResponsible: true }],
      documentList: [],
    },
  ]);
});

// The form offers a copy no switch between in-house and remote, so the place can only come from
// the original.
test('a copy of a remote meeting is held in the same place', async () => {
  sandbox.play('plan meeting', 'rahim', { isDraft: true, isRemote: true, location: 'Video call' });
  await openHome();
  fireEvent(await see('Month-end closing'), 'longPress');
  await tapOnly('Copy meeting');
  await see('Location');
  await allAnswered();
  await addAgenda('Prices');
  await tapOnly('Save Draft');
  await see('Draft saved');
  expect(saved()).toMatchObject([
    { meeting: { meetingId: 0, locationId: 2, meetingPlace: 'Video call', floorId: 0 } },
  ]);
});

// An empty list of bookings means that every room is free and may say so. A failed request must
// not give the same message, or a booked room would look free.
test.each([
  [{ do: 'answer', answer: [] }, true],
  [{ do: 'fail' }, false],
] as const)('after %j, the rooms look free: %p', async (trouble, looksFree) => {
  sandbox.next({ path: 'GetBookingMeetingList', ...trouble });
  await openApp({ as: 'rahim', at: ['MettingRoomList', { meetingDate: '2026-03-12' }] });
  await see('Metting Room List');
  await allAnswered();
  expect(screen.queryByText('No data found') !== null).toBe(looksFree);
});
