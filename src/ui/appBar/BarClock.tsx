import { useIsFocused } from '@react-navigation/native';
import { useEffect, useReducer } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '@/platform/clock';
import { CustomTextNew } from '../CustomTextNew';
import { MONTHS, pickerTime, WEEKDAYS } from '../format/dates';
import { COLORS } from '../theme';

const MINUTE = 60_000;

/** Follows the minute while its screen is in front: who checks in is recorded at that time. */
export function BarClock() {
  const isFocused = useIsFocused();
  const [, redraw] = useReducer((minutes: number) => minutes + 1, 0);
  const now = clock.now();
  const untilNext = MINUTE - (now.getTime() % MINUTE);
  // After each drawing, which may have come in the middle of a minute.
  useEffect(() => (isFocused ? clock.later(untilNext, redraw) : undefined));
  const day = String(now.getDate()).padStart(2, '0');
  return (
    <View style={styles.clock}>
      <CustomTextNew text={pickerTime(now.toTimeString())} txtStyle={styles.time} />
      <View style={styles.divider} />
      <CustomTextNew
        text={[day, WEEKDAYS[now.getDay()], MONTHS[now.getMonth()]].join(', ')}
        numberOfLines={2}
        txtStyle={styles.date}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  clock: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  time: { flexShrink: 0, color: COLORS.white, fontSize: 20, fontWeight: '600' },
  divider: { width: 1, height: 24, backgroundColor: COLORS.iconGrayBackground },
  date: { flexShrink: 1, color: COLORS.white, fontSize: 12, lineHeight: 16 },
});
