import { findFile } from '../files';
import { findPerson, person, type Person } from '../people';
import { tell } from '../tell';
import { HOUR, MINUTE, msBetween, now, today, type Day, type Time } from '../time';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';

export type Acceptance = 'Not Respond' | 'Confirmed' | 'Declined';

type Attendee = {
  /** The row, which is not the employee. */
  id: Id;
  employee: Id;
  isCoordinator: boolean;
  acceptance: Acceptance;
  reason: string;
  arrived?: Time;
};

export type AgendaItem = { id: Id; name: string; by: Id; isApproved: boolean; isDone: boolean };

/** What the organiser says about a meeting. */
export type Plan = {
  name: string;
  day: Day;
  /** 'HH:mm:ss'. A draft may have none. */
  start: string;
  duration: string;
  description: string;
  isRemote: boolean;
  location: string;
  /** These three are 0 for none. */
  floor: Id;
  room: Id;
  follows: Id;
  discussionType: string;
};

export type Meeting = Plan & {
  id: Id;
  creator: Id;
  created: Time;
  /** As it was last set: ask `statusOf`. */
  state: 'Draft Save' | 'Shared' | 'InProgress' | 'Completed' | 'Canceled';
  started?: Time;
  attendees: Attendee[];
  agenda: AgendaItem[];
  documents: { id: Id; file: Id; name: string }[];
};

export const meetings = recordsOf<Meeting>();

export const findMeeting = (world: World, id?: Id) => meetings(world).find((one) => one.id === id);

export function meeting(world: World, id: Id) {
  const found = findMeeting(world, id);
  if (!found) throw new Refusal('Meeting not found');
  return found;
}

/** A meeting that nobody has started expires with its day. */
export const statusOf = (world: World, { state, day }: Meeting) =>
  state === 'Shared' && day < today(world) ? 'Expired' : state;

/** Shared, and not over yet. */
export const isOpen = (world: World, held: Meeting) =>
  ['Shared', 'InProgress'].includes(statusOf(world, held));

export const attendeeOf = ({ attendees }: Meeting, employee: Id) =>
  attendees.find((one) => one.employee === employee);

export const takesPart = (held: Meeting, employee: Id) =>
  held.creator === employee || (held.state !== 'Draft Save' && Boolean(attendeeOf(held, employee)));

/** The meeting, for somebody who takes part in it. */
export function meetingFor(world: World, by: Person, id: Id) {
  const held = meeting(world, id);
  if (!takesPart(held, by.id)) throw new Refusal('You are not invited to this meeting');
  return held;
}

const leads = (held: Meeting, employee: Id) =>
  held.creator === employee || attendeeOf(held, employee)?.isCoordinator === true;

/** The latest first. A draft is its creator's alone. */
export const meetingsOf = (world: World, employee: Id) =>
  meetings(world)
    .filter((held) => takesPart(held, employee))
    .sort((a, b) => (b.day + b.start).localeCompare(a.day + a.start));

export type Save = {
  /** 0 for a new meeting. */
  id: Id;
  /** What is left out stays as it is. */
  plan: Partial<Plan>;
  isDraft: boolean;
  /** Everybody, and every document: those who are missing are taken out. */
  attendees: Pick<Attendee, 'employee' | 'isCoordinator'>[];
  documents: { file: Id; name: string }[];
  /** Further items. The stored ones stay. */
  agenda: string[];
};

/** Merges a save into the stored meeting. It never turns a meeting back to an earlier status. */
export function saveMeeting(world: World, by: Person, save: Save) {
  const held = save.id > 0 ? meeting(world, save.id) : blankMeeting(world, by);
  const isNew = held.state === 'Draft Save';
  if (!leads(held, by.id)) throw new Refusal('Only the organiser or the coordinator may do this');
  if (!isNew && !isOpen(world, held)) throw new Refusal('This meeting is over');
  if (!(save.plan.name ?? held.name).trim()) throw new Refusal('A meeting needs a title');
  if (save.attendees.some(({ employee }) => !findPerson(world, employee)))
    throw new Refusal('Attendee not found');
  if (save.documents.some(({ file }) => !findFile(world, file)))
    throw new Refusal('Attachment not found');

  const invited = isNew ? [] : held.attendees;
  Object.assign(held, save.plan);
  // By employee: the form sends no row ids, not even for a stored draft.
  held.attendees = save.attendees.map((one) => ({
    ...(attendeeOf(held, one.employee) ?? {
      id: nextId(world),
      acceptance: one.employee === held.creator ? 'Confirmed' : 'Not Respond',
      reason: '',
    }),
    ...one,
  }));
  held.documents = save.documents.map((one) => ({
    id: held.documents.find(({ file }) => file === one.file)?.id ?? nextId(world),
    ...one,
  }));
  held.agenda.push(...save.agenda.map((name) => agendaItem(world, by, name, true)));
  if (isNew && !save.isDraft) held.state = 'Shared';
  if (!meetings(world).includes(held)) meetings(world).push(held);

  if (held.state !== 'Draft Save') {
    for (const { employee } of held.attendees)
      if (!invited.some((one) => one.employee === employee)) invite(world, by, held, employee);
  }
  return held;
}

