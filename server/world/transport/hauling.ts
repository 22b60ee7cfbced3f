import type { Person } from '../people';
import { challanOf, deliveries, deliveryBy, reach, type Delivery } from '../sales/deliveries';
import { listed, nextId, recordsOf, Refusal, type Id, type World } from '../world';

// Sold goods go to their customers on trucks that partners own, and rent out with their drivers.

export const TRUCK_CAPACITIES = [
  { id: 9301, name: '3 Ton' },
  { id: 9302, name: '7.5 Ton' },
  { id: 9303, name: '১৫ টন (ট্রেইলার)' },
];

type TruckWish = {
  number: string;
  /** No employee, so only a name and a telephone number. */
  driver: string;
  phone: string;
  capacity: Id;
};

export type Truck = TruckWish & { id: Id; owner: Id };

export const trucks = recordsOf<Truck>();

export const trucksOf = (world: World, partner?: Id) =>
  trucks(world).filter(({ owner }) => owner === partner);

export function registerTruck(world: World, { partner }: Person, wish: TruckWish) {
  if (partner === undefined) throw new Refusal('Only a partner can register a truck.');
  if (!wish.number.trim() || !wish.driver.trim() || !wish.phone.trim())
    throw new Refusal('A truck needs its number and its driver.');
  listed(TRUCK_CAPACITIES, wish.capacity, 'capacity');
  if (trucks(world).some(({ number }) => number === wish.number))
    throw new Refusal('This truck is registered already.');
  const truck = { ...wish, id: nextId(world), owner: partner };
  trucks(world).push(truck);
  return truck;
}

/** Asks one partner for a truck. Until then, any of them may take the delivery. */
export function requestTruck(world: World, partner: Id, id: Id) {
  const asked = deliveryBy(world, id);
  if (asked.haul) throw new Refusal('This delivery has its partner.');
  asked.haul = { partner };
}

/** A delivery can change trucks until it is loaded. Either all of these get this one, or none. */
export function assignTruck(world: World, { partner }: Person, truck: Id, ids: readonly Id[]) {
  if (!trucksOf(world, partner).some(({ id }) => id === truck))
    throw new Refusal('This is not your truck.');
  const assigned = ids.map((id) => deliveryBy(world, id));
  if (assigned.length === 0) throw new Refusal('No delivery was chosen.');
  for (const one of assigned) {
    if (one.haul && one.haul.partner !== partner)
      throw new Refusal(`Another partner delivers ${challanOf(one)}.`);
    if (isUnderWay(one)) throw new Refusal(`${challanOf(one)} is loaded already.`);
  }
  for (const one of assigned) {
    one.haul = { partner: partner!, truck };
    reach(world, one.id, 'planned');
  }
}

export const hasTruck = ({ haul }: Delivery) => haul?.truck !== undefined;

export const isUnderWay = ({ reached }: Delivery) =>
  Boolean(reached.shipped ?? reached['out of the gate']);

/**
 * What stands on a truck, or waits for it, until it is out of the gate; nothing for a strange card. The
 * QR code on a truck's card says its number.
 */
export function loadOf(world: World, card: string) {
  const truck = trucks(world).find(({ number }) => number === card);
  const [first, ...others] = deliveries(world).filter(
    ({ haul, reached }) => truck && haul?.truck === truck.id && !reached['out of the gate'],
  );
  return truck && first && { truck, first, all: [first, ...others] };
}

export const isLoaded = (all: readonly Delivery[]) => all.every(({ reached }) => reached.shipped);

export function completeLoading(world: World, card: string) {
  const load = loadOf(world, card);
  if (!load) throw new Refusal('There is no load for this card.');
  if (isLoaded(load.all)) throw new Refusal('This load is complete already.');
  for (const { id } of load.all) reach(world, id, 'shipped');
}
