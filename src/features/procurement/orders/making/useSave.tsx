/*
 * Checks a draft order, words the confirmation question, and then creates an order or edits the
 * stored one. Whether `stored` is given picks the operation and the success text, and rules out
 * the auto approval probe. The returned submit function validates first, may probe, and then hands
 * over to `save`, whose `call` builds the body from the draft.
 */
import { useRef } from 'react';
import { asRecord } from '@/network/answers';
import type { Still } from '@/patterns/acting/still';
import { useAction } from '@/patterns/acting/useAction';
import { useRootNavigation } from '@/patterns/screens';
import { showToast } from '@/ui/toast';
import { useBuyer } from '../../common/buyer';
import { foundIn, getPurchaseOrderDetailsData } from '../../common/order';
import type { PurchaseOrderDetails } from '../../common/order';
import { useOnceMore } from '../../common/useOnceMore';
import {
  CreateStanderdAssetServicePurchaseOrder,
  EditStandardPurchaseOrder,
  isPossiblePOAutoApproval,
} from '../operations';
import { autoApprovalProbeRows, orderBody } from './body';
import type { OrderDraft, OrderValues } from './draft';
import { rowsOf, valuesOf } from './restore';
import { isStandard, mistypedTerm } from './rules';

/** The stored order, and how it is looked at again. */
type Edited = { stored: PurchaseOrderDetails | undefined; still: Omit<Still<[]>, 'read'> };

/** Asks whether to place the order, and sends it. `uploaded` waits for files that are on their way. */
export function useSave(
  draft: OrderDraft,
  uploaded: () => Promise<void>,
  { stored, still }: Edited,
) {
  const navigation = useRootNavigation();
  const buyer = useBuyer();
  const onceMore = useOnceMore();
  // A ref changes at once, so a second press is caught even before the next render.
  const isProbing = useRef(false);

  const save = useAction<[approval: string]>({
    changes: () => [{ purchaseOrderId: stored?.purchaseOrderId }],
    ask: (approval) => ({
      text: onceMore(`Are you sure, you want to confirm the Place Order ${approval} of this PO?`),
    }),
    still: {
      ...still,
      read: async () => foundIn(await getPurchaseOrderDetailsData(stored?.purchaseOrderId)),
      counts: (order: PurchaseOrderDetails) => [valuesOf(order), rowsOf(order)],
    },
    async call() {
      // The draft is read only after this wait, so the body holds what the uploads or the buyer
      // changed meanwhile. If the wait rejects, nothing is sent.
      await uploaded();
      const body = orderBody(draft.form.getValues(), draft.rows(), buyer, stored);
      return stored
        ? EditStandardPurchaseOrder(body)
        : CreateStanderdAssetServicePurchaseOrder(body);
    },
    isRepeatable: stored !== undefined,
    says: {
      done: stored ? 'Updated successful' : 'Create successful',
      otherwise: 'Something went wrong!',
    },
    back: 1,
  });

  async function savePurchaaseCreateOrder(values: OrderValues) {
    const { lines } = draft.rows();
    const lack = lines.length === 0 ? 'Please add at least 1 item' : mistypedTerm(values);
    if (lack) return showToast(lack, 'warning');
    // Only a new standard order is probed. For the others the empty text leaves the approval out
    // of the question.
    if (stored || !isStandard(values)) return save.run('');
    if (isProbing.current) return;

    isProbing.current = true;
    const answer = await isPossiblePOAutoApproval(autoApprovalProbeRows(values, lines, buyer));
    isProbing.current = false;
    // The buyer may have gone on to another screen, where the question would be out of place.
    if (!navigation.isFocused()) return;
    // Anything but a literal true, a missing record included, counts as "without auto approval".
    // This alters only the question's wording: `call` takes no approval.
    const isPossible = asRecord<{ isPossible?: boolean }>(answer)?.isPossible === true;
    save.run(isPossible ? 'with auto approval' : 'without auto approval');
  }

  return { savePurchaaseCreateOrder, busy: save.busy, dialog: save.dialog };
}
