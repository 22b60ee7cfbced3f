import { isFigure } from '@/ui/fields/figures';
import { amountOf, figure, orText, plain, tidy } from '@/ui/format/fallbacks';
import type { LocalLineValues } from '../common/bids/bodies';
import type { QuotationLine } from '../common/bids/records';
import { unitOf } from '../common/units';
import type { BiddingHistoryRow, BiddingItemLine } from './records';

// A bid's amounts in words: while it is typed, as the current one, and as an earlier one. Each has its
// own wording and its own way with a 0. Nothing is rounded to cents unless it says so.

/** A line's value comes back as it was sent, specks and all. */
const valueOf = ({ value }: QuotationLine) =>
  plain(typeof value === 'number' ? tidy(value) : value);

/** VAT amount and total are missing until both a rate and a VAT are typed. */
export function typedFigures(line: BiddingItemLine, { rate, vat }: LocalLineValues) {
  const quantity = amountOf(line.rfqquantity);
  const value = amountOf(rate) * quantity;
  const vatAmount = (value * amountOf(vat)) / 100;
  const asked = `${plain(line.rfqquantity)} ${unitOf(line, '')}`;
  const isWhole = quantity !== 0 && isFigure(rate) && isFigure(vat);
  return {
    quantity: isFigure(rate) ? `${asked} * ${rate} = ${tidy(value)}` : asked,
    vatAmount: isWhole ? figure(vatAmount, 2) : undefined,
    total: isWhole ? figure(value + vatAmount, 2) : undefined,
  };
}

export function currentLine(line: QuotationLine) {
  const { requestQuantity, rate, totalVatAmount } = line;
  const total = amountOf(requestQuantity) * amountOf(rate) + amountOf(totalVatAmount);
  return {
    lines: [
      `${plain(requestQuantity)} Quantity * ${plain(rate)} Rate: ${valueOf(line)} ${orText(line.currencyCode)}`,
      `Vat Percentage: ${figure(line.vatPercentage)} % , Vat Amount: ${orText(totalVatAmount)}`,
    ],
    total: `Total Amount: ${orText(tidy(total))}`,
  };
}

export function earlierLine(line: QuotationLine) {
  const { value, totalVatAmount } = line;
  const code = orText(line.currencyCode);
  const isKnown = value !== undefined && totalVatAmount !== undefined;
  const total = isKnown ? amountOf(value) + amountOf(totalVatAmount) : 0;
  return {
    lines: [
      `Rate: ${plain(line.rate)} ${code} * ${plain(line.requestQuantity)} Quantity = ${valueOf(line)} ${code}`,
      `Vat Percentage: ${figure(line.vatPercentage)} % ${code}, Vat Amount = ${figure(totalVatAmount)} ${code}`,
    ],
    total: `Total Amount: ${orText(tidy(total))} ${code}`,
  };
}

/** The server's own totals: nothing is summed over the lines, and transport is no part of them. */
export function earlierTotals(bid: BiddingHistoryRow, currencyCode: string) {
  const { totalAmount, totalVatAmount, grossDiscount } = bid;
  const isKnown = totalAmount !== undefined && grossDiscount !== undefined;
  return {
    lines: [
      `Item Amount = ${currencyCode} ${tidy(amountOf(totalAmount) - amountOf(totalVatAmount))}`,
      `Vat Amount =  ${figure(totalVatAmount)}`,
      `Discount Amount =  ${figure(grossDiscount)}`,
    ],
    total: `Grand Total =  ${isKnown ? tidy(amountOf(totalAmount) - amountOf(grossDiscount)) : 0}`,
  };
}
