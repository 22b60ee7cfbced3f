import { StyleSheet, Text, View } from 'react-native';
import type { LeaveBalance } from '@/features/dashboards/public';
import { asList } from '@/network/answers';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { figure } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { viewOf, type Fed } from './dashboard';
import { Panel } from './Panel';

export function MyAllLeave({ empDashboardData }: Fed) {
  const isHourly = editionOf(useUser()) === 'zub';
  const balances = asList<LeaveBalance>(viewOf(empDashboardData).leaveBalanceHistoryList);
  return (
    <Panel title={isHourly ? 'My Leaves (Hourly) ' : 'My Leaves'}>
      <Lines style={styles.box}>
        {balances.map((leave, at) => (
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

const styles = StyleSheet.create({
  box: { minHeight: 46, borderWidth: 1, borderColor: COLORS.iconGrayBackground, borderRadius: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 12 },
  type: { flex: 1 },
  count: { minWidth: 70, color: COLORS.graySubText, fontSize: 12, textAlign: 'right' },
  availablePlace: { minWidth: 88 },
  number: { color: COLORS.textNewBold, fontSize: 15, fontWeight: '700' },
  available: { color: COLORS.primary },
});
