import { useState } from 'react';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { Query } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import type { ListWait } from '@/patterns/lists/RecordList';
import { useSearch } from '@/patterns/lists/useSearch';
import { PAGE_SIZE } from '@/patterns/loading/pages';
import type { LoadOptions } from '@/patterns/loading/useLoad';
import { usePagedList } from '@/patterns/loading/usePagedList';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';

/** The drawer's two lists read one table, and send the text under each other's names. */
export type ContactTable = Pick<LoadOptions, 'bad'> & {
  asks: (user: UserInfo, text: string) => Query;
  /** The name under which the shared root gets the text once more. */
  textAgainAs: string;
  /** Whether the matches of a text go on after their first page. */
  pagesMatches: boolean;
};

const getContactTable = operation<
  [table: ContactTable, user: UserInfo, text: string, pageNo: number],
  EmployeeContactRow[]
>({
  get: apiEndpoints.QuillmoranAllLanding,
  query: ({ asks, textAgainAs }, user, text, pageNo) => ({
    TableName: 'EmployeeContactInfo',
    AccountId: user.intAccountId,
    BusinessUnitId: user.intBusinessUnitId,
    ...asks(user, text),
    ...(editionOf(user) === 'shared' && {
      workplaceGroupId: user.intWorkplaceGroupId,
      pageNo,
      pageSize: PAGE_SIZE,
      [textAgainAs]: text,
    }),
  }),
});

/**
 * The user's own unit, searched by the server: page by page on the shared root, whole on the others.
 * `shown` is for `RecordList`. A change of `round` asks for page 1 again.
 */
export function useContactTable(table: ContactTable, round = 0) {
  const user = useUser();
  const search = useSearch();
  const { inputText: text, isSearch } = search;
  const [searches, setSearches] = useState(0);
  const hasPages = editionOf(user) === 'shared' && (table.pagesMatches || text === '');

  const pages = usePagedList((pageNo) => getContactTable(table, user, text, pageNo), {
    again: [searches],
    refresh: [text, isSearch, round],
    bad: table.bad,
  });

  const list = { ...pages, more: hasPages ? pages.more : undefined, question: text };

  /** The app bar's search button begins with an empty list. */
  function setIsSearch(isOpen: boolean) {
    if (isOpen) setSearches((count) => count + 1);
    search.setIsSearch(isOpen);
  }

  const wait: ListWait[] = list.rows.length > 0 ? ['over', 'below'] : ['over'];
  return { search, shown: { list, wait, search: { ...search, setIsSearch, inBar: true } } };
}
