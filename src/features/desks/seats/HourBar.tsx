import { StyleSheet, View } from 'react-native';
import { isRecord } from '@/network/answers';
import { clock } from '@/platform/clock';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import { BOOKED, FREE } from '../FloorFacts';
import type { DeskRecord } from '../records';

const HOURS = [9, 10, 11, 12, 13, 14, 15, 16, 17, 18];

/** Where the hours begin, in percent of the bar; the last tick closes it. */
const TICKS = [1, 10.4, 20.5, 30.5, 40.6, 50.8, 60.8, 70.8, 80.8, 90.8, 100.8];

/** The place of the running hour's tick; 0, where there is none, outside the bar's hours. */
const isRightTime = (hour: number) => TICKS[HOURS.indexOf(hour)] ?? 0;

function colourOf(hour: unknown) {
  const share = isRecord(hour) ? hour.bookingPercentage : 0;
  if (typeof share !== 'number') return COLORS.lightGray;
  return share > 0 ? BOOKED : FREE;
}

/** A desk's day: which hours are free, which are booked, and where the day stands. */
export function HourBar({ hours }: { hours: DeskRecord['bookingDetails'] }) {
  const now = isRightTime(clock.now().getHours());
  return (
    <View>
      <View style={styles.ends}>
        <CustomTextNew text="9 AM" txtSize={12} subTxt />
        <CustomTextNew text="6 PM" txtSize={12} subTxt />
      </View>
      <View style={styles.bar}>
        {HOURS.map((hour, at) => (
          <View
            key={hour}
            testID={`hour-${hour}`}
            style={[
              styles.cell,
              at === 0 && styles.first,
              at === HOURS.length - 1 && styles.last,
              { backgroundColor: colourOf(hours?.[hour]) },
            ]}
          />
        ))}
        {TICKS.map((left) => (
          <View
            key={left}
            style={[styles.tick, { left: `${left}%` }, left === now && styles.running]}
          />
        ))}
        {now > 0 && <View testID="now" style={[styles.dot, { left: `${now - 1}%` }]} />}
      </View>
    </View>
  );
}

const HEIGHT = 14;
const ABOVE = 5;
const ROUND = HEIGHT / 2;

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
  // Keeps the last tick, which stands past its end, inside the card.
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    height: HEIGHT,
    marginRight: 4,
    borderRadius: ROUND,
  },
  cell: { width: '9.2%' },
  first: { borderTopLeftRadius: ROUND, borderBottomLeftRadius: ROUND },
  last: { borderTopRightRadius: ROUND, borderBottomRightRadius: ROUND },
  tick: {
    position: 'absolute',
    top: -ABOVE,
    width: 1.5,
    height: HEIGHT + ABOVE,
    backgroundColor: COLORS.lightGray,
  },
  running: { backgroundColor: COLORS.yellow },
  dot: {
    position: 'absolute',
    top: -ABOVE - 6,
    width: 7,
    height: 7,
    borderRadius: 4,
    backgroundColor: COLORS.yellow,
  },
});
