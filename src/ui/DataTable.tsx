import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';
import { COLORS } from './theme';

/** What a cell holds: a text, or something that the screen draws. */
type Content = string | ReactElement;

export type TableColumn<Row> = {
  title: string;
  /** In a `grid` points; in `lines` its share of the width, against the other columns'. */
  width: number;
  cell: (row: Row, at: number) => Content;
  right?: boolean;
  total?: string;
};

type Props<Row> = {
  columns: readonly TableColumn<Row>[];
  rows: readonly Row[];
  /** A `grid` frames and centres every cell, and scrolls sideways; `lines` fit the page. */
  look: keyof typeof looks;
  /** What a row shows under its cells. */
  below?: (row: Row) => ReactNode;
  /** By default the totals stand between the titles and the rows. */
  totals?: 'above' | 'at the end';
  /** What stands on a grey band. */
  banded?: 'totals' | 'rows';
  textSize?: number;
  /** The letters of titles and totals, where they differ from the rows'. */
  titleSize?: number;
};

/** Draws all its rows at once, inside a page that scrolls. */
export function DataTable<Row>(props: Props<Row>) {
  const { columns, rows, look, below, totals = 'above', banded = 'totals' } = props;
  const { textSize, titleSize } = props;
  const own = looks[look];
  const text = [own.text, textSize !== undefined && { fontSize: textSize }];
  const sized = titleSize !== undefined && { fontSize: titleSize };
  const placed = columns.map((column) => ({
    column,
    place: [
      own.cell,
      look === 'grid' ? { width: column.width } : { flex: column.width, minWidth: 0 },
    ],
  }));

  // A cell is one bare text: a report has thousands of them.
  const line = (
    contentOf: (column: TableColumn<Row>) => Content | undefined,
    style?: StyleProp<TextStyle>,
  ) => (
    <View role="row" style={styles.line}>
      {placed.map(({ column, place }, at) => {
        const content = contentOf(column);
        return typeof content === 'object' ? (
          <View key={at} role="cell" style={[place, styles.element]}>
            {content}
          </View>
        ) : (
          <Text
            key={at}
            role="cell"
            style={[styles.text, text, place, column.right && styles.right, style]}
          >
            {content}
          </Text>
        );
      })}
    </View>
  );

  const sums =
    columns.some(({ total }) => total) &&
    line(({ total }) => total, [styles.total, sized, banded === 'totals' && styles.band]);
  const table = (
    <View role="table" style={own.table}>
      {line(({ title }) => title, [own.title, sized])}
      {totals === 'above' && sums}
      {rows.map((row, at) => (
        <View key={at} style={[own.row, banded === 'rows' && styles.rowBand]}>
          {line(({ cell }) => cell(row, at))}
          {below?.(row)}
        </View>
      ))}
      {totals === 'at the end' && sums}
    </View>
  );
  if (look === 'lines') return table;
  return (
    <ScrollView horizontal contentContainerStyle={styles.sideways}>
      {table}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  sideways: { paddingHorizontal: 16 },
  line: { flexDirection: 'row' },
  element: { justifyContent: 'center' },
  text: {
    color: COLORS.textNewColor,
    textAlignVertical: 'center',
    ...browserOnly({ alignContent: 'center' }),
  },
  right: { textAlign: 'right' },
  total: { fontWeight: '600' },
  band: { backgroundColor: COLORS.newGray },
  rowBand: { backgroundColor: '#F2F2F2' },
});

const looks = {
  grid: StyleSheet.create({
    table: { borderTopWidth: 1, borderLeftWidth: 1, borderColor: COLORS.offDay },
    row: {},
    cell: {
      paddingVertical: 8,
      paddingHorizontal: 4,
      borderRightWidth: 1,
      borderBottomWidth: 1,
      borderColor: COLORS.offDay,
    },
    text: { fontSize: 12, lineHeight: 17, textAlign: 'center' },
    title: { backgroundColor: COLORS.newGray, color: COLORS.textNewBold, fontWeight: 'bold' },
  }),
  lines: StyleSheet.create({
    table: {},
    row: { borderTopWidth: 1, borderTopColor: COLORS.iconGrayBackground },
    // Narrow and small enough for a figure of nine places in a fifth of a phone's width.
    cell: { paddingVertical: 10, paddingHorizontal: 4 },
    text: { fontSize: 13, lineHeight: 20 },
    title: { color: COLORS.graySubText, fontWeight: '500' },
  }),
};
