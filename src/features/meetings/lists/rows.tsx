/*
 * Draws one row for each of two record kinds, a meeting card and an action plan row, for the home
 * and board lists to share. Each opens its own target when pressed and hands over the whole record
 * as a route parameter. Missing dates, times and statuses go through the fallback helpers before
 * they are shown.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Faces } from '@/ui/Faces';
import { dateOr, orText, timeOr } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { starOf } from '@/ui/looks/star';
import { getMeetingStatusBgColor } from '@/ui/looks/status';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { DoneMark } from '../agenda';
import { chipColours } from '../chipColours';
import { hasStatus, isCompleted } from '../records';
import type { MeetingAttendeeRecord, MeetingRecord, MeetingTaskRecord } from '../records';

/**
 * Without onLongPress a card only answers a tap; the home list passes it to offer a copy.
 */
type CardProps = { meeting: MeetingRecord; onLongPress?: () => void };

/**
 * The status decides twice: its text colours the chip, and hasStatus picks the screen that a press
 * opens.
 */
export function MeetingCard({ meeting, onLongPress }: CardProps) {
  const open = useOpen();
  const status = orText(meeting.meetingStatus);
  // Attendees without a photo stay in the list handed to Faces, because its "+7" counts people: 12
  // attendees without any image id still give 12 entries.
  const attendees = asList<MeetingAttendeeRecord>(meeting.attendeeList);
  // A meeting saved as a draft goes back to the form to be completed; one with any other status
  // opens its details. The match has to be on 'Draft Save', which differs from the 'Draft' that
  // saveRequest sends.
  const screen = hasStatus(meeting, 'Draft Save') ? 'CreateMetting' : 'MeetingDetails';
  return (
    <Card onPress={() => open([screen, { meeting }])} onLongPress={onLongPress} style={styles.card}>
      <CustomTextNew text={meeting.meetingName} txtStyle={styles.name} />
      <View style={styles.line}>
        <CustomTextNew
          text={`${dateOr(meeting.meetingDate)} , ${timeOr(meeting.startTime)}`}
          txtStyle={styles.detail}
        />
        <StatusChip text={status} colours={chipColours(getMeetingStatusBgColor(status))} />
      </View>
      <View style={styles.line}>
        <Faces photos={attendees.map((one) => one.attendeeImageId)} size={32} countsRest />
        <CustomTextNew text={meeting.location} numberOfLines={2} txtStyle={styles.detail} />
      </View>
    </Card>
  );
}

/** Its mark and its star only show: the whole row opens the plan. */
export function ActionPlanRow({ plan }: { plan: MeetingTaskRecord }) {
  // The plan travels under the name itemTask, which differs from the meeting parameter that the
  // cards use.
  const open = useOpen();
  return (
    <Box onPress={() => open(['MeetingTaskDetails', { itemTask: plan }])} style={styles.plan}>
      <DoneMark isDone={isCompleted(plan.taskStatus)} />
      <View style={styles.words}>
        <CustomTextNew
          text={plan.taskName}
          txtColor={COLORS.textNewBold}
          txtSize={15}
          lineHight={22}
        />
        <CustomTextNew text={`Due Date: ${dateOr(plan.dueDateTime)}`} subTxt txtSize={13} />
      </View>
      <Icon {...starOf(plan.isImportant)} />
    </Box>
  );
}

/**
 * The flex of detail lets the text take the free width, so the chip keeps its own size at the end
 * of the line; words does the same for the star. Plans bring their own padding and bottom border,
 * since they are drawn as lines and not in a Card.
 */
const styles = StyleSheet.create({
  card: { gap: 6, paddingVertical: 14 },
  name: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  detail: { flex: 1, color: COLORS.graySubText, fontSize: 13, lineHeight: 19 },
  plan: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: COLORS.iconGrayBackground,
  },
  words: { flex: 1, gap: 2 },
});
