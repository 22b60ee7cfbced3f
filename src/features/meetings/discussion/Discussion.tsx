/*
 * Lists a meeting's entries, newest at the bottom, above a bar for writing, dictating, and either
 * recording or raising a hand. The role decides between these last two and whether requests can be
 * answered. Each act sends its request first and then has the list reloaded, so the rows shown
 * come from the server and not from what was typed. The message belongs to the caller and outlives
 * this tab; the player and the voice typing are created here and shared with the rows and the bar.
 */
import { useMemo, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { putOutOfReach } from '@/patterns/loading/outOfReach';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { useObserved } from '@/session/useObserved';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { createMeetingDiscussion, getMeetingDiscussion, handRiseHandle } from '../operations';
import { keptTake, useIsRecording } from '../recording/take';
import type { MeetingDetailsRecord, MeetingRecord } from '../records';
import { meetingRoles } from '../roles';
import { Entry } from './Entry';
import { BarAction, InputBar, type Message } from './InputBar';
import type { Decide } from './RequestCard';
import { usePlayer } from './usePlayer';
import { useVoiceTyping } from './useVoiceTyping';

type Props = {
  meetingDetails: MeetingDetailsRecord | undefined;
  meeting: MeetingRecord;
  message: Message;
};

/**
 * The typeId that handRiseHandle takes. Raise and allow are sent with the status true, decline and
 * lower with false.
 */
const HAND = { raise: 1, allow: 2, decline: 3, lower: 4 } as const;

/** The meeting's chat. It scrolls by itself. Nothing polls: others' entries come with the next load. */
export function Discussion({ meetingDetails, meeting, message }: Props) {
  const { meetingId } = meeting;
  const { intEmployeeId: me } = useUser();
  // With two coordinators both may record, and only the first decides.
  const { isCoordinator: mayRecord, isShownCoordinator: decides } = meetingRoles(
    meetingDetails,
    me,
  );
  const open = useOpen();
  const voice = useVoiceTyping();
  const player = usePlayer();
  const isRecording = useIsRecording();

  // Only whether a take is kept matters to the list below, so it reloads when one appears or is
  // gone, not when one replaces another.
  const recording = useObserved(keptTake);
  const sent = useWatch({ control: message.control, name: 'sent' });
  const list = useList(() => getMeetingDiscussion(meetingId), {
    again: [meetingId],
    // What is sent can arrive after a look elsewhere, and has to show all the same.
    refresh: [sent, recording === undefined],
    enabled: meetingId !== undefined,
    bad: 'keep',
  });
  const { rows, reload: getMeeting } = list;
  // Copied first, because reverse works in place and would turn round the rows that the list
  // holds.
  const newestFirst = useMemo(() => [...rows].reverse(), [rows]);

  // Only what the user adds brings the list back to its end.
  const [raised, setRaised] = useState(0);

  // Sends the text and, once it is accepted, ends the sender's turn by lowering the hand. The
  // answer handed back is the one to the text.
  async function post(discussionText: string) {
    const answer = await createMeetingDiscussion({
      discussionId: 0,
      discussionText,
      discussionDocumentId: 0,
      discussionTypeId: 1,
      discussionType: 'Text',
      meetingId,
      isActive: true,
      createdBy: me,
    });
    // The deciding coordinator has no turn to end. newestFirst is still the list from before the
    // send, so the id is that of the entry preceding the new text, or 0 if there was none.
    if (judge(answer).is === 'done' && !decides) {
      await handRiseHandle(me, meetingId, HAND.lower, false, newestFirst[0]?.discussionId ?? 0);
    }
    return answer;
  }

  const hangleHandRise = useAction({
    ask: { text: 'Are you sure, you want to participate this discussion?', word: 'Confirm' },
    call: () => handRiseHandle(me, meetingId, HAND.raise, true, 0),
    says: {},
    // Counted before the reload, which changes the list's question and brings the user back to the
    // end.
    reload() {
      setRaised((count) => count + 1);
      return getMeeting();
    },
  });

  // The request's createdBy is the one who raised the hand, so the answer goes to them and not to
  // the user. The old row is put out of reach before the reload, so that its card cannot be used a
  // second time while the new rows are on their way.
  const decide: Decide = async (request, allows) => {
    const { createdBy, discussionId } = request;
    const typeId = allows ? HAND.allow : HAND.decline;
    const answer = await handRiseHandle(createdBy, meetingId, typeId, allows, discussionId ?? 0);
    putOutOfReach([request]);
    await getMeeting();
    voice.stop();
    return answer;
  };

  const openRecorder = () => open(['AudioRecord', meetingDetails ?? {}]);

  // Keys run against the index: of 5 rows the newest has key 5 and the oldest 1, and a sixth entry
  // takes 6 without touching the others. The list's question adds two counts of the user's own
  // acts, so a reload that brings only others' entries leaves it unchanged.
  return (
    <View style={styles.tab}>
      {isRecording && (
        <Box aria-label="Your recording is runnig" onPress={openRecorder} style={styles.running}>
          <Icon name="fiber-manual-record" size={16} color={COLORS.red} />
          <CustomTextNew text="Your recording is runnig" txtStyle={styles.runningText} />
          <Icon name="arrow-forward" size={20} color={COLORS.statusBar} />
        </Box>
      )}
      <LoadFailed of={list} asLine text="The discussion could not be loaded." />
      <CustomFlatList
        inverted
        data={newestFirst}
        // Counted from the oldest, so that a new entry leaves the others their keys.
        keyOf={(_, at) => rows.length - at}
        RenderItems={({ item }) => (
          <Entry row={item} player={player} decide={decides ? decide : undefined} />
        )}
        question={String(sent + raised)}
        firstRows={12}
        screensAlive={3}
        contentContainerStyle={styles.entries}
      />
      <InputBar message={message} voice={voice} post={post}>
        {mayRecord ? (
          <BarAction name="graphic-eq" label="Record audio" onPress={openRecorder} />
        ) : (
          <BarAction name="pan-tool" label="Raise hand" onPress={hangleHandRise.run} />
        )}
      </InputBar>
      {voice.sheet}
      {hangleHandRise.dialog}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, backgroundColor: COLORS.lightGray4 },
  running: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    backgroundColor: COLORS.lightPrimary2,
  },
  runningText: { flex: 1, color: COLORS.statusBar, fontSize: 14, fontWeight: '600' },
  // The list is upside down: its top is the end above the input.
  entries: { paddingHorizontal: 12, paddingTop: 12 },
});
