import { useLayoutEffect, useMemo, useRef, type RefObject } from 'react';
import { View, type CellRendererProps, type FlatList, type FlatListProps } from 'react-native';

const ROOM_BELOW = 12;

/** A list's props by which the row that has just grown is scrolled into view, no further than needed. */
export function useGrownRow<Row>(list: RefObject<FlatList<Row> | null>, row: number | undefined) {
  // Once only: a row is laid out anew each time it comes back into the list's window.
  const due = useRef(row);
  useLayoutEffect(() => void (due.current = row), [row]);

  const props = useMemo((): Partial<FlatListProps<Row>> => {
    const view = { top: 0, height: 0 };
    return {
      onLayout: ({ nativeEvent }) => (view.height = nativeEvent.layout.height),
      onScroll: ({ nativeEvent }) => (view.top = nativeEvent.contentOffset.y),
      CellRendererComponent: ({ index, style, onLayout, children }: CellRendererProps<Row>) => (
        <View
          style={style}
          onLayout={(event) => {
            onLayout?.(event);
            if (index !== due.current) return;
            due.current = undefined;
            const { y, height } = event.nativeEvent.layout;
            const offset = y + height + ROOM_BELOW - view.height;
            if (offset > view.top) list.current?.scrollToOffset({ offset });
          }}
        >
          {children}
        </View>
      ),
    };
  }, [list]);
  return row === undefined ? undefined : props;
}
