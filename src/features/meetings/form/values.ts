import { asList } from '@/network/answers';
import type { UploadedFileRecord } from '@/patterns/files/uploadFile';
import type { Person } from '@/patterns/people/chosen';
import type { UserInfo } from '@/store/models/user';
import { asColleague, storedChoice, type DropDownOption } from '@/ui/fields/options';
import {
  _todayDate,
  _todayDateTime,
  dateFormater,
  storedDay,
  timeFormater,
  timeNow,
} from '@/ui/format/dates';
import { orText, timeOr } from '@/ui/format/fallbacks';
import { asAttendee, attendeesOf } from '../attendees/attendees';
import { partsOf } from '../records';
import type { MeetingAttendeeRecord, MeetingDocumentRecord, MeetingRecord } from '../records';
import type { MeetingDetailsRecord, MeetingSaveRequest } from '../records';

/** Of these two only the label is sent. */
export const DURATIONS = [
  { value: 30, label: '30 Minutes' },
  { value: 45, label: '45 Minutes' },
  { value: 60, label: '1 Hour' },
  { value: 215, label: 'More than 1 Hour' },
];
export const DISCUSSION_TYPES = [
  { value: 1, label: 'Open' },
  { value: 2, label: 'Template' },
];

const [IN_HOUSE, REMOTE] = [1, 2];

/** What the form opens with: a draft to complete, or any meeting to copy. */
export type Original = MeetingRecord & { isCopy?: boolean };

export type Attachment = { uploaded: UploadedFileRecord } | { stored: MeetingDocumentRecord };

type Chosen = DropDownOption | null;

export type MeetingValues = {
  isFollowUp: boolean;
  isRemote: boolean;
  meetingName: string;
  previousMeeting: Chosen;
  meetingDate: Date | string;
  startTime: string;
  duration: Chosen;
  floor: Chosen;
  mettingRoom: Chosen;
  location: string;
  discussionType: Chosen;
  noteTaker: Chosen;
  /** It has no input, and only carries a stored description on. */
  meetingDesc: string;
  /** Always begins empty: the server adds these to the items that a draft has. */
  agenda: string[];
  /** A line that is still being typed. It counts as one of the others. */
  agendaLine: string;
  attachments: Attachment[];
};

const BLANK: MeetingValues = {
  isFollowUp: false,
  isRemote: false,
  meetingName: '',
  previousMeeting: null,
  meetingDate: '',
  startTime: '',
  duration: DURATIONS[2]!,
  floor: null,
  mettingRoom: null,
  location: '',
  discussionType: DISCUSSION_TYPES[0]!,
  noteTaker: null,
  meetingDesc: '',
  agenda: [],
  agendaLine: '',
  attachments: [],
};

const labelled = (label: unknown): Chosen =>
  orText(label) ? { value: 0, label: orText(label) } : null;

export function valuesOf(original: Original | undefined): MeetingValues {
  if (!original) return BLANK;
  const attendees = asList<MeetingAttendeeRecord>(original.attendeeList);
  const coordinator = attendees.find(({ isResponsible }) => isResponsible);
  const kept = {
    agenda: [],
    agendaLine: '',
    meetingName: orText(original.meetingName),
    meetingDesc: orText(original.description),
    location: orText(original.location),
    discussionType: labelled(original.discussionType),
    floor: storedChoice(original.floorId, original.floorName),
    mettingRoom: storedChoice(original.mettingRoomId, original.mettingRoomName),
    noteTaker: asColleague(
      storedChoice(coordinator?.attendeeId, coordinator?.attendeeName),
      coordinator?.designation,
    ),
    isRemote: original.locationId === REMOTE,
  };
  if (original.isCopy) {
    return {
      ...kept,
      isFollowUp: false,
      previousMeeting: null,
      meetingDate: _todayDate(),
      startTime: timeNow(),
      duration: null,
      attachments: [],
    };
  }
  const day = storedDay(original.meetingDate);
  return {
    ...kept,
    isFollowUp: Boolean(original.isFollowingMeeting),
    previousMeeting: storedChoice(original.followingMeetingId, original.followingMeetingName),
    // A draft can be older than its plan. Shared for a day that has passed, it would expire at once.
    meetingDate: day < _todayDate() ? '' : day,
    startTime: timeOr(original.startTime),
    duration: labelled(original.meetingDuration),
    attachments: asList<MeetingDocumentRecord>(original.documentList).map((stored) => ({ stored })),
  };
}

/** The attendees that a draft or a copy begins with. They are listed by name and id alone. */
export const peopleOf = (original: Original = {}) =>
  attendeesOf(original).map((person) => ({ ...person, DesignationName: '' }));

export type SaveAs = 'Draft' | 'Shared';

/**
 * The required fields that are empty, from the top. A draft needs only its title and, in house, its room.
 * While that is locked for want of a date, the date is asked for instead.
 */
