/*
 * Reads the phone's id, name and system version once, on first import.
 */
import { getAndroidId } from 'expo-application';
import { deviceName, osVersion } from 'expo-device';
import type { Device } from './deviceTypes';

export const device: Device = {
  id: getAndroidId() ?? '',
  name: deviceName ?? '',
  systemVersion: osVersion ?? '',
};
