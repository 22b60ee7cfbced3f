import { useState } from 'react';
import type { Answer, Id } from '@/network/answers';
import type { Query } from '@/network/buildRequest';
import { useSearch } from '@/patterns/lists/useSearch';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { When } from '@/patterns/loading/useAsking';
import { usePagedList } from '@/patterns/loading/usePagedList';
import { useBuyer } from './buyer';

/** Asks for one page of a unit's documents, of all its plants and warehouses. */
export const landingQuery = (businessUnitId: Id, status: string, pageNo: number, search = '') => ({
  businessUnitId,
  plantId: 0,
  warehouseId: 0,
  status,
  pageNo,
  pageSize: PAGE_SIZE,
  search,
});

type Rules<Row> = {
  /** By default a return to the screen asks again only while nothing is searched for. */
  when?: When['when'];
  /** Until the answer to another question comes, the rows on show stay: those that this leaves. */
  meanwhile?: (rows: Row[]) => Row[];
};

/**
 * Documents, paged and searched: `list` and `search` for a `RecordList`. `about` holds whatever else
 * narrows them.
 */
export function useSearchedPages<Row extends object>(
  askFor: (pageNo: number, text: string) => Promise<Answer<Row[]>>,
  about: readonly unknown[],
  { when, meanwhile = (rows) => rows }: Rules<Row> = {},
) {
  const search = useSearch();
  const text = search.inputText;
  const kind = JSON.stringify(about);
  const list = usePagedList((pageNo) => askFor(pageNo, text), {
    when: when ?? (text === '' ? 'focus' : 'open'),
    again: [kind, text],
  });

  const [shown, setShown] = useState({ kind, rows: list.rows });
  if (list.answered && shown.rows !== list.rows) setShown({ kind, rows: list.rows });
  else if (shown.kind !== kind) setShown({ kind, rows: meanwhile(shown.rows) });

  // A search begins at page 1, even before its first letter.
  function setIsSearch(isSearch: boolean) {
    search.setIsSearch(isSearch);
    if (isSearch && list.rows.length > PAGE_SIZE) void list.reload();
  }

  return {
    list: { ...list, rows: shown.rows, question: `${kind} ${text}` },
    search: { ...search, setIsSearch, inBar: true },
  };
}

/** The working unit's documents of one status. */
export function useLanding<Row extends object>(
  ask: (query: Query) => Promise<Answer<Row[]>>,
  status: string,
  meanwhile?: (rows: Row[]) => Row[],
) {
  const { businessUnitId } = useBuyer();
  return useSearchedPages(
    (pageNo, text) => ask(landingQuery(businessUnitId, status, pageNo, text)),
    [businessUnitId, status],
    { meanwhile },
  );
}
