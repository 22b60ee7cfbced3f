import { crmURL, ocrURL } from '@/config';
import type { Upload } from '@/platform/upload';
import { makeEncryption } from './cipher';
import type { Defaults } from './defaults';
import type { Diagnostics } from './diagnostics';
import { isExempt } from './withoutEncryptionApi';

export type Method = 'get' | 'post' | 'put';

export type Query = Record<string, string | number | boolean | Date | null | undefined>;

/** A picked file. Pickers differ in how they call its name; `fileName` wins. */
export type MediaFile = {
  uri: string;
  fileName?: string | null;
  name?: string | null;
  type?: string | null;
};

/** One call as its caller means it. */
export type Call = {
  method: Method;
  path: string;
  root?: string;
  query?: Query;
  body?: object;
  file?: MediaFile;
  filePart?: string;
  referer?: string;
  diagnostics?: Diagnostics;
};

/** The same call as it travels. */
export type WireRequest = {
  method: Method;
  address: string;
  headers: Record<string, string>;
  body?: string;
  upload?: Upload;
  /** Whether the answer comes enciphered, as query and body go. */
  isEnciphered: boolean;
  /** Whether a failure comes in plain text too. */
  failsPlain?: boolean;
};

/** Answers nothing when there is no server to ask: nobody is signed in and no root is named. */
export function buildRequest(call: Call, defaults: Defaults): WireRequest | undefined {
  const { method, body, file, filePart = 'files', referer = '' } = call;
  const [path = '', ...written] = call.path.split('?');
  const place = placeOf(call.root || defaults.root, path);
  if (!place) return undefined;

  // The card readers know no cipher, though their paths are not on the list.
  const isReader = isUnder(place, ocrURL);
  const isEnciphered = !isExempt(path) && !isReader;
  const isTrusted = defaults.trustedRoots.some((root) => isUnder(place, root));
  const query = queryOf(written.join('?'), call.query, isEnciphered);
  const json = body && !file ? JSON.stringify(body) : undefined;
  const isJson = isEnciphered || json !== undefined;

  return {
    method,
    address: place + query,
    headers: {
      ...(isTrusted && defaults.credentials),
      ...(isJson && { 'Content-Type': 'application/json' }),
      ...(file && { 'Content-Type': 'multipart/form-data' }),
      ...(isReader && { Accept: 'application/json' }),
      Referer: referer,
    },
    // In quotes: under this content type the ciphertext has to be JSON itself.
    body: json && isEnciphered ? `"${makeEncryption(json)}"` : json,
    upload: file && {
      part: filePart,
      uri: file.uri,
      name: file.fileName || file.name || 'file',
      type: file.type || 'application/octet-stream',
    },
    isEnciphered,
    failsPlain: isUnder(place, crmURL), // it knows no cipher
  };
}

function placeOf(root: string | undefined, path: string) {
  if (/^https?:\/\//.test(path)) return path;
  return root && `${root.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`;
}

const isUnder = (address: string, root: string) => address.startsWith(`${root}/`);

/** The query with its "?". `written` is what the path itself carried behind one. */
function queryOf(written: string, fields: Query | undefined, isEnciphered: boolean) {
  const entries = Object.entries(fields ?? {});
  const pairs = isEnciphered ? entries.map(encipheredPair) : entries.map(plainPair);
  const text = [written, ...pairs].filter(Boolean).join('&');
  // The servers read the bare Base64, "+" and all, and expect it for a query without fields too.
  if (isEnciphered) return written || fields ? `?${makeEncryption(text)}` : '';
  return text && `?${text}`;
}

export const plainQuery = (fields: Query) => queryOf('', fields, false);

type Pair = [name: string, value: Query[string]];

/** Inside the ciphertext only what would cut the query apart, or be decoded, is escaped. */
const encipheredPair = ([name, value]: Pair) =>
  `${name}=${textOf(value).replace(/[%&+#?]/g, encodeURIComponent)}`;

const plainPair = ([name, value]: Pair) =>
  value === undefined || value === null ? '' : `${name}=${encodeURIComponent(textOf(value))}`;

const textOf = (value: Query[string]) =>
  value instanceof Date ? value.toISOString() : String(value);
