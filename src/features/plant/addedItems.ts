import type { FieldValues } from 'react-hook-form';
import type { FormDraft } from '@/patterns/drafts/formDrafts';

/** The rows of an entry, as its draft holds them. */
export type AddedItems<Item> = { addedItems: readonly Item[] };

/** An entry's draft, for what deals only with its rows. */
export type ItemsDraft<Item> = Pick<FormDraft<FieldValues, AddedItems<Item>>, 'rows' | 'change'>;
