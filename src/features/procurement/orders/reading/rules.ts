import { asList } from '@/network/answers';
import { orText } from '@/ui/format/fallbacks';
import { bankOf, orderTotals } from '../../common/OrderView';
import type { PurchaseOrderDetails, PurchaseOrderLine } from '../../common/order';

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
