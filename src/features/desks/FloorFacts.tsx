/*
 * Draws the card of one floor: its office and name as the title, and below it four counts from the
 * server's record. It holds no state and loads nothing. The list of floors passes `onPress` to
 * open a floor's desks, while the screen of those desks puts the same card at its head without
 * one.
 */
import { StyleSheet, View } from 'react-native';
import { Dot } from '@/patterns/cards/Dot';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import type { DeskResourceRecord } from './records';

/** Of free and of booked hours and desks, here as on a desk's bar. */
export const FREE = COLORS.primary;
export const BOOKED = COLORS.yellow;

type Props = { floor: DeskResourceRecord; onPress?: () => void };

/** A floor with its desks counted. */
export function FloorFacts({ floor, onPress }: Props) {
  // A count has a dot where a third element gives its colour. "Total Resources" has none, so
  // `colour` is undefined there and no dot is drawn.
  const counts = [
    ['Total Resources', floor.totalResource],
    ['Total Available', floor.totalAvailable, FREE],
    ['Total Booked', floor.totalBooked, BOOKED],
    ['Total Occupied', floor.totalOccupied, COLORS.lightGray],
  ] as const;
  return (
    <Card onPress={onPress} style={styles.card}>
      <CustomTextNew
        text={`${orText(floor.officeName)}, ${orText(floor.floorfName)}`}
        txtStyle={styles.title}
      />
      <View style={styles.counts}>
        {counts.map(([label, count, colour]) => (
          <View key={label} style={styles.count}>
            {colour && <Dot colour={colour} size={8} />}
            <CustomTextNew text={`${label} ${plain(count)}`} txtSize={13} lineHight={19} />
          </View>
        ))}
      </View>
    </Card>
  );
}

/**
 * At half the width each, the four counts wrap into two rows of two. The gap is between rows only:
 * one between columns would bring a pair to more than 100% and push its second count down.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  title: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  counts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
  count: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 6 },
});
