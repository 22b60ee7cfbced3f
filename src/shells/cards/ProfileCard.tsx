import { StyleSheet } from 'react-native';
import { viewOf, type Fed } from '@/features/dashboards/public';
import { Panel } from '@/patterns/cards/Panel';
import { useOpen } from '@/patterns/screens';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';

/** The head of the dashboards. All of it opens the profile. */
export function ProfileCard({ empDashboardData }: Fed) {
  const open = useOpen();
  const view = viewOf(empDashboardData);
  const lines = [view.employmentType, view.employeeCode, view.designationName, view.departmentName];
  return (
    <Panel style={styles.card}>
      <PersonRow
        photo={view.employeeProfileUrlId}
        photoStyle={styles.photo}
        name={orText(view.employeeName)}
        lines={lines.map((line) => orText(line))}
        right={<Icon name="arrow-forward" color={COLORS.primary} />}
        aria-label={view.employeeName ? undefined : 'Profile'}
        onPress={() => open(['EmpolyeeSelfDetails', { empDashboardData }])}
        style={styles.row}
      />
    </Panel>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0 },
  // As high as its five lines will be, so that nothing below jumps when they come.
  row: { gap: 16, minHeight: 134, padding: 16 },
  photo: { width: 72, height: 72, borderRadius: 36, backgroundColor: COLORS.newGray },
});
