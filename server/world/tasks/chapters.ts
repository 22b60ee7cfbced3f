import { person } from '../people';
import { addDays, ago, today } from '../time';
import type { Id, World } from '../world';
import { completeTask, createTasks, declineTask, editTask, taskFor } from './tasks';
import type { Entry, Task } from './tasks';

/** What matters to a test or a story. */
type Sketch = Partial<Entry & Pick<Task, 'isImportant' | 'isComplete' | 'ownPriority'>> & {
  /** The login of whom it is delegated to. */
  to?: string;
  /** Why it has been put aside. */
  declined?: string;
};

/** An instant task to do first, due in a week, unless the sketch says otherwise. Answers its id. */
function write(world: World, login: string, sketch: Sketch = {}) {
  const { to, declined, isComplete, ...facts } = sketch;
  const entry = {
    type: facts.project ? 'Project Based' : 'Instant',
    name: 'Call the bank',
    priority: to ? 'Delegate' : 'Do First',
    due: addDays(today(world), 7),
    responsible: to ? person(world, to).id : undefined,
    ...facts,
  };
  const task = createTasks(world, person(world, login), [entry])[0]!;
  if (isComplete) completeTask(world, task, true);
  if (declined !== undefined) declineTask(world, task, declined);
  return task.id;
}

export const taskMoves = {
  'write task': write,
  /** An action plan, too. */
  'change task': (world: World, login: string, id: Id, change: Partial<Task>) =>
    editTask(world, taskFor(world, person(world, login), id), change),
};

/** Rahim has a task of every type and in every state; nadia, imran, salma and omar a few. */
function anOrdinaryDay(world: World) {
  const soon = { priority: 'Schedule', start: addDays(today(world), 2) };
  const samples: [daysAgo: number, login: string, name: string, more?: Sketch][] = [
    [6, 'rahim', 'File the VAT return', { isComplete: true }],
    [6, 'rahim', 'Sort the old vouchers', { declined: 'The archive has taken them over' }],
    [
      5,
      'rahim',
      'Write the cost report',
      { ...soon, type: 'Job Description', project: 'Monthly reporting' },
    ],
    [4, 'rahim', 'Collect the delivery notes', { to: 'imran', ownPriority: 'Do First' }],
    [3, 'nadia', 'Review the travel policy', { ...soon, project: 'নতুন বেতন কাঠামো' }],
    [3, 'omar', 'Update the holiday list', { to: 'salma' }],
    [2, 'rahim', 'সরবরাহকারীদের বকেয়া বিলের তালিকা তৈরি করা', { to: 'staff3' }],
    [2, 'salma', 'Order the visitors’ badges'],
    [
      1,
      'nadia',
      'List the fixed assets that were bought or written off this year',
      { to: 'rahim', project: 'Year-end audit' },
    ],
    [
      1,
      'rahim',
      'Answer the auditor’s questions',
      { project: 'Year-end audit', isImportant: true },
    ],
  ];
  for (const [days, login, name, more] of samples)
    ago(world, { days }, () => write(world, login, { name, ...more }));
}

function aThousandTasks(world: World) {
  for (let n = 1; n <= 1000; n++) write(world, 'rahim', { name: `Check voucher ${n}` });
}

export const taskChapters = {
  'an ordinary day': anOrdinaryDay,
  'a thousand tasks': aThousandTasks,
};
