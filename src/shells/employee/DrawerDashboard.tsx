import { NotBuiltPage } from '@/patterns/NotBuiltYet';
import { NotificationCounter } from '../notifications/NotificationCounter';
import { wantFreshMenu } from './menuReload';
import { useToggleDrawer } from './useDrawerBar';

export function DrawerDashboard() {
  const toggleDrawer = useToggleDrawer();
  const bar = {
    components: <NotificationCounter />,
    onLeftMenuPress() {
      wantFreshMenu();
      toggleDrawer();
    },
  };
  return <NotBuiltPage name="Dashboard" leaves="none" bar={bar} />;
}
