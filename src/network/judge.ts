import { asText, isEmptyReply, isNotAllowed, isRecord, statusOf } from './answers';

export type Outcome = {
  /** `not allowed`: 401 or 406. `unclear`: a failure without words, or neither a yes nor a no. */
  is: 'done' | 'refused' | 'not allowed' | 'unclear' | 'none';
  /** The server's own words, if it had any. */
  text?: string;
};

/**
 * How an operation says yes and no.
 * - `reply`: an envelope with the status 200 or 500.
 * - `text`: a bare text, in which "fail" means no.
 * - `flag`: a record whose `status` is 1 or 0.
 *
 * Any of them may answer with an envelope instead, which is then believed.
 */
export type AnswerKind = 'reply' | 'text' | 'flag';

/** The one place that knows whether an answer means that something was done. */
export function judge(answer: unknown, as: AnswerKind = 'reply'): Outcome {
  if (isNotAllowed(answer)) return { is: 'not allowed' };
  if (answer === '') return { is: 'unclear' };
  if (answer === undefined || answer === null || isEmptyReply(answer)) return { is: 'none' };
  if (isRecord(answer)) {
    return { is: verdictOf(answer, as), text: asText(answer.message) ?? asText(answer.Message) };
  }
  const text = asText(answer);
  if (!text || as !== 'text') return { is: 'unclear' };
  return { is: /fail/i.test(text) ? 'refused' : 'done', text };
}

function verdictOf(reply: Record<string, unknown>, as: AnswerKind): Outcome['is'] {
  const status = statusOf(reply);
  if (status === 500) return 'refused';
  if (as !== 'flag') return status === 200 ? 'done' : 'unclear';
  if (reply.status === 0) return 'refused';
  return reply.status === 1 && (status ?? 200) === 200 ? 'done' : 'unclear';
}
