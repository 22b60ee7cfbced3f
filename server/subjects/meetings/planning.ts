/*
 * Creates and edits meetings and supplies what the planning form needs: earlier meetings to
 * follow, floors, rooms and existing bookings. One route serves both new meetings and edits, so
 * `planOf` first reduces the form to the fields that were sent, and `saveMeeting` receives them
 * with attendees, documents and new agenda items.
 */
import { option } from '../../core/answers';
import type { Fields } from '../../core/fields';
import { meetings, meetingsOf, saveMeeting, statusOf } from '../../world/meetings/meetings';
import type { Plan } from '../../world/meetings/meetings';
import { FLOORS, ROOMS } from '../../world/meetings/rooms';
import { acting, type Subject } from '../subject';
import { header } from './wire';

/** Only what came: a change of attendees leaves out place, room, follow-up and discussion type. */
function planOf(sent: Fields): Partial<Plan> {
  // An empty text that was sent stays an empty text and can clear a field; only a field that did
  // not come is undefined.
  const text = (field: string) => (sent.came(field) ? sent.text(field) : undefined);
  const id = (field: string) => (sent.came(field) ? sent.int(field) : undefined);
  // A `locationId` of 2 means remote and any other number means on site. If it is missing,
  // `isRemote` stays undefined rather than false, so an edit without it does not turn a remote
  // meeting into a local one.
  const plan: Partial<Plan> = {
    name: text('meetingName'),
    day: sent.day('meetingDate'),
    start: text('startTime'),
    duration: text('meetingDuration'),
    description: text('description'),
    isRemote: sent.came('locationId') ? id('locationId') === 2 : undefined,
    location: text('location'),
    floor: id('floorId'),
    room: id('mettingRoomId'),
    follows: id('followingMeetingId'),
    discussionType: text('discussionType'),
  };
  // The keys are removed, not just left undefined, because spreading a plan with undefined values
  // over a stored one would wipe the stored values.
  return Object.fromEntries(Object.entries(plan).filter(([, value]) => value !== undefined));
}

/**
 * The booking list at the end turns `isRemote` back into the form's number, 2 or 1. It sorts
 * starts as text, which gives the order of the day while hours have two digits: "09:30" comes
 * before "14:00".
 */
export const planning: Subject = {
  'POST /Meeting/MeetingCreateAndEdit': acting(({ world, me, body }) => {
    const sent = body.record('meeting');
    const isDraft = sent.text('meetingStatus') === 'Draft';
    // Only agenda items with id 0 are passed on, as these are new. Of two items with ids 0 and 7,
    // the second is already known and is skipped.
    saveMeeting(world, me, {
      id: sent.int('meetingId'),
      plan: planOf(sent),
      isDraft,
      attendees: body.list('attendeeList').map((one) => ({
        employee: one.int('attendeeId'),
        isCoordinator: one.flag('isResponsible'),
      })),
      documents: body
        .list('documentList')
        .map((one) => ({ file: one.int('documentId'), name: one.text('documentName') })),
      agenda: body
        .list('agendaList')
        .filter((one) => one.int('agendaId') === 0)
        .map((one) => one.text('agendaName')),
    });
    return isDraft ? 'Draft saved' : 'Meeting shared';
  }),

  'GET /Meeting/GetFollowingMeetingList': ({ world, query }) =>
    meetingsOf(world, query.int('employeeId'))
      .filter(({ started }) => started)
      .map(option),

  'GET /Employee/HotDeskFloorDDL': () =>
    FLOORS.map(({ id, name, office }) => ({ floorId: id, floorName: name, officeId: office })),

  'GET /Employee/GetMeetingRoomDDL': ({ query }) =>
    ROOMS.filter(({ floor }) => floor === query.int('floorId')).map(option),

  'GET /Meeting/GetBookingMeetingList': ({ world, query }) =>
    meetings(world)
      .filter(({ day }) => day === query.day('meetingDate'))
      .filter(({ isRemote }) => (isRemote ? 2 : 1) === query.int('locationIdId'))
      .filter((held) => statusOf(world, held) === query.text('meetingStatus'))
      .sort((a, b) => a.start.localeCompare(b.start))
      .map((held) => header(world, held)),
};
