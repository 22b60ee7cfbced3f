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
  CostObjects &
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
  restQty: row.restofQty ?? row.restQuantity,
  referenceQty: row.refQty,
  rate: row.rate,
  vatPercentage: row.vatPercentage,
  itemCategoryName: row.itemCategoryName,
  itemSubCategoryName: row.itemSubCategoryName,
  itemTypeName: row.itemTypeName,
  itemDescription: row.description ?? row.itemDescription,
  ...(currencyCode && { currencyCode }),
});

/** What a stored order takes of a reference's line. */
export type Share = {
  rowId?: number;
  code: string;
  referenceId: number;
  supplierId: Id;
  quantity?: number;
  price?: number;
  /** Of an RFQ's line all of it, also where the supplier has won, and is offered, only a part. */
  requestedQty?: number;
};

/**
 * The server counts an order's own shares as taken, though a change may order them anew. A reference may ask
 * for an item twice: a share that would open more than was asked for is that of the other line. Of several,
 * price and request tell, or else which one completes the line.
 */
export function withShares(offers: readonly OfferedItem[], shares: readonly Share[]) {
  const left = new Set(shares);
  return offers.map((offer) => {
    const openWith = ({ quantity }: Share) => sumOf([offer.restQty, quantity]);
    const likeness = ({ price, requestedQty }: Share) =>
      2 * Number(amountOf(price) === amountOf(offer.rate)) +
      Number(amountOf(requestedQty) === amountOf(offer.requestedQty));
    const ofItem = [...left].filter(({ code }) => code === offer.code);
    const [own] = ofItem
      .filter((share) => openWith(share) <= (offer.requestedQty ?? Infinity))
      .sort((one, other) => openWith(other) - openWith(one))
      .sort((one, other) => likeness(other) - likeness(one));
    if (own) {
      left.delete(own);
      return { ...offer, storedId: own.rowId, restQty: openWith(own) };
    }
    // A single share that fits nowhere may have been left open by the server: what was asked for tells.
    return ofItem.length === 1 ? offer : { ...offer, storedId: 0 };
  });
}

/** An offered item as a line, once its inputs are filled. */
export const entryOf = (
  item: OfferedItem,
  typed: LineInputs,
  costs: CostObjects,
  reference?: PurchaseOrderReferenceOption | null,
): PurchaseOrderItemEntry => ({
  ...item,
  ...typed,
  ...costs,
  rowId: 0,
  referenceId: Number(reference?.value ?? 0),
  referenceCode: reference?.label ?? '',
  referenceDiscount: reference?.grossDiscount,
});

/** What was typed for a line, to be changed. */
export const inputsOf = (line: PurchaseOrderItemEntry): LineInputs => ({
  itemQty: line.itemQty,
  itemBasePrice: line.itemBasePrice,
  vatDDL: line.vatDDL,
  vat: line.vat,
  description: line.description,
});

/** A stored line as the form holds it. Saved untouched, it goes back as it came. */
export function storedEntry(
  row: PurchaseOrderLine,
  currencyCode?: string,
): PurchaseOrderItemEntry & Restored<CostObjects> {
  const givenVat = givenVatOf(row);
  return {
    ...offerOf(row, currencyCode),
    uoMid: row.uoMid,
    uoMname: row.uoMname,
    requestedQty: row.requestQuantity,
    referenceQty: row.referenceQty,
    itemQty: plain(row.orderQty),
    itemBasePrice: plain(row.basePrice),
    vatDDL: givenVat > 0 ? vatIn(currencyOf({ currencyCode })) : VAT_PERCENT,
    vat: plain(givenVat > 0 ? givenVat : row.vatPercentage),
    description: orText(row.purchaseDescription),
    controllingUnitId: row.controllingUnitId,
    controllingUnitName: row.controllingUnitName,
    costCenterId: row.costCenterId,
    costCenterName: row.costCenterName,
    costElementId: row.costElementId,
    costElementName: row.costElementName,
    profitCenterId: row.profitCenterId,
    rowId: row.rowId ?? 0,
    referenceId: row.referenceId ?? 0,
    referenceCode: row.referenceCode ?? '',
  };
}

type Lines = readonly PurchaseOrderItemEntry[];

type Asked = Pick<OfferedItem, 'code' | 'requestedQty' | 'storedId'>;

/**
 * A reference may ask for an item on two lines. A stored line is known by its id, if it was looked for; else
 * what each asked for tells them apart, where it is known.
 */
function isOf(line: PurchaseOrderItemEntry, item: Asked, reference: Id) {
  if (line.code !== item.code || line.referenceId !== Number(reference ?? 0)) return false;
  if (line.rowId > 0 && item.storedId !== undefined) return line.rowId === item.storedId;
  const [held, asked] = [amountOf(line.requestedQty), amountOf(item.requestedQty)];
  return held === 0 || asked === 0 || held === asked;
}

/** The order's `nth` line for an item of a reference; without one, for the item alone. */
export const lineFor = (lines: Lines, item: Asked, reference?: Id, nth = 0) =>
  lines.filter((line) => isOf(line, item, reference))[nth];

/**
 * New lines take the places of those for the same item of the same reference; the others follow. What
 * a new line does not say, such as a cost object that was not chosen anew, stays as it was.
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
