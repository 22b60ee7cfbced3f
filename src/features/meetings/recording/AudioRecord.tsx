/*
 * Shows the recorder and sends what it made to a meeting's discussion. The state lives in
 * `useRecorder`: the screen draws its phase, time and meeting, and hands presses back to it.
 * Sending takes two requests in order, the upload and then an entry that names the stored file.
 * The recording belongs to the kept take, not to this screen, so "Hide" merely leaves, while a
 * confirmed "Cancel" or a successful sending drops it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { asRecord } from '@/network/answers';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useGoBack, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { ContainerNew } from '@/ui/ContainerNew';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS, SHADOWS } from '@/ui/theme';
import { createMeetingDiscussion, uploadFileMultipartForMeeting } from '../operations';
import type { MeetingDetailsRecord, MeetingRecord } from '../records';
import { keptTake } from './take';
import { timeText, useRecorder, type Phase } from './useRecorder';
import { Wave } from './Wave';

/** The name and type under which the server expects it, though it holds AAC in MPEG-4. */
const SENT_AS = { fileName: 'meeting_disscussion.mp3', type: 'audio/mp3' };

const GAP = 'Nothing was recorded while the screen was locked or the app was in the background.';

const UNSENT = 'Your recording has not been sent. Delete it?';
/**
 * Asked instead while the take is on its way, since dropping it does not call back a request that
 * has gone out.
 */
const WHILE_SENT = 'Your recording is still being sent. Delete it all the same?';

/**
 * These four are compared by identity further down, so the table must hold these very objects and
 * no copies.
 */
const RECORD = { label: 'Record', icon: 'mic', colour: COLORS.red };
const STOP = { label: 'Stop recording', icon: 'stop', colour: COLORS.red };
const PLAY = { label: 'Play', icon: 'play-arrow', colour: COLORS.primary };
const PAUSE = { label: 'Pause', icon: 'pause', colour: COLORS.yellow };

/**
 * `starting` already offers to stop, so a press can end a take whose microphone has not answered
 * yet. `recorded` and `paused` look alike, but one plays from the beginning and the other resumes.
 */
const MAIN_BUTTON: Record<Phase, { label: string; icon: string; colour: string }> = {
  idle: RECORD,
  starting: STOP,
  recording: STOP,
  recorded: PLAY,
  playing: PAUSE,
  paused: PLAY,
};

/** Its parameters are the meeting's details themselves. */
export function AudioRecord({ route }: ScreenProps<MeetingDetailsRecord>) {
  // Read once, as the take vanishes when it is sent or cancelled; read at each render, a screen
  // opened without a meeting would then turn into `NoRecord`.
  const [begunIn] = useState(() => keptTake()?.meeting);
  const meeting = asRecord<MeetingRecord>(route.params.meeting) ?? begunIn;
  return meeting ? <Recorder openedFrom={meeting} /> : <NoRecord title="Record" />;
}

/**
 * `openedFrom` counts only for a new recording. If a take begun in meeting 7 is opened from
 * meeting 9, `meeting` is 7: the hint appears, and the entry goes to 7.
 */
