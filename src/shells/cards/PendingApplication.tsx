/*
 * Lists the employee's applications that still wait for a decision, each with its type, date and
 * status. The rows come from the `empDashboardData` prop, but the note for an empty list also asks
 * the dashboard's context whether loading has failed.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { viewOf, type Fed, type PendingApplicationRow } from '@/features/dashboards/public';
import { asList, trimmed } from '@/network/answers';
import { NoRows, Panel } from '@/patterns/cards/Panel';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { StatusChip } from '@/ui/StatusChip';
import { useDashboard } from './dashboard';
import { COLORS } from '@/ui/theme';

export function PendingApplication({ empDashboardData }: Fed) {
  // With `asList` the card can count and map the rows even before the answer is there.
  const rows = asList<PendingApplicationRow>(viewOf(empDashboardData).applicationPendingViewModels);
  return (
    <Panel title=" Pending Application ">
      {rows.length === 0 && <NonePending />}
      {rows.map((row, at) => (
        <View key={at} style={styles.box}>
          <Icon name="pending-actions" size={26} color={COLORS.primary} />
          <View style={styles.texts}>
            <CustomTextNew text={row.applicationType} txtWeight="600" />
            <CustomTextNew text={dateOr(row.applicationDate)} subTxt txtSize={13} />
          </View>
          <StatusChip text={trimmed(row.approvalStatus)} />
        </View>
      ))}
    </Panel>
  );
}

/**
 * Reads the context here and passes on a mere boolean, so `None` can skip a redraw while `failed`
 * stays the same. `useDashboard` throws outside its provider, which matters only when the list is
 * empty, since this is not rendered otherwise.
 */
const NonePending = () => <None failed={useDashboard().failed} />;

/** The button that asks again is at the dashboard's head. Being asked again redraws nothing here. */
const None = memo(({ failed }: { failed: boolean }) => <NoRows of={{ failed, busy: false }} />);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 12,
    boxShadow: '0 1px 2px rgba(16, 24, 40, 0.06)',
  },
  texts: { flex: 1, gap: 2 },
});
