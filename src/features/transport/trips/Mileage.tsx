import type { Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { notBelowZero } from '@/ui/fields/figures';
import { COLORS } from '@/ui/theme';
import type { TripEntries } from './steps';

type Props = {
  label: string;
  /** A reading that stands. Without it the driver enters one. */
  reading?: string;
  name: 'startMileage' | 'endMileage';
  control: Control<TripEntries>;
  placeholder?: string;
  /** An earlier reading that stands in the field. */
  proposed?: string;
  disabled?: boolean;
};

const mileage = notBelowZero({ field: 'emptied' });

/** What the odometer shows, in a field or as text: both are equally high. */
export function Mileage({ label, reading, ...input }: Props) {
  if (reading === undefined)
    return <FigureInput {...input} label={label} refuse={mileage} keyboardType="number-pad" />;
  return (
    <View style={styles.reading}>
      <CustomTextNew text={label} txtColor={COLORS.primary} lineHight={20} />
      <CustomTextNew text={reading} txtSize={16} lineHight={24} txtWeight="600" />
    </View>
  );
}

const styles = StyleSheet.create({ reading: { gap: 2, minHeight: 55, paddingBottom: 7 } });
