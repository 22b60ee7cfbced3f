/*
 * Registers the place where the phone is now, either as an employee's attendance location or, with
 * `isAdminLocation`, as an office location. The position hook feeds the two read-only fields and
 * the map. A press on the button first validates the form, then takes a renewed position, and
 * sends it only if its address is still the one on the screen. After a refusal for a changed
 * address the new one is shown, so that a second press can register it.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { Page } from '@/patterns/Page';
import { WhomLine } from '@/patterns/people/WhomLine';
import { useWhereabouts } from '@/patterns/position/useWhereabouts';
import type { ScreenProps } from '@/patterns/screens';
import { subjectOf, type EmployeeActingData } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { DARKER_GREEN } from '@/ui/appBar/BarFrame';
import { BarredLine } from '@/ui/BarredLine';
import { Choice } from '@/ui/Choice';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { PlaceOnMap, SPANS } from '@/ui/places/PlaceOnMap';
import { coordinatesOf, pointOf } from '@/ui/places/points';
import { COLORS } from '@/ui/theme';
import { locationRegistrationOf, newOfficeOf } from './bodies';
import { addLocation, addMasterLocation } from './operations';

const MOVED = 'You are at another place now. Please look at it, and press "Register" again.';
const NO_PLACE = 'The address of this place was not found. Nothing was registered.';

type Params = { employeeData?: EmployeeActingData; isAdminLocation?: boolean } | undefined;

export function AddLocationIndex({ route }: ScreenProps<Params>) {
  const { employeeData, isAdminLocation } = route.params;
  const user = useUser();
  const who = subjectOf(employeeData, user);
  const here = useWhereabouts({ by: 'fix' });
  const { position, address, locate, dialog } = here;
  const [isHomeOffice, setHomeOffice] = useState(false);
  // With `values` in place of `defaultValues`, react-hook-form updates both fields whenever the
  // address changes, so a new fix shows up without an effect.
  const form = useForm({ values: { location: address, locationLog: address } });

  const registering = useAction({
    async call() {
      await here.renew();
      const now = here.now();
      // `address` is the one drawn when the button was pressed, `now.address` the one found by the
      // renewal. If the screen says "Gate 1" and the renewal finds "Gate 2", the user is asked to
      // look again; if it finds no address, the other message appears. In both cases the throw
      // comes before the request.
      if (now.address !== address) throw new NotSent(now.address ? MOVED : NO_PLACE);
      // The position must come from `now`: the `position` of this render dates from before the
      // renewal.
      return isAdminLocation
        ? addMasterLocation(newOfficeOf(user, who, now.position, address))
        : addLocation(locationRegistrationOf(who, now.position, address, isHomeOffice));
    },
    says: serverWords,
    back: 1,
  });

  // While there is no address the `required` rule fails, and `handleSubmit` calls `locate` in
  // place of the action. The same button thus looks for the place again.
  const button = (
    <CustomButtonNew
      btnText="Register"
      bgColor={COLORS.statusBar}
      isLoading={registering.busy}
      onBtnPress={() => void form.handleSubmit(() => registering.run(), locate)()}
      btnstyle={styles.button}
    />
  );
  const field = {
    control: form.control,
    rules: { required: true },
    multiline: true,
    disabled: true,
    labelStyle: styles.label,
    textInputStyle: styles.value,
  };
  // Gives the position the field names of a stored row, as `pointOf` and `coordinatesOf` take
  // those. Both are undefined before the first fix.
  const fix = { strLatitude: position?.latitude, strLongitude: position?.longitude };

  return (
    <Page
      title="Add Location"
      leaves="cross"
      bar={{ headerColor: true, components: button }}
      isScrollView={false}
      isHeld={registering.busy}
    >
      <View style={styles.panel}>
        {!isAdminLocation && <WhomLine who={who} style={styles.whom} />}
        <CustomInputNew {...field} name="location" label="Location Name" />
        <CustomInputNew {...field} name="locationLog" label="Location Log" />
        {pointOf(fix) && <BarredLine parts={coordinatesOf(fix)} colour={COLORS.white} />}
        {!isAdminLocation && (
          <Choice
            role="checkbox"
            mark="box"
            label="Home Office Address"
            isChosen={isHomeOffice}
            onPress={() => setHomeOffice(!isHomeOffice)}
            colour={COLORS.white}
            style={styles.home}
          />
        )}
      </View>
      {position && <PlaceOnMap point={position} span={SPANS.place} style={styles.map} />}
      {dialog}
    </Page>
  );
}

const styles = StyleSheet.create({
  button: { marginRight: 10, paddingVertical: 7 },
  panel: { gap: 12, padding: 16, backgroundColor: DARKER_GREEN },
  whom: { color: COLORS.white },
  label: { color: COLORS.lightPrimary },
  value: { paddingHorizontal: 0, backgroundColor: COLORS.transparent, color: COLORS.white },
  home: { marginVertical: -8 },
  map: { flex: 1 },
});
