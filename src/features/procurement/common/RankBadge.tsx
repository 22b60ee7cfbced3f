/*
 * Draws a rank over the fixed word "Rank" in a coloured disc; `rank` is shown as given, and
 * without a `colour` the disc is grey.
 */
import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';

/** A supplier's place among others, in a circle. */
export const RankBadge = ({ rank, colour = '#98A2B3' }: { rank: string; colour?: string }) => (
  <View style={[styles.badge, { backgroundColor: colour }]}>
    <CustomTextNew text={rank} txtStyle={styles.rank} />
    <CustomTextNew text="Rank" txtColor={COLORS.white} txtSize={12} lineHight={14} />
  </View>
);

/**
 * Only minimums, so a long rank widens the badge; a radius above half the height keeps its ends
 * round.
 */
const styles = StyleSheet.create({
  badge: {
    minWidth: 52,
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 100,
  },
  rank: { color: COLORS.white, fontSize: 18, lineHeight: 20, fontWeight: '500' },
});
