import { Platform } from 'react-native';

/** Styles or attributes that only a browser knows, and React Native's types do not. */
export const browserOnly = (settings: Record<string, unknown>): object =>
  Platform.OS === 'web' ? settings : {};
