/*
 * Hands the attendance summary of the fed dashboard to the calendar, with or without a link to the
 * details.
 */
import type { ReactNode } from 'react';
import { AttendanceCalendarIndex, viewOf, type Fed } from '@/features/dashboards/public';
import { PanelLink } from '@/patterns/cards/Panel';
import { useOpen } from '@/patterns/screens';

/**
 * Missing dashboard data is passed on as it is, while a dashboard without a summary becomes
 * `NO_DAYS`, so the calendar can tell the two apart.
 */
export const AttendanceCard = ({ empDashboardData, children }: Fed & { children?: ReactNode }) => (
  <AttendanceCalendarIndex
    allDayDetials={
      empDashboardData && (viewOf(empDashboardData).attendanceSummaryViewModel ?? NO_DAYS)
    }
  >
    {children}
  </AttendanceCalendarIndex>
);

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
