import { formDrafts, useRows, type FormDraft } from '@/patterns/drafts/formDrafts';
import { useFinish } from '@/patterns/drafts/useFinish';
import type { ItemWiseCSRow, ItemWiseStatement } from '../../records';
import { aboutItems } from '../wire';

/** How one line of the RFQ is shared among its bidders: what its card says, and what is saved. */
export type Split = {
  /** The line's `rowId`. Two lines may ask for the same item. */
  line: number | undefined;
  quantity: number;
  suppliers: number;
  /** With VAT. A foreign split has none, nor has one whose takers have bid in several currencies. */
  amount?: number;
  /** Of the amount. */
  currency?: string;
  rows: Omit<ItemWiseCSRow, 'requestForQuotationId' | 'approvalNotes'>[];
};

/** The local list has the first field, the foreign list the second. */
type Notes = { approvalNotes?: string; recommendationNotes?: string };
type Rows = { splits: readonly Split[] };
type Draft = FormDraft<Notes, Rows>;

export type SplitParams = { itemLanding: ItemWiseStatement; rfqId: number | undefined };
export type SplitProps = { title: string; draft: Draft; params: Partial<SplitParams> };

export const { useOwnDraft, furtherScreen } = formDrafts<Notes, Rows>({ splits: [] });

const allSplits = ({ splits }: Rows) => splits;

export const useSplits = (draft: Draft) => useRows(draft, allSplits);

/** What has been added for the item, from which its split screen goes on. */
export const madeSplit = (draft: Draft, { rowId }: ItemWiseStatement) =>
  draft.rows().splits.find(({ line }) => line === rowId);

/** Names the items that nobody gets; empty when each has its split. */
export function leftOutText(items: readonly ItemWiseStatement[], splits: readonly Split[]) {
  const taken = new Set(splits.map(({ line }) => line));
  const left = items.filter(({ rowId }) => !taken.has(rowId));
  return aboutItems('Nobody gets', left, items.length);
}

/**
 * A split screen's "Add": warns of the `fault`, or puts the split in place of the line's earlier one. One that
 * gives nobody anything is none.
 */
export const useAddSplit = (draft: Draft, split: Split, fault: string | undefined) =>
  useFinish(() => {
    if (fault) return fault;
    draft.change(({ splits }) => ({
      splits: [
        ...splits.filter(({ line }) => line !== split.line),
        ...(split.suppliers > 0 ? [split] : []),
      ],
    }));
    return undefined;
  }, 'warning');
