import { useWatch } from 'react-hook-form';
import { Fields } from '@/patterns/forms/Fields';
import { useOptions } from '@/patterns/forms/useOptions';
import { useBuyer } from '../../common/buyer';
import { getControllingUnit, getCostCenter, getCostElement, getProfitCenter } from '../operations';
import type { CostObjects } from '../records';
import type { CostValues, OrderDraft, OrderValues } from './draft';
import { isService } from './rules';

/** Whether lines can be chosen: of a service, only once one of its cost objects is. */
export const useIsBooked = ({ form }: OrderDraft) =>
  useWatch({ control: form.control, compute: isBooked });

const isBooked = (values: OrderValues) =>
  !isService(values) ||
  [values.controllingUnit, values.profitCenter, values.costCenter, values.costElement].some(
    Boolean,
  );

/** The same for every line that is added with them. */
export const costsOf = (values: CostValues): Required<CostObjects> => ({
  controllingUnitId: Number(values.controllingUnit?.value ?? 0),
  controllingUnitName: values.controllingUnit?.label ?? '',
  profitCenterId: Number(values.profitCenter?.value ?? 0),
  costCenterId: Number(values.costCenter?.value ?? 0),
  costCenterName: values.costCenter?.label ?? '',
  costElementId: Number(values.costElement?.value ?? 0),
  costElementName: values.costElement?.label ?? '',
});

/** On what a service is booked. The choices stay in the order's form. */
export function CostPickers({
  draft: { form },
  inPairs,
}: {
  draft: OrderDraft;
  inPairs?: boolean;
}) {
  const buyer = useBuyer();
  const center = useWatch({ control: form.control, name: 'costCenter' })?.value;
  const under = [buyer.businessUnitId];
  const units = useOptions(() => getControllingUnit(buyer), { under });
  const profitCenters = useOptions(() => getProfitCenter(buyer), { under });
  const costCenters = useOptions(() => getCostCenter(buyer), { under });
  const elements = useOptions((text) => getCostElement(buyer, center, text), {
    under: [center],
    search: { from: 0, startsEmpty: true },
  });

  const choice = { as: 'choice' } as const;
  const unit = {
    ...choice,
    name: 'controllingUnit',
    label: 'Controlling Unit',
    from: units,
  } as const;
  const profit = {
    ...choice,
    name: 'profitCenter',
    label: 'Profit Center',
    from: profitCenters,
  } as const;
  const cost = {
    ...choice,
    name: 'costCenter',
    label: 'Cost Center',
    from: costCenters,
    // An element belongs to its cost center.
    sets: () => ({ costElement: null }),
  } as const;
  const element = {
    ...choice,
    name: 'costElement',
    label: 'Cost Element',
    from: elements,
  } as const;
  const fields = [unit, profit, cost, element];
  return (
    <Fields
      form={form}
      fields={
        inPairs
          ? [
              [unit, profit],
              [cost, element],
            ]
          : fields
      }
    />
  );
}
