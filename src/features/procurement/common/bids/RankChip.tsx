import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';

const COLOURS = { text: COLORS.statusBar, background: COLORS.lightPrimary2 };

/** A bidder's place, on an RFQ or on one of its lines. */
export const RankChip = ({ text }: { text: string }) => (
  <StatusChip text={text} colours={COLOURS} />
);
