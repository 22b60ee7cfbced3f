/*
 * Gives holdings the same four columns wherever they are listed, in widths that add up to 100.
 */
import { DataTable, type TableColumn } from '@/ui/DataTable';
import { orText } from '@/ui/format/fallbacks';
import type { ShareHolding } from './records';

/** An empty cell stands for 0, too. */
const COLUMNS: TableColumn<ShareHolding>[] = [
  { title: 'Unit', width: 40, cell: (row) => orText(row.businessUnitName) },
  { title: 'Rate', width: 20, cell: (row) => orText(row.shareRate), right: true },
  { title: 'Qty', width: 20, cell: (row) => orText(row.shareQty), right: true },
  { title: 'Value', width: 20, cell: (row) => orText(row.shareValue), right: true },
];

/**
 * Rows appear as they are passed; a caller that wants fewer cuts them first.
 */
export const HoldingsTable = ({ rows }: { rows: readonly ShareHolding[] }) => (
  <DataTable look="lines" columns={COLUMNS} rows={rows} />
);
