import { action, observable, reaction } from 'mobx';
import { asRecord } from '@/network/answers';
import { rootStore } from '@/store/RootStore';
import { whoIsIn } from '@/store/whoIsIn';
import { getAllNotificationCount } from './operations';
import { useObserved } from './useObserved';

const count = observable.box(0);
const readCount = () => count.get();
const setCount = action((value: number) => count.set(value));

let asking: Promise<void> | undefined;

/** The number on every bell of the app. */
export const unread = {
  /** Takes the server's count; 0 when none comes. All who ask meanwhile share the one call. */
  load: async (): Promise<void> => {
    if (asking || !whoIsIn()) return asking;
    const { intEmployeeId, intAccountId } = rootStore.user;
    const asked = getAllNotificationCount(intEmployeeId, intAccountId);
    const mine: Promise<void> = asked.then((answer) => {
      if (asking !== mine) return;
      asking = undefined;
      setCount(asRecord<{ count: number }>(answer)?.count ?? 0);
    });
    return (asking = mine);
  },

  add: (more: number) => setCount(readCount() + more),

  /** A count that is still on its way is dropped: it would bring the number back. */
  zero: () => {
    asking = undefined;
    setCount(0);
  },
};

export const useUnread = () => useObserved(readCount);

reaction(whoIsIn, unread.zero);
