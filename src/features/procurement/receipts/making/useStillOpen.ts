import { useState } from 'react';
import type { Draft } from '@/patterns/drafts/useDraft';
import { amountOf } from '@/ui/format/fallbacks';
import { useBuyer } from '../../common/buyer';
import { getOpenLines } from '../operations';
import type { ReceiptEntry, ReceiptOrderLine } from '../records';
import { join } from './cart';
import { keyOf, receivedSince, referenceOf, renewed } from './lines';

/**
 * Goods that arrive in parts look the same twice, also to the server. So a receipt looks again before it is
 * sent: a colleague may have entered them, or a lost answer may have saved them.
 */
export function useStillOpen(draft: Draft<ReceiptEntry>) {
  const { businessUnitId } = useBuyer();
  const order = referenceOf(draft.lines);
  const [before, setBefore] = useState<readonly ReceiptEntry[]>([]);

  async function read() {
    const shipments = new Set(draft.lines.map(({ shipmentId }) => shipmentId));
    const answers = await Promise.all(
      [...shipments].map((shipment) => getOpenLines(businessUnitId, order, shipment)),
    );
    return answers.every(Array.isArray) ? answers.flat() : undefined;
  }

  function show(open: ReceiptOrderLine[]) {
    const old = draft.lines;
    const now = renewed(old, open);
    setBefore(old);
    join(draft, now, order?.value);
    // The lines may lie far below what is on show.
    const gone = old.find(({ id }) => !open.some((line) => keyOf(line) === id));
    if (gone) return `Nothing was sent. ${gone.strItemName} is not open for receipt any more.`;
    const more = now.find((line) => receivedSince(line, old));
    if (!more) return undefined;
    const received = `${receivedSince(more, old)} of ${more.strItemName}`;
    return `Nothing was sent. ${received} have been received meanwhile.`;
  }

  const counts = (line: ReceiptOrderLine) => [keyOf(line), amountOf(line.numReceiveQty)];
  return {
    /** The lines as they were entered, once more has been received of them. */
    before,
    still: { shown: () => draft.lines, read, counts, show },
  };
}
