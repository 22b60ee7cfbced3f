/*
 * Lets drafts work on the receipt list of the root store: reads give plain snapshots, writes go
 * through the store. join swaps the contents within one action, so reactions see only the finished
 * list.
 */
import { computed, runInAction } from 'mobx';
import { getSnapshot } from 'mobx-state-tree';
import type { Id } from '@/network/answers';
import type { Draft, Shelf } from '@/patterns/drafts/useDraft';
import { rootStore } from '@/store/RootStore';
import type { ReceiptEntry } from '../records';
import { joined } from './lines';

/**
 * Kept alive, the computed returns the same array until the list changes, even when unobserved.
 */
const entries = computed(
  () => rootStore.GRNProductWithRefItemList.map((one) => getSnapshot<ReceiptEntry>(one)),
  { keepAlive: true },
);

/** The lines of the receipt that is being made. */
export const cart: Shelf<ReceiptEntry> = {
  name: 'gRNProductWithRef',
  lines: () => entries.get(),
  keyOf: ({ id }) => id,
  put: (entry) => rootStore.addGRNProductWithRef(entry),
  remove: ({ id }) => rootStore.removeGRNProductWithRef(id),
  clear: () => rootStore.clearGRNProductWithRef(),
};

/** Hands lines of this order to the receipt. */
export const join = (draft: Draft<ReceiptEntry>, added: readonly ReceiptEntry[], order: Id) =>
  runInAction(() => {
    const lines = joined(draft.lines, added, order);
    draft.end();
    lines.forEach(draft.put);
  });
