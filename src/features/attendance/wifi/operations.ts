/*
 * Binds reading the Wi-Fi zones and creating new ones to their endpoints and row type.
 */
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';

/** One reading of an access point. */
export type WifiRouterZone = {
  macaddress?: string;
  floorName?: string;
  zoneName?: string;
  wifiName?: string;
  rssi?: string;
  longitude?: string;
  latitude?: string;
};

export const getWifiZones = operation<[], WifiRouterZone[]>({
  get: apiEndpoints.GetWifiRouterZoneWiseLanding,
});

export const createWifiZones = operation<[zones: WifiRouterZone[]]>({
  post: apiEndpoints.CreateWifiRouterZoneWise,
  // The array itself is the body, so all rows of a survey go in one call.
  body: (zones) => zones,
});
