import { asRecord, type Answer, type Id } from '@/network/answers';
import { operation } from '@/network/operation';
import type { When } from '@/patterns/loading/useAsking';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { amountOf } from '@/ui/format/fallbacks';
import type { StoredFile } from './files/storedFile';
import type { ItemRow } from './ItemFacts';
import type { StoredSite } from './siteFields';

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
export type PurchaseOrderLine = ItemRow &
  CostObjects & {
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

type Vat = Pick<PurchaseOrderLine, 'vatPercentage' | 'baseVatAmount' | 'vatAmount'>;

/** The VAT of a line for which it was given as an amount; 0 for any other. */
export const givenVatOf = ({ vatPercentage, baseVatAmount, vatAmount }: Vat) =>
  amountOf(vatPercentage) > 0 ? 0 : amountOf(baseVatAmount ?? vatAmount);

export type PurchaseOrderDetails = StoredSite & {
  purchaseOrderId?: number;
  purchaseOrderNo?: string;
  purchaseOrderDate?: string;
  status?: PurchaseOrderStatus;
  businessUnitName?: string;
  purchaseOrderTypeId?: number;
  purchaseOrderTypeName?: string;
  /** Not every server answers it. */
  generalLedgerId?: number;
  generalLedgerName?: string;
  deliveryAddress?: string;
  referenceTypeId?: number;
  referenceTypeName?: string;
  /** Not every server answers it. */
  purpose?: string;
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
  attachmentList?: StoredFile[];
  rowList?: PurchaseOrderLine[];
};

export const getPurchaseOrderDetailsData = operation<[purchaseOrderId: Id], PurchaseOrderDetails>({
  get: '/PurchaseOrder/GetPurchaseOrderDetails',
  query: (purchaseOrderId) => ({ purchaseOrderId: purchaseOrderId ?? 0 }),
});

/** The order of an answer. A refusal comes as a record too, and is no order. */
export function foundIn(answer: Answer<PurchaseOrderDetails>) {
  const order = asRecord<PurchaseOrderDetails>(answer);
  const isFound = Boolean(order?.purchaseOrderId);
  return isFound ? order : undefined;
}

/** Reads a stored order. */
export function useStoredOrder(id: Id, { when }: Pick<When, 'when'> = {}) {
  const { record, ...load } = useRecord(
    async () => foundIn(await getPurchaseOrderDetailsData(id)),
    { when, ...about(id), bad: 'keep' },
  );
  return { order: record, ...load };
}
