import { StyleSheet, View } from 'react-native';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import type { DeskBookingRecord } from '../records';
import { costSoFar, minutesUntil, timeShown } from '../times';

type Props = { booking: DeskBookingRecord; onCheckOut: () => void };

export function BookingCard({ booking, onCheckOut }: Props) {
  const { bookDate, inTime, outTime } = booking;
  const isCheckedIn = Boolean(orText(inTime)) && !orText(outTime);
  const lines = [
    [orText(booking.employeeName), `In ${timeShown(inTime, 'N/A')}`],
    [`Desk No ${orText(booking.deskNo)}`, `Out ${timeShown(outTime, 'N/A')}`],
    [`Floor ${orText(booking.floorName)}`, `Left ${minutesUntil(outTime, bookDate)}`],
    [`Date ${dateOr(bookDate)}`, ''],
    // The label is the servers' own: what follows it is the cost.
    [`Rate p/hr ${costSoFar(booking)}`, ''],
  ] as const;
  return (
    <Card style={styles.card}>
      {lines.map(([left, right], at) => (
        <View key={at} style={styles.line}>
          <CustomTextNew text={left} txtStyle={at === 0 ? styles.name : styles.fact} />
          <CustomTextNew text={right} txtStyle={styles.time} />
        </View>
      ))}
      {isCheckedIn && (
        <CustomButtonNew btnText="Checkout" onBtnPress={onCheckOut} btnstyle={styles.button} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  line: { flexDirection: 'row', gap: 12 },
  name: { flex: 1, color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  fact: { flex: 1, fontSize: 13, lineHeight: 19 },
  time: { fontSize: 13, lineHeight: 19 },
  button: { alignSelf: 'flex-end', marginTop: 6 },
});
