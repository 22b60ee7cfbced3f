import { useAction } from '@/patterns/acting/useAction';
import type { Person } from '@/patterns/people/chosen';
import { useUser } from '@/session/useUser';
import { createMeetingAgenda } from '../operations';
import type { MeetingDetailsRecord } from '../records';
import { withAttendees } from './attendees';

/** Gives a stored meeting all its attendees anew, the coordinator among them, and closes the picker. */
export function useSaveAttendees(after?: () => void) {
  const userId = useUser().intEmployeeId;
  return useAction({
    changes: (details) => [details],
    call: (details: MeetingDetailsRecord, people: readonly Person[]) =>
      createMeetingAgenda(withAttendees(details, people, userId)),
    isRepeatable: true,
    says: { done: 'Updated successfully', otherwise: 'Try again.' },
    after,
    back: 1,
  });
}
