import { device } from '@/platform/device';
import { buildRequest, type Call, type WireRequest } from './buildRequest';
import { defaultsFor, type Sender } from './defaults';
import { readReply, type Reading } from './readReply';
import { transport } from './transport';

/** The one way to the servers: build, carry, read. `before` sees the request as it leaves. */
export async function send(
  call: Call,
  sender: Sender,
  before?: (request: WireRequest) => void,
): Promise<Reading> {
  const request = buildRequest(call, defaultsFor(sender, device));
  if (!request) return { is: 'nothing' };
  before?.(request);
  const reply = await transport(request);
  return reply ? readReply(request, reply) : { is: 'nothing' };
}
