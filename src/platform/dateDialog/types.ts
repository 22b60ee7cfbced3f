import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** Days are "YYYY-MM-DD" and times "HH:mm": as texts they belong to no time zone. */
export type DateDialogProps = {
  mode: 'date' | 'time';
  /** The day on which the dialog opens. Without it, and for a time, it opens on the present. */
  day?: string;
  min?: string;
  max?: string;
  onPick: (dayOrTime: string) => void;
  disabled?: boolean;
  /** The field's name and its value in words, for a screen reader. */
  label?: string;
  valueText?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};
