/*
 * Asks for a supplier's postings between two dates and shows them in a table with totals. The
 * dates live in the form until the arrow is pressed; `useAsked` then keeps a copy, and the request
 * reads that copy only. The answer's rows feed both the table and the columns, whose widths and
 * totals are worked out from them. The unit comes from the route or, without one, from the buyer's
 * working unit.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { AskRow, useAsked } from '@/patterns/forms/filter';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import type { TableColumn } from '@/ui/DataTable';
import { _todayDate, dateFormater, type DateInput } from '@/ui/format/dates';
import { figureIn, orText, sumOf } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { useBuyer } from '../../common/buyer';
import { LedgerTable } from './LedgerTable';
import { getPartnerBook } from './operations';
import type { PartnerBookRow } from './records';

/**
 * The shape of the form and also of the filter that is kept when it is asked.
 */
type Range = { fromDate: DateInput; toDate: DateInput };

/** Without a unit it is the working one's book. */
type Params = { businessPartnerId: Id; businessUnitId?: Id };

/** What was booked for one supplier. Nothing is asked before the arrow is pressed. */
export function SupplierLedger({ route }: ScreenProps<Params>) {
  const { businessPartnerId } = route.params;
  const { businessUnitId } = useBuyer(route.params.businessUnitId);
  // Both ends begin at today, so a press without any change asks for that one day.
  const form = useForm<Range>({ defaultValues: { fromDate: _todayDate(), toDate: _todayDate() } });
  // Undefined before the first press, which is what keeps the list below from loading.
  const [asked, ask] = useAsked<Range>();
  // The dates are taken from `asked`, not from the form, so a date that is merely picked changes
  // nothing yet. `press` is among the things that start the list again, so that pressing once more
  // with the same dates asks once more, for instance after a failure.
  const list = useList(
    () =>
      getPartnerBook(
        businessUnitId,
        businessPartnerId,
        dateFormater(asked?.filter.fromDate),
        dateFormater(asked?.filter.toDate),
      ),
    {
      when: 'open',
      enabled: asked !== undefined && Boolean(businessPartnerId),
      // Not `refresh`: the former figures must not stand under the new dates.
      again: [asked?.press],
    },
  );
  const { rows } = list;
  // Before the first press the empty rows themselves count as known, so the totals read 0.00.
  // After it `list.data` decides, and that is missing until an answer has come.
  return (
    <Page
      title="Supplier Ledger"
      pinned={<LoadingContainer isLoading={list.busy} />}
      contentContainerStyle={styles.page}
    >
      <View style={styles.range}>
        <AskRow
          form={form}
          fields={[
            [
              { name: 'fromDate', as: 'date', label: 'From Date' },
              { name: 'toDate', as: 'date', label: 'To Date' },
            ],
          ]}
          onAsk={ask}
        />
      </View>
      <LoadFailed of={list} />
      <LedgerTable
        columns={columnsOf(rows, asked ? list.data : rows)}
        rows={rows}
        box={({ strGeneralLedgerCode }) => `Code  - ${orText(strGeneralLedgerCode)}`}
        more={({ strGeneralLedgerName, strNarration }) => [
          `Account Name  - ${orText(strGeneralLedgerName)}`,
          `Description: ${orText(strNarration)}`,
        ]}
      />
    </Page>
  );
}

/** The totals stand for `known`, which is missing until there is an answer. */
function columnsOf(rows: readonly PartnerBookRow[], known: unknown): TableColumn<PartnerBookRow>[] {
  // Builds one column of figures, so that its cells, total and width are all taken from the same
  // field.
  function amounts(title: string, field: 'numDebit' | 'numCredit' | 'numBalance') {
    const cell = (row: PartnerBookRow) => orText(row[field]);
    const total = figureIn(known)(sumOf(rows.map((row) => row[field])), 2);
    // By the longest figure: those of a big supplier would break over two lines.
    const width = rows.reduce(
      (longest, row) => Math.max(longest, cell(row).length),
      Math.max(8, total.length),
    );
    // The width is a number of characters, never below 8. Cell "1090.5" has 6 and total "1090.50"
    // has 7, so 8 stands; a total of "12345678.50" would make it 11.
    return { title, width, right: true, cell, total };
  }
  return [
    {
      title: 'Date',
      width: 'YYYY-MM-DD'.length,
      // Gives dates such as 2026-03-05, whose ten characters are what the width above counts.
      cell: ({ strBankJournalDate }) => dateFormater(strBankJournalDate),
      total: 'Total',
    },
    amounts('Debit', 'numDebit'),
    amounts('Credit', 'numCredit'),
    amounts('Balance', 'numBalance'),
  ];
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16 },
  range: { paddingVertical: 16 },
});
