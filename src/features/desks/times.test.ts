/*
 * Checks reading, counting and pricing of times against a clock that stands at 14:00:30 on 5 March
 * 2026.
 */
import { clock } from '@/platform/clock';
import { costOf, costSoFar, minutesUntil, timeShown } from './times';

beforeEach(() => jest.spyOn(clock, 'now').mockReturnValue(new Date('2026-03-05T14:00:30')));
afterEach(() => jest.restoreAllMocks());

const FORMS = ['09:30', '09:30:00', '9:30 AM', '2026-03-05T09:30:00', '2026-03-05T09:30:00.393Z'];

// From 09:30 to 14:00:30 are 270 whole minutes, at 50 an hour 225.00; until 11:00 they are 90,
// hence 75.00.
test.each(FORMS)('every reading of %j agrees', (inTime) => {
  const stay = { bookDate: '2026-03-05T00:00:00', inTime, ratePerHour: 50 };
  expect([timeShown(inTime), costSoFar(stay), costSoFar({ ...stay, outTime: '11:00 AM' })]).toEqual(
    ['09:30 AM', '225.00', '75.00'],
  );
});

// Half a minute is cut off, so 14:30 is 29 away. A date inside the time wins over the given day:
// 1440 + 29 = 1469.
test.each([
  ['14:30', 29],
  ['2:30 PM', 29],
  ['2026-03-06T14:30:00Z', 1469],
  ['13:59', 0],
  ['soon', 0],
  ['', 0],
  [undefined, 0],
  [{}, 0],
])('until %j are %i minutes', (time, minutes) =>
  expect(minutesUntil(time, '2026-03-05T00:00:00')).toBe(minutes),
);

test.each([
  ['without a check-in', { inTime: '' }],
  ['without a rate', { ratePerHour: 0 }],
  ['without a day', { bookDate: null }],
  ['that ends before it begins', { outTime: '08:00' }],
  ['whose end cannot be read', { outTime: 'soon' }],
])('a stay %s costs nothing', (_, odd) =>
  expect(costSoFar({ bookDate: '2026-03-05', inTime: '09:30', ratePerHour: 50, ...odd })).toBe('0'),
);

test('a minute costs its share of the hour, to the cent', () =>
  expect([costOf(1, 100), costOf(0, 100)]).toEqual(['1.67', '0.00']));
