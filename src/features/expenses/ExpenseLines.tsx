import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { TotalBand } from '@/ui/TotalBand';
import { firstFigure, type ExpenseRow } from './claim';

// The pieces of a claim's list of expenses, as the form and both details draw it.

export const CountBand = ({ count, total }: { count: number; total: number }) => (
  <TotalBand texts={[`Total expense ${count}`, `Amount BDT ${total}`]} />
);

/** A blue link to a receipt. */
export const ReceiptLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Box onPress={onPress} style={styles.link}>
    <CustomTextNew text={text} txtColor={COLORS.blue} textDecorationLine="underline" />
  </Box>
);

type Props = {
  row: ExpenseRow;
  onPress: () => void;
  /** Stands at the left, and takes its own presses. */
  before?: ReactElement;
  /** Names the cost centre and the profit centre too. */
  hasCenters?: boolean;
  /** A `ReceiptLink`, under the texts. */
  link?: ReactElement;
};

export function ExpenseLine({ row, onPress, before, hasCenters, link }: Props) {
  const fact = (label: string, value: unknown, lines?: number) => (
    <CustomTextNew text={`${label}: ${orText(value)}`} numberOfLines={lines} style={styles.fact} />
  );
  return (
    <View style={styles.line}>
      {before}
      <View style={styles.main}>
        <Box onPress={onPress} style={[styles.texts, link && styles.overLink]}>
          <Text style={styles.title}>
            {dateOr(row.expenseDate)}— Amount{' '}
            <Text style={styles.amount}>BDT {firstFigure(row.numAmount, row.amount)}</Text>
          </Text>
          {fact('Cost Element', row.costElementName)}
          {hasCenters && fact('Cost Center', row.costCenterName)}
          {hasCenters && fact('Profit Center', row.profitCenterName)}
          {fact('Description', row.comments, 1)}
        </Box>
        {/* Over the entry and not inside it: a button holds no button. */}
        {link && <View style={styles.linkPlace}>{link}</View>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start' },
  main: { flex: 1 },
  texts: { gap: 1, paddingVertical: 11 },
  title: { color: COLORS.textNewBold, fontSize: 14, lineHeight: 22 },
  amount: { fontWeight: '700' },
  fact: { color: COLORS.graySubText, fontSize: 13, lineHeight: 19 },
  link: { minHeight: 40, alignSelf: 'flex-start', justifyContent: 'center', paddingRight: 16 },
  overLink: { paddingBottom: 38 },
  linkPlace: { position: 'absolute', left: 0, bottom: 0 },
});
