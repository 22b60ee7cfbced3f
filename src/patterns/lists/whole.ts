import { useEffect } from 'react';
import { useLatest } from '../useLatest';

type Show = (tab?: string | Date) => void;

const lists = new Set<Show>();

/**
 * After a lost answer the user is sent to the list, to look for what may have been made. No search, filter
 * or other tab may hide it there. `tab` is the one that it stands under, or its day, if it is not under all.
 */
export const showWhole: Show = (tab) => lists.forEach((show) => show(tab));

/** For a list whose screen can narrow it. `RecordList` sees to a search. */
export function useShownWhole(show: Show) {
  const showNow = useLatest(show);
  useEffect(() => {
    const own: Show = (tab) => showNow.current(tab);
    lists.add(own);
    return () => void lists.delete(own);
  }, [showNow]);
}
