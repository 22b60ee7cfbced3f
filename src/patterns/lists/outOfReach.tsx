import { createAtom } from 'mobx';
import { useCallback, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useObserved } from '@/session/useObserved';

// An entry that was decided, changed or removed still stands in its list until the next answer, and
// for as long as that fails. Pressed again, it would be decided twice, or written over with its old
// values. It is known by its record: a fresh answer brings new ones, so nothing has to be taken back.
const overtaken = new WeakSet<object>();
const change = createAtom('out of reach');

const isRecord = (row: unknown): row is object => typeof row === 'object' && row !== null;

/** Takes these rows, as their list held them, out of reach until a fresh answer. */
export function putOutOfReach(rows: readonly unknown[]) {
  rows.filter(isRecord).forEach((row) => overtaken.add(row));
  change.reportChanged();
}

export function isOutOfReach(row: unknown) {
  change.reportObserved();
  return isRecord(row) && overtaken.has(row);
}

/** A row that is pale and takes no press while it is out of reach. `RecordList` draws its rows in it. */
export function Reachable({ row, children }: { row: unknown; children: ReactElement | null }) {
  const isOut = useObserved(useCallback(() => isOutOfReach(row), [row]));
  if (!isOut) return children;
  return (
    <View aria-disabled importantForAccessibility="no-hide-descendants" style={styles.out}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ out: { opacity: 0.45, pointerEvents: 'none' } });
