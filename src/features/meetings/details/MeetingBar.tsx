/*
 * Heads the meeting screen with a running clock and the buttons that change the meeting's status.
 * `useMeetingClock` recomputes the elapsed time each second, `MeetingBar` turns it into a title
 * and finishes the meeting once the time has run out, and `MeetingActions` asks before it starts,
 * finishes or cancels. Both components send through `handleMeeting` and reload by `getMeeting`,
 * after which `controls` and `running` decide anew what is shown.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { trimmed } from '@/network/answers';
import { judge } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { useGoBack } from '@/patterns/screens';
import { useLatest } from '@/patterns/useLatest';
import { clock } from '@/platform/clock';
import { BarButton } from '@/ui/appBar/BarButton';
import { Box } from '@/ui/Box';
import { CustomHeader } from '@/ui/CustomHeader';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { _todayDateTime } from '@/ui/format/dates';
import { COLORS } from '@/ui/theme';
import { createCheckUncheckTask, STATUS_OF } from '../operations';
import { clockAt, isOpen, titleOf } from './rules';
import type { OpenMeeting } from './useMeeting';

/**
 * The keys are the very status words sent to the server, and `Turn` is taken from them, so a new
 * key here is also a new status that can be sent.
 */
const QUESTIONS = {
  InProgress: 'Are you want to sure start Meeting.',
  Completed: 'Are you want to sure finish Meeting.',
  Canceled: 'Are you want to sure cancel Meeting',
};

type Turn = keyof typeof QUESTIONS;

const handleMeeting = ({ meetingId, userId }: OpenMeeting, status: Turn) =>
  createCheckUncheckTask(STATUS_OF.meeting, meetingId, status, false, userId);

const SAYS = { otherwise: 'Try again.' };

/** The app bar, whose title is the meeting's clock. A tick redraws nothing outside it. */
export function MeetingBar({ of, children }: { of: OpenMeeting; children?: ReactNode }) {
  const { text, hasRunOut } = useMeetingClock(of.running?.startTime) ?? {};

  // Whoever happens to look at the meeting sends this, which is no sign of having attended.
  const finish = useAction({
    call: () => handleMeeting(of, 'Completed'),
    reload: of.getMeeting,
    isRepeatable: true,
    says: SAYS,
  });
  // Asks at the moment of firing whether the meeting is still open, so a cancelled one sends
  // nothing.
  const finishIfOpen = useLatest(() => isOpen(of.running) && finish.run());
  // Depends on the flag and not on the clock's text: further ticks with `hasRunOut` still true
  // send no second request.
  useEffect(() => {
    if (hasRunOut) finishIfOpen.current();
  }, [hasRunOut, finishIfOpen]);

  const title = titleOf(of.running, of.roles, text);
  return <CustomHeader title={title} onBackPress={useGoBack()} components={children} />;
}

function useMeetingClock(startTime: string | undefined) {
  const [shown, setShown] = useState<ReturnType<typeof clockAt>>();
  useEffect(() => {
    // An unreadable start gives NaN, and then no clock runs.
    const start = Date.parse(trimmed(startTime));
    if (Number.isNaN(start)) return;
    // Each tick subtracts the start from the present time instead of counting, so a late tick
    // loses nothing: from 10:00:00 to 10:05:00 is 300,000 ms. The returned function stops the
    // ticking when the start changes or the bar goes away.
    return clock.every(1000, () => setShown(clockAt(_todayDateTime().getTime() - start)));
  }, [startTime]);
  return shown;
}

type ActionsProps = {
  of: OpenMeeting;
  /** Records the user's attendance: whoever starts or finishes the meeting is there. */
  attend: () => Promise<unknown>;
};

/** Cancel, and start or finish. Give it the status as its key: a question ends with its status. */
export function MeetingActions({ of, attend }: ActionsProps) {
  const { controls, getMeeting } = of;
  const turn = useAction({
    ask: (status: Turn) => ({ text: QUESTIONS[status] }),
    async call(status) {
      const answer = await handleMeeting(of, status);
      // Not in `after`, which would have it wait for the reload.
      if (judge(answer).is === 'done' && status !== 'Canceled') void attend().then(getMeeting);
      // Handed back so that `useAction` can judge it too; a refusal thus marks nobody present and
      // still brings up "Try again."
      return answer;
    },
    reload: getMeeting,
    isRepeatable: true,
    says: SAYS,
  });

  const chip = (text: string, status: Turn, colour: string, backgroundColor: string) => (
    <Box onPress={() => turn.run(status)} hitSlop={8} style={[styles.chip, { backgroundColor }]}>
      <CustomTextNew text={text} txtColor={colour} txtSize={13} txtWeight="700" />
    </Box>
  );
  // Each button depends on its own control, and `turn.dialog` must be drawn for the question to
  // appear.
  return (
    <>
      {controls.cancel && (
        <BarButton
          name="cancel-schedule-send"
          label="Cancel Meeting"
          onPress={() => turn.run('Canceled')}
        />
      )}
      {controls.start && chip('Start Meeting', 'InProgress', COLORS.primary, COLORS.white)}
      {controls.finish && chip('Finish Meeting', 'Completed', COLORS.white, COLORS.lightYellow)}
      {turn.dialog}
    </>
  );
}

const styles = StyleSheet.create({
  chip: { marginHorizontal: 8, paddingVertical: 8, paddingHorizontal: 14, borderRadius: 100 },
});
