import { AppState } from 'react-native';

/** Runs at the last sure moment: the system may end an app in the background without a word. */
export function onLeaving(run: () => void) {
  const watch = AppState.addEventListener('change', (state) => state !== 'active' && run());
  return () => watch.remove();
}
