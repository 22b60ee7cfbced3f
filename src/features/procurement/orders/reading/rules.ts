import { asList, trimmed, type Id } from '@/network/answers';
import { amountOf, orText } from '@/ui/format/fallbacks';
import type { Buyer } from '../../common/buyer';
import { bankOf, orderTotals } from '../../common/OrderView';
import type { PurchaseOrderDetails, PurchaseOrderLine } from '../../common/order';

/** Whether an order can still be changed or closed: nothing of it has arrived, and it is not closed. */
export const isOpen = ({ receiveQty, status }: PurchaseOrderDetails) =>
  amountOf(receiveQty) === 0 && trimmed(status) !== 'Closed';

/** What to choose first, before one orders or edits for this unit: a form saves for that in which one works. */
export const unitToChoose = (todo: string, unit: Id, name: unknown, { businessUnitId }: Buyer) =>
  unit === undefined || Number(unit) === Number(businessUnitId)
    ? undefined
    : `To ${todo}, first choose ${orText(name)} as your SBU.`;

/** What the tracking of an order is opened with. */
export function trackingOf(order: PurchaseOrderDetails) {
  const { net, vat } = orderTotals(order);
  return {
    SupplierInfo: { businessPartnerName: orText(order.businessPartnerName), ...bankOf(order) },
    OrderItemList: asList<PurchaseOrderLine>(order.rowList),
    purchaseOrderNo: orText(order.purchaseOrderNo),
    Calculation: {
      netAmount: net ?? 0,
      totalVat: vat,
      totalOrderQty: order.totalQty ?? 0,
      receiveQty: order.receiveQty ?? 0,
    },
    purchaseOrderId: order.purchaseOrderId,
    businessPartnerId: order.businessPartnerId,
    currencyCode: order.currencyCode,
  };
}
