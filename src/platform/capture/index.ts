import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Answers the address of a JPEG of the view, which needs `collapsable={false}`. */
export const captureView = (view: View, name: string) =>
  captureRef(view, { format: 'jpg', quality: 0.9, fileName: name });

/** The same without loss, for a picture that is kept. */
export const captureAsPng = (view: View) => captureRef(view, { format: 'png', quality: 1 });

/** The Base64 text of a JPEG as many pixels wide as the paper has dots: a larger one prints late. */
export async function captureForPaper(view: View, width: number) {
  const height = await new Promise<number>((done) =>
    view.measure((_x, _y, wide, high) => done(Math.round((high * width) / wide))),
  );
  return captureRef(view, { format: 'jpg', quality: 0.9, result: 'base64', width, height });
}
