import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  requestForegroundPermissionsAsync,
  watchPositionAsync,
} from 'expo-location';
import { clock } from '../clock';
import { asking } from '../permission';
import { FIX_MAX_AGE, FIX_TIMEOUT, positionOf } from './types';
import type { Position, PositionService } from './types';

const PRECISE = { accuracy: Accuracy.High, distanceInterval: 0 };

export const positionService: PositionService = {
  permission: asking({
    get: getForegroundPermissionsAsync,
    request: requestForegroundPermissionsAsync,
    // "Approximate" is granted too, and can be two kilometres off.
    isHeld: ({ granted, android }) => granted && android?.accuracy === 'fine',
  }),

  isApproximate: () =>
    getForegroundPermissionsAsync()
      .then(({ granted, android }) => granted && android?.accuracy === 'coarse')
      .catch(() => false),

  fix: ({ isQuiet } = {}) =>
    new Promise<Position | null>((answer) => {
      const stopWaiting = clock.later(FIX_TIMEOUT, () => answer(null));
      // For a single fix the package takes the interval as the greatest age.
      void getCurrentPositionAsync({
        ...PRECISE,
        timeInterval: FIX_MAX_AGE,
        mayShowUserSettingsDialog: !isQuiet,
      })
        .then(positionOf, () => null)
        .then(answer)
        .finally(stopWaiting);
    }),

  watch(receive, timeInterval) {
    let isStopped = false;
    const tell = (position: Position | null) => isStopped || receive(position);
    const started = watchPositionAsync(
      // Without the dialog it starts even while the service is off, and reads once that is on.
      { ...PRECISE, timeInterval, mayShowUserSettingsDialog: false },
      (reading) => tell(positionOf(reading)),
      () => tell(null),
    ).catch(() => void tell(null));
    return () => {
      isStopped = true;
      void started.then((watch) => watch?.remove());
    };
  },
};
