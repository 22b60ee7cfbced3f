/*
 * Checks how a record names a member, where the tiles of both acting menus lead, and how the
 * member lists and profile screens behave in the running app. The first two groups call the
 * functions directly with small records. The others open a screen as a named user against the
 * sandbox, wait until its requests are answered, then compare what is shown with what was asked.
 */
import { allAnswered, choose, onView, openApp } from '@testing/app';
import { isShown, queries, search, tap } from '@testing/quickly';
import { sandbox } from '@testing/sandbox';
import { act, screen } from '@testing-library/react-native';
import { entriesOf } from '@/patterns/menu/menu';
import type { To } from '@/patterns/screens';
import { NavigationService } from '@/session/NavigationService';
import { memberApplicationMenu, memberHrCoreMenu } from './actingMenus';
import { memberOf } from './member';

/**
 * The ids come back in the dashboard query expected below: employee 1101 in unit 4.
 */
const rahim = { EmployeeId: 1101, UserId: 2101, intBusinessUnitId: 4 };

async function open(as: string, at: To) {
  await openApp({ as, at });
  await allAnswered();
}

async function goBack() {
  act(() => NavigationService.goBack());
  await allAnswered();
}

// The rows fix the order of precedence: a notification's id 7 beats the row's own 8, and a leave
// application's unit 52 beats the row's 4. An id of 0 counts as missing, so the movement's 7 is
// taken. The text 'nobody' becomes NaN and ends as undefined, while a missing unit ends as 0.
test.each([
  [{ EmployeeId: 7, intBusinessUnitId: 4 }, 7, 4],
  [{ EmployeeId: 7 }, 7, 0],
  [{ empId: '7' }, 7, 0],
  [{ notificationMaster: { intEmployeeId: 7 }, EmployeeId: 8 }, 7, 0],
  [{ leaveApplication: { intEmployeeId: 7, intBusinessUnitId: 52 }, intBusinessUnitId: 4 }, 7, 52],
  [{ leaveApplication: { intEmployeeId: 0 }, movementApplication: { intEmployeeId: 7 } }, 7, 0],
  [{ empId: 'nobody' }, undefined, 0],
])('%j names the member %p in the unit %p', (record, id, unit) => {
  expect(memberOf(record)).toEqual({ id, unit });
});

const SOON = 'Coming soon...';

// The second column is for HR Core, the third for the applications. Labels with stray spaces show
// which rows are exact.
test.each([
  ['Leave', 'LeaveApplicationMainIndex empLeaveData', 'LeaveApplicationMainIndex empLeaveData'],
  [' Leave ', 'LeaveApplicationMainIndex empLeaveData', 'nothing'],
  [' Market Visit ', 'MarketVisitMainIndex employeeData', 'MarketVisitMainIndex employeeData'],
  ['Location & Device ', SOON, 'nothing'],
  ['Att. Adjust', 'AttendanceAdjustmentMainIndex employeeData', 'nothing'],
  ['Overtime', SOON, 'OvertimeApplicationMainIndex employeeData'],
  ['Task', 'TodoMasterMainIndex', 'nothing'],
  ['IOU Adjustment', SOON, 'hidden'],
])('the tile %p leads to %p in HR Core, and to %p among the applications', (label, ...leads) => {
  // Boils each menu's answer down to one text: the screen with its parameter names, else the words
  // the tile says, else 'nothing'. 'hidden' means that the menu gave no tile at all.
  const found = [memberHrCoreMenu, memberApplicationMenu].map((menu) => {
    const [tile] = entriesOf([{ label }], { ...menu, to: menu.to(rahim) });
    if (!tile?.to) return tile ? (tile.says?.text ?? 'nothing') : 'hidden';
    return [tile.to[0], ...Object.keys(tile.to[1] ?? {})].join(' ');
  });
  expect(found).toEqual(leads);
});

