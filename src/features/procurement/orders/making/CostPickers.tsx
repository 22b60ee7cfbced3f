import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { Fields, type Field } from '@/patterns/forms/Fields';
import { idOf } from '@/patterns/forms/under';
import { useOptions, type Choices } from '@/patterns/forms/useOptions';
import { about } from '@/patterns/loading/useLoad';
import type { DropDownOption } from '@/ui/fields/options';
import { useBuyer } from '../../common/buyer';
import { useCompletion } from '../../common/useCompletion';
import type { CostObjects } from '../../common/order';
import { getControllingUnit, getCostCenter, getCostElement, getProfitCenter } from '../operations';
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

/**
 * What was chosen, or taken back: the same for every line that is added with it. What nobody has `touched`
 * is left out, as stored lines may differ in it. What is no service is booked on none.
 */
export function costsOf(values: OrderValues, touched: ReadonlySet<string>): CostObjects {
  if (!isService(values)) return {};
  const { controllingUnit, profitCenter, costCenter, costElement } = values;
  const isSaid = (name: keyof CostValues) => Boolean(values[name]) || touched.has(name);
  return {
    ...(isSaid('controllingUnit') && {
      controllingUnitId: Number(controllingUnit?.value ?? 0),
      controllingUnitName: controllingUnit?.label ?? '',
    }),
    ...(isSaid('profitCenter') && { profitCenterId: Number(profitCenter?.value ?? 0) }),
    // An element belongs to its cost center.
    ...(isSaid('costCenter') && {
      costCenterId: Number(costCenter?.value ?? 0),
      costCenterName: costCenter?.label ?? '',
      costElementId: Number(costElement?.value ?? 0),
      costElementName: costElement?.label ?? '',
    }),
  };
}

/** An element belongs to its cost center. */
const CHOSEN_TOGETHER = [
  ['controllingUnit'],
  ['profitCenter'],
  ['costCenter', 'costElement'],
] as const;

/**
 * On what the lines are booked that are added from one page. While a line is changed that the order `holds`,
 * the pickers show where that is booked, and then again what was chosen last. What is chosen on the page stays.
 */
export function useBooking({ form }: OrderDraft, holds: CostObjects | undefined) {
  const [last] = useState((): CostValues => form.getValues());
  const shown = useRef(last);

  const untouched = () =>
    CHOSEN_TOGETHER.filter((names) =>
      names.every((name) => (idOf(form.getValues(name)) ?? 0) === (idOf(shown.current[name]) ?? 0)),
    ).flat();
  const show = useEffectEvent((values: CostValues) => {
    for (const name of untouched()) {
      form.setValue(name, values[name]);
      shown.current = { ...shown.current, [name]: values[name] };
    }
  });
  useEffect(() => {
    if (!holds) return undefined;
    show(costValuesOf(holds));
    return () => show(last);
  }, [holds, last]);

  return {
    /** Of a line that the order holds, all else stays. */
    chosen() {
      const { orderType, ...values } = form.getValues();
      const names = CHOSEN_TOGETHER.flat().filter((name) => !untouched().includes(name));
      const chosen = Object.fromEntries(names.map((name) => [name, values[name]]));
      return costsOf({ orderType, ...chosen }, new Set(names));
    },
    /** For a new line. */
    all: () => costsOf(form.getValues(), new Set(CHOSEN_TOGETHER.flat())),
  };
}

const pick = <Name extends keyof CostValues>(
  name: Name,
  label: string,
  from: Choices<DropDownOption, keyof CostValues>,
) => ({ as: 'choice', name, label, from }) as const;

type Props = { draft: OrderDraft; inPairs?: boolean };

/** On what a service is booked. The choices stay in the order's form. */
export function CostPickers({ draft: { form }, inPairs }: Props) {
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

  const pairs = [
    [
      pick('controllingUnit', 'Controlling Unit', units),
      pick('profitCenter', 'Profit Center', profitCenters),
    ],
    [pick('costCenter', 'Cost Center', costCenters), pick('costElement', 'Cost Element', elements)],
  ] satisfies Field<OrderValues>[];
  return <Fields form={form} fields={inPairs ? pairs : pairs.flat()} />;
}
