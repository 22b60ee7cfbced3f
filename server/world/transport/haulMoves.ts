import { person } from '../people';
import { salesMoves } from '../sales/moves';
import { ago } from '../time';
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

const {
  'register truck': register,
  'request truck': request,
  'assign truck': assign,
  'complete load': complete,
} = haulMoves;
const { 'deliver goods': deliver, 'pass milestones': pass } = salesMoves;

export const haulChapters = {
  'an ordinary day'(world: World) {
    const truck = register(world, 'lanternway');
    const trailer = register(world, 'lanternway', {
      number: 'ঢাকা মেট্রো-ট ১৮-০০৯২ (ট্রেইলার, নারায়ণগঞ্জ ঘাট)',
      driver: 'মোঃ আব্দুল কুদ্দুস',
      capacity: 9303,
    });
    ago(world, { days: 2 }, () => {
      const gone = deliver(world, 8562);
      assign(world, truck, gone);
      complete(world, truck);
      pass(world, gone, 'out of the gate');
    });
    // One truck waits to be loaded for two customers, and the other one is full.
    const items = [
      { good: 8541, quantity: 120.5 },
      { good: 8542, quantity: 80 },
    ];
    assign(world, truck, deliver(world, 8561, { items }), deliver(world, 8562));
    assign(world, trailer, deliver(world, 8563));
    complete(world, trailer);
    for (const customer of [8561, 8562, 8563, 8564]) {
      deliver(world, customer);
      request(world, 'lanternway', deliver(world, customer, { items }));
    }
  },
  'long lists'(world: World) {
    for (let n = 0; n < 70; n++) request(world, 'lanternway', deliver(world, 8564));
  },
};
