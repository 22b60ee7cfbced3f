/*
 * Recolours the navigation library's two stock themes and works out which of them applies.
 */
import { DarkTheme, DefaultTheme, type Theme } from '@react-navigation/native';
import { useColorScheme } from 'react-native';
import { useObserved } from '@/session/useObserved';
import { rootStore } from '@/store/RootStore';

const ours = (theme: Theme): Theme => ({
  ...theme,
  colors: { ...theme.colors, primary: 'red', text: 'black' },
});

export const DarkNavigationTheme = ours(DarkTheme);
export const LightNavigationTheme = ours(DefaultTheme);

const readChoice = () => rootStore.userColorScheme;

/** Whether the dark theme applies, and whether that follows the system. */
export function useIsDarkTheme() {
  // A stored choice wins over the system's scheme: null on a dark system gives [true, true],
  // 'light' gives [false, false].
  const choice = useObserved(readChoice);
  const system = useColorScheme();
  return [(choice ?? system) === 'dark', choice === null] as const;
}
