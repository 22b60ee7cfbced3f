import { asList } from '@/network/answers';
import { orText } from '@/ui/format/fallbacks';
import { bankOf, orderTotals } from '../../common/OrderView';
import type { PurchaseOrderDetails, PurchaseOrderLine } from '../../common/order';

/** What stands under a stored file: a short id whole, else a piece of the name in it. */
export function captionOf(id: string) {
  if (id.length <= 10) return id;
  return `${(id.split('_')[1] ?? id).slice(0, 15)}...`;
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
