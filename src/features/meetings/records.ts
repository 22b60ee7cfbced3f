type Stamps = { createdBy?: number | null; updatedBy?: number | null };

export type MeetingRecord = Stamps & {
  meetingId?: number;
  meetingName?: string;
  meetingDate?: string;
  /** "HH:mm:ss". */
  startTime?: string;
  /** A label, such as "45 Minutes". */
  meetingDuration?: string;
  description?: string;
  location?: string;
};

export type MeetingAttendeeRecord = Stamps & {
  /** The stored row, which is not the employee. */
  attendeeAutoId?: number | string;
  /** The employee. */
  attendeeId?: number;
  attendeeName?: string;
  attendeeEmail?: string | null;
  attendeeContactNo?: string | null;
  attendeeImageId?: number;
  /** Set for the meeting's coordinator. */
  isResponsible?: boolean;
};

export type MeetingDocumentRecord = Stamps & {
  attachmentAutoId?: number | string;
  /** The stored file. */
  documentId?: number;
  documentName?: string;
};

export type MeetingDetailsRecord = {
  meeting?: MeetingRecord;
  attendeeList?: MeetingAttendeeRecord[];
  documentList?: MeetingDocumentRecord[];
};
