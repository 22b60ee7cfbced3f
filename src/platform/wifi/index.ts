import NetInfo from '@react-native-community/netinfo';
import type { ReadWifi } from './types';

/** What Android gives in place of an address that it keeps back. */
const WITHHELD = '02:00:00:00:00:00';

// No `NetInfo.configure`: Android tells the name without it, and it would end every listener.
export const readWifi: ReadWifi = async () => {
  const state = await NetInfo.refresh().catch(() => undefined);
  if (state?.type !== 'wifi') return undefined;
  const { ssid, bssid, strength } = state.details;
  return {
    ssid: ssid ?? undefined,
    bssid: bssid && bssid !== WITHHELD ? bssid : undefined,
    strength: strength ?? undefined,
  };
};
