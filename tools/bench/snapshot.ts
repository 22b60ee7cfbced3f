/*
 * Fills a store with receipt lines until its snapshot takes 200 KB, then times saving it and
 * restoring it into a fresh store.
 */
import { equal } from 'node:assert/strict';
import { appCode, timed, storedBytes } from './appCode';
import { KB, type Measure } from './figure';

/** A goods receipt of many lines: the largest state there is. The store's own encryption is native. */
export const snapshot: Measure = async () => {
  const { createRootStore } = appCode<typeof import('@/store/RootStore')>('@/store/RootStore');
  const { saveNow, restore } = appCode<typeof import('@/store/snapshot')>('@/store/snapshot');

  const store = createRootStore();
  // storedBytes can grow only by a save, so the loop saves after each line; without that it would
  // not end.
  for (let item = 1; storedBytes() < 200 * KB; item += 1) {
    store.addGRNProductWithRef({
      id: String(item),
      strItemName: `Portland cement, bag of 50 kg, lot ${item}`,
      numOrderQty: 400,
      locationddl: [{ value: 1, label: 'Main store' }],
      reference: { value: 7001, label: 'PO-7001', supplierName: 'মেঘনা ট্রেডার্স' },
    });
    saveNow(store);
  }

  const saving = await timed(() => saveNow(store));
  let restored = createRootStore();
  // A new store for each call, so nothing is restored over earlier lines; the last one is kept for
  // the check.
  const restoring = await timed(() => restore((restored = createRootStore())));
  // A restore that brought nothing back would look fast.
  equal(restored.gRNProductWithRef.size, store.gRNProductWithRef.size);
  return [
    { name: 'Saving a snapshot of 200 KB', unit: 'ms', runs: saving },
    { name: 'Restoring it', unit: 'ms', runs: restoring },
  ];
};
