/*
 * Creates a fuel requisition or changes a stored one in the same form. With an id in the route,
 * the record is loaded and written into the form; without one, the form starts empty. Saving sends
 * the entries along with the user's account and the unit, then goes one screen back. Once a stored
 * requisition is verified or has a supplier, its fields are locked and Save is gone.
 */
import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { NoRecord } from '@/patterns/details/NoRecord';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { about, useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { useChosenUnit } from '@/session/workingUnit';
import { Card } from '@/ui/Card';
import { dateFormater, pickedDay } from '@/ui/format/dates';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import {
  createUpdateFuelRequsition,
  getFuelRequsitionById,
  getVehicleFuelTypeDDL,
  vehicleDDl,
} from './operations';
import type { FuelRequisition, FuelTypeOption, FuelVehicleOption } from './records';

/**
 * The vehicle option carries its driver and its user along, so picking a vehicle fills those parts
 * of the request too; they have no fields of their own.
 */
type Values = {
  requsitionDate: Date | null;
  fuelType: FuelTypeOption | null;
  vehicle: FuelVehicleOption | null;
};

const EMPTY: Values = { requsitionDate: null, fuelType: null, vehicle: null };

/** With an id, that requisition is changed, for as long as it is neither verified nor delivered. */
export function FuelRequistionCreate({ route }: ScreenProps<{ fuelRequsitionId: Id } | undefined>) {
  const { fuelRequsitionId } = route.params;
  const user = useUser();
  // The list behind chooses the own unit, but may not have come to it yet.
  const ownUnit = { value: user.intBusinessUnitId, label: user.strBusinessUnit ?? '' };
  const unit = useChosenUnit() ?? ownUnit;
  const form = useForm<Values>({ defaultValues: EMPTY });
  const fuelTypes = useOptions(getVehicleFuelTypeDDL);
  // Vehicles belong to a unit, so they are looked up with the same unit that the requisition is
  // saved under.
  const vehicles = useOptions((text) => vehicleDDl(user, unit.value, text), {
    search: { from: 3 },
  });
  // Once: asked again on a return to the screen, it would undo what was changed meanwhile.
  const { record, ...load } = useRecord(() => getFuelRequsitionById(fuelRequsitionId), {
    when: 'open',
    ...about(fuelRequsitionId),
  });
  const isLoading = load.busy;
  // An answer whose id is missing or 0 counts as no record. The form then gives way to the notice
  // that there is none.
  const stored = amountOf(record?.fuelRequsitionId) !== 0 ? record : undefined;
  // The record arrives after the form was made with empty values, so it has to be written in
  // afterwards. This also makes the stored values the form's new defaults.
  useEffect(() => {
    if (stored) form.reset(valuesOf(stored));
  }, [form, stored]);

  // Only a change is marked as repeatable: a creation sent twice could leave two requisitions
  // behind.
  const save = useAction({
    changes: () => [{ fuelRequsitionId }],
    // A new requisition goes out with the id 0. Unit and label come from `unit`, hence from the
    // user's own unit while none is chosen.
    call: ({ requsitionDate, fuelType, vehicle }: Values) =>
      createUpdateFuelRequsition({
        fuelRequsitionId: fuelRequsitionId ?? 0,
        accountId: user.intAccountId,
        businessUnitId: unit.value,
        businessUnitName: unit.label,
        requsitionDate: dateFormater(requsitionDate),
        fuelTypeId: fuelType?.value,
        fuelTypeName: fuelType?.label,
        vehicleId: vehicle?.value,
        vehicleNo: vehicle?.label,
        driverId: vehicle?.driverId,
        driverName: vehicle?.driverName,
        driverContact: vehicle?.driverContact,
        vehicleUserId: vehicle?.vehicelUserEnroll,
        vehicleUserName: vehicle?.vehicelUserName,
      }),
    isRepeatable: Boolean(fuelRequsitionId),
    says: { done: 'Successfully created.' },
    back: 1,
  });

  // Counts only a search by text; the first loading of the vehicles does not hold up the form.
  const isSearching = vehicles.busy && Boolean(vehicles.searchText);
  const isNew = amountOf(fuelRequsitionId) === 0;
  // Either sign is enough. With `isVerified` false and a supplier of 0 the requisition is open to
  // changes; a supplier of 4003 fixes it, verified or not.
  const isFixed = stored?.isVerified === true || amountOf(stored?.supplierId) !== 0;
  // A new requisition can be saved unless a search or a save is running. A stored one has to be
  // loaded first, so that Save does not appear over fields that are still empty.
  const canSave = isNew ? !isSearching && !save.busy : Boolean(stored) && !isFixed;
  // An empty form would be typed into, and take the stored requisition's place.
  if (load.answered && !stored) return <NoRecord title="Create" of={load} />;
  return (
    <Page
      title="Create"
      isHeld={isLoading || save.busy}
      pinned={<LoadingContainer isLoading={isLoading || isSearching || save.busy} />}
      isFloatBottomButton={canSave}
      btnText="Save"
      singleFloatBtmBtnPress={() => void form.handleSubmit(save.run)()}
    >
      <View style={styles.page}>
        <Card>
          <Fields
            form={form}
            fields={[
              {
                name: 'requsitionDate',
                as: 'date',
                label: 'Requsition Date',
                required: true,
                locked: isFixed,
              },
              {
                name: 'fuelType',
                as: 'choice',
                label: 'Fuel Type',
                required: true,
                locked: isFixed,
                from: fuelTypes,
              },
              {
                name: 'vehicle',
                as: 'choice',
                label: 'Vehcile No',
                required: true,
                locked: isFixed,
                from: vehicles,
              },
            ]}
          />
        </Card>
      </View>
    </Page>
  );
}

/**
 * The way back from the body that `save` sends: `vehicleUserId` returns as `vehicelUserEnroll`,
 * and the driver goes back into the vehicle option. If one of these were left out, saving after a
 * change of fuel alone would drop it from the requisition.
 */
function valuesOf(stored: FuelRequisition): Values {
  // A date that formats to nothing becomes null, which leaves the required field empty.
  const day = dateFormater(stored.requsitionDate);
  return {
    requsitionDate: day ? pickedDay(day) : null,
    fuelType: { value: stored.fuelTypeId ?? 0, label: orText(stored.fuelTypeName) },
    vehicle: {
      value: stored.vehicleId ?? 0,
      label: orText(stored.vehicleNo),
      driverId: stored.driverId,
      driverName: stored.driverName,
      driverContact: stored.driverContact,
      vehicelUserEnroll: stored.vehicleUserId,
      vehicelUserName: stored.vehicleUserName,
    },
  };
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 16 } });
