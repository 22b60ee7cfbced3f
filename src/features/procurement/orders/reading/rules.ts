import { asList, trimmed, type Id } from '@/network/answers';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { showToast } from '@/ui/toast';
import type { Buyer } from '../../common/buyer';
import { bankOf, orderTotals } from '../../common/OrderView';
import type { PurchaseOrderDetails, PurchaseOrderLine } from '../../common/order';

/** Whether an order can still be changed or closed: nothing of it has arrived, and it is not closed. */
export const isOpen = ({ receiveQty, status }: PurchaseOrderDetails) =>
  amountOf(receiveQty) === 0 && trimmed(status) !== 'Closed';

/** A form saves for the unit in which one works. For another's orders, says what to choose first. */
export function isOtherUnits(unit: Id, { businessUnitId }: Buyer, todo: string, name: unknown) {
  const isOther = unit !== undefined && Number(unit) !== Number(businessUnitId);
  if (isOther) showToast(`To ${todo}, first choose ${orText(name)} as your SBU.`, 'warning');
  return isOther;
}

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
