import {
  asText,
  isBlank,
  isNotAllowed,
  isRecord,
  STATUS_FIELDS,
  statusOf,
  type EmptyReply,
  type ServerReply,
} from './answers';
import type { WireRequest } from './buildRequest';
import { makeDecryption } from './cipher';

export type WireReply = { status: number; text: string };

export type Reading =
  | { is: 'success'; status: number; body: unknown }
  | { is: 'failure'; body: ServerReply | 401 | 406 | '' }
  /** `isAnswer`: the server did answer, with a failure that holds nothing to show. */
  | { is: 'nothing'; isAnswer?: boolean };

/** Said by a gateway that gave up on the server: what was sent may be done all the same. */
const GIVEN_UP = [408, 502, 503, 504];

/** A server's complaint about its own set-up: nothing to show to anybody. */
const NO_SCHEME =
  'No authenticationScheme was specified, and there was no DefaultChallengeScheme found. The default schemes can be set using either AddAuthentication(string defaultScheme) or AddAuthentication(Action<AuthenticationOptions> configureOptions).';

/** What a reply means. What cannot be read is never handed on as data. */
export function readReply(
  { isEnciphered, failsPlain }: Pick<WireRequest, 'isEnciphered' | 'failsPlain'>,
  { status, text }: WireReply,
): Reading {
  if (isNotAllowed(status)) return { is: 'failure', body: status };

  const isSuccess = status >= 200 && status < 300;
  // Our servers encipher a failure on every address; any other one is a gateway's page or the like.
  const isPlain = isSuccess ? !isEnciphered : failsPlain;
  const body = isPlain ? plainBody(text) : decipheredBody(text);
  const unusable: Reading = {
    is: 'nothing',
    isAnswer: !isSuccess && !GIVEN_UP.includes(status),
  };
  if (body === undefined) return unusable;
  if (isSuccess) return { is: 'success', status, body };
  // In plain text a refusal is a record. A bare text is the trace of a crash.
  if (failsPlain && !isRecord(body)) return unusable;
  if (isRecord(body) && body.message === NO_SCHEME) return unusable;
  return { is: 'failure', body: isBlank(body) || body === 0 ? '' : refusalOf(body, status) };
}

/** A reading as callers get it. */
export function answerOf(reading: Reading): unknown {
  if (reading.is === 'nothing') return undefined;
  if (reading.is === 'failure') return reading.body;
  const { status, body } = reading;
  if (isBlank(body)) return { status, data: body } satisfies EmptyReply;
  // A count of 406 must not pass for a refusal.
  return isNotAllowed(body) ? String(body) : body;
}

function plainBody(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // A bare text is an answer. A hotspot's sign-in page, or JSON that was cut off, is not.
    return /^\s*[<{["]/.test(text) ? undefined : text;
  }
}

function decipheredBody(text: string): unknown {
  try {
    const trimmed = text.trim();
    return makeDecryption(trimmed.startsWith('"') ? JSON.parse(trimmed) : trimmed);
  } catch {
    return undefined;
  }
}

/**
 * Callers see the body only, so the body of a failure has to say that it is one. Otherwise the text
 * of a crash would pass for "Approved Successfully", and its record for the one that was asked for.
 */
function refusalOf(body: unknown, status: number): ServerReply {
  if (!isRecord(body)) return { statusCode: status, message: asText(body) };
  if ((statusOf(body) ?? 200) >= 300) return body;
  const spelt = STATUS_FIELDS.filter((name) => name === 'statusCode' || name in body);
  return { ...body, ...Object.fromEntries(spelt.map((name) => [name, status])) };
}
