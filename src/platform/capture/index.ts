import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Answers the address of a JPEG of the view, which needs `collapsable={false}`. */
export const captureView = (view: View, name: string) =>
  captureRef(view, { format: 'jpg', quality: 0.9, fileName: name });

/** The same without loss, for a picture that is kept. */
export const captureAsPng = (view: View) => captureRef(view, { format: 'png', quality: 1 });
