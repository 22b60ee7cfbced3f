import { createCipheriv, createDecipheriv } from 'node:crypto';
import http, { type OutgoingHttpHeaders } from 'node:http';
import { sandbox } from '@testing/sandbox';

// A client for the sandbox's own tests. It takes nothing from the sandbox's wire, so as to check it.

const KEY = 'sandbox-cipher-k';

export function sealed(text: string) {
  const cipher = createCipheriv('aes-128-cbc', KEY, KEY);
  return Buffer.concat([cipher.update(text), cipher.final()]).toString('base64');
}

export function opened(body: string): unknown {
  const cipher = createDecipheriv('aes-128-cbc', KEY, KEY);
  const bytes = Buffer.concat([
    cipher.update(JSON.parse(body) as string, 'base64'),
    cipher.final(),
  ]);
  return JSON.parse(bytes.toString());
}

type Sent = { method?: string; headers?: OutgoingHttpHeaders; body?: string | Buffer };
type Reply = { status?: number; type?: string; bytes: Buffer; text: string };

/** One request, byte for byte. */
export const raw = (path: string, { body, ...options }: Sent = {}) =>
  new Promise<Reply>((resolve, reject) => {
    const request = http.request(sandbox.url, { path, ...options }, (reply) => {
      const chunks: Buffer[] = [];
      reply.on('data', (chunk: Buffer) => chunks.push(chunk));
      reply.on('end', () => {
        const bytes = Buffer.concat(chunks);
        const type = reply.headers['content-type'];
        resolve({ status: reply.statusCode, type, bytes, text: bytes.toString() });
      });
    });
    request.on('error', reject).end(body);
  });

export const plain = async <Answer>(path: string, sent?: Sent) =>
  JSON.parse((await raw(path, sent)).text) as Answer;

/** Somebody signed in, making enciphered calls. A failing status is answered as its number. */
export function signedIn(login: string, token?: string) {
  const user = sandbox.userRecord(login);
  const headers = { Authorization: `Bearer ${token ?? user.token}` };

  async function call<Answer>(method: string, path: string, query: object, body?: unknown) {
    const fields = Object.entries(query).map((pair) => pair.map(encodeURIComponent).join('='));
    const address = `${user.strUrl.slice(sandbox.url.length)}/api${path}?${sealed(fields.join('&'))}`;
    const sent = body === undefined ? undefined : sealed(JSON.stringify(body));
    const { status, text } = await raw(address, { method, headers, body: sent });
    return (status === 200 ? opened(text) : status) as Answer;
  }

  /** The ERP and its kin are spoken to in plain text. */
  const erp = <Answer>(
    path: string,
    body?: object,
    { method = body ? 'POST' : 'GET', root = 'erp' } = {},
  ) =>
    plain<Answer>(`/${root}${path}`, {
      method,
      headers: { ...headers, 'Content-Type': 'application/json' },
      body: body && JSON.stringify(body),
    });

  return {
    user,
    headers,
    erp,
    id: user.intEmployeeId,
    get: <Answer>(path: string, query: object = {}) => call<Answer>('GET', path, query),
    put: <Answer>(path: string, query: object, body?: unknown) =>
      call<Answer>('PUT', path, query, body),
    post: <Answer>(path: string, body: unknown, query: object = {}) =>
      call<Answer>('POST', path, query, body),
  };
}

export type Client = ReturnType<typeof signedIn>;
