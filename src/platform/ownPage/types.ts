import type { StyleProp, ViewStyle } from 'react-native';

export type OwnPageProps = {
  /** A page that the app itself holds, never one from a server: its scripts run. */
  html: string;
  /** Posted when it changes, and again once the page has loaded: until then it would be lost. */
  message: string | undefined;
  /** What the page shows, for a screen reader. */
  title: string;
  style: StyleProp<ViewStyle>;
};
