export { CreateVehicleRequest } from './CreateVehicleRequest';
export { TransportDeliveryMainIndex } from './TransportDeliveryMainIndex';
export { VehicleCreateIndex } from './VehicleCreateIndex';
export { VehicleRequestMainIndex } from './VehicleRequestMainIndex';
