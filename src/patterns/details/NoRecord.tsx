import { NoData } from '@/ui/NoData';
import { Page, type PageProps } from '../Page';

/** Stands in for a details screen that was opened without its record. */
export const NoRecord = (page: Pick<PageProps, 'title' | 'leaves'>) => (
  <Page {...page} contentContainerStyle={{ paddingTop: 100 }}>
    <NoData text="No data found" />
  </Page>
);
