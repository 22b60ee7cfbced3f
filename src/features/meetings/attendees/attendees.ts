import { asList } from '@/network/answers';
import type { Person } from '@/patterns/people/chosen';
import { _todayDateTime } from '@/ui/format/dates';
import type {
  MeetingAttendeeRecord,
  MeetingDetailsRecord,
  MeetingDocumentRecord,
} from '../records';

/** A meeting's attendees as the pickers hold people, with all that saving them again needs. */
export const attendeesOf = ({ attendeeList }: MeetingDetailsRecord): Person[] =>
  asList<MeetingAttendeeRecord>(attendeeList).map((attendee) => ({
    EmployeeId: attendee.attendeeId,
    EmployeeName: attendee.attendeeName,
    DepartmentName: attendee.department,
    DesignationName: attendee.designation,
    strBusinessUnit: attendee.businessUnitName,
    Phone: attendee.attendeeContactNo,
    Email: attendee.attendeeEmail,
    intProfilePicFileUrlId: attendee.attendeeImageId,
    intBusinessUnitId: 0,
    createdBy: attendee.createdBy,
    updatedBy: attendee.updatedBy,
    isResponsible: attendee.isResponsible,
    attendeeAutoId: idOr(attendee.attendeeAutoId, 0),
  }));

export const asAttendee = (person: Person) => ({
  attendeeId: person.EmployeeId,
  attendeeName: person.EmployeeName,
  attendeeEmail: person.Email ?? '',
  attendeeContactNo: person.Phone ?? '',
  isActive: true,
});

/** The body that gives a stored meeting these attendees. Its agenda is left out, and so stays. */
export function withAttendees(
  { meeting = {}, documentList }: MeetingDetailsRecord,
  people: readonly Person[],
  userId: number | null,
) {
  const { meetingId } = meeting;
  const createdAt = _todayDateTime().toISOString();
  const stampsOf = (row: Person | MeetingDocumentRecord) => ({
    createdAt,
    createdBy: idOr(row.createdBy, userId),
    updatedAt: '',
    updatedBy: idOr(row.updatedBy, userId),
  });
  return {
    meeting: {
      meetingId,
      meetingName: meeting.meetingName,
      meetingDate: meeting.meetingDate,
      startTime: meeting.startTime,
      description: meeting.description,
      location: meeting.location,
      meetingDuration: meeting.meetingDuration,
      latitude: '',
      longitude: '',
      notes: '',
      // Whatever its status is: the server expects this word with every change of attendees.
      meetingStatus: 'Shared',
      isActive: true,
      ...stampsOf({}),
      createdBy: meeting.createdBy,
    },
    attendeeList: people.map((person) => ({
      attendeeAutoId: person.attendeeAutoId ?? 0,
      meetingId,
      ...asAttendee(person),
      ...stampsOf(person),
      isResponsible: person.isResponsible ?? false,
    })),
    documentList: asList<MeetingDocumentRecord>(documentList).map((document) => ({
      attachmentAutoId: idOr(document.attachmentAutoId, 0),
      documentId: document.documentId,
      documentName: document.documentName,
      meetingId,
      ...stampsOf(document),
    })),
  };
}

/** The server writes "nobody" as 0, and some of its ids as texts. */
const idOr = <Other>(id: unknown, other: Other) => (Number(id) > 0 ? Number(id) : other);
