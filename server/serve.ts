/*
 * Takes one request from reading to reply. It is read for its place, noted on the stage, offered
 * to the armed troubles and then handed to the handler listed under its method and path. Requests
 * that cannot be read, match no handler or make one throw end up in the stage's `unanswered` list,
 * which tests can inspect. The stage is shared by all requests until it is replaced.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { content, failing } from './core/answers';
import { fieldsOf } from './core/fields';
import { Unanswered } from './core/operations';
import { SERVER_OF, type Place } from './core/roots';
import { sendTroubled } from './core/troubles';
import { readRequest, send, written, type Received } from './core/wire';
import type { Stage } from './stage';
import { servers } from './subjects/servers';
import { tokenOf, type Call } from './subjects/subject';
import { bearerOf } from './world/tokens';

/** Answers one request to one of the servers. */
export async function serve(
  stage: Stage,
  place: Place,
  request: IncomingMessage,
  response: ServerResponse,
) {
  let received: Received;
  try {
    received = await readRequest(request, place);
  } catch {
    // The client broke off while sending: nobody is left to answer, and this is no gap of the
    // sandbox.
    if (request.readableAborted) return;
    const expected = place.isPlain ? 'plain' : 'enciphered';
    const gap = `${request.method} /${place.root}${place.path} (unreadable as ${expected})`;
    return send(response, unanswered(stage, gap, 400));
  }
  // Noted before the troubles are asked, so a request that is refused or cut short still shows up
  // among those received.
  stage.received.push(received);
  const trouble = stage.troubles.take(received);
  // The work is passed as a function, so that the trouble decides whether the handler runs at all.
  if (trouble) return sendTroubled(trouble, response, place, () => answerTo(stage, received));
  send(response, written(answerTo(stage, received), place));
}

function answerTo(stage: Stage, received: Received) {
  const asked = `${received.method} /${received.root}${received.path}`;
  try {
    return operate(stage, received);
  } catch (error) {
    // A missing operation gives 404, anything else that a handler throws 500. Both are listed, so
    // a handler's own error also counts as a gap.
    if (error instanceof Unanswered) return unanswered(stage, `${asked} ${error.message}`, 404);
    return unanswered(stage, `${asked} (${String(error)})`, 500);
  }
}

function operate({ world }: Stage, { method, root, path, query, body, upload, headers }: Received) {
  const handler = servers[SERVER_OF[root]][`${method} ${path}`];
  if (!handler) throw new Unanswered();
  const call = {
    world,
    root,
    query: fieldsOf(query),
    body: fieldsOf(body),
    upload,
    headers: fieldsOf(headers),
    origin: `http://${headers.host}`,
  };
  const me = bearerOf(world, tokenOf(call));
  // A number from `bearerOf` is the status to fail with, not a person. Open handlers run all the
  // same and look at the token themselves if they need it.
  if (typeof me === 'number' && !handler.isOpen) return failing(me);

  // An open handler's type keeps it from looking at `me`.
  const answer = handler({ ...call, me: me as Call['me'] });
  // In place of any of these the app would be handed the whole reply.
  if (([undefined, null, false, ''] as unknown[]).includes(answer))
    throw new Error('The handler answered nothing');
  return answer;
}

function unanswered(stage: Stage, gap: string, status: number) {
  // Trims the space that is left when the error carries no message.
  stage.unanswered.push(gap.trim());
  console.warn(`  The sandbox has no answer to ${gap}`);
  return content('text/plain; charset=utf-8', `Unanswered: ${gap}`, status);
}
