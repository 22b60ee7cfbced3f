/*
 * Shows one employee's leave balances in a bottom sheet, a line for each type with what remains
 * and what is taken. The rows are loaded by `getLeaveBalance`, brought to one shape by
 * `balanceOf`, and then drawn. The parent holds the sheet's handle through `refRBSheet`; the other
 * props only say whose balance to ask for.
 */
import type { Ref } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useList } from '@/patterns/loading/useLoad';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { CustomBottomSheetNew, type SheetHandle } from '@/ui/CustomBottomSheetNew';
import { figure, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { balanceOf, getLeaveBalance, type WhoseBalance } from './balance';

type Props = WhoseBalance & { refRBSheet: Ref<SheetHandle> };

/** What is left of each type of leave. It asks with its screen, so that it opens filled. */
export function LeaveBalanceSheet({ refRBSheet, ...whose }: Props) {
  // Used for the query, for reading the rows and for the title. The three must agree, as each
  // edition has its own columns and the Zub figures are hours.
  const edition = editionOf(useUser());
  const list = useList(() => getLeaveBalance(whose, edition), {
    when: 'open',
    ...about(whose.employeeId),
  });
  const balances = list.rows.map((row) => balanceOf(row, edition));

  return (
    <CustomBottomSheetNew
      refRBSheet={refRBSheet}
      share={1 / 1.1}
      title={edition === 'zub' ? 'Leave Balance (Hourly)' : 'Leave Balance'}
    >
      <ScrollView>
        <LoadFailed of={list} />
        {balances.map(({ type, left, taken }, at) => (
          <View key={at} style={styles.line}>
            <Text style={styles.type}>{orText(type)}</Text>
            <Amount of={left} word="Remaining" />
            <Amount of={taken} word="Taken" />
          </View>
        ))}
      </ScrollView>
    </CustomBottomSheetNew>
  );
}

/**
 * `of` is unknown because a column may be absent from the row; `figure` makes the text for either
 * case.
 */
const Amount = ({ of, word }: { of: unknown; word: string }) => (
  <Text style={styles.amount}>
    <Text style={styles.number}>{figure(of)}</Text> {word}
  </Text>
);

/**
 * The widths of 40%, 30% and 30% fill a line exactly, so another column needs new shares.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.iconGrayBackground,
  },
  type: { width: '40%', color: COLORS.textNewColor, fontSize: 15, lineHeight: 22 },
  amount: { width: '30%', color: COLORS.graySubText, fontSize: 12, textAlign: 'right' },
  number: { color: COLORS.textNewBold, fontSize: 15, fontWeight: '700' },
});
