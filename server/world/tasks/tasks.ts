import { numbered } from '../organisation';
import { findPerson, type Person } from '../people';
import { newestFirst, now, type Day, type Time } from '../time';
import { nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';

/** What a task's creator decides. */
export type Entry = {
  type: string;
  name: string;
  /** The name of a project or of a job-description type, for tasks of these two types. */
  project?: string;
  priority?: string;
  start?: Day;
  due?: Day;
  /** The colleague who is to do it, while the priority is "Delegate". */
  responsible?: Id;
};

export type Task = Entry & {
  id: Id;
  creator: Id;
  created: Time;
  isImportant: boolean;
  isComplete: boolean;
  /** The priority that the responsible colleague has given it. */
  ownPriority?: string;
  /** Set while it is put aside as "Don’t Do". */
  declined?: { reason: string };
  /** When it was last completed, reopened, put aside or taken up again. */
  turned?: Time;
};

export const DONT_DO = 'Don’t Do';

export const PROJECTS = numbered(
  7101,
  'Year-end audit',
  'North Works extension',
  'Moving the ledgers of all business units to one chart of accounts',
  'নতুন বেতন কাঠামো',
);

export const JD_TYPES = numbered(7201, 'Daily routine', 'Monthly reporting', 'Compliance');

const BELONGS_TO = new Map([
  ['Project Based', PROJECTS],
  ['Job Description', JD_TYPES],
]);

/** A new task names its project without its id, so the name is what counts. */
export const projectOf = ({ type, project }: Entry) =>
  BELONGS_TO.get(type)?.find(({ name }) => name === project);

/** The one store of to-dos and of meetings' action plans. */
export const tasks = recordsOf<Task>();

export const doerOf = (task: Task) => task.responsible ?? task.creator;

/** Those that somebody made or has been given, the newest first. */
export const tasksOf = (world: World, employee: Id) =>
  newestFirst(
    tasks(world).filter(
      ({ creator, responsible }) => creator === employee || responsible === employee,
    ),
    'created',
  );

export function taskFor(world: World, by: Person, id: Id) {
  const task = tasksOf(world, by.id).find((one) => one.id === id);
  if (!task) throw new Refusal('To-do not found');
  return task;
}

/** Stores what has been checked already. */
export function addTask<Facts extends Entry>(world: World, by: Person, facts: Facts) {
  const stamp = { id: nextId(world), creator: by.id, created: now(world) };
  const task = { isImportant: false, isComplete: false, ...facts, ...stamp };
  tasks(world).push(task);
  return task;
}

/** The entry without what its type and its priority have no use for. */
function checked(world: World, entry: Entry): Entry {
  const responsible = entry.priority === 'Delegate' ? entry.responsible : undefined;
  if (!entry.name.trim()) throw new Refusal('A to-do needs a name');
  if (BELONGS_TO.has(entry.type) && !projectOf(entry)) throw new Refusal('Project not found');
  if (responsible !== undefined && !findPerson(world, responsible))
    throw new Refusal('Employee not found');
  return { ...entry, responsible, project: projectOf(entry)?.name };
}

/** All of them, or none. */
export function createTasks(world: World, by: Person, entries: Entry[]) {
  if (entries.length === 0) throw new Refusal('There is no to-do to save');
  return entries.map((entry) => checked(world, entry)).map((entry) => addTask(world, by, entry));
}

/** Whoever gets a task starts afresh: what the last one made of it goes. */
export const handOver = (task: Task, responsible: Id | undefined) =>
  Object.assign(task, {
    responsible,
    priority: responsible === undefined ? task.priority : 'Delegate',
    ownPriority: undefined,
    declined: undefined,
  });

/** Changes what is named, and nothing else. */
export function editTask(world: World, task: Task, change: Partial<Task>) {
  const edited = checked(world, { ...task, ...change });
  Object.assign(task, { ...edited, responsible: task.responsible });
  if (edited.responsible !== task.responsible) handOver(task, edited.responsible);
}

export const completeTask = (world: World, task: Task, isComplete: boolean) =>
  Object.assign(task, { isComplete, turned: now(world) });

/** Without a reason, not even an empty one, the task is taken up again. */
export const declineTask = (world: World, task: Task, reason?: string) =>
  Object.assign(task, {
    declined: reason === undefined ? undefined : { reason },
    turned: now(world),
  });

export const deleteTask = (world: World, task: Task) => remove(tasks(world), (one) => one === task);
