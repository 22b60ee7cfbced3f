/*
 * Puts together the text of a fuel receipt: a title and label-value pairs in the order they are to
 * appear. `firstPrint` takes the figures from the delivery form, `reprint` from a listed
 * requisition, and both pass them to `receiptOf`, which adds the requisition's own fields and the
 * present time.
 */
import { clock } from '@/platform/clock';
import { date_formater, pickerTime } from '@/ui/format/dates';
import { orNA, orText } from '@/ui/format/fallbacks';
import type { DeliveryValues } from './delivery';
import type { FuelRequisition } from './records';

export type Receipt = {
  title: string;
  lines: readonly (readonly [label: string, value: string])[];
};

/**
 * What the two sources hold in different places or shapes. The values may be of any type, since
 * `receiptOf` turns them into text.
 */
type Filled = { title: unknown; unit: unknown } & Record<
  'type' | 'quantity' | 'rate' | 'cost',
  unknown
>;

function receiptOf(requisition: FuelRequisition, supplier: unknown, filled: Filled): Receipt {
  // Read once, so that date and time cannot fall on different sides of midnight.
  const now = clock.now();
  // The text starts with local hours and minutes, so five characters give, say, 14:05.
  const time = pickerTime(now.toTimeString().slice(0, 5));
  return {
    title: orNA(filled.title),
    lines: [
      ['Date:', `${date_formater(now)}, ${time}`],
      ['Invoice No:', orNA(requisition.fuelRequsitionCode)],
      ['Request Date:', date_formater(requisition.requsitionDate ?? undefined)],
      ['Car No:', orNA(requisition.vehicleNo)],
      ['Driver:', orNA(requisition.driverName)],
      ['Unit:', orNA(filled.unit)],
      ['Fuel Type:', orNA(filled.type)],
      ['Fuel Quantity:', orNA(filled.quantity)],
      ['Fuel Rate:', `${orNA(filled.rate)} BDT`],
      ['Fuel Cost:', `${orNA(filled.cost)} BDT`],
      ['Request By:', orNA(requisition.vehicleUserName)],
      ['Supplier:', orNA(supplier)],
    ],
  };
}

/** Of the delivery that is being entered, at the station that was chosen. */
export const firstPrint = (
  requisition: FuelRequisition,
  { quantity, fuelType, rate, amount }: DeliveryValues,
  { station, supplier }: Record<'station' | 'supplier', unknown>,
) =>
  receiptOf(requisition, supplier, {
    title: station,
    unit: requisition.bussinessUnitName,
    type: fuelType?.label,
    quantity,
    rate,
    cost: amount,
  });

/** Of a delivery in the list, with the time of printing it again. */
export function reprint(delivered: FuelRequisition, supplier: unknown) {
  // Name and id are joined as in North(12); without a name the id is dropped too. The rate below
  // is the first of its three fields that is neither missing nor 0.
  const unit = orText(delivered.bussinessUnitName);
  return receiptOf(delivered, supplier, {
    title: delivered.fuelStationName,
    unit: unit && `${unit}(${orText(delivered.bussinessUnitId)})`,
    type: delivered.fuelTypeName,
    quantity: delivered.fuelQuantity,
    rate: [delivered.fuelRate, delivered.FuelRate, delivered.feulRate].find(Boolean),
    cost: delivered.fuelCost,
  });
}
