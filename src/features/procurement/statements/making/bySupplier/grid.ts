import { notAbove, notBelowZero } from '@/ui/fields/figures';
import { amountOf, plain, tidy } from '@/ui/format/fallbacks';
import { typedNumber } from '../../../common/bids/bodies';
import type { PortRate } from '../../../common/bids/records';
import { inCents } from '../../inCents';
import type { PlaceBid, PlaceHolder, SupplierWiseCSItem } from '../../records';
import type { Holders, Line } from './places';

export type Offer = { rate?: string; vat?: string };

/** What is typed for one item. A foreign one has only the quantity. */
export type LineValues = { quantity?: string; offers?: Record<string, Offer> };

export type GridValues = { approvalNotes?: string; lines?: Record<string, LineValues> };

/** Rate and VAT are kept under their supplier, not their column: the next holder starts from its own bid. */
export const offerKey = (holder: PlaceHolder | undefined, column = 0) =>
  holder ? `of${holder.businessPartnerId}_` : `free${column}`;

/**
 * The form's lines after a load: what is empty is filled from the RFQ and the bids, the rest stays. So does a VAT
 * that was emptied, as it counts as none.
 */
export function filled(typed: GridValues['lines'], lines: readonly Line[], holders: Holders) {
  const all = { ...typed };
  for (const { key, item, bids } of lines) {
    const offers = { ...all[key]?.offers };
    bids.forEach((bid, at) => {
      const own = offerKey(holders[at], at);
      offers[own] = {
        rate: offers[own]?.rate || plain(bid.supplierRate),
        vat: offers[own]?.vat ?? plain(bid.vatPercentage),
      };
    });
    all[key] = { quantity: all[key]?.quantity || plain(item.quantity), offers };
  }
  return all;
}

/** More than the RFQ asks for is taken, with a warning: whoever sells by the box has no 40, but 50. */
export const quantityGuard = ({ quantity }: SupplierWiseCSItem) =>
  notBelowZero(
    { field: 'emptied', tone: 'warning', say: 'Quantity can not be negative' },
    notAbove(quantity, {
      field: 'entered',
      tone: 'warning',
      say: 'Quantity is more than RFQ quantity',
    }),
  );

const numberIn = (text = '') => typedNumber(text) ?? NaN;

/** A text that is no number shows as "NaN" in all that follows from it. */
export function gridFigures(quantity: string | undefined, { rate, vat }: Offer = {}) {
  const amount = numberIn(quantity) * numberIn(rate);
  const vatAmount = (amount * numberIn(vat)) / 100;
  return {
    amount: String(tidy(amount)),
    vatAmount: vatAmount.toFixed(2),
    total: (amount + vatAmount).toFixed(2),
  };
}

/**
 * A port's rate in whole taka, or below one as it is, and its total for the RFQ's quantity, whatever CS
 * quantity is typed.
 */
export function portFigures({ rate, conversionRate }: PortRate, { rfqquantity }: PlaceBid) {
  const inTaka = amountOf(conversionRate) * amountOf(rate);
  return {
    rate:
      amountOf(conversionRate) === 0 ? '' : String(inTaka < 1 ? tidy(inTaka) : Math.round(inTaka)),
    total: inCents(inTaka * amountOf(rfqquantity)),
  };
}

/** A bid as its own screen is told of it: a quantity or rate typed since the last load stands in. */
export function bidAsTyped(bid: PlaceBid, own: string, now?: LineValues, atLoad?: LineValues) {
  const isBid = Object.keys(bid).length > 0;
  const [rate, quantity] = [now?.offers?.[own]?.rate, now?.quantity];
  return {
    ...bid,
    ...(isBid && rate !== atLoad?.offers?.[own]?.rate && { supplierRate: numberIn(rate) }),
    ...(isBid && quantity !== atLoad?.quantity && { rfqquantity: numberIn(quantity) }),
  };
}
