import { sum, tidy } from '../sums';
import type { Day } from '../time';
import { recordsOf, type Id, type World } from '../world';
import { orderOf } from './orders';
import { findReceipt, receipts, type Receipt } from './receipts';
import { valued } from './receiving';

export const [INVOICE, ADVANCE] = [1, 2];

export const BILL_TYPES = [
  { id: INVOICE, name: 'Supplier Invoice' },
  { id: ADVANCE, name: 'Advance To Supplier' },
];

/** What a supplier wants to be paid. All its amounts are in taka. */
export type Bill = {
  id: Id;
  code: string;
  order: Id;
  /** What an invoice charges. */
  receipts: Id[];
  /** What an advance asks for, before anything has arrived. */
  advance?: number;
  /** The supplier's own. */
  number: string;
  comments: string;
  files: string[];
  dated: Day;
  approved?: { amount: number; on: Day };
  /** Nothing is paid for it, and its goods can be billed again. */
  isRejected?: boolean;
  /** Less than was approved where advances of the same order were set off. */
  paid?: { amount: number; on: Day };
};

export const bills = recordsOf<Bill>();

export const findBill = (world: World, id: Id) => bills(world).find((one) => one.id === id);

export const billsOfOrder = (world: World, order: Id) =>
  bills(world).filter((one) => one.order === order);

/** The one fact that keeps goods from being billed twice, whichever way the first bill came. */
export const isBilled = (world: World, { id }: Receipt) =>
  bills(world).some((one) => !one.isRejected && one.receipts.includes(id));

export const billTypeOf = ({ advance }: Bill) => (advance === undefined ? INVOICE : ADVANCE);

/** What the supplier is owed for a receipt, in taka: goods and VAT. */
export const worthOf = (world: World, receipt: Receipt) =>
  sum([...valued(world, receipt).map(({ value }) => value), receipt.vat]);

export const receiptsIn = (world: World, bill: Bill) =>
  bill.receipts.map((id) => findReceipt(world, id)!);

export const amountOf = (world: World, bill: Bill) =>
  bill.advance ?? sum(receiptsIn(world, bill).map((receipt) => worthOf(world, receipt)));

/** What is left of the advances that were paid for an order. */
function openAdvance(world: World, order: Id) {
  const paid = billsOfOrder(world, order).filter((one) => one.paid);
  return sum(
    paid.map((one) =>
      one.advance === undefined ? one.paid!.amount - one.approved!.amount : one.paid!.amount,
    ),
  );
}

const askedOf = (world: World, bill: Bill) => bill.approved?.amount ?? amountOf(world, bill);

/** What advances take off an invoice. Of those that are not paid yet, the oldest comes first. */
export function setOff(world: World, bill: Bill) {
  const asked = askedOf(world, bill);
  if (bill.advance !== undefined || bill.isRejected) return 0;
  if (bill.paid) return tidy(asked - bill.paid.amount);
  const own = billsOfOrder(world, bill.order);
  const before = own
    .slice(0, own.indexOf(bill))
    .filter(({ advance, paid, isRejected }) => advance === undefined && !paid && !isRejected);
  const taken = sum(before.map((one) => askedOf(world, one)));
  return Math.max(Math.min(asked, tidy(openAdvance(world, bill.order) - taken)), 0);
}

export const receiptsFrom = (world: World, partner: Id) =>
  receipts(world).filter((receipt) => orderOf(world, receipt).partner === partner);