export function missingOf(values: MeetingValues, as: SaveAs) {
  const { isFollowUp, isRemote } = values;
  const isShared = as === 'Shared';
  const hasRoom = values.floor !== null && values.mettingRoom !== null;
  const needsRoom = !isRemote && (isShared || values.meetingDate !== '');
  const required = {
    meetingName: true,
    previousMeeting: isShared && isFollowUp,
    meetingDate: isShared || (!isRemote && !hasRoom),
    startTime: isShared,
    duration: isShared,
    floor: needsRoom,
    mettingRoom: needsRoom,
    location: isShared && isRemote,
    discussionType: isShared,
    noteTaker: isShared,
  };
  const names = Object.keys(required) as (keyof typeof required)[];
  return names.filter((name) => required[name] && (values[name] ?? '') === '');
}

export const agendaOf = ({ agenda, agendaLine }: MeetingValues) =>
  agendaLine.trim() ? [...agenda, agendaLine] : agenda;

const coordinates = (person: Person, { noteTaker }: MeetingValues) =>
  person.EmployeeId === noteTaker?.value;

export function refusalOf(values: MeetingValues, people: readonly Person[], as: SaveAs) {
  // The form may have been open since then.
  const day = dateFormater(values.meetingDate);
  if (as === 'Shared' && day && day < _todayDate()) return "The meeting's day has passed.";
  if (as === 'Shared' && people.length === 0) return 'Add attendee of meeting.';
  if (agendaOf(values).length === 0) return 'Add minimum a meeting agenda.';
  if (as === 'Shared' && !people.some((person) => coordinates(person, values)))
    return 'Add attendee of meeting coordinator.';
}

/** An upload is listed with its place counted from 1, and sent with it counted from 0. */
export const listedName = (attachment: Attachment, at: number) =>
  'stored' in attachment
    ? orText(attachment.stored.documentName)
    : `${orText(attachment.uploaded.fileName)} ${at + 1}.jpg`;

function documentOf(attachment: Attachment, at: number): MeetingDocumentRecord {
  if ('stored' in attachment) {
    const { attachmentAutoId, documentId, documentName } = attachment.stored;
    return { attachmentAutoId, documentId, documentName };
  }
  const { globalFileUrlId, fileName } = attachment.uploaded;
  return {
    attachmentAutoId: 0,
    documentId: globalFileUrlId,
    documentName: `${orText(fileName)}${at}.jpg`,
  };
}

type Saving = {
  as: SaveAs;
  original: Original | undefined;
  people: readonly Person[];
  user: Pick<UserInfo, 'intEmployeeId' | 'strDisplayName'>;
};

export function saveRequest(values: MeetingValues, { as, original, people, user }: Saving) {
  const meetingId = original?.isCopy ? 0 : (original?.meetingId ?? 0);
  const createdAt = _todayDateTime().toISOString();
  const stamps = {
    meetingId,
    createdAt,
    createdBy: user.intEmployeeId,
    updatedAt: '',
    updatedBy: 0,
  };
  const idOf = (chosen: Chosen) => Number(chosen?.value ?? 0);
  const labelOf = (chosen: Chosen) => orText(chosen?.label);

  const meeting = {
    ...stamps,
    isFollowingMeeting: values.isFollowUp,
    followingMeetingId: values.isFollowUp ? idOf(values.previousMeeting) : 0,
    discussionType: labelOf(values.discussionType),
    meetingName: values.meetingName,
    meetingDate: dateFormater(values.meetingDate) || createdAt,
    startTime: timeFormater(values.startTime) || undefined,
    description: values.meetingDesc,
    latitude: '',
    longitude: '',
    notes: '',
    othersFacility: '',
    meetingStatus: as,
    isActive: true,
    location: values.location,
    meetingPlace: values.location,
    meetingDuration: labelOf(values.duration),
    locationId: values.isRemote ? REMOTE : IN_HOUSE,
    floorId: idOf(values.floor),
    floorName: labelOf(values.floor),
    mettingRoomId: idOf(values.mettingRoom),
    mettingRoomName: labelOf(values.mettingRoom),
  };
  return {
    meeting,
    attendeeList: people.map((person) => ({
      ...stamps,
      ...asAttendee(person),
      attendeeAutoId: 0, // of a stored draft too: the server knows attendees by their employee id
      createdBy: 0,
      isResponsible: coordinates(person, values),
    })),
    documentList: values.attachments.map((one, at) => ({ ...stamps, ...documentOf(one, at) })),
    agendaList: agendaOf(values).map((agendaName) => ({
      agendaId: 0,
      agendaName,
      isActive: true,
      employeeName: user.strDisplayName,
      createdBy: user.intEmployeeId,
      updatedBy: 0,
      meetingId,
    })),
  } satisfies MeetingSaveRequest;
}

type Request = ReturnType<typeof saveRequest>;

/**
 * For a draft that is saved again because no answer came: what has arrived all the same goes out under its
 * own id, and is not made once more.
 */
export function underStoredIds(request: Request, details: MeetingDetailsRecord) {
  const { agendaList, documentList } = partsOf(details);
  return {
    ...request,
    agendaList: request.agendaList.map((item) => ({
      ...item,
      agendaId: agendaList.find((one) => one.agendaName === item.agendaName)?.agendaId ?? 0,
    })),
    documentList: request.documentList.map((file) => ({
      ...file,
      attachmentAutoId:
        documentList.find((one) => one.documentId === file.documentId)?.attachmentAutoId ??
        file.attachmentAutoId,
    })),
  };
}
