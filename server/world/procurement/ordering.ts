import { checkFiles } from '../files';
import { mailCode } from '../mail';
import type { Person } from '../people';
import { tidy } from '../sums';
import { now, type Day } from '../time';
import { listed, nextId, recordsOf, Refusal, remove, type Id, type World } from '../world';
import { startApproval, withdrawApproval } from './approvals';
import { awardsOf } from './awards';
import { deliveredOf } from './deliveries';
import { item } from './items';
import {
  FROM_REQUEST,
  FROM_RFQ,
  LEDGERS,
  ORDER_TYPES,
  orderedOf,
  orders,
  orderStatusOf,
  referencesOf,
  type Order,
  type OrderLine,
} from './orders';
import { findQuotation } from './quotations';
import { receiptsOf } from './receipts';
import { approvedRequests, documentCode } from './requests';
import { checkSite } from './sites';
import { currency, SUPPLIERS } from './suppliers';
import { stillOpen } from './taken';

type LineWish = Omit<OrderLine, 'id' | 'from'> & {
  /** A stored line comes with its id. */
  id?: Id;
  /** The request or the RFQ. */
  document?: Id;
};

/** A change leaves the files as they are. */
export type OrderWish = Omit<
  Order,
  'id' | 'code' | 'by' | 'dated' | 'validUntil' | 'lines' | 'files' | 'closedAt'
> & {
  dated: Day | undefined;
  validUntil: Day | undefined;
  lines: LineWish[];
};

/** A line of a request or an RFQ. Only a supplier who has won the RFQ has a price and VAT there. */
export type Offered = {
  line: Id;
  item: Id;
  quantity: number;
  open: number;
  price?: number;
  vat?: number;
};

/** What may be ordered of a request, or of an RFQ from this supplier. */
export function offeredOf(world: World, reference: Id, document: Id, partner: Id): Offered[] {
  if (reference === FROM_REQUEST) {
    const request = approvedRequests(world).find(({ id }) => id === document);
    return (request?.lines ?? []).map((line) => ({
      line: line.id,
      item: line.item,
      quantity: line.quantity,
      open: stillOpen(world, line, 'ordered'),
    }));
  }
  const rfq = reference === FROM_RFQ ? findQuotation(world, document) : undefined;
  const award =
    rfq && awardsOf(world, rfq).find(({ invitation }) => invitation.partner === partner);
  return (award?.lines ?? []).map(({ line, quantity, rate, vat }) => ({
    line,
    item: rfq!.lines.find(({ id }) => id === line)!.item,
    quantity,
    open: Math.max(tidy(quantity - orderedOf(world, line, partner)), 0),
    price: rate,
    vat,
  }));
}

/**
 * The line that a wish takes from. Two of one RFQ may ask for the same item. What the stored order holds
 * of it is open to its own change.
 */
function sourceOf(world: World, wish: OrderWish, line: LineWish, used: Set<Id>, stored?: Order) {
  const { name } = item(line.item);
  const offered = offeredOf(world, wish.reference, line.document ?? 0, wish.partner).filter(
    (one) => one.item === line.item && !used.has(one.line),
  );
  if (offered.length === 0) throw new Refusal(`${name} is not on offer there.`);
  // An RFQ's line is open to each winner apart, a request's to all suppliers together.
  const hasShare = wish.reference === FROM_REQUEST || stored?.partner === wish.partner;
  const held = hasShare ? stored?.lines : [];
  const ownShare = (source: Id) => held?.find(({ from }) => from?.line === source)?.quantity ?? 0;
  const source = offered.find(
    (one) =>
      line.quantity <= tidy(one.open + ownShare(one.line)) &&
      line.price === (one.price ?? line.price),
  );
  if (!source) throw new Refusal(`Less of ${name} is still open, or it has another price.`);
  used.add(source.line);
  return { document: line.document!, line: source.line };
}

