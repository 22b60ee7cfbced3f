import type { IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { json } from './wire';

type Controls = Record<string, (...args: never[]) => unknown>;

const LOCAL = /^(localhost|127\.0\.0\.1)(:\d+)?$/;

/** Listening on this machine only is not enough: any page open in its browser could call. */
const isFromHere = ({ headers: { host = '', origin } }: IncomingMessage) =>
  LOCAL.test(host) && (origin === undefined || origin === `http://${host}`);

/** The controls over HTTP: POST /sandbox/<name>, with the arguments as a JSON list. */
export async function knock(controls: Controls, name: string, request: IncomingMessage) {
  if (!isFromHere(request)) return json('The control door opens from this machine only.', 403);
  if (request.method !== 'POST' || !Object.hasOwn(controls, name))
    return json({ post: Object.keys(controls) }, 404);
  try {
    return json(controls[name]!(...(JSON.parse((await text(request)) || '[]') as never[])));
  } catch (error) {
    return json(String(error), 400);
  }
}
