/*
 * Stands in for drawer screens and a dashboard that have no page of their own yet, while keeping
 * the side panel within reach.
 */
import { useRoute } from '@react-navigation/native';
import { NotBuiltPage } from '@/patterns/NotBuiltYet';
import { NotificationCounter } from '../notifications/NotificationCounter';
import { wantFreshMenu } from './menuReload';
import { useDrawerBar, useToggleDrawer } from './useDrawerBar';

export function DrawerScreenNotBuiltYet() {
  const { name } = useRoute();
  return <NotBuiltPage name={name} title={name} {...useDrawerBar()} />;
}

export function DashboardNotBuiltYet() {
  const toggleDrawer = useToggleDrawer();
  const bar = {
    components: <NotificationCounter />,
    // Asks for a fresh menu as the panel opens, just as the real dashboard does.
    onLeftMenuPress() {
      wantFreshMenu();
      toggleDrawer();
    },
  };
  return <NotBuiltPage name="Dashboard" leaves="none" bar={bar} />;
}
