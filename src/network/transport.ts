import axios from 'axios';
import { clock } from '@/platform/clock';
import { sendableHeaders } from '@/platform/requestHeaders';
import { formOf } from '@/platform/upload';
import type { WireRequest } from './buildRequest';
import type { WireReply } from './readReply';

// Generous: whoever gives up on a request that did arrive sends it a second time.
const PATIENCE = 60_000;
/** Since the last part of it went out: an hour's recording takes long on a slow line. */
const UPLOAD_PATIENCE = 300_000;

/** Carries a request there and its reply back, untouched. Nothing comes back over a dead line. */
export async function transport(request: WireRequest): Promise<WireReply | undefined> {
  const { method, address, headers, body, upload } = request;
  const line = new AbortController();
  const wait = () => clock.later(upload ? UPLOAD_PATIENCE : PATIENCE, () => line.abort());
  let stopWaiting = wait();
  function waitOn() {
    stopWaiting();
    stopWaiting = wait();
  }
  try {
    const { status, data } = await axios.request<string | undefined>({
      method,
      url: address,
      headers: sendableHeaders(headers),
      data: upload ? await formOf(upload) : body,
      signal: line.signal,
      onUploadProgress: upload && waitOn,
      responseType: 'text',
      transformRequest: [],
      transformResponse: [],
      validateStatus: null,
      // Read by Node only, where tests would otherwise reach the sandbox through the machine's proxy.
      proxy: false,
    });
    return { status, text: data ?? '' };
  } catch {
    // The error holds the whole request, token included: it goes no further.
    return undefined;
  } finally {
    stopWaiting();
  }
}
