/*
 * Fills one shared object as the module loads; missing facts become empty texts.
 */
import { getAndroidId } from 'expo-application';
import { deviceName, osVersion } from 'expo-device';
import type { Device } from './types';

export const device: Device = {
  id: getAndroidId() ?? '',
  name: deviceName ?? '',
  systemVersion: osVersion ?? '',
};
