import { useAction } from '@/patterns/acting/useAction';
import type { Person } from '@/patterns/people/chosen';
import { useUser } from '@/session/useUser';
import { createMeetingAgenda } from '../operations';
import type { MeetingDetailsRecord } from '../records';
import { attendeesOf, withAttendees } from './attendees';

const coordinates = ({ isResponsible }: Person) => isResponsible;

/** Gives a stored meeting all its attendees anew, the coordinator among them, and closes the picker. */
export function useSaveAttendees(after?: () => void) {
  const userId = useUser().intEmployeeId;
  return useAction({
    changes: (details) => [details],
    // Only the coordinator can change attendees: without one, nobody ever could again.
    refuse: (details: MeetingDetailsRecord, people: readonly Person[]) =>
      attendeesOf(details).some(coordinates) && !people.some(coordinates)
        ? 'Add attendee of meeting coordinator.'
        : undefined,
    call: (details, people) => createMeetingAgenda(withAttendees(details, people, userId)),
    isRepeatable: true,
    says: { done: 'Updated successfully', otherwise: 'Try again.' },
    after,
    back: 1,
  });
}
