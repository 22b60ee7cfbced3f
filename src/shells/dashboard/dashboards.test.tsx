/*
 * Runs the app against a sandbox server and checks the dashboards of several sign-ins, in the
 * drawer shell and in the tab shell. A test that needs a special answer queues it with
 * sandbox.next before the step that asks for it, then acts as the user would. The checks compare
 * what is on the screen with the requests the sandbox has recorded, so most tests wait for
 * allAnswered before they count.
 */
import { allAnswered, onView, openApp, see, setDay, tapOnly } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking, Modal, RefreshControl } from 'react-native';
import { commonURL } from '@/config';
import { disableSecureFlag } from '@/platform/secureFlag';
import { checkStoreVersion } from '@/platform/storeVersion';
import { NavigationService } from '@/session/NavigationService';
import { rootStore } from '@/store/RootStore';

// Both modules are replaced for the whole file, so a test can count the calls without touching the
// device.
jest.mock('@/platform/secureFlag', () => ({ disableSecureFlag: jest.fn() }));
// The default answer is undefined, which AppUpdate takes as no newer version; no layer covers the
// dashboard unless a test queues another answer.
jest.mock('@/platform/storeVersion', () => ({ checkStoreVersion: jest.fn(async () => undefined) }));

/**
 * A part of a path is enough for the sandbox: salma's request has "Apps" behind this one and is
 * still found.
 */
const DASHBOARD = '/Dashboard/EmployeeDashboard';
const MENU = 'GetMenuListPermissionWiseApps';

const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

// Clearing forgets the recorded calls but keeps the implementations, so openURL still resolves to
// true in the next test.
beforeEach(() => jest.clearAllMocks());

const asked = (path: string, count: number) =>
  waitFor(() => expect(sandbox.received(path)).toHaveLength(count));

const dashboardIs = (employeeDashboardViewModel: object) =>
  sandbox.next({ path: DASHBOARD, do: 'answer', answer: { employeeDashboardViewModel } });

/**
 * These two sign-ins start on the HR Core tab; for the others openApp is left to choose the first
 * screen.
 */
async function open(as: string, before?: () => void) {
  await openApp({
    as,
    before,
    at: as === 'nadia' || as === 'rahim' ? ['HrCoreBottomTab'] : undefined,
  });
  // A request still on its way could otherwise slip into a count made later in the test.
  await allAnswered();
}

/**
 * Returns once one more menu request is recorded, which may be before its answer. Reading the
 * count first lets it work at any point of a test.
 */
async function pull() {
  const count = sandbox.received(MENU).length;
  fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh');
  await waitFor(() => expect(sandbox.received(MENU).length).toBeGreaterThan(count));
}

/**
 * The filter below keeps this order, so the expected lists in the table must follow it too.
 */
const DIFFERENCES = [
  'My Food Record',
  'Culture',
  'Employee Management',
  'Dotted Supervisor',
  'My Leaves (Hourly)',
  'Dreswick Ltd.',
];

// The columns are the sign-in, the ending of the dashboard's path, the number of its query fields,
// the texts on show and the payslip's route. The number of fields also tells the shells apart:
// rows with 3 expect one call of disableSecureFlag, rows with 2 none.
test.each([
  ['salma', 'Apps', 3, ['My Food Record', 'Dotted Supervisor', 'Dreswick Ltd.'], 'PayslipDetails'],
  ['zahid', '', 3, ['My Food Record', 'Dotted Supervisor', 'My Leaves (Hourly)'], 'PayslipDetails'],
  ['mitu', '', 3, ['Dotted Supervisor'], 'PayslipDetails'],
  ['rahim', '', 2, ['Culture'], 'PayslipDetailsKyv'],
  ['nadia', '', 2, ['Culture', 'Employee Management'], 'PayslipDetailsKyv'],
])(
  "%s has the edition's own dashboard, and asks nothing twice",
  async (login, ending, fields, cards, payslip) => {
    await open(login);
    await see('Casual Leave');
    expect(DIFFERENCES.filter((text) => screen.queryByText(text))).toEqual(cards);
    expect(
      sandbox.received(DASHBOARD).map(({ path, query }) => [path, Object.keys(query).length]),
    ).toEqual([[DASHBOARD + ending, fields]]);
    // A Set drops repeats, so the same path with the same query asked twice makes the lists
    // differ; the same path with another query passes.
    const calls = sandbox.received().map(({ path, query }) => JSON.stringify([path, query]));
    expect(calls).toEqual([...new Set(calls)]);
    expect(disableSecureFlag).toHaveBeenCalledTimes(fields === 3 ? 1 : 0);
    expect(screen.queryByLabelText('Switch role') !== null).toBe(login === 'nadia');

    await tapOnly('View Payslip');
    expect(onView()).toBe(payslip);
    await allAnswered();
  },
);

