import { AppState } from 'react-native';

/** Hears each time the app leaves the front, and each time it is back. */
export function onFrontChange(hear: (isInFront: boolean) => void) {
  const watch = AppState.addEventListener('change', (state) => hear(state === 'active'));
  return () => watch.remove();
}

/** Runs at the last sure moment: the system may end an app in the background without a word. */
export const onLeaving = (run: () => void) => onFrontChange((isInFront) => isInFront || run());
