import type { View } from 'react-native';

export async function captureView(view: View, _name: string) {
  // Heavy, and seldom wanted: it stays out of the first load.
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'jpg', quality: 0.9, result: 'data-uri' });
}
