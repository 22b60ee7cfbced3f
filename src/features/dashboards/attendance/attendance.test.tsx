/*
 * Checks the row arithmetic of `weeksOf` by itself, and then the details page in the open app with
 * a set day and a sandbox for the server. `openDetails` hands over a fixed record for June, so the
 * month is requested only once `pick` has chosen one. Trouble set with `sandbox.next` has to come
 * before that pick.
 */
import { allAnswered, openApp, see, setDay, tapOnly } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { screen } from '@testing-library/react-native';
import { weeksOf } from './month';

const MONTH = 'GetAttendanceSummaryCalenderViewReport';

// Blanks and days are added and rounded up to whole weeks: 0 + 28 fills 4 rows, 2 + 29 needs 5,
// and 6 + 31 needs 6.
test.each([
  [2026, 2, 0, 28, 4],
  [2028, 2, 2, 29, 5],
  [2026, 8, 6, 31, 6],
])(
  '%i-%i begins after %i blanks, and has %i days in %i rows',
  (year, month, blanks, days, rows) => {
    const weeks = weeksOf({ year, month });
    expect([weeks[0]?.indexOf(1), weeks.flat().findLast(Boolean), weeks.length]).toEqual([
      blanks,
      days,
      rows,
    ]);
  },
);

/**
 * The null and the lower-case 'present' must end without a status: days 2 and 3 are expected as
 * bare dates.
 */
const attendanceSummaryViewModel = {
  attendanceDailySummaryViewModel: [
    { presentStatus: 'Leave' },
    null,
    { presentStatus: 'present' },
    { presentStatus: 'Offday' },
  ],
  timeAttendanceDailySummaries: [
    { dteAttendanceDate: '2026-06-01T00:00:00', tmeInTime: '13:05:00' },
  ],
};

async function openDetails(at = '2026-06-10T10:00:00') {
  setDay(at);
  const empDashboardData = { employeeDashboardViewModel: { attendanceSummaryViewModel } };
  await openApp({ as: 'salma', at: ['AttendanceDetails', { empDashboardData }] });
}

async function pick(month: string) {
  await tapOnly(/^Month: /);
  await tapOnly(month);
}

test('the month that was handed over is drawn by position and exact word, without a call', async () => {
  await openDetails();
  for (const day of ['1 June, Leave', '2 June', '3 June', '4 June, Off Day', '10 June, today']) {
    expect(screen.getByLabelText(day)).toBeTruthy();
  }
  await see('1:05 PM');
  await see('N/A');
  expect(sandbox.received()).toEqual([]);
});

test.each(['dead', 'fail', 'html'] as const)(
  "a month that ends in '%s' wears nothing of the one before",
  async (trouble) => {
    await openDetails();
    sandbox.next({ path: MONTH, do: trouble });
    await pick('May');
    await allAnswered();
    // June's record must not show through: day 1 loses its Leave, and the in and out rows go.
    expect(screen.getByLabelText('1 May')).toBeTruthy();
    expect(screen.queryByText('Check In')).toBeNull();
  },
);

test('the month picked last wins, with its days and its times; today is ringed in its own only', async () => {
  await openDetails();
  // April's answer is held back so that May's can come first; arriving late, it must not replace
  // May.
  sandbox.next({ path: MONTH, do: 'stall', ms: 400 });
  await pick('April');
  await pick('May');
  await allAnswered();
  expect(screen.getByLabelText('1 May, Holiday')).toBeTruthy();
  expect(screen.getAllByText(/ May, 2026$/).length).toBeGreaterThan(15);
  expect(screen.queryByLabelText(/today/)).toBeNull();
});

test("on New Year's Eve the months are those of the coming year", async () => {
  await openDetails('2026-12-31T19:00:00');
  await pick('January');
  await allAnswered();
  expect(sandbox.received(MONTH)[0]?.query).toEqual({
    EmployeeId: '1109',
    Month: '1',
    Year: '2027',
  });
});
