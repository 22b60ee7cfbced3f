import { useLayoutEffect, useRef } from 'react';

/** The value of the newest drawing, for work that outlives the drawing in which it began. */
export function useLatest<T>(value: T) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
