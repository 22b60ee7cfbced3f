// The phone of `testing/phone.ts`: its `countsSteps` and `walk` are played here.
import { phone } from '@testing/phone';

const standing = async () => ({ granted: phone.allows !== 'nothing', canAskAgain: false });

export const getPermissionsAsync = standing;
export const requestPermissionsAsync = standing;
export const isAvailableAsync = async () => phone.countsSteps;

export function watchStepCount(onSteps: (report: { steps: number }) => void) {
  phone.stepWatches.add(onSteps);
  return { remove: () => phone.stepWatches.delete(onSteps) };
}
