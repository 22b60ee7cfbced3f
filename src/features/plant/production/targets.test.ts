/*
 * Checks the pure rules of targets.ts with tables of cases: the target arithmetic, the time window
 * in which an entry stays open, and the reading of capacity and lost minutes from server answers.
 * The window cases depend on the current time, so each sets the clock before calling timeCheck.
 */
import { setDay } from '@testing/app';
import { capacityIn, lostMinutesIn, targetsOf, timeCheck } from './targets';

/**
 * At 120 per hour the machine makes 2 a minute, so 450 available minutes give a target of 900, and
 * 0.02 wastage per unit gives 18.
 */
const CAPACITY = { numMachineCapacityPerHour: 120, intStdWastagesQty: 0.02 };

test.each([
  [
    '480',
    '30',
    CAPACITY,
    45,
    { available: 450, shiftTarget: 900, wastageTarget: 18, loading: 405 },
  ],
  ['480', '', CAPACITY, 0, { available: 480, shiftTarget: 960, wastageTarget: 19.2, loading: 480 }],
  ['480', '30', undefined, 0, { available: 450, shiftTarget: 0, wastageTarget: 0, loading: 450 }],
  // A downtime longer than the shift shows as what it is.
  [
    '480',
    '500',
    CAPACITY,
    0,
    { available: -20, shiftTarget: -40, wastageTarget: -0.8, loading: -20 },
  ],
  ['', '.', CAPACITY, 45, { available: 0, shiftTarget: 0, wastageTarget: 0, loading: -45 }],
])('a shift of %p with a downtime of %p', (shiftTime, downTime, capacity, lost, expected) => {
  const targets = targetsOf({ shiftTime, downTime, capacity, lost });
  // Products such as 960 * 0.02 are floating-point results, so closeness is tested instead of
  // equality.
  for (const [name, figure] of Object.entries(expected))
    expect(targets[name as keyof typeof targets]).toBeCloseTo(figure);
});

// Minutes decide, not seconds: 19:00:59 is 60 minutes past 18:00 and still open, 19:01 is 61 and
// closed.
test.each([
  ['19:00:59', '2026-06-15T00:00:00', '18:00', true],
  ['19:01:00', '2026-06-15T00:00:00', '18:00', false],
  ['19:00:00', '2026-06-15', '18:00:59', true],
  ['08:00:00', '2026-06-15T00:00:00', '18:00', true],
  ['19:00:00', '2026-06-14T00:00:00', '18:00', false],
  ['23:00:00', '2026-06-15T00:00:00', undefined, true],
  // A night shift ends on the next day, when its entry is one of an earlier day.
  ['22:30:00', '2026-06-15T00:00:00', '06:00:00', true],
  ['05:00:00', '2026-06-14T00:00:00', '06:00:00', false],
  // Another product was made in the rest of it.
  ['23:27:00', '2026-06-15T00:00:00', '06:00:00', true, 90],
])('at %s, an entry of %s whose shift ends at %s', (now, day, end, isOpen, minutes = 480) => {
  setDay(`2026-06-15T${now}`, 'nothing yet');
  const header = { dteProductionDate: day, dteShiftEndTime: end, numShiftDurationMinute: minutes };
  expect(timeCheck(header)).toBe(isOpen);
});

// A capacity of 0 counts as an answer; a record without the field does not.
test.each([
  [{ numMachineCapacityPerHour: 401 }, true],
  [{ numMachineCapacityPerHour: 0 }, true],
  [{ statuscode: 500, message: 'Not found' }, false],
  [{ message: 'Not found' }, false],
  [401, false],
])('%j is a capacity: %p', (answer, expected) => {
  expect(capacityIn(answer) !== undefined).toBe(expected);
});

test.each([
  [{ numNptLossTimeInMinutes: 45 }, 45],
  [{ numNptLossTimeInMinutes: null }, 0],
  [{ status: 204, data: '' }, 0],
  [{ statuscode: 500, message: 'Failed' }, undefined],
  [undefined, undefined],
])('%j tells of %p lost minutes', (answer, minutes) => expect(lostMinutesIn(answer)).toBe(minutes));
