/*
 * Shows the credit limits of the customers in one channel as a table with totals. Channel and type
 * arrive as route params and go into the request; the type also decides whether the table has a
 * Days column. The rows then pass through `columnsFor`, which builds the cells and the totals from
 * the same data.
 */
import { StyleSheet, Text } from 'react-native';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { DataTable, type TableColumn } from '@/ui/DataTable';
import type { DropDownOption } from '@/ui/fields/options';
import { amountOf, figure, orText, sumOf } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { NoData } from '@/ui/NoData';
import { COLORS } from '@/ui/theme';
import { getCreditLimits, type CreditLimitRow } from './operations';

/**
 * Compared with `===`, so the option's value has to stay a number.
 */
export const DAY_LIMIT = 1;

type Params = { distributionChannel: DropDownOption; type: DropDownOption };

export function CustomerCreditLimitDetails({ route }: ScreenProps<Params>) {
  const { distributionChannel, type } = route.params;
  const user = useUser();
  // `about` gets the same two values as the request; a further value in the request belongs in
  // both places.
  const list = useList(
    () => getCreditLimits(user, distributionChannel?.value, type?.value),
    about(distributionChannel?.value, type?.value),
  );
  const { rows, busy, answered } = list;
  // "No data" waits for an answer or the end of loading and gives way to the failure message, so
  // an empty table is not mistaken for a failed one.
  return (
    <Page
      title="Details"
      pinned={<LoadingContainer isLoading={busy} />}
      contentContainerStyle={{ padding: 12 }}
    >
      <LoadFailed of={list} />
      {rows.length > 0 ? (
        <DataTable
          look="lines"
          totals="at the end"
          banded="rows"
          titleSize={12}
          columns={columnsFor(rows, type?.value === DAY_LIMIT)}
          rows={rows}
        />
      ) : (
        (answered || !busy) && !list.failed && <NoData />
      )}
    </Page>
  );
}

/** Two decimals; a missing amount is a bare 0. */
const money = (amount: unknown) =>
  amount === undefined || amount === null ? '0' : figure(amount, 2);

/** Who has paid ahead does not lower what the others owe. */
const isOwed = ({ monOutstanding }: CreditLimitRow) => amountOf(monOutstanding) > 0;

/**
 * The widths add up to 100 in both forms: 34 + 24 + 29 + 13 with days, 40 + 30 + 30 without. Days
 * must remain the last column, as `slice(0, 3)` cuts it off.
 */
function columnsFor(rows: readonly CreditLimitRow[], hasDays: boolean) {
  const columns: TableColumn<CreditLimitRow>[] = [
    {
      title: 'Customer Name',
      width: hasDays ? 34 : 40,
      cell: (row) => orText(row.strCustomerName),
      total: 'Total',
    },
    {
      title: 'Credit Limit',
      width: hasDays ? 24 : 30,
      right: true,
      cell: (row) => money(row.monCreditLimit),
      total: figure(sumOf(rows.map((row) => row.monCreditLimit)), 2),
    },
    {
      title: 'Outstanding',
      width: hasDays ? 29 : 30, // the title in one piece, also on a narrow phone
      right: true,
      // Amounts above zero are red, and the total counts the same rows: 500, -200 and 300 give
      // 800, with -200 shown in the plain colour.
      cell: (row) =>
        isOwed(row) ? (
          <Text style={styles.owed}>{money(row.monOutstanding)}</Text>
        ) : (
          money(row.monOutstanding)
        ),
      total: figure(sumOf(rows.filter(isOwed).map((row) => row.monOutstanding)), 2),
    },
    {
      title: 'Days',
      width: 13,
      right: true,
      cell: (row) => orText(row.DaysDuration, '0'),
      total: orText(sumOf(rows.map((row) => row.DaysDuration))),
    },
  ];
  return hasDays ? columns : columns.slice(0, 3);
}

const styles = StyleSheet.create({
  owed: { color: COLORS.red, fontSize: 13, lineHeight: 20, textAlign: 'right' },
});
