import { useEffect, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { Fields, type Field } from '@/patterns/forms/Fields';
import { useOptions, type Choices } from '@/patterns/forms/useOptions';
import { about } from '@/patterns/loading/useLoad';
import type { DropDownOption } from '@/ui/fields/options';
import { useBuyer } from '../../common/buyer';
import { useCompletion } from '../../common/useCompletion';
import type { CostObjects } from '../../common/order';
import { getControllingUnit, getCostCenter, getCostElement, getProfitCenter } from '../operations';
import type { LineInputs } from './amounts';
import type { CostValues, OrderDraft, OrderValues } from './draft';
import { costValuesOf } from './restore';
import { isService } from './rules';

/** Whether lines can be chosen: of a service, only once one of its cost objects is. */
export const useIsBooked = ({ form }: OrderDraft) =>
  useWatch({ control: form.control, compute: isBooked });

const isBooked = (values: OrderValues) =>
  !isService(values) ||
  [values.controllingUnit, values.profitCenter, values.costCenter, values.costElement].some(
    Boolean,
  );

const NAMES = ['controllingUnit', 'profitCenter', 'costCenter', 'costElement'] as const;

/**
 * A line's inputs with that on which a service is booked: a new line on all that the pickers show, any other
 * where it was, but for what was `chosen`, or taken back.
 */
export function booked(
  typed: LineInputs,
  values: OrderValues,
  chosen: ReadonlySet<string>,
): LineInputs {
  if (!isService(values)) return typed;
  const { controllingUnit, profitCenter, costCenter, costElement } = values;
  const unit = {
    controllingUnitId: Number(controllingUnit?.value ?? 0),
    controllingUnitName: controllingUnit?.label ?? '',
  };
  const profit = { profitCenterId: Number(profitCenter?.value ?? 0) };
  // An element belongs to its cost center.
  const center = {
    costCenterId: Number(costCenter?.value ?? 0),
    costCenterName: costCenter?.label ?? '',
    costElementId: Number(costElement?.value ?? 0),
    costElementName: costElement?.label ?? '',
  };
  return {
    ...unit,
    ...profit,
    ...center,
    ...typed,
    ...(chosen.has('controllingUnit') && unit),
    ...(chosen.has('profitCenter') && profit),
    ...((chosen.has('costCenter') || chosen.has('costElement')) && center),
  };
}

/**
 * The names of the cost objects that are chosen on one page. Before the first, the pickers show on what its one
 * `line` is booked, if it ever was; else what was chosen last.
 */
export function useBooking({ form }: OrderDraft, line: CostObjects | undefined) {
  const [chosen] = useState(() => new Set<string>());
  const [last] = useState((): CostValues => form.getValues());
  useEffect(() => {
    const show = (values: CostValues) => {
      if (chosen.size === 0) for (const name of NAMES) form.setValue(name, values[name]);
    };
    if (!line || !('costCenterId' in line)) return undefined;
    show(costValuesOf(line));
    return () => show(last);
  }, [form, chosen, last, line]);
  return chosen;
}

type Props = { draft: OrderDraft; chosen: Set<string>; inPairs?: boolean };

/** On what a service is booked. The choices stay in the order's form. */
export function CostPickers({ draft: { form }, chosen, inPairs }: Props) {
  const buyer = useBuyer();
  const costCenter = useWatch({ control: form.control, name: 'costCenter' });
  const ofUnit = about(buyer.businessUnitId);
  const units = useOptions(() => getControllingUnit(buyer), ofUnit);
  const profitCenters = useOptions(() => getProfitCenter(buyer), ofUnit);
  const costCenters = useOptions(() => getCostCenter(buyer), ofUnit);
  const elements = useOptions((text) => getCostElement(buyer, costCenter?.value, text), {
    under: { costCenter },
    search: { from: 0, startsEmpty: true },
  });
  useCompletion(form, 'profitCenter', 'label', profitCenters.data);

  const pick = <Name extends keyof CostValues>(
    name: Name,
    label: string,
    from: Choices<DropDownOption, keyof CostValues>,
  ) => ({ as: 'choice', name, label, from, sets: () => void chosen.add(name) }) as const;
  const pairs = [
    [
      pick('controllingUnit', 'Controlling Unit', units),
      pick('profitCenter', 'Profit Center', profitCenters),
    ],
    [pick('costCenter', 'Cost Center', costCenters), pick('costElement', 'Cost Element', elements)],
  ] satisfies Field<OrderValues>[];
  return <Fields form={form} fields={inPairs ? pairs : pairs.flat()} />;
}
