/*
 * Drives the zone creating screen through the open app, with scripted Wi-Fi readings, a fake clock
 * and a sandbox in place of the server. `survey` does the whole round: it samples while the polls
 * run, ends that, fills in the form and submits. The tests set the position, the sandbox or a spy
 * before calling it, then check the rows in `sent()` and the words on the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { BELOW, onView, openApp, press, retype, see } from '@testing/app';
import { phone } from '@testing/phone';
import { sandbox } from '@testing/sandbox';
import { positionService } from '@/platform/position';
import type { Position } from '@/platform/position/types';
import { readWifi } from '@/platform/wifi';
import * as operations from './operations';

jest.mock('@/platform/wifi', () => ({ readWifi: jest.fn() }));

const sent = () => sandbox.received('CreateWifiRouterZoneWise').map(({ body }) => body);

const submit = () => act(async () => fireEvent.press(screen.getByText('Submit')));

/** One strength for each poll; nothing is a poll off Wi-Fi, as all later ones are. */
async function survey(
  strengths: (number | undefined)[],
  bssidAt: (strength: number) => string = () => 'aa:bb',
) {
  // Copied, because `shift` empties the list while `strengths.length` is still needed below.
  const left = [...strengths];
  jest.mocked(readWifi).mockImplementation(async () => {
    const strength = left.shift();
    return strength === undefined
      ? undefined
      : { ssid: 'Office', bssid: bssidAt(strength), strength };
  });
  jest.useFakeTimers({ advanceTimers: true });
  await openApp({ as: 'farida', at: ['WifiZoneCreate'] });
  if (strengths.length > 0) await press('Start');
  // The first poll comes at once and the others 3000 ms apart, so six strengths are heard by 15 of
  // the 18 seconds.
  await act(() => jest.advanceTimersByTimeAsync(strengths.length * 3000));
  await press('End');

  // This press must send nothing: the tests expect a single body, that of the second.
  await submit(); // without floor and zone
  fireEvent.press(screen.getByRole('combobox'));
  await act(async () => fireEvent.press(screen.getByText('2nd Floor')));
  await retype('Zone Name', 'Canteen');
  await submit();
}

afterEach(() => jest.useRealTimers());

// The polls hear 70, 70, 68, 70, 65 and then nothing. Repeats of a strength are dropped and the
// last poll changes nothing, which leaves 70, 68 and 65 in the order first heard.
test('each strength is one row, under the last real address', async () => {
  await survey([70, 70, 68, 70, 65, undefined]);
  await see('Wifi zone created.');
  const row = {
    macaddress: 'aa:bb',
    floorName: '2nd Floor',
    zoneName: 'Canteen',
    wifiName: 'Office',
  };
  const point = { longitude: '90.4003', latitude: '23.7639' };
  expect(sent()).toEqual([['70', '68', '65'].map((rssi) => ({ ...row, rssi, ...point }))]);
  expect(onView()).toBe(BELOW);
});

test('each row tells the access point and the place of its own sample', async () => {
  // This runs inside `readWifi`, before the fix is asked for, so moving the phone here gives each
  // strength its own latitude.
  await survey([70, 68], (strength) => {
    phone.position = { ...phone.position!, latitude: strength };
    return `aa:${strength}`;
  });
  await see('Wifi zone created.');
  expect(sent()).toMatchObject([
    [
      { macaddress: 'aa:70', latitude: '70' },
      { macaddress: 'aa:68', latitude: '68' },
    ],
  ]);
});

test('a first fix that took its time stands in where later ones failed', async () => {
  const fix = jest.spyOn(positionService, 'fix').mockResolvedValue(null);
  // The fix for 70 arrives after 4000 ms, when the second poll has heard 68 and its own fix has
  // come back null. The late answer fills both readings.
  fix.mockImplementationOnce(
    () => new Promise<Position | null>((answer) => setTimeout(answer, 4000, phone.position)),
  );
  await survey([70, 68]);
  fix.mockRestore();
  await see('Wifi zone created.');
  expect(sent()).toMatchObject([[{ latitude: '23.7639' }, { latitude: '23.7639' }]]);
});

test('a failure keeps everything, and no fix sends no coordinates', async () => {
  phone.position = null;
  sandbox.next({ path: 'CreateWifi', do: 'fail' });
  await survey([70]);
  await see('Something Went Wrong!');
  screen.getByDisplayValue('70');
  expect(sent()).not.toHaveProperty('0.0.latitude');
  await press('Back');
  await see(/^Leave without saving/);
  await press('CANCEL');
  await press('Reset');
  await press('End');
  screen.getByDisplayValue('Canteen');
  expect(screen.queryByDisplayValue('70')).toBeNull();
});

test('with the location switched off, the system asks for it once, not at each step', async () => {
  phone.position = null;
  await survey([70, 68, 65]);
  await see('Wifi zone created.');
  expect(phone.askedToSwitchOn).toBe(1);
});

test('the samples cannot be reset while they are on their way', async () => {
  const sending = jest.spyOn(operations, 'createWifiZones');
  // A promise that does not settle keeps the sending under way while Reset is pressed.
  sending.mockReturnValueOnce(new Promise(() => {}));
  await survey([70]);
  await press('Reset');
  screen.getByDisplayValue('70');
  expect(sending).toHaveBeenCalledTimes(1);
  sending.mockRestore();
});

// Without strengths `survey` does not press Start; with one undefined it samples, but hears no
// access point.
test.each([
  [[], 'At first Create Wifi Zone'],
  [[undefined], 'Not connected to WiFi'],
])('after the polls %j it says "%s"', async (strengths, said) => {
  await survey(strengths);
  await see(said);
  expect(sent()).toEqual([]);
});
