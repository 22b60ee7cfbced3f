import { rootStore } from '@/store/RootStore';
import type { Answer } from './answers';
import type { Call, MediaFile, Method, Query } from './buildRequest';
import { reportFault, reportReading, reportRequest, type Diagnostics } from './diagnostics';
import { answerOf } from './readReply';
import { send } from './send';

export type HttpRequestOptions = Diagnostics & {
  url: string;
  /** The query of a GET, otherwise the JSON body. */
  data?: object;
  /** Counts only beside `data` or `mediaFile`: a call with neither is a GET. */
  method?: Method | Uppercase<Method>;
  /** The server's root, where it is not the user's tenant. */
  baseURL?: string;
  /** `url` is a whole address. */
  isBaseURLAndURLSame?: boolean;
  mediaFile?: MediaFile;
  /** `data` travels as the query beside the file; without this it is not sent. */
  isParamsAndmediaFile?: boolean;
  /** `data` travels as the query of a POST or PUT, which then has no body. */
  isPostOrPutWithParams?: boolean;
  referer?: string;
};

/**
 * Makes a call that is described on the spot; one that has a name is better declared with
 * `operation`. Never throws. `setLoading` hears true, then false, once each.
 */
export async function httpRequest<T = unknown>(
  options: HttpRequestOptions,
  setLoading: (isLoading: boolean) => void = () => {},
): Promise<Answer<T>> {
  const call = configuration(options);
  setLoading(true);
  try {
    const reading = await send(call, rootStore.user, (request) =>
      reportRequest(options, call, request),
    );
    reportReading(options, reading);
    return answerOf(reading) as Answer<T>;
  } catch (fault) {
    reportFault(options.url, fault);
    return undefined;
  } finally {
    setLoading(false);
  }
}

/** Settles the method, and whether `data` is query or body. */
export function configuration(options: HttpRequestOptions): Call {
  const { url, data, mediaFile: file, referer } = options;
  const method = (((data ?? file) && options.method?.toLowerCase()) || 'get') as Method;
  const call = {
    method,
    path: url,
    root: options.isBaseURLAndURLSame ? url : options.baseURL,
    referer,
  };
  const query = data as Query | undefined;

  if (method === 'get') return { ...call, query };
  if (file && options.isParamsAndmediaFile) return { ...call, query, file };
  if (options.isPostOrPutWithParams) return { ...call, query };
  return file ? { ...call, file } : { ...call, body: data };
}
