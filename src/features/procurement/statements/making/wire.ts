import { amountOf, orText } from '@/ui/format/fallbacks';
import type { PortRate } from '../../common/bids/records';
import type { SavedPort } from '../records';

/** Nobody who quoted a rate sells for nothing: one that was emptied has to be typed again. */
export const lacksRate = (quoted: unknown, typed = '') => amountOf(quoted) !== 0 && !typed.trim();

/** `of` names the supplier or the item. */
export const rateMissing = (of: unknown) => `Please add the rate of ${orText(of, 'every item')}`;

/** A body has no notes at all while their field was never typed in. */
export const notesOf = (approvalNotes: string | undefined) =>
  approvalNotes === undefined ? {} : { approvalNotes };

export const savedPort = (
  { id, portId, portName, rate }: PortRate,
  freightCharge: number,
): SavedPort => ({ id, portId, portName, rate, freightCharge });
