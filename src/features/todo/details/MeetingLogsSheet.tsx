/*
 * Loads one meeting by its id while the sheet is open and lays it out as pairs of label and value.
 * The record passes through partsOf, which yields the meeting, and the facts read their values
 * from there. The agenda name takes another way: the caller hands it in, because it does not come
 * from this answer.
 */
import { ScrollView } from 'react-native';
import {
  getMeetingAgendaDetails,
  partsOf,
  type MeetingDetailsRecord,
} from '@/features/meetings/public';
import type { Id } from '@/network/answers';
import { useRecord } from '@/patterns/loading/useLoad';
import { Facts } from '@/ui/Facts';
import { dateOr, orText, timeOr } from '@/ui/format/fallbacks';
import { Sheet } from '@/ui/Sheet';

type Props = { open: boolean; onClose: () => void; meetingId: Id; agendaName: string | undefined };

/** The meeting that a task came from. Each opening asks for it anew. */
export function MeetingLogsSheet({ meetingId, agendaName, ...sheet }: Props) {
  // The request hangs on open, so the sheet can stay mounted in the task screen, even with no
  // meeting id yet, and ask for nothing until somebody opens it.
  const { record } = useRecord<MeetingDetailsRecord>(() => getMeetingAgendaDetails(meetingId), {
    enabled: sheet.open,
  });
  const { meeting } = partsOf(record);
  // The start time decides about its whole row: with one it reads like "2:30 PM - 1 Hour", without
  // one the duration is left out too.
  const start = timeOr(meeting.startTime);
  return (
    <Sheet {...sheet} share={1 / 1.15} title="MEETING LOGS">
      <ScrollView showsVerticalScrollIndicator={false}>
        <Facts
          facts={[
            { label: 'Meeting Title', value: meeting.meetingName },
            { label: 'Meeting Agenda', value: agendaName },
            { label: 'Meeting Date', value: dateOr(meeting.meetingDate) },
            {
              label: 'Time & Duration',
              value: start && `${start} - ${orText(meeting.meetingDuration)}`,
            },
            { label: 'Location', value: meeting.location },
            { label: 'Meeting ID', value: meeting.meetingCode },
            { label: 'Status', value: meeting.meetingStatus },
            { label: 'Created By', value: meeting.createdBy },
            { label: 'Created Date', value: dateOr(meeting.createdAt, '-- -- --') },
          ]}
        />
      </ScrollView>
    </Sheet>
  );
}
