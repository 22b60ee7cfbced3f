/*
 * Shows the journal booked for a billed line: its voucher facts on top, its lines in a ledger
 * table below. The billed line arrives with the navigation and yields the journal's id; the unit
 * comes from there too, or else is the working one. The loaded lines are used twice, as rows and
 * to work out the column totals, so the columns are built anew from them on each render.
 */
import { StyleSheet, View } from 'react-native';
import { asList, type Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import type { TableColumn } from '@/ui/DataTable';
import { CardLine } from '@/ui/DocumentCard';
import { Facts } from '@/ui/Facts';
import { amountOf, dateOr, figure, orText, plain, sumOf } from '@/ui/format/fallbacks';
import type { SupplierInvoiceLine } from '../../common/bills';
import { useBuyer } from '../../common/buyer';
import { LedgerTable } from './LedgerTable';
import { adjustmentJournalDetails } from './operations';
import type { AdjustmentJournalLine } from './records';

/** Without a unit it is one of the working unit. */
type Params = { adjRowData: SupplierInvoiceLine; businessUnitId?: Id };

/** The journal that was booked for a billed line. */
export function AdjustmentJournal({ route }: ScreenProps<Params>) {
  // The line itself may be absent, in which case the id is undefined instead of the screen
  // failing.
  const journalId = route.params.adjRowData?.journalId;
  const { businessUnitId } = useBuyer(route.params.businessUnitId);
  const { record, ...load } = useRecord(
    () => adjustmentJournalDetails(journalId, businessUnitId),
    about(journalId),
  );
  // Undefined until the journal has loaded, which is why the facts below read it with `?.` and the
  // table starts with no lines.
  const header = record?.objHeader;
  const lines = asList<AdjustmentJournalLine>(record?.objRow);
  return (
    <Page title="Adjustment Journal" contentContainerStyle={styles.page}>
      <LoadFailed of={load} text="This journal could not be loaded." />
      <Facts
        values="beside"
        facts={[
          { label: 'Voucher No.', value: orText(header?.adjustmentJournalCode) },
          { label: 'Voucher Date', value: dateOr(header?.journalDate) },
          {
            label: 'Sum Of Taka',
            value: (
              <View style={styles.sum}>
                <CardLine text={plain(header?.numAmount) && figure(header?.numAmount, 2)} />
                <CardLine as="small" text={header?.amount} />
              </View>
            ),
          },
          { label: 'Pay To', value: orText(header?.paidTo) },
          { label: 'Description', value: orText(header?.narration) },
        ]}
      />
      <LedgerTable
        columns={columnsOf(lines)}
        rows={lines}
        box={() => 'Transaction'}
        more={({ subGLName }) => [orText(subGLName)]}
      />
    </Page>
  );
}

/**
 * Gives "Ledger(Partner)" when both are known. A partner without a ledger name is left out, and
 * the cell stays empty.
 */
function renderHeadOfAcc({ generalLedgerName, businessPartnerName }: AdjustmentJournalLine) {
  const [ledger, partner] = [orText(generalLedgerName), orText(businessPartnerName)];
  return ledger && partner ? `${ledger}(${partner})` : ledger;
}

/**
 * The side is matched by its exact word, so a line marked with neither leaves both columns empty.
 * The sign is dropped, since the column already tells it: -500 marked "Credit" reads 500 under
 * Credit.
 */
const cell = (side: string) => (line: AdjustmentJournalLine) =>
  line.debitCredit === side ? orText(Math.abs(amountOf(line.amount))) : '';

/** A line stands where it says, but is added up by its sign. */
function columnsOf(lines: readonly AdjustmentJournalLine[]): TableColumn<AdjustmentJournalLine>[] {
  const amounts = lines.map(({ amount }) => amountOf(amount));
  // Without lines the totals stay empty, so a journal that is still loading does not claim a sum
  // of 0.00.
  const total = (sum: number) => (lines.length > 0 ? figure(sum, 2) : '');
  // Goes by sign and not by `debitCredit`, unlike the cells. Amounts of 300, 200 and -500 total
  // 500.00 on either side. A missing amount counts as 0 and lands here, where it changes nothing.
  const debit = sumOf(amounts.filter((amount) => amount >= 0));
  // Negated before adding, so that the credit total is shown as a positive figure.
  const credit = sumOf(amounts.filter((amount) => amount < 0).map((amount) => -amount));
  return [
    { title: 'Head of Account', width: 2, cell: renderHeadOfAcc, total: 'Total' },
    { title: 'Debit', width: 1, right: true, cell: cell('Debit'), total: total(debit) },
    { title: 'Credit', width: 1, right: true, cell: cell('Credit'), total: total(credit) },
  ];
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 4 },
  sum: { alignItems: 'flex-end' },
});
