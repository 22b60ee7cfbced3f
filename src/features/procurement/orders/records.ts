import type { DropDownOption } from '@/ui/fields/options';
import type { ItemClass } from '../common/ItemFacts';
import type { StoredSite } from '../common/siteFields';

/** The kinds of order, by id. Only a service names the cost objects that it is booked on. */
export const ORDER_TYPE = { standard: 1, contract: 2, service: 5, asset: 6, return: 8 };

/** "Pending", "Approved" or "Closed". The server sets it; to close an order, the app sends "Close". */
export type PurchaseOrderStatus = string;

/** On what a line of a service order is booked: 0 and the empty text stand for none. */
export type CostObjects = {
  controllingUnitId?: number;
  controllingUnitName?: string;
  costCenterId?: number;
  costCenterName?: string;
  costElementId?: number;
  costElementName?: string;
  profitCenterId?: number;
};

/** A line of a stored order. */
export type PurchaseOrderLine = ItemClass &
  CostObjects & {
    rowId?: number;
    itemId?: number;
    itemName?: string;
    itemCode?: string;
    uoMid?: number;
    uoMname?: string;
    /** What the reference's line asked for, and why. */
    requestQuantity?: number;
    remarks?: string;
    /** The document that the line was taken from; 0 and "" without reference. */
    referenceId?: number;
    referenceCode?: string;
    referenceQty?: number;
    orderQty?: number;
    basePrice?: number;
    /** Quantity times price, without VAT. */
    finalPrice?: number;
    /** 0 where the VAT was given as an amount. */
    vatPercentage?: number;
    /** Of one unit where the VAT was given in per cent, else of the whole line. */
    baseVatAmount?: number;
    /** Of the whole line. */
    vatAmount?: number | null;
    /** With VAT. */
    totalValue?: number;
    purchaseDescription?: string;
    /** Still to be received. */
    restQty?: number;
  };

export type PurchaseOrderDetails = StoredSite & {
  purchaseOrderId?: number;
  purchaseOrderNo?: string;
  purchaseOrderDate?: string;
  status?: PurchaseOrderStatus;
  businessUnitName?: string;
  purchaseOrderTypeId?: number;
  purchaseOrderTypeName?: string;
  deliveryAddress?: string;
  referenceTypeId?: number;
  referenceTypeName?: string;
  businessPartnerId?: number;
  businessPartnerName?: string;
  supplierAddress?: string;
  supplierBankAccount?: string;
  supplierRoutingNo?: string;
  supplierBankName?: string;
  supplierBankBranchName?: string;
  currencyId?: number;
  currencyName?: string;
  currencyCode?: string;
  /** Not every server answers it. */
  incotermsId?: number;
  leadDay?: number;
  /** Days between the receipt of the goods and their payment. */
  paymentDaysAfterDelivery?: number;
  lastShipmentDate?: string;
  /** The id. */
  paymentTerms?: number;
  paymentTermsName?: string;
  cashOrAdvancePercent?: number;
  supplierReference?: string;
  referenceDate?: string;
  freight?: number;
  /** An amount. */
  grossDiscount?: number;
  commission?: number;
  othersCharge?: number;
  otherTerms?: string;
  totalAmount?: number;
  totalQty?: number;
  receiveQty?: number;
  /** `attachmentId` names the stored file: "number_name_rest.ext". */
  attachmentList?: { attachmentId?: string }[];
  rowList?: PurchaseOrderLine[];
};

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
