/*
 * Checks how a claim's period follows the clock, which months can be chosen, how far a draft can
 * be stretched, and from which amount a receipt is needed.
 */
import { clock } from '@/platform/clock';
import { needsReceipt } from './entry';
import { monthOptions, storedPeriod, thisMonth, wholeMonth } from './period';

/**
 * The mocked server clock runs six hours ahead of the given time: 17:59 becomes 23:59 of the same
 * day, and 18:00 midnight of the next.
 */
const at = (time: string) =>
  jest.spyOn(clock, 'serverNow').mockReturnValue(new Date(+new Date(time) + 6 * 3_600_000));
// Puts the real clock back, so that no test runs on another's time.
afterEach(() => jest.restoreAllMocks());

test.each([
  ['2028-02-29T17:59:00', 'February 2028', '2028-02-01', '2028-02-29'],
  ['2028-02-29T18:00:00', 'March 2028', '2028-03-01', '2028-03-31'],
  ['2026-12-31T18:00:00', 'January 2027', '2027-01-01', '2027-01-31'],
])('at %s a new claim is for %s', (time, label, startDate, endDate) => {
  at(time);
  expect(thisMonth()).toMatchObject({ appliedFor: { label }, startDate, endDate });
});

test("this year's months are followed by last year's second half", () => {
  at('2026-06-15T10:00:00');
  const options = monthOptions();
  expect(options).toHaveLength(18);
  expect(options[12]).toEqual({ value: 7, label: 'July 2025', year: 2025 });
  expect(wholeMonth(options[17]!)).toMatchObject({ earliest: '2025-12-01', latest: '2025-12-31' });
});

test("a month from a list of New Year's Eve is still last year's on the day after", () => {
  at('2026-12-31T15:00:00');
  const november = monthOptions()[10]!;
  at('2027-01-01T09:00:00');
  expect(wholeMonth(november)).toMatchObject({ startDate: '2026-11-01', endDate: '2026-11-30' });
});

// April lies before June, so June's end is the limit. September lies after it and gets the end of
// its own month.
test.each([
  ['2026-04-10', '2026-04-01', '2026-06-30'],
  ['2026-09-10', '2026-09-01', '2026-09-30'],
])('in June a draft from %s can be stretched from %s until %s', (from, earliest, latest) => {
  at('2026-06-15T10:00:00');
  expect(storedPeriod(`${from}T00:00:00`, from)).toMatchObject({ earliest, latest });
});

test('a receipt is needed from 500 on', () => {
  expect(['499.99', '500'].map(needsReceipt)).toEqual([false, true]);
});
