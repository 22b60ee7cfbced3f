import { createDrawerNavigator } from '@react-navigation/drawer';
import { useEffect } from 'react';
import { getPendingApprovals, totalOf } from '@/features/approvals/public';
import { useList } from '@/patterns/loading/useLoad';
import { useMenuBranch } from '@/patterns/menu/useMenu';
import { useSessionUpkeep } from '@/session/useSessionUpkeep';
import { useUser } from '@/session/useUser';
import { DrawerContent, drawerOptions, iconOption } from '../DrawerContent';
import { DrawerMenu } from './drawerMenu';
import { drawerScreensOf } from './drawerScreens';
import { MenuOnItsWay } from './EmptyScreen';
import { onMenuWanted } from './menuReload';

const Side = createDrawerNavigator();

/** The shell of everybody outside the client edition. The server's menu decides its screens. */
export default function Drawer() {
  const user = useUser();
  useSessionUpkeep();
  const menu = useMenuBranch({ tree: 'apps', path: [] });
  const { items, answered, reload } = menu;
  const pending = useList(() => getPendingApprovals(user), { bad: 'keep' });
  const { reload: recount } = pending;
  useEffect(
    () =>
      onMenuWanted(() => {
        void recount(); // the side panel is about to open, with the count beside "Approval"
        return reload();
      }),
    [recount, reload],
  );

  if (!answered) return <MenuOnItsWay />;
  return (
    <DrawerMenu value={menu}>
      <Side.Navigator
        // When the first menu replaces the lone "Dashboard", the drawer opens on its first screen.
        key={items.length > 0 ? 'menu' : 'fallback'}
        screenOptions={drawerOptions}
        drawerContent={(drawer) => (
          <DrawerContent {...drawer} approvalNum={totalOf(pending.rows)} />
        )}
      >
        {[...drawerScreensOf(items, user)].map(([name, { component, icon }]) => (
          <Side.Screen key={name} name={name} component={component} options={iconOption(icon)} />
        ))}
      </Side.Navigator>
    </DrawerMenu>
  );
}
