import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, orText, plain } from '@/ui/format/fallbacks';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { PointBadge, Star } from '../parts/PointBadge';
import type { AppreciationHistoryRow } from '../records';

type RowProps = { row: AppreciationHistoryRow; onPress?: () => void };

const idAndDesignation = (row: AppreciationHistoryRow) =>
  `${plain(row.employeeId)}, ${orText(row.designation)}`;

const Small = ({ text }: { text: string }) => (
  <CustomTextNew text={text} subTxt txtSize={13} lineHight={19} />
);

function RowFrame({ row, onPress, children }: RowProps & { children: ReactNode }) {
  return (
    <Box onPress={onPress} style={[styles.ruled, styles.row]}>
      <CustomImageNew imageId={row.employeeImageId} />
      <View style={styles.texts}>{children}</View>
    </Box>
  );
}

/** One appreciation. Its last line, `when`, is the date unless it is given. */
export function AppreciationRow({ when, ...props }: RowProps & { when?: string }) {
  const { row } = props;
  return (
    <RowFrame {...props}>
      <View style={styles.line}>
        <CustomTextNew text={row.acknowledgmentType} txtStyle={styles.title} />
        <PointBadge points={row.transactionPoints} size={12} />
        {Boolean(row.message) && <CustomTextNew text="Message" txtStyle={styles.tag} />}
      </View>
      <CustomTextNew text={row.employeeName} lineHight={21} />
      <Small text={idAndDesignation(row)} />
      <Small text={when ?? dateOr(row.transactionDateTime)} />
    </RowFrame>
  );
}

/** One colleague with a total. `beforeDate` is left out together with a missing date. */
export function PeerRow({ beforeDate = '', ...props }: RowProps & { beforeDate?: string }) {
  const { row } = props;
  const date = dateOr(row.lastSharedDateTime);
  return (
    <RowFrame {...props}>
      <CustomTextNew text={row.employeeName} txtStyle={styles.title} />
      <Small text={idAndDesignation(row)} />
      <Small text={date && beforeDate + date} />
      <View style={styles.line}>
        <CustomTextNew text="Total Point Sent" txtSize={13} lineHight={24} />
        <Star size={16} />
        <CustomTextNew text={plain(row.totalSharedPoints)} txtWeight="600" />
      </View>
    </RowFrame>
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

const styles = StyleSheet.create({
  ruled: { borderBottomWidth: 1, borderColor: COLORS.iconGrayBackground },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  head: { padding: 16 },
  texts: { flex: 1, gap: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: {
    flexShrink: 1,
    color: COLORS.textNewBold,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: '600',
  },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 100,
    backgroundColor: COLORS.newGray,
    color: COLORS.graySubText,
    fontSize: 11,
  },
});
