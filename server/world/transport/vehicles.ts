import { LANTERNWAY, MEGHNA } from '../procurement/suppliers';
import { listed, type Id } from '../world';

type FuelType = {
  id: Id;
  name: string;
  /** Taka for a litre, or for a cubic metre of gas. */
  rate: number;
};

export const FUEL_TYPES: FuelType[] = [
  { id: 9201, name: 'Octane', rate: 125 },
  { id: 9202, name: 'Diesel', rate: 104.5 },
  { id: 9203, name: 'CNG', rate: 43 },
  { id: 9204, name: 'LPG', rate: 66.45 },
];

const [OCTANE, DIESEL, CNG] = [9201, 9202, 9203];

/** Each belongs to a partner, who works at all of its stations. */
export const FUEL_STATIONS = [
  { id: 9211, partner: LANTERNWAY, name: 'Lanternway, Airport Road' },
  { id: 9212, partner: LANTERNWAY, name: 'Lanternway, Gabtoli' },
  {
    id: 9213,
    partner: MEGHNA,
    name: 'মেঘনা ফিলিং স্টেশন (Meghna Filling & CNG Conversion), Dholaikhal',
  },
];

type Vehicle = {
  id: Id;
  number: string;
  /** Who rides in it, asks for its fuel and answers for its bills. */
  user: Id;
  driver: Id;
  fuel: Id;
  /** What the odometer showed before the first trip; 0 when nobody has read it. */
  odometer: number;
};

/** The company's own cars. Shirin drives the one that she uses. */
export const VEHICLES: Vehicle[] = [
  {
    id: 9221,
    number: 'Dhaka Metro-Ga 31-4207',
    user: 1102,
    driver: 1106,
    fuel: OCTANE,
    odometer: 48_210,
  },
  {
    id: 9222,
    number: 'ঢাকা মেট্রো-চ ৫৬-১১৮২ (মাইক্রোবাস)',
    user: 1104,
    driver: 1106,
    fuel: DIESEL,
    odometer: 0,
  },
  {
    id: 9223,
    number: 'Dhaka Metro-Ga 45-0091',
    user: 1107,
    driver: 1107,
    fuel: OCTANE,
    odometer: 9_380.5,
  },
  {
    id: 9224,
    number: 'Dhaka Metro-Cha 53-6612',
    user: 1104,
    driver: 1131,
    fuel: CNG,
    odometer: 102_764,
  },
  {
    id: 9225,
    number: 'Narayanganj-Ha 11-0375',
    user: 1102,
    driver: 1138,
    fuel: DIESEL,
    odometer: 71_002,
  },
];

export function vehicle(id: Id) {
  return listed(VEHICLES, id, 'vehicle');
}

export const vehiclesDrivenBy = (driver: Id) => VEHICLES.filter((one) => one.driver === driver);

export const vehiclesUsedBy = (user: Id) => VEHICLES.filter((one) => one.user === user);

/** As the servers call them. */
export function transportRole(employee: Id) {
  const uses = vehiclesUsedBy(employee).length > 0;
  if (vehiclesDrivenBy(employee).length === 0) return 'User';
  return uses ? 'Both' : 'Driver';
}
