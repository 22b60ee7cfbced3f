import { useCallback, useRef } from 'react';
import type { ScrollView } from 'react-native';

/** Shows the top of a form, where what was left out is marked: `handleSubmit(send, toTop)`. */
export function useTop() {
  const scroller = useRef<ScrollView>(null);
  const toTop = useCallback(() => scroller.current?.scrollTo({ y: 0 }), []);
  return { scroller, toTop };
}
