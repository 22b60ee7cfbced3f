import type { View } from 'react-native';

async function capture(view: View, format: 'jpg' | 'png', quality: number) {
  // Heavy, and seldom wanted: it stays out of the first load.
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format, quality, result: 'data-uri' });
}

export const captureView = (view: View, _name: string) => capture(view, 'jpg', 0.9);

export const captureAsPng = (view: View) => capture(view, 'png', 1);

/** In the browser's own detail: it prints by itself. */
export async function captureForPaper(view: View, _width: number) {
  return (await capture(view, 'jpg', 0.9)).replace(/^data:.*?,/, '');
}
