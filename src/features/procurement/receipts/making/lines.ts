import type { Id } from '@/network/answers';
import { isFigure, mistyped, notAbove, notBelowZero, type Guard } from '@/ui/fields/figures';
import { amountOf, orText, plain, sumOf, tidy } from '@/ui/format/fallbacks';
import type {
  GRNItemLocationModel,
  GRNReferenceModel,
  ReceiptEntry,
  ReceiptOrderLine,
} from '../records';

/** As a pick list offers it. */
export type OfferedLine = ReceiptOrderLine & {
  value: string;
  label: string;
  /** Of the delivery or the invoice that lists it; 0 where the whole order does. */
  shipmentId: number;
  /** Of its order. */
  currency?: string;
};

/** An order may hold an item twice, and each delivery names its lines anew. */
export const keyOf = ({ intItemId, intReferenceId }: ReceiptOrderLine) =>
  `${intItemId} ${intReferenceId}`;

export const offerOf = (line: ReceiptOrderLine, shipment?: Id): OfferedLine => ({
  ...line,
  value: keyOf(line),
  label: orText(line.strItemName),
  shipmentId: amountOf(shipment),
});

export const isShipped = ({ shipmentId }: Pick<ReceiptEntry, 'shipmentId'>) =>
  amountOf(shipmentId) > 0;

type Goods = Pick<ReceiptEntry, 'intItemId' | 'shipmentId' | 'itemQty'>;

/**
 * What was shipped of an item is also among what the whole order lists: both would count it twice. A new
 * line that is placed with all others and says 0 counts nothing.
 */
export const overlap = (added: Goods, held: Goods) =>
  added.intItemId === held.intItemId &&
  isShipped(added) !== isShipped(held) &&
  amountOf(added.itemQty) > 0;

/** What is typed for a line. */
export type LineInputs = { itemQty: string; itemLocation: GRNItemLocationModel | null };

export const startOf = (line: ReceiptOrderLine): LineInputs => ({
  itemQty: '',
  itemLocation: line.locationddl?.[0] ?? null,
});

/** What was entered for this line before. */
export function inputsOf(lines: readonly ReceiptEntry[], key: string): LineInputs | undefined {
  const held = lines.find(({ id }) => id === key);
  if (!held) return undefined;
  const { value, label } = held.itemLocation ?? {};
  return {
    itemQty: String(held.itemQty ?? ''),
    itemLocation: typeof value === 'number' ? { value, label: label ?? '' } : null,
  };
}

/** Why these lines cannot be received yet. */
export function lackIn(lines: readonly LineInputs[]) {
  const odd = mistyped(lines.map(({ itemQty }) => itemQty));
  const isWhole = lines.every((line) => isFigure(line.itemQty) && line.itemLocation !== null);
  return odd ?? (isWhole ? undefined : 'Please Select GRN Item Quantity and Location ');
}

/** A little more may arrive than was ordered. */
const TOLERANCE = 5 / 100;

const capOf = ({ numRestQty, numOrderQty }: Pick<ReceiptOrderLine, 'numRestQty' | 'numOrderQty'>) =>
  Math.max(amountOf(numRestQty) + amountOf(numOrderQty) * TOLERANCE, 0).toFixed(4);

/** Takes a quantity up to what is still to come, and the tolerance. */
export function upToCap(line: ReceiptOrderLine): Guard {
  const cap = capOf(line);
  const refusal = {
    field: 'kept',
    say: `You can take ${cap} ${orText(line.strUoMName)} only`,
    tone: 'warning',
  } as const;
  return notBelowZero({ field: 'kept' }, notAbove(Number(cap), refusal));
}

/** Why lines that were within their caps cannot be taken in any more: others have received of them since. */
export function excessIn(lines: readonly ReceiptEntry[]) {
  const line = lines.find((one) => amountOf(one.itemQty) > Number(capOf(one)));
  return (
    line && `You can take ${capOf(line)} ${orText(line.strUoMName)} of ${line.strItemName} only`
  );
}

