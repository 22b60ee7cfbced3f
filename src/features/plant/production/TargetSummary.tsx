import { useWatch } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';
import { figure, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import type { ProductionDraft } from './draft';
import { targetsOf, type Measured } from './targets';

type Props = { draft: ProductionDraft } & Pick<Measured, 'capacity' | 'lost'>;

/** What the shift is measured against, as far as it is entered. */
export function TargetSummary({ draft, capacity, lost }: Props) {
  const [shiftTime, downTime] = useWatch({
    control: draft.form.control,
    name: ['shiftTime', 'downTime'],
  });
  const targets = targetsOf({ shiftTime, downTime, capacity, lost });
  const perHour = capacity ? figure(capacity.numMachineCapacityPerHour, 1) : '0';
  const value = (text: string) => <Text style={styles.value}>{text}</Text>;
  return (
    <View style={styles.summary}>
      <Text style={styles.text}>
        Capacity per Hr-
        {value(`${perHour} ${orText(capacity?.strUomName)}`)}
        ,Shift Target Qty- {value(figure(targets.shiftTarget, 1))}, Std RPM-{' '}
        {value(figure(capacity?.intStanderdRpm))}, Wastage Target{' '}
        {value(figure(targets.wastageTarget, 1))}, Available Time{' '}
        {value(figure(targets.available, 1))} minute, Loading Time{' '}
        {value(figure(targets.loading, 1))} minute.
      </Text>
      {lost === 0 && <Text style={styles.note}>N.B. There is no NPT in this production.</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: 4 },
  text: { color: COLORS.graySubText, fontSize: 12, lineHeight: 19, fontStyle: 'italic' },
  value: { color: COLORS.black, textDecorationLine: 'underline' },
  note: { color: COLORS.red, fontSize: 12, lineHeight: 19 },
});
