/*
 * Fills a world with trucks and with deliveries in different stages of their way. The sales moves
 * make the deliveries and pass their milestones; the haul moves ask for trucks, assign them and
 * complete their loads.
 */
import { salesMoves } from '../sales/moves';
import { ago } from '../time';
import type { World } from '../world';
import { haulMoves } from './haulMoves';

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
      // The load is completed before it leaves, because loadOf no longer finds a delivery that is
      // out of the gate. Having left, it does not mix with the truck's next load.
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
    // Each customer gets one delivery that is asked of no partner and one that is asked of this
    // one.
    for (const customer of [8561, 8562, 8563, 8564]) {
      deliver(world, customer);
      request(world, 'lanternway', deliver(world, customer, { items }));
    }
  },
  'long lists'(world: World) {
    for (let n = 0; n < 70; n++) request(world, 'lanternway', deliver(world, 8564));
  },
};
