import { createContext, use, useEffect } from 'react';

/** What a pull on the page asks for again. */
export const Pulled = createContext<Set<() => unknown> | undefined>(undefined);

export function useOnPull(reload: () => unknown) {
  const reloads = use(Pulled);
  useEffect(() => {
    reloads?.add(reload);
    return () => void reloads?.delete(reload);
  }, [reloads, reload]);
}
