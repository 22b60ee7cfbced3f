export * from './chains';
export * from './pending';
export { PurchaseRequestApproveItemDetails } from './PurchaseRequestApproveItemDetails';
