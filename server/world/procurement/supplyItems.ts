/*
 * Keeps what people offer of a fixed list of supply items, with at most one offer for each person
 * and item. offerItems checks a whole batch first and then stores it.
 */
import type { Person } from '../people';
import { now, type Time } from '../time';
import { listed, nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';
import { KG } from './items';

const LITRE = { id: 565, name: 'Litre' };

/** What the sandbox's units order by themselves, from whoever has offered it. */
export const SUPPLY_ITEMS = [
  { id: 5301, name: 'Diesel', uom: LITRE },
  { id: 5302, name: 'Octane 95', uom: LITRE },
  { id: 5303, name: 'Kerosene (কেরোসিন)', uom: LITRE },
  { id: 5304, name: 'Engine Oil 15W-40, mineral, in drums of 208 litres', uom: LITRE },
  { id: 5305, name: 'Grease EP2', uom: KG },
];

type Offer = { id: Id; by: Id; item: Id; rate: number; quantity: number; at: Time };

export const offers = recordsOf<Offer>();

/** A new offer of an item takes the place of the old one. */
export function offerItems(
  world: World,
  { id: by }: Person,
  wishes: Pick<Offer, 'item' | 'rate' | 'quantity'>[],
) {
  if (wishes.length === 0) throw new Refusal('Nothing was offered.');
  // A loop of its own, so that a bad third wish does not leave the first two stored.
  for (const { item, rate, quantity } of wishes) {
    listed(SUPPLY_ITEMS, item, 'item');
    // Written as a negation so that NaN is refused as well, since it compares as false.
    if (!(rate > 0 && quantity > 0)) throw new Refusal('An item has no rate or quantity.');
  }
  for (const wish of wishes) {
    // Both person and item must match, so the offers that others made of the same item stay.
    remove(offers(world), (one) => one.by === by && one.item === wish.item);
    offers(world).push({ ...wish, id: nextId(world), by, at: now(world) });
  }
}
