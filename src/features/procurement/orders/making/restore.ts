import { asList } from '@/network/answers';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import type { Restored } from '@/patterns/forms/restored';
import { chosen, storedChoice } from '@/ui/fields/options';
import { orText, plain } from '@/ui/format/fallbacks';
import { storedFiles } from '../../common/files/storedFile';
import type { CostObjects, PurchaseOrderDetails, PurchaseOrderLine } from '../../common/order';
import { siteValuesOf } from '../../common/siteFields';
import type { CostValues, OrderRows, OrderValues } from './draft';
import { storedEntry, type PurchaseOrderItemEntry } from './lines';

// A stored order as the form holds it. Saved untouched, it goes back as it came, but for its date.

export function valuesOf(order: PurchaseOrderDetails): Restored<OrderValues> {
  const currency = storedChoice(order.currencyId, order.currencyName);
  return {
    ...siteValuesOf(order),
    ...costValuesOf(asList<PurchaseOrderLine>(order.rowList)),
    generalLedgerType: storedChoice(order.generalLedgerId, order.generalLedgerName),
    orderType: chosen(order.purchaseOrderTypeId, order.purchaseOrderTypeName),
    deliveryAddress: orText(order.deliveryAddress),
    referenceType: chosen(order.referenceTypeId, order.referenceTypeName),
    // Its name comes with the pick list.
    incoterm: storedChoice(order.incotermsId, ''),
    leadTimeDay: plain(order.leadDay),
    payDays: plain(order.paymentDaysAfterDelivery),
    supplier: storedChoice(order.businessPartnerId, order.businessPartnerName),
    lastShipmentDate: orText(order.lastShipmentDate),
    currency: currency && { ...currency, code: order.currencyCode },
    paymentTerms: storedChoice(order.paymentTerms, order.paymentTermsName),
    cashOrAdvance: plain(order.cashOrAdvancePercent),
    supplierRef: orText(order.supplierReference),
    refDate: orText(order.referenceDate),
    freightOrTrans: plain(order.freight),
    grossDiscount: plain(order.grossDiscount),
    comission: plain(order.commission),
    otherCharge: plain(order.othersCharge),
    otherTerms: orText(order.otherTerms),
    vatDDL: undefined,
  };
}

/** On what all lines are booked. Where they differ, each keeps its own until another is chosen. */
function costValuesOf(lines: readonly PurchaseOrderLine[]): Restored<CostValues> {
  const [first] = lines;
  const ifShared = (...ids: (keyof CostObjects)[]) =>
    lines.every((line) => ids.every((id) => line[id] === first?.[id])) ? first : undefined;
  const unit = ifShared('controllingUnitId');
  const center = ifShared('costCenterId', 'costElementId');
  return {
    controllingUnit: storedChoice(unit?.controllingUnitId, unit?.controllingUnitName),
    // Its name comes with the pick list.
    profitCenter: storedChoice(ifShared('profitCenterId')?.profitCenterId, ''),
    costCenter: storedChoice(center?.costCenterId, center?.costCenterName),
    costElement: storedChoice(center?.costElementId, center?.costElementName),
  };
}

export const rowsOf = (order: PurchaseOrderDetails): OrderRows => ({
  lines: asList<PurchaseOrderLine>(order.rowList).map((row) =>
    storedEntry(row, order.currencyCode),
  ),
  shares: asList<PurchaseOrderLine>(order.rowList).map((row) => ({
    rowId: row.rowId,
    code: orText(row.itemCode),
    referenceId: row.referenceId ?? 0,
    supplierId: order.businessPartnerId,
    quantity: row.orderQty,
    price: row.basePrice,
    requestedQty: row.requestQuantity,
  })),
  attachments: storedFiles(order.attachmentList),
  typed: {},
});

type Row = Partial<PurchaseOrderItemEntry & ProcurementFileRecord>;

/** A stored line is the same one, whatever has become of its quantity and price. */
export const keyOf = ({ rowId, code, referenceId, id }: Row) =>
  Number(rowId) > 0 ? rowId : [code, referenceId, id].join();
