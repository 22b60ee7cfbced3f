/*
 * Shows the directory that the drawer opens, where the server does the searching and
 * `useContactTable` holds text and rows. The edition decides whether a row names its unit and
 * whether it is inert.
 */
import { useState } from 'react';
import type { PageProps } from '@/patterns/Page';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { useContactTable, type ContactTable } from '../useContactTable';
import { ColleagueList } from './ColleagueList';
import { ContactRow } from './ContactRow';

const table: ContactTable = {
  // The text goes out twice, as `SearchTxt` here and as `SearchText` through `textAgainAs`.
  asks: (user, text) => ({ SearchTxt: text, EmpId: user.intEmployeeId }),
  textAgainAs: 'SearchText',
  pagesMatches: false,
  bad: 'keep',
};

export function EmployeeDirectoryFromDrawer(page: PageProps) {
  const edition = editionOf(useUser());
  const [marks, setMarks] = useState(0);
  const { search, shown } = useContactTable(table, marks);
  const showsUnit = edition === 'client' && !search.isSearch;

  return (
    <ColleagueList
      title="Employee Directory"
      {...page}
      {...shown}
      card={(person) => (
        <ContactRow person={person} showsUnit={showsUnit} inert={edition === 'shared'} />
      )}
      afterMark={(isDone) => {
        // A mark that succeeded opens the search bar. The counter rises in either case, so the
        // table is asked again even if the text was already empty.
        if (isDone) search.setIsSearch(true);
        search.setInputText('');
        setMarks((count) => count + 1);
      }}
    />
  );
}
