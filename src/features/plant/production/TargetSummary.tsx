/*
 * Renders the live targets of a shift while its form is being filled in. The typed shift time and
 * downtime are watched in the draft's form, while capacity and lost minutes come from the caller;
 * targetsOf combines them on each render, so nothing is stored here.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';
import { date_formaterWithoutYear } from '@/ui/format/dates';
import { figure, figureIn, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import type { ProductionDraft } from './draft';
import { targetsOf, type Measured } from './targets';

type Props = {
  draft: ProductionDraft;
  of: Pick<Measured, 'capacity' | 'lost'> & { failed: boolean; lostOn: string };
};

/** What the shift is measured against, as far as it is entered. */
export function TargetSummary({ draft, of: { capacity, lost, failed, lostOn } }: Props) {
  // Watching just these two fields keeps the summary current without rendering again for the rest
  // of the form.
  const [shiftTime, downTime] = useWatch({
    control: draft.form.control,
    name: ['shiftTime', 'downTime'],
  });
  const targets = targetsOf({ shiftTime, downTime, capacity, lost });
  // Figures that rest on the capacity share this formatter, which gets undefined once the capacity
  // request has failed. Available time needs only typed values and uses figure, while loading time
  // is tied to lost, because targetsOf counts unknown lost minutes as 0.
  const ofMachine = figureIn(failed ? undefined : draft);
  const perHour = ofMachine(capacity?.numMachineCapacityPerHour, capacity && 1);
  // That of a night shift may stand under the day before.
  const ofDay = lostOn && ` of ${date_formaterWithoutYear(lostOn)}`;
  const value = (text: string) => <Text style={styles.value}>{text}</Text>;
  return (
    <View style={styles.summary}>
      <Text style={styles.text}>
        Capacity per Hr-
        {value(`${perHour} ${orText(capacity?.strUomName)}`)}
        ,Shift Target Qty- {value(ofMachine(targets.shiftTarget, 1))}, Std RPM-{' '}
        {value(ofMachine(capacity?.intStanderdRpm))}, Wastage Target{' '}
        {value(ofMachine(targets.wastageTarget, 1))}, Available Time{' '}
        {value(figure(targets.available, 1))} minute, Loading Time{' '}
        {value(figureIn(lost)(targets.loading, 1))} minute.
      </Text>
      {lost === 0 && (
        <Text style={styles.note}>N.B. There is no NPT{ofDay} in this production.</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: 4 },
  text: { color: COLORS.graySubText, fontSize: 12, lineHeight: 19, fontStyle: 'italic' },
  value: { color: COLORS.black, textDecorationLine: 'underline' },
  note: { color: COLORS.red, fontSize: 12, lineHeight: 19 },
});
