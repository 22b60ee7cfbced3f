import type { StyleProp, ViewStyle } from 'react-native';

export type WebPageProps = {
  /** A page of the organisation or of a service that it has chosen: its scripts run. */
  address: string;
  /** What the page shows, for a screen reader. */
  title?: string;
  /** Addresses of other hosts, to which the page leads, open in the phone's browser. */
  staysOnHost?: boolean;
  style?: StyleProp<ViewStyle>;
};

export const isWebAddress = (address: string) => /^https?:/i.test(address);