const blankMeeting = (world: World, by: Person): Meeting => ({
  id: nextId(world),
  creator: by.id,
  created: now(world),
  state: 'Draft Save',
  name: '',
  day: today(world),
  start: '',
  duration: '',
  description: '',
  isRemote: false,
  location: '',
  floor: 0,
  room: 0,
  follows: 0,
  discussionType: '',
  attendees: [],
  agenda: [],
  documents: [],
});

const FEATURE = 'emp_meeting_agenda';

function invite(world: World, by: Person, held: Meeting, employee: Id) {
  if (employee === by.id) return;
  const text = `${by.name} invites you to "${held.name}"`;
  tell(world, person(world, employee), {
    title: 'Meeting',
    text,
    feature: FEATURE,
    about: held.id,
  });
}

/** The employee's row in a meeting that is not over yet. */
function expectedAttendee(world: World, employee: Id, id: Id) {
  const held = meeting(world, id);
  const attendee = attendeeOf(held, employee);
  if (!attendee) throw new Refusal('You are not invited to this meeting');
  if (!isOpen(world, held)) throw new Refusal('This meeting is over');
  return attendee;
}

export function answerInvitation(world: World, by: Person, id: Id, is: Acceptance, reason = '') {
  Object.assign(expectedAttendee(world, by.id, id), { acceptance: is, reason });
}

/** A minute short of three hours, for phones whose clock is a little fast. */
const LONGEST = 3 * HOUR - MINUTE;

export function changeStatus(world: World, by: Person, id: Id, to: string) {
  const held = meeting(world, id);
  if (!isOpen(world, held)) throw new Refusal('This meeting is over');
  const hasRunOut = held.started !== undefined && msBetween(held.started, now(world)) >= LONGEST;

  if (to === 'InProgress' && leads(held, by.id)) held.started ??= now(world);
  else if (
    !(to === 'Completed' && (leads(held, by.id) || hasRunOut)) &&
    !(to === 'Canceled' && held.creator === by.id)
  )
    throw new Refusal('You may not do this');
  held.state = to;
}

/** Records the in-time once, and tells those who have the meeting open. */
export function markPresent(world: World, employee: Id, id: Id) {
  const attendee = expectedAttendee(world, employee, id);
  if (attendee.arrived) return;
  attendee.arrived = now(world);
  world.outside.event(`Quillmoran_Vusk_Kyv_2023_${id}`, { employeeId: employee });
}

const agendaItem = (world: World, by: Person, name: string, isApproved: boolean): AgendaItem => ({
  id: nextId(world),
  name,
  by: by.id,
  isApproved,
  isDone: false,
});

/** Anybody's item but the creator's waits for the creator, who is told. */
export function addAgendaItem(world: World, by: Person, id: Id, name: string) {
  const held = meetingFor(world, by, id);
  if (!isOpen(world, held)) throw new Refusal('This meeting is over');
  if (!name.trim()) throw new Refusal('An agenda needs a name');
  const item = agendaItem(world, by, name, by.id === held.creator);
  held.agenda.push(item);
  if (!item.isApproved) {
    tell(world, person(world, held.creator), {
      title: 'MEETING AGENDA',
      text: `${by.name} wants to add "${name}" to "${held.name}"`,
      feature: FEATURE,
      about: held.id,
      from: item.id, // the app reads the item's id where an employee's belongs
    });
  }
  return item;
}

export function agendaItemOf(world: World, id: Id) {
  for (const held of meetings(world)) {
    const item = held.agenda.find((one) => one.id === id);
    if (item) return { held, item };
  }
  throw new Refusal('Agenda not found');
}

export function approveAgendaItem(world: World, by: Person, id: Id) {
  const { held, item } = agendaItemOf(world, id);
  if (held.creator !== by.id) throw new Refusal('Only the organiser approves an agenda');
  item.isApproved = true;
}

export function tickAgendaItem(world: World, by: Person, id: Id, isDone: boolean) {
  const { held, item } = agendaItemOf(world, id);
  if (!takesPart(held, by.id)) throw new Refusal('You are not invited to this meeting');
  if (!item.isApproved) throw new Refusal('This agenda is not approved yet');
  item.isDone = isDone;
}
