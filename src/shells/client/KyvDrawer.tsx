/*
 * Wraps the client edition's tabs in a drawer with a single screen and runs the session's upkeep
 * while it is mounted.
 */
import { createDrawerNavigator } from '@react-navigation/drawer';
import { useSessionUpkeep } from '@/session/useSessionUpkeep';
import { DrawerContent, drawerOptions, iconOption } from '../DrawerContent';
import { KyvBottomTab } from './KyvBottomTab';

const Side = createDrawerNavigator();

/** The shell of the client edition's employees. Nothing opens its panel: the tabs lead everywhere. */
export default function KyvDrawer() {
  // Called in the shell rather than in a tab, so that it does not depend on which tab is open.
  useSessionUpkeep();
  return (
    <Side.Navigator
      screenOptions={{
        ...drawerOptions,
        drawerStyle: [drawerOptions.drawerStyle, { backgroundColor: '#F1F5F9' }],
        swipeEnabled: false,
      }}
      drawerContent={(drawer) => <DrawerContent {...drawer} />}
    >
      <Side.Screen
        name="KyvBottomTab"
        component={KyvBottomTab}
        options={{ title: 'Bottom Tab', ...iconOption('dashboard') }}
      />
    </Side.Navigator>
  );
}
