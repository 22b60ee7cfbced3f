import { useState } from 'react';
import type { Answer, Id } from '@/network/answers';
import type { Query } from '@/network/buildRequest';
import { useSearch } from '@/patterns/lists/useSearch';
import { PAGE_SIZE } from '@/patterns/loading/pages';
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

/**
 * The working unit's documents of one status, paged and searched: `list` and `search` for a
 * `RecordList`. A return to the screen asks again only while nothing is searched for. Until the
 * answer for another text or status comes, the rows on show stay: those that `meanwhile` leaves.
 */
export function useLanding<Row extends object>(
  ask: (query: Query) => Promise<Answer<Row[]>>,
  status: string,
  meanwhile = (rows: Row[]) => rows,
) {
  const { businessUnitId } = useBuyer();
  const search = useSearch();
  const text = search.inputText;
  const list = usePagedList((pageNo) => ask(landingQuery(businessUnitId, status, pageNo, text)), {
    when: text === '' ? 'focus' : 'open',
    again: [businessUnitId, status, text],
  });

  const [shown, setShown] = useState({ status, rows: list.rows });
  if (list.answered && shown.rows !== list.rows) setShown({ status, rows: list.rows });
  else if (shown.status !== status) setShown({ status, rows: meanwhile(shown.rows) });

  // A search begins at page 1, even before its first letter.
  function setIsSearch(isSearch: boolean) {
    search.setIsSearch(isSearch);
    if (isSearch && list.rows.length > PAGE_SIZE) void list.reload();
  }

  return {
    list: { ...list, rows: shown.rows, question: `${status} ${text}` },
    search: { ...search, setIsSearch, inBar: true },
  };
}
