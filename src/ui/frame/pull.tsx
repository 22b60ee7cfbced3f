import { clock } from '@/platform/clock';
import { PullToRefresh } from '@/platform/pullToRefresh';
import { COLORS } from '../theme';

export type Pull = {
  refreshing?: boolean;
  setRefresh?: (refreshing: boolean) => void;
  /** Runs half a second after the pull. The spinner does not wait for its end. */
  apiCall?: () => unknown;
};

const PULL_WAIT = 500;

/** The `refreshControl` of a scroll view or a list. */
export function pullControl({ refreshing = false, setRefresh, apiCall }: Pull) {
  function refresh() {
    setRefresh?.(true);
    clock.later(PULL_WAIT, () => {
      apiCall?.();
      setRefresh?.(false);
    });
  }
  return (
    <PullToRefresh
      refreshing={refreshing}
      onRefresh={apiCall || setRefresh ? refresh : undefined}
      tintColor={COLORS.primary}
      colors={[COLORS.yellow, COLORS.primary]}
    />
  );
}
