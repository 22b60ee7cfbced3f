import type { Whereabouts } from '@/patterns/position/useWhereabouts';
import type { Unit } from '@/session/workingUnit';
import type { UserInfo } from '@/store/models/user';
import { amountOf, orText, tidy } from '@/ui/format/fallbacks';
import type { FuelRequisition, FuelTypeOption } from './records';

/** What the attendant has entered, as typed. */
export type DeliveryValues = {
  quantity: string;
  fuelType: FuelTypeOption | null;
  /** These two follow from the others. */
  rate: string;
  amount: string;
};

/** Rate and amount as they follow from quantity and type; empty for a type without a price. */
export function priced({ quantity, fuelType }: DeliveryValues) {
  const rate = orText(fuelType?.rate);
  return { rate, amount: rate && String(tidy(amountOf(quantity) * amountOf(rate))) };
}

const isGranted = ({ numReqQty }: FuelRequisition) => amountOf(numReqQty) !== 0;

/** The form begins with the quantity that was granted, and otherwise empty. */
export const presetOf = (requisition: FuelRequisition): DeliveryValues => ({
  quantity: isGranted(requisition) ? orText(requisition.numReqQty) : '',
  fuelType: null,
  rate: '',
  amount: '',
});

/** Once the prices are there, the fuel of the requisition follows. */
export const typeAskedFor = (requisition: FuelRequisition, types: readonly FuelTypeOption[]) =>
  isGranted(requisition)
    ? types.find(({ value }) => Number(value) === Number(requisition.fuelTypeId))
    : undefined;

type Delivery = {
  requisition: FuelRequisition;
  values: DeliveryValues;
  user: Pick<UserInfo, 'intRefferenceId' | 'strDisplayName'>;
  station: Unit | undefined;
  here: Whereabouts;
};

export const deliveryBody = ({ requisition, values, user, station, here }: Delivery) => ({
  fuelRequsitionId: requisition.fuelRequsitionId,
  supplierId: user.intRefferenceId,
  supplierName: user.strDisplayName,
  fuelStationName: station?.label ?? '',
  fuelStationId: station?.value ?? 0,
  fuelQty: amountOf(values.quantity),
  feulRate: amountOf(values.rate),
  fuelAmount: amountOf(values.amount),
  supplierLattitude: here.position && String(here.position.latitude),
  supplierLongitude: here.position && String(here.position.longitude),
  supplierAddress: here.address || undefined,
  fuelTypeId: values.fuelType?.value ?? 0,
  fuelTypeName: values.fuelType?.label ?? '',
});
