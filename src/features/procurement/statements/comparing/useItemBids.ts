/*
 * Loads the bids for one RFQ line, passing the RFQ id and the line's rowId, either possibly
 * undefined, to both the request and `about`.
 */
import { about, useList } from '@/patterns/loading/useLoad';
import { getItemWiseStatementDetailsForCS } from '../operations';
import type { ItemWiseStatement } from '../records';

/** One line of one RFQ. */
export type OfItem<Item = ItemWiseStatement> = { itemLanding: Item; rfqId: number | undefined };

export const useItemBids = ({ rfqId, itemLanding }: Partial<OfItem>) =>
  useList(
    () => getItemWiseStatementDetailsForCS(rfqId, itemLanding?.rowId),
    about(rfqId, itemLanding?.rowId),
  );
