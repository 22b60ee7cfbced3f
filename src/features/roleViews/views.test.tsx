/*
 * Runs the supervisor and management views inside the whole app, with the sandbox standing in for
 * the server. A test queues answers or failures by path, opens a view through the role switch, and
 * then checks the screen or the requests received. The order matters: an answer has to be queued
 * before the step that sends its request. The cases concentrate on failures, odd data, late
 * answers and typed input.
 */
import { allAnswered, openApp, retype, see, setDay, tapOnly, type } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { NavigationService } from '@/session/NavigationService';

const TEAM = 'MidLevelDashboard';
const PENDING = 'PendingApprovalDashboard';
const RANGE = 'EmployeeCountBySalaryRange';

/**
 * Queues one answer for a path; `more` can add a delay, a query to match or a number of repeats.
 */
const answers = (path: string, answer: unknown, more = {}) =>
  sandbox.next({ path, do: 'answer', answer, ...more });

/** Omar's view in the drawer, or Nadia's on the HR Core tab, whose shell asks for nothing of it. */
async function openRole(as: 'omar' | 'nadia', role: string, before = () => {}) {
  await openApp({ as, at: as === 'nadia' ? ['HrCoreBottomTab'] : undefined });
  await tapOnly('Switch role');
  // The requests of the first screen must be finished before `before` queues anything, or one of
  // them could take an answer meant for the role's view.
  await allAnswered();
  before();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: role })));
}

/**
 * Going to another screen and back makes the dashboard load again, which is how the tests reach a
 * second and third answer.
 */
async function leaveAndReturn() {
  act(() => NavigationService.navigate('AttendanceLog'));
  await see('Attendance Log');
  act(() => NavigationService.goBack());
  await allAnswered();
}

describe('the supervisor', () => {
  // The total is 70 + 0 + 7 = 77, as the entry without a count adds nothing. After a failed reload
  // 77 must remain; after an empty list it must become 0.
  test('keeps the approvals total after a failure, but not after an empty list', async () => {
    await openRole('nadia', 'Supervisor', () =>
      answers(PENDING, [{ totalCount: 70 }, {}, { totalCount: 7 }]),
    );
    await see('77');
    sandbox.next({ path: TEAM, do: 'fail' });
    sandbox.next({ path: PENDING, do: 'fail' });
    await leaveAndReturn();
    await see('77');
    await see('This list could not be loaded.');

    sandbox.next({ path: TEAM, do: 'fail' });
    answers(PENDING, []);
    await leaveAndReturn();
    await see('0');
  });

  test("sees five of the shared root's page, one open at a time, under today's date", async () => {
    // Set before the app opens, because the dashboard takes the date at the moment it loads.
    setDay('2026-06-10T19:00:00');
    await openRole('omar', 'Supervisor');
    await see('[ DG-0009 ]');
    expect(screen.getAllByLabelText(/^Show the times/)).toHaveLength(5);
    // An array must match in length too, so this also proves that the team was asked for just
    // once.
    expect(sandbox.received(TEAM)).toMatchObject([
      { method: 'POST', body: { attendanceDate: '2026-06-10', pageSize: 1000 } },
    ]);

    // Opening the second row has to close the first. `getByLabelText` throws when it finds more
    // than one match, so two open rows would fail the test.
    await tapOnly('Show the times of Salma Begum');
    await tapOnly('Show the times of Zahid Hasan');
    await see('10 Jun, 2026');
    expect(screen.getByLabelText(/^Hide the times/)).toBe(
      screen.getByLabelText('Hide the times of Zahid Hasan'),
    );
  });

  test('searches the whole team as plain text, which closes an open row', async () => {
    // The index serves as the employee id, which gives ids 0 to 3. The last row has no name, so
    // the search must cope with null.
    const rows = ['Alpha One', 'B. (Beta)', 'Gamma Alpha', null].map(
      (employeeName, employeeId) => ({ employeeName, employeeId }),
    );
    answers(TEAM, { midLevelDashboardViewModel: { employeeAttandanceListViewModels: rows } });
    await openApp({ as: 'nadia', at: ['AllEmloyeeSupervisor'] });
    await see('Total employee 4');
    await tapOnly('Show the times of Alpha One');
    await tapOnly('Search');
    // 'ALPHA' finds two names whatever their case, and '. (' finds "B. (Beta)". As a pattern '.*'
    // would match everything; as plain text it finds nobody.
    for (const [text, count] of [
      ['ALPHA', 2],
      ['. (', 1],
      ['.*', 0],
    ] as const) {
      await retype('Search text', text);
      await see(`Total employee ${count}`);
      expect(screen.queryByText('Check In')).toBeNull();
    }
    await tapOnly('Leave search');
    await see('Total employee 4');
  });
});

