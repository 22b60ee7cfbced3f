/*
 * Picks the chip colours for an RFQ and for a supplier's bid from their status words. The words
 * are compared in lower case, so "Live" and "LIVE" both give red, and a word that is not
 * recognised gives yellow.
 */
import { orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import type { SupplierBidSummary } from './operations';

const [RED, GREEN, YELLOW] = [COLORS.absent, '#039855', COLORS.late];

export function rfqColour(status: unknown) {
  const word = orText(status).toLowerCase();
  if (word === 'live') return RED;
  return word === 'approved' ? GREEN : YELLOW;
}

/** For a `StatusChip`. */
export function bidChip({ status }: SupplierBidSummary) {
  // The chip shows the status as `orText` returns it; lower case serves the comparison alone.
  const text = orText(status);
  const background = text.toLowerCase() === 'applied' ? GREEN : YELLOW;
  return { text, colours: { background } };
}
