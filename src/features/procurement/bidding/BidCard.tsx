/*
 * Draws a placed bid's line as a card, with the item's name and description above a stack of
 * amounts. The amounts arrive as finished text, so nothing is calculated here. Amounts also stands
 * alone, for callers that need no card.
 */
import { StyleSheet } from 'react-native';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { COLORS } from '@/ui/theme';
import type { QuotationLine } from '../common/bids/records';

/**
 * Lines may repeat, since they are keyed by position and not by text.
 */
type AmountsProps = { lines: readonly string[]; total?: string };

/** Amounts one under the other, and what they come to. */
export const Amounts = ({ lines, total }: AmountsProps) => (
  <>
    {lines.map((text, at) => (
      <CardLine key={at} text={text} />
    ))}
    <CustomTextNew text={total} txtStyle={styles.total} />
  </>
);

/** One line of a bid that was placed. */
export const BidCard = ({ line, ...amounts }: AmountsProps & { line: QuotationLine }) => (
  <Card style={styles.card}>
    <CardLine as="title" text={line.itemName} />
    <CardLine as="small" text={line.itemDescription} />
    <Amounts {...amounts} />
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: 4, marginHorizontal: 16 },
  total: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
});
