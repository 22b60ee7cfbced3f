/** An order of which goods have arrived. Its amounts are in its own currency. */
export type SupplierBillAttachmentPO = {
  poCode?: string;
  poType?: string;
  createdAt?: string;
  currencyId?: number;
  currencyCode?: string;
  totalAmount?: number;
  /** What has arrived and not been billed. */
  unsubmittedAmount?: number;
  warehouseName?: string;
  totalItemCount?: number;
  totalItemQty?: number;
  totalReceiveQty?: number;
  totalGrnCount?: number;
  unsubmittedGrnCount?: number;
  submittedGrnCount?: number;
  supplierBillAttachmentGrn?: SupplierBillAttachmentGrn[];
};

/** One of its goods receipts. */
export type SupplierBillAttachmentGrn = {
  inventoryTransactionId?: number;
  grnCode?: string;
  createdAt?: string;
  totalItemCount?: number;
  refCode?: string;
  challan?: string;
  totalAmount?: number;
  isSubmitted?: boolean;
  /** Its lines as they were ordered. A total may come as text. */
  orderItem?: {
    itemName?: string;
    uoMname?: string;
    orderQty?: number;
    price?: number;
    totalAmount?: number | string;
  }[];
};

export type BillAttachmentSupplier = {
  businessPartnerId?: number;
  businessPartnerName?: string;
  businessPartnerCode?: string;
  contactNumber?: string;
  email?: string;
  unsubmittedBill?: number;
  totalGrnCount?: number;
  unsubmittedGrnCount?: number;
  submittedGrnCount?: number;
};
