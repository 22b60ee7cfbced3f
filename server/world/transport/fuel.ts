import { UNITS } from '../organisation';
import type { Person } from '../people';
import { tidy } from '../sums';
import { now, type Day, type Time } from '../time';
import { listed, nextId, recordsOf, Refusal, type Id, type World } from '../world';
import type { Spot } from './trips';
import { FUEL_STATIONS, FUEL_TYPES, vehicle } from './vehicles';

type FuelWish = { day: Day; fuel: Id; vehicle: Id };

/** What a station has filled in, kept as it was charged on that day. */
type Delivery = {
  station: Id;
  at: Time;
  fuel: Id;
  quantity: number;
  rate: number;
  place: Spot;
};

export type FuelRequest = FuelWish & {
  id: Id;
  unit: Id;
  quantity: number;
  /** The station can change neither quantity nor type. */
  isLocked: boolean;
  /** The driver's photo, and where it was taken. */
  proof?: { document: Id; at: Time; place: Spot };
  delivery?: Delivery;
};

/** Nobody asks for a quantity: one filling, in litres or cubic metres, is granted each time. */
const ONE_FILLING = 40;

export const fuelRequests = recordsOf<FuelRequest>();

/** Whose station it was. */
export const partnerOf = ({ station }: Pick<Delivery, 'station'>) =>
  FUEL_STATIONS.find(({ id }) => id === station)?.partner;

/** In taka. */
export const costOf = ({ quantity, rate }: Delivery) => tidy(quantity * rate);

export const fuelCodeOf = ({ id }: FuelRequest) => `FR-${id}`;

export const fuelRequest = (world: World, id: Id) =>
  listed(fuelRequests(world), id, 'fuel requisition');

const fuelType = (id: Id) => listed(FUEL_TYPES, id, 'fuel');

/** Raises a request; with the id of one that has no proof yet, changes it. */
export function requestFuel(
  world: World,
  by: Person,
  { id, unit, isLocked = false, ...wish }: FuelWish & { id: Id; unit: Id; isLocked?: boolean },
) {
  if (vehicle(wish.vehicle).user !== by.id)
    throw new Refusal('You can ask for fuel only for your own vehicles.');
  fuelType(wish.fuel);
  if (!wish.day) throw new Refusal('A fuel requisition needs its date.');
  listed(UNITS, unit, 'business unit');
  if (id === 0) {
    const stored = { ...wish, id: nextId(world), unit, isLocked, quantity: ONE_FILLING };
    fuelRequests(world).push(stored);
    return stored;
  }
  const earlier = fuelRequest(world, id);
  if (vehicle(earlier.vehicle).user !== by.id) throw new Refusal('This is not your requisition.');
  if (earlier.proof) throw new Refusal('This requisition is verified already.');
  return Object.assign(earlier, wish, { unit });
}

export function proveFuel(world: World, driver: Person, id: Id, document: Id, place: Spot) {
  const proved = fuelRequest(world, id);
  if (vehicle(proved.vehicle).driver !== driver.id)
    throw new Refusal('You do not drive this vehicle.');
  if (proved.proof) throw new Refusal('A photo was sent already.');
  if (document === 0) throw new Refusal('The photo is missing.');
  proved.proof = { document, at: now(world), place };
}

/** The price is the day's own, whatever the station sends. */
export function deliverFuel(
  world: World,
  attendant: Person,
  id: Id,
  filled: Pick<Delivery, 'station' | 'fuel' | 'quantity' | 'place'>,
) {
  const delivered = fuelRequest(world, id);
  if (delivered.delivery) throw new Refusal('This fuel was delivered already.');
  if (attendant.partner === undefined || partnerOf(filled) !== attendant.partner)
    throw new Refusal('This is not your station.');
  if (filled.quantity <= 0) throw new Refusal('A delivery needs a quantity.');
  const { rate } = fuelType(filled.fuel);
  delivered.delivery = { ...filled, at: now(world), rate };
}
