import { useCallback, useEffect, useRef, type RefObject } from 'react';
import type { FlatList, FlatListProps } from 'react-native';

export type Sought = { row: number };

/**
 * A list's props by which a row is brought into view, if it is there. A list ends a little behind what was
 * ever drawn: a row further down is approached until it has its place, or somebody scrolls.
 */
export function useSoughtRow<Row>(
  list: RefObject<FlatList<Row> | null>,
  sought: Sought | undefined,
): Partial<FlatListProps<Row>> {
  const far = useRef<Sought>(undefined);
  const show = useCallback(
    (to: Sought | undefined) => {
      far.current = undefined;
      const rows = list.current?.props.data?.length ?? 0;
      if (to && to.row < rows) list.current?.scrollToIndex({ index: to.row, animated: false });
    },
    [list],
  );
  useEffect(() => show(sought), [show, sought]);
  return {
    onScrollToIndexFailed({ index, averageItemLength }) {
      far.current = { row: index };
      list.current?.scrollToOffset({ offset: index * averageItemLength, animated: false });
    },
    onContentSizeChange() {
      if (far.current) show(far.current);
    },
    onScrollBeginDrag: () => void (far.current = undefined),
  };
}