test.each([
  ['salma', '4 Available'],
  ['rahim', '0 Available'],
])("the shared root's names for a balance of %s give %p", async (login, available) => {
  // The row holds two different balances, so the text tells which field was read: 4 is
  // intBalanceLveInDay for salma, 0 is remainingDays for rahim.
  dashboardIs({
    leaveBalanceHistoryList: [
      { leaveType: '', strLeaveType: 'Odd', remainingDays: 0, intBalanceLveInDay: 4 },
    ],
  });
  await open(login);
  await see(available);
});

test('a role is its position, and outlasts a reload with fewer roles', async () => {
  // The labels mean nothing, so only the position can decide: B, the second, brings "Today
  // Attendance", C, the third, "Employee Turnover", and D, the fourth, none of the three titles.
  dashboardIs({ dashboardRoles: ['A', 'B', 'C', 'D'].map((label) => ({ label })) });
  await open('salma');
  // B comes last because the steps after the loop start from its screen.
  for (const [role, title] of [
    ['D', undefined],
    ['C', 'Employee Turnover'],
    ['B', 'Today Attendance'],
  ] as const) {
    await tapOnly('Switch role');
    await tapOnly(role);
    await allAnswered();
    expect(
      ['My Leaves', 'Today Attendance', 'Employee Turnover'].find((text) =>
        screen.queryByText(text),
      ),
    ).toBe(title);
  }
  await tapOnly('View my all employees');
  await allAnswered();
  act(() => NavigationService.goBack());
  await allAnswered();
  // The button for roles is gone, so the roles were loaded anew, yet the screen of the second role
  // stays.
  await see('Today Attendance');
  expect(screen.queryByLabelText('Switch role')).toBeNull();
});

test('the tiles follow the exact labels, and outlast a menu without them', async () => {
  // "Leave " and " Expense" both carry a blank, but AllApplication matches every label except
  // Expense exactly. The first therefore leads nowhere and the second still opens its page.
  const childList = ['Leave ', 'Overtime', 'IOU Adjustment ', ' Expense', 'Task'].map((label) => ({
    label,
  }));
  const menuIs = (application: object) =>
    sandbox.next({
      path: MENU,
      do: 'answer',
      answer: [{ label: 'Dashboard' }, { label: 'Application', ...application }],
    });
  menuIs({ childList });
  await open('salma');
  expect(screen.queryByText(/^(Overtime|IOU Adjustment)$/)).toBeNull();
  await tapOnly('Leave');
  expect(onView()).toBe('EmpDrawer');

  // Queued before the screen is left, because the return asks for the menu again. This answer has
  // no childList, so Expense can be tapped afterwards only if the former list was kept.
  menuIs({});
  await tapOnly('Task');
  expect(onView()).toBe('TodoMasterMainIndex');
  await act(async () => NavigationService.goBack());
  await allAnswered();
  expect(sandbox.received(MENU)).toHaveLength(2);
  await tapOnly('Expense');
  expect(onView()).toBe('ExpenseApplicationMainIndex');
  await allAnswered();
});

test("on New Year's Eve the notices are those of the coming year", async () => {
  // The clock still reads 2026 while the request must carry 2027. It has to be set before the app
  // opens, which is when the notices are asked for.
  setDay('2026-12-31T19:00:00');
  await open('salma');
  expect(sandbox.received('GetAnnouncement')[0]?.query.YearId).toBe('2027');
});

// Of the three troubles only "dead" leaves the former policies standing.
test.each([
  ['dead', true],
  ['refuse', false],
  [401, false],
] as const)('after %p the policies are still there: %p', async (trouble, stay) => {
  await open('rahim');
  await see('Leave Policy');
  // Queued after the policies are on the screen, so that the pull meets the trouble and not the
  // first load.
  sandbox.next({ path: 'GetPolicy', do: trouble, times: 2 });
  await pull();
  await allAnswered();
  expect(screen.queryByText('Leave Policy') !== null).toBe(stay);
});

test.each([
  ['HrCoreBottomTab', 1],
  ['EmpDrawer', 0],
] as const)("a favourite's switch board is awaited on %s with %i spinner", async (shell, count) => {
  await openApp({ as: 'rahim', at: [shell] });
  await allAnswered();
  // The answer is held until release, so the waiting state stands still long enough to be counted.
  // It then fails, and the spinner must go all the same.
  sandbox.next({
    path: 'AllLanding',
    query: { TableName: 'GetSwitchBoard' },
    do: 'fail',
    held: true,
  });
  await tapOnly('Imran Kabir');
  await tapOnly('Switch board');
  // Hidden elements count as well, so that a zero means there is no spinner at all.
  const spinners = () => screen.queryAllByLabelText('Loading', { includeHiddenElements: true });
  expect(spinners()).toHaveLength(count);
  sandbox.release();
  await allAnswered();
  expect(spinners()).toEqual([]);
});

