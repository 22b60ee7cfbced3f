/*
 * Lays out a meeting's facts, agenda, files, attendees and coordinator as blocks to be stacked on
 * a page. The blocks that take the whole details pass them through `partsOf`, so missing parts
 * turn into empty ones and a page can be drawn before its meeting has loaded. `Section` gives the
 * blocks their frame and heading. `AttendeeTable` comes without a frame, and its callers fill the
 * rows through callbacks, for which `InTime` can serve as content.
 */
import type { ComponentProps, ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts } from '@/ui/Facts';
import { dateOr, orText, timeOr } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { AgendaWords, DoneMark } from './agenda';
import { isCompleted, partsOf } from './records';
import type { MeetingAgendaRecord, MeetingAttendeeRecord, MeetingDetailsRecord } from './records';

// The blocks in which the overview and the invitation show a meeting.

type Head = ComponentProps<typeof BlockHead>;

/** A block from edge to edge, under a grey strip unless it is the page's first. */
export function Section(props: Head & { isFirst?: boolean; children?: ReactNode }) {
  // What remains in `head` goes on to `BlockHead` as it is, so a new heading prop needs no change
  // here.
  const { isFirst, children, ...head } = props;
  // The strip comes before a block and not after it, so the last block of a page ends without one.
  // The page's first block has to say `isFirst`, or the page would open with a strip.
  return (
    <>
      {!isFirst && <Band />}
      <View style={styles.section}>
        <BlockHead {...head} />
        {children}
      </View>
    </>
  );
}

/**
 * When `dateOr` gives an empty value, that value is returned as it is, so the words "Created on"
 * do not stand without a day.
 */
export function createdOn(date: string | undefined) {
  const day = dateOr(date);
  return day && `Created on ${day}`;
}

type LogsProps = {
  details: MeetingDetailsRecord | undefined;
  /** In place of the whole agenda. */
  onlyItem?: MeetingAgendaRecord;
};

export function MeetingLogs({ details, onlyItem }: LogsProps) {
  const { meeting, agendaList } = partsOf(details);
  // The other facts leave `when` out altogether. A missing flag has to become false here, because
  // undefined would look the same as having no condition.
  const isFollowUp = Boolean(meeting.isFollowingMeeting);
  // The word "Start" and the dash are in this text whatever the meeting holds. That is why the
  // fact below passes it on only if there are `details`; otherwise a page still loading would show
  // a time.
  const time = `Start ${timeOr(meeting.startTime)} — ${orText(meeting.meetingDuration)}`;
  // A given `onlyItem` is shown even if the details hold no agenda. The position serves as the
  // key, since the server may leave `agendaId` out.
  const agenda = (
    <View style={styles.agenda}>
      {(onlyItem ? [onlyItem] : agendaList).map((item, at) => (
        <View key={at} style={styles.line}>
          <DoneMark isDone={isCompleted(item.agendaStatus)} />
          <AgendaWords item={item} />
        </View>
      ))}
    </View>
  );
  // `isFirst` is fixed, so this block belongs at the top of its page. Missing values are handed
  // over as they are, and `Facts` decides how they look.
  return (
    <Section isFirst title="MEETING LOGS" hint={createdOn(meeting.createdAt)}>
      <Facts
        style={styles.facts}
        facts={[
          { label: 'Meeting Title', value: meeting.meetingName },
          { label: 'Meeting Agenda', value: agenda },
          { label: 'Meeting Date', value: dateOr(meeting.meetingDate) },
          { label: 'Time & Duration', value: details && time },
          { label: 'Meeting ID', value: meeting.meetingCode },
          { label: 'Status', value: meeting.meetingStatus },
          { label: 'Floor', value: meeting.floorName },
          { label: 'Metting Room', value: meeting.mettingRoomName },
          { label: 'Location', value: meeting.location },
          { label: 'Discussion Type', value: meeting.discussionType },
          {
            label: 'Following Meeting Name',
            value: meeting.followingMeetingName,
            when: isFollowUp,
          },
          { label: 'Followin Meeting ID', value: meeting.followingMeetingCode, when: isFollowUp },
        ]}
      />
    </Section>
  );
}

