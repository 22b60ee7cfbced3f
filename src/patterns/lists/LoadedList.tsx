import type { ComponentProps } from 'react';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { LoadFailed } from '../loading/LoadFailed';
import type { List } from '../loading/useLoad';

type Props<Row> = Omit<ComponentProps<typeof CustomFlatList<Row>>, 'data' | 'onMore'> & {
  list: Pick<List<Row>, 'failed' | 'busy' | 'retry' | 'more'> & { rows: readonly Row[] };
};

/**
 * The rows of a load, and the word about one that failed: over the rows that are left, or in their
 * place, whatever an empty list would say. A whole screen is a `RecordList`.
 */
export const LoadedList = <Row,>({ list, emptyComponent, ...others }: Props<Row>) => (
  <>
    {list.rows.length > 0 && <LoadFailed of={list} />}
    <CustomFlatList
      data={list.rows}
      onMore={list.more}
      emptyComponent={list.failed ? <LoadFailed of={list} /> : emptyComponent}
      {...others}
    />
  </>
);
