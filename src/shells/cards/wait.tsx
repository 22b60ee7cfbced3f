import { createContext, use, useEffect, useReducer, type ReactNode } from 'react';
import { LoadingContainer } from '@/ui/LoadingContainer';

// Two contexts, so that a change of the count redraws the spinner and no card.
const Counter = createContext((_change: 1 | -1) => {});
const IsWaiting = createContext(false);

/** Stands around a page that has one spinner for the answers of several cards. */
export function CountingWaits({ children }: { children: ReactNode }) {
  const [waits, count] = useReducer((sum: number, change: 1 | -1) => sum + change, 0);
  return (
    <Counter value={count}>
      <IsWaiting value={waits > 0}>{children}</IsWaiting>
    </Counter>
  );
}

export const WaitSpinner = () => <LoadingContainer isLoading={use(IsWaiting)} />;

/** Keeps that spinner turning, on a page that has one. */
export function useAwaited(busy: boolean) {
  const count = use(Counter);
  useEffect(() => {
    if (!busy) return undefined;
    count(1);
    return () => count(-1);
  }, [busy, count]);
}