describe('a pull', () => {
  test('renews the token on the shared root, and builds the drawer anew', async () => {
    await open('omar');
    // Read before the pull, since the pull replaces it in the store.
    const { token } = rootStore.user;
    await tapOnly('Switch role');
    // The pull replaces the shell's route and with it the chosen role, which is why "Casual Leave"
    // is back afterwards.
    await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Supervisor' })));
    await pull();
    await see('Casual Leave');
    await allAnswered();
    expect(rootStore.user.token).not.toBe(token);
    expect(NavigationService.openRoutes()).toEqual(['EmpDrawer']);
    expect(sandbox.received(DASHBOARD)).toHaveLength(2);
  });

  test('places somebody of unit 4 who has no workplace; without a menu only the cards ask again', async () => {
    // The changed user is saved through openApp's before; the pull must then turn group 9 and
    // workplace 0 into 8 and 28.
    await open('zahid', () =>
      rootStore.userInfoSave({ ...rootStore.user, intWorkplaceGroupId: 9, intWorkplaceId: 0 }),
    );
    // Without a granted menu hanleRefresh has no shell to go to and reloads the cards instead,
    // which makes the second dashboard request.
    sandbox.next({ path: MENU, do: 'fail' });
    await pull();
    await asked(DASHBOARD, 2);
    await allAnswered();
    expect(rootStore.user).toMatchObject({
      intWorkplaceGroupId: 8,
      intWorkplaceId: 28,
      strUrl: commonURL,
    });
    expect(sandbox.received('GenerateRefreshToken')).toEqual([]);
    expect(sandbox.received(MENU)).toHaveLength(2);
  });

  test('does not take away a screen that was opened meanwhile', async () => {
    await open('mitu');
    // Held so that another screen can open while the pull still waits. The dashboard is then out
    // of focus, and hanleRefresh stops before it replaces the route.
    sandbox.next({ path: MENU, do: 'stall', held: true });
    await pull();
    act(() => NavigationService.navigate('AttendanceLog'));
    sandbox.release();
    await allAnswered();
    expect(NavigationService.openRoutes()).toEqual(['EmpDrawer', 'AttendanceLog']);
    expect(sandbox.received(MENU)).toHaveLength(2);
  });

  test('stays on the HR Core tab and in the role, under a spinner until the answer', async () => {
    await open('nadia');
    await tapOnly('Switch role');
    await tapOnly('Management');
    await allAnswered();
    expect(screen.queryByLabelText('Loading')).toBeNull();
    // Held so that the spinner can be seen, and failing so that neither its end nor the role
    // depends on a good answer.
    sandbox.next({ path: DASHBOARD, do: 'fail', held: true });
    await pull();
    await screen.findByLabelText('Loading');
    sandbox.release();
    await allAnswered();
    expect(screen.queryByLabelText('Loading')).toBeNull();
    await see('Employee Turnover');
    expect(sandbox.received('GenerateRefreshToken')).toEqual([]);
  });
});

test('a picked month follows whatever the current one follows', async () => {
  const path = 'GetAttendanceSummaryCalenderViewReport';
  // Fixes the current month to June, so that May is a picked one. The total of requests then grows
  // by one with the pick, the return and the pull: 1, 2, 3.
  setDay('2026-06-10T10:00:00');
  await open('rahim');
  await tapOnly(/^Month: /);
  await tapOnly('May');
  await asked(path, 1);
  await act(async () => NavigationService.navigate('SalesMainIndex'));
  await act(async () => NavigationService.goBack());
  await asked(path, 2);
  await allAnswered();
  await pull();
  await asked(path, 3);
  await allAnswered();
  expect(screen.getByLabelText('1 May, Holiday')).toBeTruthy();
});

test('a server that refuses every token is not asked for new ones without end', async () => {
  // Fifty refusals are far more than should be used up: one request, one renewal of the token and
  // one repeat.
  sandbox.next({ path: DASHBOARD, do: 401, times: 50 });
  await open('salma');
  await see('Leave Policy');
  expect(sandbox.received('GenerateRefreshToken')).toHaveLength(1);
  expect(sandbox.received(DASHBOARD)).toHaveLength(2);
});

test('a newer version bars the dashboard of unit 4, and of no other', async () => {
  await open('mitu');
  expect(checkStoreVersion).not.toHaveBeenCalled();
  // Queued before the unit changes, because AppUpdate asks as soon as it is mounted, and unit 4 is
  // what mounts it.
  jest
    .mocked(checkStoreVersion)
    .mockResolvedValueOnce({ isNeeded: true, storeUrl: 'https://store.example' });
  act(() => rootStore.userInfoSave({ ...rootStore.user, intBusinessUnitId: 4 }));

  await tapOnly('UPDATE');
  // Android's back button reaches a Modal as requestClose. The title must still be there after it.
  fireEvent(
    screen.UNSAFE_getAllByType(Modal).find(({ props }) => props.visible)!,
    'requestClose',
  );
  expect(openURL).toHaveBeenCalledWith('https://store.example');
  await see('A new version is available');
});
