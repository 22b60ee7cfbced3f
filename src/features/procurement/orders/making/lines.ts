import type { Id } from '@/network/answers';
import type { Restored } from '@/patterns/forms/restored';
import type { DropDownOption } from '@/ui/fields/options';
import { amountOf, orText, plain, sumOf } from '@/ui/format/fallbacks';
import { currencyOf } from '../../common/currency';
import type { ItemClass } from '../../common/ItemFacts';
import { givenVatOf, type CostObjects, type PurchaseOrderLine } from '../../common/order';
import type {
  PurchaseOrderItemOption,
  PurchaseOrderReferenceOption,
  RfqItemForPurchaseOrder,
} from '../records';
import { VAT_PERCENT, vatIn, type LineInputs } from './amounts';

/** An item that can be ordered. `value` and `label` are its id and name. */
export type OfferedItem = DropDownOption<
  ItemClass & {
    code: string;
    uoMid?: number;
    uoMname?: string;
    /** What the reference asked for, and what of it is still open. */
    requestedQty?: number;
    restQty?: number;
    referenceQty?: number;
    /** The supplier's offer. */
    rate?: number;
    vatPercentage?: number;
    /** Of the price, as it is offered or typed. */
    currencyCode?: string;
    /** The line of the stored order that takes from this one, or 0. */
    storedId?: number;
  }
>;

/** A line of the order that is being made. */
export type PurchaseOrderItemEntry = OfferedItem &
  LineInputs & {
    /** 0 until it is stored. */
    rowId: number;
    /** 0 and "" without reference. */
    referenceId: number;
    referenceCode: string;
    /** What the reference takes off the whole order. */
    referenceDiscount?: number;
  };

export type Listed = Partial<PurchaseOrderItemOption> & RfqItemForPurchaseOrder;

/** The servers' lists spell an item in several ways, which end here. */
export const offerOf = (row: Listed, currencyCode?: string): OfferedItem => ({
  value: row.value ?? row.itemId ?? 0,
  label: orText(row.label) || orText(row.itemName),
  code: orText(row.code) || orText(row.itemCode),
  uoMid: row.uoMId ?? row.uomId,
  uoMname: row.uoMName ?? row.uomName,
  requestedQty: row.refQty ?? row.rfqQuantity,
  // A missing one may come as null, which is no 0.
  restQty: row.restofQty ?? row.restQuantity ?? undefined,
  referenceQty: row.refQty,
  rate: row.rate,
  vatPercentage: row.vatPercentage,
  itemCategoryName: row.itemCategoryName,
  itemSubCategoryName: row.itemSubCategoryName,
  itemTypeName: row.itemTypeName,
  itemDescription: row.description ?? row.itemDescription,
  ...(currencyCode && { currencyCode }),
});

/** What a stored order takes of a reference. */
export type Share = {
  reference: PurchaseOrderReferenceOption;
  /** For which choices in the head, as `foundFor` names them. */
  foundFor: string;
  /** The line, as it is open to this order where nothing else is left of it. */
  offer: OfferedItem;
};

/** Whether both come from a line that asked for as much, as far as that is known. */
function askAlike(one: { requestedQty?: number }, other: { requestedQty?: number }) {
  const [held, asked] = [amountOf(one.requestedQty), amountOf(other.requestedQty)];
  return held === 0 || asked === 0 || held === asked;
}

/**
 * The server counts an order's own shares as taken, though a change may order them anew. A reference may ask
 * for an item twice: a share that would open more than was asked for is that of the other line. Of several,
 * price and request tell, or else which one completes the line.
 */
export function withShares(offers: readonly OfferedItem[], shares: readonly OfferedItem[]) {
  const pairs = offers
    .flatMap((offer) =>
      shares
        .filter(({ code }) => code === offer.code)
        .map((share) => ({
          offer,
          share,
          open: sumOf([offer.restQty, share.restQty]),
          likeness:
            2 * Number(amountOf(share.rate) === amountOf(offer.rate)) +
            Number(amountOf(share.requestedQty) === amountOf(offer.requestedQty)),
        })),
    )
    .filter(({ offer, open }) => open <= (offer.requestedQty ?? Infinity))
    // A winner may be offered a part of what the RFQ asked for.
    .filter(({ offer, share }) => offer.rate !== undefined || askAlike(offer, share))
    .sort((one, other) => other.open - one.open)
    .sort((one, other) => other.likeness - one.likeness);
  const own = new Map<OfferedItem, (typeof pairs)[number]>();
  const left = new Set(shares);
  for (const pair of pairs)
    if (!own.has(pair.offer) && left.delete(pair.share)) own.set(pair.offer, pair);

  return offers.map((offer) => {
    const pair = own.get(offer);
    if (pair) return { ...offer, storedId: pair.share.storedId, restQty: pair.open };
    // A single share that fits nowhere may have been left open by the server: what was asked for tells.
    const ofItem = [...left].filter(({ code }) => code === offer.code);
    return ofItem.length === 1 ? offer : { ...offer, storedId: 0 };
  });
}

