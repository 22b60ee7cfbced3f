/*
 * Shows the user's KPIs of a chosen year as cards, each with a button that opens the entry of its
 * achievement. The year and its report come from one hook; the groups are flattened into lines for
 * the list, and each line keeps its group because the card and the entry screen need it. The
 * totals sheet is opened by a flag and sums the rows of that same report, so list and totals rest
 * on one answer.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { asList, asRecord } from '@/network/answers';
import { RecordList } from '@/patterns/lists/RecordList';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { BarLink } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { sumOf } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { rowsIn } from './figures';
import { KpiCard, ownKpis } from './KpiCard';
import {
  getKpiChartReport,
  theUser,
  YEAR_2023_24,
  type KpiChartReport,
  type KpiGroup,
  type KpiRow,
} from './operations';
import { EnterButton, TotalsSheet, YearPicker, type SheetOfYear } from './parts';
import { useKpiYear } from './useKpiYear';

/** A row without a KPI is the divider of a group that has none. */
type Line = { group: KpiGroup; row?: KpiRow; isFirst: boolean };

/**
 * Two groups, one with two KPIs and one with none, give three lines: isFirst is true, false and
 * true, and the third has no row. As a band is drawn for isFirst only, each group gets exactly
 * one.
 */
const linesOf = (group: KpiGroup): Line[] => {
  const rows = rowsIn(group);
  // Mapping no rows would give no line at all, and the group would leave no trace in the list.
  if (rows.length === 0) return [{ group, isFirst: true }];
  return rows.map((row, at) => ({ group, row, isFirst: at === 0 }));
};

/** The user's KPIs of a year. They are summed here: this report has no totals. */
export function PerformanceEntry() {
  const user = useUser();
  const open = useOpen();
  const [showsTotals, setShowsTotals] = useState(false);
  const kpis = useKpiYear({
    starts: YEAR_2023_24,
    async ask(value) {
      // No pmTypeId is sent, so the last group holds KPIs like the others and must not be cut off
      // with withoutTotals.
      const answer = await getKpiChartReport(user, { holder: theUser(user), year: value });
      // An answer without KPIs empties the page; no answer leaves it as it was.
      if (answer === undefined || answer === '') return undefined;
      // Keeps the shape of the report, so that this ask and the one in PerformanceLand give
      // useKpiYear the same kind of result.
      return { infoList: asList<KpiGroup>(asRecord<KpiChartReport>(answer)?.infoList) };
    },
    bad: 'keep',
  });
  const { year, report } = kpis;
  // The list needs an array even before the first answer. The sheet is given report.data instead,
  // so that it still receives undefined while there is none.
  const groups = report.data ?? [];

  return (
    <RecordList
      title="My Performance"
      bar={{ components: <BarLink text="KPI Score" onPress={() => setShowsTotals(true)} /> }}
      list={{ ...report, rows: groups.flatMap(linesOf) }}
      head={
        <View style={styles.head}>
          <CustomTextNew
            text="Record your progress towards assigned target, simply click on the 'Enter Achievement' button in the performance card."
            subTxt
            lineHight={20}
          />
          <YearPicker of={kpis} />
          <View style={styles.wait}>
            {report.busy && (
              <ActivityIndicator aria-label="Loading" size="small" color={COLORS.blue} />
            )}
          </View>
        </View>
      }
      card={({ group, row, isFirst }) => (
        <>
          {isFirst && <Band />}
          {row && (
            <KpiCard reading={ownKpis} bsc={group.bsc} row={row} stripe="beside">
              <EnterButton
                kpi={row.kpi}
                onPress={() => open(['EnterAchievement', { perItem: group, infoItem: row }])}
              />
            </KpiCard>
          )}
        </>
      )}
      look="lines"
      wait="nowhere"
      empty={{ from: 'never' }}
    >
      <KPIsheet
        fascleYear={year}
        kpiData={report.data}
        open={showsTotals}
        onClose={() => setShowsTotals(false)}
      />
    </RecordList>
  );
}

type SheetProps = SheetOfYear & { kpiData: readonly KpiGroup[] | undefined };

/**
 * Takes out only kpiData; the year, the open flag and onClose pass through to TotalsSheet
 * untouched.
 */
function KPIsheet({ kpiData, ...sheet }: SheetProps) {
  // Sums run across all groups: scores of 1.5 in one and 0.1 in another give 1.6.
  const rows = (kpiData ?? []).flatMap(rowsIn);
  return (
    <TotalsSheet
      {...sheet}
      of={kpiData}
      weight={sumOf(rows.map(({ numWeight }) => numWeight))}
      benchmark={sumOf(rows.map(({ benchmark }) => benchmark))}
      target={sumOf(rows.map(({ numTarget }) => numTarget))}
      score={sumOf(rows.map(({ score }) => score))}
    />
  );
}

/**
 * The fixed height of "wait" keeps the place of the spinner, so the cards do not jump when it
 * comes and goes.
 */
const styles = StyleSheet.create({
  head: { gap: 14, paddingHorizontal: 16, paddingTop: 14 },
  wait: { height: 24 },
});
