import { asList, asRecord, trimmed, type Id } from '@/network/answers';

// As the server ought to answer: any field may be missing. The odd spellings are its own.

type Stamps = { createdAt?: string; createdBy?: number | null; updatedBy?: number | null };

/** A draft is saved as "Draft", and comes back as "Draft Save". Only the server sets "Expired". */
type MeetingStatus = 'Draft Save' | 'Shared' | 'InProgress' | 'Completed' | 'Canceled' | 'Expired';

export type Acceptance = 'Confirmed' | 'Declined' | 'Not Respond';

export type MeetingRecord = Stamps & {
  meetingId?: number;
  /** What the screens call "Meeting ID". */
  meetingCode?: string;
  meetingName?: string;
  meetingDate?: string;
  /** "HH:mm:ss". */
  startTime?: string;
  /** A label, such as "45 Minutes". */
  meetingDuration?: string;
  description?: string;
  /** 1 In House, 2 Remote. */
  locationId?: number;
  /** Where a remote meeting is held. */
  location?: string;
  floorId?: number;
  floorName?: string;
  mettingRoomId?: number;
  mettingRoomName?: string;
  discussionType?: string;
  isFollowingMeeting?: boolean;
  followingMeetingId?: number;
  followingMeetingName?: string;
  followingMeetingCode?: string;
  meetingStatus?: string;
  /** These two only in the rows of a list. */
  attendeeList?: MeetingAttendeeRecord[];
  documentList?: MeetingDocumentRecord[];
};

export type MeetingAttendeeRecord = Stamps & {
  /** The stored row, which is not the employee. */
  attendeeAutoId?: number | string;
  /** The employee. */
  attendeeId?: number | null;
  attendeeName?: string | null;
  attendeeEmail?: string | null;
  attendeeContactNo?: string | null;
  attendeeImageId?: number;
  designation?: string;
  department?: string;
  businessUnitName?: string;
  /** Set for the meeting's coordinator. */
  isResponsible?: boolean;
  acceptance?: string;
  /** Why the invitation was declined. */
  reason?: string;
  /** The in-time, "HH:mm:ss"; empty until the attendance is recorded. */
  attendenceTime?: string;
};

export type MeetingAgendaRecord = Stamps & {
  agendaId?: number;
  agendaName?: string;
  meetingId?: Id;
  agendaStatus?: string;
  /** False while an item that an attendee has added waits for the meeting's creator. */
  isApproved?: boolean;
  /** Who added it. */
  employeeName?: string | null;
  isActive?: boolean;
};

export type MeetingDocumentRecord = Stamps & {
  attachmentAutoId?: number | string;
  /** The stored file. */
  documentId?: number;
  documentName?: string;
};

/** An action plan. */
export type MeetingTaskRecord = {
  taskId?: number;
  taskName?: string;
  meetingId?: number;
  agendaId?: number;
  agendaName?: string;
  dueDateTime?: string;
  isImportant?: boolean;
  taskStatus?: string;
  responsiblePersonId?: number;
  responsiblePersonName?: string;
  /** The responsible person's portrait. */
  imageUrlId?: number;
  /** Only from `getMeetingTaskDetails`. */
  createdDateTime?: string;
};

/** One of an action plan's to-dos. Only the one that is being prioritised has an `urgencyLevel`. */
export type MeetingToDoUrgencyItem = {
  toDoId: Id;
  toDoName: string;
  meetingId: 0;
  taskId: Id;
  isCompleted: boolean;
  isActive: true;
  createdBy: Id;
  updatedBy: 0;
  urgencyLevel: string;
  responsiblePersonId: 0;
};

export type MeetingAgendaTaskGroup = Pick<
  MeetingAgendaRecord,
  'agendaId' | 'agendaName' | 'agendaStatus' | 'isActive'
> & { actionList?: MeetingTaskRecord[] };

export type MeetingDetailsRecord = {
  meeting?: MeetingRecord;
  agendaList?: MeetingAgendaRecord[];
  attendeeList?: MeetingAttendeeRecord[];
  documentList?: MeetingDocumentRecord[];
  tasksList?: MeetingTaskRecord[];
};

export type MeetingRunningStatus = {
  meetingStatus?: string;
  /** When it was started, six hours ahead as `_todayDateTime` is; empty until then. */
  startTime?: string;
};

export type MeetingLanding = { meetingList?: MeetingRecord[] };

export type MeetingTopBoard = {
  assignToMeTaksList?: MeetingTaskRecord[];
  importantTasksList?: MeetingTaskRecord[];
  plannedMeetingList?: MeetingRecord[];
  upcommingMeetingList?: MeetingRecord[];
};

/** The header is whole from the form, and partial from the screens that change attendees. */
export type MeetingSaveRequest = {
  meeting: MeetingRecord;
  attendeeList: MeetingAttendeeRecord[];
  documentList: MeetingDocumentRecord[];
  agendaList?: MeetingAgendaRecord[];
};

export type MeetingDiscussionRecord = {
  discussionId?: number;
  /** The message; of a raised hand, "Pending", "Allowed" or "Declined". */
  discussionText?: string;
  /** The stored file of a recording. */
  discussionDocumentId?: number;
  /** 1 text, 2 recording, 3 raised hand. */
  discussionTypeId?: number;
  discussionType?: string;
  meetingId?: Id;
  isActive?: boolean;
  createdBy?: number | null;
  attendeeName?: string;
  attendeeImageId?: number;
};

export type MeetingSatisfactionRow = Pick<
  MeetingAttendeeRecord,
  'attendeeId' | 'attendeeName' | 'attendeeImageId' | 'designation'
> & {
  /** 1 to 5; 0 is not rated. */
  satisfactoryLevel?: number;
  feedbackMessage?: string;
};

export type MeetingSatisfactionSummary = {
  averageRate?: number;
  /** How many have rated. */
  totalAttendee?: number;
  satisfaction?: MeetingSatisfactionRow[];
};

/** The details with every part in its shape, whatever was answered. */
export const partsOf = (details?: MeetingDetailsRecord): Required<MeetingDetailsRecord> => ({
  meeting: asRecord<MeetingRecord>(details?.meeting) ?? {},
  agendaList: asList(details?.agendaList),
  attendeeList: asList(details?.attendeeList),
  documentList: asList(details?.documentList),
  tasksList: asList(details?.tasksList),
});

/** Whether a meeting's status is one of these. Blanks around it do not count, letter case does. */
export const hasStatus = (
  record: Pick<MeetingRecord, 'meetingStatus'> | undefined,
  ...statuses: MeetingStatus[]
) => statuses.some((status) => status === trimmed(record?.meetingStatus));

/** Of an agenda item's status, or an action plan's. */
export const isCompleted = (status: string | undefined) => trimmed(status) === 'Completed';
