import { createContext, use, useEffect } from 'react';

/** What a pull on the page asks for again. */
export const Pulled = createContext<Set<() => unknown> | undefined>(undefined);

/** For a card that loads what it shows. On a page that is no landing screen it does nothing. */
export function useOnPull(reload: () => unknown) {
  const reloads = use(Pulled);
  useEffect(() => {
    reloads?.add(reload);
    return () => void reloads?.delete(reload);
  }, [reloads, reload]);
}
