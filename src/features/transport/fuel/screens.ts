export { FuelDeliveryCreate } from './FuelDeliveryCreate';
export { FuelDeliveryMain } from './FuelDeliveryMain';
export { FuelDeliveryReport } from './FuelDeliveryReport';
export { FuelPurchaseMain } from './FuelPurchaseMain';
export { FuelQRCodeGenarate } from './FuelQRCodeGenarate';
export { FuelRequisitionMainIndex } from './FuelRequisitionMainIndex';
export { FuelRequistionCreate } from './FuelRequistionCreate';
