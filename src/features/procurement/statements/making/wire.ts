import { cut } from '@/ui/format/cut';
import { amountOf, orNA, orText } from '@/ui/format/fallbacks';
import type { PortRate } from '../../common/bids/records';
import type { SavedPort } from '../records';

/** Nobody who quoted a rate sells for nothing: one that was emptied has to be typed again. */
export const lacksRate = (quoted: unknown, typed = '') => amountOf(quoted) !== 0 && !typed.trim();

/** `of` names the supplier or the item. */
export const rateMissing = (of: unknown) => `Please add the rate of ${orText(of, 'every item')}`;

const NAMED = 3;

/** "Nobody gets 1 of 3 items", and which; of many the first few. Empty if there are none. */
export function aboutItems(what: string, items: readonly { itemName?: string }[], ofAll: number) {
  if (items.length === 0) return '';
  const names = items.slice(0, NAMED).map(({ itemName }) => cut(orNA(itemName), 28));
  const more = items.length > NAMED ? [`and ${items.length - NAMED} more`] : [];
  return [`${what} ${items.length} of ${ofAll} items:`, ...names, ...more].join('\n');
}

/** A body has no notes at all while their field was never typed in. */
export const notesOf = (approvalNotes: string | undefined) =>
  approvalNotes === undefined ? {} : { approvalNotes };

export const savedPort = (
  { id, portId, portName, rate }: PortRate,
  freightCharge: number,
): SavedPort => ({ id, portId, portName, rate, freightCharge });
