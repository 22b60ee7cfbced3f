import { useState } from 'react';
import { useWorkingUnit, type WorkingUnit } from './useWorkingUnit';

/** The working unit as an app bar's subtitle. Every pick counts, also that of the same unit. */
export const useUnitPicker = () => usePickerOf(useWorkingUnit());

/** The same for what `useUnitAmong` answers. */
export function usePickerOf({ units, ...working }: WorkingUnit) {
  const [picks, setPicks] = useState(0);
  // Whose own unit is not granted starts without one, and nothing else would tell that there is a choice.
  const hasToChoose = !working.unit && working.isSettled && units.length > 0;
  const bar = {
    subtitle: hasToChoose ? 'Choose' : working.unit?.label,
    isSubtitleClickable: true,
    subTitleData: units,
    retry: working.retry,
    setRerender: () => setPicks((count) => count + 1),
  };
  return { ...working, hasToChoose, picks, bar };
}
