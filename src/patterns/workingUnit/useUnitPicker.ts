import { useState } from 'react';
import { useWorkingUnit } from './useWorkingUnit';

/** The working unit as an app bar's subtitle. Every pick counts, also that of the same unit. */
export function useUnitPicker() {
  const { unit, units, isSettled } = useWorkingUnit();
  const [picks, setPicks] = useState(0);
  const bar = {
    subtitle: unit?.label,
    isSubtitleClickable: true,
    subTitleData: units,
    setRerender: () => setPicks((count) => count + 1),
  };
  return { unit, isSettled, picks, bar };
}
