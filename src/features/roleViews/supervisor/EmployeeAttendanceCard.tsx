/*
 * Draws one team member as a card: person, code or id, status chip and, when open, the in and out
 * times under a rule. The card holds no state of its own. The parent passes the open row down in
 * `opened`, and a press hands the new choice back through `setOpened`, so opening one row closes
 * the other in the same update.
 */
import { StyleSheet, View } from 'react-native';
import { InOutTimes } from '@/features/dashboards/public';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText, plain } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { Rule } from '@/ui/Lines';
import { attendanceColours } from '@/ui/looks/status';
import { PersonRow } from '@/ui/PersonRow';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import type { EmployeeAttendanceRow } from './operations';

type Props = {
  row: EmployeeAttendanceRow;
  /** The day of its times. */
  date: string;
  /**
   * Chooses which of the row's two fields stands in the brackets, so that different lists can
   * share the card.
   */
  identifier: 'employeeCode' | 'employeeId';
  /** The list's one open row. It is known by identity, so a reload closes it. */
  opened: EmployeeAttendanceRow | undefined;
  setOpened: (row: EmployeeAttendanceRow | undefined) => void;
};

/** Somebody of the team with the day's status; opened, with the day's times. */
export function EmployeeAttendanceCard({ row, date, identifier, opened, setOpened }: Props) {
  // Compared by reference, so the parent has to pass the same row objects from render to render.
  // Copies made while rendering would never match the open one.
  const isOpen = opened === row;
  const name = orText(row.employeeName);
  const status = orText(row.status);
  const hasPhoto = orText(row.employeeProfileUrlId) !== '';
  // One button element with two places: in the right column while the card is closed, beside the
  // times while it is open. The name in the label tells the buttons of a list apart for a screen
  // reader. Pressing it on the open row sets `undefined`, which leaves no row open.
  const toggle = (
    <IconButton
      name={isOpen ? 'expand-less' : 'expand-more'}
      label={`${isOpen ? 'Hide' : 'Show'} the times of ${name}`}
      color={COLORS.graySubText}
      onPress={() => setOpened(isOpen ? undefined : row)}
      style={styles.toggle}
    />
  );

  return (
    <View style={styles.card}>
      <PersonRow
        photo={row.employeeProfileUrlId}
        photoStyle={[styles.photo, !hasPhoto && styles.noPhoto]}
        name={name}
        lines={[orText(row.designation), orText(row.departmant)]}
        style={styles.person}
        right={
          <View style={styles.right}>
            <CustomTextNew text={`[ ${plain(row[identifier])} ]`} txtStyle={styles.identifier} />
            <StatusChip
              text={status}
              colours={attendanceColours(status) ?? {}}
              style={styles.chip}
            />
            {!isOpen && toggle}
          </View>
        }
      />
      {isOpen && (
        <>
          <Rule />
          <View style={styles.day}>
            <InOutTimes
              date={date}
              worked={orText(row.strWorkingHours, '---')}
              inTime={row.inTime}
              outTime={row.outTime}
              style={styles.times}
            />
            {toggle}
          </View>
        </>
      )}
    </View>
  );
}

/**
 * The toggle's negative margins give part of its box back to the layout, so the button adds less
 * to the height of the card. `noPhoto` overrides the white of `photo` because it comes later in
 * the style array.
 */
const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 12,
  },
  person: { alignItems: 'flex-start' },
  photo: { width: 45, height: 45, borderRadius: 23, backgroundColor: COLORS.white },
  noPhoto: { backgroundColor: '#DCDCDC' },
  right: { alignItems: 'flex-end', gap: 4, maxWidth: 104 },
  identifier: {
    maxWidth: '100%',
    color: COLORS.graySubText,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'right',
  },
  chip: { maxWidth: '100%' },
  toggle: { marginTop: -6, marginBottom: -12, marginRight: -10 },
  day: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  times: { flex: 1 },
});
