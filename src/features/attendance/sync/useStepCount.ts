/*
 * Gives the card the signed-in employee's step count. The counter's reports go through `keep` into
 * the root store, and `useObserved` reads them back from there, so the hook holds no count of its
 * own.
 */
import { useState } from 'react';
import { stepCounter } from '@/platform/steps';
import { useObserved } from '@/session/useObserved';
import { rootStore } from '@/store/RootStore';
import { useOneWatch } from './useOneWatch';

const RATIONALE = {
  title: 'Activity Recognition Permission',
  message: 'This app needs access to your activity to count steps.',
};

const storedSteps = () => rootStore.step.get(String(rootStore.user.intEmployeeId))?.step ?? 0;

function keep(step: number) {
  const empId = rootStore.user.intEmployeeId;
  // With nobody signed in the count would be filed under the id "null".
  if (empId !== null) rootStore.addStep({ id: String(empId), step, empId });
}

/** The stored count, until the counter's first report replaces it. `resume` starts the counter. */
export function useStepCount() {
  const [isMissing, setMissing] = useState(false);
  const watch = useOneWatch();

  async function resume() {
    const isAllowed = await stepCounter.permission(RATIONALE);
    const isAvailable = await stepCounter.isAvailable();
    setMissing(isAvailable === false);
    // Only a plain `false` counts as unavailable; any other answer lets the watch start.
    if (isAllowed && isAvailable !== false) watch(() => stepCounter.watch(keep));
  }

  return { count: useObserved(storedSteps), isMissing, resume };
}
