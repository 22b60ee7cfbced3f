import type { DropDownOption } from '@/ui/fields/options';
import type { ItemClass } from '../common/ItemFacts';
import type { PurchaseOrderStatus } from '../common/order';

/** The kinds of order, by id. Only a service names the cost objects that it is booked on. */
export const ORDER_TYPE = { standard: 1, contract: 2, service: 5, asset: 6, return: 8 };

export type PurchaseOrderLandingRow = {
  purchaseOrderId?: number;
  purchaseOrderCode?: string;
  purchaseOrderDate?: string;
  purchaseOrganizationId?: number;
  status?: PurchaseOrderStatus;
  currencyCode?: string | null;
  totalAmount?: number;
  businessPartnerName?: string;
  plantName?: string;
  warehouseName?: string;
  totalItem?: number;
  totalOrderQuantity?: number;
  totalReceiveQuantity?: number;
};

/** A document whose lines can be ordered. */
export type PurchaseOrderReferenceOption = DropDownOption<{
  /** Of its currency. */
  code?: string;
  grossDiscount?: number;
}>;

/** An RFQ that the supplier has won. */
export type RfqReferenceOption = PurchaseOrderReferenceOption & {
  /** The purchase organisation's name. */
  purchaseOrganization?: string;
  /** The kind of its comparative statement. */
  csType?: string;
};

/** An item that can be ordered; where a reference was asked for, one of its lines. */
export type PurchaseOrderItemOption = DropDownOption<
  Omit<ItemClass, 'itemDescription'> & {
    code?: string;
    uoMId?: number;
    uomId?: number;
    uoMName?: string;
    uomName?: string;
    description?: string;
    /** The quantity in the reference, and what of it is still open. */
    refQty?: number;
    restofQty?: number;
  }
>;

/** What the supplier offered in an RFQ that it has won. */
export type RfqItemForPurchaseOrder = ItemClass & {
  itemId?: number;
  itemName?: string;
  itemCode?: string;
  uoMId?: number;
  uoMName?: string;
  rfqQuantity?: number;
  restQuantity?: number;
  rate?: number;
  vatPercentage?: number;
};

export type GeneralLedgerOption = DropDownOption<{
  generalLedgerId?: number;
  generalLedgerName?: string;
  businessTransactionId?: number;
}>;

export type RankedSupplier = { rank?: number; name?: string };
