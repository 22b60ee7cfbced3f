/*
 * Draws one desk as a card: its name, the hourly rate with two buttons, the bar of its hours and,
 * where a booking end is known, the minutes until then. The card keeps no state of its own.
 * Booking stays with the caller, who reacts to `onBook` and hands the form back as `children`,
 * drawn at the foot of the card. The other two ways out open a screen and carry desk and floor
 * along as its params.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOpen } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import type { DeskRecord, DeskResourceRecord } from '../records';
import { minutesUntil } from '../times';
import { HourBar } from './HourBar';

type Props = {
  desk: DeskRecord;
  floor: DeskResourceRecord;
  /** Opens the booking form under this desk, or closes it. */
  onBook: () => void;
  /** That form. */
  children?: ReactNode;
};

/**
 * The param names must match what the opened screens read: `deskInfo` and `officeInfo` for the
 * bookings, `item` and `paramsItem` for the check-in. Check-In is disabled while `isAnyCheckIn` is
 * truthy, whereas Book stays open. An end that has passed reads as 0 minutes, not as a negative
 * number.
 */
export function DeskCard({ desk, floor, onBook, children }: Props) {
  const open = useOpen();
  return (
    <Card style={styles.card}>
      <View style={styles.line}>
        <Icon name="desk" color={COLORS.primary} />
        <CustomTextNew
          text={`${orText(desk.deskName)} ${orText(desk.navigation)}`}
          txtStyle={styles.name}
        />
        <IconButton
          name="information-outline"
          label={`Bookings of ${orText(desk.deskName)}`}
          color={COLORS.primary}
          onPress={() =>
            open(['SeatBookingInfo', { deskInfo: { ...desk }, officeInfo: { ...floor } }])
          }
          style={styles.info}
        />
      </View>
      <View style={styles.line}>
        <CustomTextNew text={`Rate P/Hr: ${orText(floor.ratePerHour)}`} txtStyle={styles.rate} />
        <CustomButtonNew btnText="Book" onBtnPress={onBook} />
        <CustomButtonNew
          btnText="Check-In"
          disabled={Boolean(desk.isAnyCheckIn)}
          onBtnPress={() => open(['PellowinCheckIn', { item: desk, paramsItem: floor }])}
        />
      </View>
      <CustomTextNew text="Available Status" txtSize={13} txtWeight="600" />
      <HourBar hours={desk.bookingDetails} />
      {orText(desk.bookingEndTime) !== '' && (
        <View style={styles.line}>
          <Icon name="alarm" size={18} color={COLORS.graySubText} />
          <CustomTextNew
            text={`${minutesUntil(desk.bookingEndTime)} Minutes remaining for next Reservation`}
            txtStyle={styles.remaining}
          />
        </View>
      )}
      {children}
    </Card>
  );
}

/**
 * The negative margins of `info` let its button take less room than it fills, so that it doesn't
 * stretch the line.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1, color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  info: { marginVertical: -10, marginRight: -10 },
  remaining: { flexShrink: 1, color: COLORS.graySubText, fontSize: 13 },
  rate: { flex: 1, fontSize: 13, lineHeight: 19 },
});
