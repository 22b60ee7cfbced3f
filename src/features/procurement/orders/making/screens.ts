export { OtherInfoOfPO } from './OtherInfoOfPO';
export { POAddItemRFQWithRef } from './POAddItemRFQWithRef';
export { POAddItemWithoutRef } from './POAddItemWithoutRef';
export { POAddItemWithRef } from './POAddItemWithRef';
export { PurchaseOrderCreate } from './PurchaseOrderCreate';
