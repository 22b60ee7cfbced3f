import { DrawerActions, useNavigation } from '@react-navigation/native';
import type { PageProps } from '@/patterns/Page';

export function useToggleDrawer() {
  const navigation = useNavigation();
  return () => navigation.dispatch(DrawerActions.toggleDrawer());
}

/** The app bar of a screen inside the drawer: the menu icon in place of the back arrow. */
export const useDrawerBar = (): PageProps => ({
  leaves: 'none',
  bar: { onLeftMenuPress: useToggleDrawer() },
});
