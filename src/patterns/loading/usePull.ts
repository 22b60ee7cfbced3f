import { useState } from 'react';
import type { Pull } from '@/ui/frame/pull';

/** Pull-to-refresh whose spinner stays until the answer is in: for a `Page`, or a list's `pull`. */
export function usePull(reload: () => Promise<unknown>): Pull {
  const [refreshing, setRefreshing] = useState(false);
  return {
    refreshing,
    setRefresh: (isPulled) => isPulled && setRefreshing(true),
    apiCall: () => reload().finally(() => setRefreshing(false)),
  };
}
