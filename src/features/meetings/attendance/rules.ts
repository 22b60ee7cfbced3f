import { trimmed } from '@/network/answers';
import { minuteOfDay, storedDay } from '@/ui/format/dates';
import {
  hasStatus,
  partsOf,
  type MeetingAttendeeRecord,
  type MeetingDetailsRecord,
} from '../records';
import { meetingRoles } from '../roles';

const MINUTES_EARLY = 60;

const isAbsent = (row: MeetingAttendeeRecord) => !row.attendenceTime;

/**
 * Whether the phone should claim the user's attendance: on the meeting's day, from an hour before
 * its start. The coordinator goes on claiming for as long as anybody is missing.
 *
 * `serverNow` shows the organisation's wall clock in its ISO text, wherever the phone is.
 */
export function isAttendanceDue(
  details: MeetingDetailsRecord | undefined,
  userId: number | null,
  serverNow: Date,
) {
  const { meeting, attendeeList } = partsOf(details);
  const { ownRow, isShownCoordinator } = meetingRoles(details, userId);
  const [today, time = ''] = serverNow.toISOString().split('T');
  return (
    (isShownCoordinator ? attendeeList.some(isAbsent) : ownRow !== undefined && isAbsent(ownRow)) &&
    storedDay(meeting.meetingDate) === today &&
    !hasStatus(meeting, 'Completed', 'Canceled', 'Expired') &&
    minuteOfDay(time) >= minuteOfDay(trimmed(meeting.startTime)) - MINUTES_EARLY
  );
}

/** A meeting's QR code holds its id in decimal, and nothing else. */
export const codeOf = (meetingId: number | undefined) => String(meetingId ?? 0);

export const isCodeOf = (meetingId: number | undefined, scanned: string) =>
  scanned.trim() !== '' && Number(scanned) === meetingId;
