/*
 * Draws one appreciation as a card coloured by its purpose. The purpose id is turned into four
 * tones and a glyph name by `cardLook`, and the rest of the text comes from the row, except the
 * signature. The ornaments are laid down first and out of the flow, so the badge, purpose,
 * message, signature and date are drawn over them and alone set the card's height.
 */
import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS, SHADOWS } from '@/ui/theme';
import { cardLook } from '../purposes';
import type { AppreciationHistoryRow } from '../records';
import { PointBadge } from './PointBadge';

type Props = {
  of: AppreciationHistoryRow;
  /**
   * Handed over apart from the row, whose own `senderSignature` is not read here: the caller
   * decides whose name stands under the message.
   */
  signature: string | null | undefined;
  hasFooter?: boolean;
};

/** One appreciation as it is previewed, kept and shared. */
export function AppreciationCard({ of, signature, hasFooter }: Props) {
  // The four parts fall back separately. Purpose 8 keeps its own `tour` glyph and orange #EF6820,
  // but has no ground and no name, so it gets the pale ground and the halo of purpose 1.
  const { glyph, colour, ground, halo } = cardLook(of.acknowledgmentTypeId);
  return (
    <View style={[styles.card, { backgroundColor: ground }]}>
      {/* The ground once more: a browser's picture draws the shadow inside the card. */}
      <View style={[styles.ornaments, { backgroundColor: ground }]}>
        <View style={[styles.sun, { backgroundColor: halo }]} />
        <Icon name={glyph} size={36} color={colour} style={styles.emblem} />
        <Icon name="auto-awesome" size={26} color={colour} style={styles.sparks} />
        <View style={[styles.moon, { backgroundColor: halo }]} />
      </View>
      <PointBadge points={of.transactionPoints} size={18} />
      <CustomTextNew text={of.acknowledgmentType} txtStyle={[styles.purpose, { color: colour }]} />
      <CustomTextNew text={of.message} txtStyle={styles.message} />
      <View style={styles.signed}>
        <CustomTextNew text={signature} txtStyle={styles.signature} />
      </View>
      <CustomTextNew text={dateOr(of.transactionDateTime)} txtSize={10} lineHight={14} padTop={6} />
      {hasFooter && <CustomTextNew text="Powered by Ulvo Ltd." txtStyle={styles.footer} />}
    </View>
  );
}

/**
 * Spread first into `sun` and `moon`, so that what follows can override it: `moon` replaces the
 * opacity of 0.1 with 0.07. The radius must be at least half the width to give a circle; the
 * larger one needs 85.
 */
const round = { position: 'absolute', borderRadius: 100, opacity: 0.1 } as const;

/**
 * The clipping sits on `ornaments` and not on `card`: the circles hang over the edges and must be
 * cut at the rounded corners, while clipping the card itself would cut off its shadow on iOS.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 32, borderRadius: 16, ...SHADOWS.card },
  ornaments: { ...StyleSheet.absoluteFill, borderRadius: 16, overflow: 'hidden' },
  sun: { ...round, top: -44, left: -40, width: 130, height: 130 },
  emblem: { position: 'absolute', top: 18, left: 20 },
  sparks: { position: 'absolute', bottom: 18, left: 20, opacity: 0.35 },
  moon: { ...round, right: -50, bottom: -70, width: 170, height: 170, opacity: 0.07 },
  purpose: { marginTop: 14, fontSize: 24, lineHeight: 34, fontWeight: '700', textAlign: 'center' },
  message: {
    maxWidth: '100%',
    marginTop: 8,
    fontSize: 12,
    lineHeight: 20,
    fontWeight: '700',
    textAlign: 'center',
  },
  signed: { marginTop: 22, paddingBottom: 3, borderBottomWidth: 1, borderColor: COLORS.black },
  signature: {
    paddingHorizontal: 8,
    color: COLORS.textNewBold,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '700',
    fontStyle: 'italic',
    textAlign: 'center',
  },
  footer: { position: 'absolute', right: 14, bottom: 10, color: COLORS.graySubText, fontSize: 10 },
});
