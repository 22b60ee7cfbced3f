import { useState } from 'react';
import type { Answer } from '@/network/answers';
import { nothingYet, withPage, type Pages, type Paging } from './pages';
import { useAsking, type Attempt } from './useAsking';
import { rowsOf, type List, type LoadOptions } from './useLoad';

type Held<Row> = Pages<Row> & { question: string; busy: boolean };

/**
 * Loads a list page by page. A new question, `reload` and a return to the screen ask for page 1.
 * A further page that fails loses nothing, and is asked for again at the next `more`.
 */
export function usePagedList<Row extends object>(
  askFor: (page: number) => Promise<Answer<Row[]>>,
  { bad = 'empty', pageSize, keyOf, ...when }: LoadOptions & Paging<Row> = {},
): List<Row> & { reloadPage: (page: number) => Promise<void> } {
  const [held, setHeld] = useState<Held<Row>>();

  const page =
    (number: number): Attempt =>
    async (question, isLatest) => {
      setHeld((was) => (was?.question === question ? { ...was, busy: true } : was));
      const rows = rowsOf(await askFor(number));
      if (isLatest()) {
        setHeld((was) => {
          const before = was?.question === question ? was : nothingYet;
          const unusable = number > 1 || bad === 'keep' ? before : nothingYet;
          const pages = rows ? withPage(before, number, rows, { pageSize, keyOf }) : unusable;
          return { ...pages, question, busy: false };
        });
      }
      return rows !== undefined;
    };

  const asking = useAsking(page(1), when);
  const own = held?.question === asking.question ? held : undefined;
  const reloadPage = (number: number) => asking.ask(page(number));

  return {
    rows: (own ?? nothingYet).rows,
    busy: own?.busy ?? asking.enabled,
    answered: own !== undefined,
    reload: () => asking.ask(),
    reloadPage,
    more: own?.hasMore && !own.busy ? () => void reloadPage(own.page + 1) : undefined,
  };
}
