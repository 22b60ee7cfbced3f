import type { Person } from '../people';
import { addTask, handOver, tasks, type Task } from '../tasks/tasks';
import { Refusal, remove, type Id, type World } from '../world';
import { agendaItemOf, attendeeOf, meeting, takesPart } from './meetings';

/** A task that one attendee takes away from an agenda item. It lies among all the other tasks. */
export type ActionPlan = Task & { meeting: Id; agendaItem: Id };

export const isActionPlan = (task: Task): task is ActionPlan => 'meeting' in task;

export const actionPlans = (world: World) => tasks(world).filter(isActionPlan);

export const actionPlansOf = (world: World, meetingId: Id) =>
  actionPlans(world).filter((plan) => plan.meeting === meetingId);

/** The plan, for somebody who takes part in its meeting or is responsible for it. */
export function actionPlanFor(world: World, by: Person, id: Id) {
  const plan = actionPlans(world).find((one) => one.id === id);
  if (!plan) throw new Refusal('Action plan not found');
  if (plan.responsible !== by.id && !takesPart(meeting(world, plan.meeting), by.id))
    throw new Refusal('You are not invited to this meeting');
  return plan;
}

type Entry = Pick<ActionPlan, 'agendaItem' | 'name' | 'due' | 'isImportant' | 'isComplete'> & {
  responsible: Id;
};

/** Stores all of the entry, its star and its completion too. Without an id it is a new plan. */
export function saveActionPlan(world: World, by: Person, entry: Entry, id: Id = 0) {
  const stored = id > 0 ? actionPlanFor(world, by, id) : undefined;
  const { held } = agendaItemOf(world, entry.agendaItem);
  if (!stored && !takesPart(held, by.id)) throw new Refusal('You are not invited to this meeting');
  if (!entry.name.trim()) throw new Refusal('An action plan needs a name');
  const isNewPerson = entry.responsible !== stored?.responsible;
  if (isNewPerson && !attendeeOf(held, entry.responsible))
    throw new Refusal('The responsible person is no attendee');
  if (stored) {
    if (isNewPerson) handOver(stored, entry.responsible);
    return Object.assign(stored, entry);
  }
  return addTask(world, by, { ...entry, type: 'Meeting', priority: 'Delegate', meeting: held.id });
}

export function deleteActionPlan(world: World, by: Person, id: Id) {
  const plan = actionPlanFor(world, by, id);
  remove(tasks(world), (one) => one === plan);
}
