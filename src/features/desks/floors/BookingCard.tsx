/*
 * Shows one of the user's own bookings as pairs of text, with a button to check out while it is
 * running. It sends nothing itself: the press goes to `onCheckOut`, and the list that owns the
 * booking makes the call.
 */
import { StyleSheet } from 'react-native';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { PairsCard } from '@/ui/PairsCard';
import type { DeskBookingRecord } from '../records';
import { costSoFar, minutesUntil, timeShown } from '../times';

type Props = { booking: DeskBookingRecord; onCheckOut: () => void };

export function BookingCard({ booking, onCheckOut }: Props) {
  const { bookDate, inTime, outTime } = booking;
  // Checked in means a time in and no time out yet. A booking with neither has not begun and one
  // with both is over, so neither of them gets the button.
  const isCheckedIn = Boolean(orText(inTime)) && !orText(outTime);
  return (
    <PairsCard
      lines={[
        [orText(booking.employeeName), `In ${timeShown(inTime, 'N/A')}`],
        [`Desk No ${orText(booking.deskNo)}`, `Out ${timeShown(outTime, 'N/A')}`],
        [`Floor ${orText(booking.floorName)}`, `Left ${minutesUntil(outTime, bookDate)}`],
        [`Date ${dateOr(bookDate)}`],
        // The label is the servers' own: what follows it is the cost.
        [`Rate p/hr ${costSoFar(booking)}`],
      ]}
    >
      {isCheckedIn && (
        <CustomButtonNew btnText="Checkout" onBtnPress={onCheckOut} btnstyle={styles.button} />
      )}
    </PairsCard>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'flex-end', marginTop: 6 } });
