/*
 * Draws an employee's leave balances, one row per kind of leave, with the days available and the
 * days taken. The list is taken from the dashboard's answer through `viewOf` and `asList`, each
 * entry passes through `read`, and the edition then decides which pair of fields is shown.
 * `MyLeavesOfAnyRoot` is the same card with a `read` that fills gaps from differently named
 * fields.
 */
import { StyleSheet, Text, View } from 'react-native';
import { viewOf, type Fed, type LeaveBalance } from '@/features/dashboards/public';
import { asList } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { figure, orText } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';

/** The employee drawer's card, which also reads the shared root's names. */
export const MyLeavesOfAnyRoot = (fed: Fed) => <MyAllLeave {...fed} read={underEitherName} />;

/**
 * Prefers the usual name and falls back to the other: with `remainingDays` absent and
 * `intBalanceLveInDay` 7, the row gets 7. The two `ForApp` fields pass through the spread
 * untouched, so on the hourly card only the fallback for `leaveType` can be seen.
 */
const underEitherName = (leave: LeaveBalance): LeaveBalance => ({
  ...leave,
  leaveType: leave.leaveType || leave.strLeaveType,
  remainingDays: orText(leave.remainingDays) ? leave.remainingDays : leave.intBalanceLveInDay,
  leaveTakenDays: orText(leave.leaveTakenDays) ? leave.leaveTakenDays : leave.intTakenLveInDay,
});

type Props = Fed & { read?: (leave: LeaveBalance) => LeaveBalance };

export function MyAllLeave({ empDashboardData, read = (leave) => leave }: Props) {
  // One flag picks the title and both figures, so that they cannot disagree.
  const isHourly = editionOf(useUser()) === 'zub';
  const balances = asList<LeaveBalance>(viewOf(empDashboardData).leaveBalanceHistoryList);
  return (
    <Panel title={isHourly ? 'My Leaves (Hourly) ' : 'My Leaves'}>
      <Lines style={styles.box}>
        {balances.map(read).map((leave, at) => (
          <View key={at} style={styles.line}>
            <View style={styles.type}>
              <CustomTextNew text={leave.leaveType} txtWeight="500" />
            </View>
            <Text style={[styles.count, styles.availablePlace]}>
              <Text style={[styles.number, styles.available]}>
                {figure(isHourly ? leave.remainingDaysForApp : leave.remainingDays)}
              </Text>
              {'  Available'}
            </Text>
            <Text style={styles.count}>
              <Text style={styles.number}>
                {figure(isHourly ? leave.leaveTakenDaysForApp : leave.leaveTakenDays)}
              </Text>
              {'  Taken'}
            </Text>
          </View>
        ))}
      </Lines>
    </Panel>
  );
}

/**
 * `availablePlace` has to follow `count` in a style array, or its wider minimum of 80 would lose
 * to 60.
 */
const styles = StyleSheet.create({
  box: { minHeight: 46, borderWidth: 1, borderColor: COLORS.iconGrayBackground, borderRadius: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 12 },
  type: { flex: 1 },
  count: { minWidth: 60, color: COLORS.graySubText, fontSize: 12, textAlign: 'right' },
  availablePlace: { minWidth: 80 },
  number: { color: COLORS.textNewBold, fontSize: 15, fontWeight: '700' },
  available: { color: COLORS.primary },
});
