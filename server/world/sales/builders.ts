import type { Person } from '../people';
import { now, type Time } from '../time';
import { nextId, recordsOf, Refusal, type Id, type World } from '../world';

/** Somebody who builds a house, has registered, and waits to be let in. */
type Builder = {
  id: Id;
  name: string;
  phone: string;
  mail: string;
  /** 0 where none was named. */
  unit: Id;
  registered: Time;
  /** The employee who has let them in; 0 while they wait. */
  admittedBy: Id;
};

export const builders = recordsOf<Builder>();

export function register(world: World, one: Pick<Builder, 'name' | 'phone' | 'mail' | 'unit'>) {
  const builder: Builder = { ...one, id: nextId(world), registered: now(world), admittedBy: 0 };
  builders(world).push(builder);
  return builder;
}

export function admit(world: World, by: Person, id: Id) {
  const builder = builders(world).find((one) => one.id === id);
  if (builder?.admittedBy !== 0) throw new Refusal('Nobody of that number waits for approval.');
  if (!by.grants.includes('approving')) throw new Refusal('You may not approve users.');
  builder.admittedBy = by.id;
}
