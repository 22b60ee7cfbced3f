import { useCallback, useRef } from 'react';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { getMeetingAgendaDetails, getMeetingStatus } from '../operations';
import { meetingRoles } from '../roles';
import { meetingControls } from './rules';

/** One meeting's details, then its running status, and what the user is and may do in it. */
export function useMeeting(meetingId: number | undefined) {
  const userId = useUser().intEmployeeId;
  const when = about(meetingId);
  // Not `useInTurn`: a pull or a hub event would then wait behind an earlier load that hangs.
  const first = useRef<Promise<unknown>>(undefined);
  const { record: details, reload: loadDetails } = useRecord(
    () => (first.current = getMeetingAgendaDetails(meetingId)),
    when,
  );
  const { record: running, reload: loadRunning } = useRecord(async () => {
    await first.current;
    return getMeetingStatus(meetingId);
  }, when);

  const getMeeting = useCallback(async () => {
    await Promise.all([loadDetails(), loadRunning()]);
  }, [loadDetails, loadRunning]);

  const roles = meetingRoles(details, userId);
  const controls = meetingControls(details, running, roles);
  return { meetingId, userId, details, running, roles, controls, getMeeting };
}

export type OpenMeeting = ReturnType<typeof useMeeting>;
