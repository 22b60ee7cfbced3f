import { observable, reaction, runInAction } from 'mobx';
import { useCallback, useId } from 'react';
import { sending } from '@/patterns/leaving/unfinished';
import { useObserved } from '@/session/useObserved';
import { whoIsIn } from '@/store/whoIsIn';

/** For each punch that is under way, the screen on which it was pressed. */
const pressedOn = observable.map<string, string>();
reaction(whoIsIn, () => pressedOn.clear());

/**
 * The server makes every second punch a check-out, so only one is under way at a time. This latch
 * outlives the screen: on a bad line people leave it, and come back to try again.
 */
export function useOnePunch(whose: string) {
  const thisScreen = useId();
  const screen = useObserved(useCallback(() => pressedOn.get(whose), [whose]));

  async function run(work: () => Promise<void>) {
    if (pressedOn.has(whose)) return;
    runInAction(() => pressedOn.set(whose, thisScreen));
    try {
      await sending(work);
    } finally {
      runInAction(() => pressedOn.delete(whose));
    }
  }

  const busy = screen !== undefined;
  return { run, busy, isFromEarlierScreen: busy && screen !== thisScreen };
}
