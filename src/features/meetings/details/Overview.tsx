/*
 * Draws the overview tab: logs, attachments, attendees, coordinator and task completion in one
 * scroll that can be pulled to reload. The data and the flags for what the user may do both come
 * from the OpenMeeting passed in, so nothing is loaded or judged here apart from the out-of-reach
 * check. Pulling runs getMeeting, which renews the details and the running status together. The
 * only state of its own is the decline reason, which an attendee's link fills and the sheet below
 * the scroll shows.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { useIsOutOfReach } from '@/patterns/loading/outOfReach';
import { usePull } from '@/patterns/loading/usePull';
import { useOpen, type To } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { BlockHead, TextLink } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { pullControl } from '@/ui/frame/pull';
import { Icon } from '@/ui/Icon';
import { getMeetingBgColor } from '@/ui/looks/status';
import { Sheet } from '@/ui/Sheet';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { chipColours } from '../chipColours';
import { partsOf, type MeetingAttendeeRecord, type MeetingTaskRecord } from '../records';
import { Attachments, AttendeeTable, Coordinator, InTime, MeetingLogs, Section } from '../sections';
import { completionOf } from './rules';
import type { OpenMeeting } from './useMeeting';

export function Overview({ of, onScan }: { of: OpenMeeting; onScan: () => void }) {
  const { details, controls } = of;
  const { attendeeList, tasksList } = partsOf(details);
  const open = useOpen();
  const pull = usePull(of.getMeeting);
  // Closing only turns isShown off. The text stays until the next reason replaces it, so the sheet
  // does not go blank while it is being put away.
  const [reason, setReason] = useState({ text: '', isShown: false });

  // The attendees are saved as one set: from an old one, those added last would be lost.
  const isOutOfReach = useIsOutOfReach(details);
  // Gives undefined instead of an action when the user may not change people or the details are
  // out of reach, and the section then gets no action. Both the attendee and the coordinator
  // button go through here, so they come and go together.
  const toChange = (text: string, icon: string, to: To) =>
    controls.changePeople && !isOutOfReach ? { text, icon, onPress: () => open(to) } : undefined;

  // What stands below an attendee's row. Without an acceptance there is nothing to show; with one
  // there is a chip, and the link to the reason joins it only if a text was given.
  const answerOf = ({ acceptance, reason: text }: MeetingAttendeeRecord) =>
    acceptance ? (
      <View style={styles.answer}>
        <StatusChip text={acceptance} colours={chipColours(getMeetingBgColor(acceptance))} />
        {text ? (
          <TextLink
            text="Reason"
            iconBehind="arrow-forward"
            onPress={() => setReason({ text, isShown: true })}
          />
        ) : null}
      </View>
    ) : undefined;

  // Until the details are there, the hint leaves its number blank instead of claiming zero
  // attendees, and Completion is left out instead of showing 0/0. The details! for the QR code
  // relies on showCode, which needs the coordinator role, and that role is read from the details.
  return (
    <>
      <ScrollView
        refreshControl={pullControl(pull)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.page}
      >
        <MeetingLogs details={details} />
        <Attachments details={details} />
        <Section
          title="Attendee"
          hint={`Total attendee is ${details ? attendeeList.length : ''}`}
          action={toChange('Add Attendee', 'add', [
            'AttendeOfMeeting',
            { meetingDetials: details },
          ])}
        >
          {controls.showCode && (
            <CodeButton
              text="Attendance QR"
              icon="qr-code"
              onPress={() => open(['AttendanceQrCode', { meetingDetails: details! }])}
            />
          )}
          {controls.scanCode && (
            <CodeButton text="Scan QR for Attendance" icon="qr-code-scanner" onPress={onScan} />
          )}
          <AttendeeTable
            attendees={attendeeList}
            below={answerOf}
            attendance={(attendee) => <InTime of={attendee} />}
          />
        </Section>
        <Coordinator
          is={of.roles.shownCoordinator}
          action={toChange('Edit', 'edit', [
            'AttendeOfTasks',
            { meetingDetials: details, isSave: true },
          ])}
        />
        <Band />
        {details && <Completion tasks={tasksList} />}
      </ScrollView>
      <Sheet
        open={reason.isShown}
        onClose={() => setReason({ ...reason, isShown: false })}
        share={1 / 3.5}
        title="Decline Reason"
      >
        <ScrollView>
          <CustomTextNew text={reason.text} txtSize={15} lineHight={22} />
        </ScrollView>
      </Sheet>
    </>
  );
}

/**
 * Serves for showing the code as well as for scanning it. meetingControls gives the first to the
 * coordinator and the second to everyone else, so at most one of the two is drawn.
 */
const CodeButton = (props: { text: string; icon: string; onPress: () => void }) => (
  <Box onPress={props.onPress} style={styles.code}>
    <Icon name={props.icon} size={22} color={COLORS.statusBar} />
    <CustomTextNew text={props.text} txtColor={COLORS.statusBar} txtWeight="600" />
  </Box>
);

/**
 * With 1 of 4 tasks completed it reads "1/4 Complete" and "25%", fills a quarter of the track and
 * calls 3 pending. An empty list gives 0/0 and an empty track.
 */
function Completion({ tasks }: { tasks: readonly MeetingTaskRecord[] }) {
  // The completed tasks are picked from the same list that gives the total, so percent stays
  // within 0 and 100 and the bar cannot outgrow its track.
  const { completed, pending, total, percent } = completionOf(tasks);
  return (
    <View style={styles.completion}>
      <View style={styles.line}>
        <View style={styles.wide}>
          <BlockHead title="Task Completion" hint="Empowering progress and achievement." />
        </View>
        <Image source={IMAGES.Success} resizeMode="contain" aria-hidden style={styles.picture} />
      </View>
      <View style={styles.line}>
        <CustomTextNew text={`${completed}/${total} Complete`} txtWeight="600" />
        <CustomTextNew text={`${percent}%`} txtColor={COLORS.primary} txtWeight="600" />
      </View>
      <View style={styles.track}>
        <View style={[styles.filled, { width: `${percent}%` }]} />
      </View>
      <CustomTextNew
        text={`${completed} out of ${total} tasks have been completed, and ${pending} tasks are still pending.`}
        subTxt
        txtSize={13}
        lineHight={19}
      />
    </View>
  );
}

/**
 * The track and its filling share height and radius, so that the filling covers the track exactly.
 * In the upper line, wide lets the heading take the room that the picture leaves.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 40 },
  answer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10, marginTop: 3 },
  code: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 46,
    borderRadius: 100,
    backgroundColor: COLORS.lightPrimary2,
  },
  completion: { gap: 10, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  wide: { flex: 1 },
  picture: { width: 72, height: 64 },
  track: { height: 8, borderRadius: 4, backgroundColor: COLORS.iconGrayBackground },
  filled: { height: 8, borderRadius: 4, backgroundColor: COLORS.primary },
});
