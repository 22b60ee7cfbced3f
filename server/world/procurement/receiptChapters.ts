import { ago } from '../time';
import type { World } from '../world';
import { receiptMoves } from './receiptMoves';
import { ordersToReceive } from './receiving';

const { 'receive order': receive } = receiptMoves;

/** Of the approved orders, the foreign one has come in part, and the local one as a whole. */
function anOrdinaryDay(world: World) {
  const [foreign, local] = ordersToReceive(world);
  ago(world, { days: 4 }, () =>
    receive(world, 'imran', foreign!.id, {
      quantities: [10_000],
      gateEntry: 'G-1187',
      comments: 'Two bags were wet.',
    }),
  );
  ago(world, { days: 3 }, () =>
    receive(world, 'imran', local!.id, { vat: 717.19, vatChallan: 'M-6.3/0412' }),
  );
}

export const receiptChapters = {
  'an ordinary day': anOrdinaryDay,
  'long lists'(world: World) {
    const order = ordersToReceive(world).at(-1)!;
    for (let n = 0; n < 95; n += 1) receive(world, 'imran', order.id, { quantities: [1] });
    receive(world, 'imran', order.id);
  },
};
