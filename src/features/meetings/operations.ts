import { asList, type Id, type ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { MediaFile } from '@/network/buildRequest';
import { operation, type Declaration } from '@/network/operation';
import { uploadFile, type Creator } from '@/patterns/files/uploadFile';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';
import type {
  Acceptance,
  MeetingAgendaRecord,
  MeetingAgendaTaskGroup,
  MeetingDetailsRecord,
  MeetingDiscussionRecord,
  MeetingLanding,
  MeetingRecord,
  MeetingRunningStatus,
  MeetingSatisfactionSummary,
  MeetingSaveRequest,
  MeetingTaskRecord,
  MeetingToDoUrgencyItem,
  MeetingTopBoard,
} from './records';

/** A question of this subject that fails answers nothing. */
const call = <Args extends unknown[], T = ServerReply>(declared: Declaration<Args, T>) =>
  operation<Args, T>({ ...declared, failed: 'get' in declared ? 'nothing' : 'error body' });

// Lists

export const getMeetingLanding = call<[employeeId: Id], MeetingLanding>({
  get: '/Meeting/GetMeetingAgendaDashboard',
  query: (employeeId) => ({ employeeId }),
});

export const getMeetingAgendaTopBoard = call<[employeeId: Id], MeetingTopBoard>({
  get: '/Meeting/GetMeetingAgendaTopBoard',
  query: (employeeId) => ({ employeeId }),
});

// Planning

export const createMeetingAgenda = call<[request: MeetingSaveRequest]>({
  post: '/Meeting/MeetingCreateAndEdit',
  body: (request) => request,
});

/** A photo of the form, or a recording of the discussion. */
export const uploadFileMultipartForMeeting = (user: Creator, file: MediaFile) =>
  uploadFile(user, { tableReferrence: 'PolicyUpload', documentTypeId: 13 }, file);

/** The earlier meetings, of which a new one can be the follow-up. */
export const getFollowingMeetingListDDL = call<[employeeId: Id], DropDownOption[]>({
  get: '/Meeting/GetFollowingMeetingList',
  query: (employeeId) => ({ employeeId }),
});

export const getFloors = call<[], DropDownOption[]>({
  get: apiEndpoints.HotDeskFloorDDL,
  query: () => ({ searchText: '' }),
  take: (floors) =>
    asList<{ floorId: number; floorName: string }>(floors).map(({ floorId, floorName }) => ({
      value: floorId,
      label: floorName,
    })),
});

export const getMeetingRooms = call<[floorId: Id, day: string], DropDownOption[]>({
  get: apiEndpoints.GetMeetingRoomDDL,
  query: (floorId, BookingDate) => ({ floorId, BookingDate }),
});

/** The shared meetings of a day that are held in house. */
export const getBookedMeetings = call<[day: string], MeetingRecord[]>({
  get: apiEndpoints.GetBookingMeetingList,
  query: (meetingDate) => ({ locationIdId: 1, meetingStatus: 'Shared', meetingDate }),
});

/** The contacts of the shared server, where even a search stays inside the user's own unit. */
export const getOwnUnitContacts = call<
  [user: UserInfo, businessUnitId: Id, searchText: string],
  EmployeeContactRow[]
>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: (user, _businessUnitId, searchText) => ({
    TableName: 'EmployeeContactInfo',
    AccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
    EmpId: user.intEmployeeId,
    workplaceGroupId: user.intWorkplaceGroupId,
    pageNo: 1,
    pageSize: 10000,
    SearchTxt: searchText,
  }),
});

// One meeting

export const getMeetingAgendaDetails = call<[meetingId: Id], MeetingDetailsRecord>({
  get: '/Meeting/GetMeetingAgendaDetails',
  query: (meetingId) => ({ meetingId }),
});

export const getMeetingStatus = call<[meetingId: Id], MeetingRunningStatus>({
  get: '/Meeting/GetMeetingRunningDuration',
  query: (meetingId) => ({ meetingId }),
});

/** Of what `createCheckUncheckTask` changes the status. */
export const STATUS_OF = { meeting: 1, actionPlan: 2, agenda: 3 } as const;

