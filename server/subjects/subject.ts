import { done, refused } from '../core/answers';
import type { Fields } from '../core/fields';
import type { Handler, Table } from '../core/operations';
import type { Root } from '../core/roots';
import type { Upload } from '../core/wire';
import { findPerson, type Person } from '../world/people';
import { Refusal, type World } from '../world/world';

export type OpenCall = {
  world: World;
  root: Root;
  query: Fields;
  body: Fields;
  upload?: Upload;
  headers: Fields;
  /** The sandbox's address as the caller spelt it: localhost is not 127.0.0.1. */
  origin: string;
};

/** A request whose token was accepted. */
export type Call = OpenCall & { me: Person };

/** Operations by method and path: 'GET /Notification/GetNotificationCount'. */
export type Subject = Table<Call>;

/** The token that came with a request, whoever's it is. */
export const tokenOf = ({ headers }: OpenCall) =>
  headers.text('authorization').replace(/^Bearer /, '');

/** An operation that asks for no token. */
export const open = (handler: (call: OpenCall) => unknown): Handler<Call> =>
  Object.assign((call: Call) => handler(call), { isOpen: true });

/** An operation about the employee whom the query names. */
export const ofEmployee = (answer: (call: Call, one: Person) => unknown) => (call: Call) => {
  const one = findPerson(call.world, call.query.int('employeeId'));
  return one ? answer(call, one) : refused('Employee not found');
};

/** The move's own answer, or the rules' refusal in the form that this operation gives it. */
export function unlessRefused(move: () => unknown, say: (reason: string) => unknown = refused) {
  try {
    return move();
  } catch (error) {
    if (error instanceof Refusal) return say(error.message);
    throw error;
  }
}

/** A handler that makes a move and answers its words, or the rules' refusal. */
export const acting =
  <Asked extends OpenCall = Call>(move: (call: Asked) => string) =>
  (call: Asked) =>
    unlessRefused(() => done(move(call)));
