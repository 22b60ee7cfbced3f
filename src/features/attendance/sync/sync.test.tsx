/*
 * Tests the reporting rule by a table of cases, then the whole card in the opened app, with a
 * simulated phone and server. The app tests move the phone and compare what the server received
 * with what the screen says. Time stands still at whatever `setClock` fixed, and `openHome` gives
 * the server the same moment before the app opens.
 */
import { act, screen } from '@testing-library/react-native';
import { allAnswered, openApp, see } from '@testing/app';
import { DHAKA, moveTo, phone, walk } from '@testing/phone';
import { sandbox } from '@testing/sandbox';
import { clock } from '@/platform/clock';
import { NavigationService } from '@/session/NavigationService';
import { rootStore } from '@/store/RootStore';
import { isGPSOnOrOff } from './rules';

const SYNC = '/SmartKyv/EmployeeLocationSync';

/**
 * Moves along the meridian only, so the distance from DHAKA is the number passed in: 50 metres add
 * 50 / 111,195, about 0.00045 degrees of latitude.
 */
const northBy = (metres: number) => ({ ...DHAKA, latitude: DHAKA.latitude + metres / 111_195 });
/**
 * The string has no zone and is read as local time, like the working hours in the table, so the
 * cases hold in any time zone.
 */
const setClock = (time: string) =>
  jest.spyOn(clock, 'now').mockReturnValue(new Date(`2026-06-15T${time}`));

afterEach(() => jest.spyOn(clock, 'now').mockRestore());

// Columns: time, last report, metres north of DHAKA, changes to the config, expected answer. A
// last latitude of 0 counts as no report yet. The limit itself is enough, 50 but not 49, and
// 18:00:00.900 still falls in the closing second.
test.each([
  ['10:00:00', undefined, 0, {}, true],
  ['10:00:00', { latitude: 0, longitude: 0 }, 0, {}, true],
  ['10:00:00', DHAKA, 49, {}, false],
  ['10:00:00', DHAKA, 50, {}, true],
  ['10:00:00', DHAKA, 0, { distanceToLocationSync: 0 }, true],
  ['08:59:59', undefined, 0, {}, false],
  ['18:00:00.900', undefined, 0, {}, true],
  ['18:00:01', undefined, 0, {}, false],
  ['10:00:00', undefined, 0, { isWorkingDay: false }, false],
  ['10:00:00', undefined, 0, { workingHourFrom: undefined }, false],
])('at %s, after %j, %i m on, with %j: reported %p', (time, last, metres, own, isReported) => {
  setClock(time);
  // `own` is spread last, so a case can also take a value away: `workingHourFrom: undefined`
  // overwrites the nine o'clock start.
  const config = {
    workingHourFrom: '2026-06-15T09:00:00',
    workingHourTo: '2026-06-15T18:00:00',
    isWorkingDay: true,
    distanceToLocationSync: 50,
    ...own,
  };
  expect(isGPSOnOrOff(config, last, northBy(metres))).toBe(isReported);
});

async function openHome(time: string, before?: () => void) {
  setClock(time);
  sandbox.reset('nothing yet', { at: `2026-06-15T${time}` });
  await openApp({ as: 'rafiq', before });
  await see(/^GPS/);
  await allAnswered();
}

async function arriveAt(metres: number) {
  await moveTo(northBy(metres));
  await allAnswered();
}

test('in working hours it reports each real move, on one watch, and counts steps', async () => {
  await openHome('09:05:00');
  await arriveAt(0);
  await arriveAt(20);
  sandbox.next({ path: SYNC, do: 'refuse' });
  await arriveAt(100);
  sandbox.next({ path: '/map/reverse', do: 'fail' });
  await arriveAt(110);
  await act(async () => NavigationService.navigate('SearchHeader'));
  await arriveAt(120);
  await act(async () => NavigationService.goBack());
  await allAnswered();
  await walk(42);

  // 20 was too near, and 110 had no address. 100 was sent but refused, so it is in the list
  // without becoming the last report.
  expect(sandbox.received(SYNC).map(({ body }) => body)).toMatchObject(
    [0, 100, 120].map((metres) => ({ employeeId: 1108, latitude: `${northBy(metres).latitude}` })),
  );
  // 120 and not 20, because the distance is measured from the last accepted report, the one at 0.
  await see('Last update: 9:05 AM, Accuracy: 12.35, Distance: 120 Meters');
  await see(': 42');
  // Coming back from the other screen resumed both hooks a second time, and still there is one
  // watch of each kind.
  expect([phone.watches.size, phone.stepWatches.size]).toEqual([1, 1]);
  await screen.unmountAsync();
  expect([phone.watches.size, phone.stepWatches.size]).toEqual([0, 0]);
});

test('who stays on another screen overnight is tracked the next day', async () => {
  await openHome('17:00:00');
  await arriveAt(0);
  await act(async () => NavigationService.navigate('SearchHeader'));
  sandbox.clock('2026-06-16T10:00:00');
  jest.spyOn(clock, 'now').mockReturnValue(new Date('2026-06-16T10:00:00'));
  // The same place as yesterday's report, yet sent: fetching the new day's hours cleared that
  // report. With 70 that makes three, while 20 is too near.
  await arriveAt(0);
  await arriveAt(20);
  await arriveAt(70);
  expect(sandbox.received(SYNC)).toHaveLength(3);
});

test('after hours it tracks nothing, and forgets the last report', async () => {
  phone.countsSteps = false;
  await openHome('19:00:00', () => rootStore.previousLocationInfoSave(DHAKA));
  for (const words of ['GPS OFF', 'Not Tracked', ': Not available']) await see(words);
  // 0 and not undefined: the stored report is overwritten with NO_REPORT, not removed.
  expect([phone.watches.size, rootStore.previousLocationInfo?.latitude]).toEqual([0, 0]);
});
