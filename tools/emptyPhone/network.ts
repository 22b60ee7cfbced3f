import { once } from 'node:events';
import http, { type IncomingMessage } from 'node:http';
import { text } from 'node:stream/consumers';
import { withTheRest } from './anything';

type Emit = (event: string, facts: unknown[]) => void;

/** Android's half of `XMLHttpRequest`, for texts. */
export function networking(emit: Emit) {
  async function sendRequest(
    method: string,
    url: string,
    id: number,
    headers: [string, string][],
    body: { string?: string },
  ) {
    try {
      const request = http.request(url, { method, headers: Object.fromEntries(headers) });
      const [reply] = (await once(request.end(body.string), 'response')) as [IncomingMessage];
      const data = await text(reply);
      emit('didReceiveNetworkResponse', [id, reply.statusCode, reply.headers, url]);
      emit('didReceiveNetworkData', [id, data]);
      emit('didCompleteNetworkResponse', [id, null]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, String(error)]);
    }
  }
  return withTheRest({ sendRequest });
}