function checked(world: World, actor: Person, wish: OrderWish, stored?: Order) {
  const { dated, validUntil } = wish;
  checkSite(actor, wish.site);
  listed(ORDER_TYPES, wish.type, 'order type');
  if (!referencesOf(wish.type).some(({ id }) => id === wish.reference))
    throw new Refusal('This type of order has no such reference.');
  listed(LEDGERS, wish.ledger, 'ledger');
  listed(SUPPLIERS, wish.partner, 'supplier');
  currency(wish.currency);
  if (!dated || !validUntil || validUntil < dated)
    throw new Refusal('A date is missing or too early.');
  if (wish.lines.length === 0) throw new Refusal('An order needs at least one item.');

  const used = new Set<Id>();
  const lines = wish.lines.map(({ document, ...line }): OrderLine => {
    const { name } = item(line.item);
    if (line.quantity <= 0 || line.price <= 0)
      throw new Refusal(`${name} has no quantity or price.`);
    if (line.vat < 0) throw new Refusal('The VAT cannot be below 0.');
    if (line.id !== undefined && !stored?.lines.some(({ id }) => id === line.id))
      throw new Refusal(`The line of ${name} belongs to another order.`);
    const from = [FROM_REQUEST, FROM_RFQ].includes(wish.reference)
      ? sourceOf(world, wish, { ...line, document }, used, stored)
      : undefined;
    return { ...line, id: line.id ?? nextId(world), from };
  });
  return { ...wish, dated, validUntil, lines };
}

function sendOnItsWay(world: World, { id, site, ledger }: Order) {
  const needsNobody = LEDGERS.some((one) => one.id === ledger && one.needsNobody);
  startApproval(world, 'Purchase Order', id, site, needsNobody ? [] : undefined);
}

export function raiseOrder(world: World, actor: Person, wish: OrderWish, files: string[]): Order {
  checkFiles(world, files);
  const order = {
    ...checked(world, actor, wish),
    files,
    id: nextId(world),
    code: documentCode(world, 'PO', wish.site, orders(world).length + 1),
    by: actor.id,
  };
  orders(world).push(order);
  sendOnItsWay(world, order);
  return order;
}

/** The order, as long as this person may still change or close it. */
function openTo(world: World, actor: Person, id: Id) {
  const order = listed(orders(world), id, 'purchase order');
  checkSite(actor, order.site);
  if (order.closedAt) throw new Refusal('This order is closed.');
  return order;
}

/** What opens one approved order to one person, for one change. */
type Pass = { order: Id; by: Id; code: string; isGiven?: true };

const passes = recordsOf<Pass>();

const passOf = (world: World, { id }: Person, order: Id) =>
  passes(world).find((one) => one.order === order && one.by === id);

/** Whether this was the code. A wrong one is answered by mailing the next, so guessing is no use. */
export function tryCode(world: World, actor: Person, id: Id, typed: string) {
  const order = openTo(world, actor, id);
  const pass = passOf(world, actor, id);
  if (pass?.code === typed) return (pass.isGiven = true);
  remove(passes(world), (one) => one === pass);
  const code = mailCode(world, actor.mail ?? '', `Your code to change ${order.code}`);
  passes(world).push({ order: id, by: actor.id, code });
  return false;
}

/**
 * Lines that are not sent again are gone, but for goods on their way. An approved order takes a change
 * only after its code.
 */
export function changeOrder(world: World, actor: Person, id: Id, wish: OrderWish) {
  const order = openTo(world, actor, id);
  if (receiptsOf(world, id).length > 0) throw new Refusal('Goods of this order have arrived.');
  if (orderStatusOf(world, order) === 'Approved' && !passOf(world, actor, id)?.isGiven)
    throw new Refusal('An approved order can be changed only with its code.');
  const changed = checked(world, actor, wish, order);
  for (const line of order.lines) {
    const kept = changed.lines.find((one) => one.id === line.id && one.item === line.item);
    if (deliveredOf(world, line) > (kept?.quantity ?? 0))
      throw new Refusal(`More of ${item(line.item).name} is on its way.`);
  }
  Object.assign(order, changed);
  remove(passes(world), (one) => one.order === id);
  sendOnItsWay(world, order);
}

export function closeOrder(world: World, actor: Person, id: Id) {
  openTo(world, actor, id).closedAt = now(world);
  withdrawApproval(world, id);
}
