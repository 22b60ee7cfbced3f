/*
 * Enters bills against orders and takes each to rejection or payment. Invoices for receipts and
 * advances both go through `enter`; billing by delivery first finds the receipts and then hands
 * them to `submitBill`, which does the checks on the actor. How far a bill has come is read from
 * its `approved`, `isRejected` and `paid` fields, which the later steps change on the stored
 * record itself. Approval has to come before payment, and it shuts out rejection just as rejection
 * shuts out approval.
 */
import { checkFiles } from '../files';
import type { Person } from '../people';
import { tidy } from '../sums';
import { today } from '../time';
import { nextId, Refusal, type Id, type World } from '../world';
import { amountOf, bills, findBill, isBilled, setOff, type Bill } from './bills';
import { deliveriesIn, findDelivery, receiptsOfDelivery } from './deliveries';
import { findOrder, orderOf, type Order } from './orders';
import { findReceipt } from './receipts';
import { documentCode } from './requests';
import { worksFor, type Site } from './sites';

export type BillWish = Pick<Bill, 'number' | 'comments' | 'files'> & { receipts: Id[] };

/** A supplier bills its own deliveries; a purchaser, what has arrived in the units he buys for. */
const mayBill = (actor: Person, { site, partner }: Order) =>
  worksFor(actor, site) || actor.partner === partner;

/**
 * The new bill goes to the end of the list, and `setOff` relies on that order to find the older
 * ones. The running number in the code is the length of the list plus one, so rejected bills count
 * too and must stay in it.
 */
const enter = (world: World, site: Site, bill: Omit<Bill, 'id' | 'code' | 'dated'>): Bill => {
  const entered = {
    ...bill,
    id: nextId(world),
    code: documentCode(world, 'BILL', site, bills(world).length + 1),
    dated: today(world),
  };
  bills(world).push(entered);
  return entered;
};

/** All the receipts of one bill belong to one order. */
export function submitBill(world: World, actor: Person, wish: BillWish): Bill {
  // The set drops repeated ids, so a receipt named twice is charged once.
  const wanted = [...new Set(wish.receipts)].map((id) => {
    const receipt = findReceipt(world, id);
    const order = receipt && orderOf(world, receipt);
    // An unknown receipt and one of somebody else's order get the same words, so the refusal does
    // not tell which it was.
    if (!order || !mayBill(actor, order)) throw new Refusal('There is no such goods receipt.');
    if (isBilled(world, receipt)) throw new Refusal(`${receipt.code} has been billed already.`);
    return receipt;
  });
  const [first] = wanted;
  if (!first) throw new Refusal('A bill needs at least one goods receipt.');
  if (wanted.some(({ order }) => order !== first.order))
    throw new Refusal('These goods belong to different orders.');
  checkFiles(world, wish.files);
  // `receipts` stands after the spread so that the list without repeats replaces the one in the
  // wish.
  return enter(world, orderOf(world, first).site, {
    ...wish,
    receipts: wanted.map(({ id }) => id),
    order: first.order,
  });
}

/** Bills whatever has been received of each of these deliveries, and not been billed yet. */
export function billDeliveries(world: World, actor: Person, ids: Id[]): Bill {
  const unbilled = ids.flatMap((id) => {
    const delivery = findDelivery(world, id);
    const received = delivery ? receiptsOfDelivery(world, delivery) : [];
    const open = received.filter((receipt) => !isBilled(world, receipt));
    // This check comes first: an unknown delivery has no receipts either and stops here, which is
    // why `delivery!` holds on the next line.
    if (received.length === 0) throw new Refusal('Not all of these deliveries have been received.');
    if (open.length === 0) throw new Refusal(`${delivery!.code} has been billed already.`);
    return open;
  });
  // A receipt is billed whole, so it would also charge goods of deliveries that were not named. If
  // one receipt holds goods of deliveries 7 and 8 and only 7 is given, 8 is found here and the
  // bill is refused.
  const others = unbilled.flatMap((receipt) => deliveriesIn(world, receipt));
  const left = others.find(({ id }) => !ids.includes(id));
  if (left) throw new Refusal(`${left.code} came with the same receipt. Bill them together.`);
  const wish = { number: '', comments: '', files: [] };
  return submitBill(world, actor, { ...wish, receipts: unbilled.map(({ id }) => id) });
}

/**
 * The order must exist. Setting `advance` is what makes the bill an advance for `billTypeOf`, and
 * `amountOf` then takes the amount from it instead of adding up receipts.
 */
export function askForAdvance(world: World, order: Id, amount: number): Bill {
  const { id, site } = findOrder(world, order)!;
  return enter(world, site, {
    order: id,
    receipts: [],
    advance: amount,
    number: '',
    comments: 'Advance, as agreed in the order',
    files: [],
  });
}

const mayApprove = (actor: Person, site: Site) =>
  actor.grants.includes('approving purchases') && worksFor(actor, site);

export function approveBill(world: World, actor: Person, id: Id, amount: number) {
  const bill = findBill(world, id);
  if (!bill || !mayApprove(actor, orderOf(world, bill).site))
    throw new Refusal('There is no such bill for you to approve.');
  if (bill.approved) throw new Refusal(`${bill.code} has been approved already.`);
  if (bill.isRejected) throw new Refusal(`${bill.code} has been rejected.`);
  // Written as a negation so that NaN is refused as well. Less than the bill asks for may be
  // approved, but not more.
  if (!(amount > 0) || amount > amountOf(world, bill))
    throw new Refusal('This amount cannot be approved.');
  bill.approved = { amount, on: today(world) };
  return bill;
}

// Nobody does the following in the app.

export function rejectBill(world: World, id: Id) {
  const bill = findBill(world, id);
  if (!bill || bill.approved) throw new Refusal('This bill does not wait for anybody.');
  bill.isRejected = true;
}

export function payBill(world: World, id: Id) {
  const bill = findBill(world, id);
  if (!bill?.approved || bill.paid) throw new Refusal('This bill is not to be paid.');
  // This must be worked out before `paid` is set, since `setOff` reads a paid bill differently.
  // With 100,000 paid in advance and an invoice approved for 60,000, all 60,000 is set off and 0
  // is paid; the remaining 40,000 is left for the next invoice. An advance itself has nothing set
  // off.
  const amount = tidy(bill.approved.amount - setOff(world, bill));
  bill.paid = { amount, on: today(world) };
}
