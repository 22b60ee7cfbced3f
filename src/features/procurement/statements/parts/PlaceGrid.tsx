import { isValidElement, type ReactElement } from 'react';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';
import { Box } from '@/ui/Box';
import type { InputProps } from '@/ui/fields/CustomInputNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import type { PortRate } from '../../common/bids/records';
import { currencyOf, sharedCurrency } from '../../common/currency';
import { portsOf } from '../lists';
import type { PlaceBid, PlaceHolder } from '../records';
import { ordinalOf } from './PlaceCard';

type Content = string | ReactElement;

export type GridRow<Column = PlaceBid> = { title: string } & (
  | { cell: (column: Column, at: number) => Content }
  /** One value for all places. Without a place it is not shown. */
  | { across: Content }
);

type Props<Column> = {
  /** One for each place, the first place first: as a rule `bidsOf(item)`. */
  columns: readonly Column[];
  rows: readonly GridRow<Column>[];
  /** Short titles leave more room to cells of several lines. */
  hasNarrowTitles?: boolean;
};

/**
 * One item's places side by side, the first tinted blue. It holds no state: where it has inputs, the
 * item's card watches its own fields, so that a typed digit redraws no other item.
 */
export function PlaceGrid<Column>({ columns, rows, hasNarrowTitles }: Props<Column>) {
  return (
    <View role="table" style={styles.grid}>
      {rows.map((row) => (
        <View key={row.title} role="row" style={styles.row}>
          <Text role="rowheader" style={[styles.title, hasNarrowTitles && styles.narrow]}>
            {row.title}
          </Text>
          {'across' in row
            ? columns.length > 0 && <Cell tint={styles.across} content={row.across} />
            : columns.map((column, at) => (
                <Cell
                  key={at}
                  tint={at === 0 ? styles.first : styles.later}
                  content={row.cell(column, at)}
                />
              ))}
        </View>
      ))}
    </View>
  );
}

const Cell = ({ tint, content }: { tint: object; content: Content }) => (
  <View role="cell" style={[styles.cell, tint]}>
    {isValidElement(content) ? content : <Text style={styles.value}>{content}</Text>}
  </View>
);

/** The cell that names its column, and may lead to that place's bid. */
export const PlaceName = ({ isFirst, onPress }: { isFirst: boolean; onPress?: () => void }) => (
  <Box onPress={onPress} style={styles.name}>
    <Icon name="chat-bubble-outline" size={15} color={COLORS.graySubText} />
    <Text style={[styles.value, styles.nameText]}>{ordinalOf(isFirst)} Place</Text>
  </Box>
);

/** The places' currencies, where they differ: on a narrow phone the figures have no room for a code. */
export function currencyRow(holders: readonly (PlaceHolder | undefined)[]): GridRow<unknown>[] {
  const isShared = sharedCurrency(holders.filter(Boolean)) !== undefined;
  const cell = (_: unknown, at: number) => (holders[at] ? currencyOf(holders[at]) : '');
  return isShared ? [] : [{ title: 'Currency', cell }];
}

type PortsProps = { bid: PlaceBid; lines: (port: PortRate) => ReactElement };

/** The ports of a foreign bid in a cell, with a line between each two. */
export const PortsCell = ({ bid, lines }: PortsProps) => (
  <View style={styles.ports}>
    {portsOf(bid).map((port, at) => (
      <View key={at} style={[styles.port, at > 0 && styles.divided]}>
        {lines(port)}
      </View>
    ))}
  </View>
);

/** A number's field in a cell. */
export const GridInput = <Form extends FieldValues>(input: InputProps<Form>) => (
  <FigureInput
    keyboardType="number-pad"
    isWordless
    textInputStyle={[styles.input, input.disabled && styles.idle]}
    {...input}
  />
);

const styles = StyleSheet.create({
  grid: { gap: 2 },
  row: { flexDirection: 'row', gap: 2, minHeight: 34 },
  title: {
    width: '35%',
    alignSelf: 'center',
    paddingVertical: 8,
    color: COLORS.graySubText,
    fontSize: 12,
    lineHeight: 18,
  },
  cell: { flex: 1, minWidth: 0, padding: 8, borderRadius: 4 },
  first: { backgroundColor: '#E0F2FE' },
  later: { backgroundColor: COLORS.newGray },
  across: { backgroundColor: COLORS.lightGray4 },
  value: { color: COLORS.textNewBold, fontSize: 12, lineHeight: 18, textAlign: 'center' },
  // These two fill their cell, padding and all.
  name: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minHeight: 40,
    margin: -8,
  },
  input: {
    minHeight: 40,
    margin: -6,
    marginTop: -6, // a disabled field has one of its own
    paddingHorizontal: 4,
    borderRadius: 3,
    backgroundColor: COLORS.white,
    fontSize: 13,
    textAlign: 'center',
  },
  idle: { backgroundColor: COLORS.transparent },
  narrow: { width: '18%', minWidth: 52 }, // the longest word, on a narrow phone
  ports: { marginVertical: -6 },
  port: { gap: 3, paddingVertical: 6 },
  divided: { borderTopWidth: 1, borderTopColor: COLORS.lightGray },
  nameText: { fontWeight: '600' },
});
