import { NoData } from '@/ui/NoData';
import { LoadFailed } from '../loading/LoadFailed';
import type { Load } from '../loading/useLoad';
import { Page, type PageProps } from '../Page';

type Props = Pick<PageProps, 'title' | 'leaves'> & {
  /** The load that should have brought the record. */
  of?: Load;
};

/** Stands in for a screen without its record: it was opened without one, or none came. */
export const NoRecord = ({ of, ...page }: Props) => (
  <Page {...page} contentContainerStyle={{ paddingTop: 100 }}>
    {of?.failed ? (
      <LoadFailed of={of} text="This could not be loaded." />
    ) : (
      <NoData text="No data found" />
    )}
  </Page>
);
