import { formDrafts, type FormDraft } from '@/patterns/drafts/formDrafts';
import type { ProcurementFileRecord } from '@/patterns/files/procurementStore';
import type { ForeignBidValues } from './bodies';

/** What "Add Info" gathers for a foreign bid, be it the supplier's own or a purchaser's for it. */
export type BidInfo = { attachments: readonly ProcurementFileRecord[]; terms: string };

export type ForeignBidDraft = FormDraft<ForeignBidValues, BidInfo>;

export const { useOwnDraft: useForeignBidDraft, furtherScreen } = formDrafts<
  ForeignBidValues,
  BidInfo
>({ attachments: [], terms: '' });
