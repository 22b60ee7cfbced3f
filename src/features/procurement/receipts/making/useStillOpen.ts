import { useState } from 'react';
import type { Draft } from '@/patterns/drafts/useDraft';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../../common/buyer';
import { getOpenLines } from '../operations';
import type { ReceiptEntry, ReceiptOrderLine } from '../records';
import { join } from './cart';
import { keyOf, referenceOf, renewed } from './lines';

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
    setBefore(draft.lines);
    join(draft, renewed(draft.lines, open), order?.value);
    const gone = draft.lines.find(({ id }) => !open.some((line) => keyOf(line) === id));
    if (gone) showToast(`${orText(gone.strItemName)} is not open for receipt any more.`, 'error');
  }

  const counts = (line: ReceiptOrderLine) => [keyOf(line), amountOf(line.numReceiveQty)];
  return {
    /** The lines as they were entered, once more has been received of them. */
    before,
    still: { shown: () => draft.lines, read, counts, show },
  };
}
