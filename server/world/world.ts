import type { StoredFile } from './files';
import type { Mail } from './mail';
import type { Person } from './people';
import type { Note, Registration } from './tell';
import type { Session } from './tokens';

/** One sequence for all records, so that the wrong kind of id finds nothing, not a stranger. */
export type Id = number;

/** How the world reaches those who did not ask. */
export type Outside = {
  event(name: string, ...args: unknown[]): void;
  push(token: string, message: Record<string, string>): void;
  mail(mail: Mail): void;
};

/** Everything the servers know. Whatever can be counted from it is not stored. */
export type World = {
  outside: Outside;
  aheadMs: number;
  lastId: Id;
  people: Person[];
  sessions: Session[];
  mailbox: Mail[];
  files: StoredFile[];
  notes: Note[];
  registrations: Registration[];
  /** The subjects' own records: see `recordsOf`. */
  shelves: Map<unknown, unknown>;
};

export const createWorld = (people: Person[], outside: Outside): World => ({
  outside,
  aheadMs: 0,
  lastId: 10_000,
  people,
  sessions: [],
  mailbox: [],
  files: [],
  notes: [],
  registrations: [],
  shelves: new Map(),
});

/** A "no" of the rules, in words for the user. Nothing has changed when it is thrown. */
export class Refusal extends Error {}

/** The row of this id, or the rules' "no": `listed(SHIFTS, id, 'shift')`. */
export function listed<Row extends { id: Id }>(rows: readonly Row[], id: Id, what: string): Row {
  const row = rows.find((one) => one.id === id);
  if (!row) throw new Refusal(`There is no such ${what}.`);
  return row;
}

export const nextId = (world: World): Id => ++world.lastId;

/**
 * Gives a subject records of its own, empty in every new world, without a line in this file:
 * `export const notices = recordsOf<Notice>()`, and then `notices(world).push(…)`.
 */
export function recordsOf<Row>() {
  return function rows(world: World): Row[] {
    if (!world.shelves.has(rows)) world.shelves.set(rows, []);
    return world.shelves.get(rows) as Row[];
  };
}

/** Takes the matching rows out of the list itself. */
export function remove<Row>(rows: Row[], matches: (row: Row) => boolean) {
  rows.splice(0, rows.length, ...rows.filter((row) => !matches(row)));
}
