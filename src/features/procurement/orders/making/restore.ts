import { asList } from '@/network/answers';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import type { Restored } from '@/patterns/forms/restored';
import { chosen, storedChoice } from '@/ui/fields/options';
import { orText, plain } from '@/ui/format/fallbacks';
import { storedFiles } from '../../common/files/storedFile';
import type { CostObjects, PurchaseOrderDetails, PurchaseOrderLine } from '../../common/order';
import { siteValuesOf } from '../../common/siteFields';
import type { CostValues, OrderRows, OrderValues } from './draft';
import { storedEntry, storedOffer, type PurchaseOrderItemEntry } from './lines';
import { foundFor, winnerOf } from './rules';

// A stored order as the form holds it. Saved untouched, it goes back as it came, but for its date.

export function valuesOf(order: PurchaseOrderDetails): Restored<OrderValues> {
  const currency = storedChoice(order.currencyId, order.currencyName);
  return {
    ...siteValuesOf(order),
    ...costValuesOf(asList<PurchaseOrderLine>(order.rowList).at(-1)),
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

/** On what a line is booked, as the pickers show it. */
export const costValuesOf = (line: CostObjects | undefined): Restored<CostValues> => ({
  controllingUnit: storedChoice(line?.controllingUnitId, line?.controllingUnitName),
  // Its name comes with the pick list.
  profitCenter: storedChoice(line?.profitCenterId, ''),
  costCenter: storedChoice(line?.costCenterId, line?.costCenterName),
  costElement: storedChoice(line?.costElementId, line?.costElementName),
});

export function rowsOf(order: PurchaseOrderDetails): OrderRows {
  const rows = asList<PurchaseOrderLine>(order.rowList);
  const head = valuesOf(order);
  return {
    lines: rows.map((row) => storedEntry(row, order.currencyCode)),
    shares: rows.map((row) => ({
      reference: {
        value: row.referenceId ?? 0,
        label: orText(row.referenceCode),
        code: order.currencyCode,
      },
      foundFor: foundFor(head),
      offer: {
        ...storedOffer(row, order.currencyCode),
        storedId: row.rowId,
        restQty: row.orderQty,
        // Only a price that won is an offer.
        rate: winnerOf(head) === undefined ? undefined : row.basePrice,
      },
    })),
    attachments: storedFiles(order.attachmentList),
    typed: {},
  };
}

type Row = Partial<PurchaseOrderItemEntry & ProcurementFileRecord>;

/** A stored line is the same one, whatever has become of its quantity and price. */
export const keyOf = ({ rowId, code, referenceId, id }: Row) =>
  Number(rowId) > 0 ? rowId : [code, referenceId, id].join();
