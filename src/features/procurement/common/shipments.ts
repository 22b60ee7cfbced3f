import type { Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';
import type { PurchaseOrderDetails } from './order';
import { FOREIGN_PROCUREMENT } from './sourcing';

// What is on its way, as long as the store has not received it.

/** The import invoices of a foreign order: each stands for a shipment. */
export const getGRNInvoiceDDL = operation<[purchaseOrderId: Id, plantId: Id], DropDownOption[]>({
  get: '/PurchaseReceive/GetImportShipmentDDL',
  query: (purchaseOrderId, plantId) => ({ purchaseOrderId, plantId }),
});

export const getSupplierDeliveryDDL = operation<[purchaseOrderId: Id], DropDownOption[]>({
  get: apiEndpoints.GetSupplierDeliveryDDL,
  query: (referenceId) => ({ referenceId }),
  take: 'data',
});

export const getShipments = (order: PurchaseOrderDetails) =>
  order.purchaseOrganizationId === FOREIGN_PROCUREMENT.value
    ? getGRNInvoiceDDL(order.purchaseOrderId, order.plantId)
    : getSupplierDeliveryDDL(order.purchaseOrderId);
