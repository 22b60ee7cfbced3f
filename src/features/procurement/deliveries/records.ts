/** An order that the supplier has to deliver. It is handed whole from screen to screen. */
export type DeliverableOrder = {
  purchaseOrderId?: number;
  purchaseOrderCode?: string;
  purchaseOrderDate?: string;
  /** "Approved", "Pending" or "Declined". */
  status?: string;
  businessPartnerId?: number;
  businessPartnerName?: string;
  plantName?: string;
  warehouseName?: string;
  totalItems?: number;
  totalAmount?: number;
  /** Where it is not told, the amount is in taka. */
  currencyCode?: string;
  totalOrderQuantity?: number;
  totalDeliveredQuantity?: number;
  totalReceiveQuantity?: number;
};

export type PlacedDelivery = {
  supplierDeliveryId?: number;
  supplierDeliveryCode?: string;
  supplierDeliveryDate?: string;
  totalDeliveredQuantity?: number;
  totalReceiveQuantity?: number;
  /** The store has received goods of it. */
  isGRNCreated?: boolean;
  isBillSubmitted?: boolean;
  /** In taka. */
  billAmount?: number;
};

/** A line of an order with what is still to be delivered of it. Further fields come and go with it. */
export type OpenLine = {
  itemId?: number;
  itemName?: string;
  uoMname?: string;
  orderQuantity?: number;
  deliveredQuantity?: number;
  restQuantity?: number;
};

export type DeliverySummary = {
  totalOrderQuantity?: number;
  totalDeliveredQuantity?: number;
  summary?: {
    itemName?: string;
    uoMname?: string;
    orderQuantity?: number;
    deliveredQuantity?: number;
    receivedQuantity?: number;
  }[];
};
