export { AddItemWithoutRef } from './AddItemWithoutRef';
export { AddItemWithRef } from './AddItemWithRef';
export { AddSupplierOfRFQ } from './AddSupplierOfRFQ';
export { CreateEditRQ } from './CreateEditRQ';
export { OtherInfoDetails } from './OtherInfoDetails';
export { OtherInfoOfRFQ } from './OtherInfoOfRFQ';
export { RequestQuotionMainIndex } from './RequestQuotionMainIndex';
export { RQDetails } from './RQDetails';
export { ItemDetailsFromRFQDetails, RFQAddedItemDetails, SupplierDetails } from './views';
