/*
 * Draws a month of attendance as counts, a coloured grid and a legend sheet, and lets the user
 * pick another month. Until a pick is made the record comes from the parent through
 * `allDayDetials`; from then on `usePickedMonth` loads the chosen month and its record takes over.
 * `NOTHING_KNOWN` stands for a chosen month that has no record yet, so the grid, the counts and
 * `onMonthChangeEmpDate` leave the former month at once. Picking the same month again reloads it.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Dot } from '@/patterns/cards/Dot';
import { Panel, PanelTitle } from '@/patterns/cards/Panel';
import { useOnPull } from '@/patterns/cards/pull';
import { TitleChoice } from '@/patterns/cards/TitleChoice';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useRecord } from '@/patterns/loading/useLoad';
import { clock } from '@/platform/clock';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { _todayDateTime, MONTH_CHOICES } from '@/ui/format/dates';
import { figureIn } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { Rule } from '@/ui/Lines';
import { attendanceColours } from '@/ui/looks/status';
import { Sheet } from '@/ui/Sheet';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { getEmployeeAttendanceDetails } from '../operations';
import type { AttendanceSummaryViewModel } from '../records';
import { STATUSES, type Month } from './month';
import { MonthGrid } from './MonthGrid';

type Props = {
  /** The current month, shown until another is picked. It is missing until it has come. */
  allDayDetials: AttendanceSummaryViewModel | null | undefined;
  /** The legend's button stands beside the title, and the month's counts are left out. */
  isIconWithTitle?: boolean;
  /** Told what is drawn for a picked month, which is an empty record until that has come. */
  onMonthChangeEmpDate?: (month: AttendanceSummaryViewModel) => void;
  /** Under the closing rule. */
  children?: ReactNode;
};

/** The card with the user's month, day by day. It loads only the months that are picked. */
export function AttendanceCalendarIndex(props: Props) {
  const { allDayDetials, isIconWithTitle, onMonthChangeEmpDate, children } = props;
  const { shown, picked, load, pick } = usePickedMonth();
  const isAwaited = load.busy && !load.holds;
  // `picked` is an object from the first pick on, even while the month loads, so the parent's
  // record is no longer used after that.
  const record = picked ?? allDayDetials;
  const [isLegendOpen, showLegend] = useState(false);

  // Runs when `picked` changes identity: with the placeholder first, then with the loaded record.
  // A parent that draws from it needs both, or it would keep the old month's rows during the load.
  useEffect(() => {
    if (picked) onMonthChangeEmpDate?.(picked);
  }, [picked, onMonthChangeEmpDate]);

  const legendButton = (
    <IconButton
      name="info-outline"
      label="Calendar Category"
      size={20}
      color={COLORS.graySubText}
      onPress={() => showLegend(true)}
      style={styles.info}
    />
  );
  // The placeholder goes in as undefined, as a null record does, which lets `figureIn` tell a
  // month not yet known from one that came without a count.
  const figure = figureIn(record === NOTHING_KNOWN ? undefined : (record ?? undefined));
  const counts = {
    Present: record?.presentDays,
    Late: record?.lateDays,
    Absent: record?.absentDays,
  };

  return (
    <Panel>
      <View style={styles.line}>
        <PanelTitle text="Attendance Calendar" />
        {isIconWithTitle && legendButton}
        <View style={styles.room} />
        <TitleChoice label="Month" options={MONTH_CHOICES} value={shown.month} onPick={pick} />
      </View>
      {!isIconWithTitle && (
        <View style={styles.line}>
          <View style={[styles.counts, isAwaited && styles.awaited]}>
            {Object.entries(counts).map(([word, count]) => (
              <StatusChip
                key={word}
                text={`${figure(count)} ${word}`}
                colours={attendanceColours(word)}
              />
            ))}
          </View>
          {legendButton}
        </View>
      )}
      <LoadFailed of={load} asLine text="This month could not be loaded." />
      <View aria-busy={isAwaited} style={isAwaited && styles.awaited}>
        <MonthGrid {...shown} days={record?.attendanceDailySummaryViewModel} />
      </View>
      <Rule />
      {children}
      <Sheet
        open={isLegendOpen}
        onClose={() => showLegend(false)}
        share={1 / 3}
        title="Calendar Category"
      >
        {Array.isArray(allDayDetials?.attendanceDailySummaryViewModel) && <Legend />}
      </Sheet>
    </Panel>
  );
}

/**
 * One shared object, because it is compared by identity and is a dependency of the effect. A fresh
 * `{}` at each render would run that effect each time, and a parent that stores the value would
 * render without end.
 */
const NOTHING_KNOWN: AttendanceSummaryViewModel = {};

/** A picked month stays in front of the current one, and never wears another month's colours. */
function usePickedMonth() {
  const { intEmployeeId } = useUser();
  const [chosen, setChosen] = useState<Month>();
  const now = clock.now();
  // `getMonth` counts from 0 and `Month` from 1, so June, 5, becomes 6.
  const shown = chosen ?? { year: now.getFullYear(), month: now.getMonth() + 1 };
  // With nothing chosen the request is disabled, as the parent supplies the current month. Picking
  // that month by hand still counts as a choice and fetches it.
  const { record, ...load } = useRecord(
    () => getEmployeeAttendanceDetails(intEmployeeId, shown.month, shown.year),
    { again: [chosen], enabled: chosen !== undefined, bad: 'keep' },
  );
  useOnPull(load.reload);

  function pick(month: number) {
    // The year comes from `_todayDateTime`, not from `clock.now()` as in `shown`: with the day set
    // to 31 December 2026 at 19:00, the test expects January to be asked for with 2027.
    const year = _todayDateTime().getFullYear();
    if (chosen?.month === month && chosen.year === year) void load.reload();
    else setChosen({ year, month });
  }

  return { shown, picked: chosen && (record ?? NOTHING_KNOWN), load, pick };
}

/**
 * `legend` falls back to the word itself; only Offday has another, 'Off Day'. Two to a line, the
 * seven entries take four lines.
 */
const Legend = () => (
  <ScrollView contentContainerStyle={styles.legend}>
    {STATUSES.map(({ word, legend = word, fill }) => (
      <View key={word} style={styles.entry}>
        <Dot colour={fill} size={25} />
        <CustomTextNew text={legend} />
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  room: { flex: 1 },
  info: { marginVertical: -10, marginRight: -10 },
  counts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  awaited: { opacity: 0.4 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 10, paddingVertical: 4 },
  entry: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 12 },
});
