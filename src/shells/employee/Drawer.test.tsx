/*
 * Checks how the server's menu becomes the drawer's screens, how the count of pending approvals
 * stays fresh, and where a lost sign-in leads. Some tests call drawerScreensOf directly; the
 * others open the app against the sandbox and ask for a new menu through the shared flag, either
 * by the menu icon or by reloadMenu.
 */
import { act, configure, screen, waitFor } from '@testing-library/react-native';
import { onView, openApp, press, see } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import { rootStore } from '@/store/RootStore';
import { drawerScreensOf } from './drawerScreens';
import { EmptyScreen } from './EmptyScreen';
import { isMenuWanted, wantFreshMenu } from './menuReload';

// The animation that reveals the side panel does not run here.
configure({ defaultIncludeHiddenElements: true });

const MENU = '/Auth/GetMenuListPermissionWiseApps';
const PENDING = '/Dashboard/PendingApprovalDashboard';

const menuOf = (...labels: string[]) => labels.map((label) => ({ label }));

/**
 * The drawer lowers the flag only after its reload has ended, so the menu request is over when
 * this returns.
 */
async function reloadMenu() {
  act(wantFreshMenu);
  await waitFor(() => expect(isMenuWanted()).toBe(false));
}

// In the first row " Approval " is trimmed, Payroll has no screen and the second Application adds
// nothing. "Document Management " must match exactly and drops out over its blank. "constructor",
// which plain objects inherit, must not pass for a label, so the fallback remains.
test.each([
  [
    ['Application', 'Payroll', ' Approval ', 'Application'],
    ['Application', 'Approval'],
  ],
  [['Dashboard', 'Document Management '], ['Dashboard']],
  [['constructor'], ['Dashboard']],
])('the menu %p gives the screens %p', (labels, names) => {
  expect([...drawerScreensOf(menuOf(...labels), { intBusinessUnitId: 9 }).keys()]).toEqual(names);
});

test('without a menu, only unit 4 keeps its dashboard', () => {
  const lone = (unit: number) => drawerScreensOf([], { intBusinessUnitId: unit }).get('Dashboard');
  expect([4, 9].map((unit) => lone(unit)?.component === EmptyScreen)).toEqual([false, true]);
});

test('a manager sees the sum of what waits, and follows it to a kind', async () => {
  // The sum is 3 + 0 + 401 = 404. The second code is the third in small letters, and its row must
  // lead nowhere.
  const answer = [
    { pipelineCode: 'BABBAPBANDNQNOPR', menuName: 'Master Location', totalCount: 3 },
    { pipelineCode: 'babbapbandnqnarq', menuName: 'Unknown', totalCount: 0 },
    { pipelineCode: 'BABBAPBANDNQNARQ', menuName: 'Leave', totalCount: 401 },
  ];
  // Three requests get this answer. The fourth, sent on the way back, no longer does, which is why
  // "Unknown" disappears.
  sandbox.next({ path: PENDING, do: 'answer', answer, times: 3 });
  await openApp({ as: 'omar' });
  await press('Menu');
  await see('404');
  await press(/^Approval/);
  await press(/Unknown/);
  expect(onView()).toBe('EmpDrawer');
  await press(/Master Location/);
  expect(onView()).toBe('AssignedLocationApprovalMain');
  expect(Object.keys(sandbox.received(PENDING)[0]!.query)).toHaveLength(8);

  // The drawer and its screen come back together, and share the one request.
  await press('Back');
  await waitFor(() => expect(screen.queryByText('Unknown')).toBeNull());
  expect(sandbox.received(PENDING)).toHaveLength(4);
});

test('the menu icon brings the count up to date', async () => {
  sandbox.next({ path: PENDING, do: 'answer', answer: [{ totalCount: 71 }] });
  await openApp({ as: 'omar' });
  await see('71');
  sandbox.next({ path: PENDING, do: 'answer', answer: [{ totalCount: 72 }] });
  await press('Menu');
  await see('72');
});

test('one failed menu call leaves the menu that was there', async () => {
  await openApp({ as: 'salma' });
  await press('Menu');
  // The press on Menu has asked for a menu too. That request must end first, or it could take the
  // broken answer meant for the next one.
  await waitFor(() => expect(isMenuWanted()).toBe(false));
  sandbox.next({ path: MENU, do: 'html' });
  await reloadMenu();
  await see('Application');
  expect(screen.queryByText('Admin')).toBeNull();
});

test('the fallback gives way once the server grants a menu', async () => {
  // An empty menu outside unit 4 leaves EmptyScreen as the drawer's one screen.
  sandbox.next({ path: MENU, do: 'answer', answer: [] });
  await openApp({ as: 'mitu' });
  await see('Pull to refresh for a while');
  await reloadMenu();
  await press('Menu');
  await see('Application');
});

// A lost access token is renewed once and the user stays; with everything lost there is no
// renewal, and the token is gone.
test.each([
  ['access', 'EmpDrawer', 1],
  ['everything', 'Login', 0],
] as const)('with "%s" expired, the user ends at %s', async (lost, route, refreshes) => {
  await openApp({ as: 'salma', before: () => sandbox.expire('salma', lost) });
  await screen.findByRole('button', { name: route === 'Login' ? 'LOG IN' : 'Menu' });
  expect([onView(), Boolean(rootStore.user.token)]).toEqual([route, route !== 'Login']);
  expect(sandbox.received('/Auth/GenerateRefreshToken')).toHaveLength(refreshes);
});
