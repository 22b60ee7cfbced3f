import type { NavigationAction } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { raiseShields } from '@/ui/layers/PressShield';
import { preload, routes } from './routes';

preload('Loader'); // while the rest of the app is still being set up

const Stack = createNativeStackNavigator();

const screens = Object.entries(routes).map(([name, { component, animation }]) => (
  <Stack.Screen key={name} name={name} component={component} options={animation && { animation }} />
));

export function RootStack() {
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false }}
      // A screen that opens may put its "Approve" where the row was, under a finger that presses twice.
      screenListeners={({ navigation }) => ({
        focus: () => navigation.canGoBack() && raiseShields(),
      })}
      UNSTABLE_router={(router) => ({
        getStateForAction: (state, action, options) =>
          router.getStateForAction(state, returning(action) as typeof action, options),
      })}
    >
      {screens}
    </Stack.Navigator>
  );
}

/** `navigate` goes back to an open screen of that name instead of opening it twice. */
const returning = (action: NavigationAction) =>
  action.type === 'NAVIGATE' ? { ...action, payload: { ...action.payload, pop: true } } : action;
