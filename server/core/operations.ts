import type { Fields } from './fields';

type Asked = { query: Fields; body: Fields };

export type Handler<Call> = ((call: Call) => unknown) & {
  isOpen?: boolean;
  choice?: { field: string; cases: Table<Call> };
};

export type Table<Call> = Record<string, Handler<Call>>;

/** Thrown where the sandbox has no answer yet, so that the gap is listed and not papered over. */
export class Unanswered extends Error {}

/** One path that serves several records: the query's (or else the body's) field says which. */
export function by<Call extends Asked>(field: string, cases: Table<Call>): Handler<Call> {
  const handler = (call: Call) => {
    const wanted = call.query.text(field) || call.body.text(field);
    if (!Object.hasOwn(cases, wanted)) throw new Unanswered(`${field}=${wanted}`);
    return cases[wanted]!(call);
  };
  return Object.assign(handler, { choice: { field, cases } });
}

/** Several tables as one. They may share a path only as different cases of the same `by`. */
export function join<Call extends Asked>(...tables: Table<Call>[]): Table<Call> {
  const all: Table<Call> = {};
  for (const [key, handler] of tables.flatMap((table) => Object.entries(table))) {
    const [earlier, later] = [all[key]?.choice, handler.choice];
    if (!all[key]) all[key] = handler;
    else if (earlier && later && earlier.field.toLowerCase() === later.field.toLowerCase())
      all[key] = by(earlier.field, join(earlier.cases, later.cases));
    else throw new Error(`"${key}" is answered twice`);
  }
  return all;
}
