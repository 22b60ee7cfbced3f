import { CommonActions, type NavigationContainerRef } from '@react-navigation/native';

type Navigator = NavigationContainerRef<ReactNavigation.RootParamList>;

type FirstScreen = { name: keyof ReactNavigation.RootParamList; params?: object };

let held: Navigator | null = null;
let startOver: ((screen: FirstScreen) => void) | undefined;

const ready = () => (held?.isReady() ? held : undefined);

/** The root stack, for code outside every screen. While the app has no screen it does nothing. */
export const NavigationService = {
  setTopLevelNavigator: (navigator: Navigator | null) => {
    held = navigator;
  },

  navigate: (name: keyof ReactNavigation.RootParamList, params?: object) =>
    ready()?.dispatch(CommonActions.navigate(name, params)),

  goBack: () => ready()?.dispatch(CommonActions.goBack()),

  /** The names on the root stack, from the bottom up. */
  openRoutes: () =>
    ready()
      ?.getRootState()
      ?.routes.map(({ name }) => name) ?? [],

  /** Leaves this screen alone on the stack, with no way back to any that was there. */
  startOver: (screen: FirstScreen) => startOver?.(screen),

  /** For `App`, which does the starting over. Answers a function that stops listening. */
  onStartOver: (listener: (screen: FirstScreen) => void) => {
    startOver = listener;
    return () => void (startOver = undefined);
  },
};
