import type { Answer } from './answers';
import type { Call, MediaFile, Method, Query } from './buildRequest';
import type { Diagnostics } from './diagnostics';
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
 * Makes a call that is described on the spot. It takes the same way as an `operation`, which is the
 * better form for a call that has a name: no screen uses this one. Never throws. `setLoading` hears true,
 * then false, once.
 */
export async function httpRequest<T = unknown>(
  options: HttpRequestOptions,
  setLoading: (isLoading: boolean) => void = () => {},
): Promise<Answer<T>> {
  setLoading(true);
  const reading = await send({ ...configuration(options), diagnostics: options });
  setLoading(false);
  return answerOf(reading) as Answer<T>;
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
