/*
 * Shows the business unit's KPIs of a chosen year as cards, with a button for the totals. This
 * report brings its totals as its last group, so each answer is split before use: the groups
 * before it become cards, and the first row of the last one feeds the sheet. The chosen year is
 * shared by the report, the sheet and the entry screen that a card opens.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { useOpen } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import { kpisIn, withoutTotals } from './figures';
import { KpiCard, unitKpis } from './KpiCard';
import { getTargetEntryReport, YEAR_2022_23, type KpiRow } from './operations';
import { EnterButton, TotalsSheet, YearPicker, type SheetOfYear } from './parts';
import { useKpiYear } from './useKpiYear';

/** The business unit's KPIs of a year. Nothing opens it. */
export function PerformanceLand() {
  const user = useUser();
  const open = useOpen();
  const [showsTotals, setShowsTotals] = useState(false);
  // The answer is handed on as it comes, without the reshaping that PerformanceEntry does.
  const kpis = useKpiYear({
    starts: YEAR_2022_23,
    ask: (value) => getTargetEntryReport(user, value),
  });
  const { year, report, years } = kpis;
  // Kept whole beside the split groups, because emptiness is judged on it: a report of one group
  // leaves no cards but has a length of 1. Before the first answer it is undefined, which does not
  // count as empty either.
  const all = report.data;
  // Cuts by position and not by name: of four groups, three become cards and the fourth gives the
  // totals. An empty list gives no groups and no totals.
  const { groups, totals } = withoutTotals(all ?? []);

  // In the list's props busy must follow the spread of report, or the report's own flag would
  // replace it and loading years would go unnoticed.
  return (
    <RecordList
      title="Performance Management"
      bar={{ headerColor: true }}
      list={{ ...report, rows: kpisIn(groups), busy: report.busy || years.busy }}
      head={
        <View style={styles.head}>
          <BlockHead
            title="Performance Cards"
            hint={
              'To record your progress towards your assigned target, simply click on the "Enter Achievement " button in the performance cards.'
            }
          />
          <View style={styles.line}>
            <View style={styles.picker}>
              <YearPicker of={kpis} />
            </View>
            <Box onPress={() => setShowsTotals(true)} style={styles.total}>
              <CustomTextNew text="Total KPI Score" txtColor={COLORS.darkBlue} txtWeight="600" />
            </Box>
          </View>
        </View>
      }
      card={({ bsc, row }) => (
        <>
          <Band />
          <KpiCard reading={unitKpis} bsc={bsc} row={row} stripe="above">
            <EnterButton
              kpi={row.kpi}
              onPress={() =>
                open([
                  'AchievementEntry',
                  {
                    bsc,
                    item: row,
                    fascleYear: year,
                    kpiId: row.kpiId,
                    frequency: row.strFrequency,
                  },
                ])
              }
            />
          </KpiCard>
        </>
      )}
      look="lines"
      // A report of nothing but its totals is not empty.
      empty={{ from: all?.length === 0 ? 'first answer' : 'never' }}
    >
      <FiscleYearSheet
        fascleYear={year}
        of={all}
        kpiData={totals}
        open={showsTotals}
        onClose={() => setShowsTotals(false)}
      />
    </RecordList>
  );
}

type SheetProps = SheetOfYear & { of: unknown; kpiData: KpiRow | undefined };

/**
 * Reads the totals as the server sent them instead of summing. Where there is no totals row the
 * four figures are undefined, while "of" still carries the whole report.
 */
const FiscleYearSheet = ({ kpiData, ...sheet }: SheetProps) => (
  <TotalsSheet
    {...sheet}
    weight={kpiData?.numWeight}
    benchmark={kpiData?.benchmark}
    target={kpiData?.numTarget}
    score={kpiData?.score}
  />
);

/**
 * The picker takes the width that the button leaves. They are aligned at their lower ends because
 * the two may differ in height.
 */
const styles = StyleSheet.create({
  head: { gap: 14, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  picker: { flex: 1 },
  total: {
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: COLORS.darkBlue,
    borderRadius: 100,
  },
});