export function Attachments({ details }: { details: MeetingDetailsRecord | undefined }) {
  const { documentList } = partsOf(details);
  // Until the meeting has loaded the count is blank, so that the hint does not claim 0 files. A
  // loaded meeting without files does say 0.
  const count = details ? documentList.length : '';
  return (
    <Section title="Attachment" hint={`Total files in this meeting are ${count}`}>
      {documentList.map(({ documentName }, at) => (
        <View key={at} style={styles.line}>
          <Icon name="insert-drive-file" size={22} color={COLORS.graySubText} />
          <CustomTextNew text={documentName} txtStyle={styles.file} />
        </View>
      ))}
    </Section>
  );
}

/**
 * Both callbacks get the attendee's whole row, so the table need not know what its callers show
 * about an attendee.
 */
type TableProps = {
  attendees: readonly MeetingAttendeeRecord[];
  /** Adds the column "Attendances", and fills it. */
  attendance?: (attendee: MeetingAttendeeRecord) => ReactNode;
  /** Under name and id. */
  below?: (attendee: MeetingAttendeeRecord) => ReactElement | undefined;
};

/**
 * Leaving `attendance` out drops the column's head and its cells together. Both callbacks run
 * inside this component's render, once for each attendee, so they must not call hooks: the number
 * of calls would change with the list. They may return components that do. Where `below` gives
 * nothing, an undefined entry stays in `lines`.
 */
export function AttendeeTable({ attendees, attendance, below }: TableProps) {
  return (
    <View>
      <View style={styles.heads}>
        <CustomTextNew text="Attendees Name, Id, Designations" txtStyle={styles.head} />
        {attendance && <CustomTextNew text="Attendances" txtStyle={styles.head} />}
      </View>
      <Lines>
        {attendees.map((attendee, at) => (
          <PersonRow
            key={at}
            photo={attendee.attendeeImageId}
            name={attendee.attendeeName}
            lines={[orText(attendee.attendeeId), below?.(attendee)]}
            right={attendance?.(attendee)}
            style={styles.attendee}
          />
        ))}
      </Lines>
    </View>
  );
}

/** Nothing for somebody who has not arrived. */
export function InTime({ of: { attendenceTime } }: { of: MeetingAttendeeRecord }) {
  // A missing time and an empty one both end here, before `timeOr` can put a fallback where it
  // would read as an arrival.
  if (!attendenceTime) return null;
  return (
    <View style={styles.inTime}>
      <CustomTextNew text="In-time" subTxt txtSize={12} lineHight={18} />
      <CustomTextNew text={timeOr(attendenceTime)} txtColor={COLORS.primary} txtWeight="600" />
    </View>
  );
}

/**
 * `is` may be undefined but not left out, so a caller has to pass it on even when a meeting has no
 * coordinator.
 */
type CoordinatorProps = Pick<Head, 'action'> & { is: MeetingAttendeeRecord | undefined };

/**
 * Without a coordinator only the person is left out. The heading and its `action` stay, so
 * whatever the action offers can still be reached.
 */
export const Coordinator = ({ is, action }: CoordinatorProps) => (
  <Section
    title="Meeting Coordinator"
    hint="Responsible for writing the full meeting goal, summary discussion, decision, etc."
    action={action}
  >
    {is && (
      <PersonRow
        photo={is.attendeeImageId}
        photoStyle={styles.largeFace}
        name={is.attendeeName}
        lines={[orText(is.attendeeId), is.designation]}
      />
    )}
  </Section>
);

/**
 * The facts reach 8 up into the section's gap of 12 and 12 down into its padding of 16, which
 * leaves 4 on either side; a change to `section` has to be matched there. The radius of
 * `largeFace` is half its width, which makes the portrait round.
 */
const styles = StyleSheet.create({
  section: { gap: 12, padding: 16 },
  facts: { marginTop: -8, marginBottom: -12 },
  agenda: { alignSelf: 'stretch', gap: 8, paddingTop: 4 },
  line: { flexDirection: 'row', gap: 10 },
  file: { flex: 1, color: COLORS.textNewBold, fontSize: 14, lineHeight: 22 },
  heads: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: COLORS.newGray,
  },
  head: { flexShrink: 1, color: COLORS.graySubText, fontSize: 12, fontWeight: '600' },
  attendee: { paddingVertical: 10 },
  inTime: { alignItems: 'flex-end', paddingRight: 10 },
  largeFace: { width: 60, height: 60, borderRadius: 30, backgroundColor: COLORS.newGray },
});
