import type { ComponentType, ReactNode } from 'react';
import { ScrollView, View, type ScrollViewProps, type ViewProps } from 'react-native';

// A browser keeps the focused field in view by itself.

export const KeyboardProvider = ({ children }: { children: ReactNode }) => children;

export const KeyboardAwareScrollView: ComponentType<ScrollViewProps & { bottomOffset?: number }> =
  ScrollView;

export const AboveKeyboard: ComponentType<ViewProps & { enabled?: boolean }> = View;
