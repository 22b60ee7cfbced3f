import { compareStructural, createAtom } from 'mobx';
import { useCallback, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useObserved } from '@/session/useObserved';

// An entry that was decided, changed or removed still stands in its list until the next answer, and
// for as long as that fails. Pressed again, it would be decided twice, or written over with its old
// values. So each change takes the entry out of reach, in every answer that was asked for before it.
// Nothing has to be taken back: whatever a later answer brings is new, also under the same id.

/** All changes so far, as rows or their ids. How many there were is the time by which rows are dated. */
const changed: object[] = [];
/** From which change on a row has still to be compared. */
const meantFrom = new WeakMap<object, number>();
const change = createAtom('out of reach');

const isRecord = (row: unknown): row is object => typeof row === 'object' && row !== null;

const rowsIn = (data: unknown) => [data].flat().filter(isRecord);

/** An id of a push message is a text. */
const isSame = (one: unknown, other: unknown) =>
  one === other || (isRecord(one) ? compareStructural(one, other) : String(one) === String(other));

/** A row is meant by itself, by another copy of it, and by its id alone. */
function isMeant(named: object, row: object) {
  for (const field in named) {
    if (!isSame(named[field as never], row[field as never])) return false;
  }
  return true;
}

function date(rows: readonly object[], now = changed.length) {
  for (const row of rows) if (!meantFrom.has(row)) meantFrom.set(row, now);
}

/** Asks, and remembers when: for whatever loads rows. */
export async function dated<T>(ask: () => Promise<T>) {
  const now = changed.length;
  const data = await ask();
  date(rowsIn(data), now);
  return data;
}

/** Takes these rows out of reach until a fresh answer. Their ids are enough: `{ expenseId }`. */
export function putOutOfReach(rows: readonly unknown[]) {
  // An id that is missing, as that of a new entry, means no row.
  const records = rowsIn(rows).filter((row) => Object.values(row).some(Boolean));
  date(records);
  changed.push(...records);
  change.reportChanged();
}

export function isOutOfReach(row: unknown) {
  change.reportObserved();
  if (!isRecord(row)) return false;
  // What was not loaded as a row counts from its first drawing.
  let at = meantFrom.get(row) ?? changed.length;
  // Thousands of rows may have been decided at once: each is compared with another only once.
  while (at < changed.length && !isMeant(changed[at]!, row)) at++;
  meantFrom.set(row, at);
  return at < changed.length;
}

/** Whether an answer holds something that has changed since: a row, or a part of one. */
export const isOvertaken = (data: unknown): boolean =>
  isRecord(data) && (isOutOfReach(data) || Object.values(data).some(isOvertaken));

export const useIsOutOfReach = (row: unknown) =>
  useObserved(useCallback(() => isOutOfReach(row), [row]));

/** A row that is pale and takes no press while it is out of reach. `RecordList` draws its rows in it. */
export function Reachable({ row, children }: { row: unknown; children: ReactElement | null }) {
  const isOut = useIsOutOfReach(row);
  // The view is there in either case: a row that came to stand in a new one would lose its state.
  return (
    <View
      aria-disabled={isOut || undefined}
      importantForAccessibility={isOut ? 'no-hide-descendants' : undefined}
      style={isOut && styles.out}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ out: { opacity: 0.45, pointerEvents: 'none' } });
