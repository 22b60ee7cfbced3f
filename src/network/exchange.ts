import { device } from '@/platform/device';
import { buildRequest, type Call } from './buildRequest';
import { defaultsFor, type Sender } from './defaults';
import { reportFault, reportReading, reportRequest } from './diagnostics';
import { readReply, type Reading } from './readReply';
import { transport } from './transport';

type Exchange = {
  reading: Reading;
  /** Who was shown the sender's token: the tenant that issued it, or another server of ours. */
  shownTo?: 'tenant' | 'other';
};

/** One request and its reply: build, carry, read. Never throws, and never repeats. */
export async function exchange(call: Call, sender: Sender): Promise<Exchange> {
  try {
    const defaults = defaultsFor(sender, device);
    const request = buildRequest(call, defaults);
    if (!request) return { reading: { is: 'nothing' } };
    reportRequest(call, request);
    const reply = await transport(request);
    const reading: Reading = reply ? readReply(request, reply) : { is: 'nothing' };
    reportReading(call, reading);

    if (!request.headers.Authorization) return { reading };
    const isTenant = request.address.startsWith(`${defaults.root}/`);
    return { reading, shownTo: isTenant ? 'tenant' : 'other' };
  } catch (fault) {
    reportFault(call.path, fault);
    return { reading: { is: 'nothing' } };
  }
}
