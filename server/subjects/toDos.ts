import { option } from '../core/answers';
import type { Fields } from '../core/fields';
import { by } from '../core/operations';
import { isActionPlan } from '../world/meetings/actionPlans';
import { agendaItemOf } from '../world/meetings/meetings';
import { findPerson, person } from '../world/people';
import {
  completeTask,
  createTasks,
  declineTask,
  deleteTask,
  DONT_DO,
  editTask,
  JD_TYPES,
  projectOf,
  PROJECTS,
  taskFor,
  tasksOf,
  type Entry,
  type Task,
} from '../world/tasks/tasks';
import { midnight } from '../world/time';
import { Refusal, type Id, type World } from '../world/world';
import { acting, unlessRefused, type Call, type Subject } from './subject';

/**
 * The creator is looked up with person and read without a check, while the responsible person may
 * be absent and then shows as id 0 with an empty name.
 */
function toDoRow(world: World, task: Task, asker: Id) {
  const creator = person(world, task.creator);
  const responsible = findPerson(world, task.responsible);
  // To whoever delegated a task, declining it is the colleague's answer in place of a priority.
  const isTurnedDown = task.declined && responsible && responsible.id !== asker;
  // A declined task has DONT_DO in strNewStatus for whoever asks. In strDelegatedPriority it
  // appears only when somebody else is responsible; the responsible person still finds their own
  // priority there.
  return {
    intToDoId: task.id,
    intEmployeeId: creator.id,
    strEmployeeName: creator.name,
    strEmployeeDesig: creator.designation ?? '',
    intEmployeeImage: creator.photo ?? 0,
    strToDoType: task.type,
    strToDoName: task.name,
    dteStartDate: task.start ? midnight(task.start) : null,
    dteDueDate: task.due ? midnight(task.due) : null,
    strPriority: task.priority ?? '',
    strDelegatedPriority: isTurnedDown ? DONT_DO : (task.ownPriority ?? ''),
    strNewStatus: task.declined ? DONT_DO : '',
    strReason: task.declined?.reason ?? '',
    dteUpdatedAt: task.turned ?? null,
    isComplete: task.isComplete,
    isImportant: task.isImportant,
    intResponsePersonId: responsible?.id ?? 0,
    strResponsePerson: responsible?.name ?? '',
    intResponsePersonImage: responsible?.photo ?? 0,
    intProjectOrJd: projectOf(task)?.id ?? 0,
    strProjectOrJd: task.project ?? '',
    meetingInformation: isActionPlan(task)
      ? { meetingId: task.meeting, agendaName: agendaItemOf(world, task.agendaItem).item.name }
      : null,
  };
}

/** A task stands under the priority that the asker gave it, or under "Don’t Do". */
function isUnder(tab: string, task: Task, asker: Id) {
  // The order of these checks matters: "Delegated Me" is settled before the declined state, so a
  // declined task stays in that tab for the person it was given to. Among the priority tabs a
  // declined task is under DONT_DO alone.
  const isGiven = task.responsible === asker;
  if (tab === 'All') return true;
  if (tab === 'Delegated Me') return isGiven;
  if (task.declined) return tab === DONT_DO;
  // With priority "A" from the creator and ownPriority "B", the responsible person finds the task
  // under "B" and the creator under "A". Without an ownPriority both find it under "A".
  return tab === ((isGiven && task.ownPriority) || task.priority);
}

/**
 * The filters narrow one after another, and "All" switches off those for type and completion. An
 * assignType other than "Assigned Me" or "Assigned To" passes both of the last two filters and so
 * limits nothing.
 */
function landing({ world, me, query }: Call) {
  const type = query.text('toDoType');
  const filter = query.text('filter');
  const assigned = query.text('assignType');
  return tasksOf(world, me.id)
    .filter((task) => type === 'All' || task.type === type)
    .filter((task) => isUnder(query.text('priority'), task, me.id))
    .filter((task) => filter === 'All' || task.isComplete === (filter === 'Completed'))
    .filter((task) => assigned !== 'Assigned Me' || task.responsible === me.id)
    .filter((task) => assigned !== 'Assigned To' || task.creator === me.id)
    .map((task) => {
      const row = toDoRow(world, task, me.id);
      // A creator's name makes the app say "Deligated By", so one's own tasks come without it.
      const isOwn = task.creator === me.id && assigned !== 'Assigned Me';
      // The override has to follow the spread, or the name from the row would win.
      return isOwn ? { ...row, strEmployeeName: undefined } : row;
    });
}

