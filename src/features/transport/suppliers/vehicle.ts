import type { DropDownOption } from '@/ui/fields/options';

type Choice = DropDownOption | null;

export type VehicleEntries = {
  shippoint?: Choice;
  vehicleCity?: Choice;
  regLetter?: Choice;
  regNumber?: Choice;
  vehicleNumber?: string;
  vehicleFullNumber?: string;
  driverName?: string;
  driverContactNumber?: string;
  vehicleCapacity?: Choice;
};

/** The plate, from its four parts. Without a city it begins with a 0. */
export const funVehicleFullNumber = (vehicle: VehicleEntries) => ({
  vehicleFullNumber:
    `${vehicle.vehicleCity?.label ?? 0} ${vehicle.regLetter?.label ?? ''} ` +
    `${vehicle.regNumber?.label ?? ''}-${vehicle.vehicleNumber ?? ''}`,
});
