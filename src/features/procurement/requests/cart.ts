import { computed } from 'mobx';
import { getSnapshot, type SnapshotOut } from 'mobx-state-tree';
import type { Shelf } from '@/patterns/drafts/useDraft';
import type { ProductItemModel } from '@/store/models/procurement';
import { rootStore } from '@/store/RootStore';
import type { PurchaseRequestRow } from '../common/purchaseRequest';

/** An item of the request that is being written. Its `id` is the item's, as text. */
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

/** A stored line in the cart. The server tells only the names of its category and sub-category. */
export const entryOf = (row: PurchaseRequestRow): CartEntry => ({
  id: String(row.itemId ?? ''),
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
  // Having none counts as a sub-category of its own, so the stored lines of an edited standard
  // request keep every new item out.
  const subCategoryOf = (one: CartEntry) => one.itemSubCategoryId ?? null;
  if (held.some((one) => subCategoryOf(one) !== subCategoryOf(entry)))
    return 'You donot add different sub category item in same PR';
  if (held.some(({ id }) => id === entry.id)) return 'Item is already added';
}
