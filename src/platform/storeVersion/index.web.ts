import { pages } from '@/config';
import type { StoreVersion } from './types';

/** A page is always the newest version. */
export const checkStoreVersion = async (): Promise<StoreVersion | undefined> => ({
  isNeeded: false,
  storeUrl: pages.store,
});
