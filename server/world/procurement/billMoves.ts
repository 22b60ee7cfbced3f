import { storePdf, storePhoto } from '../papers';
import { person } from '../people';
import type { Id, World } from '../world';
import {
  approveBill,
  askForAdvance,
  payBill,
  rejectBill,
  submitBill,
  type BillWish,
} from './billing';
import { amountOf, findBill } from './bills';

const invoice = (world: World, number: string) =>
  storePdf(world, 'Invoice.pdf', [
    { style: 'title', text: 'Invoice' },
    { style: 'text', text: number },
  ]);

/** Each throws the rules' refusal. */
export const billMoves = {
  /** By the supplier or a purchaser. Answers the bill's id. */
  'submit bill'(world: World, login: string, receipts: Id[], sketch: Partial<BillWish> = {}) {
    const { number = `INV-${receipts[0]}` } = sketch;
    const files = [storePhoto(world, 'Challan & bill.png'), invoice(world, number)].map(
      ({ key }) => key,
    );
    const wish = { comments: '', files, ...sketch, number, receipts };
    return submitBill(world, person(world, login), wish).id;
  },

  /** By default all that it asks for. */
  'approve bill'(world: World, login: string, id: Id, amount?: number) {
    const bill = findBill(world, id);
    approveBill(world, person(world, login), id, amount ?? (bill ? amountOf(world, bill) : 0));
  },

  /** A supplier asks for an advance on its order. Answers the bill's id. */
  'bill advance': (world: World, order: Id, amount: number) =>
    askForAdvance(world, order, amount).id,

  'reject bill': rejectBill,

  'pay bill': payBill,
};
