import { partsOf, type MeetingDetailsRecord } from './records';

/** What the user is in a meeting: any mix of these, and nothing while the meeting is not loaded. */
export function meetingRoles(details: MeetingDetailsRecord | undefined, userId: number | null) {
  const { meeting, attendeeList } = partsOf(details);
  const isUser = (id: number | null | undefined) => Boolean(id) && id === userId;
  const ownRows = attendeeList.filter(({ attendeeId }) => isUser(attendeeId));
  const shownCoordinator = attendeeList.find(({ isResponsible }) => isResponsible);
  return {
    /** The creator need not be an attendee. */
    isCreator: isUser(meeting.createdBy),
    isAttendee: ownRows.length > 0,
    ownRow: ownRows.at(0),
    /** Should several attendees carry the flag, each is a coordinator; the first is shown. */
    isCoordinator: ownRows.some(({ isResponsible }) => isResponsible),
    shownCoordinator,
    isShownCoordinator: isUser(shownCoordinator?.attendeeId),
  };
}

export type MeetingRoles = ReturnType<typeof meetingRoles>;
