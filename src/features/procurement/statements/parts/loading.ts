import { useState } from 'react';
import type { Id } from '@/network/answers';
import { useList } from '@/patterns/loading/useLoad';
import { getItemWiseStatementDetailsForCS } from '../operations';
import type { ItemWiseStatement } from '../records';

/** Load options for a question that these ids make up. Nothing is asked while one is missing. */
export const about = (...ids: Id[]) => ({ again: ids, enabled: ids.every(Boolean) });

/** One line of one RFQ. */
export type OfItem<Item = ItemWiseStatement> = { itemLanding: Item; rfqId: number | undefined };

export const useItemBids = ({ rfqId, itemLanding }: Partial<OfItem>) =>
  useList(
    () => getItemWiseStatementDetailsForCS(rfqId, itemLanding?.rowId),
    about(rfqId, itemLanding?.rowId),
  );

/** State that lasts as long as these rows: a new answer begins again with `initial`. */
export function useUntilReload<T>(rows: readonly unknown[], initial: T) {
  const [held, setHeld] = useState({ rows, value: initial });
  const set = (value: T) => setHeld({ rows, value });
  return [held.rows === rows ? held.value : initial, set] as const;
}
