import type { StepCounter } from './types';

/** In m/s², gravity included. */
const JOLT = 12;

/** A browser has no step counter: each jolt of the device counts as one. A desk stays at 0. */
export const stepCounter: StepCounter = {
  permission: async () => true,
  isAvailable: async () => 'DeviceMotionEvent' in window,
  watch(receive) {
    let steps = 0;
    let wasJolted = false;
    function onMotion({ accelerationIncludingGravity: force }: DeviceMotionEvent) {
      const isJolted = Math.hypot(force?.x ?? 0, force?.y ?? 0, force?.z ?? 0) > JOLT;
      if (isJolted && !wasJolted) receive(++steps);
      wasJolted = isJolted;
    }
    window.addEventListener('devicemotion', onMotion);
    return () => window.removeEventListener('devicemotion', onMotion);
  },
};
