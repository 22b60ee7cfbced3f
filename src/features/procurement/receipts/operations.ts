import { asRecord, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { Query } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import { about, useRecord } from '@/patterns/loading/useLoad';
import type { DropDownOption } from '@/ui/fields/options';
import type { Buyer } from '../common/buyer';
import type { ItemClass } from '../common/ItemFacts';
import type { SiteValues } from '../common/siteFields';
import { FOREIGN_PROCUREMENT } from '../common/sourcing';
import type {
  GoodsReceiptLandingRow,
  GRNReferenceModel,
  InventoryReceiveReport,
  InventoryTransactionDetails,
  ReceiptOrderLine,
} from './records';

type Place = Pick<SiteValues, 'plant' | 'warehouse'>;

const siteQuery = (businessUnitId: Id, { plant, warehouse }: Place) => ({
  businessUnitId,
  plantId: plant?.value,
  warehouseId: warehouse?.value,
});

/** The orders of a warehouse that are open for receipt. */
export const getReferenceDDLForGRN = operation<
  [businessUnitId: Id, at: Place, search?: string],
  GRNReferenceModel[]
>({
  get: '/PurchaseReceive/GetReferenceNoForReceiveInventory',
  query: (businessUnitId, at, search = 'PO-') => ({
    referenceTypeId: 1,
    ...siteQuery(businessUnitId, at),
    search,
  }),
});

/** The lines of an order; with an invoice's shipment, those that came with it. */
const getItemsForGRNReference = operation<
  [businessUnitId: Id, purchaseOrderId: Id, shipmentId: Id],
  ReceiptOrderLine[]
>({
  get: '/PurchaseReceive/GetItemForPOByShipmentId',
  query: (businessUnitId, purchaseOrderId, shipmentId) => ({
    businessUnitId,
    purchaseOrderId,
    shipmentId: shipmentId ?? 0,
    referenceTypeId: 0,
  }),
});

const getSupplierDeliveryItems = operation<[supplierDeliveryId: Id], ReceiptOrderLine[]>({
  get: apiEndpoints.GetSupplierDeliveryItemsForGRN,
  query: (supplierDeliveryId) => ({ supplierDeliveryId }),
  take: 'data',
});

/** What is open for receipt of an order, or of one of its shipments: a delivery, or a foreign order's invoice. */
export const getOpenLines = (
  businessUnitId: Id,
  order: { value?: Id; purchaseOrganizationId?: number | null } | null | undefined,
  shipment: Id,
) =>
  Number(shipment) > 0 && order?.purchaseOrganizationId !== FOREIGN_PROCUREMENT.value
    ? getSupplierDeliveryItems(shipment)
    : getItemsForGRNReference(businessUnitId, order?.value, shipment);

/** What a warehouse can take in without an order. */
export const getGRNItemDDL = operation<
  [businessUnitId: Id, at: Place, search: string],
  DropDownOption<ItemClass>[]
>({
  get: '/PurchaseReceive/GetItemForReceiveInventory',
  query: (businessUnitId, at, search) => ({
    ...siteQuery(businessUnitId, at),
    search,
    referenceTypeId: 4,
  }),
});

export const createGRN = operation<[receipt: object]>({
  post: '/PurchaseReceive/CreateReceiveInventoryTransaction',
  body: (receipt) => receipt,
});

export const getReceiptLanding = operation<[Query], GoodsReceiptLandingRow[]>({
  get: apiEndpoints.GetReceiveInventoryLanding,
  query: (query) => query,
  take: 'data',
});

export const getGRNDetails = operation<[inventoryTransactionId: Id], InventoryTransactionDetails>({
  get: apiEndpoints.GetInventoryTransactionDetails,
  query: (inventoryTransactionId) => ({ inventoryTransactionId }),
});

/** The receipt as it is now, at each visit. A refusal comes as a record too, and is no receipt. */
export function useReceipt(id: Id) {
  const { record, ...load } = useRecord(
    async () => {
      const answer = asRecord<InventoryTransactionDetails>(await getGRNDetails(id));
      return answer?.header ? answer : undefined;
    },
    { ...about(id), bad: 'keep' },
  );
  return { receipt: record, ...load };
}

/** The whole set of a receipt's files. */
export const createInventoryDocumentAttachment = operation<[files: object[]]>({
  post: apiEndpoints.CreateInventoryDocumentAttachment,
  body: (files) => files,
});

export const getInventoryReceiveReport = operation<[Buyer, poId: Id], InventoryReceiveReport>({
  get: apiEndpoints.GetInventoryReceiveReportDetails,
  query: ({ accountId, businessUnitId }, poId) => ({ accountId, businessUnitId, poId }),
});
