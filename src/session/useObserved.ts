import { reaction } from 'mobx';
import { useCallback, useSyncExternalStore } from 'react';

/** Redraws when what `read` answers changes. `read` has to be a constant: make it outside. */
export function useObserved<T>(read: () => T): T {
  const subscribe = useCallback((changed: () => void) => reaction(read, changed), [read]);
  return useSyncExternalStore(subscribe, read);
}
