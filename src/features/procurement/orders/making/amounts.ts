import type { DropDownOption } from '@/ui/fields/options';
import { mistyped } from '@/ui/fields/figures';
import { amountOf, sumOf } from '@/ui/format/fallbacks';
import type { CostObjects } from '../../common/order';

export const VAT_PERCENT = { label: 'VAT (%)', value: 'vatPersentage' };
/** An amount, in the currency of the order. */
export const vatIn = (currency: string) => ({ label: `VAT (${currency})`, value: 'vatBdt' });

/** What is typed for a line of an order, as text. One that the order has held tells, too, on what it is booked. */
export type LineInputs = CostObjects & {
  itemQty: string;
  itemBasePrice: string;
  /** How `vat` is meant: in per cent of the price, or as an amount for the whole line. */
  vatDDL: DropDownOption;
  vat: string;
  description: string;
};

export const NO_INPUTS: LineInputs = {
  itemQty: '',
  itemBasePrice: '',
  vatDDL: VAT_PERCENT,
  vat: '',
  description: '',
};

export type AmountInputs = Omit<LineInputs, 'description'>;

/**
 * The one rule for a line's figures: what the screens show is what is sent. Nothing is rounded here.
 */
export function amountsOf({ itemQty, itemBasePrice, vatDDL, vat }: AmountInputs) {
  const quantity = amountOf(itemQty);
  const price = amountOf(itemBasePrice);
  const typed = amountOf(vat);
  const isPercentage = vatDDL.value === VAT_PERCENT.value;
  // A percentage gives the VAT of one unit; an amount is that of the whole line.
  const vatCalAmount = isPercentage ? (price * typed) / 100 : typed;
  const itemVatAmount = isPercentage ? vatCalAmount * quantity : vatCalAmount;
  const finalPrice = quantity * price;
  return {
    quantity,
    price,
    finalPrice,
    vatPercentage: isPercentage ? typed : 0,
    vatCalAmount,
    itemVatAmount,
    totalCalAmount: finalPrice + itemVatAmount,
  };
}

/** Why these lines cannot be ordered yet. */
export function lackIn(lines: readonly AmountInputs[]) {
  const odd = mistyped(lines.flatMap((line) => [line.itemQty, line.itemBasePrice, line.vat]));
  const isFilled = lines.map(amountsOf).every(({ quantity, price }) => quantity > 0 && price > 0);
  return odd ?? (isFilled ? undefined : 'Please fill all the fields');
}

/** An order's net amount, VAT included, and its VAT. */
export function totalsOf(lines: readonly AmountInputs[]) {
  const amounts = lines.map(amountsOf);
  return {
    net: sumOf(amounts.map(({ totalCalAmount }) => totalCalAmount)),
    vat: sumOf(amounts.map(({ itemVatAmount }) => itemVatAmount)),
  };
}
