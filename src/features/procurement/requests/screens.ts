export { PurchaseReqestIndex } from './PurchaseReqestIndex';
