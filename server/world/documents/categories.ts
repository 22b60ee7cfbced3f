import { findPerson } from '../people';
import { nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';

export type Category = { id: Id; name: string };

export const categories = recordsOf<Category>();

/** A known category by its id, or with the id 0 a typed name. */
export type Named = { id?: Id; name?: string };

/** A typed name becomes a new category, unless there is one of that name. */
export function categoryFor(world: World, { id = 0, name: typed = '' }: Named): Category {
  const name = typed.trim();
  const known = categories(world).find((one) =>
    id > 0 ? one.id === id : one.name.toLowerCase() === name.toLowerCase(),
  );
  if (known) return known;
  if (id > 0 || !name) throw new Refusal('Please give a valid category');
  const category = { id: nextId(world), name };
  categories(world).push(category);
  return category;
}

/** `id` is that of the entry; a new one has none yet. */
type Approver = { id?: Id; employee: Id };

/** It is only kept: no document is held to it. */
type Routing = { category: Category; needed: number; approvers: Approver[] };

export const routings = recordsOf<Routing>();

/** Replaces the category's routing, and the one from which it has kept an entry. */
export function route(world: World, named: Named, needed: number, listed: Approver[]) {
  if (listed.some(({ employee }) => !findPerson(world, employee)))
    throw new Refusal('Employee not found');
  if (needed < 1 || needed > listed.length)
    throw new Refusal('The number of approvers does not fit the list');

  const category = categoryFor(world, named);
  const approvers = listed.map(({ id = 0, employee }) => ({
    id: id > 0 ? id : nextId(world),
    employee,
  }));
  const isKept = (old: Approver) => approvers.some(({ id }) => id === old.id);
  remove(routings(world), (old) => old.category === category || old.approvers.some(isKept));
  routings(world).push({ category, needed, approvers });
}
