/*
 * Draws a challan from the data it is handed, without loading anything or keeping state. The head
 * is a list of labelled lines; below it the same rows appear twice, first grouped by
 * `aggregateItemQuantities`, then one by one.
 */
import { dateFormater } from '@/ui/format/dates';
import { DataTable } from '@/ui/DataTable';
import { figure, orNA, orText, sumOf } from '@/ui/format/fallbacks';
import { LabelledLines } from '../LabelledLines';
import { aggregateItemQuantities } from './items';
import type { ChallanHeader, ChallanRow } from './operations';

export const ChallanHead = ({ head }: { head: ChallanHeader }) => (
  <LabelledLines
    isBold
    lines={[
      ['Loading Point:', orText(head.packerName)],
      ['Shipment Date:', dateFormater(head.shipmentDate)],
      ['Delivery Code:', orText(head.deliveryCode)],
      ['Driver Name:', orText(head.driverName)],
      ['Vehicle Name:', orText(head.strVehicleName)],
      ['Total Quantity:', orText(head.totalQTY)],
      ['Partner Name:', orText(head.soldToPartnerName)],
      ['Ship P. Name:', orText(head.shipPointName)],
      ['Ship P. Addr:', orText(head.shipPointAddress)],
    ]}
  />
);

/** What is on the vehicle: all of each item, and then each customer's share. */
export function ChallanTables({ rows }: { rows: readonly ChallanRow[] }) {
  // Grouping does not change the sum, so one total serves both tables. It adds the quantities
  // themselves, not their rounded figures: 1.5 and 2 give 3.50.
  const total = figure(sumOf(rows.map(({ quantity }) => quantity)), 2);
  // Shared by all columns, which gives both tables the same three widths.
  const third = { width: 1 };
  // Without `as const` both values would widen to plain strings and no longer fit props that
  // accept certain words only.
  const lines = { look: 'lines', totals: 'at the end' } as const;
  return (
    <>
      <DataTable
        {...lines}
        rows={aggregateItemQuantities(rows)}
        columns={[
          { ...third, title: 'Item Name', cell: (item) => orText(item.itemName), total: 'Total' },
          { ...third, title: 'UOM', cell: (item) => orText(item.uomName) },
          {
            ...third,
            title: 'Quantity',
            right: true,
            // A sum made here, so it is brought to two decimals like the total.
            cell: (item) => figure(item.itemTotalQuantity, 2),
            total,
          },
        ]}
      />
      <DataTable
        {...lines}
        rows={rows}
        columns={[
          {
            ...third,
            title: 'Customer Name',
            cell: (row) => orNA(row.customerName),
            total: 'Total',
          },
          { ...third, title: 'DC No.', cell: (row) => orText(row.deliveryCode) },
          {
            ...third,
            title: 'Quantity',
            right: true,
            // The customer's quantity as it was answered: 1.5 stays 1.5, even above a total of
            // 3.50.
            cell: (row) => orText(row.quantity),
            total,
          },
        ]}
      />
    </>
  );
}
