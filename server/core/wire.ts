/*
 * Turns an HTTP request into a Received and a handler's answer back into bytes. The place decides
 * the form: a plain one takes ordinary queries, JSON and forms, while for the others query and
 * body are deciphered and the answer enciphered. Data comes in through readRequest and leaves
 * through written and then send. Nothing is kept between requests, and reading throws on input
 * that does not fit the place.
 */
import type { IncomingHttpHeaders, IncomingMessage, ServerResponse } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { Content, Failing, Verdict, content } from './answers';
import { decipher, encipher } from './cipher';
import { SERVER_OF, type Place, type Root } from './roots';

export type Upload = { part: string; name: string; type: string; bytes: Uint8Array };

/** A request as its server understood it: deciphered, and without root and "/api" in its path. */
export type Received = {
  method: string;
  root: Root;
  path: string;
  query: Record<string, string>;
  body?: unknown;
  upload?: Upload;
  headers: IncomingHttpHeaders;
};

/**
 * Cuts at the first match, so "sum=1=1" gives "sum" and "1=1". Without a match the second part is
 * empty. One character is skipped after the cut, so the separator must be a single character.
 */
export function splitOnce(whole: string, at: string): [string, string] {
  const index = whole.indexOf(at);
  return index < 0 ? [whole, ''] : [whole.slice(0, index), whole.slice(index + 1)];
}

/** Throws on what the server could not have read. */
export async function readRequest(request: IncomingMessage, place: Place): Promise<Received> {
  const { method = 'GET', url = '', headers } = request;
  const { root, path, isPlain } = place;
  const [, text] = splitOnce(url, '?');
  const query = isPlain ? Object.fromEntries(new URLSearchParams(text)) : decipherQuery(text);
  const received = { method, root, path, query, headers };

  const bytes = await buffer(request);
  const type = headers['content-type'] ?? '';
  // Without this a request with no body would end in JSON.parse of an empty string, which throws.
  // Here `body` is simply left out.
  if (bytes.length === 0) return received;
  if (isPlain && type.startsWith('multipart/'))
    return { ...received, ...(await readForm(bytes, type)) };
  const body = bytes.toString('utf8');
  return { ...received, body: JSON.parse(isPlain ? body : decipher(unquoted(body))) as unknown };
}

/**
 * Base64 holds no quotation mark, so a leading one shows that the text was framed as a JSON
 * string.
 */
const unquoted = (text: string) => (text.startsWith('"') ? (JSON.parse(text) as string) : text);

/** Cut into its fields first and decoded only then; a "+" stays a "+". */
function decipherQuery(base64: string) {
  // An empty query is not deciphered at all. The filter drops empty pieces, such as the one before
  // the "&" in "&name=A".
  const pairs = (base64 && decipher(base64)).split('&').filter(Boolean);
  return Object.fromEntries(
    pairs.map((pair) => splitOnce(pair, '=')).map(([name, value]) => [name, decoded(value)]),
  );
}

function decoded(value: string) {
  try {
    // Throws on a malformed escape such as the one in "5%"; the raw value is then kept, so one bad
    // field does not spoil the request.
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}

async function readForm(bytes: Buffer, type: string) {
  // The content type has to go along, since it carries the boundary that separates the parts.
  const sent = new Response(new Uint8Array(bytes), { headers: { 'Content-Type': type } });
  // The project's types describe React Native's FormData, which cannot be read.
  const parts = (await sent.formData()) as unknown as Iterable<[string, File | string]>;
  const body: Record<string, string> = {};
  let upload: Upload | undefined;
  // Where a field name repeats, the last value wins, and of several files the last one is kept.
  for (const [part, value] of parts) {
    if (typeof value === 'string') body[part] = value;
    else {
      const { name, type: fileType } = value;
      upload = { part, name, type: fileType, bytes: new Uint8Array(await value.arrayBuffer()) };
    }
  }
  return { body, upload };
}

export const json = (value: unknown, status?: number) =>
  content('application/json; charset=utf-8', JSON.stringify(value ?? null), status);

/** A handler's answer as it travels from this place. */
export function written(answer: unknown, place: Place, status = 200): Content {
  // Finished content passes as it is: it is not enciphered, and its own status counts instead of
  // the parameter.
  if (answer instanceof Content) return answer;
  if (answer instanceof Failing) {
    if (answer.body === undefined) return content('text/plain', '', answer.status);
    // The body goes through the same steps again, so a Verdict inside a Failing is still spelt for
    // its server and enciphered where needed, but with the failure's status.
    return written(answer.body, place, answer.status);
  }
  const value = answer instanceof Verdict ? spelt(answer, place.root) : answer;
  // The cipher text goes through `json` too, so an enciphered answer travels as a quoted JSON
  // string.
  return json(place.isPlain ? value : encipher(JSON.stringify(value ?? null)), status);
}

const spelt = ({ code, message, more }: Verdict, root: Root) => ({
  [SERVER_OF[root] === 'erp' ? 'statuscode' : 'statusCode']: code,
  message,
  ...more,
});

/**
 * The content's own headers are spread last, so they replace the two defaults where the names are
 * the same.
 */
export function send(response: ServerResponse, { status, type, bytes, headers }: Content) {
  response
    .writeHead(status, { 'Content-Type': type, 'Cache-Control': 'no-store', ...headers })
    .end(bytes);
}
