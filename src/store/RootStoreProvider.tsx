import { createContext, use, useLayoutEffect, useState, type ReactNode } from 'react';
import { rootStore, type RootStore } from './RootStore';
import { keepSaving, restore } from './snapshot';

const RootStoreContext = createContext<RootStore | undefined>(undefined);

/** Restores the state before anything is drawn, and keeps it saved from then on. */
export function RootStoreProvider({ children }: { children: ReactNode }) {
  const [store] = useState(() => {
    restore();
    return rootStore;
  });
  // A layout effect, so that what the first screens change in their own effects is seen.
  useLayoutEffect(() => keepSaving(store), [store]);
  return <RootStoreContext value={store}>{children}</RootStoreContext>;
}

export function useRootStore() {
  const store = use(RootStoreContext);
  if (!store) throw new Error('useRootStore needs a RootStoreProvider above it');
  return store;
}
