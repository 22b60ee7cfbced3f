import { asList, asRecord } from '@/network/answers';

/** What is looked at again before an action changes it: a row, several rows, or one record. */
export type Still<Input extends unknown[]> = {
  /** As it was answered. Where that is nothing, as for a new entry, nothing is asked. */
  shown: (...input: Input) => unknown;
  /** Asks for the list that holds it, or for the record itself. */
  read: (...input: Input) => Promise<unknown>;
  /** What matters of a row, where not all of it does. */
  counts?: (row: never) => unknown;
  /**
   * Puts the new state on show; without it, `reread` does. False says that nothing is left to be shown: the
   * screen closes.
   */
  show?: (rows: never[], ...input: Input) => unknown;
};

type Look =
  | { is: 'same' }
  | { is: 'unknown'; text: string }
  | { is: 'changed'; text: string; rows: object[] };

export const NOT_ANSWERED = 'No answer from the server, so nothing was sent. Please try again.';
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

export const shownBy = <Input extends unknown[]>(still: Still<Input>, input: Input) =>
  textsOf(still, recordsIn(still.shown(...input)));

export async function lookAgain<Input extends unknown[]>(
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
