import { hide, preventAutoHideAsync } from 'expo-splash-screen';

// The system cannot be asked whether the splash still shows.
let isVisible = false;

export const splash = {
  /** Keeps it up beyond the first drawing. Has to be called before that. */
  hold() {
    isVisible = true;
    void preventAutoHideAsync();
  },
  isVisible: () => isVisible,
  hide() {
    isVisible = false;
    hide();
  },
};
