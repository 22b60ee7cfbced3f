/*
 * Prints a tiny JPEG through `PocketPrinter` with the Bluetooth package mocked, and checks the
 * bytes that arrive or the reason for a failure. The clock is faked, since even a good print waits
 * before it disconnects.
 */
import { encode } from 'jpeg-js';
import { PermissionsAndroid } from 'react-native';
import { PocketPrinter } from '.';

jest.mock('react-native-bluetooth-classic');
const { printer } = jest.requireMock<
  typeof import('../../__mocks__/react-native-bluetooth-classic')
>('react-native-bluetooth-classic');

/**
 * Zeros are black; the alpha of zero does not matter, as a JPEG keeps none.
 */
const black = { width: 384, height: 2, data: Buffer.alloc(384 * 2 * 4) };
const picture = encode(black).data.toString('base64');

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('granted');
  // The tests share this one printer object, so what one of them changed is put back here.
  Object.assign(printer, { isOn: true, received: [] });
});
afterEach(() => jest.useRealTimers());

async function outcomeOf(printing: Promise<void>) {
  // Both handlers are attached before the clock moves, so a rejection on the way is already
  // handled.
  const outcome = printing.then(
    () => 'printed',
    (reason: Error) => reason.message,
  );
  // Outlasts both the 20 seconds of patience and the 2 seconds after the write.
  await jest.advanceTimersByTimeAsync(60_000);
  return outcome;
}

test('a picture goes to the printer among the paired devices, as dots', async () => {
  expect(await outcomeOf(PocketPrinter.print(picture))).toBe('printed');
  const [bytes] = printer.received;
  // Cuts off the start and the band's head, 2 + 8 bytes, and the feed's 3. Between them lie 384 /
  // 8 = 48 bytes a row, 96 for two rows.
  expect(bytes?.subarray(10, -3).equals(Buffer.alloc(96, 0xff))).toBe(true);
});

test.each([
  ['The printer does not answer', () => (printer.isOn = false)],
  [
    'Bluetooth was refused',
    () => jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('denied'),
  ],
])('what is not printed says why: %s', async (reason, arrange) => {
  arrange();
  expect(await outcomeOf(PocketPrinter.print(picture))).toBe(reason);
  expect(printer.received).toEqual([]);
});
