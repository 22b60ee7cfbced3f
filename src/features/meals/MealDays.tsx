/*
 * Shows days and their meal counts as a table, with a bin in each row when the caller passes
 * `onCancel`. It keeps no state: a press hands the whole row back to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { DataTable, type TableColumn } from '@/ui/DataTable';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import type { DayWiseFoodRow } from './operations';

const COLUMNS: TableColumn<DayWiseFoodRow>[] = [
  { title: 'Date', width: 2, cell: ({ dteMeal }) => dateOr(dteMeal) },
  { title: 'No of Meal', width: 2, cell: ({ MealNo }) => orText(MealNo) },
];

type Props = {
  rows: readonly DayWiseFoodRow[];
  /** Given for the days that can still be cancelled. */
  onCancel?: (row: DayWiseFoodRow) => void;
};

export function MealDays({ rows, onCancel }: Props) {
  // Without `onCancel` this is undefined, and the table falls back to the two plain columns.
  const action = onCancel && {
    title: 'Action',
    width: 1,
    // The date in the label tells otherwise equal bins apart for screen readers, and the tests
    // find them by it.
    cell: (row: DayWiseFoodRow) => (
      <IconButton
        name="delete"
        label={`Cancel ${dateOr(row.dteMeal)}`}
        color={COLORS.red}
        onPress={() => onCancel(row)}
        style={styles.bin}
      />
    ),
  };
  return (
    <View style={styles.table}>
      <DataTable look="lines" columns={action ? [...COLUMNS, action] : COLUMNS} rows={rows} />
    </View>
  );
}

const styles = StyleSheet.create({
  table: { paddingHorizontal: 8 },
  // The row stays as low as one of texts.
  bin: { marginVertical: -12 },
});