function Recorder({ openedFrom }: { openedFrom: MeetingRecord }) {
  const user = useUser();
  const recorder = useRecorder(openedFrom);
  const { take, phase, time, hasGap, meeting, press, onStopRecord, discard } = recorder;
  const hide = useGoBack();
  const cancel = useGoBack(discard);
  const [isCancelling, setIsCancelling] = useState(false);

  // Without a stored file it throws before any entry is posted. A second try uploads the file
  // again, as nothing is remembered of the first.
  async function post(uri: string) {
    const stored = await uploadFileMultipartForMeeting(user, { uri, ...SENT_AS });
    if (!stored) throw new NotSent('Something went wrong.');
    return createMeetingDiscussion({
      discussionId: 0,
      discussionText: '',
      discussionDocumentId: stored.globalFileUrlId,
      discussionTypeId: 2,
      discussionType: 'Document',
      meetingId: meeting.meetingId,
      isActive: true,
      createdBy: user.intEmployeeId,
    });
  }

  const uploadAudio = useAction({
    ask: { text: 'Are you want to send your recorded audio', word: 'Confirm' },
    // Asks the take and not this visit, because the sending may have been started by a visit that
    // has since closed.
    refuse: () => (take?.isOnWay() ? 'This is still being sent.' : undefined),
    async call() {
      // The file exists only once the recording has ended, so this comes before the sending; for
      // an ended one it just answers the file.
      const uri = await onStopRecord();
      if (!take || !uri) throw new NotSent('Something went wrong.');
      return take.send(() => post(uri));
    },
    says: { done: 'Record sent successful', otherwise: 'Something went wrong.' },
    after: discard,
    back: 1,
  });

  const main = MAIN_BUTTON[phase];
  // True during the recording as well, so the hint goes only when there is something to play.
  const canRecord = main === RECORD || main === STOP;
  const plain = { btnstyle: styles.plainButton, btnTextStyle: styles.plainText };

  return (
    <ContainerNew
      isScrollView={false}
      style={styles.page}
      footer={
        <View style={styles.footer}>
          <CustomButtonNew
            btnText="Cancel"
            onBtnPress={take ? () => setIsCancelling(true) : cancel}
            {...plain}
          />
          <CustomButtonNew btnText="Hide" onBtnPress={hide} {...plain} />
          <CustomButtonNew
            btnText="Send"
            disabled={phase === 'idle' || phase === 'starting'}
            onBtnPress={uploadAudio.run}
            btnstyle={styles.button}
          />
        </View>
      }
    >
      <View style={styles.emblem}>
        <Icon name="mic" size={64} color={COLORS.primary} />
      </View>
      {meeting.meetingId !== openedFrom.meetingId && (
        <CustomTextNew
          text={`This recording belongs to ${meeting.meetingName ?? 'another meeting'}`}
          subTxt
          txtAlign="center"
          numberOfLines={2}
        />
      )}
      {hasGap && <CustomTextNew text={GAP} txtColor={COLORS.red} txtAlign="center" />}
      <Wave isMoving={main === STOP || main === PAUSE} still={IMAGES.NoBit} width={280} />
      <CustomTextNew text={timeText(time)} role="timer" txtStyle={styles.time} />
      <View style={styles.control}>
        <Box
          aria-label={main.label}
          onPress={press}
          style={[styles.main, { backgroundColor: main.colour }]}
        >
          <Icon name={main.icon} size={36} color={COLORS.white} />
        </Box>
        <CustomTextNew text={canRecord && 'Tap to record'} subTxt />
      </View>
      {uploadAudio.dialog}
      <CustomModalNew
        isModalShow={isCancelling}
        setIsModalShow={setIsCancelling}
        modalText={take?.isOnWay() ? WHILE_SENT : UNSENT}
        deleteText="Delete"
        onPressCallApi={cancel}
      />
    </ContainerNew>
  );
}

/**
 * Half the side as radius makes a circle: 76 gives 38. `as const` keeps 'center' a literal, which
 * the style types demand.
 */
const round = (side: number) =>
  ({
    width: side,
    height: side,
    borderRadius: side / 2,
    alignItems: 'center',
    justifyContent: 'center',
  }) as const;

/**
 * Digits of equal width keep the running time from jittering. In `control`, the button's 76 and
 * the gap of 12 leave 24 of the 112 for the hint.
 */
const styles = StyleSheet.create({
  page: {
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingHorizontal: 24,
    paddingTop: 24,
  },
  emblem: { ...round(140), backgroundColor: COLORS.lightPrimary2 },
  time: {
    color: COLORS.textNewBold,
    fontSize: 40,
    fontWeight: '500',
    fontVariant: ['tabular-nums'],
  },
  // As high with the hint as without, so that the button stays under the thumb.
  control: { height: 112, alignItems: 'center', gap: 12 },
  main: { ...round(76), ...SHADOWS.floating },
  footer: { flexDirection: 'row', gap: 12, padding: 16 },
  button: { flex: 1 },
  plainButton: { flex: 1, backgroundColor: COLORS.newGray },
  plainText: { color: COLORS.textNewColor },
});