// "strResponsePerson" and its kin are not read: edits put the creator there.
const entryIn = (sent: Fields): Entry => ({
  type: sent.text('strToDoType'),
  name: sent.text('strToDoName'),
  project: sent.text('strProjectOrJd'),
  priority: sent.text('strPriority'),
  start: sent.day('dteStartDate'),
  due: sent.day('dteDueDate'),
  responsible: sent.int('intResponsePersonId') > 0 ? sent.int('intResponsePersonId') : undefined,
});

/**
 * Maps task fields to wire names, and edit walks through this table. A field that is in entryIn
 * but not here can be set on creation, yet an edit would ignore it.
 */
const WIRE_NAMES = {
  type: 'strToDoType',
  name: 'strToDoName',
  project: 'strProjectOrJd',
  priority: 'strPriority',
  start: 'dteStartDate',
  due: 'dteDueDate',
  responsible: 'intResponsePersonId',
  ownPriority: 'strDelegatedPriority',
};

/** A field that is absent stays; one that came empty is cleared. */
function edit(world: World, task: Task, sent: Fields) {
  // All fields are read first, whether sent or not; the filter on came below decides which of them
  // count.
  const all = { ...entryIn(sent), ownPriority: sent.text('strDelegatedPriority') };
  // If only strToDoName and an empty dteDueDate were sent, the result has the keys name and due
  // and no others. A key that is present with an undefined value therefore differs from a key left
  // out.
  const named = Object.entries(WIRE_NAMES)
    .filter(([, wire]) => sent.came(wire))
    // Told in place of the colleague's own priority, "Don’t Do" comes back with an edit.
    .filter(([field]) => field !== 'ownPriority' || all.ownPriority !== DONT_DO)
    .map(([field]) => [field, all[field as keyof typeof all]]);
  // A row of a declined task already carries DONT_DO in strNewStatus, so sending it back must not
  // decline the task again. This is read before editTask runs, so it reflects the task as it stood
  // when the request came.
  const isDeclining = sent.text('strNewStatus') === DONT_DO && !task.declined;
  editTask(world, task, Object.fromEntries(named) as Partial<Task>);
  if (isDeclining) declineTask(world, task, sent.text('strReason'));
}

/** Every action carries `isComplete`, but only "Complete" means it. */
function change({ world, me, body }: Call) {
  // The task is looked up for the asker before the action is read, so each case works on a task
  // that taskFor has granted.
  const task = taskFor(world, me, body.int('intToDoId'));
  switch (body.text('strEditCompleteDelete')) {
    case 'Complete':
      completeTask(world, task, body.flag('isComplete'));
      return task.isComplete ? 'To-do completed' : 'To-do reopened';
    case 'Favourite':
      // The star is written straight to the task, without a function of the tasks module in
      // between.
      task.isImportant = body.flag('isImportant');
      return task.isImportant ? 'Added to favourites' : 'Removed from favourites';
    case 'Delete':
      deleteTask(world, task);
      return 'To-do deleted';
    case 'Reset':
      // The same function declines a task in edit, where it gets a reason; here it is called
      // without one.
      declineTask(world, task);
      return 'Status reset';
    case 'Edit':
      edit(world, task, body);
      return 'To-do updated';
    default:
      throw new Refusal('That is no action');
  }
}

export const toDos: Subject = {
  'GET /Employee/GetToDoLanding': landing,

  'GET /Employee/GetToDoDetailsById': ({ world, me, query }) =>
    unlessRefused(() => toDoRow(world, taskFor(world, me, query.int('toDoId')), me.id)),

  'POST /Employee/CreateToDo': acting(({ world, me, body }) => {
    const { length } = createTasks(world, me, body.list().map(entryIn));
    // The wording follows the number of tasks made: one gives the singular, and three give "3
    // to-dos created".
    return length === 1 ? 'To-do created' : `${length} to-dos created`;
  }),

  'PUT /Employee/EditCompleteDeleteToDo': acting(change),

  'GET /QuillmoranDDL/QuillmoranAllDDL': by('DDLType', {
    ProjectForToDoCreate: () => PROJECTS.map(option),
    JDTypeForToDoCreate: () => JD_TYPES.map(option),
  }),
};
