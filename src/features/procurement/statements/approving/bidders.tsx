/*
 * Draws a statement's bidders in two ways: a sideways strip of cards for those given a place, and
 * a full row with a tick box for each one that can be chosen. Both show the bid in its own
 * currency and in taka through the same helpers, so the two views cannot differ in how an amount
 * is written. Nothing is stored here: what is ticked or highlighted comes in from the screen, and
 * presses go back to it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { Choice } from '@/ui/Choice';
import { CardLine } from '@/ui/DocumentCard';
import { amountOf, orNA, orText, plain } from '@/ui/format/fallbacks';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { RankBadge } from '../../common/RankBadge';
import { inCents } from '../inCents';
import { contactLine } from '../parts/BidderRow';
import { ordinalOf } from '../parts/PlaceCard';
import type { CSApprovalBidder } from './records';

/**
 * A bidder without a place number, or with 0, holds no place. The approval screen filters the
 * strip by this same test that decides on the row's chip, so a bidder with a chip also belongs in
 * the strip.
 */
export const isPlaced = ({ placeNoForCs }: CSApprovalBidder) => amountOf(placeNoForCs) > 0;

/**
 * The value as it was bid, in the bidder's own currency. Bids in different currencies cannot be
 * compared by this text, so it is shown together with the taka value.
 */
const asBid = ({ currencyCode, totalValue }: CSApprovalBidder) =>
  `${orText(currencyCode)} ${plain(totalValue)}`;

/**
 * The conversion is not made here: the record brings the converted grand total, and only its
 * writing is settled. The currency code is therefore fixed and not read from the bidder.
 */
const inTaka = ({ convertedGrandTotalValue }: CSApprovalBidder) =>
  `BDT ${inCents(convertedGrandTotalValue)}`;

const DARK = { background: COLORS.textNewColor };
const LIGHT_BLUE = { text: '#026AA2', background: '#E0F2FE' };

/**
 * There are just two wordings, chosen by a yes or no, so the caller must decide beforehand what
 * counts as first. The strip and the rows share this chip and its colours.
 */
const PaleChip = ({ isFirst }: { isFirst: boolean }) => (
  <StatusChip text={`${ordinalOf(isFirst)} Place Choice`} colours={LIGHT_BLUE} />
);

/** The purchaser's choices, side by side. */
export const PlaceStrip = ({ of }: { of: readonly CSApprovalBidder[] }) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={styles.cards}
  >
    {of.map((bidder, at) => (
      <View key={at} style={styles.card}>
        <View style={styles.chips}>
          <StatusChip text={`${plain(bidder.rank)}-Rank`} colours={DARK} />
          <PaleChip isFirst={bidder.placeNoForCs !== 2} />
        </View>
        <CardLine as="title" text={orNA(bidder.businessPartnerName)} />
        <CardLine as="small" text={bidder.contactNumber} />
        <CardLine as="small" text={bidder.email} />
        <CardLine as="label" text={asBid(bidder)} />
        <CardLine as="label" text={inTaka(bidder)} />
      </View>
    ))}
  </ScrollView>
);

/**
 * The ticked and highlighted marks are independent, and a row can carry both. The highlight tints
 * the row's ground, while the tick fills the box and colours the rank badge. The row changes
 * neither itself; it waits for the screen to pass new values.
 */
type Props = {
  bidder: CSApprovalBidder;
  isTicked: boolean;
  isHighlighted: boolean;
  onTick: () => void;
  /** Anywhere but on the tick. */
  onPress: () => void;
};

/** A bidder for whom the statement can be approved. */
export function BidderChoice({ bidder, isTicked, isHighlighted, onTick, onPress }: Props) {
  // The name is used twice: as the row's title and as the label of the tick box. The box has no
  // visible text of its own, so without the label a screen reader could not say whom it chooses.
  const name = orText(bidder.businessPartnerName);
  return (
    <View style={[styles.row, isHighlighted && styles.highlighted]}>
      <Choice
        role="checkbox"
        mark="tick"
        label={name}
        isChosen={isTicked}
        onPress={onTick}
        style={styles.tick}
      >
        {null}
      </Choice>
      <Box onPress={onPress} style={styles.bid}>
        <View style={styles.texts}>
          <CardLine as="title" text={name} />
          <CardLine as="small" text={contactLine(bidder)} />
          <CardLine as="label" text={`${asBid(bidder)} - ${inTaka(bidder)}`} />
        </View>
        <View style={styles.standing}>
          <RankBadge rank={orText(bidder.rank)} colour={isTicked ? COLORS.primary : undefined} />
          {isPlaced(bidder) && <PaleChip isFirst={bidder.placeNoForCs === 1} />}
        </View>
      </Box>
    </View>
  );
}

/**
 * The strip's negative right margin and the cards' right padding are a pair of 16. The first lets
 * the cards run to the edge while scrolling, and the second leaves the last card a gap there, so
 * change them together. In a row, the tick has its own padding and the bid takes the remaining
 * width, which keeps the two press areas side by side without overlap.
 */
const styles = StyleSheet.create({
  // It scrolls up to the window's edge.
  strip: { marginRight: -16 },
  cards: { gap: 8, paddingRight: 16 },
  card: {
    width: 228,
    gap: 2,
    marginVertical: 8,
    padding: 12,
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 8,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginBottom: 4 },
  row: { flexDirection: 'row' },
  highlighted: { backgroundColor: '#F1FFF3' },
  tick: { alignItems: 'flex-start', paddingTop: 13, paddingLeft: 16, paddingRight: 4 },
  bid: { flex: 1, flexDirection: 'row', gap: 8, paddingVertical: 14, paddingRight: 16 },
  texts: { flex: 1, gap: 2 },
  standing: { alignItems: 'flex-end', gap: 6 },
});
