import { useEffect, useRef } from 'react';

/** Answers a function that starts a watch, unless one runs already. It ends when the card goes away. */
export function useOneWatch() {
  const watch = useRef<{ stop?: () => void; isOver?: boolean }>({});
  useEffect(() => {
    const own: typeof watch.current = (watch.current = {});
    return () => {
      own.isOver = true;
      own.stop?.();
    };
  }, []);

  return (start: () => () => void) => {
    if (!watch.current.isOver) watch.current.stop ??= start();
  };
}
