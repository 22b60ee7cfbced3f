import type { SnapshotOut } from 'mobx-state-tree';
import type { GRNProductWithRefModel } from '@/store/models/procurement';
import type { DropDownOption } from '@/ui/fields/options';
import type { StoredFile } from '../common/files/storedFile';

/** A purchase order that is open for receipt. */
export type GRNReferenceModel = DropDownOption<{
  supplierId?: number | null;
  supplierName?: string | null;
  purchaseOrganizationId?: number | null;
  /** All amounts are the whole order's. */
  grossDiscount?: number | null;
  freight?: number | null;
  commission?: number | null;
  othersCharge?: number | null;
  productCost?: number | null;
  vatAmount?: number | null;
  crrencyCode?: string | null;
  isDeliveryCreated?: boolean | null;
}>;

/** A place in the store. */
export type GRNItemLocationModel = DropDownOption;

/** A line of an order, or of one of its deliveries, that is open for receipt. */
export type ReceiptOrderLine = {
  intItemId?: number | null;
  strItemCode?: string | null;
  strItemName?: string | null;
  strItemDescription?: string | null;
  itemCategoryName?: string | null;
  itemSubCategoryName?: string | null;
  itemTypeName?: string | null;
  numOrderQty?: number | null;
  numReceiveQty?: number | null;
  numRestQty?: number | null;
  /** For one unit, without VAT. */
  numBasePrice?: number | null;
  numDiscount?: number | null;
  /** Of the whole order line. */
  numVatAmount?: number | null;
  intUoMId?: number | null;
  strUoMName?: string | null;
  /** Tells the server which line is meant. */
  intReferenceId?: number | null;
  /** The first one is the default. */
  locationddl?: GRNItemLocationModel[] | null;
};

/** A line of the receipt that is being made: its id is made of item and reference. */
export type ReceiptEntry = Partial<SnapshotOut<typeof GRNProductWithRefModel>> & { id: string };

/** A receipt in the list of receipts. */
export type GoodsReceiptLandingRow = {
  inventoryTransactionId?: number;
  inventoryTransactionCode?: string;
  inventoryTransactionDate?: string;
  totalItem?: number;
  plantName?: string;
  /** The order's code. */
  referenceCode?: string;
};

export type InventoryTransactionLine = {
  itemName?: string;
  uoMname?: string;
  numTransactionQuantity?: number;
  monTransactionValue?: number;
  strBinNo?: string;
  inventoryLocationName?: string;
};

/** A whole receipt. */
export type InventoryTransactionDetails = {
  header?: {
    inventoryTransactionId?: number;
    inventoryTransactionCode?: string;
    transactionDate?: string;
    transactionGroupName?: string;
    transactionTypeName?: string;
    referenceTypeName?: string;
    /** The order's. */
    referenceId?: number;
    referenceCode?: string;
    businessPartnerName?: string;
    businessUnitName?: string;
    warehouseName?: string;
    warehouseAddress?: string;
    costCenterName?: string;
    personnelName?: string;
    requestedByName?: string;
    adjustmentJournalCode?: string;
    challan?: string;
    challanDateTime?: string;
    gateEntryNo?: string;
    vatChallan?: string;
    vatAmount?: number;
    othersCharge?: number;
    /** Of the lines, without VAT and charges. */
    totalAmount?: number;
    totalQuantity?: number;
    currencyCode?: string;
    comments?: string;
  } | null;
  attachmentList?: StoredFile[] | null;
  rowList?: InventoryTransactionLine[] | null;
};

/** What has been received of one order. */
export type InventoryReceiveReport = {
  itemDetails?: ReceiveReportTransactionRow[];
  itemSummary?: ReceiveReportItemRow[];
};

export type ReceiveReportTransactionRow = {
  inventoryTransactionId?: number;
  inventoryTransactionCode?: string;
  challanDate?: string;
  challanNo?: string;
  transactionDate?: string;
  gateEntryNo?: string;
  totalQuantity?: number;
  totalAmount?: number;
};

export type ReceiveReportItemRow = {
  itemName?: string;
  uomName?: string;
  orderQuanttity?: number;
  receiveQuanttity?: number;
};
