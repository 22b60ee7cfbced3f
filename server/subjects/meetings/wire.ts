/*
 * Turns meetings, attendees, documents, agenda items and action plans into the rows that are sent
 * out. The records hold ids, so the row builders take the world and look up people, rooms and the
 * earlier meeting when a row is made. A full meeting row is the header spread together with its
 * two lists, and the person's fields have one shape that discussion and rating answers share.
 */
import type { ActionPlan } from '../../world/meetings/actionPlans';
import { agendaItemOf, findMeeting, statusOf } from '../../world/meetings/meetings';
import type { AgendaItem, Meeting } from '../../world/meetings/meetings';
import { findFloor, findRoom } from '../../world/meetings/rooms';
import { nameIn, UNITS } from '../../world/organisation';
import { person } from '../../world/people';
import { doerOf } from '../../world/tasks/tasks';
import { midnight } from '../../world/time';
import type { Id, World } from '../../world/world';

// How the tenant spells a meeting and what belongs to it.

const codeOf = ({ id }: Meeting) => `MT-${id}`;

export function header(world: World, held: Meeting) {
  // When no earlier meeting is found, the four following fields become false, 0 and empty strings.
  // The flag therefore tells whether the meeting can be found, not whether an id is stored.
  const earlier = findMeeting(world, held.follows);
  // An empty start goes out as null. A floor or room that is not found gets an empty name, while
  // its id is still sent.
  return {
    meetingId: held.id,
    meetingCode: codeOf(held),
    meetingName: held.name,
    meetingDate: midnight(held.day),
    startTime: held.start || null,
    meetingDuration: held.duration,
    description: held.description,
    locationId: held.isRemote ? 2 : 1,
    location: held.location,
    meetingPlace: held.location,
    floorId: held.floor,
    floorName: findFloor(held.floor)?.name ?? '',
    mettingRoomId: held.room,
    mettingRoomName: findRoom(held.room)?.name ?? '',
    discussionType: held.discussionType,
    isFollowingMeeting: Boolean(earlier),
    followingMeetingId: earlier?.id ?? 0,
    followingMeetingName: earlier?.name ?? '',
    followingMeetingCode: earlier ? codeOf(earlier) : '',
    meetingStatus: statusOf(world, held),
    isActive: true,
    createdAt: held.created,
    createdBy: held.creator,
  };
}

/** An employee, as every record of a meeting names one. */
export function asAttendee(world: World, employee: Id) {
  // The defaults apply when a person has no photo or designation, so the row carries 0 or an empty
  // string and never lacks the key.
  const { id, name, photo = 0, designation = '' } = person(world, employee);
  return { attendeeId: id, attendeeName: name, attendeeImageId: photo, designation };
}

export const attendeesAndDocuments = (world: World, held: Meeting) => ({
  attendeeList: held.attendees.map((attendee) => {
    // Two ids go out for each attendee: attendeeAutoId is that of the entry in the meeting,
    // attendeeId that of the person. The arrival loses its first 11 characters, so
    // 2025-03-04T22:00:00 becomes 22:00:00, and it is empty for somebody who has not arrived.
    const { mail = '', phone = '', department = '', unit } = person(world, attendee.employee);
    return {
      attendeeAutoId: attendee.id,
      meetingId: held.id,
      ...asAttendee(world, attendee.employee),
      attendeeEmail: mail,
      attendeeContactNo: phone,
      department,
      businessUnitName: nameIn(UNITS, unit),
      isResponsible: attendee.isCoordinator,
      acceptance: attendee.acceptance,
      reason: attendee.reason,
      attendenceTime: attendee.arrived?.slice(11) ?? '',
      isActive: true,
    };
  }),
  documentList: held.documents.map(({ id, file, name }) => ({
    attachmentAutoId: id,
    documentId: file,
    documentName: name,
    meetingId: held.id,
  })),
});

export const meetingRow = (world: World, held: Meeting) => ({
  ...header(world, held),
  ...attendeesAndDocuments(world, held),
});

export const agendaRow = (world: World, held: Meeting, item: AgendaItem) => ({
  agendaId: item.id,
  agendaName: item.name,
  meetingId: held.id,
  agendaStatus: item.isDone ? 'Completed' : 'Not Completed',
  isApproved: item.isApproved,
  employeeName: person(world, item.by).name,
  isActive: true,
  createdBy: item.by,
});

export function taskRow(world: World, plan: ActionPlan) {
  // The responsible person is whoever doerOf names, kept apart from the creator in createdBy. The
  // name of the agenda item is read without a fallback, so the plan must point to an item that
  // exists.
  const { id, name, photo = 0 } = person(world, doerOf(plan));
  return {
    taskId: plan.id,
    taskName: plan.name,
    meetingId: plan.meeting,
    agendaId: plan.agendaItem,
    agendaName: agendaItemOf(world, plan.agendaItem).item.name,
    dueDateTime: plan.due ? midnight(plan.due) : '',
    isImportant: plan.isImportant,
    taskStatus: plan.isComplete ? 'Completed' : 'Pending',
    taskCategory: 'Meeting',
    priority: 'Delegate',
    responsiblePersonId: id,
    responsiblePersonName: name,
    imageUrlId: photo,
    createdBy: plan.creator,
    isActive: true,
  };
}
