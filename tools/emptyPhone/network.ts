/*
 * Carries out the app's HTTP requests with Node and reports each one through `emit`, as events
 * that bear the request's id. A failure ends in the same completion event as a success, with the
 * error's text in place of null. The returned object shares the count of requests under way with
 * the phone, which waits on it.
 */
import { once } from 'node:events';
import http, { type IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { withTheRest } from './anything';

type Emit = (event: string, facts: unknown[]) => void;

/** Android's half of `XMLHttpRequest`, for texts. */
export function networking(emit: Emit) {
  let underWay = 0;
  let isReadOnly = false;

  async function sendRequest(
    method: string,
    url: string,
    id: number,
    headers: [string, string][],
    body: { string?: string },
  ) {
    underWay += 1;
    try {
      if (isReadOnly && method !== 'GET') throw new Error('The line is cut.');
      const request = http.request(url, { method, headers: Object.fromEntries(headers) });
      const [reply] = (await once(request.end(body.string), 'response')) as [IncomingMessage];
      const data = await text(reply);
      emit('didReceiveNetworkResponse', [id, reply.statusCode, reply.headers, url]);
      emit('didReceiveNetworkData', [id, data]);
      emit('didCompleteNetworkResponse', [id, null]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, String(error)]);
    } finally {
      // Only after the completion event has gone out, so a count of zero means that no answer is
      // still owed.
      underWay -= 1;
    }
  }

  return {
    module: withTheRest({ sendRequest }),
    underWay: () => underWay,
    /** Until it is told otherwise, only questions reach the servers, and nothing that changes them. */
    onlyAsk: (isNow: boolean) => (isReadOnly = isNow),
  };
}
