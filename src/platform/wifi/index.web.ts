import { clock } from '../clock';
import type { ReadWifi } from './types';

const STRENGTHS = [72, 68, 75, 64];
const HOLDS_FOR = 3000;

/** A page is told nothing of the Wi-Fi. While it is on line, it has a made-up one that wavers. */
export const readWifi: ReadWifi = async () => {
  if (!navigator.onLine) return undefined;
  const turn = Math.floor(clock.moment().getTime() / HOLDS_FOR) % STRENGTHS.length;
  return { ssid: 'Browser Wi-Fi', bssid: '00:00:5e:00:53:01', strength: STRENGTHS[turn] };
};
