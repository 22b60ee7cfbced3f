/*
 * Shows the menu of applications as a screen of the drawer, with the drawer's bar around it.
 */
import { applicationMenu } from '@/features/applications/public';
import { MenuPage } from '@/patterns/menu/MenuPage';
import { useDrawerBar } from './useDrawerBar';

export function DrawerApplicationIndex() {
  return (
    <MenuPage
      title="Application"
      menu={applicationMenu}
      empty="No data found"
      {...useDrawerBar()}
    />
  );
}
