/*
 * Takes an achievement and a remark for each period of a KPI and sends all periods in one call.
 * The loaded rows become form values in `valuesOf` and fields in `periodFields`, and `handleSave`
 * joins what was typed to the rows again. The place of a row ties these steps together: names and
 * labels come from its index, so the order of the rows must not change in between.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { FieldForm } from '@/patterns/forms/FieldForm';
import type { Field } from '@/patterns/forms/Fields';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useList } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { SpinnerRow } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import type { DropDownOption } from '@/ui/fields/options';
import { notBelowZero } from '@/ui/fields/figures';
import { MONTHS } from '@/ui/format/dates';
import { orText, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { KpiCard, unitKpis } from './KpiCard';
import {
  employeeTargetUpdate,
  getPeriodTargets,
  type KpiGroup,
  type KpiRow,
  type PeriodTargetRow,
  type TargetUpdateEntry,
} from './operations';
import { PeriodHead } from './parts';

type Params = {
  bsc: KpiGroup['bsc'];
  item: KpiRow;
  fascleYear: DropDownOption;
  kpiId: Id;
  frequency: KpiRow['strFrequency'];
};

/**
 * Labels are picked by the index of the row: row 0 is 'Quarter 1', and there are names for up to
 * eight rows.
 */
const QUARTERS = Array.from({ length: 8 }, (_, at) => `Quarter ${at + 1}`);
/** The fiscal year begins in July. */
const FISCAL_MONTHS = [...MONTHS.slice(6), ...MONTHS.slice(0, 6)];

type Values = Record<string, string>;

/** By their order: the periods themselves have no names. */
function labelsOf({ frequency, fascleYear }: Partial<Params>) {
  // Only these two exact words are singled out. Any other frequency, or none, gets the months, so
  // row 0 is July and row 6 is January. A yearly KPI has a single label, that of its fiscal year.
  if (frequency === 'Quarterly') return QUARTERS;
  return frequency === 'Yearly' ? [orText(fascleYear?.label)] : FISCAL_MONTHS;
}

const warnOfNegatives = notBelowZero({
  field: 'entered',
  say: 'Achivement must be a positive number.',
  tone: 'warning',
});

/**
 * Names count from 1 while rows count from 0: the second row fills `Achievement_2` and
 * `Remarks_2`. `periodFields` and `handleSave` build the same names, so all three have to change
 * together.
 */
const valuesOf = (rows: readonly PeriodTargetRow[]): Values =>
  Object.fromEntries(
    rows.flatMap(({ achivement, remarks }, at) => [
      [`Achievement_${at + 1}`, plain(achivement)],
      [`Remarks_${at + 1}`, plain(remarks)],
    ]),
  );

/**
 * One period gives two entries: its head, and an array that keeps its two fields together.
 */
const periodFields = (at: number, label: string, target: unknown): Field<Values>[] => [
  <PeriodHead key={at} name={label} target={target} />,
  [
    {
      name: `Achievement_${at + 1}`,
      as: 'number',
      label: 'Achievement',
      placeholder: 'Enter Achievement',
      refuse: warnOfNegatives,
    },
    {
      name: `Remarks_${at + 1}`,
      as: 'lines',
      label: 'Remarks',
      placeholder: 'Enter Remarks',
    },
  ],
];

/** Every period of one of the business unit's KPIs. They are saved together. */
export function AchievementEntry({ route: { params } }: ScreenProps<Params>) {
  const { bsc, item = {}, kpiId, frequency } = params;
  const labels = labelsOf(params);
  const list = useList<PeriodTargetRow>(() => getPeriodTargets(kpiId, orText(frequency)), {
    ...about(kpiId),
    bad: 'keep',
  });
  const { rows, busy } = list;
  // New rows refill the form, but `keepDirtyValues` spares the fields the user has changed, so a
  // reload does not wipe out what was typed.
  const form = useForm({ values: valuesOf(rows), resetOptions: { keepDirtyValues: true } });

  const save = useAction({
    call: (entries: TargetUpdateEntry[]) => employeeTargetUpdate(entries),
    isRepeatable: true,
    says: serverWords,
    back: 1,
  });

  function handleSave(values: Values) {
    const achieved = rows.map((_, at) => values[`Achievement_${at + 1}`]);
    // An empty text counts as 0 and a missing one as NaN, so neither is below zero and both pass.
    // '-5' ends the save here, before anything is sent.
    if (achieved.some((text) => Number(text) < 0)) return;
    // Goes through the rows and not the form values, so each entry carries its `targetId` and
    // untouched periods are sent too. An empty achievement goes out as 0, a missing remark as an
    // empty text.
    save.run(
      rows.map(({ targetId }, at) => ({
        targetId,
        numAchivment: achieved[at] || 0,
        remarks: values[`Remarks_${at + 1}`] ?? '',
      })),
    );
  }

  // Having no rows decides several things at once: the spinner row is in the list, the form counts
  // as busy, and `wait` is 'hidden'. Once rows are there, only a running save makes it busy.
  return (
    <FieldForm
      title="Achievement Entry"
      form={form}
      fields={[
        <View key="kpi" style={styles.kpi}>
          <KpiCard reading={unitKpis} bsc={bsc} row={item} figures="none" />
          <View style={styles.band}>
            <CustomTextNew text="Total Target" txtColor={COLORS.statusBar} />
            <CustomTextNew text={plain(item.numTarget)} txtStyle={styles.target} />
          </View>
        </View>,
        ...rows.flatMap(({ target }, at) => periodFields(at, orText(labels[at]), target)),
        list.failed && <LoadFailed key="failed" of={list} />,
        rows.length === 0 && <SpinnerRow isLoading={busy} />,
      ]}
      button="Save"
      onSend={handleSave}
      busy={save.busy || rows.length === 0}
      wait={rows.length === 0 ? 'hidden' : 'spinning'}
      isHeld={save.busy}
    />
  );
}

/**
 * The negative margin widens the KPI block by 16 points on each side; the band takes the same 16
 * back, so it lines up with the fields below.
 */
const styles = StyleSheet.create({
  kpi: { marginHorizontal: -16 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: 16,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: COLORS.lightPrimary2,
  },
  target: { color: COLORS.statusBar, fontSize: 22, lineHeight: 30, fontWeight: '700' },
});
