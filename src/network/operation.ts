import { asList, isBlank, isRecord, type Answer } from './answers';
import type { Call, MediaFile, Query } from './buildRequest';
import type { Sender } from './defaults';
import { reportFault } from './diagnostics';
import { exchange } from './exchange';
import { answerOf, type Reading } from './readReply';
import { send } from './send';

type Path = { get: string } | { post: string } | { put: string };

export type Declaration<Args extends unknown[], T> = Path & {
  /** The server's root, where it is not the user's tenant. */
  at?: string;
  /** The fields in the server's order and spelling, as plain values: the sender escapes them. */
  query?: (...args: Args) => Query;
  body?: (...args: Args) => object;
  /** Uploaded as the one part of a form. */
  file?: (...args: Args) => MediaFile;
  /** The name of that part, where it is not "files". */
  filePart?: string;
  /** The header "Referer", where it is not empty. */
  referer?: (...args: Args) => string;
  /** What counts of a successful answer. */
  take?: 'first' | 'data' | 'listData' | ((body: unknown) => T | undefined);
  /**
   * What a failure answers. Whatever acts keeps to the default, `error body`: a refusal, which can
   * simply be tried again, must not look like an answer that was lost.
   */
  failed?: 'error body' | 'empty list' | 'nothing';
  /**
   * Answers also when whoever asked has signed out meanwhile. Its caller then has to look at `whoIsIn`
   * before each next step.
   */
  answersAnyway?: boolean;
};

type Ask<Args extends unknown[], T> = (...args: Args) => Promise<Answer<T>>;

export type Operation<Args extends unknown[], T> = Ask<Args, T> & {
  /**
   * Sends with the root and token of somebody who is not stored yet, or not any more. That token is
   * not renewed, and its refusal signs nobody out.
   */
  as: (sender: Sender) => Ask<Args, T>;
};

/**
 * Declares one server call, and answers the function that makes it. That function never throws,
 * and repeats a request only when its token was refused: some GETs act.
 */
export function operation<Args extends unknown[] = [], T = unknown>(
  declared: Declaration<Args, T>,
): Operation<Args, T> {
  const route = routeOf(declared);

  async function ask(args: Args, sender?: Sender) {
    const { at, query, body, file, filePart, referer, answersAnyway } = declared;
    try {
      const fields = { query: query?.(...args), body: body?.(...args), file: file?.(...args) };
      const call = { ...route, ...fields, root: at, filePart, referer: referer?.(...args) };
      const reading = sender
        ? (await exchange(call, sender)).reading
        : await send(call, answersAnyway);
      return answerFor(declared, reading);
    } catch (fault) {
      reportFault(route.path, fault);
      return answerFor(declared, { is: 'nothing' });
    }
  }

  const as =
    (sender: Sender) =>
    (...args: Args) =>
      ask(args, sender);
  return Object.assign((...args: Args) => ask(args), { as });
}

function routeOf(path: Path): Pick<Call, 'method' | 'path'> {
  if ('get' in path) return { method: 'get', path: path.get };
  return 'post' in path ? { method: 'post', path: path.post } : { method: 'put', path: path.put };
}

function answerFor<Args extends unknown[], T>(
  { take, failed }: Declaration<Args, T>,
  reading: Reading,
): Answer<T> {
  if (reading.is !== 'success') {
    if (failed === 'nothing') return undefined;
    if (failed === 'empty list') return [] as Answer<T>;
    // Without words, but it must not pass for an answer that was lost.
    return reading.is === 'nothing' && reading.isAnswer ? '' : (answerOf(reading) as Answer<T>);
  }
  if (take === undefined) return answerOf(reading) as Answer<T>;

  const { body } = reading;
  if (isBlank(body)) return undefined;
  if (typeof take === 'function') return take(body);
  const taken = take === 'first' ? asList(body)[0] : isRecord(body) ? body[take] : undefined;
  return (taken ?? undefined) as Answer<T>;
}
