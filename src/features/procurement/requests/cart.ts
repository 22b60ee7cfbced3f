import { computed } from 'mobx';
import { getSnapshot, type SnapshotOut } from 'mobx-state-tree';
import type { Shelf } from '@/patterns/drafts/useDraft';
import type { Restored } from '@/patterns/forms/restored';
import type { ProductItemModel } from '@/store/models/procurement';
import { rootStore } from '@/store/RootStore';
import type { PurchaseRequestRow } from '../common/purchaseRequest';

/**
 * An item of the request that is being written. Its `id` is the item's, as text; that of a stored line
 * whose item stands above it already has the line's behind it.
 */
export type CartEntry = Partial<SnapshotOut<typeof ProductItemModel>> & { id: string };

const entries = computed(
  () => rootStore.productItemListArray.map((one) => getSnapshot<CartEntry>(one)),
  { keepAlive: true },
);

export const cart: Shelf<CartEntry> = {
  name: 'productItem',
  lines: () => entries.get(),
  keyOf: ({ id }) => id,
  put: (entry) => void rootStore.addToProdectItem(entry),
  remove: ({ id }) => rootStore.removeFromProductItem(id),
  clear: () => rootStore.clearProductItem(),
};

export const itemIdOf = ({ id, value }: CartEntry) => String(value ?? id);

/** What is known of an item that was picked, and not of a stored line. */
type OfPicked =
  | 'configId'
  | 'label'
  | 'currentStockId'
  | 'conversionUom'
  | 'itemCategoryId'
  | 'itemSubCategoryId';

/** A stored line in the cart. */
export const entryOf = (row: PurchaseRequestRow): Restored<Omit<CartEntry, OfPicked>> => ({
  id: String(row.itemId ?? ''),
  value: row.itemId,
  itemName: row.itemName,
  itemCode: row.itemCode,
  baseUomId: row.uoMid,
  baseUomName: row.uoMname,
  rqstQuantity: row.requestQuantity,
  itemPurpose: row.remarks,
  rowId: row.rowId,
  restQuantity: row.restQuantity,
  purchaseOrderQty: row.purchaseOrderQuantity,
  purchaseOrderId: row.purchaseOrderId,
  approvedQuantity: row.approvedQuantity,
  rfqquantity: row.rfqquantity,
  categoryName: row.itemCategoryName,
  subCategoryName: row.itemSubCategoryName,
  typeName: row.itemTypeName,
  description: row.itemDescription,
});

/** A request may ask for an item twice. */
export const entriesOf = (rows: readonly PurchaseRequestRow[]) =>
  rows.map((row, at) => {
    const entry = entryOf(row);
    const isTwin = rows.slice(0, at).some(({ itemId }) => itemId === row.itemId);
    return isTwin ? { ...entry, id: `${entry.id} ${row.rowId}` } : entry;
  });

/** What somebody may change of a line. */
export const typedOf = ({ id, rqstQuantity, itemPurpose }: CartEntry) =>
  [id, rqstQuantity, itemPurpose].join();

type Classed = Pick<CartEntry, 'categoryName' | 'subCategoryName' | 'typeName' | 'description'>;

/** For `ItemFacts`. */
export const itemClassOf = (item: Classed) => ({
  itemCategoryName: item.categoryName,
  itemSubCategoryName: item.subCategoryName,
  itemTypeName: item.typeName,
  itemDescription: item.description,
});

/** An entry under the names by which a request's lines are shown. */
export const shownLineOf = (entry: CartEntry): PurchaseRequestRow => ({
  ...itemClassOf(entry),
  itemName: entry.itemName ?? undefined,
  itemCode: entry.itemCode ?? undefined,
  requestQuantity: entry.rqstQuantity ?? undefined,
  uoMname: entry.baseUomName ?? undefined,
  remarks: entry.itemPurpose ?? undefined,
});

/** Why an entry cannot join those in the cart, if there is a reason. */
export function refusalOf(entry: CartEntry, held: readonly CartEntry[]) {
  if (!((entry.rqstQuantity ?? 0) > 0)) return 'Please Enter Valid Quantity';
  const kind = entry.itemSubCategoryId ?? null;
  // Having none counts as a sub-category of its own. Of a stored line only the name is known.
  const isAlike = (one: CartEntry) =>
    (one.itemSubCategoryId ?? null) === kind ||
    (Number(one.rowId) > 0 &&
      Boolean(one.subCategoryName) &&
      one.subCategoryName === entry.subCategoryName);
  if (!held.every(isAlike)) return 'You donot add different sub category item in same PR';
  if (held.some((one) => itemIdOf(one) === itemIdOf(entry))) return 'Item is already added';
}
