import { createDrawerNavigator } from '@react-navigation/drawer';
import { useSessionUpkeep } from '@/session/useSessionUpkeep';
import { SupplierCoreModules } from './SupplierCoreModules';

const Side = createDrawerNavigator();

/** The shell of the client edition's suppliers. Nothing opens its panel: the menu leads everywhere. */
export default function SupplierDrawer() {
  useSessionUpkeep();
  return (
    <Side.Navigator
      screenOptions={{ headerShown: false, drawerType: 'front', swipeEnabled: false }}
      drawerContent={() => null}
    >
      <Side.Screen name="SupplierCoreModules" component={SupplierCoreModules} />
    </Side.Navigator>
  );
}
