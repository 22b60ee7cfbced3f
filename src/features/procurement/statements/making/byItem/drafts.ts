import { formDrafts, useRows, type FormDraft } from '@/patterns/drafts/formDrafts';
import { useFinish } from '@/patterns/drafts/useFinish';
import type { ItemWiseCSRow, ItemWiseStatement } from '../../records';

/** How one line of the RFQ is shared among its bidders: what its card says, and what is saved. */
export type Split = {
  /** The line's `rowId`. Two lines may ask for the same item. */
  line: number | undefined;
  quantity: number;
  suppliers: number;
  /** With VAT. A foreign split has none. */
  amount?: number;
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

/** A split screen's "Add": warns of the `fault`, or puts the split in place of the line's earlier one. */
export const useAddSplit = (draft: Draft, split: Split, fault: string | undefined) =>
  useFinish(() => {
    if (fault) return fault;
    draft.change(({ splits }) => ({
      splits: [...splits.filter(({ line }) => line !== split.line), split],
    }));
    return undefined;
  }, 'warning');