/** `isPressed` is an action plan's new star; with an agenda item it means "approve". */
export const createCheckUncheckTask = call<
  [typeId: 1 | 2 | 3, id: Id, status: string | undefined, isPressed: boolean, actionBy: Id]
>({
  post: '/Meeting/MeetingTaksToDoStatusUpdate',
  query: (typeId, id, status, isPressed, actionBy) => ({ typeId, id, status, isPressed, actionBy }),
});

/** The same request, under the name that ticks and stars know it by. */
export const toDoUpdate = createCheckUncheckTask;

export const CreateAndEditMeetingAgenda = call<[items: MeetingAgendaRecord[]]>({
  post: '/Meeting/CreateAndEditMeetingAgenda',
  body: (items) => items,
});

/** Approves an agenda item that an attendee has added. */
export const meetingAgendaAcceptenc = (employeeId: Id, agendaId: Id, status: 'Completed') =>
  toDoUpdate(STATUS_OF.agenda, agendaId, status, true, employeeId);

/** Answers an invitation. */
export const meetingAcceptenc = call<
  [employeeId: Id, meetingId: Id, acceptance: Acceptance, reason: string, isReset: boolean]
>({
  post: '/Meeting/CreateMeetingAcceptenceByAttendee',
  query: (employeeId, meetingId, acceptance, reason, isReset) => ({
    meetingId,
    employeeId,
    acceptance,
    reason,
    isReset,
  }),
});

/** Without a position, latitude and longitude are empty texts. */
export const createMeetingAttendance = call<
  [meetingId: Id, employeeId: Id, latitude: string, longitude: string]
>({
  post: '/Meeting/MeetingAttendeeAttendence',
  query: (meetingId, employeeId, latitude, longitude) => ({
    meetingId,
    employeeId,
    latitude,
    longitude,
  }),
});

// Action plans

export const getMeetingTasklist = call<[meetingId: Id, employeeId: Id], MeetingAgendaTaskGroup[]>({
  get: '/Meeting/GetAllTaskListDetails',
  query: (meetingId, employeeId) => ({ meetingId, employeeId }),
});

export const getMeetingTaskDetails = call<[meetingId: Id, taskId: Id], MeetingTaskRecord>({
  get: '/Meeting/GetTaskDetailsByTaskId',
  query: (meetingId, taskId) => ({ meetingId, taskId }),
});

/** Adds, changes or, with `isActive` false, deletes. */
export const createMeetingTask = call<[tasks: (MeetingTaskRecord & { isActive: boolean })[]]>({
  post: '/Meeting/MeetingTasksCreateAndEdit',
  body: (tasks) => tasks,
});

/** No screen sends this: an action plan is prioritised among the to-do tasks. */
export const createToDoUrgency = call<[items: MeetingToDoUrgencyItem[]]>({
  post: '/Meeting/EditMeetingToDo',
  body: (items) => items,
});

// Discussion

export const getMeetingDiscussion = call<[meetingId: Id], MeetingDiscussionRecord[]>({
  get: '/Meeting/GetMeetingDiscussion',
  query: (meetingId) => ({ meetingId }),
});

export const createMeetingDiscussion = call<[entry: MeetingDiscussionRecord]>({
  post: '/Meeting/MeetingDiscussionCreate',
  body: (entry) => entry,
});

/** `typeId`: 1 asks to speak, 2 allows, 3 declines, 4 has spoken. */
export const handRiseHandle = call<
  [employeeId: Id, meetingId: Id, typeId: 1 | 2 | 3 | 4, status: boolean, id: Id]
>({
  post: '/Meeting/CreateHandRaised',
  query: (employeeId, meetingId, typeId, status, id) => ({
    employeeId,
    meetingId,
    typeId,
    status,
    id,
  }),
});

// Satisfaction

export const getSatifaction = call<[meetingId: Id, employeeId: Id], MeetingSatisfactionSummary>({
  get: '/Meeting/GetMeetingSatisfaction',
  query: (meetingId, employeeId) => ({ meetingId, employeeId }),
});

export const createMeetingSatisfaction = call<
  [meetingId: Id, attendeeId: Id, level: number, message: string]
>({
  post: '/Meeting/SubmitMeetingSatisfaction',
  query: (meetingId, attendeeId, level, message) => ({ meetingId, attendeeId, level, message }),
});
