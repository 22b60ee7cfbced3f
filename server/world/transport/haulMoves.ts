import { person } from '../people';
import { Refusal, type Id, type World } from '../world';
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
    const found = trucks(world).find(({ id }) => id === truck);
    const one = found && world.people.find(({ partner }) => partner === found.owner);
    if (!one) throw new Refusal('There is no such truck.');
    assignTruck(world, one, truck, deliveries);
  },
  'complete load': (world: World, truck: Id) =>
    completeLoading(world, trucks(world).find(({ id }) => id === truck)?.number ?? ''),
};
