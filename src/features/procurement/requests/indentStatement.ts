/*
 * Asks the ERP's server for the statement of purchase requests and for the pick lists of its
 * filter, and describes the table's columns. The operations share the server's address and take
 * the buyer, from whom the account and unit in each query come. The chosen options are reduced to
 * their values when the statement is asked for, and each answered row is read through the columns.
 */
import { erpUlvoURL } from '@/config';
import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { TableColumn } from '@/ui/DataTable';
import type { DropDownOption } from '@/ui/fields/options';
import { dateFormater, type DateInput } from '@/ui/format/dates';
import { orText } from '@/ui/format/fallbacks';
import type { Buyer } from '../common/buyer';
import { UNIT_TYPE } from '../common/lookUps';

// The report lives on the ERP's server, which has pick lists of its own.

export const getErpOrganizations = operation<[Buyer], DropDownOption[]>({
  get: apiEndpoints.GetBUPurchaseOrganizationDDL,
  at: erpUlvoURL,
  query: (buyer) => ({ AccountId: buyer.accountId, BusinessUnitId: buyer.businessUnitId }),
});

/**
 * The part that the queries for plants and warehouses have in common. `OrgUnitTypeId` is what
 * tells the server which kind of unit is meant.
 */
const permitted = (buyer: Buyer, OrgUnitTypeId: number) => ({
  UserId: buyer.erpUserId,
  AccId: buyer.accountId,
  BusinessUnitId: buyer.businessUnitId,
  OrgUnitTypeId,
});

export const getErpPlants = operation<[Buyer], DropDownOption[]>({
  get: apiEndpoints.GetOrganizationalUnitUserPermissionPR,
  at: erpUlvoURL,
  query: (buyer) => permitted(buyer, UNIT_TYPE.plant),
});

export const getErpWarehouses = operation<[Buyer, plantId: Id], DropDownOption[]>({
  get: apiEndpoints.GetOrganizationalUnitUserPermissionforWearhouse,
  at: erpUlvoURL,
  // Narrows the warehouses to one plant, on top of what the user is permitted.
  query: (buyer, PlantId) => ({ ...permitted(buyer, UNIT_TYPE.warehouse), PlantId }),
});

/**
 * The value goes out as `SortType`; the label is for display, so it can be reworded without
 * changing the query.
 */
export const STATEMENT_TYPES = [
  { value: 1, label: 'Pending' },
  { value: 2, label: 'PO Issued' },
  { value: 3, label: 'All' },
];

/**
 * The choices are optional because the form starts with nothing but its two dates. An option that
 * is missing leaves its key in the query undefined.
 */
export type StatementFilter = {
  purchaseOrganization?: DropDownOption;
  plant?: DropDownOption;
  warehouse?: DropDownOption | null;
  type?: DropDownOption;
  fromDate: DateInput;
  toDate: DateInput;
};

/**
 * Each field may be missing from an answer, so cells need a fallback text and must not read on
 * into a value unchecked.
 */
type IndentStatementRow = {
  strPurchaseRequestCode?: string;
  strPurchaseOrderNo?: string;
  strPurchaseRequestTypeName?: string;
  poCreateBy?: string;
  prCreateBy?: string;
  dteRequestDate?: string;
  /** The item's code. */
  strCode?: string;
  strItemName?: string;
  strUoMName?: string;
  requestQty?: number;
  poQuantity?: number;
  pendingQty?: number;
  receiveQty?: number;
  strStatus?: string;
  strRemarks?: string;
};

/** Only the first 200 lines are ever asked for. */
export const getIndentStatement = operation<[Buyer, StatementFilter], IndentStatementRow[]>({
  get: apiEndpoints.GetIndentStatement,
  at: erpUlvoURL,
  // The page size also bounds the drawing: 200 rows by the 15 columns below make the 3,000 cells
  // for which the screen memoises its table. Raising it or adding columns raises that cost.
  query: (buyer, filter) => ({
    AccountId: buyer.accountId,
    BusinessUnitId: buyer.businessUnitId,
    Sbu: buyer.sbuId,
    SortType: filter.type?.value,
    PurchaseOrganizationId: filter.purchaseOrganization?.value,
    Plant: filter.plant?.value,
    WearHouse: filter.warehouse?.value,
    fromDate: dateFormater(filter.fromDate),
    toDate: dateFormater(filter.toDate),
    pageNo: 0,
    pageSize: 200,
  }),
});

/**
 * Makes a column that shows a field as it is, or `alt` where it has no text to show. The two
 * settings default separately: `{ width: 70 }` keeps the usual `alt`, and leaving the argument out
 * gives a width of 100. Typing `field` by the row's keys turns a misspelt name into a compile
 * error.
 */
const column = (
  title: string,
  field: keyof IndentStatementRow,
  { alt = '', width = 100 } = {},
) => ({
  title,
  width,
  cell: (row: IndentStatementRow) => orText(row[field], alt),
});

/**
 * The order here is the order on screen. Two columns are written out because `column` can only
 * show a field unchanged, while the date needs formatting and the status is reduced to two words.
 * Pending and received amounts fall back to 0, the other amounts to the default text.
 */
export const STATEMENT_COLUMNS: TableColumn<IndentStatementRow>[] = [
  column('PR Code', 'strPurchaseRequestCode', { alt: 'N/A' }),
  column('PO Code', 'strPurchaseOrderNo', { width: 70 }),
  column('Request Type', 'strPurchaseRequestTypeName'),
  column('PO Created By', 'poCreateBy'),
  column('PR Created By', 'prCreateBy'),
  { title: 'Request Date', width: 100, cell: (row) => dateFormater(row.dteRequestDate) },
  column('Item Code', 'strCode'),
  column('Item Name', 'strItemName'),
  column('Uom', 'strUoMName'),
  column('Request Quantity', 'requestQty'),
  column('PO Quantity', 'poQuantity'),
  column('Pending Qty', 'pendingQty', { alt: '0' }),
  column('Receive Qty', 'receiveQty', { alt: '0' }),
  // Any word of the server's counts as approved.
  { title: 'Status', width: 100, cell: (row) => (row.strStatus ? 'Approved' : 'Pending') },
  column('Purpose', 'strRemarks', { width: 250 }),
];
