/*
 * Turns the top-level labels of the server's menu into the screens of the drawer. Drawer passes in
 * its menu and the user, and registers whatever comes back, name by name. The result is never
 * empty: without a known label it holds one "Dashboard", either the real one or EmptyScreen.
 */
import type { ComponentType } from 'react';
import { labelOf, lookUp, type LabelTable } from '@/patterns/menu/menu';
import type { MenuTreeItem } from '@/session/operations';
import { isOfHeadUnit } from '@/session/refresh';
import type { UserInfo } from '@/store/models/user';
import { DrawerApplicationIndex } from './DrawerApplicationIndex';
import { DrawerApprovalIndex } from './DrawerApprovalIndex';
import { EmployeeDashboardMainIndex } from './DrawerDashboard';
import { DrawerDirectory } from './DrawerDirectory';
import { DrawerDocuments } from './DrawerDocuments';
import { DrawerEmployees } from './DrawerEmployees';
import { EmptyScreen } from './EmptyScreen';

type DrawerScreen = { component: ComponentType; icon: string };

/** The top-level labels of the server's menu that become screens of the drawer. */
const drawerScreenByLabel = {
  Dashboard: { component: EmployeeDashboardMainIndex, icon: 'dashboard' },
  Application: { component: DrawerApplicationIndex, icon: 'wysiwyg' },
  'Employee Directory': { component: DrawerDirectory, icon: 'contacts' },
  Approval: { component: DrawerApprovalIndex, icon: 'pending-actions' },
  'Employee Management': { component: DrawerEmployees, icon: 'groups' },
  'Document Management': { component: DrawerDocuments, icon: 'file-present', exact: true },
} satisfies LabelTable<DrawerScreen>;

/** The drawer's screens by name, in the menu's order; a lone "Dashboard" when the menu gives none. */
export function drawerScreensOf(menu: MenuTreeItem[], user: Pick<UserInfo, 'intBusinessUnitId'>) {
  // A Map keeps the order of first insertion, and setting a name again does not add a second
  // screen; navigators need unique names.
  const screens = new Map<string, DrawerScreen>();
  for (const label of menu.map(labelOf)) {
    const screen = lookUp<DrawerScreen>(drawerScreenByLabel, label);
    // The trimmed label becomes the route's name, so " Approval " is registered as "Approval".
    if (screen) screens.set(label.trim(), screen);
  }
  if (screens.size > 0) return screens;

  const { Dashboard } = drawerScreenByLabel;
  const hasDashboard = isOfHeadUnit(user); // even without a menu
  // The spread makes a copy with the same icon, so the shared table keeps its real dashboard.
  return screens.set(
    'Dashboard',
    hasDashboard ? Dashboard : { ...Dashboard, component: EmptyScreen },
  );
}
