import { ago } from '../time';
import type { World } from '../world';
import { billMoves } from './billMoves';
import { isBilled } from './bills';
import { deliveryMoves } from './deliveryMoves';
import { receiptMoves } from './receiptMoves';
import { receipts, type Receipt } from './receipts';

const { 'receive order': receive } = receiptMoves;
const {
  'submit bill': submit,
  'approve bill': approve,
  'bill advance': ask,
  'reject bill': reject,
  'pay bill': pay,
} = billMoves;

/**
 * The foreign order's first goods are billed and paid, a second delivery waits for the approval of its
 * bill, and a third for the store. What came from the local supplier has to be billed again.
 */
function anOrdinaryDay(world: World) {
  const [{ id: first, order }, { id: local }] = receipts(world) as [Receipt, Receipt];
  ago(world, { days: 3 }, () => {
    const advance = ask(world, order, 100_000);
    approve(world, 'farida', advance);
    pay(world, advance);
    const bill = submit(world, 'tindervale', [first], { number: 'SG-2207/B' });
    approve(world, 'farida', bill);
    pay(world, bill);
  });
  ago(world, { days: 2 }, () => {
    const delivery = deliveryMoves.deliver(world, 'tindervale', order, [5000]);
    const receipt = receive(world, 'imran', order, { delivery });
    submit(world, 'tindervale', [receipt], { comments: 'দ্বিতীয় চালান, without VAT' });
  });
  ago(world, { days: 1 }, () => {
    deliveryMoves.deliver(world, 'tindervale', order, [4000]);
    reject(world, submit(world, 'ambertide', [local], { comments: 'The invoice will follow.' }));
  });
}

export const billChapters = {
  'an ordinary day': anOrdinaryDay,
  'long lists'(world: World) {
    const open = receipts(world).filter((receipt) => !isBilled(world, receipt));
    for (const { id } of open.slice(-95)) submit(world, 'imran', [id]);
  },
};
