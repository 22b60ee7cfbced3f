export { CreateGrn } from './CreateGrn';
export { GRNAddItemWithRef } from './GRNAddItemWithRef';
export { GrnItemDetails } from './GrnItemDetails';
export { AddItemGrn } from './AddItemGrn';
export { GRNAddItemWithoutRef } from './GRNAddItemWithoutRef';
