import { asList } from '@/network/answers';
import { amountOf, figure, tidy } from '@/ui/format/fallbacks';
import type { LastPurchase, SupplierInvoiceLine } from '../common/bills';

/** Two decimals. A price below one keeps all that it has: a screw for 0.004 is not free. */
export function priceOf(price: number) {
  const [cents, whole] = [figure(price, 2), figure(tidy(price))];
  return price < 1 && whole.length > cents.length ? whole : cents;
}

/** A billed line's price for one unit; empty where nothing was received. */
export function unitPrice({ transectionValue, transectionQty }: SupplierInvoiceLine) {
  const quantity = amountOf(transectionQty);
  return quantity === 0 ? '' : priceOf(amountOf(transectionValue) / quantity);
}

export const lastPurchases = ({ lastPoInfo }: SupplierInvoiceLine) =>
  asList<LastPurchase>(lastPoInfo);

/** The lowest of the last prices. A purchase without a price makes it 0.00, and none at all 0. */
export function lastPriceFunc(line: SupplierInvoiceLine) {
  const lowest = Math.min(...lastPurchases(line).map(({ lastPrice }) => Number(lastPrice)));
  return Math.abs(lowest) === Infinity ? '0' : priceOf(amountOf(lowest));
}
