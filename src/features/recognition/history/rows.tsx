/*
 * Draws the colleague and appreciation rows that the history screens share, all on top of one
 * person row. A list row shows either one appreciation or one colleague's total, and a third form
 * without a press heads the details screens. The rows hold no state: the caller passes the record
 * and decides what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, orText, plain } from '@/ui/format/fallbacks';
import { PersonRow } from '@/ui/PersonRow';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { PointBadge, Star } from '../parts/PointBadge';
import type { AppreciationHistoryRow } from '../records';

/**
 * `onPress` may be left out, as the point summary does for rows that lead nowhere.
 */
type RowProps = { row: AppreciationHistoryRow; onPress?: () => void };

const GREY = { text: COLORS.graySubText };

const idAndDesignation = (row: AppreciationHistoryRow) =>
  `${plain(row.employeeId)}, ${orText(row.designation)}`;

/** One appreciation, headed by its purpose. Its last line, `when`, is the date unless it is given. */
export function AppreciationRow({ row, when, onPress }: RowProps & { when?: string }) {
  // An empty `when` is kept, since `??` falls back to the date only for null or undefined.
  // `Boolean` matters for an empty message: `'' &&` would hand a bare string to React Native,
  // which wants text inside a Text. The name line carries a key because it is an element in an
  // array.
  return (
    <PersonRow
      onPress={onPress}
      photo={row.employeeImageId}
      name={row.acknowledgmentType}
      badge={
        <>
          <PointBadge points={row.transactionPoints} size={12} />
          {Boolean(row.message) && <StatusChip text="Message" colours={GREY} />}
        </>
      }
      lines={[
        <CustomTextNew key="colleague" text={row.employeeName} lineHight={21} />,
        idAndDesignation(row),
        when ?? dateOr(row.transactionDateTime),
      ]}
      style={[styles.ruled, styles.row]}
    />
  );
}

/** One colleague with a total. `beforeDate` is left out together with a missing date. */
export function PeerRow({ row, beforeDate = '', onPress }: RowProps & { beforeDate?: string }) {
  // With a date the line reads "Last sent 10 Nov, 2026". Without one, `date &&` yields the empty
  // date itself, so the prefix does not stand alone.
  const date = dateOr(row.lastSharedDateTime);
  return (
    <PersonRow
      onPress={onPress}
      photo={row.employeeImageId}
      name={row.employeeName}
      lines={[
        idAndDesignation(row),
        date && beforeDate + date,
        <View key="total" style={styles.total}>
          <CustomTextNew text="Total Point Sent" txtSize={13} lineHight={24} />
          <Star size={16} />
          <CustomTextNew text={plain(row.totalSharedPoints)} txtWeight="600" />
        </View>,
      ]}
      style={[styles.ruled, styles.row]}
    />
  );
}

/** The colleague whom a details screen is about. */
export const PeerHead = ({ row, isRuled }: Pick<RowProps, 'row'> & { isRuled?: boolean }) => (
  <PersonRow
    photo={row.employeeImageId}
    name={row.employeeName}
    lines={[plain(row.employeeId), row.designation]}
    style={[styles.head, isRuled && styles.ruled]}
  />
);

/**
 * The rule is a style of its own because the details head uses it only on request; a false or
 * undefined entry in a style array is ignored.
 */
const styles = StyleSheet.create({
  ruled: { borderBottomWidth: 1, borderColor: COLORS.iconGrayBackground },
  row: { alignItems: 'flex-start', paddingHorizontal: 16, paddingVertical: 12 },
  head: { padding: 16 },
  total: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
