import { sumOf } from '@/ui/format/fallbacks';
import type { ChallanRow } from './operations';

type ItemGroup = ChallanRow & { itemTotalQuantity: number };

/** One group for each item name, in the order of their first rows, whose other fields they keep. */
export function aggregateItemQuantities(rows: readonly ChallanRow[]): ItemGroup[] {
  const groups = new Map<ChallanRow['itemName'], ItemGroup>();
  for (const row of rows) {
    const group = groups.get(row.itemName) ?? { ...row, itemTotalQuantity: 0 };
    group.itemTotalQuantity = sumOf([group.itemTotalQuantity, row.quantity]);
    groups.set(row.itemName, group);
  }
  return [...groups.values()];
}
