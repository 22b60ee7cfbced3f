import { formDrafts, useRows, type FormDraft } from '@/patterns/drafts/formDrafts';
import { useFinish } from '@/patterns/drafts/useFinish';
import { cut } from '@/ui/format/cut';
import { orNA } from '@/ui/format/fallbacks';
import type { ItemWiseCSRow, ItemWiseStatement } from '../../records';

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

/** What has been added for the item, from which its split screen goes on. One that gives nobody anything is none. */
export const madeSplit = (draft: Draft, { rowId }: ItemWiseStatement) =>
  draft.rows().splits.find(({ line, suppliers }) => line === rowId && suppliers > 0);

const NAMED = 3;

/** Names the items that nobody gets, or the first few of many; empty when each has its split. */
export function leftOutText(items: readonly ItemWiseStatement[], splits: readonly Split[]) {
  const taken = new Set(splits.filter(({ suppliers }) => suppliers > 0).map(({ line }) => line));
  const left = items.filter(({ rowId }) => !taken.has(rowId));
  if (left.length === 0) return '';
  const names = left.slice(0, NAMED).map(({ itemName }) => cut(orNA(itemName), 32));
  const more = left.length > NAMED ? [`and ${left.length - NAMED} more`] : [];
  return [`Nobody gets ${left.length} of ${items.length} items:`, ...names, ...more].join('\n');
}

/** A split screen's "Add": warns of the `fault`, or puts the split in place of the line's earlier one. */
export const useAddSplit = (draft: Draft, split: Split, fault: string | undefined) =>
  useFinish(() => {
    if (fault) return fault;
    draft.change(({ splits }) => ({
      splits: [...splits.filter(({ line }) => line !== split.line), split],
    }));
    return undefined;
  }, 'warning');
