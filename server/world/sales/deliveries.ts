import { sum } from '../sums';
import { now, type Time } from '../time';
import { listed, nextId, recordsOf, Refusal, type Id, type World } from '../world';
import { customerBy, CUSTOMERS, goodBy, shipPointBy, territoryBy, type Customer } from './market';

/** What a delivery passes on its way, in the usual order. Each is noted by another desk. */
export const MILESTONES = [
  'planned',
  'papers ready',
  'shipped',
  'out of the gate',
  'taxed',
  'received',
] as const;

export type Milestone = (typeof MILESTONES)[number];

type Load = { good: Id; quantity: number };

export type Delivery = {
  id: Id;
  unit: Id;
  customer: Id;
  shipPoint: Id;
  items: Load[];
  created: Time;
  /** When each was reached. */
  reached: Partial<Record<Milestone, Time>>;
  /** The partner who is to drive it there, and the truck once there is one. */
  haul?: { partner: Id; truck?: Id };
};

export const deliveries = recordsOf<Delivery>();

/** The number on the challan. */
export const challanOf = ({ id }: Delivery) => `DC-${id}`;

/** Each customer buys in one territory, and so through one channel. */
export const soldIn = ({ customer }: Pick<Delivery, 'customer'>) =>
  territoryBy(customerBy(customer).territory);

type Wish = Pick<Delivery, 'unit' | 'customer' | 'shipPoint' | 'items'>;

export function deliver(world: World, wish: Wish) {
  const { channel } = soldIn(wish);
  shipPointBy(wish.shipPoint);
  if (wish.items.length === 0) throw new Refusal('There is nothing to deliver.');
  for (const { good, quantity } of wish.items) {
    if (goodBy(good).channel !== channel) throw new Refusal('Another channel sells this product.');
    if (!(quantity > 0)) throw new Refusal('A delivery needs its quantities.');
  }
  const delivery: Delivery = { ...wish, id: nextId(world), created: now(world), reached: {} };
  deliveries(world).push(delivery);
  return delivery;
}

export function deliveryBy(world: World, id: Id) {
  return listed(deliveries(world), id, 'delivery');
}

export function reach(world: World, id: Id, milestone: Milestone) {
  deliveryBy(world, id).reached[milestone] ??= now(world);
}

const valueOf = ({ items }: Delivery) =>
  sum(items.map(({ good, quantity }) => goodBy(good).rate * quantity));

type Payment = { customer: Id; amount: number; at: Time };

const payments = recordsOf<Payment>();

export function pay(world: World, customer: Id, amount: number) {
  payments(world).push({ customer: customerBy(customer).id, amount, at: now(world) });
}

/** All that has left the gate, less what was paid. Who paid ahead is below 0. */
export function owedBy(world: World, { id }: Customer) {
  const bills = deliveries(world)
    .filter(({ customer, reached }) => customer === id && reached['out of the gate'] !== undefined)
    .map(valueOf);
  const paid = payments(world)
    .filter(({ customer }) => customer === id)
    .map(({ amount }) => -amount);
  return sum([...bills, ...paid]);
}

/** The customers in these territories. */
export const customersIn = (territories: { id: Id }[]) =>
  CUSTOMERS.filter(({ territory }) => territories.some(({ id }) => id === territory));
