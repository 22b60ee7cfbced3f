/*
 * Draws the parts of a KPI score view: a fiscal year choice, a sheet of four totals, a button for
 * entering an achievement, and a framed block for one period. None of them keeps state. The chosen
 * year lives in the form of `useKpiYear`: the picker writes to it, and the sheet is handed the
 * year in the type that hook returns. Figures arrive as `unknown` and go through `orText` before
 * they are shown, so a missing one still has a text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { Band } from '@/ui/Band';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts } from '@/ui/Facts';
import { orText, UNKNOWN } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';
import type { KpiYear } from './useKpiYear';

/**
 * Only writes the `fiscalYear` field. The report follows because `useKpiYear` watches that field
 * and loads with its value.
 */
export const YearPicker = ({ of: { form, years, report } }: { of: KpiYear }) => (
  <Fields
    form={form}
    fields={[
      {
        name: 'fiscalYear',
        as: 'choice',
        label: 'Select Fiscal Year',
        from: years,
        // Picking the same year leaves `year.value` as it was, so the hook has no change to load
        // on. The explicit reload lets such a pick ask again.
        onAgain: () => void report.reload(),
      },
    ]}
  />
);

export type SheetOfYear = { fascleYear: KpiYear['year']; open: boolean; onClose: () => void };

type TotalsProps = SheetOfYear & {
  /** The report that was summed; missing until it has come. */
  of: unknown;
  weight: unknown;
  benchmark: unknown;
  target: unknown;
  score: unknown;
};

/** The totals of a fiscal year. One that is missing in the report is 0. */
export function TotalsSheet({ of, fascleYear, open, onClose, ...totals }: TotalsProps) {
  // Keeps "not known yet" apart from "nothing there". While `of` is undefined all four facts read
  // `UNKNOWN`; once a report is in, a missing weight reads 0. Only undefined counts as not yet
  // come.
  const shown = (total: unknown) => (of === undefined ? UNKNOWN : orText(total, '0'));
  return (
    <Sheet
      open={open}
      onClose={onClose}
      share={1 / 2.2}
      title={`Fiscal Year ${orText(fascleYear.label)}`}
    >
      <Facts
        values="beside"
        facts={[
          { label: 'Weight', value: shown(totals.weight) },
          { label: 'Benchmark', value: shown(totals.benchmark) },
          { label: 'Target', value: shown(totals.target) },
          { label: 'Score', value: shown(totals.score) },
        ]}
      />
    </Sheet>
  );
}

type EnterProps = { kpi: unknown; onPress: () => void };

/**
 * The visible text is the same on each button, so the label adds the KPI to tell them apart for a
 * screen reader. The hit slop of 6 above and below makes the least height of 36 a touch area of
 * 48.
 */
export const EnterButton = ({ kpi, onPress }: EnterProps) => (
  <Box
    aria-label={`Enter Achievement: ${orText(kpi)}`}
    onPress={onPress}
    hitSlop={6}
    style={styles.enter}
  >
    <CustomTextNew text="Enter Achievement" txtStyle={styles.enterText} />
    <Icon name="arrow-forward" size={16} color={COLORS.primary} />
  </Box>
);

type PeriodProps = { name: string; target: unknown };

/** Stands over the fields in which a period's achievement is entered. */
export const PeriodHead = ({ name, target }: PeriodProps) => (
  <View style={styles.period}>
    <View style={styles.name}>
      <CustomTextNew text={name} role="heading" txtStyle={styles.large} />
    </View>
    <View style={styles.target}>
      <CustomTextNew text="Target" subTxt txtSize={13} lineHight={20} />
      <CustomTextNew text={orText(target, '0')} txtWeight="600" lineHight={20} />
    </View>
  </View>
);

/**
 * Splits off the children and hands the rest to `PeriodHead` whole, so a property added to
 * `PeriodProps` reaches the head without a change here.
 */
export const Period = ({ children, ...head }: PeriodProps & { children: ReactNode }) => (
  <>
    <Band />
    <View style={styles.block}>
      <PeriodHead {...head} />
      {children}
    </View>
  </>
);

/**
 * In a period's head `name` takes the free width, which keeps the target at the right edge and
 * lets a long name wrap.
 */
const styles = StyleSheet.create({
  enter: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 36,
    marginTop: 8,
    paddingVertical: 4,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: COLORS.primary,
    borderRadius: 100,
  },
  enterText: {
    flexShrink: 1,
    color: COLORS.primary,
    fontSize: 13,
    lineHeight: 18,
    fontWeight: '600',
    textAlign: 'center',
  },
  block: { gap: 16, padding: 16 },
  period: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
  large: { color: COLORS.textNewBold, fontSize: 18, lineHeight: 26, fontWeight: '600' },
  target: {
    flexDirection: 'row',
    gap: 6,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 100,
    backgroundColor: COLORS.newGray,
  },
});
