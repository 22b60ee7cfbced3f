/*
 * Lets stories act on trucks with a login or an id and little else: each move looks up the person
 * or the truck, fills in what was not given and calls the rules in hauling.
 */
import { person } from '../people';
import { listed, type Id, type World } from '../world';
import {
  assignTruck,
  completeLoading,
  registerTruck,
  requestTruck,
  TRUCK_CAPACITIES,
  trucks,
  type Truck,
} from './hauling';

/** Each throws the rules' refusal. */
export const haulMoves = {
  /** Answers its id. Its card says its number. */
  'register truck': (world: World, login: string, sketch: Partial<Truck> = {}) =>
    registerTruck(world, person(world, login), {
      number: `Dhaka Metro TA 11-${4207 + trucks(world).length}`,
      driver: 'Moslem Mia',
      phone: '01811002200',
      capacity: TRUCK_CAPACITIES[1]!.id,
      ...sketch,
    }).id,
  'request truck': (world: World, login: string, delivery: Id) =>
    requestTruck(world, person(world, login).partner ?? 0, delivery),
  'assign truck'(world: World, truck: Id, ...deliveries: Id[]) {
    const { owner } = listed(trucks(world), truck, 'truck');
    // Any person of the owning partner will do, since assignTruck looks only at the partner. There
    // has to be one.
    const one = world.people.find(({ partner }) => partner === owner)!;
    assignTruck(world, one, truck, deliveries);
  },
  'complete load': (world: World, truck: Id) =>
    completeLoading(world, listed(trucks(world), truck, 'truck').number),
};
