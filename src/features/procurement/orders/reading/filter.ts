import type { Id } from '@/network/answers';
import { formDrafts } from '@/patterns/drafts/formDrafts';
import type { Fact } from '@/ui/Facts';
import type { DropDownOption } from '@/ui/fields/options';
import { dateFormater, type DateInput } from '@/ui/format/dates';
import { orNA } from '@/ui/format/fallbacks';
import type { SiteValues } from '../../common/siteFields';

type FilterValues = SiteValues & {
  orderType?: DropDownOption | null;
  sbu?: DropDownOption | null;
  referenceType?: DropDownOption | null;
  fromDate?: DateInput;
  toDate?: DateInput;
};

/** What narrows the list of orders. Without `data` nothing does. */
export type PurchaseOrderFilter = { data?: FilterValues; status?: string };

export const NO_FILTER = { data: undefined, status: undefined };

/**
 * The list keeps the filter that holds, and the filter's own screen fills the form: what was chosen
 * there and not viewed changes nothing.
 */
export const filterDrafts = formDrafts<FilterValues, PurchaseOrderFilter>(NO_FILTER);

/** An empty choice stands for all of them. */
export const filterQuery = ({ data, status = 'All' }: PurchaseOrderFilter, unit: Id) => ({
  businessUnitId: data?.sbu?.value ?? unit,
  purchaseOrderTypeId: data?.orderType?.value ?? 0,
  referenceTypeId: data?.referenceType?.value ?? 0,
  status,
  purchaseOrganizationId: data?.purchaseOrg?.value ?? 0,
  plantId: data?.plant?.value ?? 0,
  warehouseId: data?.warehouse?.value ?? 0,
  fromDate: dateFormater(data?.fromDate),
  toDate: dateFormater(data?.toDate),
});

export const filterFacts = ({ data, status = 'All' }: PurchaseOrderFilter): Fact[] => [
  { label: 'Order Type', value: orNA(data?.orderType?.label) },
  { label: 'SBU', value: orNA(data?.sbu?.label) },
  { label: 'Puchase Org.', value: orNA(data?.purchaseOrg?.label) },
  { label: 'Plant', value: orNA(data?.plant?.label) },
  { label: 'Warehouse', value: orNA(data?.warehouse?.label) },
  { label: 'Ref. Type', value: orNA(data?.referenceType?.label) },
  { label: 'Status', value: status },
  { label: 'From Date', value: orNA(dateFormater(data?.fromDate)) },
  { label: 'To Date', value: orNA(dateFormater(data?.toDate)) },
];

const PICKED = ['orderType', 'sbu', 'purchaseOrg', 'plant', 'warehouse', 'referenceType'] as const;

/** Dates alone do not count. */
export const isFilled = (data: FilterValues, status: string | undefined) =>
  status !== undefined || PICKED.some((name) => data[name]);
