export { DeliverDetails } from './DeliverDetails';
export { OrderDelivery } from './OrderDelivery';
export { OrderDeliveryIndex } from './OrderDeliveryIndex';
export { OrderQuantityAndDeliverSummary } from './OrderQuantityAndDeliverSummary';
