import type { DropDownOption } from '@/ui/fields/options';

/** An item that a supplier can offer. */
export type SupplyItem = DropDownOption<{
  itemId?: number;
  itemName?: string;
  uomId?: number;
  uomName?: string;
}>;

/** What a supplier has offered, for orders that the system places by itself. */
export type SupplierItemConfig = {
  strItemName?: string;
  strUomName?: string;
  numRate?: number;
  numDelieveryCapacity?: number;
  dteLastActionDateTime?: string;
};
