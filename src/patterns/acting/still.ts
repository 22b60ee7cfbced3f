import { useRef } from 'react';
import { asList, asRecord } from '@/network/answers';
import { clock } from '@/platform/clock';
import { raiseShields } from '@/ui/layers/PressShield';
import { showToast } from '@/ui/toast';
import { isOvertaken, putOutOfReach } from '../loading/outOfReach';
import type { Says } from './words';

/** What is looked at again before an action changes it: a row, several rows, or one record. */
export type Still<Input extends unknown[]> = {
  /** As it was answered. Where that is nothing, as for a new entry, nothing is asked. */
  shown: (...input: Input) => unknown;
  /** Asks for the list that holds it, or for the record itself. */
  read: (...input: Input) => Promise<unknown>;
  /** What matters of a row, where not all of it does. */
  counts?: (row: never) => unknown;
  /**
   * Puts the new state on show; without it, `rereadAfterFailure` does. False says that nothing is left to
   * be shown: the screen closes. A text tells what has changed, and is said in place of the usual words.
   */
  show?: (rows: never[], ...input: Input) => unknown;
};

type Look =
  | { is: 'same' }
  | { is: 'unknown'; text: string }
  | { is: 'changed'; text: string; rows: object[] };

/**
 * For this long, what has come on show in place of something old is sent without another look. A server that
 * stamps each answer anew would otherwise never let it be sent.
 */
const JUST_SHOWN = 60_000;

/** About what a colleague has deleted there is no answer either. So it does not only say to try again. */
export const NOT_ANSWERED =
  'No answer from the server, so nothing was sent. Please try again, or see whether the list still has it.';
const LOOK_AGAIN = 'changed meanwhile, so nothing was sent. Please look again.';

function recordsIn(data: unknown): object[] {
  const record = asRecord(data);
  return record ? [record] : asList(data);
}

/** Whole rows are compared by their texts, so that no kind of row needs an id for it. */
const textsOf = <Input extends unknown[]>(
  { counts = (row) => row }: Still<Input>,
  rows: readonly object[],
) => rows.map((row) => JSON.stringify(counts(row as never)));

async function lookAgain<Input extends unknown[]>(
  still: Still<Input>,
  input: Input,
  shown: readonly string[],
): Promise<Look> {
  if (shown.length === 0) return { is: 'same' };
  const answer = await still.read(...input);
  const rows = recordsIn(answer);
  if (rows.length === 0 && !Array.isArray(answer)) return { is: 'unknown', text: NOT_ANSWERED };
  const stored = new Set(textsOf(still, rows));
  if (shown.every((text) => stored.has(text))) return { is: 'same' };
  const what = shown.length > 1 ? 'Some of these have' : 'This has';
  return { is: 'changed', text: `${what} ${LOOK_AGAIN}`, rows };
}

type Rules = { says: Says; rereadAfterFailure?: () => Promise<unknown> };

/** For an action, right before it sends: answers whether what is on show still stands. */
export function useStill<Input extends unknown[]>(
  now: { readonly current: Rules },
  changedBy: (input: Input) => readonly unknown[],
  close: (count: number) => unknown,
) {
  const refused = useRef<{ shown: string; input: Input; at: number }>(undefined);

  function isJustShown(still: Still<Input>, shown: string) {
    const last = refused.current;
    if (!last || last.shown === shown || Number(clock.moment()) - last.at >= JUST_SHOWN)
      return false;
    // Where the list did not come again, its other rows are as old as before.
    return still.show !== undefined || !isOvertaken(changedBy(last.input));
  }

  /** If not, that is said, and the new state comes on show. */
  return async function isStill(still: Still<Input>, input: Input, isGone: () => boolean) {
    const shown = textsOf(still, recordsIn(still.shown(...input)));
    if (isJustShown(still, String(shown))) return true;
    const { says, rereadAfterFailure } = now.current;
    const old = changedBy(input);
    const look = await lookAgain(still, input, shown);
    if (look.is === 'same' || isGone()) return !isGone();
    const say = (text: string) => showToast(text, says.tone ?? 'error');
    if (look.is === 'unknown') {
      say(look.text);
      return false;
    }
    putOutOfReach(old);
    const showing = (still.show ?? rereadAfterFailure)?.(look.rows as never[], ...input);
    // Only now: a form may say something of its own as it changes.
    say(typeof showing === 'string' ? showing : look.text);
    const isLeft = await showing;
    raiseShields(); // an impatient further press would send what nobody has read yet
    refused.current = { shown: String(shown), input, at: Number(clock.moment()) };
    if (isLeft === false) close(1);
    return false;
  };
}
