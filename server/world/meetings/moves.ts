import { person } from '../people';
import { addDays, addMinutes, now, today } from '../time';
import type { Id, World } from '../world';
import { saveActionPlan, type ActionPlan } from './actionPlans';
import {
  addAgendaItem,
  answerInvitation,
  changeStatus,
  markPresent,
  meeting,
  saveMeeting,
  type Acceptance,
  type Plan,
  type Save,
} from './meetings';

/** What matters to a test or a story. */
export type MeetingSketch = Partial<Plan & Pick<Save, 'isDraft' | 'agenda' | 'documents'>> & {
  /** Minutes from now, unless `day` and `start` are given. */
  startsIn?: number;
  /** Logins; the first is the coordinator. By default the creator, rahim, nadia and imran. */
  attendees?: string[];
};

type ActionSketch = Partial<Pick<ActionPlan, 'name' | 'due' | 'isImportant' | 'isComplete'>> & {
  /** The agenda item's place, from 0. */
  item?: number;
};

/** Each throws the rules' refusal. */
export const meetingMoves = {
  /** Answers the meeting's id. */
  'plan meeting'(world: World, login: string, sketch: MeetingSketch = {}) {
    const {
      startsIn = 5,
      attendees = [...new Set([login, 'rahim', 'nadia', 'imran'])],
      agenda = ['Open invoices', 'Cash plan'],
      documents = [],
      isDraft = false,
      ...plan
    } = sketch;
    const [day, start] = addMinutes(now(world), startsIn).split('T');
    return saveMeeting(world, person(world, login), {
      id: 0,
      plan: {
        name: 'Month-end closing',
        day,
        start: `${start?.slice(0, 5)}:00`,
        duration: '1 Hour',
        discussionType: 'Open',
        ...(!plan.isRemote && { floor: 602, room: 611 }),
        ...plan,
      },
      attendees: attendees.map((one, at) => ({
        employee: person(world, one).id,
        isCoordinator: at === 0,
      })),
      agenda,
      documents,
      isDraft,
    }).id;
  },

  'answer invitation': (world: World, login: string, id: Id, is: Acceptance, reason?: string) =>
    answerInvitation(world, person(world, login), id, is, reason),

  /** Its creator starts, finishes or cancels it. */
  'turn meeting': (world: World, id: Id, to: 'InProgress' | 'Completed' | 'Canceled') =>
    changeStatus(world, person(world, meeting(world, id).creator), id, to),

  'attend meeting': (world: World, login: string, id: Id) =>
    markPresent(world, person(world, login).id, id),

  /** Answers the item's id. */
  'add agenda': (world: World, login: string, id: Id, name: string) =>
    addAgendaItem(world, person(world, login), id, name).id,

  /** The meeting's creator gives one to `login`. Answers its id. */
  'give action plan'(world: World, login: string, id: Id, sketch: ActionSketch = {}) {
    const { item = 0, ...facts } = sketch;
    const { creator, agenda } = meeting(world, id);
    return saveActionPlan(world, person(world, creator), {
      agendaItem: agenda[item]?.id ?? 0,
      name: 'Chase the open invoices',
      due: addDays(today(world), 7),
      responsible: person(world, login).id,
      isImportant: false,
      isComplete: false,
      ...facts,
    }).id;
  },
};
