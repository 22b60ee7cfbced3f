import { trimmed, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { COLORS } from '@/ui/theme';

export const BILL_TYPE = { invoice: 1, advance: 2 };

/** A bill as the lists of bills have it. All amounts of a bill are in taka. */
export type BillRegister = {
  billRegisterId?: number;
  billRegisterCode?: string;
  billRegisterDate?: string;
  billType?: number;
  billTypeName?: string;
  partnerName?: string;
  /** "Approve" in the list of an order, "Approved" in the approver's. */
  billStatus?: string;
  approvalDate?: string | null;
  /** What is asked for; of an advance, the advanced amount. */
  monTotalAmount?: number;
  monApproveAmount?: number;
  adjustmentAmount?: number;
  /** The bill has been paid. */
  requsetPosted?: boolean;
  remarks?: string;
};

export type LastPurchase = {
  lastPrice?: number;
  supplierName?: string;
  purchaseOrderCode?: string;
};

/** A line of a goods receipt, as it is billed. */
export type SupplierInvoiceLine = {
  /** The goods receipt. */
  referenceId?: number;
  referenceName?: string;
  journalId?: number;
  journalCode?: string;
  itemName?: string;
  uomName?: string;
  transectionQty?: number;
  transectionValue?: number;
  lastPoInfo?: LastPurchase[] | null;
};

export type SupplierInvoice = {
  header?: {
    billRegisterId?: number;
    billTypeId?: number;
    billCode?: string;
    /** The supplier's own number. */
    invoiceNumber?: string;
    billPaymentDate?: string;
    billStatus?: string;
    monTotalAmount?: number;
    totalReferenceAmount?: number;
    grossInvoiceAmount?: number;
    deductionAmount?: number;
    advanceAdjustmentAmount?: number;
    netPaymentAmount?: number;
    businessPartnerId?: number;
    supplierName?: string;
    supplierBankName?: string;
    supplierBankBranchName?: string;
    supplierBankAccNo?: string;
    supplierBankAccName?: string;
    sbuname?: string;
    plantName?: string;
    warehouseName?: string;
    purchaseOrderNo?: string;
    purchaseOrganizationName?: string;
    remarks?: string;
    /** Stored files, by their ids. */
    billImages?: string[] | null;
  };
  rowList?: SupplierInvoiceLine[];
};

export const getSupplierInvoiceById = operation<[billId: Id, businessUnitId: Id], SupplierInvoice>({
  get: apiEndpoints.GetSupplierInvoiceById,
  query: (billId, businessUnitId) => ({ billId, businessUnitId }),
});

export const getBillsOfOrder = operation<[poId: Id], BillRegister[]>({
  get: apiEndpoints.BillRegisterByPo,
  query: (poId) => ({ poId }),
});

/** Wherever the bills of an order are shown, only this exact word means that a bill is approved. */
export const billColours = (status: string | undefined) => ({
  background: trimmed(status) === 'Approve' ? COLORS.primary : COLORS.yellow,
});
