/*
 * Draws a dropdown of the granted units, whose pick goes straight to the session's working unit
 * and comes back as the `unit` prop.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { chooseUnit } from '@/session/workingUnit';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { WorkingUnit } from './useWorkingUnit';

/** Shows the working unit, wherever it was chosen, and offers the others. */
export function UnitField({ unit, units, busy, retry }: WorkingUnit) {
  // `values`, unlike default values, is followed by the form when it changes, so a unit chosen
  // elsewhere shows here too.
  const { control } = useForm({ values: { sbu: unit ?? null } });
  return (
    <View style={styles.place}>
      <CustomDropDownNew
        name="sbu"
        control={control}
        label="SBU"
        placholder="Choose"
        data={units}
        isLoading={busy}
        retry={retry}
        onChange={chooseUnit}
      />
    </View>
  );
}

const styles = StyleSheet.create({ place: { paddingHorizontal: 16, paddingTop: 12 } });
