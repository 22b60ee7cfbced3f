/*
 * Fills a world with car and fuel requests at different stages. Each move answers the id of its
 * request, and the next move takes that id, so the order of calls within a chapter matters. Past
 * requests are made inside `ago`, present ones outside it.
 */
import { ago } from '../time';
import type { World } from '../world';
import { requestMoves } from './requestMoves';

const {
  'request car': car,
  'decide car': decide,
  'request fuel': fuel,
  'prove fuel': prove,
  'deliver fuel': deliver,
} = requestMoves;

export const requestChapters = {
  'an ordinary day'(world: World) {
    ago(world, { days: 5 }, () => {
      decide(world, 'nadia', car(world, 'rahim', { in: 9 }), 'declined');
      const delivered = fuel(world, 'nadia');
      prove(world, delivered);
      deliver(world, 'lanternway', delivered);
    });
    ago(world, { days: 1 }, () => {
      const approved = car(world, 'rahim', { in: 5, isRound: true, with: ['imran', 'staff3'] });
      decide(world, 'nadia', approved);
      // The approval before this one names no vehicle, so it passes zeros. This one names 9221,
      // from which its driver and start mileage follow.
      decide(world, 'shirin', approved, 'approved', 9221);
      decide(world, 'nadia', car(world, 'rahim', { in: 6, with: ['nadia'] }));
      prove(world, fuel(world, 'nadia', { isLocked: true }));
    });
    car(world, 'rahim', { with: ['nadia', 'imran', 'staff3', 'staff4', 'staff5', 'staff6'] });
    car(world, 'babul', { in: 3, purpose: 'চালকদের প্রশিক্ষণ' });
    fuel(world, 'nadia');
  },
  'long lists'(world: World) {
    // 70 rounds give 70 car requests, for 10 to 79 days ahead, and 140 fuel requests, half of them
    // delivered.
    for (let n = 0; n < 70; n++)
      ago(world, { hours: n }, () => {
        car(world, 'rahim', { in: 10 + n });
        fuel(world, 'nadia');
        const delivered = fuel(world, 'nadia');
        prove(world, delivered);
        deliver(world, 'lanternway', delivered);
      });
  },
};