/** Whether a search finds what has one of these names. */
export const isSought = (text: string, ...names: string[]) =>
  names.some((name) => name.toLowerCase().includes(text.trim().toLowerCase()));

/**
 * The lines of a reference of which an order can take something. Those that are used up may be listed or not;
 * to the stored order that has taken them, its own `shares` are open.
 */
export function openLines(
  listed: readonly OfferedItem[],
  shares: readonly OfferedItem[],
  text: string,
) {
  const offers = withShares(listed, shares);
  const unlisted = shares
    .filter((share) => !offers.some((offer) => isSame(share, offer)))
    .filter(({ label, code }) => isSought(text, label, code));
  return [...offers, ...unlisted].filter(({ restQty }) => Number(restQty) !== 0);
}

/** An offered item as a line, once its inputs are filled. */
export const entryOf = (
  item: OfferedItem,
  typed: LineInputs,
  reference?: PurchaseOrderReferenceOption | null,
): PurchaseOrderItemEntry => ({
  ...item,
  ...typed,
  rowId: 0,
  referenceId: Number(reference?.value ?? 0),
  referenceCode: reference?.label ?? '',
  referenceDiscount: reference?.grossDiscount,
});

const bookingOf = (line: CostObjects) => ({
  controllingUnitId: line.controllingUnitId,
  controllingUnitName: line.controllingUnitName,
  costCenterId: line.costCenterId,
  costCenterName: line.costCenterName,
  costElementId: line.costElementId,
  costElementName: line.costElementName,
  profitCenterId: line.profitCenterId,
});

/** What was typed for a line, to be changed. */
export const inputsOf = (line: PurchaseOrderItemEntry): LineInputs => ({
  ...bookingOf(line),
  itemQty: line.itemQty,
  itemBasePrice: line.itemBasePrice,
  vatDDL: line.vatDDL,
  vat: line.vat,
  description: line.description,
});

/** What a stored line was taken from. */
export const storedOffer = (row: PurchaseOrderLine, currencyCode?: string): OfferedItem => ({
  ...offerOf(row, currencyCode),
  uoMid: row.uoMid,
  uoMname: row.uoMname,
  requestedQty: row.requestQuantity,
  referenceQty: row.referenceQty,
});

/** A stored line as the form holds it. Saved untouched, it goes back as it came. */
export function storedEntry(
  row: PurchaseOrderLine,
  currencyCode?: string,
): PurchaseOrderItemEntry & Restored<CostObjects> {
  const givenVat = givenVatOf(row);
  return {
    ...storedOffer(row, currencyCode),
    itemQty: plain(row.orderQty),
    itemBasePrice: plain(row.basePrice),
    vatDDL: givenVat > 0 ? vatIn(currencyOf({ currencyCode })) : VAT_PERCENT,
    vat: plain(givenVat > 0 ? givenVat : row.vatPercentage),
    description: orText(row.purchaseDescription),
    ...bookingOf(row),
    rowId: row.rowId ?? 0,
    referenceId: row.referenceId ?? 0,
    referenceCode: row.referenceCode ?? '',
  };
}

type Lines = readonly PurchaseOrderItemEntry[];

type Asked = Pick<OfferedItem, 'code' | 'requestedQty' | 'storedId'>;

/** By which what is typed for a line of a reference is found again, whether the order holds it or not. */
export function inputsKeyOf(line: OfferedItem & { rowId?: number }) {
  const row = orText(line.storedId) || orText(line.rowId);
  return [line.code || line.value, row ? `stored as ${row}` : line.requestedQty].join(' ');
}

/**
 * A reference may ask for an item on two lines. A stored line is known by its id, if it was looked for; else
 * what each asked for tells them apart, where it is known.
 */
function isSame(line: Asked, item: Asked) {
  if (line.code !== item.code) return false;
  const isStored = Number(line.storedId) > 0 && item.storedId !== undefined;
  return isStored ? line.storedId === item.storedId : askAlike(line, item);
}

const isOf = (line: PurchaseOrderItemEntry, item: Asked, reference: Id) =>
  line.referenceId === Number(reference ?? 0) && isSame({ ...line, storedId: line.rowId }, item);

/** The order's `nth` line for an item of a reference; without one, for the item alone. */
export const lineFor = (lines: Lines, item: Asked, reference?: Id, nth = 0) =>
  lines.filter((line) => isOf(line, item, reference))[nth];

/**
 * New lines take the places of those for the same item of the same reference, and what they do not say stays
 * as it was. The others follow.
 */
export function joined(held: Lines, added: Lines): Lines {
  const left = [...added];
  const kept = held.map((line) => {
    const at = left.findIndex((one) => isOf(line, one, one.referenceId));
    const [renewed] = at < 0 ? [] : left.splice(at, 1);
    return renewed ? { ...line, ...renewed, rowId: line.rowId } : line;
  });
  return [...kept, ...left];
}
