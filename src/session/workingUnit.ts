import { rootStore } from '@/store/RootStore';
import { useObserved } from './useObserved';

/** A business unit in the form in which pickers offer it. */
export type Unit = { value: number | string; label: string; sbuId?: number | null };

// The only writers of `sbu`. The user's own unit and workplace group are never touched.

export const chooseUnit = ({ value, label, sbuId }: Unit) =>
  rootStore.sbuSave({ businessUnitId: Number(value), businessUnitName: label, sbuId });

export const clearUnit = () => rootStore.clearSBU();

const readId = () => rootStore.sbu?.businessUnitId ?? 0;
const readName = () => rootStore.sbu?.businessUnitName ?? '';
const readSbu = () => rootStore.sbu?.sbuId;

/** The unit that the user works in; nothing while none is chosen. */
export function useChosenUnit(): Unit | undefined {
  const value = useObserved(readId);
  const label = useObserved(readName);
  const sbuId = useObserved(readSbu);
  return value === 0 ? undefined : { value, label, sbuId };
}
