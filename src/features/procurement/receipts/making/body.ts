/*
 * Maps the form values, the receipt entries, the attached files and the buyer to the object that
 * is posted; it sends nothing itself. The header takes its order from the first entry, and each
 * entry becomes one row. Fields and their order are checked in rules.test.ts, so a change here has
 * to be made there too.
 */
import { accountName } from '@/config';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import { _todayDate, dateFormater, type DateInput } from '@/ui/format/dates';
import { amountOf, orText, tidy } from '@/ui/format/fallbacks';
import type { Buyer } from '../../common/buyer';
import type { SiteValues } from '../../common/siteFields';
import type { ReceiptEntry } from '../records';
import { referenceOf } from './lines';

export type ReceiptValues = Pick<SiteValues, 'plant' | 'warehouse'> & {
  /**
   * Goes out as it is, without a fallback: if undefined, the field is left out of the JSON.
   */
  challanNo?: string;
  deliveryDate?: DateInput;
  vatChallanNo?: string;
  /**
   * Typed text, posted as a number in the header: "12.5" becomes 12.5. It is separate from the VAT
   * that the order or its lines carry.
   */
  vatAmount?: string;
  gateEntry?: string;
  comments?: string;
};

/** What is posted for a receipt. It is made against the order of its lines. */
export const receiptBody = (
  values: ReceiptValues,
  lines: readonly ReceiptEntry[],
  files: readonly ProcurementFileRecord[],
  buyer: Buyer,
) => ({
  objHeader: headerOf(values, lines, buyer),
  images: files.map(({ id: imageId }) => ({ imageId })),
  objRow: lines.map(rowOf),
  objtransfer: {},
  documentId: '',
});

function headerOf(values: ReceiptValues, lines: readonly ReceiptEntry[], buyer: Buyer) {
  const { plant, warehouse } = values;
  // The first line can speak for all, because joined keeps a receipt to one order. Without lines
  // this is undefined, and the reference id falls back to 0.
  const order = referenceOf(lines);
  // Plant and warehouse have to be picked by now: Number(undefined) is NaN, which JSON writes as
  // null. The VAT amount is the one typed in the form, while the charges and the discount come
  // from the order.
  return {
    transactionGroupId: 1,
    transactionGroupName: 'Receive Inventory',
    transactionTypeId: 1,
    transactionTypeName: 'Receive For PO To Open Stock',
    referenceTypeId: 1,
    referenceTypeName: 'PO (Purchase Order)',
    referenceId: order?.value ?? 0,
    referenceCode: orText(order?.label),
    accountId: 1,
    accountName,
    businessUnitId: buyer.businessUnitId,
    businessUnitName: buyer.businessUnitName,
    sbuId: buyer.sbuId,
    sbuName: '',
    plantId: Number(plant?.value),
    plantName: plant?.label,
    warehouseId: Number(warehouse?.value),
    warehouseName: warehouse?.label,
    businessPartnerId: order?.supplierId ?? 0,
    parsonnelId: 0,
    costCenterId: -1,
    costCenterCode: '',
    costCenterName: '',
    projectId: -1,
    projectCode: '',
    projectName: '',
    comments: orText(values.comments),
    actionBy: buyer.erpUserId,
    documentId: '',
    businessPartnerName: orText(order?.supplierName),
    gateEntryNo: orText(values.gateEntry),
    challan: values.challanNo,
    challanDateTime: dateFormater(values.deliveryDate),
    vatChallan: orText(values.vatChallanNo),
    vatAmount: amountOf(values.vatAmount),
    grossDiscount: amountOf(order?.grossDiscount),
    freight: amountOf(order?.freight),
    commission: amountOf(order?.commission),
    shipmentId: 0,
    othersCharge: amountOf(order?.othersCharge),
    isPOS: true,
  };
}

/**
 * Here referenceId is that of the order line, such as 501, where the header has that of the order,
 * such as 70. The value is the base price times the quantity, without VAT: 10 times 0.3 gives 3.
 */
const rowOf = (line: ReceiptEntry) => ({
  referenceId: line.intReferenceId,
  itemId: line.intItemId,
  itemName: line.strItemName,
  uoMid: line.intUoMId ?? 0,
  uoMname: orText(line.strUoMName),
  numTransactionQuantity: amountOf(line.itemQty),
  monTransactionValue: tidy(amountOf(line.numBasePrice) * amountOf(line.itemQty)),
  inventoryLocationId: amountOf(line.itemLocation?.value),
  inventoryLocationName: orText(line.itemLocation?.label),
  batchId: 0,
  batchNumber: '',
  inventoryStockTypeId: 1,
  inventoryStockTypeName: '',
  strBinNo: '',
  // The whole line's, however much of it has arrived.
  vatAmount: amountOf(line.numVatAmount),
  discount: amountOf(line.numDiscount),
  purchaseRate: 0,
  salesRate: 0,
  mrpRate: 0,
  expiredDate: _todayDate(),
});
