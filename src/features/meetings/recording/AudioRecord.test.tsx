/*
 * Plays a user's way through the recorder in the whole app, against a simulated sound device and
 * server: recording, playing, hiding, sending and dropping. Checked is both what the screen shows
 * and what is left behind, such as running recordings, deleted files and posted entries. The spies
 * at the top are made once and outlive a test, so their counts are cleared before they matter.
 * Each test begins with a newly planned meeting.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { getSnapshot } from 'mobx-state-tree';
import { PermissionsAndroid, Platform } from 'react-native';
import { allAnswered, onView, openApp, see, tapOnly } from '@testing/app';
import { isShown, queries, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { audible, playOn, sound } from '@testing/sound';
import { holdsUnsentWork } from '@/patterns/leaving/unfinished';
import { clock } from '@/platform/clock';
import { recorder } from '@/platform/recorder';
import { NavigationService } from '@/session/NavigationService';
import { signOut } from '@/session/signOut';
import { createRootStore, rootStore } from '@/store/RootStore';

/**
 * Some tests expect this text to be absent, which a changed wording would satisfy too; the test
 * that taps it shows that it still matches the app.
 */
const BAR = 'Your recording is runnig';
const askForStorage = jest
  .spyOn(PermissionsAndroid, 'requestMultiple')
  .mockResolvedValue({} as never);

/**
 * Only watches: the call itself still goes through, and its count tells how many files were
 * deleted.
 */
const deleted = jest.spyOn(recorder, 'drop');

let meetingId: number;
beforeEach(() => {
  deleted.mockClear();
  meetingId = sandbox.play('plan meeting', 'nadia');
});

async function openRecorder() {
  await openApp({ as: 'nadia', at: ['MeetingDetails', { meeting: { meetingId } }] });
  await see('Month-end closing');
  await tap('Discussion');
  await tap('Record audio');
  await see('Tap to record');
}

async function send() {
  await tap('Send');
  await tap('CONFIRM');
  await allAnswered();
}

const posted = () => sandbox.received('MeetingDiscussionCreate').map(({ body }) => body);

test('records once, then plays, pauses, resumes and plays again from the beginning', async () => {
  await openRecorder();
  expect(screen.getByLabelText('Send')).toBeDisabled();
  await tap('Record');
  // 65,309 ms are 1 whole minute, 5 whole seconds and 30 whole hundredths, each rounded down,
  // hence "01:05:30".
  sound.recorded = 65_309;
  await see('01:05:30');
  await tap('Stop recording');
  expect([sound.recordings, isShown('Tap to record'), isShown('01:05:30')]).toEqual([
    0,
    false,
    true,
  ]);

  await tap('Play');
  // The device tells seconds and the screen counts milliseconds: 2.5 becomes 2,500, shown below as
  // "00:02:50" because resuming keeps the position reached.
  await playOn({ currentTime: 2.5 });
  expect(sound.keepingAwake.size).toBe(1);
  await tap('Pause');
  expect([audible(), screen.queryByTestId('moving-wave')]).toEqual([[], null]);
  expect(sound.keepingAwake.size).toBe(0);
  await tap('Play');
  expect([audible().length, isShown('00:02:50')]).toEqual([1, true]);
  await playOn({ didJustFinish: true });
  // After its end a playback is not resumed but begun anew, so the time falls back to zero.
  await tap('Play');
  await see('00:00:00');
  await tap('Hide');
  expect([audible(), sound.keepingAwake.size]).toEqual([[], 0]);
});

test('a recording keeps the screen on, and says so if it was paused all the same', async () => {
  const GAP = /^Nothing was recorded while/;
  await openRecorder();
  const now = jest.spyOn(clock, 'moment').mockReturnValue(new Date(0));
  await tap('Record');
  // Half a second less was recorded than has passed, 59.5 s of 60, which does not count as a gap.
  now.mockReturnValue(new Date(60_000));
  sound.recorded = 59_500;
  await see('00:59:50');
  expect([sound.keepingAwake.size, isShown(GAP)]).toEqual([1, false]);

  // Of the second minute, the phone lay locked for fifty seconds.
  now.mockReturnValue(new Date(120_000));
  // Now 69.5 s stand against 120 s passed, so 50.5 s are missing and the hint appears.
  sound.recorded = 69_500;
  await see(GAP);
  await tap('Stop recording');
  expect([sound.keepingAwake.size, isShown(GAP)]).toEqual([0, true]);
  now.mockRestore();
});

test('"Send" ends a running recording first, and can be pressed again after a failure', async () => {
  await openRecorder();
  await tap('Record');
  // The upload comes before the discussion entry, so its failure leaves nothing posted; the file
  // is kept for the second try.
  sandbox.next({ path: 'UploadFile', do: 'fail' });
  await send();
  await see('Something went wrong.');
  expect([sound.recordings, onView(), posted()]).toEqual([0, 'AudioRecord', []]);
  expect(deleted).not.toHaveBeenCalled();

  await send();
  await see('Record sent successful');
  expect(deleted).toHaveBeenCalledTimes(1);
  expect(queries('UploadFile')[1]).toContain('tableReferrence=PolicyUpload&documentTypeId=13');
  expect(sandbox.received('UploadFile')[1]?.upload).toMatchObject({
    name: 'meeting_disscussion.mp3',
    type: 'audio/mp3',
  });
  expect(posted()).toMatchObject([
    { meetingId, discussionTypeId: 2, discussionType: 'Document', discussionText: '' },
  ]);
  await screen.findByLabelText('Play');
  expect([onView(), isShown(BAR)]).toEqual(['MeetingDetails', false]);
});

