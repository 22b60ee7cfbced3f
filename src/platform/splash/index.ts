import { hide, preventAutoHideAsync } from 'expo-splash-screen';

// The system cannot be asked whether the splash still shows.
let heldSince: number | undefined;

export const splash = {
  /** Keeps it up beyond the first drawing. Has to be called before that. */
  hold() {
    heldSince = Date.now();
    void preventAutoHideAsync();
  },
  isVisible: () => heldSince !== undefined,
  /** In milliseconds. */
  shownFor: () => Date.now() - (heldSince ?? 0),
  hide() {
    heldSince = undefined;
    hide();
  },
};
