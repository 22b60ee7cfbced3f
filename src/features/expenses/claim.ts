import type { Id } from '@/network/answers';
import { amountOf } from '@/ui/format/fallbacks';

type Text = string | null;
type Figure = number | null;

/** One expense. The server answers `amount`, `rate` and `quantity`, and takes their `num…` twins. */
export type ExpenseRow = {
  expenseRowId?: Figure;
  /** The id that is written back; 0 makes a new row. */
  rowId?: number;
  expenseDate?: Text;
  costCenterId?: Id;
  costCenterName?: Text;
  costElementId?: Id;
  costElementName?: Text;
  profitCenterId?: Id;
  profitCenterName?: Text;
  businessTransactionId?: Figure;
  businessTransactionName?: Text;
  quantity?: Figure;
  numQuantity?: Figure;
  rate?: Figure;
  numRate?: Figure;
  amount?: Figure;
  numAmount?: Figure;
  expenseLocation?: Text;
  comments?: Text;
  /** The id of a file in the e-procurement store. */
  attachmentLink?: Text;
  driverName?: Text;
  driverId?: Figure;
};

type ExpenseHeader = {
  expenseId: number;
  expenseCode?: Text;
  accountId?: Figure;
  businessUnitId?: Figure;
  businessUnitName?: Text;
  sbuid?: Figure;
  sbuname?: Text;
  countryId?: Figure;
  countryName?: Text;
  currencyId?: Figure;
  currencyName?: Text;
  fromDate?: Text;
  toDate?: Text;
  projectId?: Figure;
  projectName?: Text;
  costCenterId?: Figure;
  costCenterName?: Text;
  instrumentId?: Figure;
  instrumentName?: Text;
  disbursementCenterId?: Figure;
  disbursementCenterName?: Text;
  vehicleId?: Text;
  totalAmount?: Figure;
  totalApprovedAmount?: Figure;
  comments?: Text;
  plantId?: Figure;
  /** "TaDa" or "Other". */
  expenseGroup?: Text;
  expenseForId?: Figure;
  expenseForEmployeeId?: Figure;
  expenseForName?: Text;
  expenseForDesignation?: Text;
  expenseForImageId?: Figure;
  internalAccountId?: Figure;
  supervisorName?: Text;
  supervisorDesignation?: Text;
  supervisorImageId?: Figure;
  isSupervisorApproved?: boolean | null;
  lineManagerName?: Text;
  lineManagerDesignation?: Text;
  lineManagerImageId?: Figure;
  isLineManagerApproved?: boolean | null;
};

/** A claim as the ERP keeps it. */
export type ExpenseRegister = { objHeader: ExpenseHeader; objRow: ExpenseRow[] };

/** A claim in a list. */
export type ExpenseLandingRow = {
  expenseId?: Id;
  expenseCode?: Text;
  expenseForId?: Id;
  lastActionDateTime?: Text;
  totalAmount?: Figure;
  fromDate?: Text;
  toDate?: Text;
};

export const BANGLADESH = 18;
export const TAKA = 141;

/** The first of these that is neither missing nor 0. */
export const firstFigure = (...figures: (Figure | undefined)[]) =>
  figures.map(amountOf).find((figure) => figure !== 0) ?? 0;

/** What an expense is booked on, as it is written back. */
export const costObjectsOf = (row: ExpenseRow) => ({
  costCenterId: row.costCenterId,
  costCenterName: row.costCenterName,
  profitCenterId: row.profitCenterId,
  profitCenterName: row.profitCenterName,
  costElementId: row.costElementId,
  costElementName: row.costElementName,
});

export const isClaimOf = ({ expenseForId }: ExpenseLandingRow, employeeId: Id) =>
  Number(expenseForId) === employeeId;
