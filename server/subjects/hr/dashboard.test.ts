/*
 * Tests the dashboard against the forms and the other attendance views. Applications are sent and
 * approved, the clock is moved, and the dashboard is read again to see what has changed.
 */
import { sandbox } from '@testing/sandbox';
import { signedIn } from '../../testing/client';
import { MID_MARCH, dashboardOf, daysOf, send, type FormName, type Row } from '../../testing/hr';

beforeEach(() => sandbox.reset('nothing yet', MID_MARCH));

type Month = { attendanceDailySummaryViewModel: { presentStatus: string }[] };

// The fields replace parts of a ready-made form, and {} sends it unchanged. Two cases expect no
// change: leave over an off day leaves it an off day, and movement of type 412 does not mark the
// day.
test.each<[FormName, Row, day: number, before: string, after: string]>([
  ['leave', {}, 18, '', 'Leave'],
  ['leave', { appliedFromDate: '2025-03-14', appliedToDate: '2025-03-15' }, 14, 'Offday', 'Offday'],
  ['movement', {}, 18, '', 'Movement'],
  ['movement', { movementTypeId: 412 }, 18, '', ''],
  ['attendance adjustment', {}, 3, 'Absent', 'Present'],
])(
  'an approved %s %j turns day %i from "%s" into "%s"',
  async (name, fields, day, before, after) => {
    const rahim = signedIn('rahim');
    // Gives the day's status with the number of pending applications. The list starts at the 1st,
    // so day 18 is at index 17.
    async function shown() {
      const { attendanceSummaryViewModel, applicationPendingViewModels } = await dashboardOf(rahim);
      const days = (attendanceSummaryViewModel as Month).attendanceDailySummaryViewModel;
      return [days[day - 1]!.presentStatus, (applicationPendingViewModels as Row[]).length];
    }
    await send(rahim, name, fields);
    expect(await shown()).toEqual([before, 1]);
    sandbox.play('approve', 'nadia');
    expect(await shown()).toEqual([after, 0]);
  },
);

test('dashboard, month view and adjustment list tell of the same days', async () => {
  const rahim = signedIn('rahim');
  const month = await rahim.get('/Dashboard/GetAttendanceSummaryCalenderViewReport', {
    EmployeeId: rahim.id,
    Month: 3,
    Year: 2025,
  });
  // The adjustment list stops at the current day and has 16 rows, while the month view has all 31.
  // The late and absent counts still have to match, as the days ahead are neither.
  const days = await daysOf(rahim, MID_MARCH.at);
  expect((await dashboardOf(rahim)).attendanceSummaryViewModel).toEqual(month);
  expect(days).toHaveLength(16);
  expect(month).toMatchObject({
    lateDays: days.filter((day) => day.isLate && day.isPresent).length,
    absentDays: days.filter((day) => day.isAbsent).length,
    attendanceDailySummaryViewModel: { length: 31 },
  });
});

// The period runs from check-in to the present moment, or to check-out once there is one: 08:34 to
// 15:00 is 6 hours 26 minutes, and 08:34 to 18:45 is 10 hours 11 minutes. Before arrival and on an
// off day it is empty.
test.each([
  ['2025-03-16T07:00:00', { checkIn: null, checkOut: null, workingPeriod: '' }],
  ['2025-03-16T15:00:00', { checkIn: '08:34:00', checkOut: null, workingPeriod: '6 Hrs, 26 Min' }],
  ['2025-03-16T23:00:00', { checkOut: '18:45:00', workingPeriod: '10 Hrs, 11 Min' }],
  ['2025-03-14T15:00:00', { checkIn: null, workingPeriod: '' }],
])("at %s the day's times are %j", async (at, times) => {
  sandbox.clock(at);
  expect(await dashboardOf(signedIn('rahim'))).toMatchObject(times);
});

// The roles build on each other: one for an employee, two for a supervisor and three for
// management.
test.each([
  ['rahim', 1],
  ['shirin', 2],
  ['nadia', 3],
])('%s has %i dashboard roles', async (login, count) => {
  expect((await dashboardOf(signedIn(login))).dashboardRoles).toHaveLength(count);
});