// The two screens differ after the return from a profile: the first counts 53 again, without the
// search, and the second keeps its 28.
test.each([
  ['EmpManagement', 'Total Employees 28', 'EmpMngAllEmp', 'Total Employees 53'],
  ['EmpMangement', 'Total Employee: 28', 'AllEmployeeDetails', 'Total Employee: 28'],
] as const)(
  '%s searches the chosen unit, counts %p, opens %s, then counts %p',
  async (route, total, profile, afterwards) => {
    await open('nadia', [route]);
    await tap('Search');
    // This text is not a valid regular expression, so a search that built a pattern from it would
    // throw. It has to match no one.
    await search('(.*');
    expect(isShown(/\[ DG-/)).toBe(false);
    // Capitals must still find 'Farida Noor'.
    await search('NOOR');
    await choose('Business Unit', 'Quistral Cement');
    await allAnswered();
    expect(isShown(total)).toBe(true);

    await tap('Farida Noor [ DG-0004 ]');
    expect(onView()).toBe(profile);
    await goBack();
    expect([isShown(afterwards), screen.queryByLabelText('Search text')]).toEqual([true, null]);
    // The whole walk, with its two texts, the choice of a unit and the return, makes three
    // requests for the list.
    expect(queries('/Employee/QuillmoranAllLanding')).toHaveLength(3);
  },
);

test.each([
  ['nadia', 'EmpMngAllEmp', 'EmployeeDashboard', 'GetMenuListPermissionWise', 1],
  ['omar', 'AllEmployeeDetails', 'EmployeeDashboardApps', 'GetMenuListPermissionWiseApps', 2],
] as const)(
  'for %s, %s asks %s, %s and the profile, %d times in all',
  async (as, route, dashboard, menu, loads) => {
    await open(as, [route, { leaveDetails: rahim }]);
    const asked = sandbox.received().map(({ path }) => path.split('/').at(-1) ?? '');
    // Push requests are left out and both sides are sorted, so the order in which the requests
    // were sent does not matter.
    expect(asked.filter((name) => !/Push/.test(name)).sort()).toEqual(
      [dashboard, menu, 'EmployeeProfileView'].sort(),
    );
    expect(queries(dashboard)).toEqual(['EmployeeId=1101&BusinessUnitId=4&accountId=1']);
    expect(isShown('Dotted Supervisor')).toBe(as === 'omar');

    await tap('Loan');
    expect(onView()).toBe('LoanApplicationMainIndex');
    await goBack();
    // The return from the loan screen loads the dashboard again for omar, which makes 2, but not
    // for nadia.
    expect(queries(dashboard)).toHaveLength(loads);
  },
);

test('an approver sees the tiles and the pay slip, and can press only that', async () => {
  await open('nadia', [
    'AllEmployeeDetails',
    { leaveDetails: { empId: '1101' }, isFromApproval: true },
  ]);
  expect(screen.getByLabelText('Leave')).toBeDisabled();
  await tap('View Payslip');
  expect(onView()).toBe('PayslipDetailsKyv');
});

test('a failed menu and a thin profile leave blanks, and never the date of today', async () => {
  const answer = {
    employeeProfileLandingView: { strPersonalEmail: 'own@mail.example', strOfficeMail: 'x' },
  };
  // The answers are lined up before the screen opens, because it sends its requests on opening.
  sandbox.next({ path: 'ProfileView', do: 'answer', answer });
  sandbox.next({ path: 'GetMenuList', do: 'html' });
  sandbox.next({ path: 'EmployeeDashboard', do: 'refuse' });
  await open('nadia', ['AllEmployeeDetails', { leaveDetails: rahim }]);
  // The pattern looks for two digits, a space and three word characters, the shape of a date such
  // as 05 Jan.
  expect([isShown('own@mail.example'), isShown('Leave'), isShown(/\d\d \w{3}/)]).toEqual([
    true,
    false,
    false,
  ]);
  expect(screen.queryByLabelText('Loading')).toBeNull();
});
