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
  const { center, picks } = useLastPick(chosen?.value);
  const areFree = claimant.unit?.value === UNIT_WITH_FREE_PROFIT_CENTERS;

  const inTurn = useInTurn();
  const centers = useOptions(() => inTurn(() => getCostCenters(claimant)));
  const ofUnit = useOptions(() => inTurn(() => getProfitCenters(claimant, 0)));
  const elements = useOptions(
    async (text) => {
      if (text) return getCostElements(claimant, center, text);
      return center === undefined ? [] : inTurn(() => getCostElements(claimant, center));
    },
    { when: 'open', under: [picks], search: { from: 3, short: 'keep' } },
  );
  const ofCenter = useOptions(
    () => inTurn(() => getProfitCenters(claimant, areFree ? 0 : center)),
    { when: 'open', under: [center, picks] },
  );
  const profitCenters = areFree && center === undefined ? ofUnit : ofCenter;

  function restart() {
    elements.restart?.();
    ofCenter.restart?.();
  }
  return { centers, elements, profitCenters, lower: { restart } };
}

/** The next row's pick counts even if it is the same: the last row's search has narrowed the list. */
function useLastPick(chosen: DropDownOption['value'] | undefined) {
  const [last, setLast] = useState({ chosen, center: chosen, picks: 0 });
  if (chosen !== last.chosen) {
    const pick = chosen === undefined ? last : { center: chosen, picks: last.picks + 1 };
    setLast({ ...pick, chosen });
  }
  return last;
}
