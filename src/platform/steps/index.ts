// Not the package's index, which would start each of its seven other sensors' modules too.
import * as Pedometer from 'expo-sensors/build/Pedometer';
import { asking } from '../permission';
import type { StepCounter } from './types';

export const stepCounter: StepCounter = {
  permission: asking({
    get: Pedometer.getPermissionsAsync,
    request: Pedometer.requestPermissionsAsync,
  }),
  isAvailable: () => Pedometer.isAvailableAsync().catch(() => undefined),
  watch(receive) {
    const watch = Pedometer.watchStepCount(({ steps }) => receive(steps));
    return () => watch.remove();
  },
};