/** The part of a line's VAT that falls to this quantity. */
export function vatShareOf(
  { numVatAmount, numOrderQty }: Pick<ReceiptOrderLine, 'numVatAmount' | 'numOrderQty'>,
  quantity: unknown,
) {
  const ordered = amountOf(numOrderQty);
  return ordered === 0 ? 0 : (amountOf(numVatAmount) / ordered) * amountOf(quantity);
}

/** The VAT that a card shows: before a quantity is typed, that of the whole line. */
export const shownVatOf = (line: ReceiptOrderLine, typed: string) =>
  (typed ? vatShareOf(line, typed) : amountOf(line.numVatAmount)).toFixed(2);

export function entryOf(
  line: OfferedLine,
  { itemQty, itemLocation }: LineInputs,
  reference: GRNReferenceModel,
) {
  const quantity = amountOf(itemQty);
  return {
    ...line,
    id: keyOf(line),
    itemQty: quantity,
    itemLocation,
    reference,
    netValue: tidy(vatShareOf(line, quantity) + amountOf(line.numBasePrice) * quantity),
  } as ReceiptEntry;
}

/**
 * New lines take the places of their like, and drop those that they overlap. A receipt is made
 * against one order: lines of another go, once there are any of this one.
 */
export function joined(
  held: readonly ReceiptEntry[],
  added: readonly ReceiptEntry[],
  order: Id,
): ReceiptEntry[] {
  if (added.length === 0) return [...held];
  const isOther = held.some(({ reference }) => reference?.value !== order);
  const kept = isOther ? [] : held.filter((line) => !added.some((one) => overlap(one, line)));
  return [
    ...kept.map((line) => added.find(({ id }) => id === line.id) ?? line),
    ...added.filter(({ id }) => !kept.some((line) => line.id === id)),
  ];
}

export const currencyIn = (order: Pick<GRNReferenceModel, 'crrencyCode'> | null | undefined) =>
  orText(order?.crrencyCode, 'BDT');

/** What an order costs beside its lines, as its server has it. */
export function chargesOf(order: GRNReferenceModel) {
  const currency = currencyIn(order);
  return [
    `Freight: ${currency} ${plain(order.freight)}`,
    `Gross Discount: ${currency} ${plain(order.grossDiscount)}`,
    `Commission:${currency} ${plain(order.commission)}`,
    `Other Charge: ${currency} ${plain(order.othersCharge)}`,
    `Total VAT: ${currency} ${plain(order.vatAmount)}`,
    `Product Cost: ${currency} ${plain(order.productCost)}`,
  ].join(', ');
}

/** The lines as they are open now, which keep what was entered for them. */
export const renewed = (held: readonly ReceiptEntry[], open: readonly ReceiptOrderLine[]) =>
  held.map((line): ReceiptEntry => {
    const now = open.find((one) => keyOf(one) === line.id);
    return now ? { ...line, numReceiveQty: now.numReceiveQty, numRestQty: now.numRestQty } : line;
  });

/** How much more of a line has been received since, with its unit. */
export function receivedSince(line: ReceiptEntry, before: readonly ReceiptEntry[]) {
  const old = before.find(({ id }) => id === line.id);
  const more = old ? tidy(amountOf(line.numReceiveQty) - amountOf(old.numReceiveQty)) : 0;
  return more > 0 ? `${more} ${orText(line.strUoMName)}` : undefined;
}

/** The order that the receipt is made against. */
export const referenceOf = (lines: readonly ReceiptEntry[]) => lines[0]?.reference ?? undefined;

/** The VAT is the whole order's. */
export const totalsOf = (lines: readonly ReceiptEntry[]) => ({
  net: sumOf(lines.map(({ netValue }) => netValue)),
  vat: tidy(amountOf(referenceOf(lines)?.vatAmount)),
});
