/*
 * Shows the meetings of the landing answer under a head with shortcuts to the task and meeting
 * lists. A tap on a card is handled by the card itself, while a long press stores its meeting in
 * held, which opens a sheet that offers to copy it. Copying opens the create form with that
 * meeting marked as a copy. Pulling down reloads the same list.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { usePull } from '@/patterns/loading/usePull';
import type { PageProps } from '@/patterns/Page';
import { useOpen, type To } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { Box } from '@/ui/Box';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';
import { getMeetingLanding } from '../operations';
import type { MeetingLanding, MeetingRecord } from '../records';
import { MeetingCard } from './rows';
import { useBoard } from './useBoard';

/**
 * The labels double as React keys and as accessibility names, so they have to differ from each
 * other.
 */
const SHORTCUTS: { label: string; icon: string; to: To }[] = [
  { label: 'Important action', icon: 'star-outline', to: ['ImportantTaskIndex'] },
  { label: 'Assigned to me', icon: 'perm-identity', to: ['AssignToMeTaskIndex'] },
  { label: 'Planned', icon: 'today', to: ['PlannedMeeting'] },
  { label: 'Upcoming & Today’s Meeting', icon: 'wb-sunny', to: ['UpcomingAndTodaysTsk'] },
];

/**
 * Without showsWait the spinner never appears, but its space in the head stays.
 */
type Props = Pick<PageProps, 'leaves'> & { showsWait?: boolean };

/** The user's own meetings, also when it is opened from a colleague's profile. */
export function MeetingHome({ showsWait, ...page }: Props) {
  const open = useOpen();
  // The second argument picks the rows out of the landing answer, which holds them under
  // meetingList.
  const list = useBoard(getMeetingLanding, (landing: MeetingLanding) => landing.meetingList);
  const pull = usePull(list.reload);
  // The long-pressed meeting, or undefined. It is also the sheet's open state, so there is no
  // second flag that could disagree with it.
  const [held, setHeld] = useState<MeetingRecord>();

  // Closes the sheet and then opens the form. The isCopy mark makes valuesOf start with today's
  // date, the present time and no attachments, and makes saveRequest send meetingId 0 instead of
  // the id of the meeting copied.
  function copy() {
    setHeld(undefined);
    // held is still the meeting here although it was just cleared: setHeld affects the next
    // drawing, not the constant of this one.
    if (held) open(['CreateMetting', { meeting: { ...held, isCopy: true } }]);
  }

  // Passed to the list as its head. The spinner lives in here, which is why the list is told to
  // show its own wait 'nowhere'.
  const head = (
    <View style={styles.head}>
      <CustomTextNew text="Your action items and follow-up actions" txtStyle={styles.intro} />
      <Lines style={styles.shortcuts}>
        {SHORTCUTS.map(({ label, icon, to }) => (
          <Box key={label} aria-label={label} onPress={() => open(to)} style={styles.shortcut}>
            <Icon name={icon} color={COLORS.primary} />
            <CustomTextNew text={label} txtColor={COLORS.textNewBold} txtSize={15} />
          </Box>
        ))}
      </Lines>
      <Band />
      {/* It keeps its room, so that the cards do not jump under the finger. */}
      <View style={styles.wait}>
        {showsWait && list.busy && (
          <ActivityIndicator aria-label="Loading" color={COLORS.primary} />
        )}
      </View>
      <CustomTextNew text="ALL MEETINGS" role="heading" txtStyle={styles.heading} />
    </View>
  );

  return (
    <RecordList
      {...page}
      title="Meeting"
      list={list}
      head={head}
      card={(meeting) => <MeetingCard meeting={meeting} onLongPress={() => setHeld(meeting)} />}
      wait="nowhere"
      empty={{ from: 'never' }}
      pull={pull}
      add={['CreateMetting']}
    >
      <Sheet open={Boolean(held)} onClose={() => setHeld(undefined)} share={1 / 3.7} label="Copy">
        <CustomButtonNew btnText="Copy meeting" onBtnPress={copy} btnstyle={styles.copy} />
      </Sheet>
    </RecordList>
  );
}

/**
 * The head's margin of -16 widens it by 16 on either side so that the band can run further out;
 * the intro, shortcuts and heading take the 16 back as padding.
 */
const styles = StyleSheet.create({
  head: { marginHorizontal: -16 },
  intro: {
    paddingHorizontal: 16,
    paddingTop: 10,
    paddingBottom: 4,
    color: COLORS.graySubText,
    fontSize: 14,
  },
  shortcuts: { paddingHorizontal: 16 },
  shortcut: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 52 },
  wait: { height: 22, justifyContent: 'flex-end' },
  heading: { paddingHorizontal: 16, color: COLORS.graySubText, fontSize: 13, fontWeight: '600' },
  copy: { marginTop: 36, paddingVertical: 12 },
});
