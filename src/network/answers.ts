/** An id as it reaches a call: from the user's record, a row or a push message, perhaps missing. */
export type Id = number | string | null | undefined;

/** The servers' envelope. Each operation has its own spelling: leave the reading to `judge`. */
export type ServerReply = {
  statusCode?: number;
  StatusCode?: number;
  statuscode?: number;
  message?: string;
  Message?: string;
  autoId?: number;
};

/** Stands for a success whose body says nothing, so that it differs from no answer at all. */
export type EmptyReply = { status: number; data: false | null | '' };

/**
 * What a call answers. Even `T` is only what the server ought to send, so test the shape of an
 * answer, never its truth value: 401 (the token has expired), 406 (sign in again) and a refusal are
 * all truthy. The empty text is a failure without words; nothing means that nothing usable came.
 */
export type Answer<T> = T | ServerReply | EmptyReply | 401 | 406 | '' | undefined;

/** A record as a server sends it: any field may be missing, or null. */
export type Answered<Fields> = { [Name in keyof Fields]?: Fields[Name] | null };

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const isNotAllowed = (answer: unknown): answer is 401 | 406 =>
  answer === 401 || answer === 406;

/**
 * No answer to a question came, or only a refused token's: asked again, the server may have one. A refusal is an
 * answer, and so is the empty text of a crash: either may come each time.
 */
export const isUnanswered = (answer: unknown): answer is 401 | 406 | undefined =>
  answer === undefined || isNotAllowed(answer);

export const isBlank = (body: unknown): body is EmptyReply['data'] =>
  body === false || body === null || body === '';

export const isEmptyReply = (answer: unknown): answer is EmptyReply =>
  isRecord(answer) &&
  Object.keys(answer).length === 2 &&
  typeof answer.status === 'number' &&
  isBlank(answer.data);

export const STATUS_FIELDS = ['statusCode', 'StatusCode', 'statuscode'] as const;

/** An envelope's status in any of its spellings. Where they disagree, a 200 counts. */
export function statusOf(reply: Record<string, unknown>) {
  const codes = STATUS_FIELDS.map((name) => reply[name]).filter((code) => typeof code === 'number');
  return codes.includes(200) ? 200 : codes[0];
}

/** The records of a list; no rows for anything else. */
export const asList = <Row extends object>(answer: unknown): Row[] =>
  Array.isArray(answer) ? (answer.filter(isRecord) as Row[]) : [];

/** A record of data. A refusal and an empty success are records too, but hold none. */
export function asRecord<T extends object = Record<string, unknown>>(answer: unknown) {
  if (!isRecord(answer) || isEmptyReply(answer)) return undefined;
  return (statusOf(answer) ?? 200) < 300 ? (answer as T) : undefined;
}

/**
 * The number that a call answered, 0 included. The bare 401 and 406 are refusals: a count that
 * happens to be one of them arrives as a text.
 */
export function asNumber(answer: unknown) {
  if (typeof answer === 'number') return isNotAllowed(answer) ? undefined : answer;
  return asText(answer) && Number.isFinite(Number(answer)) ? Number(answer) : undefined;
}

/** A text that says something. */
export const asText = (answer: unknown) =>
  typeof answer === 'string' && answer.trim() ? answer : undefined;

/** A field as text without blanks around it; empty for anything that is no text. */
export const trimmed = (field: unknown) => asText(field)?.trim() ?? '';
