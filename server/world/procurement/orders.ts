import { quantityOf, sum, tidy } from '../sums';
import type { Day, Time } from '../time';
import { recordsOf, type Id, type World } from '../world';
import { isApproved } from './approvals';
import { ASSET_PR, SERVICE_PR, STANDARD_PR } from './items';
import { findQuotation } from './quotations';
import type { Purchase } from './purchases';
import { receivedOf } from './receipts';
import type { Site } from './sites';
import { currency } from './suppliers';
import type { Taking } from './taken';

const SERVICE_ORDER = 5;
export const RETURN_ORDER = 8;

/** An order takes its lines from requests of its type's `requestType`. */
export const ORDER_TYPES = [
  { id: 1, requestType: STANDARD_PR, name: 'Standard PO' },
  { id: 2, requestType: STANDARD_PR, name: 'Purchase Contract' },
  { id: SERVICE_ORDER, requestType: SERVICE_PR, name: 'Service PO' },
  { id: 6, requestType: ASSET_PR, name: 'Asset PO' },
  { id: RETURN_ORDER, requestType: STANDARD_PR, name: 'Purchase Return' },
];

export const [FROM_REQUEST, FROM_RFQ, WITHOUT_REFERENCE] = [1, 2, 3];

export const REFERENCE_TYPES = [
  { id: FROM_REQUEST, name: 'Purchase Request' },
  { id: FROM_RFQ, name: 'Request For Quotation' },
  { id: WITHOUT_REFERENCE, name: 'Without Reference' },
];

/** What goes back to a supplier has no reference. */
export const referencesOf = (orderType: Id) =>
  REFERENCE_TYPES.filter(({ id }) => orderType !== RETURN_ORDER || id === WITHOUT_REFERENCE);

/** What an order is booked on. Small things are: whatever is booked on the last needs no approver. */
export const LEDGERS = [
  { id: 661, transaction: 671, name: 'Raw Materials' },
  { id: 662, transaction: 672, name: 'Stores & Spares' },
  { id: 663, transaction: 673, name: 'Repair & Maintenance' },
  { id: 664, transaction: 674, name: 'Petty Purchases', needsNobody: true },
];

export const CONTROLLING_UNITS = [
  { id: 681, unit: 4, name: 'Dreswick Operations' },
  { id: 682, unit: 52, name: 'Quistral Operations' },
  { id: 683, unit: 184, name: 'Marlowend Operations' },
];

/** What a service is booked on; 0 where nothing was chosen. */
type CostObjects = { controlling: Id; profit: Id; center: Id; element: Id };

export type OrderLine = {
  id: Id;
  item: Id;
  quantity: number;
  /** For one unit. */
  price: number;
  vat: number;
  /** Whether the VAT is in per cent of the price, or an amount for the whole line. */
  vatIn: 'per cent' | 'money';
  description: string;
  costs: CostObjects;
  /** A request or an RFQ, and its line; missing in a line without reference. */
  from?: { document: Id; line: Id };
};

export type Order = {
  id: Id;
  code: string;
  by: Id;
  site: Site;
  type: Id;
  reference: Id;
  ledger: Id;
  partner: Id;
  /** Of the last change. */
  dated: Day;
  validUntil: Day;
  address: string;
  currency: Id;
  incoterm: Id;
  payment: { terms: Id; daysAfterDelivery: number; advance: number };
  lastShipment: Day | undefined;
  supplierReference: { text: string; date: Day | undefined };
  charges: { freight: number; discount: number; commission: number; other: number };
  terms: string;
  lines: OrderLine[];
  files: string[];
  closedAt?: Time;
};

export const orders = recordsOf<Order>();

export const findOrder = (world: World, id: Id) => orders(world).find((one) => one.id === id);

/** Of a later document: a delivery, a receipt or a bill. */
export const orderOf = (world: World, { order }: { order: Id }): Order => findOrder(world, order)!;

export function orderStatusOf(world: World, { id, closedAt }: Order) {
  if (closedAt) return 'Closed';
  return isApproved(world, id) ? 'Approved' : 'Pending';
}

type Priced = Pick<OrderLine, 'quantity' | 'price' | 'vat' | 'vatIn'>;

/** In the order's currency. */
export function figuresOf({ quantity, price, vat, vatIn }: Priced) {
  const amount = tidy(quantity * price);
  const vatAmount = vatIn === 'money' ? vat : tidy((amount * vat) / 100);
  return { amount, vatAmount, total: sum([amount, vatAmount]) };
}

/** With VAT, and without the order's charges. */
export const orderTotal = ({ lines }: Order) => sum(lines.map((line) => figuresOf(line).total));

/** What each order still takes: a closed one keeps what was received of it, and gives back the rest. */
const ordersInForce = (world: World) =>
  orders(world).map((order) => {
    if (!order.closedAt) return order;
    const lines = order.lines
      .map((line) => ({ ...line, quantity: receivedOf(world, line.id) }))
      .filter(({ quantity }) => quantity > 0);
    return { ...order, lines };
  });

/** The approved orders of this supplier's that take from the RFQ. */
export const ordersFrom = (world: World, rfq: Id, supplier: Id) =>
  ordersInForce(world).filter(
    ({ id, partner, lines }) =>
      partner === supplier &&
      isApproved(world, id) &&
      lines.some(({ from }) => from?.document === rfq),
  );

/** What a supplier has been asked to deliver of a line of an RFQ. */
export const orderedOf = (world: World, rfqLine: Id, partner: Id) =>
  quantityOf(
    ordersInForce(world)
      .filter((order) => order.partner === partner)
      .flatMap(({ lines }) => lines.filter(({ from }) => from?.line === rfqLine)),
  );

/** A line that comes from an RFQ takes of the request from which the RFQ took it. */
export function requestLineOf(world: World, { reference }: Order, { from }: OrderLine) {
  if (!from || reference === FROM_REQUEST) return from?.line;
  return findQuotation(world, from.document)?.lines.find(({ id }) => id === from.line)?.from?.line;
}

export const ordered = (world: World): Taking[] =>
  ordersInForce(world).flatMap((document) =>
    document.lines.flatMap((one) => {
      const line = requestLineOf(world, document, one);
      return line === undefined
        ? []
        : [{ as: 'ordered' as const, line, quantity: one.quantity, document }];
    }),
  );

export const ordersBought = (world: World): Purchase[] =>
  ordersInForce(world)
    .filter(({ id, type }) => type !== RETURN_ORDER && isApproved(world, id))
    .flatMap(({ code, partner, dated, lines, currency: money }) =>
      lines.map(({ item, quantity, price }) => ({
        item,
        partner,
        quantity,
        rate: tidy(price * currency(money).inTaka),
        on: dated,
        code,
      })),
    );
