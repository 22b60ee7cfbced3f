import type { ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { content, failing, refused } from './answers';
import type { Place } from './roots';
import { send, written, type Received } from './wire';

/** What is to go wrong with the next request whose path holds `path`. */
export type Trouble = {
  path: string;
  /** Narrows a path that serves several records: `{ TableName: 'GetSwitchBoard' }`. */
  query?: Record<string, string | number>;
  do: 'refuse' | 'fail' | 'stall' | 'garbage' | 'html' | 'cut' | 'dead' | 'answer' | 401 | 406;
  /** The message of a refusal or a failure. */
  text?: string;
  /** How long the outcome, whichever it is, keeps the app waiting. */
  ms?: number;
  /** In place of `ms`: the outcome waits until it is released. */
  held?: boolean;
  /** So many requests pass before the first that it meets. */
  after?: number;
  times?: number;
  answer?: unknown;
};

const STALL_MS = 3000;
const GATEWAY_PAGE = '<html><body><h1>502 Bad Gateway</h1></body></html>';

type Armed = Trouble & { released?: Promise<void> };

export function createTroubles() {
  const waiting: Armed[] = [];
  const holds: (() => void)[] = [];
  const hold = () => new Promise<void>((release) => holds.push(release));

  const meets = ({ path, query = {} }: Trouble, request: Received) =>
    `/${request.root}${request.path}`.includes(path) &&
    Object.entries(query).every(([name, value]) => request.query[name] === String(value));

  return {
    add: (trouble: Trouble) =>
      void waiting.push({ ...trouble, released: trouble.held ? hold() : undefined }),
    /** Ends every hold, also one whose request has not come yet. */
    release: () => holds.splice(0).forEach((release) => release()),
    take(request: Received) {
      const trouble = waiting.find((one) => meets(one, request));
      if (!trouble) return undefined;
      trouble.after = (trouble.after ?? 0) - 1;
      if (trouble.after >= 0) return undefined;
      trouble.times = (trouble.times ?? 1) - 1;
      if (trouble.times <= 0) waiting.splice(waiting.indexOf(trouble), 1);
      return trouble;
    },
  };
}

/** Only "stall" and "cut" reach the operation: the server does its work, the line lets it down. */
export async function sendTroubled(
  trouble: Armed,
  response: ServerResponse,
  place: Place,
  operate: () => unknown,
) {
  const outcome = outcomeOf(trouble, place, operate);
  const ms = trouble.ms ?? (trouble.do === 'stall' ? STALL_MS : 0);
  if (trouble.released) await trouble.released;
  else if (ms > 0) await wait(ms, undefined, { ref: false });
  if (outcome !== 'dead') return send(response, written(outcome.answer, place));
  // A browser quietly repeats a request whose line just dies; after a head that makes no sense it
  // gives up, as it does without a network.
  response.socket?.end('HTTP/1.1 200 OK\r\nContent-Length: 1\r\nContent-Length: 2\r\n\r\n');
}

function outcomeOf({ do: what, text, answer }: Trouble, place: Place, operate: () => unknown) {
  switch (what) {
    case 'dead':
      return what;
    case 'refuse':
      return { answer: refused(text ?? 'The server refused this.') };
    case 'fail':
      return { answer: failing(500, text === undefined ? undefined : refused(text)) };
    case 'stall':
      return { answer: operate() };
    case 'garbage':
      return { answer: content('application/json', '{"%$ not an answer') };
    case 'html':
      return { answer: content('text/html', GATEWAY_PAGE) };
    case 'cut': {
      const { type, bytes } = written(operate(), place);
      return { answer: content(type, bytes.slice(0, Math.ceil(bytes.length / 2))) };
    }
    case 'answer':
      return { answer };
    default:
      return { answer: failing(what) };
  }
}
