/*
 * Checks the date, time and fallback formatters against a table of inputs and exact texts, with
 * the clock held at one moment. A second test runs the date functions in child processes set to
 * two time zones, to show that picked days and remaining time do not depend on the zone.
 */
import { execFileSync } from 'node:child_process';
import * as dates from './dates';
import { dateOr, figure, nameAndId, orText } from './fallbacks';

/**
 * One lookup for both modules, so that a row can name its function as a string that the compiler
 * checks.
 */
const formatters = { ...dates, dateOr, figure, nameAndId, orText };

// The text has no zone, so it is 20:00:30 local time wherever the tests run. The rows that count
// until now rely on it: from 18:30:00 it is 1 hour 30 min.
beforeEach(() => jest.useFakeTimers({ now: new Date('2024-02-10T20:00:30') }));
afterEach(() => jest.useRealTimers());

// An empty input list differs from [null]: `date_formater` answers today for the first and nothing
// for the second. Day 0 of March gives 29 February, and an end one day before its start counts as
// -1 + 1, "0 day".
test.each<[keyof typeof formatters, unknown[], string | undefined]>([
  ['_todayDate', [], '2024-02-10'],
  ['_firstDateOfMonth', [], '2024-02-01'],
  ['_lastDateOfMonth', [], '2024-02-29'],
  ['_lastDateOfMonth', ['2023-12-05'], '2023-12-31'],
  ['dateFormater', ['2024-03-05T23:30:00'], '2024-03-05'],
  ['dateFormater', [''], ''],
  ['dateFormater', [0], ''],
  ['dateFormater', [false], ''],
  ['dateFormater', ['soon'], ''],
  ['date_formater', ['2024-03-05T00:00:00.1234567'], '05 Mar, 2024'],
  ['date_formater', [], '10 Feb, 2024'],
  ['date_formater', [null], ''],
  ['date_formaterWithoutYear', ['2024-09-05'], '05 Sep'],
  ['getDay', ['2024-03-05T00:00:00', '2024-03-05T23:59:00'], '1 day'],
  ['getDay', ['2024-03-05', '2024-03-07'], '3 days'],
  ['getDay', ['2024-03-05', '2024-03-04'], '0 day'],
  ['getDay', ['2024-03-05', undefined], ''],
  ['getDayAndHours', ['2024-02-05', '2024-02-07T05:10:00'], '2d, 5h 10m Remaining'],
  ['getDayAndHours', ['2024-02-05', '2024-02-06T00:30:00'], '1d, 30m Remaining'],
  ['getDayAndHours', ['2024-02-05', '2024-02-06'], '1d Remaining'],
  ['getDayAndHours', ['2024-02-05', '2024-02-05T03:00:59'], '3h Remaining'],
  ['getDayAndHours', ['2024-02-05', '2024-02-05T00:00:59'], 'Less than 1 minute Remaining'],
  ['getDayAndHours', ['2024-02-05', '2024-02-04'], ''],
  ['pickerTime', ['00:05'], '12:05 AM'],
  ['pickerTime', ['12:30'], '12:30 PM'],
  ['timeFormater', ['12:00 AM'], '00:00:00'],
  ['timeFormater', ['12:00 PM'], '12:00:00'],
  ['timeFormater', ['9:05 AM'], '09:05:00'],
  ['timeFormater', ['9:05AM'], '09:05:00'],
  ['timeFormater', ['9:05 am'], ''],
  ['timeFormater', [undefined], ''],
  ['timeFormaterWithoutSecond', ['1:15 PM'], '13:15'],
  ['timeFormaterToPmAm', ['23:59:59'], '11:59 PM'],
  ['timeFormaterToPmAm', ['12:45:00'], '12:45 PM'],
  ['timeFormaterToPmAm', ['00:30'], '00:30 AM'],
  ['timeFormaterToPmAm', [null], undefined],
  ['time_count_down', ['09:00:00', '18:30:00'], '9 Hours 30 min'],
  ['time_count_down', ['09:00:00', '09:59:59'], '0 Hour 59 min'],
  ['time_count_down', ['18:30:00', '00:00:00'], '1 Hour 30 min'],
  ['time_count_down', ['09:00:00', '08:00:00'], ''],
  ['time_count_down', [null, '18:00:00'], ''],
  ['orText', [0, 'N/A'], 'N/A'],
  ['orText', ['0', 'N/A'], '0'],
  ['orText', [{ message: 'no' }, '--'], '--'],
  ['nameAndId', ['Arif', 1101], 'Arif [1101]'],
  ['nameAndId', ['Arif', null], 'Arif'],
  ['figure', [null], '0'],
  ['figure', ['12.5', 2], '12.50'],
  ['dateOr', [undefined, 'N/A'], 'N/A'],
  ['dateOr', ['2024-03-05', 'N/A'], '05 Mar, 2024'],
])('%s of %j is %p', (name, inputs, expected) => {
  // The cast gives the differing signatures one callable form.
  expect((formatters[name] as (...inputs: unknown[]) => unknown)(...inputs)).toBe(expected);
});

// In a process of its own: Jest cannot change its time zone. Summer time began in New York on the 10th.
test.each(['Asia/Dhaka', 'America/New_York'])(
  'in %s a picked day, and the time left, are the same',
  (TZ) => {
    // In New York the picked day's midnight UTC is still the evening of the 8th, so `calendarOf`
    // must take the day from the UTC text. The 11th lies beyond the clock change: only 47 hours
    // pass from midnight to midnight, and without the offset correction in `between` the result
    // would be 2 days, not 3.
    const script = `
    const dates = require('./src/ui/format/dates.ts');
    const { pickedDay, dateFormater, date_formater, getDay, getDayAndHours } = dates;
    const { clock } = require('./src/platform/clock.ts');
    const day = pickedDay('2024-03-09');
    const texts = [dateFormater(day), dateFormater('2024-03-09'), date_formater(day)];
    Date.now = () => Date.parse('2024-03-09T15:20:00+06:00');
    const left = getDayAndHours(clock.now(), '2024-03-11T15:30:00');
    console.log(JSON.stringify([day, ...texts, getDay(day, '2024-03-11T00:00:00'), left]));`;
    // The script's relative paths resolve from the working directory, which must be the project
    // root. `tsx` lets Node load the TypeScript files.
    const printed = execFileSync(process.execPath, ['--import', 'tsx', '-e', script], {
      env: { ...process.env, TZ },
    });
    // The first item is a `Date` that JSON has turned into text.
    expect(JSON.parse(String(printed))).toEqual([
      '2024-03-09T00:00:00.000Z',
      '2024-03-09',
      '2024-03-09',
      '09 Mar, 2024',
      '3 days',
      '2d, 10m Remaining',
    ]);
  },
);
