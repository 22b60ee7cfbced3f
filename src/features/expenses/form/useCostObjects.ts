import { useState } from 'react';
import { useOptions } from '@/patterns/forms/useOptions';
import { useInTurn } from '@/patterns/loading/useInTurn';
import { useUser } from '@/session/useUser';
import { useChosenUnit } from '@/session/workingUnit';
import type { DropDownOption } from '@/ui/fields/options';
import { getCostCenters, getCostElements, getProfitCenters } from './operations';

/** In this unit the profit centres hang on no cost centre: they are asked for under the centre 0. */
const UNIT_WITH_FREE_PROFIT_CENTERS = 184;

/** The three pick lists of an expense. The two lower ones stay when the cost centre is emptied. */
export function useCostObjects(chosen: DropDownOption | null) {
  const claimant = { user: useUser(), unit: useChosenUnit() };
  const [center, setCenter] = useState(chosen?.value);
  if (chosen && chosen.value !== center) setCenter(chosen.value);

  const inTurn = useInTurn();
  const centers = useOptions(() => inTurn(() => getCostCenters(claimant)));
  const elements = useOptions(
    async (text) => {
      if (text) return getCostElements(claimant, center, text);
      return center === undefined ? [] : inTurn(() => getCostElements(claimant, center));
    },
    { when: 'open', under: [center ?? 0], search: { from: 3, short: 'keep' } },
  );
  const areFree = claimant.unit?.value === UNIT_WITH_FREE_PROFIT_CENTERS;
  const profitCenters = useOptions(
    () => inTurn(() => getProfitCenters(claimant, areFree ? 0 : center)),
    areFree ? { refresh: [center] } : { when: 'open', under: [center] },
  );

  function restart() {
    elements.restart?.();
    profitCenters.restart?.();
  }
  return { centers, elements, profitCenters, lower: { ...elements, restart } };
}
