import { useSearch } from '@/patterns/lists/useSearch';
import { Page } from '@/patterns/Page';
import { SearchHeader } from '@/ui/SearchHeader';

/** The search bar belongs to list screens. It has a route too, which nothing opens. */
export default function SearchHeaderScreen() {
  const search = useSearch();
  return (
    <Page title="Search" isScrollView={false}>
      <SearchHeader {...search} floats={false} />
    </Page>
  );
}
