import { useReducer, type ReactNode } from 'react';
import { AttendanceCalendarIndex, viewOf, type Fed } from '@/features/dashboards/public';
import { PanelLink } from '@/patterns/cards/Panel';
import { useOpen } from '@/patterns/screens';
import { useOnPull } from './pull';

export function AttendanceCard({ empDashboardData, children }: Fed & { children?: ReactNode }) {
  const [pulls, countPull] = useReducer((count: number) => count + 1, 0);
  useOnPull(countPull);
  return (
    <AttendanceCalendarIndex
      allDayDetials={
        empDashboardData && (viewOf(empDashboardData).attendanceSummaryViewModel ?? NO_DAYS)
      }
      pulls={pulls}
    >
      {children}
    </AttendanceCalendarIndex>
  );
}

const NO_DAYS = {};

export function AttendanceCardWithDetails(fed: Fed) {
  const open = useOpen();
  return (
    <AttendanceCard {...fed}>
      <PanelLink
        text="View Details"
        icon="arrow-forward"
        onPress={() => open(['AttendanceDetails', fed])}
      />
    </AttendanceCard>
  );
}
