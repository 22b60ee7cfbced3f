import { useRecord } from '@/patterns/loading/useLoad';
import { getMeetingAgendaDetails } from '../operations';
import type { MeetingDetailsRecord } from '../records';

/** The meeting that was handed on. The two lists of action plans have none, so then it is read. */
export function useMeetingOf(
  given: MeetingDetailsRecord | undefined,
  meetingId: number | undefined,
) {
  const { record, ...load } = useRecord<MeetingDetailsRecord>(
    () => getMeetingAgendaDetails(meetingId),
    {
      when: 'open',
      again: [meetingId],
      enabled: !given && Boolean(meetingId),
    },
  );
  return { details: given ?? record, ...load };
}
