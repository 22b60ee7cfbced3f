export { TripCreateMainIndex } from './TripCreateMainIndex';
export { VehicleLogBookMainIndex } from './VehicleLogBookMainIndex';
