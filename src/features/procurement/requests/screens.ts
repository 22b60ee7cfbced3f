export { AddItemForPurchase } from './AddItemForPurchase';
export { CreateEditPurchase } from './CreateEditPurchase';
export { DetailsItemForPurchase } from './DetailsItemForPurchase';
export { PRStatementMainIndex } from './PRStatementMainIndex';
export { PurchaseReqestIndex } from './PurchaseReqestIndex';