test('a hidden recording goes on, and is sent to the meeting in which it began', async () => {
  const other = sandbox.play('plan meeting', 'nadia', { name: 'Another' });
  await openRecorder();
  await tap('Record');
  await tap('Hide');
  await act(async () =>
    NavigationService.navigate('MeetingDetails', { meeting: { meetingId: other } }),
  );
  await see('Another');
  await tap('Discussion');
  await tap(BAR);
  await see('This recording belongs to Month-end closing');
  expect(sound.recordings).toBe(1);
  await send();
  await see('Record sent successful');
  // The entry goes to the take's own meeting, not to the one from which the recorder was reopened.
  expect(posted()).toMatchObject([{ meetingId }]);
});

test.each([
  ['"Hide"', () => tap('Hide')],
  ['the back key', () => act(async () => NavigationService.goBack())],
])('an ended recording outlasts %s, and can still be played and sent', async (_, leave) => {
  await openRecorder();
  await tap('Record');
  sound.recorded = 65_309;
  await tap('Stop recording');
  await leave();
  expect([onView(), isShown(BAR)]).toEqual(['MeetingDetails', false]);
  expect(holdsUnsentWork()).toBe(true); // so that "Log Out" asks

  // A new visit takes up the kept take: it opens at the end of the recording, with the full length
  // shown.
  await tap('Record audio');
  await see('01:05:30');
  await tap('Play');
  expect(audible()).toHaveLength(1);
  await send();
  await see('Record sent successful');
  expect([posted().length, deleted.mock.calls.length]).toEqual([1, 1]);

  await tap('Record audio');
  await see('Tap to record');
});

test('a recording on its way does not go out again from another visit, which ends with it', async () => {
  await openRecorder();
  await tap('Record');
  await tap('Stop recording');
  // Held back, the entry keeps the take on its way while the recorder is left and opened again.
  sandbox.next({ path: 'MeetingDiscussionCreate', do: 'stall', held: true });
  for (const press of ['Send', 'CONFIRM', 'Hide', 'Record audio']) await tapOnly(press);
  for (const press of ['Send', 'CONFIRM']) await tapOnly(press);
  await see('This is still being sent.');
  sandbox.release();
  await see('Record sent successful');
  // The second visit loses its take when the first one's sending succeeds, and falls back to its
  // idle state.
  await see('Tap to record');
  expect([posted().length, deleted.mock.calls.length]).toEqual([1, 1]);
});

test('a recording that arrives after its screen was left shows in the discussion', async () => {
  await openRecorder();
  await tap('Record');
  await tap('Stop recording');
  sandbox.next({ path: 'MeetingDiscussionCreate', do: 'stall', held: true });
  // The reload after "Hide" answers an empty list, so the entry can appear only through what
  // follows the release.
  sandbox.next({ path: 'GetMeetingDiscussion', do: 'answer', answer: [] });
  for (const press of ['Send', 'CONFIRM', 'Hide']) await tapOnly(press);
  await waitFor(() => expect(sandbox.received('GetMeetingDiscussion')).toHaveLength(2));
  sandbox.release();
  await see('Record sent successful');
  await screen.findByLabelText('Play');
});

test.each([
  [
    'a confirmed "Cancel"',
    async () => {
      await tap('Cancel');
      await tap('CANCEL');
      expect(sound.recordings).toBe(1);
      await tap('Cancel');
      await tap('DELETE');
    },
  ],
  ['signing out', () => act(async () => signOut())],
  [
    'signing out later',
    async () => {
      // Here the flag is already down when the user signs out, so it is the watch on who is signed
      // in that drops the take.
      await tap('Stop recording');
      await act(async () => signOut());
    },
  ],
])('%s ends the recording', async (_, leave) => {
  await openRecorder();
  await tap('Record');
  await leave();
  await allAnswered();
  expect([sound.recordings, isShown(BAR), holdsUnsentWork()]).toEqual([0, false, false]);
  expect(deleted).toHaveBeenCalledTimes(1);
});

// The recording itself lives in memory alone, so a flag restored with the store would announce one
// that is gone.
test('after a restart no recording is said to run', () => {
  rootStore.audioRecordSave({ isRecord: true });
  const restarted = createRootStore();
  restarted.load(getSnapshot(rootStore), () => []);
  expect(restarted.audioRecord?.isRecord).toBeUndefined();
});

test('without the microphone nothing seems to be recorded', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  sound.allowsMicrophone = false;
  await openRecorder();
  await tap('Record');
  await see('The microphone is not available.');
  expect(screen.getByLabelText('Send')).toBeDisabled();
  // The flag is raised before the microphone answers, and must come down again when it is refused.
  expect(rootStore.audioRecord?.isRecord).toBe(false);
  warn.mockRestore();
});

test.each([
  [32, 1],
  [33, 0],
])('on Android level %p storage is asked for %p times', async (level, times) => {
  const version = jest.spyOn(Platform, 'Version', 'get').mockReturnValue(level);
  // Opening the recorder asks for permission too, so calls from earlier tests must not count here.
  askForStorage.mockClear();
  expect(await recorder.permission()).toBe(true);
  expect(askForStorage).toHaveBeenCalledTimes(times);
  version.mockRestore();
});
