/*
 * Draws a month as rows of seven cells under the weekday names, with a circle for each day in the
 * colour of its status. `weeksOf` gives the day numbers; `circle` looks up the status by position
 * in `days` and builds both the look and the spoken label. A month without `days` still gets all
 * its numbers, just without colours.
 */
import { StyleSheet, View } from 'react-native';
import { clock } from '@/platform/clock';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { MONTHS, WEEKDAYS } from '@/ui/format/dates';
import { COLORS } from '@/ui/theme';
import type { AttendanceSummaryViewModel } from '../records';
import { statusOf, weeksOf, type Month } from './month';

type Props = Month & { days: AttendanceSummaryViewModel['attendanceDailySummaryViewModel'] };

export function MonthGrid({ year, month, days }: Props) {
  const now = clock.now();
  // Undefined in another month, which equals no day, so nothing is ringed there.
  const today = now.getMonth() + 1 === month ? now.getDate() : undefined;

  function circle(day: number) {
    // Day 4 reads entry 3. A missing list, a null entry and a word not in `STATUSES` all end as
    // undefined, and the circle stays plain.
    const status = statusOf(days?.[day - 1]?.presentStatus);
    // Parts that do not apply are undefined or false and are filtered out below: '4 June, Off
    // Day', but just '2 June'.
    const spoken = [
      `${day} ${MONTHS[month - 1]}`,
      status?.legend ?? status?.word,
      day === today && 'today',
    ];
    return (
      <View
        accessible
        role="img"
        aria-label={spoken.filter(Boolean).join(', ')}
        style={[styles.day, { backgroundColor: status?.fill }, day === today && styles.today]}
      >
        <CustomTextNew
          text={day}
          txtColor={status?.ink}
          txtSize={13}
          txtWeight={day === today ? '700' : '500'}
        />
      </View>
    );
  }

  return (
    <View style={styles.grid}>
      <View style={styles.week}>
        {WEEKDAYS.map((name) => (
          <CustomTextNew
            key={name}
            text={name.slice(0, 3).toUpperCase()}
            txtStyle={styles.weekday}
          />
        ))}
      </View>
      {weeksOf({ year, month }).map((week, row) => (
        <View key={row} style={styles.week}>
          {week.map((day, column) => (
            <View key={column} style={styles.cell}>
              {day !== undefined && circle(day)}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

/**
 * `weekday` and `cell` share `flex: 1`, which keeps the names above their columns; `WEEKDAYS` has
 * to begin with Sunday, as `weeksOf` does.
 */
const styles = StyleSheet.create({
  grid: { gap: 8, marginHorizontal: -6, paddingVertical: 4 },
  week: { flexDirection: 'row' },
  weekday: {
    flex: 1,
    color: COLORS.graySubText,
    fontSize: 11,
    fontWeight: '600',
    textAlign: 'center',
  },
  cell: { flex: 1, alignItems: 'center' },
  day: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16 },
  today: { borderWidth: 0.5, borderColor: COLORS.black },
});
