import { latinDigits } from '@/ui/fields/figures';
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

/**
 * The plate, from its four parts. Without a city it begins with a 0. Its number is written in one way
 * only: in another, the same vehicle could be registered twice.
 */
export function funVehicleFullNumber(vehicle: VehicleEntries) {
  const vehicleNumber = latinDigits(vehicle.vehicleNumber ?? '').replace(/\s/g, '');
  return {
    vehicleNumber,
    vehicleFullNumber:
      `${vehicle.vehicleCity?.label ?? 0} ${vehicle.regLetter?.label ?? ''} ` +
      `${vehicle.regNumber?.label ?? ''}-${vehicleNumber}`,
  };
}
