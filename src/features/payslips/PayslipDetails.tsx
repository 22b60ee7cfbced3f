/*
 * Shows the user's pay slip for a month, run by run, and saves it as a PDF. The month in `shown`
 * drives everything: `useRuns` loads its payments and the figures of the selected one, and
 * `slipOf` turns those into cards. The month changes through the arrows at the bottom or the list
 * in `SlipPage`.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSaveFile } from '@/patterns/files/saveFile';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { orText } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { NoData } from '@/ui/NoData';
import { COLORS } from '@/ui/theme';
import { labelOf, lastMonth, notLoaded, type SalaryMonth } from './month';
import { slipAsPdf } from './operations';
import { slipOf } from './slip';
import { noSlip, SlipCards, SlipPage } from './SlipPage';
import { useRuns } from './useRuns';

export function PayslipDetails() {
  const user = useUser();
  // Kept from the first render, so the limit of the right arrow stays put while the page is open.
  const [newest] = useState(lastMonth);
  const [shown, show] = useState(newest);
  const { runs, selected, select, figures, answered, reload, ...load } = useRuns(shown);
  const pdf = useSaveFile({ done: { text: 'Your payslip download complete' } });
  // Waits for an answer, so that a month still loading or one that failed isn't reported as having
  // no slip.
  const isEmpty = answered && !load.failed && !selected;

  // Changes the month but not the year, so the buttons below must stop at both ends. With February
  // as `newest`, the left arrow stops at 1 and the right one at 2. The comparison there is `>=`
  // because the list of months can also lead past `newest`.
  const arrow = (name: string, label: string, by: number, disabled: boolean) => (
    <IconButton
      name={name}
      label={label}
      color={COLORS.primary}
      disabled={disabled}
      onPress={() => show({ ...shown, month: shown.month + by })}
      style={styles.arrow}
    />
  );

  // It stays while a month loads, so that a thumb can go on through the months.
  const bottomBar = !isEmpty && (
    <View style={styles.bar}>
      {arrow('chevron-left', 'Previous month', -1, shown.month <= 1)}
      <CustomButtonNew
        btnText="Download Payslip"
        disabled={!figures}
        onBtnPress={() => selected && pdf.save(slipAsPdf(user, shown, selected, figures?.header))}
        btnstyle={styles.download}
      />
      {arrow('chevron-right', 'Next month', 1, shown.month >= newest.month)}
    </View>
  );

  // A choice of runs appears from two runs on. Their position serves as key, since a run may lack
  // both its id and its code. The cards wait for the figures, not just for the selected run.
  return (
    <SlipPage shown={shown} onPick={show} reload={reload} isLoading={load.busy} footer={bottomBar}>
      <LoadFailed of={load} over={figures} text={notLoaded(shown)} />
      {isEmpty && <NoSlip shown={shown} />}
      {runs.length > 1 && (
        <View style={styles.runs}>
          {runs.map((run, at) => (
            <CustomButtonNew
              key={at}
              btnText={orText(run.SalaryCode)}
              disabled={run === selected}
              onBtnPress={() => select(run)}
              btnstyle={[styles.run, run === selected && styles.selected]}
              btnTextStyle={run !== selected && styles.otherRun}
            />
          ))}
        </View>
      )}
      {selected && figures && (
        <SlipCards
          shown={shown}
          slip={slipOf(figures.elements, figures.header, user.intBusinessUnitId)}
        />
      )}
    </SlipPage>
  );
}

const NoSlip = ({ shown }: { shown: SalaryMonth }) => (
  <View style={noSlip}>
    <NoData text="" />
    <Text style={styles.none}>
      No Payslip found in <Text style={styles.month}>{labelOf(shown)}</Text>
    </Text>
  </View>
);

/**
 * `download` takes the width that the arrows leave. The runs share a row and wrap, and `maxWidth`
 * keeps a long code within the page.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderTopWidth: 1,
    borderTopColor: COLORS.iconGrayBackground,
  },
  arrow: { backgroundColor: COLORS.lightPrimary2 },
  download: { flex: 1 },
  runs: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  run: {
    flexGrow: 1,
    maxWidth: '100%',
    borderWidth: 1,
    borderColor: COLORS.primary,
    backgroundColor: COLORS.white,
  },
  selected: { backgroundColor: COLORS.primary },
  otherRun: { color: COLORS.primary },
  none: { marginTop: 10, color: COLORS.textNewColor, fontSize: 14, textAlign: 'center' },
  month: { fontWeight: '700' },
});
