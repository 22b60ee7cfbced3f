import { formDrafts } from '@/patterns/drafts/formDrafts';
import type { Fact } from '@/ui/Facts';
import { dateFormater, type DateInput } from '@/ui/format/dates';
import { orNA } from '@/ui/format/fallbacks';
import type { SiteValues } from '../../common/siteFields';

/** What narrows the list of receipts; nothing does while it is empty. */
export type ReceiptFilter = Pick<SiteValues, 'plant' | 'warehouse'> & {
  fromDate?: DateInput;
  toDate?: DateInput;
};

type Held = { filterData: ReceiptFilter };

/** The list keeps the filter that holds, and the filter's own screen fills the form. */
export const filterDrafts = formDrafts<ReceiptFilter, Held>({ filterData: {} });

export const isFiltered = ({ plant, warehouse, fromDate, toDate }: ReceiptFilter) =>
  [plant, warehouse, fromDate, toDate].some(Boolean);

export const filterQuery = ({ plant, warehouse, fromDate, toDate }: ReceiptFilter) => ({
  plantId: plant?.value ?? 0,
  warehouseId: warehouse?.value ?? 0,
  fromDate: dateFormater(fromDate),
  toDate: dateFormater(toDate),
});

export const filterFacts = ({ plant, warehouse, fromDate, toDate }: ReceiptFilter): Fact[] => [
  { label: 'Plant', value: orNA(plant?.label) },
  { label: 'Warehouse', value: orNA(warehouse?.label) },
  { label: 'From Date', value: orNA(dateFormater(fromDate)) },
  { label: 'To Date', value: orNA(dateFormater(toDate)) },
];
