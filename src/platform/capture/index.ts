import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Answers the address of a JPEG of the view, which needs `collapsable={false}`. */
export const captureView = (view: View, name: string) =>
  captureRef(view, { format: 'jpg', quality: 0.9, fileName: name });
