import { useState } from 'react';
import type { Answer } from '@/network/answers';
import { nothingYet, PAGE_SIZE, withPage, type Pages, type Paging } from './pages';
import { useAsking, type Attempt } from './useAsking';
import { rowsOf, type List, type LoadOptions } from './useLoad';

/** `asked`: the page that is on its way. */
type Held<Row> = Pages<Row> & { question: string; asked?: number };

type PagedList<Row> = List<Row> & {
  reloadPage: (page: number) => Promise<void>;
  /** Page 1 is on its way: the rows on show may be out of date. */
  isRenewing: boolean;
};

// Where `keep` leaves few rows or none, there is no end to scroll to: the next page follows by
// itself until a screen is filled. Not for ever, as a server may answer every page alike.
const A_SCREENFUL = 10;
const MOST_PAGES_AT_ONCE = 20;

/**
 * Loads a list page by page. A new question, `reload` and a return to the screen ask for page 1.
 * A further page that fails loses nothing, and is asked for again at the next `more`.
 */
export function usePagedList<Row extends object>(
  askFor: (page: number) => Promise<Answer<Row[]>>,
  { bad = 'empty', pageSize = PAGE_SIZE, keyOf, keep, ...when }: LoadOptions & Paging<Row> = {},
): PagedList<Row> {
  const [held, setHeld] = useState<Held<Row>>();

  const page =
    (number: number, sofar = { pages: 1, rows: 0 }): Attempt =>
    async (question, isLatest) => {
      setHeld((was) => (was?.question === question ? { ...was, asked: number } : was));
      const rows = rowsOf(await askFor(number));
      const kept = sofar.rows + (keep && rows ? rows.filter(keep).length : A_SCREENFUL);
      const isFull = (rows?.length ?? 0) >= pageSize;
      const goesOn = isFull && kept < A_SCREENFUL && sofar.pages < MOST_PAGES_AT_ONCE;
      if (isLatest()) {
        setHeld((was) => {
          const before = was?.question === question ? was : nothingYet;
          const unusable = number > 1 || bad === 'keep' ? before : nothingYet;
          const pages = rows ? withPage(before, number, rows, { pageSize, keyOf, keep }) : unusable;
          return { ...pages, question, asked: goesOn ? number + 1 : undefined };
        });
        const further = { pages: sofar.pages + 1, rows: kept };
        if (goesOn) return page(number + 1, further)(question, isLatest);
      }
      return rows !== undefined;
    };

  const asking = useAsking(page(1), when);
  const own = held?.question === asking.question ? held : undefined;
  const reloadPage = (number: number) => asking.ask(page(number));
  const asked = own ? own.asked : asking.enabled ? 1 : undefined;

  return {
    rows: (own ?? nothingYet).rows,
    busy: asked !== undefined,
    isRenewing: asked === 1,
    answered: own !== undefined,
    reload: () => asking.ask(),
    reloadPage,
    more: own?.hasMore && asked === undefined ? () => void reloadPage(own.page + 1) : undefined,
  };
}
