/*
 * Draws the fields for a trip that is not stored yet and writes what is chosen into the parent's
 * form. It sends nothing itself: the parent watches the vehicle in that form, finds its last
 * reading and hands it back as `start`. The driver is only shown, not chosen.
 */
import { Controller, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useOptions } from '@/patterns/forms/useOptions';
import { useUser } from '@/session/useUser';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { orNA } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { GroupChoice } from '../GroupChoice';
import { IconChoice } from '../IconChoice';
import { Mileage } from './Mileage';
import { getVehicleListByDriverId } from './operations';
import type { VehicleDriver } from './records';
import type { TripEntries } from './steps';

type Props = {
  form: UseFormReturn<TripEntries>;
  driver?: VehicleDriver;
  /** The odometer's reading. Missing while it is asked for; 0 when there is none. */
  start?: number;
};

/**
 * `as const` keeps the two values as literal types, so that the choice made from them is not just
 * any string.
 */
const PURPOSES = [
  { value: 'Official', icon: 'work' },
  { value: 'Personal', icon: 'person' },
] as const;

/** The form that begins a trip of the driver's own. */
export function NewTrip({ form: { control }, driver, start }: Props) {
  // The vehicles are looked up by the signed-in user's id and not by `driver`, so they need not
  // wait until the driver has been found.
  const { intEmployeeId } = useUser();
  const vehicles = useOptions(() => getVehicleListByDriverId(intEmployeeId));
  // Group and purpose go through `Controller` because their components take a value and a change
  // handler, not the form's control. A missing driver leaves the fallback of `orNA` in both lines.
  // A start of 0 opens the field for the mileage, a reading such as 45210 stands as text, and
  // while it is undefined the fallback is shown.
  return (
    <View style={styles.form}>
      <View style={styles.line}>
        <Icon name="directions-car" color={COLORS.primary} style={styles.car} />
        <View style={styles.wide}>
          <CustomDropDownNew
            name="vehicle"
            label="গাড়ি নির্বাচন করুন"
            control={control}
            {...vehicles}
            isLoading={vehicles.busy}
          />
        </View>
      </View>
      <View style={styles.line}>
        <Controller
          name="group"
          control={control}
          render={({ field: { value, onChange } }) => (
            <GroupChoice value={value} onChange={onChange} />
          )}
        />
        <Controller
          name="purpose"
          control={control}
          render={({ field: { value, onChange } }) => (
            <IconChoice
              of={PURPOSES}
              value={value}
              onChange={onChange}
              caption={`${value} purpose`}
            />
          )}
        />
      </View>
      <PersonRow name={orNA(driver?.strDriverName)} lines={[orNA(driver?.intDriverId)]} />
      <Mileage
        label="Start Mileage"
        name="startMileage"
        control={control}
        reading={start === 0 ? undefined : orNA(start)}
      />
    </View>
  );
}

/**
 * The first line is aligned at the bottom, so the car gets a margin of 10 to lift it from the
 * field's lower edge.
 */
const styles = StyleSheet.create({
  form: { gap: 28, paddingHorizontal: 16, paddingTop: 20 },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: 12 },
  car: { marginBottom: 10 },
  wide: { flex: 1 },
});
