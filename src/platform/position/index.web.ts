import { clock } from '../clock';
import { FIX_MAX_AGE, FIX_TIMEOUT, positionOf } from './types';
import type { Position, PositionService } from './types';

const PRECISE = { enableHighAccuracy: true, timeout: FIX_TIMEOUT, maximumAge: FIX_MAX_AGE };

const read = () =>
  new Promise<GeolocationPosition>((answer, fail) =>
    navigator.geolocation.getCurrentPosition(answer, fail, PRECISE),
  );

const fix = (): Promise<Position | null> => read().then(positionOf, () => null);

export const positionService: PositionService = {
  async permission() {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    if (state !== 'prompt') return state === 'granted';
    // A browser asks only when it is to read.
    return read().then(
      () => true,
      (fault: GeolocationPositionError) => fault.code !== fault.PERMISSION_DENIED,
    );
  },

  // A page is not told.
  isApproximate: async () => false,

  fix,

  // Not the browser's own watch: it knows no interval, and starves single fixes while it runs.
  watch(receive, interval) {
    let isStopped = false;
    async function tick() {
      const position = isStopped ? null : await fix();
      if (isStopped) return;
      receive(position);
      clock.later(interval, () => void tick());
    }
    void tick();
    return () => void (isStopped = true);
  },
};
