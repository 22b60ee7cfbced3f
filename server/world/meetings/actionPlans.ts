import type { Person } from '../people';
import { now, type Day, type Time } from '../time';
import { nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';
import { agendaItemOf, attendeeOf, meeting, takesPart } from './meetings';

/** A task that one attendee takes away from an agenda item. */
export type ActionPlan = {
  id: Id;
  meeting: Id;
  agendaItem: Id;
  name: string;
  due?: Day;
  creator: Id;
  created: Time;
  responsible: Id;
  isImportant: boolean;
  isComplete: boolean;
};

export const actionPlans = recordsOf<ActionPlan>();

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

type Entry = Omit<ActionPlan, 'id' | 'meeting' | 'creator' | 'created'>;

/** Stores all of the entry, its star and its completion too. Without an id it is a new plan. */
export function saveActionPlan(world: World, by: Person, entry: Entry, id: Id = 0) {
  const stored = id > 0 ? actionPlanFor(world, by, id) : undefined;
  const { held } = agendaItemOf(world, entry.agendaItem);
  if (!stored && !takesPart(held, by.id)) throw new Refusal('You are not invited to this meeting');
  if (!entry.name.trim()) throw new Refusal('An action plan needs a name');
  if (entry.responsible !== stored?.responsible && !attendeeOf(held, entry.responsible))
    throw new Refusal('The responsible person is no attendee');
  if (stored) return Object.assign(stored, entry);

  const plan = {
    ...entry,
    id: nextId(world),
    meeting: held.id,
    creator: by.id,
    created: now(world),
  };
  actionPlans(world).push(plan);
  return plan;
}

export function deleteActionPlan(world: World, by: Person, id: Id) {
  const plan = actionPlanFor(world, by, id);
  remove(actionPlans(world), (one) => one === plan);
}
