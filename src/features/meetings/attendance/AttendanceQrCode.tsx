/*
 * Shows the meeting's QR code with its main facts and the attendees, and lets the user enter their
 * own attendance without scanning. All data comes from the route's parameters, so nothing on the
 * page changes while it is open. That is why a successful entry leads back one screen, where the
 * meeting can be shown with the new in-time.
 */
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { QrCode } from '@/platform/qrCode';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts } from '@/ui/Facts';
import { dateOr, timeOr } from '@/ui/format/fallbacks';
import { COLORS, SIZES } from '@/ui/theme';
import { createMeetingAttendance } from '../operations';
import { partsOf, type MeetingAttendeeRecord, type MeetingDetailsRecord } from '../records';
import { AttendeeTable, InTime, Section } from '../sections';
import { codeOf } from './rules';
import { ATTENDANCE_WORDS } from './useAttendance';

/** The code that the coordinator holds up. It loads nothing: the attendees are as they were. */
export function AttendanceQrCode({ route }: ScreenProps<{ meetingDetails: MeetingDetailsRecord }>) {
  const { meeting, attendeeList } = partsOf(route.params.meetingDetails);
  const { intEmployeeId: me } = useUser();
  // Empty parts are dropped before joining, so a missing one leaves no comma behind.
  const time = [timeOr(meeting.startTime), dateOr(meeting.meetingDate)].filter(Boolean).join(', ');

  // The two empty texts stand for latitude and longitude: this entry goes without a position.
  // After a refusal the page stays and the button can be pressed again; `back` applies once the
  // entry is taken.
  const enter = useAction({
    call: () => createMeetingAttendance(meeting.meetingId, me, '', ''),
    isRepeatable: true,
    says: ATTENDANCE_WORDS,
    back: 1,
  });

  // The button appears in the user's own row alone, and only while that row has no time. The other
  // rows show their in-time.
  const attendanceOf = (attendee: MeetingAttendeeRecord) =>
    attendee.attendeeId === me && !attendee.attendenceTime ? (
      <CustomButtonNew
        btnText="Entry my attendance"
        onBtnPress={enter.run}
        btnstyle={styles.entry}
        btnTextStyle={styles.entryText}
      />
    ) : (
      <InTime of={attendee} />
    );

  // The code's size follows the screen: at a width of 400 it is 250, and the padding of 24 on both
  // sides makes that 298.
  return (
    <Page title="Attendance QR Code">
      <View style={styles.top}>
        <CustomTextNew text="Scan QR Code" role="heading" txtStyle={styles.heading} />
        <CustomTextNew
          text="Simplifying attendance tracking through QR code scanning"
          subTxt
          txtAlign="center"
          lineHight={20}
        />
        <View accessible role="img" aria-label="QR code" style={styles.code}>
          <QrCode text={codeOf(meeting.meetingId)} size={SIZES.width / 1.6} />
        </View>
      </View>
      <Facts
        values="beside"
        style={styles.facts}
        facts={[
          { label: 'Meeting Name', value: meeting.meetingName },
          { label: 'Meeting ID', value: meeting.meetingCode },
          { label: 'Time', value: time },
        ]}
      />
      <Section title="Attendee" hint={`Total attendee is ${attendeeList.length}`}>
        <AttendeeTable attendees={attendeeList} attendance={attendanceOf} />
      </Section>
    </Page>
  );
}

const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: 4, paddingTop: 20, paddingHorizontal: 32 },
  heading: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '600' },
  // A scanner needs the white around it.
  code: { padding: 24 },
  facts: { paddingHorizontal: 16, paddingBottom: 6 },
  entry: { paddingVertical: 6 },
  entryText: { fontSize: 12 },
});
