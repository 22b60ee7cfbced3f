/*
 * Puts together the employee's dashboard for the drawer shell: its cards, its page frame and, for
 * users of the head unit outside the client edition, the update layer. Dashboard gets the blocks,
 * the request and DashboardPage as its frame. The frame adds the bar and swaps the plain reload
 * for a pull that renews the sign-in first. The menu is shared with the drawer through DrawerMenu
 * and the menu flag, so opening the side panel or coming back to the dashboard refreshes it.
 */
import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { use, useCallback, useEffect, useRef, useState } from 'react';
import { getDashboardOf } from '@/features/dashboards/public';
import { Page, type Bar } from '@/patterns/Page';
import { disableSecureFlag } from '@/platform/secureFlag';
import { editionOf, isClient, shellRoute } from '@/session/edition';
import { isMenuGranted, isOfHeadUnit, refreshSignIn } from '@/session/refresh';
import { keepUp } from '@/session/useSessionUpkeep';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';
import { rootStore } from '@/store/RootStore';
import { fed } from '../cards/dashboard';
import type { FrameProps } from '../cards/Landing';
import { MyLeavesOfAnyRoot } from '../cards/MyAllLeave';
import { CafeteriaIndex, CultureCard, payslipCard, PerformanceMainIndex } from '../cards/promos';
import { employeeView } from '../dashboard/blocks';
import { Dashboard } from '../dashboard/Dashboard';
import { DashboardButtons } from '../dashboard/RoleMenu';
import { AllApplication } from './AllApplication';
import { AppUpdate } from './AppUpdate';
import { DrawerMenu } from './drawerMenu';
import { wantFreshMenu } from './menuReload';
import { useToggleDrawer } from './useDrawerBar';

const isAtHead = (user: UserInfo) => isOfHeadUnit(user) && !isClient(user);

const askDashboard = (user: UserInfo) =>
  getDashboardOf(user, user.intEmployeeId, user.intBusinessUnitId);

/**
 * Built once for all users, so the list stays the same between renders; the when conditions sort
 * out which cards a user gets.
 */
const blocks = employeeView({
  applications: AllApplication,
  invitations: [
    { Card: PerformanceMainIndex, when: isClient },
    { Card: CultureCard, when: isClient },
    { Card: CafeteriaIndex, when: isAtHead },
  ],
  leaves: fed(MyLeavesOfAnyRoot),
  payslip: [payslipCard('PayslipDetails')],
});

export function EmployeeDashboardMainIndex() {
  const user = useUser();
  useEffect(() => disableSecureFlag(), []);
  return (
    <>
      <Dashboard Frame={DashboardPage} ask={askDashboard} blocks={blocks} />
      {isAtHead(user) && <AppUpdate />}
    </>
  );
}

function DashboardPage(frame: FrameProps) {
  const user = useUser();
  const toggleDrawer = useToggleDrawer();
  const pull = useFreshStart(frame);
  useUpkeepOnReturn();

  const bar: Bar = {
    elevation: false,
    components: <DashboardButtons />,
    // Raising the flag makes the drawer reload its menu and the count of approvals while the panel
    // opens.
    onLeftMenuPress() {
      wantFreshMenu();
      toggleDrawer();
    },
    ...(editionOf(user) === 'shared' && {
      subtitle: user.strWorkplaceGroup,
      isSubtitleClickable: true,
    }),
  };
  // The order of the spreads matters: pull comes after frame and replaces its refreshing and
  // apiCall.
  return (
    <Page
      title={isClient(user) ? 'Home' : 'Dashboard'}
      leaves="none"
      bar={bar}
      {...frame}
      {...pull}
    />
  );
}

/** A pull builds the whole shell anew, which then asks for everything. Failing that, the cards ask. */
function useFreshStart({ refreshing, apiCall: reloadCards }: FrameProps) {
  const navigation = useNavigation();
  const [isRunning, setRunning] = useState(false);

  // The sign-in is renewed before the menu is asked for, and the shell is then chosen from the
  // store, because the user of the last render may be out of date by now.
  async function hanleRefresh() {
    setRunning(true);
    await refreshSignIn();
    const shell = (await isMenuGranted()) ? shellRoute(rootStore.user) : undefined;
    setRunning(false);
    // Somebody who has gone on to another screen meanwhile must not lose it. A return reloads.
    if (!navigation.isFocused()) return;
    // Replacing the route, rather than adding one, leaves no old shell underneath to go back to.
    if (shell) navigation.dispatch(StackActions.replace(shell));
    else reloadCards?.();
  }

  return { refreshing: refreshing || isRunning, apiCall: hanleRefresh };
}

/** The drawer has just seen to it when the dashboard opens, but misses a return from its own screens. */
function useUpkeepOnReturn() {
  const { reload: reloadMenu } = use(DrawerMenu);
  const hasOpened = useRef(false);
  // The callback must stay the same between renders, or the effect would run again at each of them
  // while the screen has focus.
  useFocusEffect(
    useCallback(() => {
      // The first focus is skipped, since the drawer has loaded the menu by then; a ref remembers
      // it without causing a render.
      if (hasOpened.current) {
        keepUp();
        void reloadMenu();
      }
      hasOpened.current = true;
    }, [reloadMenu]),
  );
}
