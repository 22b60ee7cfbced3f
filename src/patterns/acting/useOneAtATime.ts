import { useRef } from 'react';

/**
 * For work that is no `useAction`: a picker, the share sheet. While one piece of it is
 * under way, a further press begins nothing and answers nothing.
 */
export function useOneAtATime() {
  const isUnderWay = useRef(false);
  return async <Result>(work: () => Promise<Result>) => {
    if (isUnderWay.current) return undefined;
    isUnderWay.current = true;
    try {
      return await work();
    } finally {
      isUnderWay.current = false;
    }
  };
}
