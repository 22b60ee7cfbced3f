import { asList } from '@/network/answers';
import { amountOf, figure } from '@/ui/format/fallbacks';
import type { LastPurchase, SupplierInvoiceLine } from '../common/bills';

/** A billed line's price for one unit; empty where nothing was received. */
export function unitPrice({ transectionValue, transectionQty }: SupplierInvoiceLine) {
  const quantity = amountOf(transectionQty);
  return quantity === 0 ? '' : figure(amountOf(transectionValue) / quantity, 2);
}

export const lastPurchases = ({ lastPoInfo }: SupplierInvoiceLine) =>
  asList<LastPurchase>(lastPoInfo);

/** The lowest of the last prices. A purchase without a price makes it 0.00, and none at all 0. */
export function lastPriceFunc(line: SupplierInvoiceLine) {
  const lowest = Math.min(...lastPurchases(line).map(({ lastPrice }) => Number(lastPrice)));
  return Math.abs(lowest) === Infinity ? '0' : figure(lowest, 2);
}
