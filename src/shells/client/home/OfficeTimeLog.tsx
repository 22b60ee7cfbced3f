/*
 * Shows today's hours worked and the two punches from the dashboard record it is handed, and
 * passes the same record on to the full log. It asks for nothing itself, and has a text ready for
 * a value that is missing.
 */
import { StyleSheet, View } from 'react-native';
import { viewOf, type Fed } from '@/features/dashboards/public';
import { trimmed } from '@/network/answers';
import { Panel, PanelLink } from '@/patterns/cards/Panel';
import { useOpen } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { timeOr, UNKNOWN } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';

export function OfficeTimeLog({ empDashboardData }: Fed) {
  const open = useOpen();
  const view = viewOf(empDashboardData);
  // These are the official hours for the caption, not the employee's own punches.
  const [start, end] = [timeOr(view.calendarStartTime), timeOr(view.calendarEndTime)];

  // Without a record the period is unknown. With a record whose `workingPeriod` is blank, the
  // trimmed text is empty and "00 Hrs, 00 Min" takes its place.
  return (
    <Panel
      title="Today Office Time Log"
      caption={`In/Out records and attendance hours. Your official time policy is In-Time ${start} and Out-time ${end}`}
    >
      <View style={styles.worked}>
        <Icon name="schedule" color={COLORS.white} />
        <CustomTextNew
          text={empDashboardData ? trimmed(view.workingPeriod) || '00 Hrs, 00 Min' : UNKNOWN}
          txtStyle={styles.period}
        />
      </View>
      <View style={styles.punches}>
        <Punch icon="login" time={view.checkIn} caption="In-Time" />
        <Punch icon="logout" time={view.checkOut} caption="Out-Time" />
      </View>
      <PanelLink
        text=" View All Logs "
        icon="chevron-right"
        onPress={() => open(['AttendanceLog', { empDashboardData }])}
      />
    </Panel>
  );
}

/**
 * `time` is unknown because the server's value is passed on unchecked. `timeOr` turns it into
 * text, with dashes in place of its usual fallback.
 */
function Punch({ icon, time, caption }: { icon: string; time: unknown; caption: string }) {
  return (
    <View style={styles.punch}>
      <Icon name={icon} size={22} color={COLORS.primary} />
      <View>
        <CustomTextNew text={timeOr(time, '--:--')} txtStyle={styles.time} />
        <CustomTextNew text={caption} subTxt txtSize={12} />
      </View>
    </View>
  );
}

/**
 * `flexShrink` lets a long period wrap beside the icon, and `flex: 1` gives both punches the same
 * width.
 */
const styles = StyleSheet.create({
  worked: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    padding: 12,
    borderRadius: 12,
    backgroundColor: COLORS.primary,
  },
  period: { flexShrink: 1, color: COLORS.white, fontSize: 22, lineHeight: 30, fontWeight: '700' },
  punches: { flexDirection: 'row', gap: 10 },
  punch: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: COLORS.newGray,
  },
  time: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 22, fontWeight: '700' },
});
