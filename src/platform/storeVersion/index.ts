import { checkForUpdate } from 'expo-in-app-updates';
import { pages } from '@/config';
import type { StoreVersion } from './types';

/** Nothing when the store cannot be asked: it answers only for an app that was installed from it. */
export const checkStoreVersion = (): Promise<StoreVersion | undefined> =>
  checkForUpdate().then(
    ({ updateAvailable }) => ({ isNeeded: updateAvailable, storeUrl: pages.store }),
    () => undefined,
  );
