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
 * Documents, paged and searched: `list` and `search` for a `RecordList`. `about` holds whatever else
 * narrows them. Until the answer to another question comes, the rows on show stay; where something else
 * than the text has changed, those that `meanwhile` leaves.
 */
export function useSearchedPages<Row extends object>(
  askFor: (pageNo: number, text: string) => Promise<Answer<Row[]>>,
  about: readonly unknown[],
  meanwhile = (rows: Row[]) => rows,
) {
  const search = useSearch();
  const text = search.inputText;
  const kind = JSON.stringify(about);
  const list = usePagedList((pageNo) => askFor(pageNo, text), {
    refresh: [kind, text],
    keepsPlace: true,
  });
  const [shownKind, shownText] = list.shownFor ?? [];
  const isOfKind = shownKind === kind;

  // A search begins at page 1, even before its first letter.
  function setIsSearch(isSearch: boolean) {
    search.setIsSearch(isSearch);
    if (isSearch && list.rows.length > PAGE_SIZE) void list.reloadPage(1);
  }

  return {
    list: {
      ...list,
      rows: isOfKind ? list.rows : meanwhile(list.rows),
      answered: isOfKind && shownText === text,
      question: `${kind} ${text}`,
    },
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
    meanwhile,
  );
}
