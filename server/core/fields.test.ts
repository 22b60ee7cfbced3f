/*
 * Checks how dates and empty values are read from fields, whatever form they arrive in.
 */
import { fieldsOf } from './fields';

test.each([
  ['2025-03-04T00:00:00.000Z', '2025-03-04', '2025-03-04T00:00:00'],
  ['2025-03-04T23:30:15.393Z', '2025-03-04', '2025-03-04T23:30:15'],
  ['2025-03-04 09:05', '2025-03-04', '2025-03-04T09:05:00'],
  ['2025-03-04', '2025-03-04', '2025-03-04T00:00:00'],
  ['Invalid date', undefined, undefined],
])('%s is read by its digits', (at, day, time) => {
  const fields = fieldsOf({ at });
  expect([fields.day('at'), fields.time('at')]).toEqual([day, time]);
});

// The field is sent as `id` and asked for as `ID`, so each case also covers the lookup in any
// letter case.
test.each(['', 'undefined', 'null', null])('%p came, but holds nothing', (id) => {
  const fields = fieldsOf({ id });
  expect([fields.came('ID'), fields.has('ID'), fields.int('ID')]).toEqual([true, false, 0]);
});
