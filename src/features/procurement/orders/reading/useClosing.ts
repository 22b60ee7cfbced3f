/*
 * Leads from a press on close to the closed order in two steps: it first looks up the order's
 * shipments, then runs an action that asks with their labels in the question and sends the
 * closing. The caller renders the dialog and can show busy, which covers the lookup but not the
 * closing itself.
 */
import { useState } from 'react';
import { useAction } from '@/patterns/acting/useAction';
import { useOneAtATime } from '@/patterns/acting/useOneAtATime';
import { rowsOf } from '@/patterns/loading/useLoad';
import { useRootNavigation } from '@/patterns/screens';
import { orText } from '@/ui/format/fallbacks';
import type { PurchaseOrderDetails } from '../../common/order';
import { getShipments } from '../../common/shipments';
import { closePurchaseOrder } from '../operations';

/** Closes an order, once it is told what of it is on its way. */
export function useClosing(order: PurchaseOrderDetails | undefined, reload: () => Promise<void>) {
  const navigation = useRootNavigation();
  const oneAtATime = useOneAtATime();
  const [isLooking, setIsLooking] = useState(false);
  const id = order?.purchaseOrderId;
  const number = orText(order?.purchaseOrderNo);

  const close = useAction<[shipments?: string[]]>({
    decides: () => [{ purchaseOrderId: id }],
    ask: (shipments) => ({ text: questionOf(number, shipments), word: 'Confirm' }),
    call: () => closePurchaseOrder(id),
    says: { done: `Purchase order - ${number} has been closed successfully` },
    rereadAfterFailure: reload, // goods may have arrived meanwhile
    back: 1,
  });

  const start = () =>
    void oneAtATime(async () => {
      setIsLooking(true);
      const shipments = order && rowsOf(await getShipments(order));
      setIsLooking(false);
      // The lookup takes time, so the question is asked only if the screen is still in front when
      // it ends.
      if (navigation.isFocused()) close.run(shipments?.map(({ label }) => label));
    });
  return { start, dialog: close.dialog, busy: isLooking };
}

/**
 * Undefined and empty differ: undefined means the lookup gave no list, and the question says so;
 * an empty list adds nothing to it.
 */
function questionOf(number: string, shipments: readonly string[] | undefined) {
  const question = `Are you sure to Closed the PO - ${number}?`;
  if (!shipments) return `${question} Whether goods are on the way could not be seen.`;
  if (shipments.length === 0) return question;
  const are = shipments.length > 1 ? 'are' : 'is';
  return `${question} ${shipments.join(', ')} ${are} on the way, and could not be received any more.`;
}
