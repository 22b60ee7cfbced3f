import { PermissionsAndroid, Platform } from 'react-native';
import type Bluetooth from 'react-native-bluetooth-classic';
import { delay } from '../clock';
import { base64Of, bytesOf } from '../textCipher/base64';
import { rasterOf } from './raster';
import { NotPrinted, type Printer, type RequestNearbyDevicePermission } from './types';

/** From this version on, Android asks before an app may see the devices around. */
const ANDROID_12 = 31;

async function isAllowed(permission: 'BLUETOOTH_SCAN' | 'BLUETOOTH_CONNECT') {
  if (Number(Platform.Version) < ANDROID_12) return true;
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  const answer = await PermissionsAndroid.request(PERMISSIONS[permission]).catch(() => undefined);
  return answer === RESULTS.GRANTED;
}

export const requestNearbyDevicePermission: RequestNearbyDevicePermission = () =>
  isAllowed('BLUETOOTH_SCAN');

/** Longer than it takes Android to give up a printer that is switched off. */
const PATIENCE = 20_000;

/** In milliseconds. A connection that closes at once takes the last lines with it. */
const LAST_LINES = 2000;

/** For a promise that failed: in place of Android's own words. */
const because = (reason: string) => () => {
  throw new NotPrinted(reason);
};
const noAnswer = because('The printer does not answer');

export const PocketPrinter: Printer = {
  async print(jpeg) {
    const isLate = delay(PATIENCE).then(noAnswer);
    await Promise.race([send(jpeg), isLate]);
  },
};

async function send(jpeg: string) {
  if (!(await isAllowed('BLUETOOTH_CONNECT'))) throw new NotPrinted('Bluetooth was refused');
  const { default: bluetooth } = await import('react-native-bluetooth-classic');
  const devices = await bluetooth.getBondedDevices().catch(because('Bluetooth is switched off'));
  const printer = devices.find(isPrinter);
  if (!printer) throw new NotPrinted('No printer is paired with this phone');

  const { decode } = await import('jpeg-js');
  const bytes = rasterOf(decode(bytesOf(jpeg), { useTArray: true }));
  await printer.connect().catch(noAnswer);
  try {
    await printer.write(base64Of(bytes), 'base64').catch(noAnswer);
    await delay(LAST_LINES);
  } finally {
    await printer.disconnect();
  }
}

type Device = Awaited<ReturnType<typeof Bluetooth.getBondedDevices>>[number];

/** Bluetooth's number for printers, and the bits of a device's class that hold it. */
const PRINTERS = 0x0680;
const PRINTER_BITS = 0x1f80;

/** Some cheap printers say only by their name what they are. */
function isPrinter({ name, deviceClass }: Device) {
  // A record, against the package's types.
  const { deviceClass: number = 0 } = (deviceClass ?? {}) as { deviceClass?: number };
  return (number & PRINTER_BITS) === PRINTERS || /print/i.test(name);
}
