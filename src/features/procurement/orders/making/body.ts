/*
 * Builds what is posted to create or change a purchase order, and the rows that ask whether it
 * needs approval. A body is one header from the form's values plus a row for each line, both
 * stamped with the buyer's ids. Choices that are missing mostly become 0 or an empty text, and
 * nothing is refused here, so whether the form is complete has to be settled before. Rows and
 * approval question take their figures from the same `amountsOf`, so they cannot disagree on
 * quantity or price.
 */
import { trimmed } from '@/network/answers';
import { clock } from '@/platform/clock';
import { _todayDate, dateFormater, datetimeToDate } from '@/ui/format/dates';
import { amountOf, tidy } from '@/ui/format/fallbacks';
import type { Buyer } from '../../common/buyer';
import type { PurchaseOrderDetails } from '../../common/order';
import { chosenCurrency, isForeignName } from '../../common/sourcing';
import { amountsOf } from './amounts';
import type { OrderRows, OrderValues } from './draft';
import type { PurchaseOrderItemEntry } from './lines';
import { hasShare } from './rules';

/** What is posted for a new order, and for a change of the `stored` one, whose files stay as they are. */
export function orderBody(
  values: OrderValues,
  { lines, attachments }: Pick<OrderRows, 'lines' | 'attachments'>,
  buyer: Buyer,
  stored?: PurchaseOrderDetails,
) {
  const order = {
    objHeaderDTO: purchaseOrderHeader(values, buyer, stored),
    objRowListDTO: lines.map((line) => purchaseOrderRow(line, buyer)),
  };
  // The image list is absent here, not empty, and a test holds the body to that.
  if (stored) return order;
  return { ...order, objImageListDTO: attachments.map(({ id: imageId }) => ({ imageId })) };
}

/**
 * A test compares the order of the keys too, so a new field needs the same place there. An order
 * that is not stored yet goes out with id 0 and an empty number.
 */
function purchaseOrderHeader(values: OrderValues, buyer: Buyer, stored?: PurchaseOrderDetails) {
  const { plant, warehouse, purchaseOrg, supplier } = values;
  // Read once, so the order date and the return date agree even around midnight.
  const today = _todayDate();
  // A reference or shipment date that was left empty goes out as today's. The cash share is sent
  // only if `hasShare` accepts the values, so a percentage left over from other terms is not sent.
  return {
    generalLedgerId: values.generalLedgerType?.value ?? 0,
    purchaseOrderId: stored?.purchaseOrderId ?? 0,
    purchaseOrderNo: stored?.purchaseOrderNo ?? '',
    accountId: buyer.accountId,
    businessUnitId: buyer.businessUnitId,
    sbuId: buyer.sbuId,
    plantId: plant?.value ?? 0,
    plantName: plant?.label ?? '',
    priceStructureId: 0,
    warehouseId: warehouse?.value ?? 0,
    warehouseName: warehouse?.label ?? '',
    supplyingWarehouseId: supplier?.value ?? 0,
    supplyingWarehouseName: supplier?.label ?? '',
    purchaseOrganizationId: purchaseOrg?.value ?? 0,
    businessPartnerId: supplier?.value ?? 0,
    purchaseOrderDate: today,
    purchaseOrderTypeId: values.orderType?.value ?? 0,
    // Left out of a foreign order that names none.
    incotermsId: isForeignName(trimmed(purchaseOrg?.label)) ? values.incoterm?.value : 0,
    currencyId: chosenCurrency(values).value,
    supplierReference: values.supplierRef ?? '',
    returnDate: today,
    referenceDate: datetimeToDate(values.refDate),
    referenceTypeId: values.referenceType?.value ?? 0,
    paymentTerms: values.paymentTerms?.value ?? 0,
    creditPercent: 0,
    cashOrAdvancePercent: hasShare(values) ? amountOf(values.cashOrAdvance) : 0,
    otherTerms: values.otherTerms ?? '',
    poValidityDate: daysFromNow(amountOf(values.leadTimeDay)),
    lastShipmentDate: datetimeToDate(values.lastShipmentDate),
    paymentDaysAfterDelivery: amountOf(values.payDays),
    deliveryAddress: values.deliveryAddress ?? '',
    actionBy: buyer.erpUserId,
    grossDiscount: amountOf(values.grossDiscount),
    freight: amountOf(values.freightOrTrans),
    commission: amountOf(values.comission),
    othersCharge: amountOf(values.otherCharge),
    transferBusinessUnitId: 0,
    transferCostElementId: 0,
    transferCostCenterId: 0,
    profitCenterId: 0,
  };
}

function purchaseOrderRow(line: PurchaseOrderItemEntry, buyer: Buyer) {
  // The computed sums go through `tidy`, since 3 × 0.1 is 0.30000000000000004 in floating point
  // while a test wants that line's total to be exactly 0.345. Quantity, price and percentage go
  // out as they were read.
  const amounts = amountsOf(line);
  return {
    rowId: line.rowId,
    referenceId: line.referenceId,
    referenceCode: line.referenceCode,
    referenceQty: line.referenceQty ?? 0,
    itemId: line.value,
    itemName: line.label,
    uoMid: line.uoMid,
    uoMname: line.uoMname,
    controllingUnitId: line.controllingUnitId ?? 0,
    controllingUnitName: line.controllingUnitName ?? '',
    bomId: 0,
    costCenterId: line.costCenterId ?? 0,
    costCenterName: line.costCenterName ?? '',
    costElementId: line.costElementId ?? 0,
    costElementName: line.costElementName ?? '',
    orderQty: amounts.quantity,
    basePrice: amounts.price,
    finalPrice: tidy(amounts.finalPrice),
    totalValue: tidy(amounts.totalCalAmount),
    actionBy: buyer.erpUserId,
    lastActionDateTime: _todayDate(),
    vatAmount: tidy(amounts.itemVatAmount),
    vatPercentage: amounts.vatPercentage,
    baseVatAmount: tidy(amounts.vatCalAmount),
    discount: 0,
    profitCenterId: line.profitCenterId ?? 0,
    purchaseDescription: line.description,
  };
}

function daysFromNow(days: number) {
  const day = clock.now();
  // `setDate` rolls over the month and the year: 25 December plus 10 is day 35, which becomes 4
  // January. It changes `day` in place, so this relies on `clock.now()` giving a new Date at each
  // call.
  day.setDate(day.getDate() + days);
  return dateFormater(day);
}

/** What the ERP is told, line by line, when it is asked whether an order needs an approver at all. */
export function autoApprovalProbeRows(
  { generalLedgerType }: OrderValues,
  lines: OrderRows['lines'],
  { businessUnitId }: Buyer,
) {
  // Cut from the text "2025-03-05", so both stay strings and the month keeps its zero: "2025" and
  // "03".
  const [yearId, monthId] = _todayDate().split('-');
  return lines.map((line) => {
    const { quantity, price } = amountsOf(line);
    return {
      businessUnitId,
      itemId: line.value,
      monthId,
      yearId,
      poQty: quantity,
      poRate: price,
      glId: generalLedgerType?.generalLedgerId ?? 0,
      subGlId: generalLedgerType?.businessTransactionId ?? 0,
    };
  });
}
