/*
 * Holds the small pieces from which a punch card is put together: the line with time, date and
 * weekday, a line of place text, and the pair of company and location. Missing place texts go
 * through `orText`, so each piece can be drawn from an incomplete row.
 */
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { BarredLine } from '@/ui/BarredLine';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateFormater, pickedDay, timeFormaterToPmAm, WEEKDAYS } from '@/ui/format/dates';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import type { RemoteAttendancePunchListRow } from './operations';

// What the employee's and the approver's cards of a punch have in common.

type Props = { punch: RemoteAttendancePunchListRow };

export function PunchTime({ punch: { tmAttendanceTime: time, dteAttendanceDate: day } }: Props) {
  // `getUTCDay` counts from 0 for Sunday, and `WEEKDAYS` has to follow that order: 15 June 2026
  // gives 1, Monday.
  const weekday = WEEKDAYS[pickedDay(dateFormater(day)).getUTCDay()];
  return <BarredLine parts={[timeFormaterToPmAm(trimmed(time)), dateOr(day), weekday]} />;
}

export const PlaceText = ({ text }: { text: unknown }) => (
  <CustomTextNew text={orText(text)} txtStyle={styles.place} />
);

/**
 * Company and location share the width two to three, with a thin line between them.
 */
export function VisitedCompany({ punch }: Props) {
  return (
    <View style={styles.visit}>
      <View style={styles.company}>
        <CustomTextNew
          text={orText(punch.strVisitingCompany)}
          txtStyle={[styles.place, styles.name]}
        />
      </View>
      <View style={styles.address}>
        <PlaceText text={punch.strVisitingLocation} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { color: COLORS.textNewColor, fontSize: 13, lineHeight: 19 },
  visit: { flexDirection: 'row', gap: 8 },
  company: { flex: 2 },
  name: { fontWeight: '600' },
  address: { flex: 3, paddingLeft: 8, borderLeftWidth: 1, borderLeftColor: COLORS.offDay },
});
