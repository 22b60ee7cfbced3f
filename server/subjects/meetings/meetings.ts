/*
 * Lists meetings, shows one in full, and carries out what its creator and attendees do with it,
 * joined with planning and action plans into one subject. Reads of a single meeting go through
 * `ofMeeting`, which looks it up before calling the handler. Changes go through `acting` and
 * return the words for the user; a `Refusal` thrown on the way takes the place of those words.
 * Statuses are asked of `statusOf`, since they can depend on more than what is stored.
 */
import { by, join } from '../../core/operations';
import { actionPlanFor, actionPlans, actionPlansOf } from '../../world/meetings/actionPlans';
import {
  addAgendaItem,
  answerInvitation,
  approveAgendaItem,
  changeStatus,
  isOpen,
  markPresent,
  meeting,
  meetingsOf,
  statusOf,
  tickAgendaItem,
  type Meeting,
} from '../../world/meetings/meetings';
import { Refusal } from '../../world/world';
import { acting, unlessRefused, type Call, type Subject } from '../subject';
import { followingUp } from './actionPlans';
import { planning } from './planning';
import { agendaRow, attendeesAndDocuments, header, meetingRow, taskRow } from './wire';

/** An operation on the meeting that the query names. */
export const ofMeeting = (answer: (held: Meeting, call: Call) => unknown) => (call: Call) =>
  unlessRefused(() => answer(meeting(call.world, call.query.int('meetingId')), call));

/**
 * The first of each pair is the answer as the app sends it, the second the words returned. `as
 * const` keeps the answers as literal types, which a plain array would widen to string.
 */
const ANSWERS = [
  ['Confirmed', 'Meeting accepted'],
  ['Declined', 'Meeting declined'],
  ['Not Respond', 'Your answer was reset'],
] as const;

const lists: Subject = {
  'GET /Meeting/GetMeetingAgendaDashboard': ({ world, query }) => ({
    meetingList: meetingsOf(world, query.int('employeeId')).map((held) => meetingRow(world, held)),
  }),

  // Planned: the employee's own that are still to be held. Upcoming: anybody's. The next first.
  'GET /Meeting/GetMeetingAgendaTopBoard': ({ world, query }) => {
    const employee = query.int('employeeId');
    // `reverse` puts the next meeting first and works in place, so `meetingsOf` has to return an
    // array that nothing else relies on.
    const own = meetingsOf(world, employee).reverse();
    // Plans that the employee gave out are kept along with those assigned to them, because the
    // important list below draws on both. The first list then narrows them to the employee's own
    // tasks.
    const plans = actionPlans(world)
      .filter(({ creator, responsible }) => creator === employee || responsible === employee)
      .map((plan) => taskRow(world, plan));
    // The lists may overlap: an important plan of one's own stands in two of them, and a meeting
    // can be both planned and upcoming.
    return {
      assignToMeTaksList: plans.filter((plan) => plan.responsiblePersonId === employee),
      importantTasksList: plans.filter((plan) => plan.isImportant),
      plannedMeetingList: own
        .filter(({ creator }) => creator === employee)
        .filter((held) => ['Draft Save', 'Shared'].includes(statusOf(world, held)))
        .map((held) => meetingRow(world, held)),
      upcommingMeetingList: own
        .filter((held) => isOpen(world, held))
        .map((held) => meetingRow(world, held)),
    };
  },
};

const holding: Subject = {
  'GET /Meeting/GetMeetingAgendaDetails': ofMeeting((held, { world }) => ({
    meeting: header(world, held),
    agendaList: held.agenda.map((item) => agendaRow(world, held, item)),
    ...attendeesAndDocuments(world, held),
    tasksList: actionPlansOf(world, held.id).map((plan) => taskRow(world, plan)),
  })),

  'GET /Meeting/GetMeetingRunningDuration': ofMeeting((held, { world }) => ({
    meetingStatus: statusOf(world, held),
    // Wall clock with a "Z": the app counts from it to its own time plus six hours.
    startTime: held.started ? `${held.started}Z` : '',
  })),

  'POST /Meeting/MeetingTaksToDoStatusUpdate': by('typeId', {
    1: acting(({ world, me, query }) => {
      // The meaning of `id` changes with `typeId`: a meeting here, an action plan under 2, an
      // agenda item under 3.
      changeStatus(world, me, query.int('id'), query.text('status'));
      return 'Status updated';
    }),
    2: acting(({ world, me, query }) => {
      // The mark is written straight onto the returned plan, so `actionPlanFor` must give the
      // stored object and not a copy.
      actionPlanFor(world, me, query.int('id')).isImportant = query.flag('isPressed');
      return 'Action plan updated';
    }),
    // An approval says "Completed" too. Only `isPressed` tells it from a tick.
    3: acting(({ world, me, query }) => {
      // A pressed request approves whatever its status says. Without the press, "Completed" ticks
      // the item and any other status unticks it.
      if (query.flag('isPressed')) approveAgendaItem(world, me, query.int('id'));
      else tickAgendaItem(world, me, query.int('id'), query.text('status') === 'Completed');
      return 'Agenda updated';
    }),
  }),

  'POST /Meeting/CreateAndEditMeetingAgenda': acting(({ world, me, body }) => {
    // An empty list adds nothing and still gets the same answer.
    for (const item of body.list())
      addAgendaItem(world, me, item.int('meetingId'), item.text('agendaName'));
    return 'Agenda added';
  }),

  'POST /Meeting/CreateMeetingAcceptenceByAttendee': acting(({ world, me, query }) => {
    // The match is exact, including capitals, and an unknown answer is refused before the
    // invitation is touched.
    const known = ANSWERS.find(([one]) => one === query.text('acceptance'));
    if (!known) throw new Refusal('That is no answer');
    const [answer, words] = known;
    answerInvitation(world, me, query.int('meetingId'), answer, query.text('reason'));
    return words;
  }),

  'POST /Meeting/MeetingAttendeeAttendence': acting(({ world, me, query }) => {
    // The attendee is the signed-in person; the query names only the meeting.
    markPresent(world, me.id, query.int('meetingId'));
    return 'Attendance recorded';
  }),
};

export const meetings = join(lists, planning, holding, followingUp);
