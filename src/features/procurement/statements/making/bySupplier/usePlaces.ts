import { computed } from 'mobx';
import { getSnapshot } from 'mobx-state-tree';
import { useMemo } from 'react';
import { useDraft, type Shelf } from '@/patterns/drafts/useDraft';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { useList } from '@/patterns/loading/useLoad';
import { rootStore } from '@/store/RootStore';
import { amountOf } from '@/ui/format/fallbacks';
import { getSupplierWiseCSItemAndPlaceInfo } from '../../operations';
import type { PlaceHolder } from '../../records';
import { holdersOf, linesOf } from './places';

type Held = PlaceHolder & { rfqId?: number };

const held = computed(() => rootStore.supplierListArray.map((one) => getSnapshot<Held>(one)), {
  keepAlive: true,
});

const shelf: Shelf<Held> = {
  name: 'supplier',
  lines: () => held.get(),
  keyOf: ({ businessPartnerId }) => businessPartnerId,
  put(holder) {
    if (amountOf(holder.businessPartnerId) === 0) return;
    rootStore.addToSupplier({ ...holder, id: String(holder.businessPartnerId), isSelected: true });
  },
  remove: ({ businessPartnerId }) => rootStore.removeFromSupplier(String(businessPartnerId)),
  clear: () => rootStore.clearSupplier(),
};

/** The places of one RFQ, shared by its statement and its picker. Those of another RFQ are dropped. */
export function usePlaces(rfqId: number | undefined) {
  const { lines, ...draft } = useDraft(shelf, `statement of ${rfqId}`, { outlasts: true });
  return { ...draft, holders: useMemo(() => holdersOf(lines), [lines]) };
}

/** The places, and the RFQ's items with their bids. When a place changes hands, the old items are gone at once. */
export function usePlacedLines(rfqId: number | undefined) {
  const places = usePlaces(rfqId);
  const { holders } = places;
  // The places are there again after a system back, but what was typed for them is not.
  useAsksToLeave(() => holders.some(Boolean));
  const [first, second] = holders.map((holder) => holder?.partnerRfqId);
  const { rows, ...load } = useList(() => getSupplierWiseCSItemAndPlaceInfo(rfqId, first, second), {
    again: [rfqId, first, second],
    enabled: Boolean(rfqId),
  });
  return { places, holders, load, lines: useMemo(() => linesOf(rows, holders), [rows, holders]) };
}
