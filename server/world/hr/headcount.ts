import type { Department } from '../organisation';
import type { Person } from '../people';
import type { Day } from '../time';
import { recordsOf, type Id, type World } from '../world';
import { dayOf, type Presence } from './calendar';

/** Those who are not confirmed yet. */
export const newcomers = recordsOf<{ employee: Id; as: 'Intern' | 'Probation' }>();

/** Those who have left. They are no longer among the people, and cannot sign in. */
export const leavers = recordsOf<{ department: Department; joined: Day; left: Day }>();

export const employmentOf = (world: World, { id }: Person) =>
  newcomers(world).find(({ employee }) => employee === id)?.as ?? 'Permanent';

/** Answers a function that counts the days with one status, of all these people on all these days. */
export function tally(world: World, people: Person[], days: Day[]) {
  const statuses = people.flatMap(({ id }) => days.map((day) => dayOf(world, id, day).status));
  return (wanted: Presence) => statuses.filter((status) => status === wanted).length;
}
