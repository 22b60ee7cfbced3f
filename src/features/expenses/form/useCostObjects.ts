import { useOptions } from '@/patterns/forms/useOptions';
import { useUser } from '@/session/useUser';
import type { Unit } from '@/session/workingUnit';
import type { DropDownOption } from '@/ui/fields/options';
import { getCostCenters, getCostElements, getProfitCenters } from './operations';

/** In this unit the profit centres hang on no cost centre: they are asked for under the centre 0. */
const UNIT_WITH_FREE_PROFIT_CENTERS = 184;

/** The three pick lists of an expense. */
export function useCostObjects(unit: Unit | undefined, costCenter: DropDownOption | null) {
  const claimant = { user: useUser(), unit };
  const center = costCenter?.value;
  const areFree = unit?.value === UNIT_WITH_FREE_PROFIT_CENTERS;
  const below = { when: 'open', under: { costCenter } } as const;

  const centers = useOptions(() => getCostCenters(claimant));
  const elements = useOptions((text) => getCostElements(claimant, center, text || undefined), {
    ...below,
    search: { from: 3, short: 'keep' },
  });
  const profitCenters = useOptions(
    () => getProfitCenters(claimant, areFree ? 0 : center),
    areFree ? {} : below,
  );
  return { centers, elements, profitCenters };
}
