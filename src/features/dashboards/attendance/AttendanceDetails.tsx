/*
 * Shows one employee's attendance in two pages, both fed by the dashboard answer in the route's
 * parameters. `AttendanceDetails` keeps its calendar and the in and out times on the same month: a
 * pick in the calendar comes back through `setPicked` and changes the rows below. `AttendanceLog`
 * has no calendar and lists the times of the month handed over. `InOutRows` serves both.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { Panel } from '@/patterns/cards/Panel';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { dateOr, orNA } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import {
  viewOf,
  type AttendanceSummaryViewModel,
  type DailyInOutSummary,
  type Fed,
} from '../records';
import { AttendanceCalendarIndex } from './AttendanceCalendarIndex';
import { InOutTimes } from './InOutTimes';
import { TimeCalendar } from './TimeCalendar';

export function AttendanceDetails({ route }: ScreenProps<Fed>) {
  const { empDashboardData } = route.params;
  const [picked, setPicked] = useState<AttendanceSummaryViewModel>();
  // This also goes back into the calendar, which puts its own picked record first. A month still
  // loading arrives as an empty record, so the rows vanish instead of showing the former month.
  const month = picked ?? viewOf(empDashboardData).attendanceSummaryViewModel;
  return (
    <Page title="Attendance Details" style={styles.grey}>
      <View style={styles.cards}>
        <TimeCalendar empDashboardData={empDashboardData} />
        <AttendanceCalendarIndex
          allDayDetials={month}
          isIconWithTitle
          onMonthChangeEmpDate={setPicked}
        />
        <Panel title="In-Out time Details">
          <InOutRows month={month} />
        </Panel>
      </View>
    </Page>
  );
}

export function AttendanceLog({ route }: ScreenProps<Fed>) {
  return (
    <Page title="Attendance Log">
      <View style={styles.log}>
        <InOutRows month={viewOf(route.params.empDashboardData).attendanceSummaryViewModel} />
      </View>
    </Page>
  );
}

/**
 * The index is the key, as a date may be missing.
 */
const InOutRows = ({ month }: { month: AttendanceSummaryViewModel | null | undefined }) =>
  asList<DailyInOutSummary>(month?.timeAttendanceDailySummaries).map((day, at) => (
    <InOutTimes
      key={at}
      date={dateOr(day.dteAttendanceDate)}
      worked={orNA(day.strWorkingHours)}
      inTime={day.tmeInTime}
      outTime={day.tmeLastOutTime}
      style={styles.day}
    />
  ));

const styles = StyleSheet.create({
  grey: { backgroundColor: COLORS.bar },
  cards: { gap: 12, padding: 12 },
  log: { gap: 10, padding: 16 },
  day: { padding: 12, borderWidth: 1, borderColor: COLORS.iconGrayBackground, borderRadius: 12 },
});
