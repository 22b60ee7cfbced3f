export * from './leafPages';
export { PODetails } from './PODetails';
export { POFilterLanding } from './POFilterLanding';
export { ProductTrackingDetails } from './ProductTrackingDetails';
export { PurchaseOrderApprovalDetails } from './PurchaseOrderApprovalDetails';
export { PurchaseOrderIndex } from './PurchaseOrderIndex';
export { POSendMail } from './POSendMail';
export { SupplierAddAndDetails } from './SupplierAddAndDetails';
