/*
 * Loads a meeting's details and its running status, derives the roles from the details and the
 * controls from both, and hands everything out as the one object that the tabs share.
 */
import { useCallback } from 'react';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { getMeetingAgendaDetails, getMeetingStatus } from '../operations';
import { meetingRoles } from '../roles';
import { meetingControls } from './rules';

/** One meeting's details, its running status, and what the user is and may do in it. */
export function useMeeting(meetingId: number | undefined) {
  const userId = useUser().intEmployeeId;
  const when = about(meetingId);
  const { record: details, ...load } = useRecord(() => getMeetingAgendaDetails(meetingId), when);
  const { reload: loadDetails } = load;
  const { record: running, reload: loadRunning } = useRecord(
    () => getMeetingStatus(meetingId),
    when,
  );

  // Both records carry the status and the controls weigh both, so they are reloaded together; the
  // promise resolves once both are back.
  const getMeeting = useCallback(async () => {
    await Promise.all([loadDetails(), loadRunning()]);
  }, [loadDetails, loadRunning]);

  const roles = meetingRoles(details, userId);
  const controls = meetingControls(details, running, roles);
  return { meetingId, userId, details, load, running, roles, controls, getMeeting };
}

export type OpenMeeting = ReturnType<typeof useMeeting>;
