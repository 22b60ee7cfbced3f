export { CreateVehicleRequest } from './CreateVehicleRequest';
export { FuelDeliveryReport } from './FuelDeliveryReport';
export { TransportDeliveryMainIndex } from './TransportDeliveryMainIndex';
export { VehicleCreateIndex } from './VehicleCreateIndex';
export { VehicleRequestMainIndex } from './VehicleRequestMainIndex';