describe('the manager', () => {
  test('sees all cards, whatever becomes of one query, and never a NaN', async () => {
    await openRole('nadia', 'Management', () => {
      // One query fails, one has a name that is an object and an entry that is null, and one has a
      // total of 0 to divide by. None of this may reach the screen as text.
      sandbox.next({ path: 'TopLevelDashboard', do: 'fail' });
      answers('AttendanceGraphData', { attendanceDonutChartData: [{ name: {}, value: 3 }, null] });
      answers('EmployeeStatusGraph', {
        totalEmployee: 0,
        employeeStatusGraphs: [{ graphValue: 2 }],
      });
    });
    await see('Turnover rate by top 5 department');
    await see('Total Salary: ৳');
    expect(screen.getAllByText('(%) Today')).toHaveLength(2);
    expect(screen.queryByText(/NaN|Infinity|undefined|null|object/)).toBeNull();
    expect(screen.queryByText('No data found')).toBeNull();

    expect(screen.queryByText('May')).toBeNull();
    await tapOnly('See All');
    await see('May');
  });

  test('sees the day chosen last, and a week as a share of seven days', async () => {
    await openRole('nadia', 'Management');
    await allAnswered();
    const present = (value: number) => ({
      totalEmployeeCount: 50,
      attendanceDonutChartData: [{ name: 'Present', value }],
    });
    // Yesterday's answer is held back 400 ms and so arrives after that of the week, which was
    // chosen later. The week must stay: 70 present out of 50 people times 7 days is 20 %, while
    // yesterday's 49 of 50 would give 98 %.
    answers('AttendanceGraphData', present(49), { ms: 400, query: { intDay: 2 } });
    answers('AttendanceGraphData', present(70), { query: { intDay: 3 } });
    for (const day of ['Yesterday', 'Last 7 days']) {
      await tapOnly(/^Day: /);
      await act(async () => fireEvent.press(screen.getByRole('button', { name: day })));
    }
    await allAnswered();
    await see('(20 %)');
    await see('50');
  });

  test('types a salary range', async () => {
    const bounds = { fixedMinimumSalary: 100, fixedMaximumSalary: 900 };
    await openRole('nadia', 'Management', () => answers(RANGE, bounds, { times: 99 }));
    await screen.findByDisplayValue('900');

    // The steps build on each other, so their order counts. A lowest salary of 900 equals the
    // highest, so the field returns to 0250 and 0-0 is asked. An emptied lowest field falls back
    // to the bound of 100. With 700 above 600 the markers wait at 100 and 600 until 800 makes the
    // range valid again.
    const steps = [
      // field, typed, then shown, asked, markers
      ['Lowest salary', '0250', '0250', '250-900', [250, 900]],
      ['Lowest salary', '900', '0250', '0-0', [250, 900]],
      ['Highest salary', '6', '6', '0-0', [250, 900]],
      ['Highest salary', '600', '600', '250-600', [250, 600]],
      ['Lowest salary', '', '', '100-600', [100, 600]],
      ['Lowest salary', '700', '700', '700-600', [100, 600]],
      ['Highest salary', '800', '800', '700-800', [700, 800]],
    ] as const;
    for (const [field, typed, shown, asked, markers] of steps) {
      await type(field, typed);
      await allAnswered();
      // The last request received is the one that belongs to the step just typed.
      const { MinSalary, MaxSalary } = sandbox.received(RANGE).at(-1)!.query;
      const places = screen
        .getAllByLabelText(/salary marker$/)
        .map(({ props }) => props['aria-valuenow']);
      expect([
        screen.getByLabelText(field).props.value,
        `${MinSalary}-${MaxSalary}`,
        places,
      ]).toEqual([shown, asked, markers]);
    }
  });
});
