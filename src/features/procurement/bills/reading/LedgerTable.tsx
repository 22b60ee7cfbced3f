import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { DataTable, type TableColumn } from '@/ui/DataTable';
import { Icon } from '@/ui/Icon';
import { COLORS, fitted } from '@/ui/theme';

type Props<Row> = {
  columns: readonly TableColumn<Row>[];
  rows: readonly Row[];
  /** The words on a row's box. */
  box: (row: Row) => string;
  /** What the box unfolds. */
  more: (row: Row) => readonly string[];
};

/** Postings under their totals, each with a box that tells more of it. */
export const LedgerTable = <Row,>({ columns, rows, box, more }: Props<Row>) => (
  <DataTable
    look="lines"
    textSize={fitted(13)}
    columns={columns}
    rows={rows}
    below={(row) => <MoreBox row={row} title={box(row)} more={more} />}
  />
);

type BoxProps<Row> = Pick<Props<Row>, 'more'> & { row: Row; title: string };

/** Holds by itself whether it is open: a year's ledger is too long to be drawn anew for one box. */
function MoreBox<Row>({ row, title, more }: BoxProps<Row>) {
  // A row that is loaded anew begins closed.
  const [opened, setOpened] = useState<{ row: Row }>();
  const isOpen = opened?.row === row;
  return (
    <Box
      aria-expanded={isOpen}
      onPress={() => setOpened(isOpen ? undefined : { row })}
      style={styles.box}
    >
      <CustomTextNew text={title} txtStyle={styles.text} />
      <Icon
        name={isOpen ? 'arrow-drop-up' : 'arrow-drop-down'}
        color={COLORS.graySubText}
        style={styles.triangle}
      />
      {isOpen &&
        more(row).map((text, at) => <CustomTextNew key={at} text={text} txtStyle={styles.text} />)}
    </Box>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 4,
    marginHorizontal: 4,
    marginBottom: 10,
    paddingVertical: 10,
    paddingLeft: 12,
    paddingRight: 40,
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 8,
  },
  text: { fontSize: 13, lineHeight: 20 },
  triangle: { position: 'absolute', top: 8, right: 8 },
});
