/*
 * Shows the stored market share of one territory over a range of days as a table, and leads on to
 * editing it. The territory and range come from the route, serve as the request's arguments and
 * are passed on to the edit form, so the form loads by the same criteria as the table.
 */
import type { Id } from '@/network/answers';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { DataTable, type TableColumn } from '@/ui/DataTable';
import { orNA, plain } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { getMarketShareRows, type DateRange } from './operations';
import { monthName, yearName, type MarketShareRow } from './records';

/**
 * The widths add up to 100. Months are cut to three letters, 'January' to 'Jan', to fit the narrow
 * column.
 */
const COLUMNS: TableColumn<MarketShareRow>[] = [
  { title: 'Company', width: 40, cell: (row) => orNA(row.companyName) },
  { title: 'Quantity', width: 24, cell: (row) => plain(row.quantity) },
  { title: 'Month', width: 18, cell: (row) => monthName(row.monthId).slice(0, 3) },
  { title: 'Year', width: 18, cell: (row) => yearName(row.yearId) },
];

export function MarketShareEntryDetails({
  route,
}: ScreenProps<{ territoryId: Id; dateRange: DateRange }>) {
  // Without a range the dates become empty texts, so the destructuring below still works.
  const { territoryId, dateRange = { fromDate: '', toDate: '' } } = route.params;
  const { fromDate, toDate } = dateRange;
  const user = useUser();
  const open = useOpen();
  // The two dates are given to `about` singly, as texts compare by content; the fallback range
  // above is a new object at each render.
  const list = useList(
    () => getMarketShareRows(user, territoryId, dateRange),
    about(territoryId, fromDate, toDate),
  );
  // The edit form reads the dates directly from its params, not inside a `dateRange` as this
  // screen does.
  const edit = {
    alterIcon: 'edit',
    alterIconPress: () =>
      open(['MarketShareEntryCreateEdit', { territoryId, isEdit: true, fromDate, toDate }]),
  };
  return (
    <Page
      title="Market Share Details"
      bar={edit}
      pinned={<LoadingContainer isLoading={list.busy} />}
      contentContainerStyle={{ padding: 16 }}
    >
      <LoadFailed of={list} />
      <DataTable look="lines" titleSize={14} columns={COLUMNS} rows={list.rows} />
    </Page>
  );
}
