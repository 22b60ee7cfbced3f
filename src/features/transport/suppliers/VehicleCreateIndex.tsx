/*
 * Registers a vehicle for the supplier from one form. The choices are filled from server lists, of
 * which the ship points alone depend on the user. City, letter, registration number and vehicle
 * number each run `funVehicleFullNumber` when they change, and the locked full number is what goes
 * out as the vehicle's number. After a success the form is blank again.
 */
import { useForm } from 'react-hook-form';
import { useAction } from '@/patterns/acting/useAction';
import { lookUnder } from '@/patterns/acting/words';
import { CardForm } from '@/patterns/forms/CardForm';
import type { Field } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { useUser } from '@/session/useUser';
import {
  createSupplierVehicle,
  getRegistrationLetters,
  getRegistrationNumbers,
  getShipPoints,
  getVehicleCapacities,
  getVehicleCities,
} from './operations';
import { funVehicleFullNumber, type VehicleEntries } from './vehicle';

/**
 * Choices start as null and texts as ''. These are also the values that `form.reset()` goes back
 * to when it is called without arguments.
 */
const EMPTY: VehicleEntries = {
  shippoint: null,
  vehicleCity: null,
  regLetter: null,
  regNumber: null,
  vehicleNumber: '',
  vehicleFullNumber: '',
  driverName: '',
  driverContactNumber: '',
  vehicleCapacity: null,
};

/** A supplier registers one more vehicle of its own. The form stays open for the next one. */
export function VehicleCreateIndex() {
  const user = useUser();
  const form = useForm<VehicleEntries>({ defaultValues: EMPTY });

  const shipPoints = useOptions(() => getShipPoints(user));
  // This look-up and the three after it take no arguments, so the operations are passed as they
  // are; the ship points need a closure to hand over the user.
  const cities = useOptions(getVehicleCities);
  const letters = useOptions(getRegistrationLetters);
  const numbers = useOptions(getRegistrationNumbers);
  const capacities = useOptions(getVehicleCapacities);

  const create = useAction({
    // The whole form is passed on, and `createSupplierVehicle` picks from it what the server gets.
    call: (vehicle: VehicleEntries) => createSupplierVehicle(user, vehicle),
    says: {
      done: 'Created successfully!',
      otherwise: 'Something Went Wrong!',
      none: lookUnder('Vehicle No'),
      tone: 'warning',
    },
    // Clears the entries alone: the loaded lists live outside the form, so the next vehicle can be
    // chosen from them at once.
    after: () => form.reset(),
  });

  // Spread into the three choices that make up the plate; the vehicle number gets the same `sets`.
  // A part without it could change while the full number kept the earlier text.
  const ofThePlate = { required: true, sets: funVehicleFullNumber } as const;
  // Builds a required text field whose label doubles as its placeholder. `satisfies` checks it
  // against `Field` but keeps the narrow type, so a spread can still swap 'text' for 'phone' or
  // add `locked`.
  const text = (name: keyof VehicleEntries, label: string) =>
    ({
      name,
      as: 'text',
      label,
      placeholder: label,
      required: true,
    }) satisfies Field<VehicleEntries>;

  return (
    <CardForm
      title="Vehicle Create"
      form={form}
      button="Create"
      onSend={create.run}
      busy={create.busy}
      wait="spinning"
      cards={[
        {
          fields: [
            {
              name: 'shippoint',
              as: 'choice',
              label: 'Ship Point',
              required: true,
              from: shipPoints,
            },
            {
              ...ofThePlate,
              name: 'vehicleCity',
              as: 'choice',
              label: 'Vehicle City',
              from: cities,
            },
            {
              ...ofThePlate,
              name: 'regLetter',
              as: 'choice',
              label: 'Registration Letter',
              from: letters,
            },
            {
              ...ofThePlate,
              name: 'regNumber',
              as: 'choice',
              label: 'Registration Number',
              from: numbers,
            },
            { ...text('vehicleNumber', 'Vehicle Number'), sets: funVehicleFullNumber },
            { ...text('vehicleFullNumber', 'Vehicle Full Number'), locked: true },
            text('driverName', 'Driver Name'),
            { ...text('driverContactNumber', 'Driver Contact Number'), as: 'phone' },
            {
              name: 'vehicleCapacity',
              as: 'choice',
              label: 'Vehicle Capacity',
              required: true,
              from: capacities,
            },
          ],
        },
      ]}
    />
  );
}
